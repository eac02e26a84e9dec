/**
 * Holds the Portuguese wording of the public site as one nested object of plain data, with no
 * functions or logic. Two constants, for the help centre and the legal pages, are built first and
 * then attached by shorthand to the exported `textos`, which is the way out for both. Tokens in
 * braces such as {n}, {q} or {correo} are left unfilled, so whoever displays a string has to
 * replace them by exact name. Keys and `id` values stay in Spanish because they are identifiers;
 * only the values are translated.
 */
const ayuda = {
  meta: {
    titulo: 'Ajuda · Velmot',
    descripcion:
      'Guias curtos sobre o Velmot: primeiros passos, apresentar, participar, modos de jogo, caça às pistas, planos e privacidade.',
  },
  etiqueta: 'Ajuda',
  titulo: 'Em que podemos ajudar?',
  buscar: 'Procurar na ajuda',
  buscarPista: 'Procurar: QR, equipas, apagar…',
  encontrado: '{n} artigo encontrado',
  encontrados: '{n} artigos encontrados',
  sinResultados: 'Nenhum artigo corresponde a «{q}».',
  sinResultadosPista: 'Tenta outra palavra ou escreve-nos para [{correo}](mailto:{correo}).',
  indice: 'Artigos de ajuda',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Primeiros passos com o Velmot',
      resumen: 'A tua conta, o teu primeiro modelo e a tua primeira apresentação.',
      claves: 'conta registo primeira apresentação modelo criar editor diapositivo desafio conversa',
      contenido: [
        {
          ol: [
            '[Começa grátis](/registro): a tua conta fica só neste computador.',
            'No teu painel, carrega em __Nueva__ (Nova) e escolhe __Reto__ (Desafio) ou __Charla__ (Conversa). Para não começares do zero, vê em __Plantillas__ (Modelos). Por agora, o painel, o editor e o ecrã grande estão em espanhol.',
            'Adiciona diapositivos: conteúdo, perguntas de Conversa (votações, nuvens de palavras, escalas…) ou perguntas de Desafio, que dão pontos.',
            'Tudo fica guardado enquanto escreves. Quando estiver pronto, carrega em __Presentar__ (Apresentar).',
          ],
        },
        {
          p: 'Com pressa? [Experimenta a demo](/presentar/demo-vupa): um Desafio já feito que te mostra tudo em dois minutos.',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: 'A app para computador',
      resumen: 'Instala o Velmot no teu Mac ou PC com Windows e usa-o sem internet.',
      claves:
        'transferir descarregar instalar app aplicação computador mac windows apple silicon intel dmg exe sem internet offline',
      contenido: [
        {
          ul: [
            'A app vem com **tudo incluído**: sem internet, sem terminal e sem mais nada para instalar.',
            'Há três versões: Mac com Apple Silicon, Mac com Intel e Windows de 64 bits.',
            'Da primeira vez, o computador pergunta se a app pode aceitar ligações de entrada. Carrega em **Permitir**, senão os telemóveis não conseguem entrar.',
          ],
        },
        {
          p: 'Os ficheiros e todos os passos estão em [Transferir o Velmot](/descarga).',
        },
      ],
    },
    {
      id: 'presentar',
      titulo: 'Apresentar em direto',
      resumen: 'Abre a Sala no ecrã grande e avança com o teclado ou com o telemóvel.',
      claves: 'projetor ecrã sala qr código teclado comando seguinte revelar placar pódio',
      contenido: [
        {
          ol: [
            'Liga o portátil ao projetor e carrega em __Presentar__ (Apresentar). A **Sala** abre com o código e o QR.',
            'Quando já estiverem todos, começa: [[→]] ou [[Espaço]] avança, [[←]] recua e [[R]] revela a resposta.',
            'Num Desafio, o **Placar** aparece entre as perguntas e o **Pódio** no fim.',
            'Depois, o relatório fica à tua espera em __Historial__ (Histórico): em CSV, em PDF e com uma ligação para partilhar os resultados.',
          ],
        },
        {
          p: 'Dica: abre a apresentação 10 minutos antes e entra com o teu próprio telemóvel, para veres se a rede colabora.',
        },
      ],
    },
    {
      id: 'unirse',
      titulo: 'Participar com o telemóvel',
      resumen: 'Com o código de 6 dígitos, o QR ou a ligação. Sem conta.',
      claves:
        'participante público código pin qr ligação alcunha não consigo entrar wifi rede telemóvel portátil',
      contenido: [
        {
          ul: [
            'Lê o QR que está no ecrã, ou abre [Participar](/unirse) e escreve os 6 dígitos do código.',
            'Escolhe uma alcunha e espera na Sala até começar.',
          ],
        },
        {
          p: '**A página não abre?** O telemóvel tem de estar no **mesmo wi-fi** que o computador que apresenta. Se continuar a falhar, desliga os dados móveis e lê o QR outra vez.',
        },
      ],
    },
    {
      id: 'modos',
      titulo: 'Modos de jogo',
      resumen: 'Onze formas de jogar um Desafio: a solo, em equipa ou «Ao teu ritmo».',
      claves: 'modos jogo equipas ao teu ritmo',
      contenido: [
        {
          p: 'Escolhes o modo quando começas um Desafio. O plano Grátis inclui Clássico, Corrida e Cabo de guerra.',
        },
        {
          modos: true,
        },
        {
          p: '__A tu ritmo__ (Ao teu ritmo): cada pessoa avança sozinha até ao fim do prazo. Bom para rever a matéria ou para formações sem horário. Têm de estar todos na mesma rede que o teu computador.',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: 'A caça às pistas com QR',
      resumen: 'Imprime os cartões, esconde-os, e cada equipa lê os que encontrar.',
      claves:
        'caça pistas tesouro qr imprimir cartões esconder ler digitalizar aniversário campo férias team building armadilha',
      contenido: [
        {
          ol: [
            'Num Desafio, adiciona um diapositivo __Búsqueda de pistas__ (Caça às pistas).',
            'Cria até 30 pistas. Cada uma tem um nome para o cartão, um texto que aparece quando é encontrada (pode dizer onde está a seguinte), os seus pontos e, se quiseres, uma pergunta a que é preciso responder para os ganhar. Com __Es una trampa__ (É uma armadilha), a pista tira pontos.',
            'Liga __Encontrarlas en orden__ (Encontrá-las por ordem) se a ordem contar.',
            'Carrega em __Imprimir hoja de QR__ (Imprimir folha de QR), recorta os cartões e esconde-os. Os códigos não mudam quando editas o diapositivo: basta imprimir uma vez.',
            'No dia, abre a Sala. Quando a caça começa, toda a gente sai à procura e lê os cartões com a câmara do telemóvel.',
          ],
        },
        {
          p: '**Antes de começar:** confirma que o wi-fi chega a todos os esconderijos (jardim, corredores…). Sem rede, o telemóvel não consegue registar a pista.',
        },
      ],
    },
    {
      id: 'gps',
      titulo: 'Bússola frio/quente (GPS)',
      resumen: 'Ao ar livre, uma seta leva a cada pista. Precisa de uma página segura.',
      claves: 'gps localização bússola frio quente exterior parque https certificado permissões iphone',
      contenido: [
        {
          ol: [
            'No diapositivo da caça, liga __Brújula frío/caliente__ (Bússola frio/quente).',
            'Em cada esconderijo, carrega em __Usar mi ubicación actual__ (Usar a minha localização atual) ou escreve as coordenadas.',
            'Define __Radio__ (Raio). Recomendamos 15–\u206025\u00a0m, porque na rua o GPS de um telemóvel falha por 5 a 15\u00a0m.',
            'Durante o jogo, cada telemóvel mostra uma seta e um termómetro, desde «frio» até «a ferver». Para a pista contar, continua a ser preciso ler o QR.',
          ],
        },
        {
          p: '**Importante:** os telemóveis só dão a localização a páginas seguras (HTTPS). Na versão local por wi-fi (`http://192.168…`) a bússola não funciona, a não ser que instales um certificado em que todos os telemóveis confiem. Dentro de casa, bastam os QR.',
        },
        {
          p: '**Com menores:** a localização só é usada dentro do telemóvel e nunca é guardada. Marca uma zona segura, com adultos, longe do trânsito e da água, e avisa as famílias.',
        },
      ],
    },
    {
      id: 'planes',
      titulo: 'Planos e limites',
      resumen: 'O que inclui cada plano e até onde vai.',
      claves:
        'preço plano grátis pro equipa empresa limite pagar faturação fatura impostos dólares usd anual mensal',
      contenido: [
        {
          p: 'O plano Grátis dá-te 5 apresentações e 50 pessoas por sessão. Os planos Pro, Equipa e Empresa aumentam os limites e acrescentam os 11 modos de jogo, a tua marca, relatórios avançados e edição partilhada. Os detalhes estão em [Preços](/precios).',
        },
        {
          p: '**Esta versão local não cobra nada.** Mudar de plano é uma simulação. Os preços são provisórios e em dólares americanos, e os impostos de cada país são calculados no momento do pagamento.',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: 'Privacidade e dados',
      resumen: 'Onde fica tudo guardado, como o exportas e como o apagas.',
      claves: 'privacidade dados rgpd apagar exportar cookies anónimo menores segurança local nuvem',
      contenido: [
        {
          ul: [
            'Tudo fica guardado no computador onde o Velmot está a correr. Nada vai para a nuvem.',
            'O público entra sem conta, com uma alcunha. Com __Modo seguro__ (nas definições da apresentação), é o Velmot que inventa as alcunhas.',
            'Na página da tua conta, __Exportar mis datos__ (Exportar os meus dados) transfere um ficheiro com os teus dados e __Borrar mi cuenta__ (Apagar a minha conta) apaga a conta inteira.',
            'As ligações públicas para os resultados não mostram nomes, e podes retirá-las quando quiseres.',
          ],
        },
        {
          p: 'Para saberes tudo, lê a nossa [política de privacidade](/legal/privacidad) e a de [cookies](/legal/cookies).',
        },
      ],
    },
  ],
  modos: {
    clasico: {
      nombre: 'Clássico',
      descripcion: 'Pontos por acertar e por ser rápido, com Placar e Pódio.',
    },
    carrera: {
      nombre: 'Corrida',
      descripcion: 'Cada resposta certa faz-te avançar na pista. Ganha quem chegar primeiro à meta.',
    },
    supervivencia: {
      nombre: 'Sobrevivência',
      descripcion: 'Uma resposta errada e ficas só a ver. Ganha quem ficar até ao fim.',
    },
    tira_afloja: {
      nombre: 'Cabo de guerra',
      descripcion: 'Duas equipas, uma corda. Cada resposta certa puxa-a para o vosso lado.',
    },
    duelos: {
      nombre: 'Duelos',
      descripcion: '1 contra 1, a eliminar. A primeira resposta certa ganha o duelo.',
    },
    conquista: {
      nombre: 'Conquista',
      descripcion: 'Cada resposta certa conquista uma casa do mapa ou rouba-a ao adversário.',
    },
    pulsador: {
      nombre: 'Botão',
      descripcion: 'Quem carregar primeiro responde. Se falhar, a pergunta passa para os outros.',
    },
    mas_cercano: {
      nombre: 'O mais próximo',
      descripcion: 'A resposta é um número. Ganha quem ficar mais perto.',
    },
    apuesta: {
      nombre: 'Aposta',
      descripcion: 'Antes de cada pergunta, apostas uma parte dos teus pontos.',
    },
    torre: {
      nombre: 'Torre',
      descripcion: 'Cada resposta certa é mais um bloco. Uma errada e a torre vem abaixo.',
    },
    dibuja_vota: {
      nombre: 'Desenha e vota',
      descripcion: 'Desenha-se no telemóvel, e o público vota no melhor desenho.',
    },
  },
  contactoTitulo: 'Não encontras o que procuras?',
  contactoTexto: 'Escreve-nos: responde-te uma pessoa de carne e osso.',
  contactoBoton: 'Escrever para {correo}',
}

/**
 * Each of the four documents pairs its `meta` and headings with `secciones`, whose `bloques` mix
 * plain strings (paragraphs) and objects with a `lista`, so code walking them must test which it
 * has. Section ids are unique only inside one document: `objeto`, `uso` and `ley` occur in both
 * `terminos` and `aviso`. Only `cookies` adds `tabla` and `filas`; the heading key is `duracion`
 * but the row key is `dura`. Names such as `vupa_sesion` are literal storage names, not wording to
 * translate. The minimum age of 14 appears in both `terminos` and `privacidad`, so change them
 * together.
 */
const legal = {
  borrador: {
    titulo: 'Este texto é um rascunho à espera de revisão jurídica.',
    texto:
      'É um exemplo adaptado à versão local do Velmot. Não é definitivo nem substitui aconselhamento profissional.',
  },
  avisoTraduccion: {
    texto: 'Esta tradução serve apenas de orientação. A versão com validade legal é a {enlace}.',
    enlace: 'versão em espanhol',
  },
  actualizado: 'Última atualização: {fecha}',
  indice: 'Índice',
  enEstaPagina: 'Nesta página',
  otros: 'Outros textos legais',
  nombres: {
    privacidad: 'Privacidade',
    terminos: 'Termos',
    cookies: 'Cookies',
    aviso: 'Aviso legal',
  },
  terminos: {
    meta: {
      titulo: 'Termos de utilização · Velmot',
      descripcion: 'As regras para usar o Velmot: o que podes esperar da ferramenta e o que esperamos de ti.',
    },
    titulo: 'Termos de utilização',
    resumen: 'As regras para usar o Velmot: o que podes esperar da ferramenta e o que esperamos de ti.',
    secciones: [
      {
        id: 'objeto',
        titulo: 'De que tratam estes termos',
        bloques: [
          'O Velmot é uma ferramenta de apresentações interativas e concursos em direto: tu apresentas e o público responde nos seus próprios dispositivos. Estes termos aplicam-se à versão local, que corre no teu computador.',
        ],
      },
      {
        id: 'cuenta',
        titulo: 'A tua conta',
        bloques: [
          {
            lista: [
              'Para criar uma conta tens de ter pelo menos 14 anos e um endereço de e-mail válido.',
              'És responsável pela tua palavra-passe e por tudo o que for feito com a tua conta.',
              'O público não precisa de conta.',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: 'Utilização aceitável',
        bloques: [
          'Usa o Velmot com respeito e dentro da lei. Em particular, não é permitido:',
          {
            lista: [
              'Mostrar conteúdos ilegais, de ódio ou que violem direitos de outras pessoas.',
              'Pedir ao público, sem base legal, dados sensíveis (saúde, religião…) ou de que não precisas.',
              'Tentar aceder a contas, sessões ou dados de outras pessoas, ou perturbar o funcionamento do Velmot.',
            ],
          },
          'Moderar uma sessão cabe a quem apresenta. Os filtros e as ferramentas de moderação do Velmot ajudam.',
        ],
      },
      {
        id: 'tu-contenido',
        titulo: 'Os teus conteúdos',
        bloques: [
          'As tuas apresentações, perguntas, imagens e resultados são teus. Só os usamos para o Velmot funcionar. Tens de ter os direitos sobre as imagens e os textos que adicionares.',
        ],
      },
      {
        id: 'planes',
        titulo: 'Planos e preços',
        bloques: [
          'Os planos e os preços da página [Preços](/precios) são provisórios, em dólares americanos (USD) e sem impostos, que dependem do país e são calculados no momento do pagamento. **Esta versão local não cobra nada: mudar de plano é uma simulação.** Se um dia houver cobranças reais, anunciamos primeiro as condições e terás de as aceitar expressamente.',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: 'Disponibilidade',
        bloques: [
          'O Velmot corre no computador onde está instalado, por isso a disponibilidade depende dessa máquina e da rede da sala. Recomendamos fazer cópias de segurança e testar a ligação antes de cada sessão importante.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Propriedade intelectual',
        bloques: [
          'Os direitos sobre a marca, o logótipo, o design, os sons e o software do Velmot são do seu titular. Podes usá-los dentro da ferramenta, mas não copiá-los nem distribuí-los em separado.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilidade',
        bloques: [
          'O Velmot é fornecido tal como está e encontra-se em fase de testes. Dentro dos limites da lei, não respondemos por danos indiretos nem por dados perdidos devido a falhas do computador onde corre.',
        ],
      },
      {
        id: 'baja',
        titulo: 'Encerrar a conta',
        bloques: [
          'Podes apagar a tua conta quando quiseres, na página da conta. Podemos suspender o acesso de quem não cumprir estes termos.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Lei aplicável e contacto',
        bloques: [
          'Estes termos regem-se pela lei espanhola. Se tiveres dúvidas, escreve para {correo}. Os consumidores mantêm os direitos que a lei do seu local de residência lhes dá.',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: 'Privacidade · Velmot',
      descripcion: 'Como o Velmot trata os dados de quem apresenta e de quem participa.',
    },
    titulo: 'Política de privacidade',
    resumen:
      'Como o Velmot trata os dados de quem apresenta e de quem participa. É curta e clara, porque quase tudo fica no teu computador.',
    secciones: [
      {
        id: 'resumen',
        titulo: 'O essencial',
        bloques: [
          {
            lista: [
              'O Velmot funciona **no teu computador e na tua rede local**. Os dados ficam guardados num ficheiro desse computador, não na nuvem.',
              'O público responde **sem conta**, só com uma alcunha à sua escolha.',
              'Não vendemos dados, não mostramos publicidade e não usamos ferramentas de rastreio.',
              'Podes exportar ou apagar a tua conta e as tuas apresentações quando quiseres.',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: 'Quem é responsável pelos dados',
        bloques: [
          '**Da tua conta:** o titular do Velmot, cujos dados de identificação ainda estão por completar (nome, morada e, se existir, UID). Contacto: {correo}.',
          '**Dos dados do teu público:** tu, como pessoa ou organização que cria e apresenta a sessão. O Velmot é só a ferramenta. Se ligares o formulário de entrada (para pedir a turma ou o departamento, por exemplo), és tu que decides o que se pergunta e para quê, e tens de informar quem participa.',
        ],
      },
      {
        id: 'datos',
        titulo: 'Que dados tratamos',
        bloques: [
          {
            lista: [
              '**Conta:** nome, e-mail, palavra-passe (guardada através de um algoritmo de derivação de chaves, nunca em texto simples), para que pensas usar o Velmot e o teu plano.',
              '**Conteúdos:** as tuas apresentações, os teus modelos e as imagens que carregares.',
              '**Sessões:** a alcunha e o avatar de cada participante, as respostas, os pontos e, se o ligares, os campos do formulário de entrada.',
              '**Localização:** só na caça às pistas com bússola. O telemóvel usa-a para desenhar a seta. Não é enviada nem guardada.',
              '**Dados técnicos:** um cookie de sessão para continuares com a sessão iniciada. Lê a [política de cookies](/legal/cookies).',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: 'Para que os usamos e com que base legal',
        bloques: [
          {
            lista: [
              'Dar-te acesso à conta e guardar as tuas apresentações: execução do contrato, art.\u00a06.º, n.º\u00a01, alínea\u00a0b) do RGPD.',
              'Mostrar os resultados, o Placar, o Pódio e os relatórios de cada sessão: execução do contrato e, quanto ao público, interesse legítimo de quem organiza a sessão, art.\u00a06.º, n.º\u00a01, alínea\u00a0f) do RGPD.',
              'Proteger as contas, limitando as tentativas de entrada: interesse legítimo na segurança.',
              'Sugerir modelos de acordo com o uso que indicaste: execução do contrato. Não criamos perfis comerciais.',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: 'Onde ficam e quem os pode ver',
        bloques: [
          'Numa base de dados local, no computador onde o Velmot corre. Os telemóveis do público chegam a esse computador pela rede da sala. Não transmitimos dados a terceiros, e nenhum sai da Suíça ou do Espaço Económico Europeu.',
          'Têm acesso as pessoas que usam esse computador e aquelas com quem partilhas uma apresentação na mesma instalação. Uma ligação pública mostra resultados agregados, sem dados pessoais, a quem a tiver. Podes retirá-la quando quiseres.',
        ],
      },
      {
        id: 'conservacion',
        titulo: 'Quanto tempo os guardamos',
        bloques: [
          'Enquanto a tua conta existir. Podes apagar sessões do histórico quando quiseres, e ao apagares a conta apagam-se as suas apresentações e sessões. As cópias de segurança do computador são da responsabilidade de quem o administra.',
        ],
      },
      {
        id: 'derechos',
        titulo: 'Os teus direitos',
        bloques: [
          'Tens direito de acesso, retificação, apagamento, oposição, limitação do tratamento e portabilidade. É assim que os exerces (por agora, a página da conta está em espanhol):',
          {
            lista: [
              '**Acesso e portabilidade:** na página da tua conta, __Exportar mis datos__ (Exportar os meus dados) transfere um ficheiro com a conta e as apresentações.',
              '**Retificação:** mudas o nome e os teus dados na conta.',
              '**Apagamento:** na página da tua conta, __Borrar mi cuenta__ (Apagar a minha conta) remove tudo desta instalação.',
              'Para qualquer outro pedido, escreve para {correo}.',
            ],
          },
          'Também podes apresentar queixa ao Encarregado Federal Suíço da Proteção de Dados e da Transparência (PFPDT, www.edoeb.admin.ch). Se vives na União Europeia, podes ainda dirigir-te à autoridade de proteção de dados do teu país.',
        ],
      },
      {
        id: 'menores',
        titulo: 'Menores',
        bloques: [
          'É preciso ter pelo menos 14 anos para criar uma conta. No público, qualquer pessoa pode participar sem conta, só com uma alcunha. Se tiveres menores no público, recomendamos que ligues __Modo seguro__ (as alcunhas são inventadas pelo Velmot), que não peças dados pessoais no formulário de entrada e que avises as famílias antes de uma caça às pistas com localização.',
        ],
      },
      {
        id: 'seguridad',
        titulo: 'Segurança',
        bloques: [
          'As palavras-passe nunca são guardadas em texto simples, o cookie de sessão está protegido e os scripts do navegador não o conseguem ler, as tentativas de entrada são limitadas e as soluções de um Desafio nunca chegam antes do tempo aos telemóveis. Pela tua parte, protege com palavra-passe o computador onde o Velmot corre e usa uma rede de confiança.',
        ],
      },
      {
        id: 'cambios',
        titulo: 'Alterações',
        bloques: [
          'Se houver alterações importantes, avisamos-te dentro do Velmot antes de entrarem em vigor.',
        ],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookies · Velmot',
      descripcion: 'O que o Velmot guarda no teu navegador e porquê: só o essencial.',
    },
    titulo: 'Política de cookies',
    resumen: 'O que o Velmot guarda no teu navegador e porquê. Em resumo: só o essencial.',
    secciones: [
      {
        id: 'que',
        titulo: 'O que usamos',
        bloques: [
          'Usamos **apenas cookies e armazenamento técnicos**, indispensáveis para o Velmot funcionar. Não há cookies de publicidade ou de análise, nem de terceiros.',
        ],
      },
      {
        id: 'consentimiento',
        titulo: 'Porque não te pedimos consentimento?',
        bloques: [
          'Os cookies estritamente necessários para um serviço que pediste estão isentos de consentimento, segundo o art.\u00a022.2 da LSSI espanhola. Por isso só vês um aviso. Se um dia acrescentarmos outros cookies, pedimos-te primeiro o consentimento, e recusar será tão fácil como aceitar.',
        ],
      },
      {
        id: 'borrar',
        titulo: 'Como os apagar',
        bloques: [
          'Nas definições do teu navegador, em privacidade ou dados dos sites. Se apagares `vupa_sesion`, terás de voltar a entrar.',
        ],
      },
    ],
    tabla: {
      etiqueta: 'Tabela de cookies',
      nombre: 'Nome',
      tipo: 'Tipo',
      para: 'Para que serve',
      duracion: 'Duração',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: 'Cookie técnico',
        para: 'Mantém a tua sessão iniciada.',
        dura: '12 horas, ou 30 dias se marcares «Manter a sessão iniciada» ou se tiveres acabado de criar a conta',
      },
      {
        nombre: 'orvane_idioma',
        tipo: 'Cookie técnico',
        para: 'Lembra-se da língua que escolheste para o site.',
        dura: '1 ano',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: 'Armazenamento local',
        para: 'Lembra-se de que leste o aviso de cookies.',
        dura: 'Até apagares os dados do navegador',
      },
      {
        nombre: 'vupa_ref',
        tipo: 'Armazenamento local',
        para: 'Só se chegaste pela ligação de um vendedor: lembra-se de quem te recomendou o Velmot, para lhe atribuir a conta que criares depois.',
        dura: '60 dias',
      },
      {
        nombre: 'Preferências',
        tipo: 'Armazenamento local',
        para: 'Texto grande, alto contraste, menos animações, língua e som.',
        dura: 'Até apagares os dados do navegador',
      },
      {
        nombre: 'Jogo em curso',
        tipo: 'Armazenamento local',
        para: 'Leva-te de volta ao jogo se a página recarregar no telemóvel.',
        dura: 'Até a sessão acabar',
      },
      {
        nombre: 'vupa_conocido',
        tipo: 'Cookie técnico',
        para: 'Deixa-te entrar na tua conta neste navegador, mesmo que outra pessoa da tua rede experimente muitas palavras-passe.',
        dura: '1 ano',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: 'Aviso legal · Velmot',
      descripcion: 'Os dados do titular e as condições para usar o site do Velmot.',
    },
    titulo: 'Aviso legal',
    resumen: 'Quem está por trás do Velmot e em que condições podes usar este site.',
    secciones: [
      {
        id: 'titular',
        titulo: 'Quem é o titular',
        bloques: [
          'O titular deste site e do Velmot é:',
          {
            lista: [
              '**Titular:** [pendente: nome completo ou firma]',
              '**Morada:** [pendente: morada postal na Suíça]',
              '**UID:** [pendente: CHE-…, se existir]',
              '**E-mail:** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: 'Para que serve este site',
        bloques: [
          'Este site apresenta o Velmot, uma ferramenta de apresentações interativas e concursos em direto. Informa sobre os planos, a transferência da app e a sua utilização, e permite criar uma conta e entrar.',
          'O Velmot rege-se pelos [termos de utilização](/legal/terminos), os dados pessoais pela [política de privacidade](/legal/privacidad) e os cookies pela [política de cookies](/legal/cookies).',
        ],
      },
      {
        id: 'uso',
        titulo: 'Utilização do site',
        bloques: [
          'O acesso é livre, gratuito e sem registo. Em troca, comprometes-te a usar o site de forma lícita, sem prejudicar o seu funcionamento nem os direitos de outras pessoas.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Propriedade intelectual e industrial',
        bloques: [
          'A marca, o logótipo, o design, os textos, as imagens, os sons e o software deste site são do titular ou são usados com autorização. Reproduzir, distribuir ou transformar exige autorização expressa, exceto para uso pessoal e privado.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilidade e ligações',
        bloques: [
          'Procuramos que a informação esteja correta, mas pode haver erros ou omissões. O titular não responde por danos resultantes do seu uso nem por interrupções que não dependam dele.',
          'As ligações para sites de terceiros são meras referências. Não controlamos o seu conteúdo nem respondemos por ele.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Lei aplicável e tribunais',
        bloques: [
          'Este aviso legal rege-se pela lei espanhola. Para os consumidores, são competentes os tribunais do seu domicílio; nos outros casos, os do domicílio do titular, salvo se a lei dispuser de outro modo.',
        ],
      },
    ],
  },
}

export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · Apresenta, pergunta e joga em direto',
      descripcion: 'Apresentações interativas e concursos em direto a que o público responde no telemóvel.',
    },
    saltar: 'Saltar para o conteúdo',
    idioma: 'Idioma',
    cabecera: {
      inicio: 'Velmot, ir para o início',
      navPrincipal: 'Principal',
      navMovil: 'Principal (telemóvel)',
      menu: 'Menu',
      funciones: 'Funcionalidades',
      descarga: 'Transferir',
      precios: 'Preços',
      ayuda: 'Ajuda',
    },
    acciones: {
      entrar: 'Entrar',
      empiezaGratis: 'Começa grátis',
      empiezaCorto: 'Começar',
      irPanel: 'Ir para o meu painel',
      probarDemo: 'Experimentar a demo',
      verPrecios: 'Ver preços',
    },
    pie: {
      descripcion:
        'Apresentações interativas e concursos em direto, com respostas pelo telemóvel. Na tua própria rede, para os dados não saírem da sala.',
      producto: 'Produto',
      ayuda: 'Ajuda',
      legal: 'Legal',
      funciones: 'Funcionalidades',
      precios: 'Preços',
      demo: 'Experimentar a demo',
      unirse: 'Participar com um código',
      descarga: 'Descarregar a app',
      centroAyuda: 'Centro de ajuda',
      primerosPasos: 'Primeiros passos',
      contacto: 'Contacto',
      aviso: 'Aviso legal',
      privacidad: 'Privacidade',
      terminos: 'Termos',
      cookies: 'Cookies',
      derechos: '© {anio} Velmot · Versão local em testes',
      dudas: 'Dúvidas? Escreve-nos para',
    },
    cookies: {
      region: 'Aviso de cookies',
      antes: 'Só usamos ',
      destacado: 'cookies técnicos',
      despues: ' para manter a tua sessão iniciada. Sem publicidade nem rastreio.',
      corto: 'Só cookies técnicos. Sem rastreio.',
      masInfo: 'Mais sobre cookies',
      entendido: 'Entendido',
    },
    unirse: {
      etiqueta: 'Tens um código?',
      placeholder: '123 456',
      boton: 'Participar',
      ayuda: 'São os 6 dígitos que vês no ecrã. Não precisas de conta.',
      errorCifras: 'O Código Velmot tem 6 dígitos. Confirma no ecrã ou lê o QR.',
      errorNoExiste: 'Esse código não existe. Confirma os 6 dígitos ou pede o QR.',
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · Apresentações interativas e concursos em direto',
      descripcion:
        'Apresenta, pergunta e joga: o público responde no telemóvel com um código ou um QR, sem se registar. Funciona na tua rede local e os dados não saem da sala.',
    },
    hero: {
      insignia: 'Funciona na tua rede, sem internet',
      titulo: 'Transforma a tua apresentação numa conversa com a sala inteira',
      texto:
        'Votações, nuvens de palavras, perguntas e concursos na mesma ferramenta. As pessoas leem o QR ou escrevem o código e respondem no telemóvel, sem se registarem.',
      nota: 'Grátis e sem cartão. O teu público não precisa de conta.',
    },
    mini: {
      descripcion:
        'Exemplo de uma votação em direto: o público responde no telemóvel e os votos sobem no ecrã.',
      enDirecto: 'Em direto',
      codigo: 'Código Velmot · 482\u00a0913',
      pregunta: 'O que levas da sessão de hoje?',
      opciones: ['Ideias para amanhã', 'Vontade de continuar', 'Dúvidas resolvidas', 'Um bom momento'],
      respuestaUna: '{n} resposta',
      respuestasVarias: '{n} respostas',
      red: 'velmot · a tua rede local',
      sala: '{n} na Sala',
    },
    asi: {
      etiqueta: 'Vê como é',
      titulo: 'Do telemóvel de cada um para o ecrã de todos',
      texto: 'Escolhe uma atividade e vê: as respostas chegam na hora.',
    },
    paraQuien: {
      etiqueta: 'Para quem',
      titulo: 'Para quem fala em público',
      ejemplosDe: 'Exemplos para {grupo}',
      educacion: {
        titulo: 'Educação',
        texto: 'Revê a matéria com um Desafio, percebe o que ficou e ouve também quem nunca levanta a mão.',
        ejemplos: ['Revisão para o exame', 'Debate na aula', 'Tutorias'],
      },
      empresas: {
        titulo: 'Empresas e formação',
        texto:
          'Workshops, reuniões e formação interna, com perguntas anónimas, escalas e um relatório no fim.',
        ejemplos: ['Formação interna', 'Retrospetivas', 'Clima organizacional'],
      },
      eventos: {
        titulo: 'Eventos',
        texto:
          'Votações com a sala inteira, perguntas a quem fala e um concurso final daqueles que ficam na memória.',
        ejemplos: ['Congressos', 'Palestras', 'Feiras'],
      },
      familia: {
        titulo: 'Família e amigos',
        texto:
          'Aniversários, jantares e viagens, com perguntas sobre o grupo, uma caça às pistas e um Pódio para rir.',
        ejemplos: ['Aniversários', 'Casamentos', 'Noite de jogos'],
      },
    },
    funciones: {
      etiqueta: 'Funcionalidades',
      titulo: 'Conversa e Desafio, no mesmo sítio',
      texto:
        'Passa de uma votação para um concurso na mesma sessão, sem trocares de ferramenta e sem ninguém ter de entrar outra vez.',
      preguntas: {
        titulo: 'Perguntas em direto',
        texto:
          'Votações, escalas, ranking, 100 pontos para distribuir e grelha 2×2. O público também pergunta, e vota nas melhores.',
      },
      concursos: {
        titulo: 'Concursos e 11 modos de jogo',
        texto:
          'Pontos por acertar e por ser rápido, Placar e Pódio. Em Clássico, Corrida, Sobrevivência ou Duelos, em equipas ou «Ao teu ritmo».',
      },
      nube: {
        titulo: 'Nuvem de palavras e quadro',
        texto:
          'As palavras mais repetidas crescem. No quadro, as notas arrumam-se por zonas: bom para ter ideias e para retrospetivas.',
      },
      pistas: {
        titulo: 'Caça às pistas',
        texto:
          'Imprime cartões com QR, esconde-os e deixa as equipas à procura. Ao ar livre, uma bússola diz frio ou quente.',
      },
      informes: {
        titulo: 'Relatórios no fim',
        texto:
          'Participação e acertos de cada pergunta, e o Placar final. Em CSV, em PDF ou com uma ligação só de leitura.',
      },
      privado: {
        titulo: 'Privado e sem internet',
        texto:
          'Funciona na tua rede local e o público não precisa de conta. Os dados ficam no teu computador, não numa nuvem.',
      },
    },
    pasos: {
      etiqueta: 'Como funciona',
      titulo: 'Pronto em 3 passos',
      paso: 'Passo {n}: ',
      crea: {
        titulo: 'Começa do zero ou escolhe um modelo',
        texto: 'Escreve as tuas perguntas ou começa com um modelo. Mistura conteúdo, perguntas e desafios.',
      },
      proyecta: {
        titulo: 'Projeta o código e o QR',
        texto:
          'Começa a apresentar e as pessoas entram no telemóvel ou no portátil: leem o QR ou escrevem o Código Velmot de 6 dígitos. Sem registo.',
      },
      mira: {
        titulo: 'Vê a sala a responder',
        texto:
          'Os resultados chegam em direto. No fim, tens o Pódio, o relatório e uma ligação para os partilhar.',
      },
    },
    sinInternet: {
      etiqueta: 'Sem internet',
      titulo: 'O wifi do hotel foi abaixo?\nO Velmot nem dá por\u00a0isso.',
      texto:
        'Salas de aula sem rede, hotéis com a rede entupida, empresas que não deixam sair dados: o Velmot monta a sala no teu portátil e funciona na mesma.',
      sala: {
        titulo: 'O teu portátil é a sala',
        texto:
          'Com a app para computador, o Velmot inteiro vive na tua máquina: apresentações, respostas e resultados. Não há servidores de mais ninguém.',
      },
      wifi: {
        titulo: 'O público entra pela tua rede',
        texto:
          'Basta o wifi do local ou o ponto de acesso do teu telemóvel, mesmo sem internet. As pessoas leem o QR e respondem sem gastar dados.',
      },
      datos: {
        titulo: 'O que se diz na sala fica na sala',
        texto:
          'Nada passa por uma nuvem: as respostas ficam no teu computador. Dá sossego a empresas, a escolas e a quem trata temas delicados.',
      },
      online: {
        titulo: 'E online, quando te der jeito',
        texto: 'Boa ligação, ou público espalhado? Usa o Velmot no navegador, sem instalar nada.',
      },
      enlaceAyuda: 'Como preparar a sala',
      nota: 'Para Mac e Windows. O teu público não instala nada: basta o navegador do telemóvel.',
    },
    plantillas: {
      etiqueta: 'Modelos',
      titulo: 'Não comeces do zero',
      texto: 'Escolhe, adapta e apresenta. Estes quatro são uma amostra da biblioteca.',
      reto: 'Desafio',
      charla: 'Conversa',
      incluye: 'Inclui:',
      nota: 'Todos os modelos estão à tua espera no teu painel, assim que tiveres conta.',
      lista: [
        {
          titulo: 'Revisão na aula',
          texto: 'Cinco perguntas com pontos antes do exame, que também te mostram o que ficou.',
          incluye: 'escolha múltipla, verdadeiro ou falso, ordenar.',
        },
        {
          titulo: 'Formação interna',
          texto: 'Uma votação anónima para quebrar o gelo, perguntas do público e uma avaliação no fim.',
          incluye: 'votação, perguntas do público, escalas.',
        },
        {
          titulo: 'Retro de equipa',
          texto: 'O que correu bem, o que mudamos e o que vem primeiro, com as ideias de todos no quadro.',
          incluye: 'quadro, grelha 2×2, distribuir 100.',
        },
        {
          titulo: 'Caça ao tesouro',
          texto: 'QR escondidos, caça às fotos e desenhos em equipa, para aniversários e passeios.',
          incluye: 'caça às pistas, caça às fotos, desenho.',
        },
      ],
    },
    precios: {
      etiqueta: 'Preços',
      titulo: 'Grátis para começar',
      texto: 'O teu público nunca paga nem se regista. Se precisares de mais espaço, há o Pro e o Equipa.',
      boton: 'Ver todos os planos',
      gratis: 'Para sempre',
      desde: 'Com pagamento anual',
      personas: 'Até {n} pessoas por sessão',
      nota: 'Preços provisórios em dólares americanos (USD). Os impostos dependem do teu país e são calculados no momento do pagamento. Esta versão local não cobra nada.',
    },
    testimonios: {
      etiqueta: 'O que se diz',
      titulo: 'Salas que participam',
      aviso: 'Testemunhos de exemplo: ainda não são de pessoas reais.',
      ejemplo: '(exemplo)',
      comillaAbre: '«',
      comillaCierra: '»',
      lista: [
        {
          cita: 'As pessoas participam desde o primeiro minuto. E como corre na minha própria rede, já não dependo do wi-fi do local.',
          quien: 'Carmen, formadora de equipas',
        },
        {
          cita: 'Fizemos uma caça às pistas nos anos da minha filha. Ainda hoje me falam dos QR do jardim.',
          quien: 'Andrés, pai de três',
        },
        {
          cita: 'Na reunião trimestral usámos escalas e perguntas anónimas. Falou gente que nunca diz nada.',
          quien: 'Elena, responsável de recursos humanos',
        },
      ],
    },
    faq: {
      etiqueta: 'Perguntas frequentes',
      titulo: 'O que costumam perguntar-nos',
      antesAyuda: 'A tua dúvida não está aqui? Vê o ',
      enlaceAyuda: 'centro de ajuda',
      despuesAyuda: '.',
      lista: [
        {
          pregunta: 'O público tem de instalar alguma coisa ou criar conta?',
          antes:
            'Não. As pessoas entram pelo navegador do telemóvel ou do portátil, com o Código Velmot de 6 dígitos, a ligação ou o QR. Escolhem uma alcunha e já está.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Funciona mesmo sem internet?',
          antes:
            'Funciona. O Velmot corre no teu computador e o público liga-se ao mesmo wi-fi: o do local ou o que partilhas a partir do telemóvel. Essa rede não precisa de ter internet.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Onde ficam guardadas as respostas?',
          antes:
            'Num ficheiro do teu computador. Nada é enviado para servidores de fora, e podes exportá-las em CSV ou apagá-las quando quiseres. Lê a ',
          enlace: 'política de privacidade',
          href: '/legal/privacidad',
          despues: '.',
        },
        {
          pregunta: 'Quantas pessoas podem participar?',
          antes:
            'Depende do teu plano: em cada sessão cabem até {gratis}\u00a0pessoas com o Grátis, {pro} com o Pro e {equipo} com o Equipa. Os detalhes estão em ',
          enlace: 'Preços',
          href: '/precios',
          despues: '.',
        },
        {
          pregunta: 'Qual é a diferença entre um Desafio e uma Conversa?',
          antes:
            'Um Desafio é um concurso: pontos por acertar e por ser rápido, Placar e Pódio. Uma Conversa é uma apresentação interativa, com votações, nuvens de palavras e perguntas do público, sem pontos. E podes juntar as duas coisas.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Posso experimentar antes de criar conta?',
          antes: 'Claro. Carrega em ',
          enlace: 'Experimentar a demo',
          href: '/presentar/demo-vupa',
          despues: ', abre outro separador ou pega no telemóvel e entra com o código que aparece.',
        },
      ],
    },
    final: {
      titulo: 'Na próxima sessão, deixa falar a sala inteira',
      texto: 'Cria a tua conta, grátis e sem cartão, ou experimenta já a demo. Fica tudo no teu computador.',
    },
  },
  sala: {
    tipos: 'Atividades',
    ejemplo:
      'Exemplo da atividade «{actividad}» no ambiente {ambiente}: o que se responde nos telemóveis chega ao ecrã da sala.',
    loQueVe: 'O que a sala vê',
    elMovil: 'O telemóvel de quem responde',
    ambiente: {
      etiqueta: 'Ambiente',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: 'Cores vivas, pontos e confetes, para famílias, amigos e turmas.',
      textoPro: 'A mesma ferramenta, mais sóbria e centrada nos dados, para reuniões, formações e eventos.',
    },
    codigo: 'Código',
    respondido: '{n} de {total} já responderam',
    correcta: 'Certa',
    palabras: '{n} palavras diferentes · a mais repetida: «{palabra}» ({veces})',
    respuestas: '{n} respostas',
    jugador: 'Lúcia',
    modo: 'Clássico',
    deTotal: '{i} de {n}',
    pts: '{n}\u00a0pts',
    escribeUna: 'Escreve uma só palavra',
    palabra: 'Palavra 1',
    cuentanos: 'Conta-nos',
    escribeAqui: 'Escreve o que pensas',
    enviar: 'Enviar',
    enviada: 'Resposta enviada!',
    enviadaPro: 'Resposta registada',
    charla: 'Obrigado! Vê no ecrã grande o que pensa a sala.',
    conPuntos: 'A fazer figas… Olha para o ecrã grande.',
    conPuntosPro: 'O resultado vai aparecer no ecrã grande.',
    acierto: 'Boa!',
    aciertoPro: 'Resposta certa',
    apodos: ['Inês', 'Leo', 'Rui', 'Paulo', 'Vera'],
    nube: {
      titulo: 'Nuvem de palavras',
      texto: 'Cada pessoa envia uma palavra, e as que mais se repetem crescem no ecrã.',
      fiesta: {
        pregunta: 'Esta noite numa palavra',
        rondas: ['risos', 'dança', 'risos', 'jogos'],
        base: ['risos', 'risos', 'amigos', 'música', 'pizza', 'dança'],
      },
      pro: {
        pregunta: 'Este trimestre numa palavra',
        rondas: ['foco', 'dados', 'foco', 'ritmo'],
        base: ['foco', 'foco', 'clientes', 'equipa', 'crescer', 'qualidade'],
      },
    },
    reto: {
      titulo: 'Desafio',
      texto: 'Uma pergunta com pontos: quem acerta mais depressa ganha mais.',
      fiesta: {
        pregunta: 'Quantas patas tem uma aranha?',
        opciones: ['Seis', 'Oito', 'Dez', 'Doze'],
      },
      pro: {
        pregunta: 'Qual é a palavra-passe mais segura?',
        opciones: ['Password123', 'rio-chá-lua', 'Janeiro2026', 'qwerty'],
      },
    },
    votacion: {
      titulo: 'Votação',
      texto: 'Cada pessoa escolhe uma opção, e as barras crescem a cada voto.',
      fiesta: {
        pregunta: 'Que superpoder escolhias?',
        opciones: ['Voar', 'Ficar invisível', 'Parar o tempo'],
      },
      pro: {
        pregunta: 'O que vem primeiro neste trimestre?',
        opciones: ['Ganhar clientes', 'Manter os clientes', 'Melhorar o produto'],
      },
    },
    muro: {
      titulo: 'Respostas abertas',
      texto: 'Cada pessoa escreve o que pensa, e as notas enchem o mural.',
      fiesta: {
        pregunta: 'O que não pode faltar numa viagem?',
        rondas: ['Uma boa playlist', 'Petiscos para o caminho', 'Tempo para nos perdermos'],
        previas: ['Uma máquina fotográfica', 'Sapatos confortáveis'],
      },
      pro: {
        pregunta: 'O que nos atrasa hoje?',
        rondas: ['Demasiadas reuniões', 'Prioridades pouco claras', 'Decisões tardias'],
        previas: ['Ferramentas espalhadas', 'Aprovações lentas'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: 'Página não encontrada · Velmot',
      etiqueta: 'Erro 404',
      titulo: 'Esta página perdeu-se pelo caminho',
      texto:
        'A ligação pode estar mal escrita, ou a página já não existe. Volta ao início ou procura na ajuda.',
      inicio: 'Voltar ao início',
      ayuda: 'Ir para a ajuda',
    },
    fallo: {
      etiqueta: 'Algo correu mal',
      titulo: 'Isto não resultou',
      texto:
        'Não conseguimos carregar a página. Tenta outra vez e, se continuar a acontecer, volta ao início.',
      reintentar: 'Tentar outra vez',
      inicio: 'Voltar ao início',
    },
  },
  precios: {
    meta: {
      titulo: 'Preços · Velmot',
      descripcion:
        'Os planos Grátis, Pro, Equipa e Empresa do Velmot. Preços provisórios em dólares americanos; impostos conforme o país.',
    },
    etiqueta: 'Preços',
    titulo: 'Começa grátis, muda de plano quando precisares',
    subtitulo: 'O público não paga nada nem cria conta. Os preços são **provisórios**.',
    formaPago: 'Periodicidade do pagamento',
    mensual: 'Mensal',
    anual: 'Anual',
    descuentoAnual: '\u221220%',
    ahorroAnual: 'Paga anualmente e poupa 20%.',
    ahorroMensual: 'Paga mês a mês e cancela quando quiseres.',
    notaPrecios:
      'Os preços são provisórios e **em dólares americanos (USD)**. Os impostos dependem do teu país e são calculados no momento do pagamento. Esta versão local não cobra nada.',
    recomendado: 'Recomendado',
    tuPlan: 'O teu plano',
    aMedida: 'À medida',
    porMes: '/ mês',
    presupuesto: 'Um orçamento adaptado à tua organização.',
    paraSiempre: 'Grátis para sempre. Sem cartão.',
    alAno: '{precio} por ano · provisório',
    facturadoMes: 'Faturado todos os meses · provisório',
    botonEmpresa: 'Fala connosco',
    asuntoEmpresa: 'Velmot Empresa',
    irPanel: 'Ir para o meu painel',
    empiezaGratis: 'Começa grátis',
    cambiarA: 'Mudar para {plan}',
    elegir: 'Escolher {plan}',
    planes: {
      gratis: {
        nombre: 'Grátis',
        lema: 'Para experimentar o Velmot e para sessões pequenas.',
        destacados: [
          'Até 50 pessoas por sessão',
          '5 apresentações',
          'Todos os tipos de pergunta',
          'Clássico, Corrida e Cabo de guerra',
          'Resultados em CSV',
        ],
      },
      pro: {
        nombre: 'Pro',
        lema: 'Para formadores, professores e quem apresenta muitas vezes.',
        destacados: [
          'Até 300 pessoas por sessão',
          'Apresentações sem limite',
          'Os 11 modos de jogo',
          'O teu logótipo, cores e tipo de letra',
          'Relatórios em PDF e comparações',
          'Formulário de entrada para o público',
        ],
      },
      equipo: {
        nombre: 'Equipa',
        lema: 'Para equipas de formação, recursos humanos e eventos.',
        destacados: [
          'Tudo o que o Pro inclui',
          'Até 1000 pessoas por sessão',
          'Partilha e edição com 10 pessoas',
          'Modelos partilhados na equipa',
          'Ligas ao longo de várias sessões',
        ],
      },
      empresa: {
        nombre: 'Empresa',
        lema: 'Para organizações com necessidades específicas.',
        destacados: [
          'Tudo o que o Equipa inclui',
          'Instalação na tua rede, sem internet',
          'Número de pessoas ilimitado, a combinar',
          'Acompanhamento e formação',
          'Fatura e contrato',
        ],
      },
    },
    comparativa: {
      titulo: 'Compara os planos',
      leyenda: 'Comparação dos limites e funcionalidades de cada plano',
      funcion: 'Funcionalidade',
      incluido: 'Incluído',
      noIncluido: 'Não incluído',
      aMedida: 'À medida',
      hasta: 'Até {n}',
      sinLimite: 'Sem limite',
      modosTodos: 'Os 11',
      modosBasicos: 'Clássico, Corrida e Cabo de guerra',
      filas: {
        personas: 'Pessoas por sessão',
        presentaciones: 'Apresentações guardadas',
        tiposPregunta: 'Todos os tipos de pergunta',
        modos: 'Modos de jogo',
        csv: 'Resultados em CSV',
        local: 'Funciona localmente, sem internet',
        marca: 'O teu logótipo, cores e tipo de letra',
        informes: 'Relatórios em PDF e comparações',
        formulario: 'Formulário de entrada para o público',
        sinMarca: 'Tirar «Feito com Velmot» do ecrã do público',
        colaboradores: 'Pessoas que podem editar contigo',
        instalacion: 'Instalação na tua rede e acompanhamento',
      },
    },
    faqEtiqueta: 'Pagamentos',
    faqTitulo: 'Perguntas sobre pagamentos',
    faqMas: 'Mais alguma coisa? Vê [planos e limites](/ayuda#planes).',
    faq: [
      {
        pregunta: 'Vão cobrar-me alguma coisa\u00a0agora?',
        respuesta: [
          'Não. Esta versão local não cobra nada: podes experimentar todos os planos, porque a mudança é simulada. Se a versão online vier a cobrar alguma coisa, avisamos-te antes.',
        ],
      },
      {
        pregunta: 'Estes preços são definitivos?',
        respuesta: [
          'Ainda não: são provisórios e podem mudar antes do lançamento. Estão em dólares americanos, sem impostos. Os impostos dependem do teu país e são calculados no momento do pagamento.',
        ],
      },
      {
        pregunta: 'O que acontece se passar o limite do meu plano?',
        respuesta: [
          'O Velmot avisa-te antes de começares, por exemplo na sexta apresentação com o Grátis ou quando a Sala está cheia. Uma sessão a decorrer nunca é cortada.',
        ],
      },
      {
        pregunta: 'Posso mudar de plano ou voltar ao Grátis?',
        respuesta: [
          'Podes, quando quiseres, na tua conta. Não perdes nada e nada fica bloqueado. Se tiveres mais apresentações do que as que o novo plano permite, só não podes criar nem copiar outras.',
        ],
      },
      {
        pregunta: 'Têm descontos para escolas ou associações?',
        respuesta: [
          'Estamos a tratar disso. Escreve-nos para [{correo}](mailto:{correo}) e fala-nos da tua.',
        ],
      },
      {
        pregunta: 'O que é o plano Empresa?',
        respuesta: [
          'É para organizações que querem o Velmot na sua própria rede, com acompanhamento, fatura e contrato. O preço depende do tamanho: escreve-nos e fazemos as contas em conjunto.',
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: 'Transferir o Velmot para Mac e Windows · Velmot',
      descripcion:
        'A app do Velmot para computadores Mac (Apple Silicon e Intel) e Windows. Vem com tudo incluído e funciona sem internet, na tua rede local.',
    },
    etiqueta: 'Transferir',
    titulo: 'O Velmot no teu computador, sem internet',
    subtitulo:
      'A app para computador traz **tudo lá dentro**: o site, o servidor e a base de dados. Dois cliques e está pronta. Sem internet, sem terminal e sem mais nada para instalar.',
    ventajas: [
      {
        titulo: 'Sem internet',
        texto: 'Funciona na tua rede local: o público entra com o telemóvel pelo mesmo wi-fi.',
      },
      {
        titulo: 'Tudo incluído',
        texto: 'Não há nada à parte para instalar nem terminal para abrir.',
      },
      {
        titulo: 'Os teus dados contigo',
        texto: 'Contas, apresentações e resultados ficam no teu computador.',
      },
    ],
    descargasTitulo: 'Escolhe a tua versão',
    version: 'Versão {version}',
    recomendada: 'Para o teu computador',
    detectadoMac:
      'Parece que usas um Mac. Recomendamos a versão para Apple Silicon. Os Macs de 2020 ou anteriores têm, quase sempre, processador Intel.',
    detectadoMacArm: 'O teu Mac tem Apple Silicon.',
    detectadoMacIntel: 'O teu Mac tem processador Intel.',
    detectadoWindows: 'Usas Windows.',
    detectadoOtro:
      'A app para computador existe para Mac e Windows. No telemóvel não há nada para instalar: o público entra pelo navegador.',
    descargar: 'Transferir para {sistema}',
    archivo: 'Ficheiro: {archivo}',
    noDisponible: 'Ainda não disponível',
    avisoNoPublicado:
      'Os ficheiros de instalação ainda não estão publicados: estamos a preparar a primeira versão. Queres experimentar antes? Escreve-nos para [{correo}](mailto:{correo}).',
    sistemas: {
      macArm: {
        nombre: 'Mac com Apple Silicon',
        detalle: 'Processadores M1, M2, M3, M4…',
      },
      macIntel: {
        nombre: 'Mac com Intel',
        detalle: 'Macs com processador Intel, quase sempre de 2020 ou anteriores',
      },
      windows: {
        nombre: 'Windows',
        detalle: 'Windows 10 ou 11 de 64 bits',
      },
    },
    queMac:
      'Não sabes que Mac tens? Abre o menu Apple → **Acerca deste Mac**. Se disser «Processador» e «Apple M…», é Apple Silicon. Se disser «Processador» e «Intel», é Intel.',
    instalarTitulo: 'Como se instala',
    mac: {
      titulo: 'No Mac',
      pasos: [
        'Abre o ficheiro `.dmg` que transferiste.',
        'Arrasta o **Velmot** para a pasta **Aplicações**.',
        'Abre o Velmot. Da primeira vez, o macOS não vai deixar: vai a **Definições do Sistema → Privacidade e segurança** e carrega em **Abrir mesmo assim**.',
        'Quando o Mac perguntar se o Velmot pode aceitar ligações de entrada, carrega em **Permitir**.',
      ],
      nota: 'Porquê? A app ainda não está assinada com um certificado da Apple. Só é preciso da primeira vez.',
    },
    windows: {
      titulo: 'No Windows',
      pasos: [
        'Abre o ficheiro `.exe` que transferiste.',
        'Se vires «O Windows protegeu o seu PC», carrega em **Mais informações** e depois em **Executar mesmo assim**.',
        'Segue os passos da instalação. No fim, o Velmot abre sozinho.',
        'Quando a firewall perguntar, marca as redes privadas e carrega em **Permitir acesso**.',
      ],
      nota: 'O Windows mostra esse aviso porque a app ainda não está assinada com um certificado de assinatura de código. Só o vês da primeira vez.',
    },
    conexionesTitulo: 'Permite as ligações de entrada',
    conexionesTexto:
      'Os telemóveis do público ligam-se ao teu computador pela rede local. Se da primeira vez carregaste em «Recusar», não conseguem entrar até mudares isso nas definições da firewall do teu sistema.',
    usarTitulo: 'Quando abrires a app',
    usarPasos: [
      'O Velmot arranca em segundo plano e abre o teu painel, por agora em espanhol. Da primeira vez, pede-te para criares uma conta, que fica como conta de **administrador**.',
      'Cria uma apresentação ou experimenta a demo e carrega em __Presentar__ (Apresentar).',
      'O público entra com o QR ou com o endereço da tua rede local. Copia-o no menu __Velmot → Copiar la dirección para el público__ (Copiar o endereço para o público).',
    ],
    requisitosTitulo: 'O que é preciso',
    requisitos: [
      'Um Mac com macOS 12 Monterey ou posterior (Apple Silicon ou Intel)',
      'Um PC com Windows 10 ou 11 de 64 bits',
      'Cerca de 400\u00a0MB livres',
      'Uma rede wi-fi ou local partilhada com o público, mesmo sem internet',
    ],
    datosTitulo: 'Onde estão os teus dados',
    datosTexto:
      'Contas, apresentações e resultados ficam no ficheiro `velmot.db`, na pasta de dados da app. Para a abrires, usa o menu __Velmot → Abrir la carpeta de datos__ (Abrir a pasta de dados).',
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota:
      'Instala uma versão nova por cima da antiga e os dados continuam lá. Se algo falhar, o registo `velmot.log` está na mesma pasta.',
    ayudaTitulo: 'Precisas de ajuda?',
    ayudaTexto: 'Vê os guias na [Ajuda](/ayuda) ou escreve-nos para [{correo}](mailto:{correo}).',
    ayudaBoton: 'Ir para a ajuda',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: 'Entrar · Velmot',
        descripcion:
          'Entra na tua conta Velmot para criar e apresentar. Para participar numa apresentação não precisas de conta.',
      },
      registro: {
        titulo: 'Criar conta · Velmot',
        descripcion:
          'Cria a tua conta Velmot grátis. Sem cartão, e as apresentações e os resultados ficam no teu computador.',
      },
      recuperar: {
        titulo: 'Recuperar palavra-passe · Velmot',
        descripcion: 'Obtém uma ligação para criar uma nova palavra-passe da tua conta Velmot.',
      },
      restablecer: {
        titulo: 'Nova palavra-passe · Velmot',
        descripcion: 'Cria uma nova palavra-passe para a tua conta Velmot.',
      },
    },
    campos: {
      nombre: 'O teu nome',
      correo: 'E-\u2060mail',
      contrasena: 'Palavra-passe',
      uso: 'Para que vais usar o Velmot?',
      terminos: 'Termos e privacidade',
      nueva: 'Nova palavra-passe',
      repetir: 'Repete a palavra-passe',
    },
    contrasena: {
      mostrar: 'Mostrar',
      ocultar: 'Ocultar',
      sufijoBoton: ' palavra-passe',
      requisitos: 'Requisitos da palavra-passe',
      cumplido: ': cumprido',
      pendiente: ': por cumprir',
      minimo: 'Pelo menos 10 caracteres',
      mezcla: 'Mistura letras com números ou símbolos (recomendado)',
      distinta: 'Não contém o teu nome nem o teu e-\u2060mail',
      coinciden: 'As duas palavras-passe coincidem',
    },
    resumen: {
      unCampo: 'Revê 1 campo',
      variosCampos: 'Revê {n} campos',
      general: 'Não conseguimos continuar',
    },
    validacion: {
      nombreVacio: 'Escreve como queres que te chamem.',
      correoVacio: 'Escreve o teu e-\u2060mail.',
      correoCuentaVacio: 'Escreve o e-\u2060mail da tua conta.',
      correoIncompleto:
        'O e-\u2060mail parece incompleto. Confirma que tem uma arroba e um domínio, como nome@exemplo.pt.',
      correoIncompletoCorto: 'O e-\u2060mail parece incompleto. Confirma que tem uma arroba e um domínio.',
      contrasenaVacia: 'Escreve a tua palavra-passe.',
      contrasenaCorta: 'A palavra-passe precisa de pelo menos 10 caracteres.',
      contrasenaConDatos: 'Escolhe uma palavra-passe sem o teu nome nem o teu e-\u2060mail.',
      usoVacio: 'Escolhe uma opção. Ajuda-nos a sugerir-te modelos.',
      terminos: 'Para criares a conta tens de aceitar os termos e a política de privacidade.',
      repetirVacio: 'Escreve a palavra-passe outra vez.',
      noCoinciden: 'As palavras-passe não coincidem. Escreve-as outra vez.',
    },
    errores: {
      red: 'Não há ligação ao Velmot. Confirma que o computador onde corre continua ligado e tenta outra vez.',
      cuentasInactivas:
        'As contas ainda não estão ativas neste Velmot. Atualiza-o ou experimenta entretanto a demo.',
      credenciales: 'O e-\u2060mail ou a palavra-passe não estão certos. Confirma ambos e tenta outra vez.',
      demasiados_intentos: 'Demasiadas tentativas seguidas. Espera 15 minutos ou recupera a palavra-passe.',
      demasiadas_cuentas:
        'Foram criadas muitas contas seguidas a partir da tua rede. Podes criar a tua daqui a {minutos}\u00A0min.',
      correo_en_uso: 'Já existe uma conta com esse e-\u2060mail. Entra com ela ou recupera a palavra-passe.',
      datos_invalidos: 'Há dados que não são válidos. Confirma-os e tenta outra vez.',
      token_invalido: 'A ligação não é válida ou expirou. Pede uma nova.',
      no_autenticado: 'Entra para continuar.',
      sin_permiso: 'Não tens permissão para fazer isso.',
      solo_lectura: 'É só de leitura e não se pode alterar.',
      limite_plan: 'Chegaste ao limite do teu plano. Podes mudar de plano na tua conta.',
      generico: 'Algo correu mal (erro {estado}). Tenta outra vez daqui a pouco.',
    },
    planes: {
      gratis: 'Grátis',
      pro: 'Pro',
      equipo: 'Equipa',
      empresa: 'Empresa',
    },
    usos: {
      educacion: {
        nombre: 'Educação',
        descripcion: 'Aulas, revisões e explicações',
      },
      empresa: {
        nombre: 'Empresa e formação',
        descripcion: 'Workshops, reuniões e formação interna',
      },
      eventos: {
        nombre: 'Eventos',
        descripcion: 'Congressos, palestras e feiras',
      },
      familia: {
        nombre: 'Família e amigos',
        descripcion: 'Aniversários, jantares e viagens',
      },
      otro: {
        nombre: 'Outra coisa',
        descripcion: 'Logo se vê',
      },
    },
    nuevaPestana: ' (abre num novo separador)',
    entrar: {
      titulo: 'Que bom ver-te de novo',
      subtitulo: 'Entra para criar e apresentar. Para participar numa apresentação não precisas de conta.',
      sinCuenta: 'Ainda não tens conta?',
      crearGratis: 'Cria uma grátis',
      olvidada: 'Esqueceste-te da palavra-passe?',
      recordar: 'Manter a sessão iniciada neste computador',
      enviar: 'Entrar',
      enviando: 'A entrar…',
      fallo: 'Não conseguimos iniciar a sessão. Tenta outra vez.',
    },
    registro: {
      titulo: 'Cria a tua conta',
      subtitulo: 'Grátis e sem cartão. As apresentações e os resultados ficam guardados neste computador.',
      planElegido:
        'Escolheste o plano {plan}. Cria primeiro a tua conta e depois podes ativá-lo. Esta versão local não cobra nada.',
      conCuenta: 'Já tens conta?',
      entrar: 'Entrar',
      recomendado: 'Recomendado por {nombre}',
      usoAyuda: 'Serve para te sugerirmos modelos à medida. Podes mudar quando quiseres.',
      acepta: 'Li e aceito os {terminos} e a {privacidad}',
      terminos: 'termos de utilização',
      privacidad: 'política de privacidade',
      enviar: 'Criar conta',
      enviando: 'A criar a tua conta…',
      nota: 'Não enviamos publicidade. A tua conta fica só neste computador.',
      fallo: 'Não conseguimos criar a tua conta. Tenta outra vez.',
      promo: {
        abrir: 'Tens um código promocional?',
        etiqueta: 'Código promocional',
        ayuda: 'Dá-te um desconto quando passares para um plano pago.',
        aplicar: 'Aplicar',
        aplicando: 'A verificar…',
        quitar: 'Retirar o código',
        valido:
          'Código {codigo} aplicado: {descuento}\u00a0% de desconto durante {meses} meses quando passares para um plano pago.',
        validoUnMes:
          'Código {codigo} aplicado: {descuento}\u00a0% de desconto no primeiro mês quando passares para um plano pago.',
        validoImporte:
          'Código {codigo} aplicado: menos {importe} em cada pagamento dos primeiros {meses} meses quando passares para um plano pago.',
        validoImporteUnPago:
          'Código {codigo} aplicado: menos {importe} no primeiro pagamento quando passares para um plano pago.',
        vacio: 'Escreve o código para o verificarmos.',
        errores: {
          promo_no_valida: 'Os códigos têm entre 3 e 20 letras ou números. Confirma o que escreveste.',
          promo_no_existe: 'Não encontrámos esse código. Confirma que está bem escrito.',
          promo_pausada: 'Esse código está em pausa. Tenta mais tarde ou pede outro.',
          promo_caducada: 'Esse código expirou.',
          promo_agotada: 'Esse código já atingiu o limite de utilizações.',
          promo_propia: 'Não podes usar o teu próprio código promocional.',
          promo_ya_usada: 'Esta conta já usou um código promocional. É só um por conta.',
        },
      },
    },
    recuperar: {
      titulo: 'Recupera a tua palavra-passe',
      subtitulo:
        'Escreve o e-\u2060mail da tua conta e preparamos uma ligação para criares uma nova palavra-passe.',
      acordado: 'Já te lembraste?',
      entra: 'Entrar',
      enviar: 'Obter a ligação',
      enviando: 'A preparar…',
      fallo: 'Não conseguimos criar a ligação para a nova palavra-passe. Tenta outra vez.',
      hechoTitulo: 'A tua ligação de recuperação',
      hechoSr: 'Ligação pronta',
      hechoTexto:
        'Se existe uma conta com {correo} neste Velmot, a ligação para criar uma nova palavra-passe está pronta.',
      hechoLocal:
        'Como o Velmot funciona {local}, não envia e-\u2060mails e a ligação está aqui mesmo. Abre-a neste computador. Expira em breve e só serve uma vez.',
      enLocal: 'localmente',
      crearNueva: 'Criar nova palavra-passe',
      copiar: 'Copiar a ligação',
      copiado: 'Copiado',
      copiadoSr: 'Ligação copiada',
      sinEnlace: 'Não vês nenhuma ligação? Confirma que o e-\u2060mail é o da tua conta e tenta outra vez.',
      porCorreo:
        'Vais recebê-la por e-\u2060mail. Não a vês? Procura no spam e confirma que o e-\u2060mail é o da tua conta.',
      volver: 'Voltar ao início de sessão',
    },
    restablecer: {
      titulo: 'Cria uma nova palavra-passe',
      subtitulo: 'Escolhe uma que não uses em mais lado nenhum.',
      noFunciona: 'A ligação não funciona?',
      pideOtro: 'Pede outra',
      enviar: 'Guardar a palavra-passe',
      enviando: 'A guardar…',
      fallo: 'Não conseguimos mudar a tua palavra-passe.',
      caducado:
        'Esta ligação já não serve: expirou ou já foi usada. Pede outra na página «Recuperar palavra-passe».',
      hechoTitulo: 'Palavra-passe alterada',
      hechoTexto: 'Pronto. Já podes entrar com a nova palavra-passe.',
      entrar: 'Entrar',
    },
  },
  bienvenida: {
    meta: {
      titulo: 'Bem-vindo/a · Velmot',
      descripcion: 'Três passos para começares com o Velmot.',
    },
    pasos: [
      {
        titulo: 'Para que vais usar o Velmot?',
        consejo: 'São só três passos e estás no teu painel, por agora em espanhol.',
      },
      {
        titulo: 'Escolhe como começar',
        consejo: 'Um modelo poupa-te a página em branco.',
      },
      {
        titulo: 'Convida a tua equipa',
        consejo: 'Quase lá. Este passo é opcional.',
      },
    ],
    preparando: 'A preparar as boas-vindas…',
    sinSesionTitulo: 'Primeiro, entra',
    sinSesionTexto:
      'Para pormos o Velmot ao teu gosto, precisamos de saber quem és. Entra ou cria uma conta grátis.',
    entrar: 'Entrar',
    crearCuenta: 'Criar conta',
    progreso: 'Progresso das boas-vindas',
    hecho: ' (feito)',
    pasoN: 'Passo {n}: {titulo}',
    pasoDe: 'Passo {n} de {total}',
    tituloUso: '{nombre}, para que vais usar o Velmot?',
    usoAyuda: 'Serve para te sugerirmos modelos à medida. Podes mudar quando quiseres.',
    usoVacio: 'Escolhe uma opção para continuar. Podes mudá-la depois.',
    plantillasAyuda:
      'Escolhe um modelo para copiar para a tua biblioteca, ou começa com uma página em branco.',
    cargandoPlantillas: 'A carregar modelos…',
    blanco: 'Começar do zero',
    blancoAyuda: 'Cria a tua apresentação a partir do painel.',
    reto: 'Desafio',
    charla: 'Conversa',
    diapositiva: '{n} diapositivo',
    diapositivas: '{n} diapositivos',
    invitarTexto:
      'Com esta ligação, os teus colegas criam a conta neste Velmot. Depois, partilha cada apresentação com eles no botão __Compartir__ (Partilhar). Têm de estar na mesma rede que tu.',
    invitarTextoWeb:
      'Os teus colegas podem criar a conta a partir de qualquer lugar. Depois, partilha cada apresentação com eles no botão __Compartir__ (Partilhar).',
    correosEtiqueta: 'Convidar por email',
    correosAyuda: 'Escreve um endereço e carrega em Enter ou na vírgula. Até {n} de cada vez.',
    correosPlaceholder: 'nome@exemplo.com',
    correosLista: 'Endereços a convidar',
    quitarCorreo: 'Retirar {correo}',
    enviarInvitaciones: 'Enviar convites',
    abrirCorreo: 'Abrir na minha app de email',
    enviando: 'A enviar…',
    enviadaUna: 'Convite enviado.',
    enviadasVarias: '{n} convites enviados.',
    correoInvalido: '«{correo}» não parece um email válido.',
    maxCorreos: 'Podes convidar até {n} endereços de cada vez.',
    correosVacio: 'Escreve pelo menos um endereço.',
    falloInvitar: 'Não conseguimos enviar os convites. Copia a ligação e partilha-a tu.',
    oEnlace: 'Ou partilha a ligação',
    compartir: 'Partilhar',
    compartirTexto: 'Cria a tua conta no Velmot e vamos preparar apresentações em conjunto.',
    mailtoAsunto: '{nombre} convida-te para o Velmot',
    mailtoCuerpo:
      'Olá!\n\nCria a tua conta no Velmot para prepararmos apresentações em conjunto. Esta é a ligação:\n\n{enlace}\n',
    copiar: 'Copiar ligação',
    copiado: 'Ligação copiada',
    compartirPlanes: 'A edição partilhada está incluída nos planos Pro e Equipa.',
    verPlanes: 'Ver planos',
    nuevaPestana: ' (abre num novo separador)',
    atras: 'Voltar',
    ahoraNo: 'Agora não',
    continuar: 'Continuar',
    irPanel: 'Ir para o meu painel',
    preparandoPanel: 'A preparar o teu painel…',
    falloTerminar: 'Não conseguimos terminar. Tenta outra vez.',
    nombresPlantillas: {
      'plantilla-rompehielos': 'Quebra-gelo para reuniões',
      'plantilla-retro': 'Retro de equipa',
      'plantilla-repaso': 'Revisão: geografia da Europa',
      'plantilla-encuesta': 'Inquérito rápido à equipa',
      'plantilla-preguntas': 'Conversa com perguntas do público',
      'plantilla-reunion-pro': 'Reunião de projeto',
      'plantilla-viaje': 'Uma viagem com amigos',
      'plantilla-clase': 'Aula de ciências: a viagem da água',
      'plantilla-formacion': 'Formação: cibersegurança no dia a dia',
      'plantilla-evento': 'Evento: o público no palco',
      'plantilla-inicio-curso': 'Primeiro dia do curso',
      'plantilla-cierre-curso': 'Fim do curso e avaliação',
      'plantilla-cumpleanos': 'Aniversário: conheces-me bem?',
      'plantilla-busqueda-tesoro': 'Caça ao tesouro',
      'plantilla-caza-fotos': 'Caça às fotos em equipa',
    },
  },
  resultados: {
    meta: {
      titulo: 'Resultados · Velmot',
      descripcion: 'Resultados partilhados de uma sessão do Velmot, sem dados pessoais.',
    },
    tipos: {
      eleccion: 'Escolha múltipla',
      verdadero_falso: 'Verdadeiro ou falso',
      escribe: 'Escreve a resposta',
      ordenar: 'Ordenar',
      deslizador: 'Número',
      sondeo: 'Votação',
      nube: 'Nuvem de palavras',
      abierta: 'Resposta aberta',
      escala: 'Escalas',
      ranking: 'Ranking',
      reparte100: 'Distribuir 100',
      cuadrante: 'Grelha 2×2',
      preguntas: 'Perguntas do público',
      contenido: 'Conteúdo',
      dibujo: 'Desenho',
      pin: 'Ponto na imagem',
      pizarra: 'Quadro',
      busqueda: 'Caça às pistas',
      foto: 'Caça às fotos',
    },
    puesto: '{n}.º lugar',
    noExiste: 'Esta ligação não existe ou foi retirada. Pede uma nova a quem a partilhou.',
    noExisteOInactivo:
      'Esta ligação não existe, foi retirada ou este Velmot ainda não partilha resultados. Pede uma nova a quem a partilhou.',
    fallo: 'Não conseguimos carregar os resultados.',
    errorTitulo: 'Não encontrámos estes resultados',
    irPortada: 'Ir para o início',
    cargando: 'A carregar os resultados…',
    etiqueta: 'Resultados partilhados · só de leitura',
    reto: 'Desafio',
    charla: 'Conversa',
    participante: 'participante',
    participantes: 'participantes',
    participacion: 'participação',
    acierto: 'acerto',
    diapositivas: 'diapositivos',
    sinRespuestas: 'Esta sessão não tem respostas para mostrar.',
    diapositivaN: 'Diapositivo {n} · {tipo}',
    sinTitulo: 'Sem título',
    aciertoN: ' · acerto: {pct}',
    sinGrafico: 'O gráfico deste tipo de diapositivo só está no relatório completo de quem apresenta.',
    hechoCon: 'Feito com',
    lema: 'Apresentações interativas e concursos em direto, com respostas pelo telemóvel. Os dados nunca saem da sala.',
    conoce: 'Conhecer o Velmot',
  },
  graficos: {
    votos: { uno: '{n} voto', varios: '{n} votos' },
    respuestas: { uno: '{n} resposta', varios: '{n} respostas' },
    personas: { uno: '{n} pessoa', varios: '{n} pessoas' },
    palabras: { uno: '{n} palavra diferente', varios: '{n} palavras diferentes' },
    veces: { uno: '{n} vez', varios: '{n} vezes' },
    dibujos: { uno: '{n} desenho', varios: '{n} desenhos' },
    pines: { uno: '{n} ponto', varios: '{n} pontos' },
    notas: { uno: '{n} nota', varios: '{n} notas' },
    zonas: { uno: '{n} zona', varios: '{n} zonas' },
    pistas: { uno: '{n} pista', varios: '{n} pistas' },
    verdadero: 'Verdadeiro',
    falso: 'Falso',
    formas: {
      luna: 'Lua',
      rayo: 'Raio',
      gota: 'Gota',
      flor: 'Flor',
      estrella: 'Estrela',
      nube: 'Nuvem',
    },
    opcion: 'Opção {letra}:',
    correcta: 'Certa',
    noVale: 'Não vale',
    resultados: 'Resultados: {votos}',
    porPersonas: '% de quem respondeu ({personas}; cada uma podia marcar várias)',
    agrupadas: 'Respostas agrupadas',
    nube: 'Nuvem de palavras',
    masRepetida: 'A mais repetida: «{texto}» ({n})',
    correcto: 'Certo:',
    media: 'Média',
    mediaEs: 'Média:',
    enDiana: '{n} no alvo',
    ordenCorrecto: 'Ordem certa',
    ranking: 'Ranking do público',
    puestoPublico: 'O público pô-lo em {n}.º',
    puntos: '{n}\u00a0pts',
    puntosOrden: 'Cada pessoa dá {puntos} ao que põe em primeiro e 0 ao que põe em último.',
    distribucion: 'Distribuição: {notas}',
    delTotal: 'média · {parte} do total',
    cuadricula: 'Grelha: {x} na horizontal, {y} na vertical',
    sinVotos: 'Sem votos',
    numero: 'n.º {n}',
    dibujo: 'Desenho n.º {n}',
    imagen: 'Imagem',
    imagenDe: 'Imagem de «{titulo}».',
    dentro: '{parte} dentro',
    fuera: '{parte} fora',
    sinPines: 'Ainda não há pontos.',
    zonaCorrecta: '{dentro} dentro da zona certa e {fuera} fora.',
    cuartos:
      'Por partes da imagem: em cima à esquerda {a}, em cima à direita {b}, em baixo à esquerda {c} e em baixo à direita {d}.',
    pizarra: 'Quadro «{titulo}»: {notas} em {zonas}',
    sinZona: 'Sem zona',
    sinNotas: 'Sem notas.',
    halladas: 'Pistas encontradas: {n} de {total}',
    clasificacion: 'Classificação da caça às pistas',
    puntosDeEquipo: 'Pontos da equipa',
    pista: 'Pista {n}: {nombre}, descoberta {veces}',
    verMas: 'Ver mais ({n})',
  },
  legal,
}
