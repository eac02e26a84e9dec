/**
 * Holds the English wording of the public website as plain nested objects, with no logic of its
 * own. The help and legal texts are built first as separate constants, then placed by shorthand
 * property into the exported object at the end, so both must stay declared above it or loading the
 * module throws. Keys are Spanish identifiers and values are the English copy, so a translation
 * changes values only. Names in braces such as {n} or {correo} are still unfilled here and must
 * keep their exact spelling. Some strings also carry inline marks for bold, interface labels,
 * links and keyboard keys, which must stay paired.
 */
const ayuda = {
  meta: {
    titulo: 'Help · Velmot',
    descripcion:
      'Short guides to Velmot: getting started, presenting, joining, game modes, clue hunts, plans and privacy.',
  },
  etiqueta: 'Help',
  titulo: 'How can we help?',
  buscar: 'Search the help guides',
  buscarPista: 'Search: QR, teams, delete…',
  encontrado: '{n} article found',
  encontrados: '{n} articles found',
  sinResultados: 'No article matches “{q}”.',
  sinResultadosPista: 'Try another word, or write to us at [{correo}](mailto:{correo}).',
  indice: 'Help articles',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Getting started with Velmot',
      resumen: 'Your account, your first template and your first presentation.',
      claves: 'account signup first presentation template create editor slide challenge talk begin',
      contenido: [
        {
          ol: [
            '[Start for free](/registro): your account lives only on this computer.',
            'On your dashboard, click __Nueva__ (New) and choose __Reto__ (Challenge) or __Charla__ (Talk). To avoid starting from scratch, look under __Plantillas__ (Templates). The dashboard, the editor and the big screen are in Spanish for now.',
            'Add slides: content, Talk questions (polls, word clouds, scales…) or Challenge questions, which score points.',
            'Everything saves itself as you type. When you are ready, click __Presentar__ (Present).',
          ],
        },
        {
          p: 'In a hurry? [Try the demo](/presentar/demo-vupa): a ready-made Challenge that shows you everything in two minutes.',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: 'The desktop app',
      resumen: 'Install Velmot on your Mac or Windows PC and use it without internet.',
      claves:
        'download install app application desktop computer mac windows apple silicon intel dmg exe offline internet',
      contenido: [
        {
          ul: [
            'The app comes with **everything included**: no internet, no terminal, nothing else to install.',
            'There are three versions: Mac with Apple Silicon, Mac with Intel and 64-bit Windows.',
            'The first time, your computer asks whether the app may accept incoming connections. Click **Allow**, or phones will not be able to join.',
          ],
        },
        {
          p: 'The installers, with step-by-step instructions, are under [Download Velmot](/descarga).',
        },
      ],
    },
    {
      id: 'presentar',
      titulo: 'Presenting live',
      resumen: 'Open the Room on the big screen and change slides with the keyboard or your phone.',
      claves: 'projector screen room qr code keyboard remote next reveal scoreboard podium',
      contenido: [
        {
          ol: [
            'Connect your laptop to the projector and click __Presentar__ (Present). The **Room** opens with its code and its QR code.',
            'Once everyone is in, start. [[→]] or [[Space]] moves on, [[←]] goes back and [[R]] reveals the answer.',
            'In a Challenge, the **Scoreboard** comes up between questions and the **Podium** at the end.',
            "Afterward, you'll find the report under __Historial__ (History): as CSV, as PDF and with a link to share the results.",
          ],
        },
        {
          p: 'Tip: open your presentation 10 minutes early and join from your own phone, to check that the network is working.',
        },
      ],
    },
    {
      id: 'unirse',
      titulo: 'Joining from a phone',
      resumen: 'With the 6-digit code, the QR code or the link. No account needed.',
      claves: 'participant audience code pin qr link nickname cannot join wifi network phone laptop',
      contenido: [
        {
          ul: [
            'Scan the QR code on the screen, or open [Join](/unirse) and type the 6 digits of the code.',
            'Pick a nickname and wait in the Room until it starts.',
          ],
        },
        {
          p: "**Page not loading?** The phone has to be on the **same Wi-Fi** as the presenter's computer. If that doesn't help, turn mobile data off and scan the QR code again.",
        },
      ],
    },
    {
      id: 'modos',
      titulo: 'Game modes',
      resumen: 'Eleven ways to play a Challenge: alone, in teams or Self-paced.',
      claves: 'modes game teams self-paced play homework rules',
      contenido: [
        {
          p: 'You choose the mode when you start a Challenge. The Free plan includes Classic, Race and Tug of war.',
        },
        {
          modos: true,
        },
        {
          p: '__A tu ritmo__ (Self-paced): everyone goes at their own speed until the deadline. Ideal for reviewing material, or for training without a fixed schedule. Everyone has to be on the same network as your computer.',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: 'The clue hunt with QR codes',
      resumen: 'You print the cards and hide them. Each team scans what it finds.',
      claves: 'clue hunt treasure qr print cards hide scan birthday camp team building trap',
      contenido: [
        {
          ol: [
            'In a Challenge, add a __Búsqueda de pistas__ (Clue hunt) slide.',
            "Add up to 30 clues. Each has a name for its card, a message that unlocks when the clue is found (a good place to hint at the next one), its points and, if you like, a question to answer before earning them. If you switch on __Es una trampa__ (It's a trap), the clue takes points away.",
            'Switch on __Encontrarlas en orden__ (Find them in order) if the order matters.',
            'Click __Imprimir hoja de QR__ (Print QR sheet), cut out the cards and hide them. The codes survive your edits, so you only print once.',
            'On the day, open the Room. When the hunt begins, everyone sets off and scans the cards with the phone camera.',
          ],
        },
        {
          p: '**Before you start:** check that the Wi-Fi reaches every hiding place (the garden, the hallways…). Without the network, a phone cannot register the clue.',
        },
      ],
    },
    {
      id: 'gps',
      titulo: 'Hot/cold compass (GPS)',
      resumen: 'Outdoors, an arrow leads to each clue. It needs a secure page.',
      claves: 'gps location compass hot cold outdoors park https certificate permissions iphone',
      contenido: [
        {
          ol: [
            'On the hunt slide, switch on __Brújula frío/caliente__ (Hot/cold compass).',
            'At each hiding place, click __Usar mi ubicación actual__ (Use my current location), or type the coordinates.',
            'Set __Radio__ (Radius). We recommend 15–\u206025\u00a0m (50–\u206080\u00a0ft), because outdoors a phone can misjudge its position by 5 to 15\u00a0m.',
            'During the game, every phone shows an arrow and a thermometer from cold to burning hot. Players still have to scan the QR code to collect the clue.',
          ],
        },
        {
          p: '**Important:** phones only share their location with secure pages (HTTPS). In the local version over Wi-Fi (`http://192.168…`) the compass stays off, unless you set up a certificate that every phone trusts. Indoors, the QR codes are all you need.',
        },
        {
          p: '**Playing with children:** the location is used inside the phone only and is never stored. Mark out a safe area away from traffic and water, have adults around and let the families know.',
        },
      ],
    },
    {
      id: 'planes',
      titulo: 'Plans and limits',
      resumen: 'What each plan includes, and how far it goes.',
      claves: 'price plan free pro team business limit pay charge invoice taxes dollars usd yearly monthly',
      contenido: [
        {
          p: 'The Free plan covers 5 presentations and 50 people per session. Pro, Team and Business raise the limits and add all 11 game modes, your own branding, advanced reports and shared editing. The details are under [Pricing](/precios).',
        },
        {
          p: '**This local version charges nothing.** Changing plans is only simulated. Prices are provisional and in US dollars. Taxes depend on your country and are calculated at checkout.',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: 'Privacy and your data',
      resumen: 'Where everything is kept, how to export it and how to delete it.',
      claves: 'privacy data gdpr delete export cookies anonymous minors children security local cloud',
      contenido: [
        {
          ul: [
            'Everything is stored on the computer that runs Velmot. Nothing goes to a cloud.',
            'Your audience joins without an account, with a nickname. With __Modo seguro__ (Safe mode), Velmot makes the nicknames up.',
            'On your account page, __Exportar mis datos__ (Export my data) downloads a file with your data, and __Borrar mi cuenta__ (Delete my account) deletes the whole account.',
            'Public result links show no names, and you can withdraw them whenever you like.',
          ],
        },
        {
          p: 'The full story is in our [privacy policy](/legal/privacidad) and our [cookie policy](/legal/cookies).',
        },
      ],
    },
  ],
  modos: {
    clasico: {
      nombre: 'Classic',
      descripcion: 'Points for being right and for being fast, with a Scoreboard and a Podium.',
    },
    carrera: {
      nombre: 'Race',
      descripcion: 'Every right answer moves you down the track. First across the finish line wins.',
    },
    supervivencia: {
      nombre: 'Survival',
      descripcion: 'One wrong answer and all you can do is watch. The last one standing wins.',
    },
    tira_afloja: {
      nombre: 'Tug of war',
      descripcion: 'Two teams, one rope. Every right answer pulls it your way.',
    },
    duelos: {
      nombre: 'Duels',
      descripcion: '1-on-1 knockout rounds. The first right answer wins the duel.',
    },
    conquista: {
      nombre: 'Conquest',
      descripcion: 'Every right answer claims a square on the map, or steals one from your rivals.',
    },
    pulsador: {
      nombre: 'Buzzer',
      descripcion: 'First to buzz gets to answer. Miss, and the question goes to everyone else.',
    },
    mas_cercano: {
      nombre: 'Closest wins',
      descripcion: 'The answer is a number. Whoever gets closest wins.',
    },
    apuesta: {
      nombre: 'Wager',
      descripcion: 'Before each question, you bet some of your points.',
    },
    torre: {
      nombre: 'Tower',
      descripcion: 'Every right answer adds a block. One wrong answer brings the tower down.',
    },
    dibuja_vota: {
      nombre: 'Draw & vote',
      descripcion: 'Draw on your phone. The audience votes for the best drawing.',
    },
  },
  contactoTitulo: "Can't find what you need?",
  contactoTexto: 'Write to us: a real person will answer.',
  contactoBoton: 'Write to {correo}',
}

const legal = {
  borrador: {
    titulo: 'This text is a draft pending legal review.',
    texto:
      'It is an example adapted to the local version of Velmot. It is not final and does not replace professional advice.',
  },
  avisoTraduccion: {
    texto: 'This translation is for reference only. The legally binding version is the {enlace}.',
    enlace: 'Spanish version',
  },
  actualizado: 'Last updated: {fecha}',
  indice: 'Contents',
  enEstaPagina: 'On this page',
  otros: 'Other legal texts',
  nombres: {
    privacidad: 'Privacy',
    terminos: 'Terms',
    cookies: 'Cookies',
    aviso: 'Legal notice',
  },
  terminos: {
    meta: {
      titulo: 'Terms of use · Velmot',
      descripcion:
        'The rules for using Velmot: what you can expect from the tool, and what we expect of you.',
    },
    titulo: 'Terms of use',
    resumen: 'The rules for using Velmot: what you can expect from the tool, and what we expect of you.',
    secciones: [
      {
        id: 'objeto',
        titulo: 'What these terms cover',
        bloques: [
          'Velmot is a tool for interactive presentations and live quizzes: you present, and your audience answers from their own devices. These terms cover the local version, which runs on your computer.',
        ],
      },
      {
        id: 'cuenta',
        titulo: 'Your account',
        bloques: [
          {
            lista: [
              'To create an account you must be at least 14 years old and have a valid email address.',
              'You are responsible for your password and for everything done with your account.',
              'Your audience needs no account.',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: 'Acceptable use',
        bloques: [
          'Use Velmot respectfully and lawfully. In particular, you may not:',
          {
            lista: [
              'Show content that is illegal or hateful, or that infringes the rights of others.',
              'Ask your audience, without a legal basis, for data you do not need or for sensitive data (health, religion…).',
              'Try to get into the accounts, sessions or data of others, or disrupt the way Velmot works.',
            ],
          },
          "Moderating a session is up to the presenter. Velmot's filters and moderation tools are there to help.",
        ],
      },
      {
        id: 'tu-contenido',
        titulo: 'Your content',
        bloques: [
          'Your presentations, questions, images and results are yours. We use them only to make Velmot work. You must hold the rights to the images and texts you add.',
        ],
      },
      {
        id: 'planes',
        titulo: 'Plans and prices',
        bloques: [
          'The plans and prices on the [Pricing](/precios) page are provisional and in US dollars (USD). They exclude taxes, which depend on the country and are calculated at checkout. **This local version charges nothing: changing plans is only simulated.** Should there ever be real charges, we will announce the terms first, and nothing will be charged unless you expressly accept them.',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: 'Availability',
        bloques: [
          'Velmot runs on the computer where you install it, so its availability depends on that machine and on the network in the room. We recommend keeping backups and testing the connection before every important session.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Intellectual property',
        bloques: [
          "The rights to Velmot's brand, logo, design, sounds and software belong to its owner. You may use them within the tool, but not copy or distribute them separately.",
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Liability',
        bloques: [
          'Velmot is provided as is and is still being tested. To the extent permitted by law, we are not liable for indirect damages or for data lost through a failure of the computer it runs on.',
        ],
      },
      {
        id: 'baja',
        titulo: 'Closing your account',
        bloques: [
          'You can delete your account at any time from your account page. We may suspend access for anyone who breaches these terms.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Governing law and contact',
        bloques: [
          'These terms are governed by Spanish law. If you have any questions, write to {correo}. Consumers keep the rights granted by the law of the place where they live.',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: 'Privacy · Velmot',
      descripcion: 'How Velmot handles the data of people who present and people who take part.',
    },
    titulo: 'Privacy policy',
    resumen:
      'How Velmot handles the data of people who present and people who take part. This policy is short and clear, because almost everything stays on your computer.',
    secciones: [
      {
        id: 'resumen',
        titulo: 'The short version',
        bloques: [
          {
            lista: [
              'Velmot runs **on your computer and your local network**. Data is kept in a file on that computer, not in a cloud.',
              'Your audience answers **without an account**, with nothing but a nickname of their choice.',
              'We do not sell data, show advertising or use tracking tools.',
              'You can export or delete your account and your presentations at any time.',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: 'Who is responsible for the data',
        bloques: [
          '**For your account:** the owner of Velmot, whose details are still to be completed (name, address and, if there is one, UID). Contact: {correo}.',
          "**For your audience's data:** you, as the person or organization that creates and presents the session. Velmot is only the tool. If you turn on the entry form (to ask for a class or a department, for example), you decide what to ask and why, and you must inform the people who take part.",
        ],
      },
      {
        id: 'datos',
        titulo: 'What data we process',
        bloques: [
          {
            lista: [
              '**Account:** name, email, password (stored through a key derivation algorithm, never in plain text), your plan and what you use Velmot for.',
              '**Content:** your presentations, your templates and the images you upload.',
              "**Sessions:** each participant's nickname and avatar, answers, points and, if you turn it on, the fields of the entry form.",
              '**Location:** only in a clue hunt with the compass. The phone uses it to draw the arrow. It is neither sent nor stored.',
              '**Technical data:** one session cookie that keeps you logged in. See our [cookie policy](/legal/cookies).',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: 'What we use it for, and on what basis',
        bloques: [
          {
            lista: [
              'Giving you access to your account and saving your presentations: performance of the contract, Art.\u00a06(1)(b) GDPR.',
              'Showing the results, Scoreboard, Podium and reports of each session: performance of the contract and, for the audience, the legitimate interest of whoever organizes the session, Art.\u00a06(1)(f) GDPR.',
              'Protecting accounts by limiting login attempts: legitimate interest in security.',
              'Suggesting templates that suit the use you told us about: performance of the contract. We build no commercial profiles.',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: 'Where it is kept and who can see it',
        bloques: [
          "In a local database on the computer that runs Velmot. Your audience's phones reach that computer over the network in the room. We transfer no data to third parties, and none leaves Switzerland or the European Economic Area.",
          'The people who use that computer can see it, and so can those you share a presentation with on the same installation. A public results link shows aggregated results, without personal data, to anyone who has it. You can revoke it at any time.',
        ],
      },
      {
        id: 'conservacion',
        titulo: 'How long we keep it',
        bloques: [
          'For as long as your account exists. You can delete sessions from your history at any time, and deleting your account deletes its presentations and sessions. Backups of the computer are in the hands of whoever administers it.',
        ],
      },
      {
        id: 'derechos',
        titulo: 'Your rights',
        bloques: [
          'You have the right of access, rectification, erasure, objection, restriction of processing and data portability. This is how to use them (the account page is in Spanish for now):',
          {
            lista: [
              '**Access and portability:** on your account page, __Exportar mis datos__ (Export my data) downloads a file with your account and your presentations.',
              '**Rectification:** change your name and your details in your account.',
              '**Erasure:** on your account page, __Borrar mi cuenta__ (Delete my account) removes everything from this installation.',
              'For anything else, write to {correo}.',
            ],
          },
          "You can also lodge a complaint with the Swiss Federal Data Protection and Information Commissioner (FDPIC, www.edoeb.admin.ch). If you live in the European Union, you can turn to your own country's data protection authority as well.",
        ],
      },
      {
        id: 'menores',
        titulo: 'Minors',
        bloques: [
          'You must be at least 14 to create an account. Anyone can take part as a member of the audience, without an account and under a nickname. When you present to minors, we recommend that you turn on __Modo seguro__ (Safe mode, in which Velmot makes up the nicknames), ask for no personal data in the entry form and tell the families before a clue hunt that uses location.',
        ],
      },
      {
        id: 'seguridad',
        titulo: 'Security',
        bloques: [
          'Passwords are never stored in plain text, the session cookie is protected and out of reach of scripts in the browser, login attempts are limited and the answers to a Challenge never reach the phones ahead of time. For your part, protect the computer that runs Velmot with a password and use a network you trust.',
        ],
      },
      {
        id: 'cambios',
        titulo: 'Changes to this policy',
        bloques: ['If anything important changes, we will tell you inside Velmot before it takes effect.'],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookies · Velmot',
      descripcion: 'What Velmot keeps in your browser and why: only the essentials.',
    },
    titulo: 'Cookie policy',
    resumen: 'What Velmot keeps in your browser and why. In short: only the essentials.',
    secciones: [
      {
        id: 'que',
        titulo: 'What we use',
        bloques: [
          'We use **only technical cookies and storage**, which Velmot needs to work. There are no advertising or analytics cookies, and none set by anyone else.',
        ],
      },
      {
        id: 'consentimiento',
        titulo: "Why don't we ask for your consent?",
        bloques: [
          'Cookies that are strictly necessary for a service you have asked for are exempt from consent under Art.\u00a022.2 of the Spanish LSSI. That is why you only see a notice. If we ever add other cookies, we will ask you first, and refusing will be as easy as accepting.',
        ],
      },
      {
        id: 'borrar',
        titulo: 'How to delete them',
        bloques: [
          "In your browser's settings, under privacy or site data. If you delete `vupa_sesion`, you will have to log in again.",
        ],
      },
    ],
    tabla: {
      etiqueta: 'Cookie table',
      nombre: 'Name',
      tipo: 'Type',
      para: 'What it is for',
      duracion: 'How long it lasts',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: 'Technical cookie',
        para: 'Keeps you logged in to your account.',
        dura: '12 hours, or 30 days if you check “Keep me logged in” or have just created your account',
      },
      {
        nombre: 'orvane_idioma',
        tipo: 'Technical cookie',
        para: 'Remembers the language you chose for the website.',
        dura: '1 year',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: 'Local storage',
        para: 'Remembers that you have read the cookie notice.',
        dura: 'Until you clear your browser data',
      },
      {
        nombre: 'vupa_ref',
        tipo: 'Local storage',
        para: "If you came through a reseller's link, remembers who recommended Velmot to you, so that an account you create later is credited to them.",
        dura: '60 days',
      },
      {
        nombre: 'Preferences',
        tipo: 'Local storage',
        para: 'Your choice of large text, high contrast, reduced animations, language and sound.',
        dura: 'Until you clear your browser data',
      },
      {
        nombre: 'Game in progress',
        tipo: 'Local storage',
        para: 'Takes you back to your game if the page reloads on your phone.',
        dura: 'Until the session ends',
      },
      {
        nombre: 'vupa_conocido',
        tipo: 'Technical cookie',
        para: 'Lets you log in from this browser even if someone else on your network tries many passwords.',
        dura: '1 year',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: 'Legal notice · Velmot',
      descripcion: "The owner's details and the conditions for using the Velmot website.",
    },
    titulo: 'Legal notice',
    resumen: 'Who is behind Velmot, and the terms for using this website.',
    secciones: [
      {
        id: 'titular',
        titulo: 'Who is behind this website',
        bloques: [
          'The owner of this website and of Velmot is:',
          {
            lista: [
              '**Owner:** [pending: full name or company name]',
              '**Address:** [pending: postal address in Switzerland]',
              '**UID:** [pending: CHE-…, if there is one]',
              '**Email:** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: 'What this website is for',
        bloques: [
          'This website presents Velmot, a tool for interactive presentations and live quizzes. It explains the plans, the download and how to use the tool, and lets you create an account and log in.',
          'Using Velmot is governed by the [terms of use](/legal/terminos). Personal data is covered by the [privacy policy](/legal/privacidad), and cookies by the [cookie policy](/legal/cookies).',
        ],
      },
      {
        id: 'uso',
        titulo: 'Using the website',
        bloques: [
          'Anyone can visit this website, for free and without signing up. In return, you agree to use it lawfully, without disrupting the way it works or infringing the rights of others.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Intellectual property',
        bloques: [
          'The brand, logo, design, texts, images, sounds and software of this website belong to its owner or are used with permission. Reproducing, distributing or adapting them requires express authorization, except for personal and private use.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Liability and links',
        bloques: [
          'We do our best to keep the information here accurate, but it may contain errors or omissions. The owner is not liable for damages arising from its use, nor for interruptions beyond their control.',
          'Links to third-party websites are given for reference only. We do not control their content and are not responsible for it.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Governing law and jurisdiction',
        bloques: [
          "This legal notice is governed by Spanish law. Disputes go to the courts of the consumer's place of residence or, if no consumer is involved, to those of the owner's domicile, unless the law provides otherwise.",
        ],
      },
    ],
  },
}

/**
 * Singular and plural are separate strings: for votos, 1 fits uno as "1 vote" and 3 fits varios as
 * "3 votes". Some sentences are split around a highlight or link, so edge spaces matter: "We only
 * use " + "technical cookies" + " to keep you logged in." loses its word gaps if they are trimmed.
 * Plan limits are repeated as prose: Free's 5 presentations appear in ayuda, in precios.planes and
 * as "a sixth presentation" in precios.faq, so a new limit means editing each. The link
 * /ayuda#planes in faqMas matches the help article id planes, so rename both together.
 */
export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · Present, ask and play live',
      descripcion: 'Interactive presentations and live quizzes that your audience answers from their phones.',
    },
    saltar: 'Skip to content',
    idioma: 'Language',
    cabecera: {
      inicio: 'Velmot, home',
      navPrincipal: 'Main',
      navMovil: 'Main (mobile)',
      menu: 'Menu',
      funciones: 'Features',
      descarga: 'Download',
      precios: 'Pricing',
      ayuda: 'Help',
    },
    acciones: {
      entrar: 'Log in',
      empiezaGratis: 'Start for free',
      empiezaCorto: 'Start for free',
      irPanel: 'Go to my dashboard',
      probarDemo: 'Try the demo',
      verPrecios: 'See pricing',
    },
    pie: {
      descripcion:
        'Live quizzes and interactive presentations that people answer from their phones. On your own network, so the data never leaves the room.',
      producto: 'Product',
      ayuda: 'Help',
      legal: 'Legal',
      funciones: 'Features',
      precios: 'Pricing',
      demo: 'Try the demo',
      unirse: 'Join with a code',
      descarga: 'Download the app',
      centroAyuda: 'Help center',
      primerosPasos: 'Getting started',
      contacto: 'Contact',
      aviso: 'Legal notice',
      privacidad: 'Privacy',
      terminos: 'Terms',
      cookies: 'Cookies',
      derechos: '© {anio} Velmot · Local version, in testing',
      dudas: 'Any questions? Write to us at',
    },
    cookies: {
      region: 'Cookie notice',
      antes: 'We only use ',
      destacado: 'technical cookies',
      despues: ' to keep you logged in. No advertising, no tracking.',
      corto: 'Technical cookies only. No tracking.',
      masInfo: 'More about cookies',
      entendido: 'Got it',
    },
    unirse: {
      etiqueta: 'Got a code?',
      placeholder: '123 456',
      boton: 'Join',
      ayuda: "It's the 6 digits on the screen. You don't need an account.",
      errorCifras: 'A Velmot code has 6 digits. Check the screen or scan the QR code.',
      errorNoExiste: "That code doesn't exist. Check the 6 digits or ask for the QR code.",
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · Interactive presentations and live quizzes',
      descripcion:
        'Present, ask, play: your audience answers from their phones with a code or a QR code, no sign-up. It runs on your local network and the data never leaves the room.',
    },
    hero: {
      insignia: 'Runs on your network, no internet needed',
      titulo: 'Turn your talk into a conversation with the whole audience',
      texto:
        'Polls, word clouds, questions and quizzes, all in one place. People scan the QR code or type the code and answer from their phones, without signing up.',
      nota: "Free, no card needed. Your audience doesn't need an account.",
    },
    mini: {
      descripcion: 'A sample live poll: people answer on their phones and the votes climb on the screen.',
      enDirecto: 'Live',
      codigo: 'Velmot code · 482\u00a0913',
      pregunta: 'What will you take away from today?',
      opciones: ['Ideas for tomorrow', 'Energy to keep going', 'Answers to my questions', 'A good time'],
      respuestaUna: '{n} answer',
      respuestasVarias: '{n} answers',
      red: 'velmot · your local network',
      sala: '{n} in the Room',
    },
    asi: {
      etiqueta: 'See it in action',
      titulo: "From everyone's phone to the big screen",
      texto: 'Pick an activity and watch: the answers land right away.',
    },
    paraQuien: {
      etiqueta: "Who it's for",
      titulo: 'For anyone who speaks to an audience',
      ejemplosDe: 'Examples for {grupo}',
      educacion: {
        titulo: 'Education',
        texto: 'Review with a Challenge, see what stuck and hear from the students who never raise a hand.',
        ejemplos: ['Exam review', 'Class debate', 'Office hours'],
      },
      empresas: {
        titulo: 'Business and training',
        texto:
          'Workshops, meetings and in-house training, with anonymous questions, scales and a report at the end.',
        ejemplos: ['In-house training', 'Retrospectives', 'Team surveys'],
      },
      eventos: {
        titulo: 'Events',
        texto:
          'Polls for the whole audience, questions for the speaker and a closing quiz people will remember.',
        ejemplos: ['Conferences', 'Keynotes', 'Trade fairs'],
      },
      familia: {
        titulo: 'Family and friends',
        texto:
          'Birthdays, dinners and trips, with questions about the group, a clue hunt and plenty of laughs at the Podium.',
        ejemplos: ['Birthdays', 'Weddings', 'Game night'],
      },
    },
    funciones: {
      etiqueta: 'Features',
      titulo: 'Talk and Challenge, in one place',
      texto:
        "Go from a poll to a quiz in the same session. You don't switch tools, and nobody has to join twice.",
      preguntas: {
        titulo: 'Live questions',
        texto:
          'Polls, scales, rankings, 100 points to split and a 2×2 grid. Your audience can ask too, and vote for the best questions.',
      },
      concursos: {
        titulo: 'Quizzes with 11 game modes',
        texto:
          'Points for being right and being fast, a Scoreboard and a Podium. Play Classic, Race, Survival or Duels, in teams or Self-paced.',
      },
      nube: {
        titulo: 'Word cloud and board',
        texto:
          'The more often a word comes up, the bigger it gets. On the board, notes are sorted into areas: great for ideas and retros.',
      },
      pistas: {
        titulo: 'Clue hunt',
        texto:
          "Print cards with QR codes, hide them and let the teams scan away. Outdoors, a compass tells them whether they're hot or cold.",
      },
      informes: {
        titulo: 'Reports when you finish',
        texto:
          'Participation and right answers for every question, plus the final Scoreboard. As CSV, as PDF or as a read-only link.',
      },
      privado: {
        titulo: 'Private and offline',
        texto:
          'It runs on your local network and your audience needs no account. The data stays on your computer, not in a cloud.',
      },
    },
    pasos: {
      etiqueta: 'How it works',
      titulo: 'Up and running in 3 steps',
      paso: 'Step {n}: ',
      crea: {
        titulo: 'Create your own or pick a template',
        texto: 'Write your own questions or start from a template. Mix content, questions and challenges.',
      },
      proyecta: {
        titulo: 'Put the code on the screen',
        texto:
          'Start presenting, and people join from a phone or a laptop: they scan the QR code or type the 6-digit Velmot code. No sign-up.',
      },
      mira: {
        titulo: 'Watch the audience answer',
        texto: 'Results come in live. At the end you get the Podium, the report and a link to share it.',
      },
    },
    sinInternet: {
      etiqueta: 'No internet',
      titulo: "Hotel wifi down?\nVelmot won't even\u00a0notice.",
      texto:
        "Classrooms with no signal, hotels with an overloaded network, companies that don't let data out: Velmot sets up the room on your laptop and just works.",
      sala: {
        titulo: 'Your laptop is the room',
        texto:
          "With the desktop app, all of Velmot lives on your computer: presentations, answers and results. Nobody else's servers are involved.",
      },
      wifi: {
        titulo: 'People join over your network',
        texto:
          "The venue's wifi or your phone's hotspot will do, even with no internet behind it. They scan the QR code and answer without using mobile data.",
      },
      datos: {
        titulo: "What's said in the room stays in the room",
        texto:
          'Nothing goes through a cloud: answers are saved on your computer. Good news for companies, schools and anyone dealing with sensitive topics.',
      },
      online: {
        titulo: 'And online, whenever it suits you',
        texto:
          'Good connection, or an audience in different places? Use Velmot in your browser, with nothing to install.',
      },
      enlaceAyuda: 'How to set up the room',
      nota: 'For Mac and Windows. Your audience installs nothing: the browser on their phone is enough.',
    },
    plantillas: {
      etiqueta: 'Templates',
      titulo: "Don't start from scratch",
      texto: 'Pick one, make it yours, present. These four are a taste of the library.',
      reto: 'Challenge',
      charla: 'Talk',
      incluye: 'Includes:',
      nota: 'Every template is waiting for you on your dashboard as soon as you have an account.',
      lista: [
        {
          titulo: 'Class review',
          texto: 'Five questions for points before the exam, and along the way you see what stuck.',
          incluye: 'multiple choice, true or false, ordering.',
        },
        {
          titulo: 'In-house training',
          texto: 'An anonymous poll to break the ice, questions from the audience and a rating at the end.',
          incluye: 'poll, audience Q&A, scales.',
        },
        {
          titulo: 'Team retro',
          texto: "What worked, what to change and what comes first, with everyone's ideas on the board.",
          incluye: 'board, 2×2 grid, split 100.',
        },
        {
          titulo: 'Treasure hunt',
          texto: 'Hidden QR codes, a photo hunt and team drawings, for birthdays and days out.',
          incluye: 'clue hunt, photo hunt, drawing.',
        },
      ],
    },
    precios: {
      etiqueta: 'Pricing',
      titulo: 'Free to get started',
      texto: "Your audience never pays and never signs up. When you need more room, there's Pro and Team.",
      boton: 'See all plans',
      gratis: 'Forever',
      desde: 'Billed yearly',
      personas: 'Up to {n} people per session',
      nota: 'Prices are provisional and in US dollars (USD). Taxes depend on your country and are calculated at checkout. This local version charges nothing.',
    },
    testimonios: {
      etiqueta: 'What people say',
      titulo: 'Audiences that join in',
      aviso: "Sample testimonials: they don't come from real people yet.",
      ejemplo: '(sample)',
      comillaAbre: '“',
      comillaCierra: '”',
      lista: [
        {
          cita: "People join in from the first minute. And because it runs on my own network, I no longer depend on the venue's Wi-Fi.",
          quien: 'Carmen, corporate trainer',
        },
        {
          cita: "We did a clue hunt for my daughter's birthday. People still bring up the QR codes in the garden.",
          quien: 'Andrés, father of three',
        },
        {
          cita: 'We used scales and anonymous questions in our quarterly meeting. People who never say a word spoke up.',
          quien: 'Elena, HR manager',
        },
      ],
    },
    faq: {
      etiqueta: 'FAQ',
      titulo: 'What people usually ask',
      antesAyuda: "Can't find your question? Take a look at the ",
      enlaceAyuda: 'help center',
      despuesAyuda: '.',
      lista: [
        {
          pregunta: 'Does my audience have to install anything or sign up?',
          antes:
            "No. They join from the browser on their phone or laptop, with the 6-digit Velmot code, the link or the QR code. They pick a nickname, and that's it.",
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Does it really work without internet?',
          antes:
            "Yes. Velmot runs on your computer, and your audience joins the same Wi-Fi: the venue's, or a hotspot from your phone. That network doesn't need to reach the internet.",
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Where are the answers stored?',
          antes:
            'In a file on your computer. Nothing is sent to an outside server, and you can export the answers as CSV or delete them whenever you like. Read the ',
          enlace: 'privacy policy',
          href: '/legal/privacidad',
          despues: '.',
        },
        {
          pregunta: 'How many people can take\u00a0part?',
          antes:
            'That depends on your plan. Each session holds up to {gratis} with Free, {pro} with Pro and {equipo} with Team. The details are under ',
          enlace: 'Pricing',
          href: '/precios',
          despues: '.',
        },
        {
          pregunta: "What's the difference between a Challenge and a Talk?",
          antes:
            'A Challenge is a quiz: points for being right and being fast, a Scoreboard and a Podium. A Talk is an interactive presentation, with polls, word clouds and audience questions, and no points. You can also combine the two.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Can I try it before I sign up?',
          antes: 'Of course. Click ',
          enlace: 'Try the demo',
          href: '/presentar/demo-vupa',
          despues: ', open another tab or grab your phone and join with the code on the screen.',
        },
      ],
    },
    final: {
      titulo: 'Next time, let your audience do the talking',
      texto:
        'Create a free account, no card needed, or try the demo right now. Everything stays on your computer.',
    },
  },
  sala: {
    tipos: 'Activities',
    ejemplo:
      'Example of the activity “{actividad}” in {ambiente} style: what people answer on their phones shows up on the screen.',
    loQueVe: 'What the audience sees',
    elMovil: 'A phone in the audience',
    ambiente: {
      etiqueta: 'Style',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: 'Bright colors, points and confetti, for families, friends and classes.',
      textoPro: 'The same engine, calm and all about the data, for meetings, training and events.',
    },
    codigo: 'Code',
    respondido: '{n} of {total} have answered',
    correcta: 'Correct',
    palabras: '{n} different words · top word: “{palabra}” ({veces})',
    respuestas: '{n} answers',
    jugador: 'Lucy',
    modo: 'Classic',
    deTotal: '{i} of {n}',
    pts: '{n}\u00a0pts',
    escribeUna: 'Type a single word',
    palabra: 'Word 1',
    cuentanos: 'Tell us',
    escribeAqui: 'Type what you think',
    enviar: 'Send',
    enviada: 'Answer sent!',
    enviadaPro: 'Answer recorded',
    charla: 'Thanks! The big screen shows what everyone thinks.',
    conPuntos: 'That could be the one… Look at the big screen.',
    conPuntosPro: 'The result will be on the big screen.',
    acierto: 'Nailed it!',
    aciertoPro: 'Correct answer',
    apodos: ['Anna', 'Leo', 'Irene', 'Paul', 'Vera'],
    nube: {
      titulo: 'Word cloud',
      texto: 'Everyone sends a word, and the ones that come up most grow on the screen.',
      fiesta: {
        pregunta: 'Tonight in one word',
        rondas: ['laughter', 'dancing', 'laughter', 'games'],
        base: ['laughter', 'laughter', 'friends', 'music', 'pizza', 'dancing'],
      },
      pro: {
        pregunta: 'This quarter in one word',
        rondas: ['focus', 'data', 'focus', 'pace'],
        base: ['focus', 'focus', 'customers', 'team', 'growth', 'quality'],
      },
    },
    reto: {
      titulo: 'Challenge',
      texto: 'A question for points: the faster you get it right, the more you score.',
      fiesta: {
        pregunta: 'How many legs does a spider have?',
        opciones: ['Six', 'Eight', 'Ten', 'Twelve'],
      },
      pro: {
        pregunta: 'Which password is the strongest?',
        opciones: ['Password123', 'lamp-tea-river', 'January2026', 'qwerty'],
      },
    },
    votacion: {
      titulo: 'Poll',
      texto: 'Everyone picks an option, and the bars grow as the votes come in.',
      fiesta: {
        pregunta: 'Which superpower would you pick?',
        opciones: ['Flying', 'Being invisible', 'Stopping time'],
      },
      pro: {
        pregunta: 'What comes first this quarter?',
        opciones: ['New customers', 'Customer retention', 'Product quality'],
      },
    },
    muro: {
      titulo: 'Open answers',
      texto: 'Everyone writes what they think, and the notes fill up the wall.',
      fiesta: {
        pregunta: 'What does every trip need?',
        rondas: ['A good playlist', 'Snacks for the road', 'Time to get lost'],
        previas: ['A camera', 'Comfy shoes'],
      },
      pro: {
        pregunta: 'What is slowing us down today?',
        rondas: ['Too many meetings', 'Unclear priorities', 'Late decisions'],
        previas: ['Juggling five tools', 'Slow approvals'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: 'Page not found · Velmot',
      etiqueta: 'Error 404',
      titulo: 'This page got lost on the way',
      texto:
        'The link may have a typo, or the page is gone. Go back to the home page or check the help center.',
      inicio: 'Back to home',
      ayuda: 'Go to help',
    },
    fallo: {
      etiqueta: 'Something went wrong',
      titulo: "That didn't work",
      texto: "We couldn't load the page. Try again, and if it keeps happening, go back to the home page.",
      reintentar: 'Try again',
      inicio: 'Back to home',
    },
  },
  precios: {
    meta: {
      titulo: 'Pricing · Velmot',
      descripcion:
        "Velmot's Free, Pro, Team and Business plans. Provisional prices in US dollars; taxes depend on your country.",
    },
    etiqueta: 'Pricing',
    titulo: 'Start for free, upgrade when you need to',
    subtitulo: 'Your audience never pays and never signs up. These prices are **provisional**.',
    formaPago: 'Billing period',
    mensual: 'Monthly',
    anual: 'Yearly',
    descuentoAnual: '\u221220%',
    ahorroAnual: 'Pay yearly and save 20%.',
    ahorroMensual: 'Pay month by month and cancel whenever you like.',
    notaPrecios:
      'Prices are provisional and **in US dollars (USD)**. Taxes depend on your country and are calculated at checkout. This local version charges nothing.',
    recomendado: 'Recommended',
    tuPlan: 'Your plan',
    aMedida: 'Custom',
    porMes: '/ month',
    presupuesto: 'A quote that fits your organization.',
    paraSiempre: 'Free forever. No card needed.',
    alAno: '{precio} per year · provisional',
    facturadoMes: 'Billed monthly · provisional',
    botonEmpresa: "Let's talk",
    asuntoEmpresa: 'Velmot Business',
    irPanel: 'Go to my dashboard',
    empiezaGratis: 'Start for free',
    cambiarA: 'Switch to {plan}',
    elegir: 'Choose {plan}',
    planes: {
      gratis: {
        nombre: 'Free',
        lema: 'To try Velmot out, and for small sessions.',
        destacados: [
          'Up to 50 people per session',
          '5 presentations',
          'All question types',
          'Classic, Race and Tug of war',
          'Results as CSV',
        ],
      },
      pro: {
        nombre: 'Pro',
        lema: 'For trainers, teachers and anyone who presents often.',
        destacados: [
          'Up to 300 people per session',
          'Unlimited presentations',
          'All 11 game modes',
          'Your logo, colors and font',
          'PDF reports and comparisons',
          'Entry form for your audience',
        ],
      },
      equipo: {
        nombre: 'Team',
        lema: 'For training, HR and events teams.',
        destacados: [
          'Everything in Pro',
          'Up to 1,000 people per session',
          'Share and edit with 10 people',
          'Templates shared with your team',
          'Leagues across several sessions',
        ],
      },
      empresa: {
        nombre: 'Business',
        lema: 'For organizations with specific needs.',
        destacados: [
          'Everything in Team',
          'Installation on your own network, without internet',
          'Unlimited people, by arrangement',
          'Onboarding and training',
          'Invoice and contract',
        ],
      },
    },
    comparativa: {
      titulo: 'Compare the plans',
      leyenda: 'Limits and features of each plan',
      funcion: 'Feature',
      incluido: 'Included',
      noIncluido: 'Not included',
      aMedida: 'Custom',
      hasta: 'Up to {n}',
      sinLimite: 'Unlimited',
      modosTodos: 'All 11',
      modosBasicos: 'Classic, Race and Tug of war',
      filas: {
        personas: 'People per session',
        presentaciones: 'Saved presentations',
        tiposPregunta: 'All question types',
        modos: 'Game modes',
        csv: 'Results as CSV',
        local: 'Runs locally, without internet',
        marca: 'Your logo, colors and font',
        informes: 'PDF reports and comparisons',
        formulario: 'Entry form for your audience',
        sinMarca: "Remove “Made with Velmot” from your audience's phones",
        colaboradores: 'People who can edit with you',
        instalacion: 'Installation on your network, and onboarding',
      },
    },
    faqEtiqueta: 'Payments',
    faqTitulo: 'Questions about payments',
    faqMas: 'Anything else? Take a look at [plans and limits](/ayuda#planes).',
    faq: [
      {
        pregunta: 'Do you charge anything yet?',
        respuesta: [
          'No. This local version charges nothing: you can try every plan, because switching plans is only simulated. If the online version ever charges for anything, we will tell you first.',
        ],
      },
      {
        pregunta: 'Are these the final prices?',
        respuesta: [
          'Not yet: they are provisional and may change before launch. They are in US dollars, before tax. Taxes depend on your country and are calculated at checkout.',
        ],
      },
      {
        pregunta: "What happens if I go over my plan's limit?",
        respuesta: [
          'Velmot tells you before you start, for example when you create a sixth presentation on the Free plan or when the Room fills up. A session that is running is never cut off.',
        ],
      },
      {
        pregunta: 'Can I change plans or go back to Free?',
        respuesta: [
          "Yes, any time, from your account. You lose nothing and nothing gets locked. If you have more presentations than your new plan allows, you just can't create or copy any more.",
        ],
      },
      {
        pregunta: 'Do you have discounts for schools or nonprofits?',
        respuesta: [
          'We are working on them. Write to us at [{correo}](mailto:{correo}) and tell us about your school or nonprofit.',
        ],
      },
      {
        pregunta: 'Who is the Business plan for?',
        respuesta: [
          "It is for organizations that want Velmot on their own network, with onboarding, an invoice and a contract. The price depends on the size of your organization: write to us and we'll work it out together.",
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: 'Download Velmot for Mac and Windows · Velmot',
      descripcion:
        "Velmot's desktop app for Mac (Apple Silicon and Intel) and Windows. Everything included, and it works on your local network, without internet.",
    },
    etiqueta: 'Download',
    titulo: 'Velmot on your computer, without internet',
    subtitulo:
      "The desktop app comes with **everything included**: the website, the server and the database. Double-click and you're set. No internet, no terminal, nothing else to install.",
    ventajas: [
      {
        titulo: 'No internet',
        texto: 'It runs on your local network: people join from their phones over the same Wi-Fi.',
      },
      {
        titulo: 'Everything included',
        texto: 'No extra software to install, no terminal to open.',
      },
      {
        titulo: 'Your data, on your computer',
        texto: 'Accounts, presentations and results never leave it.',
      },
    ],
    descargasTitulo: 'Choose your version',
    version: 'Version {version}',
    recomendada: 'For your computer',
    detectadoMac:
      "It looks like you're on a Mac. We recommend the Apple Silicon version. Most Macs from 2020 or earlier have an Intel processor.",
    detectadoMacArm: 'Your Mac has Apple Silicon.',
    detectadoMacIntel: 'Your Mac has an Intel processor.',
    detectadoWindows: "You're on Windows.",
    detectadoOtro:
      'The desktop app is for Mac and Windows. On a phone there is nothing to install: your audience joins from the browser.',
    descargar: 'Download for {sistema}',
    archivo: 'File: {archivo}',
    noDisponible: 'Not available yet',
    avisoNoPublicado:
      "The installers aren't out yet: we are preparing the first version. Want to try it early? Write to us at [{correo}](mailto:{correo}).",
    sistemas: {
      macArm: {
        nombre: 'Mac with Apple Silicon',
        detalle: 'M1, M2, M3, M4… chips',
      },
      macIntel: {
        nombre: 'Mac with Intel',
        detalle: 'Macs with an Intel processor, mostly from 2020 or earlier',
      },
      windows: {
        nombre: 'Windows',
        detalle: '64-bit Windows 10 or 11',
      },
    },
    queMac:
      "Not sure which Mac you have? Open the Apple menu → **About This Mac**. If it says “Chip” and “Apple M…”, it's Apple Silicon. If it says “Processor” and “Intel”, it's Intel.",
    instalarTitulo: 'How to install it',
    mac: {
      titulo: 'On a Mac',
      pasos: [
        'Open the `.dmg` file you downloaded.',
        'Drag **Velmot** into the **Applications** folder.',
        'Open Velmot. The first time, macOS will block it: go to **System Settings → Privacy & Security** and click **Open Anyway**.',
        'When your Mac asks whether Velmot may accept incoming connections, click **Allow**.',
      ],
      nota: "Why? The app isn't signed with an Apple certificate yet. You only have to do this once.",
    },
    windows: {
      titulo: 'On Windows',
      pasos: [
        'Open the `.exe` file you downloaded.',
        'If you see “Windows protected your PC”, click **More info** and then **Run anyway**.',
        'Follow the steps in the installer. Velmot opens when it is done.',
        'When the firewall asks, check private networks and click **Allow access**.',
      ],
      nota: "Windows shows that warning because the app isn't signed with a code-signing certificate yet. You only see it once.",
    },
    conexionesTitulo: 'Allow incoming connections',
    conexionesTexto:
      "Your audience's phones connect to your computer over the local network. If you clicked “Deny” the first time, they can't get in until you change it in your system's firewall settings.",
    usarTitulo: 'When you open it',
    usarPasos: [
      'Velmot starts in the background and opens your dashboard, in Spanish for now. The first time, it asks you to create an account, which becomes the **administrator**.',
      'Create a presentation or try the demo, then click __Presentar__ (Present).',
      'People join with the QR code or with your address on the local network. To copy it, use the menu __Velmot → Copiar la dirección para el público__ (Copy the address for the audience).',
    ],
    requisitosTitulo: 'What you need',
    requisitos: [
      'A Mac with macOS 12 Monterey or later (Apple Silicon or Intel)',
      'A PC with 64-bit Windows 10 or 11',
      'About 400\u00a0MB of free space',
      'A Wi-Fi or local network you share with your audience, no internet needed',
    ],
    datosTitulo: 'Where your data lives',
    datosTexto:
      "Accounts, presentations and results are in the file `velmot.db`, in the app's data folder. To open it, use the menu __Velmot → Abrir la carpeta de datos__ (Open the data folder).",
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota:
      "Install a new version over the old one and your data stays. If anything fails, you'll find the log, `velmot.log`, in the same folder.",
    ayudaTitulo: 'Need a hand?',
    ayudaTexto: 'Take a look at the guides in [Help](/ayuda), or write to us at [{correo}](mailto:{correo}).',
    ayudaBoton: 'Go to help',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: 'Log in · Velmot',
        descripcion:
          "Log in to your Velmot account to create and present. You don't need an account to take part in a presentation.",
      },
      registro: {
        titulo: 'Sign up · Velmot',
        descripcion:
          'Create your free Velmot account. No card needed, and your presentations and results stay on your computer.',
      },
      recuperar: {
        titulo: 'Reset password · Velmot',
        descripcion: 'Get a link to create a new password for your Velmot account.',
      },
      restablecer: {
        titulo: 'New password · Velmot',
        descripcion: 'Create a new password for your Velmot account.',
      },
    },
    campos: {
      nombre: 'Your name',
      correo: 'Email',
      contrasena: 'Password',
      uso: 'What will you use it for?',
      terminos: 'Terms and privacy',
      nueva: 'New password',
      repetir: 'Repeat the password',
    },
    contrasena: {
      mostrar: 'Show',
      ocultar: 'Hide',
      sufijoBoton: ' password',
      requisitos: 'Password requirements',
      cumplido: ': met',
      pendiente: ': not met yet',
      minimo: 'At least 10 characters',
      mezcla: 'Mix letters with numbers or symbols (recommended)',
      distinta: "Doesn't contain your name or email",
      coinciden: 'Both passwords match',
    },
    resumen: {
      unCampo: 'Check 1 field',
      variosCampos: 'Check {n} fields',
      general: "We couldn't continue",
    },
    validacion: {
      nombreVacio: 'Tell us what to call you.',
      correoVacio: 'Enter your email.',
      correoCuentaVacio: 'Enter the email you signed up with.',
      correoIncompleto:
        'That email looks incomplete. Check that it has an @ and a domain, like name@example.com.',
      correoIncompletoCorto: 'That email looks incomplete. Check that it has an @ and a domain.',
      contrasenaVacia: 'Enter your password.',
      contrasenaCorta: 'Your password needs at least 10 characters.',
      contrasenaConDatos: "Choose a password that doesn't contain your name or email.",
      usoVacio: 'Pick an option. It helps us suggest templates.',
      terminos: 'To create your account, you need to accept the terms and the privacy policy.',
      repetirVacio: 'Enter the password again.',
      noCoinciden: "The passwords don't match. Enter them again.",
    },
    errores: {
      red: "We can't reach Velmot. Check that the computer running it is still on, then try again.",
      cuentasInactivas:
        "This copy of Velmot doesn't have accounts yet. Update it, or try the demo in the meantime.",
      credenciales: 'The email or the password is incorrect. Check both and try again.',
      demasiados_intentos: 'Too many attempts in a row. Wait 15 minutes or reset your password.',
      demasiadas_cuentas:
        'Many accounts have just been created from your network. You can create yours in {minutos}\u00A0min.',
      correo_en_uso: 'There is already an account with that email. Log in with it or reset your password.',
      datos_invalidos: "Something here isn't valid. Check it and try again.",
      token_invalido: "That link isn't valid or has expired. Ask for a new one.",
      no_autenticado: 'Log in to continue.',
      sin_permiso: "You don't have permission to do that.",
      solo_lectura: "This is read-only, so you can't change it.",
      limite_plan: "You've reached your plan's limit. You can change plans from your account.",
      generico: 'Something went wrong (error {estado}). Try again in a moment.',
    },
    planes: {
      gratis: 'Free',
      pro: 'Pro',
      equipo: 'Team',
      empresa: 'Business',
    },
    usos: {
      educacion: {
        nombre: 'Education',
        descripcion: 'Classes, review and tutoring',
      },
      empresa: {
        nombre: 'Business and training',
        descripcion: 'Workshops, meetings and in-house training',
      },
      eventos: {
        nombre: 'Events',
        descripcion: 'Conferences, talks and trade fairs',
      },
      familia: {
        nombre: 'Family and friends',
        descripcion: 'Birthdays, dinners and trips',
      },
      otro: {
        nombre: 'Something else',
        descripcion: "I'll figure it out as I go",
      },
    },
    nuevaPestana: ' (opens in a new tab)',
    entrar: {
      titulo: 'Welcome back',
      subtitulo: "Log in to create and present. You don't need an account to take part in a presentation.",
      sinCuenta: 'No account yet?',
      crearGratis: 'Sign up for free',
      olvidada: 'Forgot it?',
      recordar: 'Keep me logged in on this computer',
      enviar: 'Log in',
      enviando: 'Logging in…',
      fallo: "We couldn't log you in. Try again.",
    },
    registro: {
      titulo: 'Create your account',
      subtitulo: 'Free, no card needed. Your presentations and results are saved on this computer.',
      planElegido:
        'You chose the {plan} plan. Create your account first, then activate the plan. This local version charges nothing.',
      conCuenta: 'Already have an account?',
      entrar: 'Log in',
      recomendado: 'Recommended by {nombre}',
      usoAyuda: 'So we can suggest templates that fit. You can change it any time.',
      acepta: 'I have read and accept the {terminos} and the {privacidad}',
      terminos: 'terms of use',
      privacidad: 'privacy policy',
      enviar: 'Sign up',
      enviando: 'Creating your account…',
      nota: "We don't send advertising. Your account lives only on this computer.",
      fallo: "We couldn't create your account. Try again.",
      promo: {
        abrir: 'Have a promo code?',
        etiqueta: 'Promo code',
        ayuda: 'It gives you a discount when you move to a paid plan.',
        aplicar: 'Apply',
        aplicando: 'Checking…',
        quitar: 'Remove the code',
        valido: 'Code {codigo} applied: {descuento}% off for {meses} months when you move to a paid plan.',
        validoUnMes: 'Code {codigo} applied: {descuento}% off the first month when you move to a paid plan.',
        validoImporte:
          'Code {codigo} applied: {importe} off each payment in the first {meses} months when you move to a paid plan.',
        validoImporteUnPago:
          'Code {codigo} applied: {importe} off the first payment when you move to a paid plan.',
        vacio: 'Enter the code so we can check it.',
        errores: {
          promo_no_valida: 'Codes have 3 to 20 letters or numbers. Check what you typed.',
          promo_no_existe: "We can't find that code. Check that it's spelled right.",
          promo_pausada: 'That code is paused right now. Try it later or ask for another one.',
          promo_caducada: 'That code has expired.',
          promo_agotada: 'That code has reached its usage limit.',
          promo_propia: "You can't use your own promo code.",
          promo_ya_usada: "This account has already used a promo code. It's one per account.",
        },
      },
    },
    recuperar: {
      titulo: 'Reset your password',
      subtitulo: "Enter the email you signed up with and we'll get you a link to create a new password.",
      acordado: 'Remembered it?',
      entra: 'Log in',
      enviar: 'Get the link',
      enviando: 'Getting it ready…',
      fallo: "We couldn't get the link ready. Try again.",
      hechoTitulo: 'Your reset link',
      hechoSr: 'Link ready',
      hechoTexto: 'If {correo} has an account here, the link to create a new password is ready.',
      hechoLocal:
        'Velmot runs {local}, so it sends no emails and your link is right here. Open it on this computer. It expires soon and works only once.',
      enLocal: 'locally',
      crearNueva: 'Create new password',
      copiar: 'Copy the link',
      copiado: 'Copied',
      copiadoSr: 'Link copied',
      sinEnlace: "Don't see a link? Check that it's the email you signed up with and try again.",
      porCorreo:
        "You'll get it by email. Don't see it? Check your spam folder, and that it's the email you signed up with.",
      volver: 'Back to login',
    },
    restablecer: {
      titulo: 'Create a new password',
      subtitulo: "Choose one you don't use anywhere else.",
      noFunciona: 'Link not working?',
      pideOtro: 'Ask for a new one',
      enviar: 'Save password',
      enviando: 'Saving…',
      fallo: "We couldn't change your password.",
      caducado:
        'This link no longer works: it has expired or has been used. Ask for a new one under “Reset password”.',
      hechoTitulo: 'Password changed',
      hechoTexto: 'All set. You can now log in with your new password.',
      entrar: 'Log in',
    },
  },
  bienvenida: {
    meta: {
      titulo: 'Welcome · Velmot',
      descripcion: 'Three steps to get started with Velmot.',
    },
    pasos: [
      {
        titulo: 'What will you use it for?',
        consejo: "Just three steps and you're on your dashboard, which is in Spanish for now.",
      },
      {
        titulo: 'Choose how to start',
        consejo: 'A template saves you from the blank page.',
      },
      {
        titulo: 'Invite your team',
        consejo: 'Almost there. This step is optional.',
      },
    ],
    preparando: 'Getting things ready…',
    sinSesionTitulo: 'First, log in',
    sinSesionTexto: 'To make Velmot yours, we need to know who you are. Log in or create a free account.',
    entrar: 'Log in',
    crearCuenta: 'Sign up',
    progreso: 'Welcome progress',
    hecho: ' (done)',
    pasoN: 'Step {n}: {titulo}',
    pasoDe: 'Step {n} of {total}',
    tituloUso: '{nombre}, what will you use it for?',
    usoAyuda: 'So we can suggest templates that fit. You can change it any time.',
    usoVacio: 'Choose an option to continue. You can change it later.',
    plantillasAyuda: 'Choose a template to copy into your library, or start with a blank page.',
    cargandoPlantillas: 'Loading templates…',
    blanco: 'Start from scratch',
    blancoAyuda: 'Create your own from your dashboard.',
    reto: 'Challenge',
    charla: 'Talk',
    diapositiva: '{n} slide',
    diapositivas: '{n} slides',
    invitarTexto:
      'Your colleagues can use this link to create their own accounts here. After that, share each presentation with them using its __Compartir__ (Share) button. They need to be on the same network as you.',
    invitarTextoWeb:
      'With this link, your colleagues can create their account from anywhere. After that, share each presentation with them using its __Compartir__ (Share) button.',
    correosEtiqueta: 'Invite by email',
    correosAyuda: 'Type an address and press Enter or a comma. Up to {n} at a time.',
    correosPlaceholder: 'name@example.com',
    correosLista: 'Addresses you are about to invite',
    quitarCorreo: 'Remove {correo}',
    enviarInvitaciones: 'Send invitations',
    abrirCorreo: 'Open in my email app',
    enviando: 'Sending…',
    enviadaUna: 'Invitation sent.',
    enviadasVarias: '{n} invitations sent.',
    correoInvalido: "“{correo}” doesn't look like a valid email.",
    maxCorreos: 'You can invite up to {n} addresses at a time.',
    correosVacio: 'Enter at least one address.',
    falloInvitar: "We couldn't send the invitations. Copy the link and share it yourself.",
    oEnlace: 'Or share the link',
    compartir: 'Share',
    compartirTexto: "Create your account on Velmot and let's build presentations together.",
    mailtoAsunto: '{nombre} invited you to Velmot',
    mailtoCuerpo:
      "Hi!\n\nCreate your account on Velmot so we can build presentations together. Here's the link:\n\n{enlace}\n",
    copiar: 'Copy link',
    copiado: 'Link copied',
    compartirPlanes: 'Shared editing is included in the Pro and Team plans.',
    verPlanes: 'See plans',
    nuevaPestana: ' (opens in a new tab)',
    atras: 'Back',
    ahoraNo: 'Not now',
    continuar: 'Continue',
    irPanel: 'Go to my dashboard',
    preparandoPanel: 'Getting your dashboard ready…',
    falloTerminar: "We couldn't finish. Try again.",
    nombresPlantillas: {
      'plantilla-rompehielos': 'Meeting icebreaker',
      'plantilla-retro': 'Team retro',
      'plantilla-repaso': 'Review: geography of Europe',
      'plantilla-encuesta': 'Quick team survey',
      'plantilla-preguntas': 'Talk with audience questions',
      'plantilla-reunion-pro': 'Project meeting',
      'plantilla-viaje': 'A trip with friends',
      'plantilla-clase': 'Science class: the water cycle',
      'plantilla-formacion': 'Training: everyday cybersecurity',
      'plantilla-evento': 'Event: the audience takes the stage',
      'plantilla-inicio-curso': 'First day of the course',
      'plantilla-cierre-curso': 'Course wrap-up and feedback',
      'plantilla-cumpleanos': 'Birthday: how well do you know me?',
      'plantilla-busqueda-tesoro': 'Treasure hunt',
      'plantilla-caza-fotos': 'Team photo hunt',
    },
  },
  resultados: {
    meta: {
      titulo: 'Results · Velmot',
      descripcion: 'Shared results of a Velmot session, without personal data.',
    },
    tipos: {
      eleccion: 'Multiple choice',
      verdadero_falso: 'True or false',
      escribe: 'Type the answer',
      ordenar: 'Put in order',
      deslizador: 'Number',
      sondeo: 'Poll',
      nube: 'Word cloud',
      abierta: 'Open answer',
      escala: 'Scales',
      ranking: 'Ranking',
      reparte100: 'Split 100',
      cuadrante: '2×2 grid',
      preguntas: 'Audience Q&A',
      contenido: 'Content',
      dibujo: 'Drawing',
      pin: 'Pin on image',
      pizarra: 'Board',
      busqueda: 'Clue hunt',
      foto: 'Photo hunt',
    },
    puesto: 'Rank {n}',
    noExiste: "This link doesn't exist or has been withdrawn. Ask whoever shared it for a new one.",
    noExisteOInactivo:
      "This link doesn't exist or has been withdrawn, or this copy of Velmot doesn't share results yet. Ask whoever shared it for a new one.",
    fallo: "We couldn't load the results.",
    errorTitulo: "We can't find these results",
    irPortada: 'Go to the home page',
    cargando: 'Loading the results…',
    etiqueta: 'Shared results · read-only',
    reto: 'Challenge',
    charla: 'Talk',
    participante: 'participant',
    participantes: 'participants',
    participacion: 'participation',
    acierto: 'right answers',
    diapositivas: 'slides',
    sinRespuestas: 'This session has no answers to show.',
    diapositivaN: 'Slide {n} · {tipo}',
    sinTitulo: 'Untitled',
    aciertoN: ' · {pct} right',
    sinGrafico: "The chart for this kind of slide is only in the presenter's full report.",
    hechoCon: 'Made with',
    lema: 'Live quizzes and interactive presentations that people answer from their phones. The data never leaves the room.',
    conoce: 'Get to know Velmot',
  },
  graficos: {
    votos: { uno: '{n} vote', varios: '{n} votes' },
    respuestas: { uno: '{n} answer', varios: '{n} answers' },
    personas: { uno: '{n} person', varios: '{n} people' },
    palabras: { uno: '{n} different word', varios: '{n} different words' },
    veces: { uno: '{n} time', varios: '{n} times' },
    dibujos: { uno: '{n} drawing', varios: '{n} drawings' },
    pines: { uno: '{n} pin', varios: '{n} pins' },
    notas: { uno: '{n} note', varios: '{n} notes' },
    zonas: { uno: '{n} area', varios: '{n} areas' },
    pistas: { uno: '{n} clue', varios: '{n} clues' },
    verdadero: 'True',
    falso: 'False',
    formas: {
      luna: 'Moon',
      rayo: 'Lightning',
      gota: 'Drop',
      flor: 'Flower',
      estrella: 'Star',
      nube: 'Cloud',
    },
    opcion: 'Option {letra}:',
    correcta: 'Correct',
    noVale: 'Not accepted',
    resultados: 'Results: {votos}',
    porPersonas: '% of those who answered ({personas}; each could choose several)',
    agrupadas: 'Answers, grouped',
    nube: 'Word cloud',
    masRepetida: 'Most frequent: “{texto}” ({n})',
    correcto: 'Correct:',
    media: 'Average',
    mediaEs: 'Average:',
    enDiana: '{n} on target',
    ordenCorrecto: 'Correct order',
    ranking: "The audience's ranking",
    puestoPublico: 'The audience put it at no. {n}',
    puntos: '{n}\u00a0pts',
    puntosOrden: 'Each person gives {puntos} to what they put first and 0 to what they put last.',
    distribucion: 'Distribution: {notas}',
    delTotal: 'average · {parte} of the total',
    cuadricula: 'Grid: {x} across, {y} up',
    sinVotos: 'No votes',
    numero: 'No. {n}',
    dibujo: 'Drawing no. {n}',
    imagen: 'Image',
    imagenDe: 'Image for “{titulo}”.',
    dentro: '{parte} inside',
    fuera: '{parte} outside',
    sinPines: 'No pins yet.',
    zonaCorrecta: '{dentro} inside the correct area and {fuera} outside.',
    cuartos: 'By part of the image: top left {a}, top right {b}, bottom left {c} and bottom right {d}.',
    pizarra: 'Board “{titulo}”: {notas} in {zonas}',
    sinZona: 'No area',
    sinNotas: 'No notes.',
    halladas: '{n} of {total} clues found',
    clasificacion: 'Clue hunt ranking',
    puntosDeEquipo: 'Team points',
    pista: 'Clue {n}: {nombre}, found {veces}',
    verMas: 'Show more ({n})',
  },
  legal,
}
