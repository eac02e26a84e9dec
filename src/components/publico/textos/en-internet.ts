/** Lo que de las tablas solo es verdad donde Velmot corre en el ordenador de quien lo usa, y cómo se dice en internet. */
import type { IdiomaWeb } from '../configIdiomas'
import type { TextosWeb } from './tipo'

/** Cada frase, en el orden de las tablas, y la que la sustituye: sin ella, la frase sobra. */
export const SOLO_EN_CASA: Record<IdiomaWeb, [enCasa: string, enInternet?: string][]> = {
  es: [
    [' Se guarda solo en este ordenador.'],
    [
      'El móvil tiene que estar en la **misma wifi** que el ordenador que presenta. Si hace falta, apaga los datos móviles y vuelve a escanear el QR.',
      'Comprueba que el móvil tiene **internet** y vuelve a escanear el QR.',
    ],
    [' Todo el mundo tiene que estar en la misma red que tu ordenador.'],
    [
      'Todo se guarda en el ordenador que ejecuta Velmot. Nada sube a la nube.',
      'Todo se guarda en este servidor de Velmot.',
    ],
    [' Estos términos se aplican a la versión local, la que funciona en tu ordenador.'],
    [' Es corta y clara porque casi todo se queda en tu ordenador.'],
    [
      'Velmot funciona **en tu ordenador y en tu red local**. Los datos se guardan en un archivo de ese ordenador, no en la nube.',
      'Los datos se guardan **en este servidor de Velmot**.',
    ],
    [
      'En una base de datos local, en el ordenador que ejecuta Velmot. Los móviles del público llegan a él por la red de la sala. No cedemos datos a terceros ni los llevamos fuera de Suiza y del Espacio Económico Europeo.',
      'En la base de datos de este servidor de Velmot.',
    ],
    ['Los ven quienes usan ese ordenador y', 'Los ven quienes administran este servidor y'],
    [' Funciona en tu propia red: los datos no salen de la sala.'],
    [' Funciona en tu red local y los datos no salen de la sala.'],
    [' Los datos se quedan en tu ordenador, no en una nube.'],
    ['Nada pasa por una nube: las respuestas', 'Con la app de escritorio, las respuestas'],
    ['Velmot corre en tu ordenador', 'La app de escritorio corre en tu ordenador'],
    [
      'En un archivo de tu ordenador. Nada se envía a servidores de fuera, y puedes exportarlas',
      'En este servidor de Velmot. Puedes exportarlas',
    ],
    [' Todo se queda en tu ordenador.'],
    [': tus presentaciones y resultados se guardan en tu ordenador.', '.'],
    [' Tus presentaciones y resultados se guardan en este ordenador.'],
    [' Tu cuenta vive solo en este ordenador.'],
    [', sin que los datos salgan de la sala.', '.'],
  ],
  en: [
    [': your account lives only on this computer.', ' and create your account.'],
    [
      "The phone has to be on the **same Wi-Fi** as the presenter's computer. If that doesn't help, turn mobile data off and scan the QR code again.",
      'Check that the phone is **online** and scan the QR code again.',
    ],
    [' Everyone has to be on the same network as your computer.'],
    [
      'Everything is stored on the computer that runs Velmot. Nothing goes to a cloud.',
      'Everything is stored on this Velmot server.',
    ],
    [' These terms cover the local version, which runs on your computer.'],
    [' This policy is short and clear, because almost everything stays on your computer.'],
    [
      'Velmot runs **on your computer and your local network**. Data is kept in a file on that computer, not in a cloud.',
      'Data is kept **on this Velmot server**.',
    ],
    [
      "In a local database on the computer that runs Velmot. Your audience's phones reach that computer over the network in the room. We transfer no data to third parties, and none leaves Switzerland or the European Economic Area.",
      'In the database of this Velmot server.',
    ],
    ['The people who use that computer can', 'The people who run this server can'],
    [' On your own network, so the data never leaves the room.'],
    [' It runs on your local network and the data never leaves the room.'],
    [' The data stays on your computer, not in a cloud.'],
    ['Nothing goes through a cloud: answers', 'With the desktop app, answers'],
    ['Velmot runs on your computer', 'The desktop app runs on your computer'],
    [
      'In a file on your computer. Nothing is sent to an outside server, and you can export the answers',
      'On this Velmot server. You can export the answers',
    ],
    [' Everything stays on your computer.'],
    [', and your presentations and results stay on your computer.', '.'],
    [' Your presentations and results are saved on this computer.'],
    [' Your account lives only on this computer.'],
    [' The data never leaves the room.'],
  ],
  pt: [
    [': a tua conta fica só neste computador.', ' e cria a tua conta.'],
    [
      'O telemóvel tem de estar no **mesmo wi-fi** que o computador que apresenta. Se continuar a falhar, desliga os dados móveis e lê o QR outra vez.',
      'Confirma que o telemóvel tem **internet** e lê o QR outra vez.',
    ],
    [' Têm de estar todos na mesma rede que o teu computador.'],
    [
      'Tudo fica guardado no computador onde o Velmot está a correr. Nada vai para a nuvem.',
      'Tudo fica guardado neste servidor Velmot.',
    ],
    [' Estes termos aplicam-se à versão local, que corre no teu computador.'],
    [' É curta e clara, porque quase tudo fica no teu computador.'],
    [
      'O Velmot funciona **no teu computador e na tua rede local**. Os dados ficam guardados num ficheiro desse computador, não na nuvem.',
      'Os dados ficam guardados **neste servidor Velmot**.',
    ],
    [
      'Numa base de dados local, no computador onde o Velmot corre. Os telemóveis do público chegam a esse computador pela rede da sala. Não transmitimos dados a terceiros, e nenhum sai da Suíça ou do Espaço Económico Europeu.',
      'Na base de dados deste servidor Velmot.',
    ],
    ['Têm acesso as pessoas que usam esse computador', 'Têm acesso as pessoas que administram este servidor'],
    [' Na tua própria rede, para os dados não saírem da sala.'],
    [' Funciona na tua rede local e os dados não saem da sala.'],
    [' Os dados ficam no teu computador, não numa nuvem.'],
    ['Nada passa por uma nuvem: as respostas', 'Com a app para computador, as respostas'],
    ['O Velmot corre no teu computador', 'A app corre no teu computador'],
    [
      'Num ficheiro do teu computador. Nada é enviado para servidores de fora, e podes exportá-las',
      'Neste servidor Velmot. Podes exportá-las',
    ],
    [' Fica tudo no teu computador.'],
    [', e as apresentações e os resultados ficam no teu computador.', '.'],
    [' As apresentações e os resultados ficam guardados neste computador.'],
    [' A tua conta fica só neste computador.'],
    [' Os dados nunca saem da sala.'],
  ],
  fr: [
    [' : ton compte reste sur cet ordinateur et nulle part ailleurs.', ' et crée ton compte.'],
    [
      'Le téléphone doit être sur **le même wifi** que l’ordinateur qui présente. S’il résiste, coupe les données mobiles et scanne de nouveau le QR code.',
      'Vérifie que le téléphone a accès à **internet** et scanne de nouveau le QR code.',
    ],
    [' Tout le monde doit être sur le même réseau que ton ordinateur.'],
    [
      'Tout est enregistré sur l’ordinateur qui fait tourner Velmot. Rien ne part dans un cloud.',
      'Tout est enregistré sur ce serveur Velmot.',
    ],
    [' Ces conditions s’appliquent à la version locale, qui fonctionne sur ton ordinateur.'],
    [' C’est court et clair, car presque tout reste sur ton ordinateur.'],
    [
      'Velmot fonctionne **sur ton ordinateur et sur ton réseau local**. Les données sont enregistrées dans un fichier de cet ordinateur, pas dans un cloud.',
      'Les données sont enregistrées **sur ce serveur Velmot**.',
    ],
    [
      'Dans une base de données locale, sur l’ordinateur qui fait tourner Velmot. Les téléphones du public joignent cet ordinateur par le réseau de la salle. Nous ne transmettons aucune donnée à des tiers, et aucune ne quitte la Suisse ou l’Espace économique européen.',
      'Dans la base de données de ce serveur Velmot.',
    ],
    ['Les personnes qui utilisent cet ordinateur', 'Les personnes qui administrent ce serveur'],
    [' Sur ton propre réseau, pour que les données ne quittent jamais la salle.'],
    [' Tout fonctionne sur ton réseau local et les données ne quittent pas la salle.'],
    [' Les données restent sur ton ordinateur, pas dans un cloud.'],
    ['Rien ne passe par un cloud : les réponses', 'Avec l’application de bureau, les réponses'],
    ['Velmot tourne sur ton ordinateur', 'L’application de bureau tourne sur ton ordinateur'],
    [
      'Dans un fichier de ton ordinateur. Rien n’est envoyé à un serveur extérieur, et tu peux les exporter',
      'Sur ce serveur Velmot. Tu peux les exporter',
    ],
    [' Tout reste sur ton ordinateur.'],
    [', et tes présentations et résultats restent sur ton ordinateur.', '.'],
    [' Tes présentations et tes résultats sont enregistrés sur cet ordinateur.'],
    [' Ton compte reste sur cet ordinateur.'],
    [' Les données ne quittent jamais la salle.'],
  ],
  de: [
    [' Es liegt nur auf diesem Computer.'],
    [
      'Das Smartphone muss im **selben WLAN** sein wie der Computer, auf dem die Präsentation läuft. Schalte notfalls die mobilen Daten aus und scanne den QR-Code noch einmal.',
      'Prüfe, ob das Smartphone **Internet** hat, und scanne den QR-Code noch einmal.',
    ],
    [' Alle müssen dabei im selben Netzwerk sein wie dein Computer.'],
    [
      'Alles liegt auf dem Computer, auf dem Velmot läuft. Nichts geht in eine Cloud.',
      'Alles liegt auf diesem Velmot-Server.',
    ],
    [' Diese Bedingungen gelten für die lokale Version, die auf deinem Computer läuft.'],
    [' Kurz und klar, denn fast alles bleibt auf deinem Computer.'],
    [
      'Velmot läuft **auf deinem Computer und in deinem lokalen Netzwerk**. Die Daten liegen in einer Datei auf diesem Computer, nicht in einer Cloud.',
      'Die Daten liegen **auf diesem Velmot-Server**.',
    ],
    [
      'In einer lokalen Datenbank auf dem Computer, auf dem Velmot läuft. Die Handys des Publikums erreichen ihn über das Netzwerk vor Ort. Wir geben keine Daten an Dritte weiter, und keine verlassen die Schweiz oder den Europäischen Wirtschaftsraum.',
      'In der Datenbank dieses Velmot-Servers.',
    ],
    ['die diesen Computer benutzen', 'die diesen Server verwalten'],
    [' In deinem eigenen Netzwerk, damit die Daten den Raum nie verlassen.'],
    [' Läuft in deinem lokalen Netzwerk, und die Daten bleiben im Raum.'],
    [' Die Daten bleiben auf deinem Computer, nicht in einer Cloud.'],
    ['Nichts läuft über eine Cloud: Die Antworten liegen', 'Mit der Desktop-App liegen die Antworten'],
    ['Velmot läuft auf deinem Computer', 'Die Desktop-App läuft auf deinem Computer'],
    [
      'In einer Datei auf deinem Computer. Nichts geht an fremde Server, und du kannst die Antworten',
      'Auf diesem Velmot-Server. Du kannst die Antworten',
    ],
    [' Alles bleibt auf deinem Computer.'],
    ['ohne Kreditkarte. Präsentationen und Ergebnisse bleiben auf deinem Computer.', 'ohne Kreditkarte.'],
    [' Präsentationen und Ergebnisse werden auf diesem Computer gespeichert.'],
    [' Dein Konto liegt nur auf diesem Computer.'],
    [' Die Daten verlassen den Raum nie.'],
  ],
  ja: [
    ['アカウントはこのパソコンの中だけに保存されます。'],
    [
      'スマートフォンを、発表しているパソコンと**同じWi-Fi**につないでください。それでもだめなら、モバイルデータ通信を切って、もう一度QRコードを読み取ってください。',
      'スマートフォンが**インターネット**につながっているか確かめて、もう一度QRコードを読み取ってください。',
    ],
    ['全員が、発表者のパソコンと同じネットワークに接続してください。'],
    [
      'データはすべて、Velmotが動いているパソコンに保存されます。クラウドには送られません。',
      'データはすべて、このVelmotサーバーに保存されます。',
    ],
    ['この規約は、あなたのパソコンで動くローカル版に適用されます。'],
    ['ほとんどのデータがお使いのパソコンに残るので、このポリシーは短くて明快です。'],
    [
      'Velmotは**あなたのパソコンとローカルネットワークの中で**動きます。データはクラウドではなく、そのパソコンのファイルに保存されます。',
      'データは**このVelmotサーバー**に保存されます。',
    ],
    [
      'Velmotが動いているパソコンの、ローカルのデータベースです。参加者のスマホは、会場のネットワークを通じてそのパソコンにつながります。第三者への提供はなく、データがスイスや欧州経済領域の外に出ることもありません。',
      'このVelmotサーバーのデータベースです。',
    ],
    ['そのパソコンを使う人', 'このサーバーの管理者'],
    ['自分のネットワークで動くから、データは会場から出ません。'],
    ['ローカルネットワークで動き、データは会場から出ません。'],
    [
      '参加者のアカウントは不要。データはクラウドではなく、あなたのパソコンに残ります。',
      '参加者のアカウントは不要です。',
    ],
    ['クラウドは通りません。回答は', 'デスクトップアプリなら、回答は'],
    ['Velmotはあなたのパソコンで動き', 'デスクトップアプリはあなたのパソコンで動き'],
    [
      'あなたのパソコンのファイルです。外部のサーバーには送られず、いつでも',
      'このVelmotサーバーです。いつでも',
    ],
    ['データはすべてあなたのパソコンに残ります。'],
    ['カード不要で、プレゼンと結果はあなたのパソコンに残ります。', 'カードは不要です。'],
    ['カード不要。プレゼンと結果はこのパソコンに保存されます。', 'カードは不要です。'],
    ['データは会場から出ません。'],
  ],
  zh: [
    ['：你的账户只保存在这台电脑上。', '，创建你的账户。'],
    [
      '手机必须和演示用的电脑连在**同一个 Wi-Fi**。如果还是不行，请关掉移动数据，再扫一次二维码。',
      '请确认手机能**上网**，再扫一次二维码。',
    ],
    ['所有人都必须和你的电脑在同一个网络。'],
    ['一切都保存在运行 Velmot 的电脑上，不会传到云端。', '一切都保存在这台 Velmot 服务器上。'],
    ['本条款适用于在你电脑上运行的本地版本。'],
    ['内容简短明了，因为几乎一切都留在你的电脑上。'],
    [
      'Velmot **在你的电脑和本地网络中**运行。数据保存在这台电脑的一个文件里，不在云端。',
      '数据保存在**这台 Velmot 服务器**上。',
    ],
    [
      '存放在运行 Velmot 的电脑上的本地数据库中。观众的手机通过会场网络连接这台电脑。我们不向第三方传输数据，数据也不会离开瑞士或欧洲经济区。',
      '存放在这台 Velmot 服务器的数据库中。',
    ],
    ['是使用这台电脑的人', '是管理这台服务器的人'],
    ['在你自己的网络里运行，数据不出会场。'],
    ['在本地网络运行，数据不出会场。'],
    ['数据留在你的电脑上，而不是云端。'],
    ['什么都不经过云端，回答保存', '用桌面应用，回答保存'],
    ['Velmot 在你的电脑上运行', '桌面应用在你的电脑上运行'],
    ['保存在你电脑的一个文件里，不会发送到外部服务器。', '保存在这台 Velmot 服务器上。'],
    ['一切都留在你的电脑上。'],
    ['无需银行卡，演示和结果都留在你的电脑上。', '无需银行卡。'],
    ['演示和结果保存在这台电脑上。'],
    ['你的账户只保存在这台电脑上。'],
    ['，数据不出会场。', '。'],
  ],
}

/** La misma tabla para un servidor en internet. */
export const paraInternet = (idioma: IdiomaWeb, textos: TextosWeb): TextosWeb =>
  JSON.parse(JSON.stringify(textos), (_, texto) =>
    typeof texto === 'string'
      ? SOLO_EN_CASA[idioma].reduce((leido, [casa, red = '']) => leido.replace(casa, red), texto)
      : texto,
  )
