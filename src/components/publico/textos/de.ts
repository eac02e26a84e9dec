/**
 * Holds the German wording of the public pages as plain data, with no logic. The help and legal
 * texts are built first as local constants, because the exported object at the end takes both in
 * by shorthand and is the file's only export. Strings carry placeholders in braces such as {n} or
 * {correo}, left literal here, so a translation must keep their exact spelling. Many also carry
 * light inline markup: double asterisks, double underscores, double square brackets around keys,
 * and bracketed links. Keys, ids and paths stay in Spanish; the pricing questions link to
 * /ayuda#planes, which repeats the id of an article here.
 */
const ayuda = {
  meta: {
    titulo: 'Hilfe · Velmot',
    descripcion:
      'Kurze Anleitungen zu Velmot: erste Schritte, Präsentieren, Mitmachen, Spielmodi, Hinweissuche, Pläne und Datenschutz.',
  },
  etiqueta: 'Hilfe',
  titulo: 'Wobei können wir dir helfen?',
  buscar: 'In der Hilfe suchen',
  buscarPista: 'Suchen: QR, Teams, löschen\u00a0…',
  encontrado: '{n} Artikel gefunden',
  encontrados: '{n} Artikel gefunden',
  sinResultados: 'Kein Artikel passt zu „{q}“.',
  sinResultadosPista: 'Versuch es mit einem anderen Wort oder schreib uns an [{correo}](mailto:{correo}).',
  indice: 'Hilfeartikel',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Erste Schritte mit Velmot',
      resumen: 'Dein Konto, deine erste Vorlage und deine erste Präsentation.',
      claves: 'konto registrieren erste präsentation vorlage erstellen editor folie challenge talk',
      contenido: [
        {
          ol: [
            '[Starte kostenlos](/registro) und erstelle dein Konto. Es liegt nur auf diesem Computer.',
            'Klicke in deinem Dashboard auf __Nueva__ (Neu) und wähle __Reto__ (Challenge) oder __Charla__ (Talk). Fertige Vorlagen findest du unter __Plantillas__ (Vorlagen). Dashboard, Editor und die Anzeige auf der Leinwand sind vorerst auf Spanisch.',
            'Füge Folien hinzu: Inhalte, Fragen für einen Talk (Umfragen, Wortwolken, Skalen\u00a0…) oder Fragen für eine Challenge, bei der es Punkte gibt.',
            'Gespeichert wird automatisch, während du schreibst. Wenn alles steht, klicke auf __Presentar__ (Präsentieren).',
          ],
        },
        {
          p: 'Keine Zeit? [Demo ausprobieren](/presentar/demo-vupa): eine fertige Challenge, die dir in zwei Minuten alles zeigt.',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: 'Die Desktop-App',
      resumen: 'Installiere Velmot auf deinem Mac oder Windows-PC und nutze es ohne Internet.',
      claves:
        'herunterladen download installieren app anwendung desktop mac windows apple silicon intel dmg exe ohne internet offline',
      contenido: [
        {
          ul: [
            'Die App bringt **alles mit**: Du brauchst weder Internet noch Terminal und musst nichts weiter installieren.',
            'Es gibt drei Versionen: für Macs mit Apple Silicon, für Macs mit Intel und für Windows (64 Bit).',
            'Beim ersten Start fragt dein Computer, ob die App eingehende Verbindungen annehmen darf. Klicke auf **Erlauben**, sonst können die Smartphones nicht beitreten.',
          ],
        },
        {
          p: 'Die Installationsdateien und alle Schritte findest du unter [Velmot herunterladen](/descarga).',
        },
      ],
    },
    {
      id: 'presentar',
      titulo: 'Live präsentieren',
      resumen: 'Öffne den Raum auf der Leinwand und steuere alles mit der Tastatur oder dem Smartphone.',
      claves:
        'beamer projektor leinwand raum qr code tastatur fernbedienung weiter auflösen punktestand siegertreppchen',
      contenido: [
        {
          ol: [
            'Schließe den Laptop an den Beamer an und klicke auf __Presentar__ (Präsentieren). Der **Raum** öffnet sich mit seinem Code und dem QR-Code.',
            'Sind alle drin, leg los: Mit [[→]] oder [[Leertaste]] geht es weiter, mit [[←]] zurück, und mit [[R]] löst du auf.',
            'In einer Challenge erscheint zwischen den Fragen der **Punktestand** und am Ende das **Siegertreppchen**.',
            'Danach liegt der Bericht unter __Historial__ (Verlauf): als CSV, als PDF und mit einem Link, um die Ergebnisse zu teilen.',
          ],
        },
        {
          p: 'Tipp: Öffne die Präsentation 10 Minuten früher und tritt mit deinem eigenen Smartphone bei. So merkst du rechtzeitig, ob das Netz mitspielt.',
        },
      ],
    },
    {
      id: 'unirse',
      titulo: 'Mit dem Smartphone beitreten',
      resumen: 'Mit dem 6-stelligen Code, dem QR-Code oder dem Link. Ganz ohne Konto.',
      claves:
        'teilnehmende publikum code pin qr link spitzname komme nicht rein wlan netz smartphone handy laptop',
      contenido: [
        {
          ul: [
            'Scanne den QR-Code auf der Leinwand oder öffne [Beitreten](/unirse) und gib die 6 Ziffern des Codes ein.',
            'Such dir einen Spitznamen aus und warte im Raum, bis es losgeht.',
          ],
        },
        {
          p: '**Die Seite lädt nicht?** Das Smartphone muss im **selben WLAN** sein wie der Computer, auf dem die Präsentation läuft. Schalte notfalls die mobilen Daten aus und scanne den QR-Code noch einmal.',
        },
      ],
    },
    {
      id: 'modos',
      titulo: 'Spielmodi',
      resumen: 'Elf Arten, eine Challenge zu spielen: allein, im Team oder im eigenen Tempo.',
      claves: 'modi spiel spielmodus teams eigenes tempo hausaufgaben regeln',
      contenido: [
        {
          p: 'Den Modus wählst du, wenn du eine Challenge startest. Im Plan Kostenlos sind Klassisch, Rennen und Tauziehen dabei.',
        },
        {
          modos: true,
        },
        {
          p: '__A tu ritmo__ (Im eigenen Tempo): Alle spielen für sich, bis die Frist endet. Ideal für Übungen und Schulungen ohne festen Termin. Alle müssen dabei im selben Netzwerk sein wie dein Computer.',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: 'Hinweissuche mit QR-Codes',
      resumen: 'Du druckst Karten und versteckst sie, und jedes Team scannt, was es findet.',
      claves:
        'hinweissuche schnitzeljagd schatzsuche qr drucken karten verstecken scannen geburtstag ferienlager teambuilding falle',
      contenido: [
        {
          ol: [
            'Füge in einer Challenge eine Folie __Búsqueda de pistas__ (Hinweissuche) hinzu.',
            'Leg bis zu 30 Hinweise an. Jeder hat einen Namen für seine Karte, einen Text, der beim Finden erscheint (zum Beispiel, wo es weitergeht), seine Punkte und, wenn du magst, eine Frage, die man dafür beantworten muss. Mit __Es una trampa__ (Falle) kostet der Hinweis Punkte.',
            'Schalte __Encontrarlas en orden__ (Der Reihe nach finden) ein, wenn die Reihenfolge zählt.',
            'Klicke auf __Imprimir hoja de QR__ (QR-Bogen drucken), schneide die Karten aus und versteck sie. Die Codes bleiben gleich, auch wenn du die Folie änderst: Einmal drucken reicht.',
            'Öffne am großen Tag den Raum. Wenn die Suche beginnt, ziehen alle los und scannen die Karten mit der Kamera des Smartphones.',
          ],
        },
        {
          p: '**Vor dem Start:** Prüfe, ob das WLAN bis in jedes Versteck reicht (Garten, Flure\u00a0…). Ohne Netz kann das Smartphone den Hinweis nicht melden.',
        },
      ],
    },
    {
      id: 'gps',
      titulo: 'Kalt-warm-Kompass (GPS)',
      resumen: 'Im Freien führt ein Pfeil zu jedem Hinweis. Dafür braucht es eine sichere Seite.',
      claves: 'gps standort kompass kalt warm heiß draußen park https zertifikat berechtigungen iphone',
      contenido: [
        {
          ol: [
            'Schalte auf der Folie der Suche __Brújula frío/caliente__ (Kalt-warm-Kompass) ein.',
            'Klicke an jedem Versteck auf __Usar mi ubicación actual__ (Meinen aktuellen Standort verwenden) oder gib die Koordinaten ein.',
            'Leg __Radio__ (Radius) fest. Wir empfehlen 15–\u206025\u00a0m, denn im Freien ist das GPS eines Smartphones nur auf 5 bis 15\u00a0m genau.',
            'Im Spiel zeigt jedes Smartphone einen Pfeil und ein Thermometer von kalt bis glühend heiß. Als Fund zählt weiterhin der gescannte QR-Code.',
          ],
        },
        {
          p: '**Wichtig:** Smartphones verraten ihren Standort nur sicheren Seiten (HTTPS). In der lokalen Version über WLAN (`http://192.168…`) geht der Kompass deshalb nicht, es sei denn, du richtest ein Zertifikat ein, dem alle Smartphones vertrauen. Drinnen reichen die QR-Codes.',
        },
        {
          p: '**Wenn Minderjährige mitspielen:** Der Standort wird nur im Smartphone verwendet und nie gespeichert. Steck ein sicheres Gelände fern von Verkehr und Wasser ab, nimm Erwachsene zur Aufsicht mit und sag den Eltern Bescheid.',
        },
      ],
    },
    {
      id: 'planes',
      titulo: 'Pläne und Limits',
      resumen: 'Was jeder Plan enthält und wie weit er reicht.',
      claves:
        'preis tarif kostenlos pro team unternehmen grenze bezahlen abrechnung rechnung steuern dollar usd jährlich monatlich',
      contenido: [
        {
          p: 'Im Plan Kostenlos hast du 5 Präsentationen und 50 Personen pro Session. Pro, Team und Unternehmen erhöhen die Limits und bringen alle 11 Spielmodi, dein Logo und deine Farben, ausführliche Berichte und gemeinsames Bearbeiten dazu. Die Einzelheiten stehen unter [Preise](/precios).',
        },
        {
          p: '**In dieser lokalen Version zahlst du nichts.** Ein Planwechsel wird nur simuliert. Die Preise sind vorläufig und in US-Dollar, die Steuern deines Landes kommen beim Bezahlen dazu.',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: 'Datenschutz und deine Daten',
      resumen: 'Wo alles liegt, wie du es exportierst und wie du es löschst.',
      claves:
        'datenschutz daten dsgvo löschen exportieren cookies anonym minderjährige kinder sicherheit lokal cloud',
      contenido: [
        {
          ul: [
            'Alles liegt auf dem Computer, auf dem Velmot läuft. Nichts geht in eine Cloud.',
            'Dein Publikum macht ohne Konto mit, unter einem Spitznamen. Mit __Modo seguro__ (Sicherer Modus) denkt sich Velmot die Spitznamen aus.',
            'Auf deiner Kontoseite lädt __Exportar mis datos__ (Meine Daten exportieren) eine Datei mit deinen Daten herunter, und __Borrar mi cuenta__ (Mein Konto löschen) löscht das ganze Konto.',
            'Öffentliche Links zu Ergebnissen zeigen keine Namen, und du kannst sie jederzeit zurückziehen.',
          ],
        },
        {
          p: 'Alles Weitere steht in der [Datenschutzerklärung](/legal/privacidad) und der [Cookie-Richtlinie](/legal/cookies).',
        },
      ],
    },
  ],
  modos: {
    clasico: {
      nombre: 'Klassisch',
      descripcion: 'Punkte für richtige und für schnelle Antworten, mit Punktestand und Siegertreppchen.',
    },
    carrera: {
      nombre: 'Rennen',
      descripcion:
        'Jede richtige Antwort bringt dich auf der Strecke voran. Wer zuerst im Ziel ist, gewinnt.',
    },
    supervivencia: {
      nombre: 'Überleben',
      descripcion: 'Eine falsche Antwort, und du schaust nur noch zu. Wer zuletzt übrig ist, gewinnt.',
    },
    tira_afloja: {
      nombre: 'Tauziehen',
      descripcion: 'Zwei Teams, ein Seil. Jede richtige Antwort zieht es auf eure Seite.',
    },
    duelos: {
      nombre: 'Duelle',
      descripcion: '1 gegen 1, und wer verliert, ist raus. Die erste richtige Antwort gewinnt.',
    },
    conquista: {
      nombre: 'Eroberung',
      descripcion: 'Jede richtige Antwort erobert ein Feld der Karte oder nimmt es dem Gegner weg.',
    },
    pulsador: {
      nombre: 'Buzzer',
      descripcion: 'Wer zuerst drückt, antwortet. Ist die Antwort falsch, sind die anderen dran.',
    },
    mas_cercano: {
      nombre: 'Am nächsten dran',
      descripcion: 'Gefragt ist eine Zahl. Wer am nächsten dran ist, gewinnt.',
    },
    apuesta: {
      nombre: 'Wette',
      descripcion: 'Vor jeder Frage setzt du einen Teil deiner Punkte.',
    },
    torre: {
      nombre: 'Turm',
      descripcion: 'Jede richtige Antwort ist ein Stein mehr. Eine falsche, und der Turm stürzt ein.',
    },
    dibuja_vota: {
      nombre: 'Zeichnen und abstimmen',
      descripcion: 'Gezeichnet wird auf dem Smartphone, und das Publikum wählt das beste Bild.',
    },
  },
  contactoTitulo: 'Nicht gefunden, was du suchst?',
  contactoTexto: 'Schreib uns, dir antwortet ein echter Mensch.',
  contactoBoton: 'An {correo} schreiben',
}

/**
 * Each page under terminos, privacidad, cookies and aviso shares one shape: meta, titulo, resumen
 * and ordered secciones, whose bloques mix plain strings with objects holding a lista, so code
 * walking them must handle both. Section ids are unique within a page but not across pages:
 * objeto, uso, propiedad, responsabilidad and ley occur in both terminos and aviso, so an id
 * identifies a section only together with its page. Only cookies adds tabla and filas. The name
 * vupa_sesion appears in a row and again in the borrar section, so both must change together.
 * avisoTraduccion keeps its link words apart, and {enlace} marks their place in the sentence.
 */
const legal = {
  borrador: {
    titulo: 'Dieser Text ist ein Entwurf, die rechtliche Prüfung steht noch aus.',
    texto:
      'Er ist ein Beispiel, angepasst an die lokale Version von Velmot. Er ist nicht endgültig und ersetzt keine professionelle Beratung.',
  },
  avisoTraduccion: {
    texto: 'Diese Übersetzung dient nur zur Orientierung. Rechtsverbindlich ist die {enlace}.',
    enlace: 'spanische Fassung',
  },
  actualizado: 'Zuletzt aktualisiert: {fecha}',
  indice: 'Inhalt',
  enEstaPagina: 'Auf dieser Seite',
  otros: 'Weitere rechtliche Texte',
  nombres: {
    privacidad: 'Datenschutz',
    terminos: 'Nutzungsbedingungen',
    cookies: 'Cookies',
    aviso: 'Impressum',
  },
  terminos: {
    meta: {
      titulo: 'Nutzungsbedingungen · Velmot',
      descripcion:
        'Die Regeln für die Nutzung: was du von Velmot erwarten kannst und was wir von dir erwarten.',
    },
    titulo: 'Nutzungsbedingungen',
    resumen: 'Die Regeln für die Nutzung: was du von Velmot erwarten kannst und was wir von dir erwarten.',
    secciones: [
      {
        id: 'objeto',
        titulo: 'Worum es geht',
        bloques: [
          'Velmot ist eine Anwendung für interaktive Präsentationen und Live-Quiz: Du präsentierst, dein Publikum antwortet auf den eigenen Geräten. Diese Bedingungen gelten für die lokale Version, die auf deinem Computer läuft.',
        ],
      },
      {
        id: 'cuenta',
        titulo: 'Dein Konto',
        bloques: [
          {
            lista: [
              'Um ein Konto zu erstellen, musst du mindestens 14 Jahre alt sein und eine gültige E-Mail-Adresse haben.',
              'Du bist für dein Passwort verantwortlich und für alles, was mit deinem Konto geschieht.',
              'Dein Publikum braucht kein Konto.',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: 'Erlaubte Nutzung',
        bloques: [
          'Nutze Velmot respektvoll und im Rahmen der Gesetze. Nicht erlaubt ist insbesondere:',
          {
            lista: [
              'Inhalte zu zeigen, die rechtswidrig sind, Hass verbreiten oder Rechte anderer verletzen.',
              'Das Publikum ohne Rechtsgrundlage nach Daten zu fragen, die du nicht brauchst oder die besonders geschützt sind (Gesundheit, Religion\u00a0…).',
              'In fremde Konten, Sessions oder Daten einzudringen oder den Betrieb von Velmot zu stören.',
            ],
          },
          'Die Moderation einer Session liegt bei der präsentierenden Person. Die Filter und Moderationsfunktionen von Velmot helfen dabei.',
        ],
      },
      {
        id: 'tu-contenido',
        titulo: 'Deine Inhalte',
        bloques: [
          'Deine Präsentationen, Fragen, Bilder und Ergebnisse gehören dir. Wir verwenden sie nur, damit Velmot funktioniert. An den Bildern und Texten, die du hinzufügst, musst du die Rechte haben.',
        ],
      },
      {
        id: 'planes',
        titulo: 'Pläne und Preise',
        bloques: [
          'Die Pläne und Preise auf der Seite [Preise](/precios) sind vorläufig, in US-Dollar (USD) und ohne Steuern. Diese hängen vom Land ab und werden beim Bezahlen berechnet. **In dieser lokalen Version zahlst du nichts: Ein Planwechsel wird nur simuliert.** Sollten einmal echte Kosten anfallen, geben wir die Bedingungen vorher bekannt, und du zahlst nur, wenn du ihnen ausdrücklich zustimmst.',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: 'Verfügbarkeit',
        bloques: [
          'Velmot läuft auf dem Computer, auf dem es installiert ist. Die Verfügbarkeit hängt also von diesem Gerät und vom Netzwerk vor Ort ab. Wir empfehlen, Sicherungskopien anzulegen und vor jeder wichtigen Session die Verbindung zu testen.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Geistiges Eigentum',
        bloques: [
          'Die Rechte an Marke, Logo, Gestaltung, Klängen und Software von Velmot liegen beim Inhaber. Du darfst sie innerhalb von Velmot nutzen, aber nicht getrennt davon kopieren oder verbreiten.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Haftung',
        bloques: [
          'Velmot wird ohne Gewähr bereitgestellt und befindet sich in einer Testphase. Soweit gesetzlich zulässig, haften wir weder für indirekte Schäden noch für Daten, die durch einen Ausfall des Computers verloren gehen, auf dem Velmot läuft.',
        ],
      },
      {
        id: 'baja',
        titulo: 'Konto schließen',
        bloques: [
          'Du kannst dein Konto jederzeit auf deiner Kontoseite löschen. Bei Verstößen gegen diese Bedingungen können wir den Zugang sperren.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Anwendbares Recht und Kontakt',
        bloques: [
          'Es gilt spanisches Recht. Bei Fragen schreib an {correo}. Verbraucherinnen und Verbrauchern bleiben die Rechte erhalten, die ihnen das Recht ihres Wohnorts gibt.',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: 'Datenschutz · Velmot',
      descripcion: 'Wie Velmot mit den Daten der Präsentierenden und der Teilnehmenden umgeht.',
    },
    titulo: 'Datenschutzerklärung',
    resumen:
      'Wie Velmot mit den Daten der Präsentierenden und der Teilnehmenden umgeht. Kurz und klar, denn fast alles bleibt auf deinem Computer.',
    secciones: [
      {
        id: 'resumen',
        titulo: 'Das Wichtigste in Kürze',
        bloques: [
          {
            lista: [
              'Velmot läuft **auf deinem Computer und in deinem lokalen Netzwerk**. Die Daten liegen in einer Datei auf diesem Computer, nicht in einer Cloud.',
              'Das Publikum antwortet **ohne Konto**, nur mit einem selbst gewählten Spitznamen.',
              'Wir verkaufen keine Daten, zeigen keine Werbung und verzichten auf Tracking.',
              'Dein Konto und deine Präsentationen kannst du jederzeit exportieren oder löschen.',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: 'Wer für die Daten verantwortlich ist',
        bloques: [
          '**Für dein Konto:** der Inhaber von Velmot, dessen Angaben noch zu ergänzen sind (Name, Adresse und, falls vorhanden, UID). Kontakt: {correo}.',
          '**Für die Daten deines Publikums:** du, als Person oder Organisation, die die Session erstellt und präsentiert. Velmot ist nur das Werkzeug. Schaltest du das Teilnahmeformular ein (etwa um nach der Klasse oder Abteilung zu fragen), entscheidest du, was gefragt wird und wozu, und musst die Teilnehmenden darüber informieren.',
        ],
      },
      {
        id: 'datos',
        titulo: 'Welche Daten wir verarbeiten',
        bloques: [
          {
            lista: [
              '**Konto:** Name, E-Mail-Adresse, Passwort (mit einem Schlüsselableitungsverfahren geschützt, nie im Klartext gespeichert), der gewählte Plan und wofür du Velmot nutzen willst.',
              '**Inhalte:** deine Präsentationen, deine Vorlagen und die Bilder, die du hochlädst.',
              '**Sessions:** Spitzname und Avatar aller Teilnehmenden, ihre Antworten, ihre Punkte und, falls eingeschaltet, die Felder des Teilnahmeformulars.',
              '**Standort:** nur bei der Hinweissuche mit Kompass. Das Handy zeichnet damit den Pfeil. Der Standort wird weder übertragen noch gespeichert.',
              '**Technische Daten:** ein Sitzungscookie, damit du angemeldet bleibst. Mehr dazu in der [Cookie-Richtlinie](/legal/cookies).',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: 'Wozu und auf welcher Grundlage',
        bloques: [
          {
            lista: [
              'Zugang zum Konto und Speichern deiner Präsentationen: Erfüllung des Vertrags, Art.\u00a06 Abs.\u00a01 lit.\u00a0b DSGVO.',
              'Ergebnisse, Punktestand, Siegertreppchen und Berichte jeder Session: Erfüllung des Vertrags und, für das Publikum, das berechtigte Interesse derer, die die Session veranstalten, Art.\u00a06 Abs.\u00a01 lit.\u00a0f DSGVO.',
              'Schutz der Konten durch begrenzte Anmeldeversuche: berechtigtes Interesse an der Sicherheit.',
              'Vorschläge für Vorlagen, passend zu dem Zweck, den du angegeben hast: Erfüllung des Vertrags. Profile zu Werbezwecken erstellen wir nicht.',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: 'Wo die Daten liegen und wer sie sieht',
        bloques: [
          'In einer lokalen Datenbank auf dem Computer, auf dem Velmot läuft. Die Handys des Publikums erreichen ihn über das Netzwerk vor Ort. Wir geben keine Daten an Dritte weiter, und keine verlassen die Schweiz oder den Europäischen Wirtschaftsraum.',
          'Zugriff haben die Personen, die diesen Computer benutzen, und alle, mit denen du in derselben Installation eine Präsentation teilst. Ein öffentlicher Link zeigt allen, die ihn haben, zusammengefasste Ergebnisse ohne personenbezogene Daten. Du kannst ihn jederzeit zurückziehen.',
        ],
      },
      {
        id: 'conservacion',
        titulo: 'Wie lange wir sie aufbewahren',
        bloques: [
          'Solange dein Konto besteht. Sessions kannst du jederzeit aus dem Verlauf löschen. Löschst du dein Konto, verschwinden auch seine Präsentationen und Sessions. Für Sicherungskopien des Computers ist zuständig, wer ihn verwaltet.',
        ],
      },
      {
        id: 'derechos',
        titulo: 'Deine Rechte',
        bloques: [
          'Du hast das Recht auf Auskunft, Berichtigung, Löschung, Widerspruch, Einschränkung der Verarbeitung und Datenübertragbarkeit. So übst du es aus (die Kontoseite ist vorerst auf Spanisch):',
          {
            lista: [
              '**Auskunft und Übertragbarkeit:** __Exportar mis datos__ (Meine Daten exportieren) auf deiner Kontoseite lädt eine Datei mit deinem Konto und deinen Präsentationen herunter.',
              '**Berichtigung:** Deinen Namen und deine Angaben änderst du im Konto.',
              '**Löschung:** __Borrar mi cuenta__ (Mein Konto löschen) auf deiner Kontoseite entfernt alles aus dieser Installation.',
              'Für alles andere schreib an {correo}.',
            ],
          },
          'Du kannst dich auch beim Eidgenössischen Datenschutz- und Öffentlichkeitsbeauftragten beschweren (EDÖB, www.edoeb.admin.ch). Wohnst du in der Europäischen Union, steht dir außerdem die Datenschutzbehörde deines Landes offen.',
        ],
      },
      {
        id: 'menores',
        titulo: 'Minderjährige',
        bloques: [
          'Ein Konto kannst du ab 14 Jahren erstellen. Als Publikum macht man ohne Konto mit, unter einem Spitznamen. Präsentierst du vor Minderjährigen, empfehlen wir: Schalte __Modo seguro__ (Sicherer Modus) ein, damit Velmot die Spitznamen vergibt, frag im Teilnahmeformular nicht nach personenbezogenen Daten und sag den Eltern vor einer Hinweissuche mit Standort Bescheid.',
        ],
      },
      {
        id: 'seguridad',
        titulo: 'Sicherheit',
        bloques: [
          'Passwörter werden nie im Klartext gespeichert, das Sitzungscookie ist geschützt und für Skripte im Browser nicht lesbar, die Zahl der Anmeldeversuche ist begrenzt, und die Lösungen einer Challenge erreichen die Handys nie vorab. Schütze deinerseits den Computer, auf dem Velmot läuft, mit einem Passwort und nutze ein Netzwerk, dem du vertraust.',
        ],
      },
      {
        id: 'cambios',
        titulo: 'Änderungen',
        bloques: ['Wichtige Änderungen kündigen wir in Velmot an, bevor sie gelten.'],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookies · Velmot',
      descripcion: 'Was Velmot in deinem Browser speichert und warum: nur das Nötigste.',
    },
    titulo: 'Cookie-Richtlinie',
    resumen: 'Was Velmot in deinem Browser speichert und warum. Kurz gesagt: nur das Nötigste.',
    secciones: [
      {
        id: 'que',
        titulo: 'Was wir verwenden',
        bloques: [
          'Wir verwenden **nur technische Cookies und technischen Speicher**, ohne die Velmot nicht funktioniert. Es gibt keine Werbe- oder Analyse-Cookies und keine von Dritten.',
        ],
      },
      {
        id: 'consentimiento',
        titulo: 'Warum wir nicht um deine Einwilligung bitten',
        bloques: [
          'Cookies, die für einen von dir gewünschten Dienst unbedingt erforderlich sind, brauchen nach Art.\u00a022 Abs.\u00a02 des spanischen Gesetzes LSSI keine Einwilligung. Deshalb siehst du nur einen Hinweis. Sollten wir später andere Cookies einsetzen, fragen wir dich vorher, und Ablehnen wird so einfach sein wie Zustimmen.',
        ],
      },
      {
        id: 'borrar',
        titulo: 'So löschst du sie',
        bloques: [
          'In den Einstellungen deines Browsers, im Bereich Datenschutz oder Websitedaten. Löschst du `vupa_sesion`, musst du dich neu anmelden.',
        ],
      },
    ],
    tabla: {
      etiqueta: 'Cookie-Tabelle',
      nombre: 'Name',
      tipo: 'Art',
      para: 'Zweck',
      duracion: 'Dauer',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: 'Technisches Cookie',
        para: 'Hält dich in deinem Konto angemeldet.',
        dura: '12 Stunden, oder 30 Tage, wenn du „Angemeldet bleiben“ ankreuzt oder gerade dein Konto erstellt hast',
      },
      {
        nombre: 'orvane_idioma',
        tipo: 'Technisches Cookie',
        para: 'Merkt sich die Sprache, die du für die Website gewählt hast.',
        dura: '1 Jahr',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: 'Lokaler Speicher',
        para: 'Merkt sich, dass du den Cookie-Hinweis gelesen hast.',
        dura: 'Bis du die Browserdaten löschst',
      },
      {
        nombre: 'vupa_ref',
        tipo: 'Lokaler Speicher',
        para: 'Merkt sich, wer dir Velmot empfohlen hat, wenn du über einen Empfehlungslink kommst. Erstellst du später ein Konto, wird es dieser Person zugerechnet.',
        dura: '60 Tage',
      },
      {
        nombre: 'Einstellungen',
        tipo: 'Lokaler Speicher',
        para: 'Große Schrift, hoher Kontrast, weniger Animationen, Sprache und Ton.',
        dura: 'Bis du die Browserdaten löschst',
      },
      {
        nombre: 'Laufendes Spiel',
        tipo: 'Lokaler Speicher',
        para: 'Bringt dich in dein Spiel zurück, wenn die Seite auf dem Handy neu lädt.',
        dura: 'Bis die Session endet',
      },
      {
        nombre: 'vupa_conocido',
        tipo: 'Technisches Cookie',
        para: 'Sorgt dafür, dass du dich in diesem Browser anmelden kannst, auch wenn jemand anderes in deinem Netzwerk viele Passwörter ausprobiert.',
        dura: '1 Jahr',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: 'Impressum · Velmot',
      descripcion: 'Die Angaben zum Inhaber und die Bedingungen für die Nutzung der Website von Velmot.',
    },
    titulo: 'Impressum',
    resumen: 'Wer hinter Velmot steht und unter welchen Bedingungen du diese Website nutzen kannst.',
    secciones: [
      {
        id: 'titular',
        titulo: 'Wer dahintersteht',
        bloques: [
          'Inhaber dieser Website und von Velmot:',
          {
            lista: [
              '**Inhaber:** [ausstehend: vollständiger Name oder Firmenname]',
              '**Adresse:** [ausstehend: Postanschrift in der Schweiz]',
              '**UID:** [ausstehend: CHE-…, falls vorhanden]',
              '**E-Mail:** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: 'Wozu diese Website dient',
        bloques: [
          'Diese Website stellt Velmot vor, eine Anwendung für interaktive Präsentationen und Live-Quiz. Sie informiert über Pläne und Preise, Download und Nutzung, und du kannst hier ein Konto erstellen und dich anmelden.',
          'Für Velmot selbst gelten die [Nutzungsbedingungen](/legal/terminos), für personenbezogene Daten die [Datenschutzerklärung](/legal/privacidad) und für Cookies die [Cookie-Richtlinie](/legal/cookies).',
        ],
      },
      {
        id: 'uso',
        titulo: 'Nutzung der Website',
        bloques: [
          'Der Besuch ist kostenlos und ohne Registrierung möglich. Du verpflichtest dich, die Website rechtmäßig zu nutzen und weder ihren Betrieb noch die Rechte anderer zu beeinträchtigen.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Geistiges Eigentum',
        bloques: [
          'Marke, Logo, Gestaltung, Texte, Bilder, Klänge und Software dieser Website gehören dem Inhaber oder werden mit Erlaubnis verwendet. Vervielfältigung, Verbreitung und Bearbeitung brauchen eine ausdrückliche Genehmigung, ausgenommen ist der persönliche und private Gebrauch.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Haftung und Links',
        bloques: [
          'Wir achten darauf, dass die Angaben stimmen, doch Fehler und Lücken sind möglich. Der Inhaber haftet weder für Schäden, die aus der Nutzung dieser Website entstehen, noch für Unterbrechungen, auf die er keinen Einfluss hat.',
          'Links auf fremde Seiten sind bloße Verweise. Ihre Inhalte kontrollieren wir nicht, und wir sind nicht für sie verantwortlich.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Anwendbares Recht und Gerichtsstand',
        bloques: [
          'Für diese rechtlichen Hinweise gilt spanisches Recht. Zuständig sind bei Verbraucherinnen und Verbrauchern die Gerichte ihres Wohnsitzes, sonst die am Sitz des Inhabers, sofern das Gesetz nichts anderes vorsieht.',
        ],
      },
    ],
  },
}

/**
 * The sala branch must fit the script in guion.ts, which reads it by position. Each nube needs
 * four rondas and each muro three; with fewer, the typed answer becomes undefined and tecleado
 * throws when spreading it. The reto options match four starting counts and the votacion options
 * three, and index 1 must stay the right answer ("Acht", "lampe-tee-see"). Repeated cloud words
 * must be spelled identically, since contarPalabras groups by exact string: in fiesta, "Lachen"
 * occurs twice in base and twice in rondas, ending at 4 of 10 entries. The code in portada.mini
 * repeats the digits of PIN_DEMO.
 */
export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · Live präsentieren, fragen und spielen',
      descripcion:
        'Interaktive Präsentationen und Live-Quiz, bei denen dein Publikum mit dem Handy antwortet.',
    },
    saltar: 'Zum Inhalt springen',
    idioma: 'Sprache',
    cabecera: {
      inicio: 'Velmot, zur Startseite',
      navPrincipal: 'Hauptmenü',
      navMovil: 'Hauptmenü (mobil)',
      menu: 'Menü',
      funciones: 'Funktionen',
      descarga: 'Download',
      precios: 'Preise',
      ayuda: 'Hilfe',
    },
    acciones: {
      entrar: 'Anmelden',
      empiezaGratis: 'Kostenlos starten',
      empiezaCorto: 'Starten',
      irPanel: 'Zu meinem Dashboard',
      probarDemo: 'Demo ausprobieren',
      verPrecios: 'Preise ansehen',
    },
    pie: {
      descripcion:
        'Live-Quiz und interaktive Präsentationen, bei denen das Publikum mit dem Handy antwortet. In deinem eigenen Netzwerk, damit die Daten den Raum nie verlassen.',
      producto: 'Produkt',
      ayuda: 'Hilfe',
      legal: 'Rechtliches',
      funciones: 'Funktionen',
      precios: 'Preise',
      demo: 'Demo ausprobieren',
      unirse: 'Mit Code beitreten',
      descarga: 'App herunterladen',
      centroAyuda: 'Hilfebereich',
      primerosPasos: 'Erste Schritte',
      contacto: 'Kontakt',
      aviso: 'Impressum',
      privacidad: 'Datenschutz',
      terminos: 'Nutzungsbedingungen',
      cookies: 'Cookies',
      derechos: '© {anio} Velmot · Lokale Version im Test',
      dudas: 'Noch Fragen? Schreib uns an',
    },
    cookies: {
      region: 'Cookie-Hinweis',
      antes: 'Wir verwenden nur ',
      destacado: 'technische Cookies',
      despues: ', damit du angemeldet bleibst. Keine Werbung, kein Tracking.',
      corto: 'Nur technische Cookies. Kein Tracking.',
      masInfo: 'Mehr über Cookies',
      entendido: 'Verstanden',
    },
    unirse: {
      etiqueta: 'Hast du einen Code?',
      placeholder: '123 456',
      boton: 'Beitreten',
      ayuda: 'Das sind die 6 Ziffern auf der Leinwand. Ein Konto brauchst du nicht.',
      errorCifras: 'Der Velmot-Code hat 6 Ziffern. Schau auf die Leinwand oder scanne den QR-Code.',
      errorNoExiste: 'Diesen Code gibt es nicht. Prüf die 6 Ziffern oder frag nach dem QR-Code.',
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · Interaktive Präsentationen und Live-Quiz',
      descripcion:
        'Präsentieren, fragen, spielen: Dein Publikum antwortet mit dem Handy, per Code oder QR-Code und ohne Registrierung. Läuft in deinem lokalen Netzwerk, und die Daten bleiben im Raum.',
    },
    hero: {
      insignia: 'Läuft in deinem Netzwerk, ohne Internet',
      titulo: 'Aus deinem Vortrag wird ein\u00a0Gespräch mit allen im\u00a0Raum',
      texto:
        'Umfragen, Wortwolken, Fragen und Quiz an einem Ort. Die Leute scannen den QR-Code oder tippen den Code ein und antworten mit dem Handy, ohne sich zu registrieren.',
      nota: 'Kostenlos und ohne Kreditkarte. Dein Publikum braucht kein Konto.',
    },
    mini: {
      descripcion:
        'Beispiel einer Live-Umfrage: Die Leute antworten mit dem Handy, und auf der Leinwand steigt die Zahl der Stimmen.',
      enDirecto: 'Live',
      codigo: 'Velmot-Code · 482\u00a0913',
      pregunta: 'Was nimmst du von heute mit?',
      opciones: ['Ideen für morgen', 'Lust auf mehr', 'Antworten auf meine Fragen', 'Spaß an der Sache'],
      respuestaUna: '{n} Antwort',
      respuestasVarias: '{n} Antworten',
      red: 'velmot · dein lokales Netz',
      sala: '{n} im Raum',
    },
    asi: {
      etiqueta: 'Velmot in Aktion',
      titulo: 'Von jedem Handy auf die große Leinwand',
      texto: 'Such dir eine Aktivität aus und schau zu: Die Antworten sind sofort da.',
    },
    paraQuien: {
      etiqueta: 'Für wen',
      titulo: 'Für alle, die vor Publikum sprechen',
      ejemplosDe: 'Beispiele für {grupo}',
      educacion: {
        titulo: 'Bildung',
        texto:
          'Wiederhole den Stoff mit einer Challenge, sieh, was angekommen ist, und gib auch denen eine Stimme, die sich nie melden.',
        ejemplos: ['Prüfungsvorbereitung', 'Debatte im Unterricht', 'Fragestunde'],
      },
      empresas: {
        titulo: 'Unternehmen und Weiterbildung',
        texto:
          'Workshops, Meetings und interne Schulungen, mit anonymen Fragen, Skalen und einem Bericht am Schluss.',
        ejemplos: ['Interne Schulungen', 'Retrospektiven', 'Stimmung im Team'],
      },
      eventos: {
        titulo: 'Events',
        texto: 'Der ganze Saal stimmt ab, fragt nach und spielt zum Schluss ein Quiz, das hängen bleibt.',
        ejemplos: ['Kongresse', 'Vorträge', 'Messen'],
      },
      familia: {
        titulo: 'Familie und Freunde',
        texto:
          'Geburtstage, Abendessen und Reisen: Fragen über euch, eine Schnitzeljagd und viel Gelächter am Siegertreppchen.',
        ejemplos: ['Geburtstage', 'Hochzeiten', 'Spieleabende'],
      },
    },
    funciones: {
      etiqueta: 'Funktionen',
      titulo: 'Talk und Challenge an einem Ort',
      texto:
        'Von der Umfrage zum Quiz in derselben Session, ohne das Tool zu wechseln und ohne dass jemand neu beitreten muss.',
      preguntas: {
        titulo: 'Live-Fragen',
        texto:
          'Umfragen, Skalen, Rankings, 100 Punkte zum Verteilen und das 2×2-Raster. Das Publikum stellt auch selbst Fragen und stimmt für die besten.',
      },
      concursos: {
        titulo: 'Quiz mit 11 Spielmodi',
        texto:
          'Punkte für richtige und schnelle Antworten, Punktestand und Siegertreppchen. Spielt Klassisch, Rennen, Überleben oder Duelle, im Team oder im eigenen Tempo.',
      },
      nube: {
        titulo: 'Wortwolke und Pinnwand',
        texto:
          'Je öfter ein Wort fällt, desto größer wird es. An der Pinnwand sortiert ihr die Notizen nach Bereichen: gut für Ideen und Retros.',
      },
      pistas: {
        titulo: 'Schnitzeljagd',
        texto:
          'Druck Karten mit QR-Codes, versteck sie, und schon scannen die Teams los. Draußen hilft ein Kompass: kalt, warm, heiß!',
      },
      informes: {
        titulo: 'Berichte am Schluss',
        texto:
          'Beteiligung und Treffer zu jeder Frage und der Endstand. Als CSV, als PDF oder als Link zum Ansehen.',
      },
      privado: {
        titulo: 'Privat und ohne Internet',
        texto:
          'Läuft in deinem lokalen Netzwerk, und das Publikum braucht kein Konto. Die Daten bleiben auf deinem Computer, nicht in einer Cloud.',
      },
    },
    pasos: {
      etiqueta: 'So funktioniert’s',
      titulo: 'Startklar in 3 Schritten',
      paso: 'Schritt {n}: ',
      crea: {
        titulo: 'Erstelle etwas Eigenes oder nimm eine Vorlage',
        texto:
          'Schreib deine eigenen Fragen oder starte mit einer Vorlage. Misch Inhalte, Fragen und Challenges.',
      },
      proyecta: {
        titulo: 'Zeig den Code auf der Leinwand',
        texto:
          'Starte die Präsentation, und die Leute treten mit Handy oder Laptop bei: per QR-Code oder mit dem 6-stelligen Velmot-Code, ohne Registrierung.',
      },
      mira: {
        titulo: 'Schau zu, wie das Publikum antwortet',
        texto:
          'Die Ergebnisse kommen live. Am Ende gibt es das Siegertreppchen, den Bericht und einen Link zum Teilen.',
      },
    },
    sinInternet: {
      etiqueta: 'Ohne Internet',
      titulo: 'Das WLAN im Hotel streikt?\nVelmot merkt das gar nicht.',
      texto:
        'Klassenzimmer ohne Empfang, Hotels mit überlastetem Netz, Firmen, die keine Daten herausgeben: Velmot läuft direkt auf deinem Laptop und funktioniert trotzdem.',
      sala: {
        titulo: 'Dein Laptop reicht',
        texto:
          'Mit der Desktop-App läuft Velmot komplett auf deinem Computer: Präsentationen, Antworten, Ergebnisse. Fremde Server sind nicht beteiligt.',
      },
      wifi: {
        titulo: 'Das Publikum kommt über dein Netz rein',
        texto:
          'Das WLAN vor Ort oder der Hotspot deines Handys genügt, auch ohne Internet. Die Leute scannen den QR-Code und antworten, ohne Datenvolumen zu verbrauchen.',
      },
      datos: {
        titulo: 'Was im Raum gesagt wird, bleibt im Raum',
        texto:
          'Nichts läuft über eine Cloud: Die Antworten liegen auf deinem Computer. Das beruhigt Firmen, Schulen und alle mit heiklen Themen.',
      },
      online: {
        titulo: 'Und online, wenn es dir passt',
        texto:
          'Gute Verbindung oder ein Publikum an vielen Orten? Nutz Velmot im Browser, ohne etwas zu installieren.',
      },
      enlaceAyuda: 'So bereitest du alles vor',
      nota: 'Für Mac und Windows. Dein Publikum installiert nichts: Der Browser auf dem Handy reicht.',
    },
    plantillas: {
      etiqueta: 'Vorlagen',
      titulo: 'Fang nicht bei null an',
      texto: 'Aussuchen, anpassen, präsentieren. Diese vier sind eine Kostprobe aus der Bibliothek.',
      reto: 'Challenge',
      charla: 'Talk',
      incluye: 'Enthält:',
      nota: 'Alle Vorlagen findest du in deinem Dashboard, sobald du ein Konto hast.',
      lista: [
        {
          titulo: 'Wiederholung im Unterricht',
          texto: 'Fünf Fragen mit Punkten vor der Prüfung, und nebenbei siehst du, was schon sitzt.',
          incluye: 'Multiple Choice, Richtig oder falsch, Reihenfolge.',
        },
        {
          titulo: 'Interne Schulung',
          texto: 'Eine anonyme Umfrage zum Auflockern, Fragen aus dem Publikum und am Ende eine Bewertung.',
          incluye: 'Umfrage, Publikumsfragen, Skalen.',
        },
        {
          titulo: 'Team-Retro',
          texto: 'Was lief gut, was ändern wir, was kommt zuerst? Mit den Ideen aller an der Pinnwand.',
          incluye: 'Pinnwand, 2×2-Raster, 100 Punkte verteilen.',
        },
        {
          titulo: 'Schatzsuche',
          texto: 'Versteckte QR-Codes, Fotojagd und Zeichnen im Team, für Geburtstage und Ausflüge.',
          incluye: 'Hinweissuche, Fotojagd, Zeichnen.',
        },
      ],
    },
    precios: {
      etiqueta: 'Preise',
      titulo: 'Kostenlos loslegen',
      texto: 'Dein Publikum zahlt nie und braucht kein Konto. Brauchst du mehr Platz, gibt es Pro und Team.',
      boton: 'Alle Pläne ansehen',
      gratis: 'Für immer',
      desde: 'Bei jährlicher Zahlung',
      personas: 'Bis zu {n} Personen pro Session',
      nota: 'Die Preise sind vorläufig und in US-Dollar (USD). Steuern hängen von deinem Land ab und werden beim Bezahlen berechnet. In dieser lokalen Version ist alles kostenlos.',
    },
    testimonios: {
      etiqueta: 'Stimmen',
      titulo: 'Ein Publikum, das mitmacht',
      aviso: 'Beispielstimmen: Sie stammen noch nicht von echten Personen.',
      ejemplo: '(Beispiel)',
      comillaAbre: '„',
      comillaCierra: '“',
      lista: [
        {
          cita: 'Die Leute machen von der ersten Minute an mit. Und weil alles über mein eigenes Netz läuft, ist mir das WLAN vor Ort egal.',
          quien: 'Carmen, Business-Trainerin',
        },
        {
          cita: 'Zum Geburtstag meiner Tochter gab es eine Schnitzeljagd. Von den QR-Codes im Garten reden alle heute noch.',
          quien: 'Andrés, Vater von drei Kindern',
        },
        {
          cita: 'Im Quartalsmeeting haben wir Skalen und anonyme Fragen ausprobiert. Da haben sich Leute gemeldet, die sonst nie etwas sagen.',
          quien: 'Elena, Personalleiterin',
        },
      ],
    },
    faq: {
      etiqueta: 'Häufige Fragen',
      titulo: 'Was wir oft gefragt werden',
      antesAyuda: 'Deine Frage ist nicht dabei? Schau in den ',
      enlaceAyuda: 'Hilfebereich',
      despuesAyuda: '.',
      lista: [
        {
          pregunta: 'Muss mein Publikum etwas installieren oder ein Konto erstellen?',
          antes:
            'Nein. Alle treten im Browser bei, auf dem Handy oder Laptop: mit dem 6-stelligen Velmot-Code, dem Link oder dem QR-Code. Spitznamen aussuchen, fertig.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Geht das wirklich ohne Internet?',
          antes:
            'Ja. Velmot läuft auf deinem Computer, und dein Publikum ist im selben WLAN: dem vor Ort oder einem Hotspot von deinem Handy. Internet braucht dieses Netz nicht.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Wo werden die Antworten gespeichert?',
          antes:
            'In einer Datei auf deinem Computer. Nichts geht an fremde Server, und du kannst die Antworten jederzeit als CSV exportieren oder löschen. Lies die ',
          enlace: 'Datenschutzerklärung',
          href: '/legal/privacidad',
          despues: '.',
        },
        {
          pregunta: 'Wie viele Leute können mitmachen?',
          antes:
            'Das hängt von deinem Plan ab. Pro Session sind es bis zu {gratis} im Plan Kostenlos, {pro} im Plan Pro und {equipo} im Plan Team. Die Einzelheiten stehen unter ',
          enlace: 'Preise',
          href: '/precios',
          despues: '.',
        },
        {
          pregunta: 'Was ist der Unterschied zwischen Challenge und Talk?',
          antes:
            'Eine Challenge ist ein Quiz: Punkte für richtige und schnelle Antworten, Punktestand und Siegertreppchen. Ein Talk ist eine interaktive Präsentation ohne Punkte, mit Umfragen, Wortwolken, Publikumsfragen\u00a0… Du kannst auch beides mischen.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Kann ich Velmot ohne Konto ausprobieren?',
          antes: 'Klar. Klick auf ',
          enlace: 'Demo ausprobieren',
          href: '/presentar/demo-vupa',
          despues:
            ', öffne einen zweiten Tab oder nimm dein Handy und tritt mit dem Code bei, den du siehst.',
        },
      ],
    },
    final: {
      titulo: 'Nächstes\u00a0Mal reden alle\u00a0mit',
      texto:
        'Erstell dein Konto, kostenlos und ohne Kreditkarte, oder probier gleich die Demo aus. Alles bleibt auf deinem Computer.',
    },
  },
  sala: {
    tipos: 'Aktivitäten',
    ejemplo:
      'Beispiel für „{actividad}“ im Stil {ambiente}: Was die Leute auf dem Handy antworten, erscheint auf der Leinwand im Raum.',
    loQueVe: 'Das sehen alle',
    elMovil: 'Ein Handy im Publikum',
    ambiente: {
      etiqueta: 'Stil',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: 'Kräftige Farben, Punkte und Konfetti, für Familie, Freunde und Schulklassen.',
      textoPro:
        'Dieselbe Technik, nüchtern und auf die Daten konzentriert, für Meetings, Schulungen und Events.',
    },
    codigo: 'Code',
    respondido: '{n} von {total} haben geantwortet',
    correcta: 'Richtig',
    palabras: '{n} verschiedene Wörter · am häufigsten: „{palabra}“ ({veces})',
    respuestas: '{n} Antworten',
    jugador: 'Lucia',
    modo: 'Klassisch',
    deTotal: '{i} von {n}',
    pts: '{n} Pkt.',
    escribeUna: 'Gib ein einziges Wort ein',
    palabra: 'Wort 1',
    cuentanos: 'Erzähl mal',
    escribeAqui: 'Schreib, was du denkst',
    enviar: 'Senden',
    enviada: 'Antwort ist raus!',
    enviadaPro: 'Antwort gespeichert',
    charla: 'Danke! Was die anderen meinen, siehst du auf der Leinwand.',
    conPuntos: 'Das könnte stimmen\u00a0… Schau auf die Leinwand.',
    conPuntosPro: 'Das Ergebnis siehst du auf der Leinwand.',
    acierto: 'Volltreffer!',
    aciertoPro: 'Richtige Antwort',
    apodos: ['Anna', 'Leo', 'Jonas', 'Paul', 'Mia'],
    nube: {
      titulo: 'Wortwolke',
      texto: 'Alle schicken ein Wort, und was oft kommt, wird auf der Leinwand größer.',
      fiesta: {
        pregunta: 'Der Abend in einem Wort',
        rondas: ['Lachen', 'Tanzen', 'Lachen', 'Spiele'],
        base: ['Lachen', 'Lachen', 'Freunde', 'Musik', 'Pizza', 'Tanzen'],
      },
      pro: {
        pregunta: 'Dieses Quartal in einem Wort',
        rondas: ['Fokus', 'Daten', 'Fokus', 'Tempo'],
        base: ['Fokus', 'Fokus', 'Kunden', 'Team', 'Wachstum', 'Qualität'],
      },
    },
    reto: {
      titulo: 'Challenge',
      texto: 'Eine Frage mit Punkten: Wer schneller richtig liegt, bekommt mehr.',
      fiesta: {
        pregunta: 'Wie viele Beine hat eine Spinne?',
        opciones: ['Sechs', 'Acht', 'Zehn', 'Zwölf'],
      },
      pro: {
        pregunta: 'Welches Passwort ist am sichersten?',
        opciones: ['Password123', 'lampe-tee-see', 'Januar2026', 'qwertz'],
      },
    },
    votacion: {
      titulo: 'Umfrage',
      texto: 'Alle wählen eine Antwort, und die Balken wachsen mit jeder Stimme.',
      fiesta: {
        pregunta: 'Welche Superkraft hättest du gern?',
        opciones: ['Fliegen', 'Unsichtbar sein', 'Die Zeit anhalten'],
      },
      pro: {
        pregunta: 'Was hat dieses Quartal Vorrang?',
        opciones: ['Neue Kunden', 'Kundenbindung', 'Produktqualität'],
      },
    },
    muro: {
      titulo: 'Offene Antworten',
      texto: 'Alle schreiben, was sie denken, und die Notizen füllen die Wand.',
      fiesta: {
        pregunta: 'Was darf auf keiner Reise fehlen?',
        rondas: ['Eine gute Playlist', 'Snacks für unterwegs', 'Zeit für Umwege'],
        previas: ['Eine Kamera', 'Bequeme Schuhe'],
      },
      pro: {
        pregunta: 'Was bremst uns gerade?',
        rondas: ['Zu viele Meetings', 'Unklare Prioritäten', 'Späte Entscheidungen'],
        previas: ['Zu viele Tools', 'Langsame Freigaben'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: 'Seite nicht gefunden · Velmot',
      etiqueta: 'Fehler 404',
      titulo: 'Diese Seite hat sich unterwegs verlaufen',
      texto:
        'Vielleicht ist der Link falsch geschrieben, oder es gibt die Seite nicht mehr. Geh zurück zur Startseite oder schau in die Hilfe.',
      inicio: 'Zur Startseite',
      ayuda: 'Zur Hilfe',
    },
    fallo: {
      etiqueta: 'Da ist etwas schiefgegangen',
      titulo: 'Das hat nicht geklappt',
      texto:
        'Die Seite konnte nicht geladen werden. Versuch es noch einmal, und wenn es wieder passiert, geh zurück zur Startseite.',
      reintentar: 'Noch einmal versuchen',
      inicio: 'Zur Startseite',
    },
  },
  precios: {
    meta: {
      titulo: 'Preise · Velmot',
      descripcion:
        'Die Pläne Kostenlos, Pro, Team und Unternehmen von Velmot. Vorläufige Preise in US-Dollar, Steuern je nach Land.',
    },
    etiqueta: 'Preise',
    titulo: 'Starte kostenlos und steig\u00a0um, wenn du mehr brauchst',
    subtitulo: 'Dein Publikum zahlt nichts und braucht kein Konto. Die Preise sind **vorläufig**.',
    formaPago: 'Zahlungsweise',
    mensual: 'Monatlich',
    anual: 'Jährlich',
    descuentoAnual: '\u221220\u00a0%',
    ahorroAnual: 'Jährlich zahlen und 20\u00a0% sparen.',
    ahorroMensual: 'Monatlich zahlen und jederzeit kündigen.',
    notaPrecios:
      'Die Preise sind vorläufig und **in US-Dollar (USD)**. Steuern hängen von deinem Land ab und werden beim Bezahlen berechnet. In dieser lokalen Version zahlst du nichts.',
    recomendado: 'Empfohlen',
    tuPlan: 'Dein Plan',
    aMedida: 'Individuell',
    porMes: '/ Monat',
    presupuesto: 'Ein Angebot, das zu eurer Organisation passt.',
    paraSiempre: 'Dauerhaft kostenlos. Ohne Kreditkarte.',
    alAno: '{precio} pro Jahr · vorläufig',
    facturadoMes: 'Monatlich abgerechnet · vorläufig',
    botonEmpresa: 'Kontakt aufnehmen',
    asuntoEmpresa: 'Velmot Unternehmen',
    irPanel: 'Zu meinem Dashboard',
    empiezaGratis: 'Kostenlos starten',
    cambiarA: 'Zu {plan} wechseln',
    elegir: '{plan} wählen',
    planes: {
      gratis: {
        nombre: 'Kostenlos',
        lema: 'Zum Ausprobieren und für kleine Sessions.',
        destacados: [
          'Bis zu 50 Personen pro Session',
          '5 Präsentationen',
          'Alle Fragetypen',
          'Klassisch, Rennen und Tauziehen',
          'Ergebnisse als CSV',
        ],
      },
      pro: {
        nombre: 'Pro',
        lema: 'Für Trainer:innen, Lehrkräfte und alle, die oft präsentieren.',
        destacados: [
          'Bis zu 300 Personen pro Session',
          'Unbegrenzt viele Präsentationen',
          'Alle 11 Spielmodi',
          'Dein Logo, deine Farben, deine Schrift',
          'PDF-Berichte und Vergleiche',
          'Teilnahmeformular für das Publikum',
        ],
      },
      equipo: {
        nombre: 'Team',
        lema: 'Für Schulungs-, Personal- und Eventteams.',
        destacados: [
          'Alles aus Pro',
          'Bis zu 1.000 Personen pro Session',
          'Präsentationen mit 10 Personen gemeinsam bearbeiten',
          'Gemeinsame Vorlagen im Team',
          'Ligen über mehrere Sessions',
        ],
      },
      empresa: {
        nombre: 'Unternehmen',
        lema: 'Für Organisationen mit besonderen Anforderungen.',
        destacados: [
          'Alles aus Team',
          'Installation in eurem Netz, ohne Internet',
          'Beliebig viele Teilnehmende nach Absprache',
          'Einführung und Schulung',
          'Rechnung und Vertrag',
        ],
      },
    },
    comparativa: {
      titulo: 'Die Pläne im Vergleich',
      leyenda: 'Limits und Funktionen der Pläne im Vergleich',
      funcion: 'Funktion',
      incluido: 'Enthalten',
      noIncluido: 'Nicht enthalten',
      aMedida: 'Individuell',
      hasta: 'Bis zu {n}',
      sinLimite: 'Unbegrenzt',
      modosTodos: 'Alle 11',
      modosBasicos: 'Klassisch, Rennen und Tauziehen',
      filas: {
        personas: 'Personen pro Session',
        presentaciones: 'Gespeicherte Präsentationen',
        tiposPregunta: 'Alle Fragetypen',
        modos: 'Spielmodi',
        csv: 'Ergebnisse als CSV',
        local: 'Läuft lokal, ohne Internet',
        marca: 'Dein Logo, deine Farben, deine Schrift',
        informes: 'PDF-Berichte und Vergleiche',
        formulario: 'Teilnahmeformular für das Publikum',
        sinMarca: '„Gemacht mit Velmot“ beim Publikum ausblenden',
        colaboradores: 'Personen, die Präsentationen mit dir bearbeiten',
        instalacion: 'Installation in eurem Netz und Einführung',
      },
    },
    faqEtiqueta: 'Zahlung',
    faqTitulo: 'Fragen zur Zahlung',
    faqMas: 'Noch Fragen? Schau unter [Pläne und Limits](/ayuda#planes).',
    faq: [
      {
        pregunta: 'Verlangt ihr jetzt schon Geld?',
        respuesta: [
          'Nein. Diese lokale Version kostet nichts. Du kannst jeden Plan ausprobieren, denn der Wechsel ist nur simuliert. Sollte die Online-Version einmal etwas kosten, sagen wir dir vorher Bescheid.',
        ],
      },
      {
        pregunta: 'Sind das die endgültigen Preise?',
        respuesta: [
          'Noch nicht: Sie sind vorläufig und können sich bis zum Start ändern. Sie verstehen sich in US-Dollar und ohne Steuern. Wie hoch diese sind, hängt von deinem Land ab und wird beim Bezahlen berechnet.',
        ],
      },
      {
        pregunta: 'Was passiert, wenn ich das Limit meines Plans erreiche?',
        respuesta: [
          'Velmot warnt dich vorher, etwa bei der sechsten Präsentation im Plan Kostenlos oder bei einem vollen Raum. Eine laufende Session wird nie abgebrochen.',
        ],
      },
      {
        pregunta: 'Kann ich den Plan wechseln oder zum Plan Kostenlos zurückkehren?',
        respuesta: [
          'Ja, jederzeit in deinem Konto. Nichts geht verloren, nichts wird gesperrt. Hast du mehr Präsentationen, als in den neuen Plan passen, behältst du sie alle, kannst aber keine weiteren erstellen oder kopieren.',
        ],
      },
      {
        pregunta: 'Gibt es Rabatte für Schulen oder gemeinnützige Vereine?',
        respuesta: [
          'Wir arbeiten daran. Schreib uns an [{correo}](mailto:{correo}) und erzähl uns von deiner Einrichtung.',
        ],
      },
      {
        pregunta: 'Für wen ist der Plan Unternehmen?',
        respuesta: [
          'Er ist für Organisationen, die Velmot im eigenen Netzwerk betreiben wollen, mit Einführung, Rechnung und Vertrag. Der Preis hängt von der Größe eurer Organisation ab: Schreib uns, und wir rechnen es gemeinsam durch.',
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: 'Velmot für Mac und Windows herunterladen · Velmot',
      descripcion:
        'Die Desktop-App von Velmot für Mac (Apple Silicon und Intel) und Windows. Alles ist dabei, und sie läuft ohne Internet in deinem lokalen Netzwerk.',
    },
    etiqueta: 'Herunterladen',
    titulo: 'Velmot auf deinem Computer, ohne Internet',
    subtitulo:
      'In der Desktop-App steckt **alles drin**: Website, Server und Datenbank. Doppelklick, fertig. Kein Internet, kein Terminal, nichts weiter zu installieren.',
    ventajas: [
      {
        titulo: 'Ohne Internet',
        texto:
          'Läuft in deinem lokalen Netzwerk: Das Publikum tritt mit dem Smartphone über dasselbe WLAN bei.',
      },
      {
        titulo: 'Alles drin',
        texto: 'Du musst nichts extra installieren und kein Terminal öffnen.',
      },
      {
        titulo: 'Deine Daten bei dir',
        texto: 'Konten, Präsentationen und Ergebnisse bleiben auf deinem Computer.',
      },
    ],
    descargasTitulo: 'Wähle deine Version',
    version: 'Version {version}',
    recomendada: 'Für deinen Computer',
    detectadoMac:
      'Du nutzt offenbar einen Mac. Wir empfehlen die Version für Apple Silicon. Macs bis Baujahr 2020 haben meist noch einen Intel-Prozessor.',
    detectadoMacArm: 'Dein Mac hat Apple Silicon.',
    detectadoMacIntel: 'Dein Mac hat einen Intel-Prozessor.',
    detectadoWindows: 'Du nutzt Windows.',
    detectadoOtro:
      'Die Desktop-App gibt es für Mac und Windows. Auf dem Smartphone musst du nichts installieren: Das Publikum tritt im Browser bei.',
    descargar: 'Für {sistema} herunterladen',
    archivo: 'Datei: {archivo}',
    noDisponible: 'Noch nicht verfügbar',
    avisoNoPublicado:
      'Die Installationsdateien sind noch nicht veröffentlicht: Wir bereiten die erste Version vor. Willst du sie früher testen? Schreib uns an [{correo}](mailto:{correo}).',
    sistemas: {
      macArm: {
        nombre: 'Mac mit Apple Silicon',
        detalle: 'Mit Chip M1, M2, M3, M4\u00a0…',
      },
      macIntel: {
        nombre: 'Mac mit Intel',
        detalle: 'Macs mit Intel-Prozessor, meist bis Baujahr 2020',
      },
      windows: {
        nombre: 'Windows',
        detalle: 'Windows 10 oder 11 (64 Bit)',
      },
    },
    queMac:
      'Du weißt nicht, welchen Mac du hast? Öffne das Apple-Menü → **Über diesen Mac**. Steht dort „Chip“ und „Apple M…“, ist es Apple Silicon. Steht dort „Prozessor“ und „Intel“, ist es Intel.',
    instalarTitulo: 'So installierst du Velmot',
    mac: {
      titulo: 'Auf dem Mac',
      pasos: [
        'Öffne die heruntergeladene `.dmg`-Datei.',
        'Zieh **Velmot** in den Ordner **Programme**.',
        'Öffne Velmot. Beim ersten Mal blockiert macOS die App: Geh zu **Systemeinstellungen → Datenschutz & Sicherheit** und klicke auf **Dennoch öffnen**.',
        'Fragt dein Mac, ob Velmot eingehende Verbindungen annehmen darf, klicke auf **Erlauben**.',
      ],
      nota: 'Warum? Die App ist noch nicht mit einem Apple-Zertifikat signiert. Erlauben musst du sie nur beim ersten Mal.',
    },
    windows: {
      titulo: 'Unter Windows',
      pasos: [
        'Öffne die heruntergeladene `.exe`-Datei.',
        'Erscheint „Der Computer wurde durch Windows geschützt“, klicke auf **Weitere Informationen** und dann auf **Trotzdem ausführen**.',
        'Folge dem Installationsprogramm. Am Ende öffnet sich Velmot.',
        'Fragt die Firewall nach, kreuze private Netzwerke an und klicke auf **Zugriff zulassen**.',
      ],
      nota: 'Windows warnt dich, weil die App noch nicht mit einem Codesignatur-Zertifikat signiert ist. Bestätigen musst du das nur beim ersten Mal.',
    },
    conexionesTitulo: 'Eingehende Verbindungen erlauben',
    conexionesTexto:
      'Die Smartphones des Publikums verbinden sich über das lokale Netzwerk mit deinem Computer. Hast du beim ersten Mal auf „Ablehnen“ geklickt, bleiben sie draußen, bis du das in den Firewall-Einstellungen deines Systems änderst.',
    usarTitulo: 'Der erste Start',
    usarPasos: [
      'Velmot startet im Hintergrund und öffnet dein Dashboard, vorerst auf Spanisch. Beim ersten Mal legst du ein Konto an: Es ist zugleich das **Administratorkonto**.',
      'Erstelle eine Präsentation oder probier die Demo aus und klicke auf __Presentar__ (Präsentieren).',
      'Das Publikum tritt mit dem QR-Code bei oder mit der Adresse in deinem lokalen Netzwerk. Du kopierst sie über das Menü __Velmot → Copiar la dirección para el público__ (Adresse für das Publikum kopieren).',
    ],
    requisitosTitulo: 'Was du brauchst',
    requisitos: [
      'Auf dem Mac: macOS 12 Monterey oder neuer (Apple Silicon oder Intel)',
      'Auf dem PC: Windows 10 oder 11 (64 Bit)',
      'Rund 400\u00a0MB freien Speicher',
      'Ein gemeinsames WLAN oder lokales Netzwerk für dich und dein Publikum, auch ohne Internet',
    ],
    datosTitulo: 'Wo deine Daten liegen',
    datosTexto:
      'Konten, Präsentationen und Ergebnisse liegen in der Datei `velmot.db` im Datenordner der App. Du öffnest ihn über das Menü __Velmot → Abrir la carpeta de datos__ (Datenordner öffnen).',
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota:
      'Installiere eine neue Version einfach über die alte: Deine Daten bleiben erhalten. Falls etwas schiefgeht: Das Protokoll `velmot.log` liegt im selben Ordner.',
    ayudaTitulo: 'Brauchst du Hilfe?',
    ayudaTexto:
      'Schau in die Anleitungen unter [Hilfe](/ayuda) oder schreib uns an [{correo}](mailto:{correo}).',
    ayudaBoton: 'Zur Hilfe',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: 'Anmelden · Velmot',
        descripcion:
          'Melde dich bei deinem Velmot-Konto an, um Präsentationen zu erstellen und zu zeigen. Zum Mitmachen brauchst du kein Konto.',
      },
      registro: {
        titulo: 'Konto erstellen · Velmot',
        descripcion:
          'Erstelle dein kostenloses Velmot-Konto, ohne Kreditkarte. Präsentationen und Ergebnisse bleiben auf deinem Computer.',
      },
      recuperar: {
        titulo: 'Passwort vergessen · Velmot',
        descripcion: 'Hol dir einen Link, um ein neues Passwort für dein Velmot-Konto zu erstellen.',
      },
      restablecer: {
        titulo: 'Neues Passwort · Velmot',
        descripcion: 'Erstelle ein neues Passwort für dein Velmot-Konto.',
      },
    },
    campos: {
      nombre: 'Dein Name',
      correo: 'E-\u2060Mail-Adresse',
      contrasena: 'Passwort',
      uso: 'Wofür nutzt du Velmot?',
      terminos: 'Bedingungen und Datenschutz',
      nueva: 'Neues Passwort',
      repetir: 'Passwort wiederholen',
    },
    contrasena: {
      mostrar: 'Anzeigen',
      ocultar: 'Verbergen',
      sufijoBoton: ' (Passwort)',
      requisitos: 'Anforderungen an das Passwort',
      cumplido: ': erfüllt',
      pendiente: ': noch offen',
      minimo: 'Mindestens 10 Zeichen',
      mezcla: 'Buchstaben mit Zahlen oder Symbolen gemischt (empfohlen)',
      distinta: 'Enthält weder deinen Namen noch deine E-\u2060Mail-Adresse',
      coinciden: 'Beide Passwörter stimmen überein',
    },
    resumen: {
      unCampo: 'Prüfe 1 Feld',
      variosCampos: 'Prüfe {n} Felder',
      general: 'Das hat nicht geklappt',
    },
    validacion: {
      nombreVacio: 'Verrat uns, wie wir dich nennen sollen.',
      correoVacio: 'Gib deine E-\u2060Mail-Adresse ein.',
      correoCuentaVacio: 'Gib die E-\u2060Mail-Adresse deines Kontos ein.',
      correoIncompleto:
        'Die E-\u2060Mail-Adresse scheint unvollständig zu sein. Prüfe, ob sie ein @ und eine Domain hat, etwa name@beispiel.de.',
      correoIncompletoCorto:
        'Die E-\u2060Mail-Adresse scheint unvollständig zu sein. Prüfe, ob sie ein @ und eine Domain hat.',
      contrasenaVacia: 'Gib dein Passwort ein.',
      contrasenaCorta: 'Das Passwort braucht mindestens 10 Zeichen.',
      contrasenaConDatos: 'Wähle ein Passwort ohne deinen Namen und deine E-\u2060Mail-Adresse.',
      usoVacio: 'Wähle etwas aus. So können wir passende Vorlagen vorschlagen.',
      terminos:
        'Um dein Konto zu erstellen, musst du die Nutzungsbedingungen und die Datenschutzerklärung akzeptieren.',
      repetirVacio: 'Gib das Passwort noch einmal ein.',
      noCoinciden: 'Die Passwörter stimmen nicht überein. Gib sie noch einmal ein.',
    },
    errores: {
      red: 'Keine Verbindung zu Velmot. Prüfe, ob der Computer, auf dem es läuft, noch an ist, und versuch es noch einmal.',
      cuentasInactivas:
        'Diese Velmot-Installation unterstützt noch keine Konten. Aktualisiere Velmot oder probier solange die Demo aus.',
      credenciales: 'E-\u2060Mail-Adresse oder Passwort ist falsch. Prüfe beides und versuch es noch einmal.',
      demasiados_intentos:
        'Zu viele Versuche hintereinander. Warte 15 Minuten oder setz dein Passwort zurück.',
      demasiadas_cuentas:
        'Aus deinem Netzwerk wurden gerade viele Konten erstellt. Deins kannst du in {minutos}\u00A0Min. erstellen.',
      correo_en_uso:
        'Mit dieser E-\u2060Mail-Adresse gibt es schon ein Konto. Melde dich an oder setz das Passwort zurück.',
      datos_invalidos: 'Einige Angaben sind ungültig. Prüfe sie und versuch es noch einmal.',
      token_invalido: 'Der Link ist ungültig oder abgelaufen. Fordere einen neuen an.',
      no_autenticado: 'Melde dich an, um weiterzumachen.',
      sin_permiso: 'Dafür hast du keine Berechtigung.',
      solo_lectura: 'Das ist schreibgeschützt und lässt sich nicht ändern.',
      limite_plan: 'Du hast das Limit deines Plans erreicht. Im Konto kannst du den Plan wechseln.',
      generico: 'Da ist etwas schiefgegangen (Fehler {estado}). Versuch es gleich noch einmal.',
    },
    planes: {
      gratis: 'Kostenlos',
      pro: 'Pro',
      equipo: 'Team',
      empresa: 'Unternehmen',
    },
    usos: {
      educacion: {
        nombre: 'Bildung',
        descripcion: 'Unterricht, Wiederholung und Nachhilfe',
      },
      empresa: {
        nombre: 'Unternehmen und Weiterbildung',
        descripcion: 'Workshops, Meetings und interne Schulungen',
      },
      eventos: {
        nombre: 'Events',
        descripcion: 'Kongresse, Vorträge und Messen',
      },
      familia: {
        nombre: 'Familie und Freunde',
        descripcion: 'Geburtstage, Abendessen und Reisen',
      },
      otro: {
        nombre: 'Etwas anderes',
        descripcion: 'Mal sehen',
      },
    },
    nuevaPestana: ' (öffnet in einem neuen Tab)',
    entrar: {
      titulo: 'Schön, dass du wieder da bist',
      subtitulo:
        'Melde dich an, um Präsentationen zu erstellen und zu zeigen. Zum Mitmachen brauchst du kein Konto.',
      sinCuenta: 'Noch kein Konto?',
      crearGratis: 'Kostenlos erstellen',
      olvidada: 'Passwort vergessen?',
      recordar: 'Auf diesem Computer angemeldet bleiben',
      enviar: 'Anmelden',
      enviando: 'Anmeldung läuft\u00a0…',
      fallo: 'Die Anmeldung hat nicht geklappt. Versuch es noch einmal.',
    },
    registro: {
      titulo: 'Erstelle dein Konto',
      subtitulo:
        'Kostenlos und ohne Kreditkarte. Präsentationen und Ergebnisse werden auf diesem Computer gespeichert.',
      planElegido:
        'Du hast den Plan {plan} gewählt. Erstelle zuerst dein Konto, dann kannst du ihn aktivieren. In dieser lokalen Version zahlst du nichts.',
      conCuenta: 'Hast du schon ein Konto?',
      entrar: 'Anmelden',
      recomendado: 'Empfohlen von {nombre}',
      usoAyuda: 'So können wir dir passende Vorlagen vorschlagen. Deine Wahl kannst du jederzeit ändern.',
      acepta: 'Ich habe die {terminos} und die {privacidad} gelesen und akzeptiere sie',
      terminos: 'Nutzungsbedingungen',
      privacidad: 'Datenschutzerklärung',
      enviar: 'Konto erstellen',
      enviando: 'Dein Konto wird erstellt\u00a0…',
      nota: 'Wir schicken keine Werbung. Dein Konto liegt nur auf diesem Computer.',
      fallo: 'Dein Konto konnte nicht erstellt werden. Versuch es noch einmal.',
      promo: {
        abrir: 'Hast du einen Gutscheincode?',
        etiqueta: 'Gutscheincode',
        ayuda: 'Damit bekommst du Rabatt, wenn du zu einem kostenpflichtigen Plan wechselst.',
        aplicar: 'Einlösen',
        aplicando: 'Wird geprüft\u00a0…',
        quitar: 'Code entfernen',
        valido:
          'Code {codigo} eingelöst: {descuento}\u00a0% Rabatt für {meses} Monate, wenn du zu einem kostenpflichtigen Plan wechselst.',
        validoUnMes:
          'Code {codigo} eingelöst: {descuento}\u00a0% Rabatt im ersten Monat, wenn du zu einem kostenpflichtigen Plan wechselst.',
        validoImporte:
          'Code {codigo} eingelöst: {importe} weniger bei jeder Zahlung der ersten {meses} Monate, wenn du zu einem kostenpflichtigen Plan wechselst.',
        validoImporteUnPago:
          'Code {codigo} eingelöst: {importe} weniger bei der ersten Zahlung, wenn du zu einem kostenpflichtigen Plan wechselst.',
        vacio: 'Gib den Code ein, damit wir ihn prüfen können.',
        errores: {
          promo_no_valida: 'Codes haben 3 bis 20 Buchstaben oder Ziffern. Prüfe deine Eingabe.',
          promo_no_existe: 'Diesen Code finden wir nicht. Prüfe, ob er richtig geschrieben ist.',
          promo_pausada: 'Dieser Code ist gerade pausiert. Versuch es später oder frag nach einem anderen.',
          promo_caducada: 'Dieser Code ist abgelaufen.',
          promo_agotada: 'Dieser Code ist schon aufgebraucht.',
          promo_propia: 'Deinen eigenen Gutscheincode kannst du nicht einlösen.',
          promo_ya_usada:
            'Mit diesem Konto wurde schon ein Gutscheincode eingelöst. Mehr als einer geht nicht.',
        },
      },
    },
    recuperar: {
      titulo: 'Passwort zurücksetzen',
      subtitulo:
        'Gib die E-\u2060Mail-Adresse deines Kontos ein, und wir erstellen einen Link für ein neues Passwort.',
      acordado: 'Wieder eingefallen?',
      entra: 'Anmelden',
      enviar: 'Link erstellen',
      enviando: 'Link wird erstellt\u00a0…',
      fallo: 'Der Link konnte nicht erstellt werden. Versuch es noch einmal.',
      hechoTitulo: 'Dein Link',
      hechoSr: 'Dein Link ist bereit',
      hechoTexto:
        'Wenn es in dieser Velmot-Installation ein Konto mit {correo} gibt, ist der Link für ein neues Passwort bereit.',
      hechoLocal:
        'Velmot läuft {local} und verschickt keine E-\u2060Mails, deshalb steht der Link gleich hier. Öffne ihn auf diesem Computer. Er läuft bald ab und gilt nur einmal.',
      enLocal: 'lokal',
      crearNueva: 'Neues Passwort erstellen',
      copiar: 'Link kopieren',
      copiado: 'Kopiert',
      copiadoSr: 'Link kopiert',
      sinEnlace:
        'Du siehst keinen Link? Prüfe, ob es die E-\u2060Mail-Adresse deines Kontos ist, und versuch es noch einmal.',
      porCorreo:
        'Du bekommst ihn per E-\u2060Mail. Nichts da? Sieh im Spam-Ordner nach und prüfe, ob es die E-\u2060Mail-Adresse deines Kontos ist.',
      volver: 'Zurück zur Anmeldung',
    },
    restablecer: {
      titulo: 'Neues Passwort erstellen',
      subtitulo: 'Wähle eines, das du sonst nirgends benutzt.',
      noFunciona: 'Der Link funktioniert nicht?',
      pideOtro: 'Neuen anfordern',
      enviar: 'Passwort speichern',
      enviando: 'Wird gespeichert\u00a0…',
      fallo: 'Dein Passwort konnte nicht geändert werden.',
      caducado:
        'Dieser Link gilt nicht mehr: Er ist abgelaufen oder wurde schon benutzt. Fordere unter „Passwort vergessen“ einen neuen an.',
      hechoTitulo: 'Passwort geändert',
      hechoTexto: 'Fertig. Du kannst dich jetzt mit dem neuen Passwort anmelden.',
      entrar: 'Anmelden',
    },
  },
  bienvenida: {
    meta: {
      titulo: 'Willkommen · Velmot',
      descripcion: 'In drei Schritten startklar mit Velmot.',
    },
    pasos: [
      {
        titulo: 'Wofür nutzt du Velmot?',
        consejo: 'Nur drei Schritte, dann bist du in deinem Dashboard. Es ist vorerst auf Spanisch.',
      },
      {
        titulo: 'Wähle, wie du anfängst',
        consejo: 'Eine Vorlage erspart dir die leere Seite.',
      },
      {
        titulo: 'Lade dein Team ein',
        consejo: 'Fast geschafft. Dieser Schritt ist freiwillig.',
      },
    ],
    preparando: 'Alles wird für dich vorbereitet\u00a0…',
    sinSesionTitulo: 'Melde dich zuerst an',
    sinSesionTexto:
      'Damit wir Velmot für dich einrichten können, müssen wir wissen, wer du bist. Melde dich an oder erstelle ein kostenloses Konto.',
    entrar: 'Anmelden',
    crearCuenta: 'Konto erstellen',
    progreso: 'Dein Fortschritt',
    hecho: ' (erledigt)',
    pasoN: 'Schritt {n}: {titulo}',
    pasoDe: 'Schritt {n} von {total}',
    tituloUso: '{nombre}, wofür nutzt du\u00a0Velmot?',
    usoAyuda: 'So können wir dir passende Vorlagen vorschlagen. Deine Wahl kannst du jederzeit ändern.',
    usoVacio: 'Wähle etwas aus, um weiterzumachen. Du kannst es später ändern.',
    plantillasAyuda: 'Wähle eine Vorlage für deine Bibliothek oder beginne mit einer leeren Seite.',
    cargandoPlantillas: 'Vorlagen werden geladen\u00a0…',
    blanco: 'Mit einer leeren Seite beginnen',
    blancoAyuda: 'Erstelle deine eigene Präsentation im Dashboard.',
    reto: 'Challenge',
    charla: 'Talk',
    diapositiva: '{n} Folie',
    diapositivas: '{n} Folien',
    invitarTexto:
      'Mit diesem Link erstellen deine Kolleginnen und Kollegen ihr Konto in dieser Velmot-Installation. Danach teilst du Präsentationen mit ihnen, jeweils über den Button __Compartir__ (Teilen). Dafür müssen alle im selben Netzwerk sein.',
    invitarTextoWeb:
      'Mit diesem Link können deine Kolleginnen und Kollegen ihr Konto von überall aus erstellen. Danach teilst du Präsentationen mit ihnen, jeweils über den Button __Compartir__ (Teilen).',
    correosEtiqueta: 'Per E-Mail einladen',
    correosAyuda: 'Gib eine Adresse ein und drücke Enter oder Komma. Bis zu {n} auf einmal.',
    correosPlaceholder: 'name@beispiel.de',
    correosLista: 'Adressen, die du gleich einlädst',
    quitarCorreo: '{correo} entfernen',
    enviarInvitaciones: 'Einladungen senden',
    abrirCorreo: 'In meinem Mailprogramm öffnen',
    enviando: 'Wird gesendet\u00a0…',
    enviadaUna: 'Einladung gesendet.',
    enviadasVarias: '{n} Einladungen gesendet.',
    correoInvalido: '„{correo}“ sieht nicht nach einer gültigen E-Mail-Adresse aus.',
    maxCorreos: 'Du kannst bis zu {n} Adressen auf einmal einladen.',
    correosVacio: 'Gib mindestens eine Adresse ein.',
    falloInvitar: 'Die Einladungen konnten nicht gesendet werden. Kopiere den Link und teile ihn selbst.',
    oEnlace: 'Oder teile den Link',
    compartir: 'Teilen',
    compartirTexto: 'Erstelle dein Konto bei Velmot, dann bereiten wir Präsentationen zusammen vor.',
    mailtoAsunto: '{nombre} lädt dich zu Velmot ein',
    mailtoCuerpo:
      'Hallo,\n\nerstelle dein Konto bei Velmot, dann bereiten wir Präsentationen zusammen vor. Hier ist der Link:\n\n{enlace}\n',
    copiar: 'Link kopieren',
    copiado: 'Link kopiert',
    compartirPlanes: 'Gemeinsames Bearbeiten ist in den Plänen Pro und Team enthalten.',
    verPlanes: 'Pläne ansehen',
    nuevaPestana: ' (öffnet in einem neuen Tab)',
    atras: 'Zurück',
    ahoraNo: 'Jetzt nicht',
    continuar: 'Weiter',
    irPanel: 'Zu meinem Dashboard',
    preparandoPanel: 'Dein Dashboard wird vorbereitet\u00a0…',
    falloTerminar: 'Das hat nicht geklappt. Versuch es noch einmal.',
    nombresPlantillas: {
      'plantilla-rompehielos': 'Eisbrecher fürs Meeting',
      'plantilla-retro': 'Team-Retro',
      'plantilla-repaso': 'Wiederholung: Geografie Europas',
      'plantilla-encuesta': 'Schnelle Teamumfrage',
      'plantilla-preguntas': 'Talk mit Publikumsfragen',
      'plantilla-reunion-pro': 'Projektbesprechung',
      'plantilla-viaje': 'Reise mit Freunden',
      'plantilla-clase': 'Naturkunde: die Reise des Wassers',
      'plantilla-formacion': 'Schulung: Cybersicherheit im Alltag',
      'plantilla-evento': 'Event: das Publikum auf der Bühne',
      'plantilla-inicio-curso': 'Erster Kurstag',
      'plantilla-cierre-curso': 'Kursabschluss und Feedback',
      'plantilla-cumpleanos': 'Geburtstag: Wie gut kennst du mich?',
      'plantilla-busqueda-tesoro': 'Schatzsuche',
      'plantilla-caza-fotos': 'Fotojagd im Team',
    },
  },
  resultados: {
    meta: {
      titulo: 'Ergebnisse · Velmot',
      descripcion: 'Geteilte Ergebnisse einer Velmot-Session, ohne personenbezogene Daten.',
    },
    tipos: {
      eleccion: 'Multiple Choice',
      verdadero_falso: 'Richtig oder falsch',
      escribe: 'Antwort eintippen',
      ordenar: 'Reihenfolge',
      deslizador: 'Zahl',
      sondeo: 'Umfrage',
      nube: 'Wortwolke',
      abierta: 'Offene Antwort',
      escala: 'Skalen',
      ranking: 'Ranking',
      reparte100: '100 Punkte verteilen',
      cuadrante: '2×2-Raster',
      preguntas: 'Publikumsfragen',
      contenido: 'Inhalt',
      dibujo: 'Zeichnung',
      pin: 'Punkt im Bild',
      pizarra: 'Pinnwand',
      busqueda: 'Hinweissuche',
      foto: 'Fotojagd',
    },
    puesto: 'Platz {n}',
    noExiste:
      'Diesen Link gibt es nicht, oder er wurde zurückgezogen. Frag die Person, die ihn geteilt hat, nach einem neuen.',
    noExisteOInactivo:
      'Diesen Link gibt es nicht, er wurde zurückgezogen, oder diese Velmot-Installation kann noch keine Ergebnisse teilen. Frag die Person, die ihn geteilt hat, nach einem neuen.',
    fallo: 'Die Ergebnisse konnten nicht geladen werden.',
    errorTitulo: 'Diese Ergebnisse finden wir nicht',
    irPortada: 'Zur Startseite',
    cargando: 'Ergebnisse werden geladen\u00a0…',
    etiqueta: 'Geteilte Ergebnisse · nur zum Ansehen',
    reto: 'Challenge',
    charla: 'Talk',
    participante: 'Person',
    participantes: 'Teilnehmende',
    participacion: 'Beteiligung',
    acierto: 'Treffer',
    diapositivas: 'Folien',
    sinRespuestas: 'Zu dieser Session gibt es keine Antworten.',
    diapositivaN: 'Folie {n} · {tipo}',
    sinTitulo: 'Ohne Titel',
    aciertoN: ' · Treffer: {pct}',
    sinGrafico:
      'Das Diagramm zu diesem Folientyp steht nur im vollständigen Bericht der präsentierenden Person.',
    hechoCon: 'Gemacht mit',
    lema: 'Live-Quiz und interaktive Präsentationen, bei denen das Publikum mit dem Handy antwortet. Die Daten verlassen den Raum nie.',
    conoce: 'Velmot kennenlernen',
  },
  graficos: {
    votos: { uno: '{n} Stimme', varios: '{n} Stimmen' },
    respuestas: { uno: '{n} Antwort', varios: '{n} Antworten' },
    personas: { uno: '{n} Person', varios: '{n} Personen' },
    palabras: { uno: '{n} Wort', varios: '{n} verschiedene Wörter' },
    veces: { uno: '{n}-mal', varios: '{n}-mal' },
    dibujos: { uno: '{n} Zeichnung', varios: '{n} Zeichnungen' },
    pines: { uno: '{n} Pin', varios: '{n} Pins' },
    notas: { uno: '{n} Notiz', varios: '{n} Notizen' },
    zonas: { uno: '{n} Bereich', varios: '{n} Bereichen' },
    pistas: { uno: '{n} Hinweis', varios: '{n} Hinweise' },
    verdadero: 'Richtig',
    falso: 'Falsch',
    formas: {
      luna: 'Mond',
      rayo: 'Blitz',
      gota: 'Tropfen',
      flor: 'Blume',
      estrella: 'Stern',
      nube: 'Wolke',
    },
    opcion: 'Option {letra}:',
    correcta: 'Richtig',
    noVale: 'Zählt nicht',
    resultados: 'Ergebnisse: {votos}',
    porPersonas: '% der Personen, die geantwortet haben ({personas}; Mehrfachauswahl möglich)',
    agrupadas: 'Antworten, zusammengefasst',
    nube: 'Wortwolke',
    masRepetida: 'Am häufigsten: „{texto}“ ({n})',
    correcto: 'Richtig:',
    media: 'Schnitt',
    mediaEs: 'Schnitt:',
    enDiana: '{n} im Zielbereich',
    ordenCorrecto: 'Richtige Reihenfolge',
    ranking: 'Ranking des Publikums',
    puestoPublico: 'Beim Publikum auf Platz {n}',
    puntos: '{n}\u00a0Pkt.',
    puntosOrden: 'Jede Person gibt ihrem ersten Platz {puntos} und ihrem letzten 0.',
    distribucion: 'Verteilung: {notas}',
    delTotal: 'im Schnitt · {parte} der Punkte',
    cuadricula: 'Raster: {x} waagerecht, {y} senkrecht',
    sinVotos: 'Keine Stimmen',
    numero: 'Nr. {n}',
    dibujo: 'Zeichnung Nr. {n}',
    imagen: 'Bild',
    imagenDe: 'Bild zu „{titulo}“.',
    dentro: '{parte} innerhalb',
    fuera: '{parte} außerhalb',
    sinPines: 'Noch keine Pins.',
    zonaCorrecta: '{dentro} im richtigen Bereich und {fuera} außerhalb.',
    cuartos: 'Nach Bildteilen: oben links {a}, oben rechts {b}, unten links {c} und unten rechts {d}.',
    pizarra: 'Pinnwand „{titulo}“: {notas} in {zonas}',
    sinZona: 'Ohne Bereich',
    sinNotas: 'Keine Notizen.',
    halladas: '{n} von {total} Hinweisen gefunden',
    clasificacion: 'Rangliste der Hinweissuche',
    puntosDeEquipo: 'Teampunkte',
    pista: 'Hinweis {n}: {nombre}, {veces} gefunden',
    verMas: 'Mehr anzeigen ({n})',
  },
  legal,
}
