const ayuda = {
  meta: {
    titulo: 'Aide · Velmot',
    descripcion:
      'De courts guides sur Velmot\u00a0: premiers pas, présenter, participer, modes de jeu, chasse aux indices, formules et confidentialité.',
  },
  etiqueta: 'Aide',
  titulo: 'On peut t’aider\u202f?',
  buscar: 'Chercher dans l’aide',
  buscarPista: 'Chercher\u00a0: QR, équipes, supprimer…',
  encontrado: '{n} article trouvé',
  encontrados: '{n} articles trouvés',
  sinResultados: 'Aucun article ne correspond à «\u00a0{q}\u00a0».',
  sinResultadosPista: 'Essaie un autre mot ou écris-nous à [{correo}](mailto:{correo}).',
  indice: 'Articles d’aide',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Premiers pas avec Velmot',
      resumen: 'Ton compte, ton premier modèle et ta première présentation.',
      claves: 'compte inscription première présentation modèle créer éditeur diapositive défi échange',
      contenido: [
        {
          ol: [
            '[Commence gratuitement](/registro)\u00a0: ton compte reste sur cet ordinateur et nulle part ailleurs.',
            'Dans ton tableau de bord, clique sur __Nueva__ (Nouvelle) et choisis __Reto__ (Défi) ou __Charla__ (Échange). Pour ne pas partir de zéro, regarde dans __Plantillas__ (Modèles). Le tableau de bord, l’éditeur et le grand écran sont en espagnol pour l’instant.',
            'Ajoute des diapositives\u00a0: du contenu, des questions d’Échange (sondages, nuages de mots, échelles…) ou des questions de Défi, qui rapportent des points.',
            'Tout s’enregistre pendant que tu écris. Quand c’est prêt, clique sur __Presentar__ (Présenter).',
          ],
        },
        {
          p: 'Pas beaucoup de temps\u202f? [Essayer la démo](/presentar/demo-vupa)\u00a0: un Défi tout prêt qui te montre l’essentiel en deux minutes.',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: 'L’application de bureau',
      resumen: 'Installe Velmot sur ton Mac ou ton PC Windows et utilise-le sans internet.',
      claves:
        'télécharger installer application bureau mac windows apple silicon intel dmg exe sans internet hors-ligne ordinateur',
      contenido: [
        {
          ul: [
            'L’application contient **tout ce qu’il faut**\u00a0: pas d’internet, pas de terminal, rien d’autre à installer.',
            'Il y a trois versions\u00a0: Mac avec Apple Silicon, Mac avec Intel et Windows 64 bits.',
            'Au premier lancement, ton ordinateur demande si l’application peut accepter les connexions entrantes. Clique sur **Autoriser**, sinon les téléphones ne pourront pas entrer.',
          ],
        },
        {
          p: 'Les fichiers et les étapes t’attendent sur [Télécharger Velmot](/descarga).',
        },
      ],
    },
    {
      id: 'presentar',
      titulo: 'Présenter en direct',
      resumen: 'Ouvre la Salle sur le grand écran et avance avec le clavier ou ton téléphone.',
      claves: 'projecteur écran salle qr code clavier télécommande suivant révéler classement podium',
      contenido: [
        {
          ol: [
            'Branche ton ordinateur au projecteur et clique sur __Presentar__ (Présenter). La **Salle** s’ouvre avec son code et son QR code.',
            'Quand tout le monde est là, lance-toi\u00a0: [[→]] ou [[Espace]] pour avancer, [[←]] pour reculer, [[R]] pour révéler la réponse.',
            'Dans un Défi, le **Classement** s’affiche entre les questions et le **Podium** à la fin.',
            'Ensuite, le rapport t’attend dans __Historial__ (Historique)\u00a0: en CSV, en PDF et avec un lien pour partager les résultats.',
          ],
        },
        {
          p: 'Astuce\u00a0: ouvre ta présentation 10 minutes avant et entre avec ton propre téléphone, pour vérifier que le réseau suit.',
        },
      ],
    },
    {
      id: 'unirse',
      titulo: 'Entrer avec un téléphone',
      resumen: 'Avec le code à 6 chiffres, le QR code ou le lien. Sans compte.',
      claves:
        'participant public code pin qr lien pseudo impossible d’entrer wifi réseau téléphone ordinateur connexion',
      contenido: [
        {
          ul: [
            'Scanne le QR code affiché à l’écran, ou ouvre [Rejoindre](/unirse) et tape les 6 chiffres du code.',
            'Choisis un pseudo et attends le début dans la Salle.',
          ],
        },
        {
          p: '**La page ne s’ouvre pas\u202f?** Le téléphone doit être sur **le même wifi** que l’ordinateur qui présente. S’il résiste, coupe les données mobiles et scanne de nouveau le QR code.',
        },
      ],
    },
    {
      id: 'modos',
      titulo: 'Modes de jeu',
      resumen: 'Onze façons de jouer un Défi\u00a0: en solo, en équipe ou «\u00a0À ton rythme\u00a0».',
      claves: 'modes jeu équipes à ton rythme',
      contenido: [
        {
          p: 'Le mode se choisit au lancement d’un Défi. La formule Gratuit comprend Classique, Course et Tir à la corde.',
        },
        {
          modos: true,
        },
        {
          p: '__A tu ritmo__ (À ton rythme)\u00a0: chacun avance seul jusqu’à la date limite. Parfait pour réviser, ou pour une formation sans horaire fixe. Tout le monde doit être sur le même réseau que ton ordinateur.',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: 'La chasse aux indices avec QR codes',
      resumen: 'Imprime les cartes, cache-les, et chaque équipe scanne ce qu’elle trouve.',
      claves:
        'chasse indices trésor qr imprimer cartes cacher scanner anniversaire colonie team-building piège jeu',
      contenido: [
        {
          ol: [
            'Dans un Défi, ajoute une diapositive __Búsqueda de pistas__ (Chasse aux indices).',
            'Crée jusqu’à 30 indices. Chacun a un nom pour sa carte, un texte qui se dévoile quand on le trouve (il peut mener au suivant), ses points et, si tu veux, une question pour le gagner. Avec __Es una trampa__ (C’est un piège), l’indice fait perdre des points.',
            'Active __Encontrarlas en orden__ (Les trouver dans l’ordre) si l’ordre compte.',
            'Clique sur __Imprimir hoja de QR__ (Imprimer la feuille de QR), découpe les cartes et cache-les. Les codes ne changent pas quand tu modifies la diapositive\u00a0: une seule impression suffit.',
            'Le jour venu, ouvre la Salle. Quand la chasse commence, tout le monde part chercher et scanne les cartes avec l’appareil photo du téléphone.',
          ],
        },
        {
          p: '**Avant de commencer\u00a0:** vérifie que le wifi arrive jusqu’à chaque cachette (jardin, couloirs…). Sans réseau, le téléphone ne peut pas valider l’indice.',
        },
      ],
    },
    {
      id: 'gps',
      titulo: 'Boussole chaud/froid (GPS)',
      resumen: 'En plein air, une flèche mène à chaque indice. Il faut une page sécurisée.',
      claves: 'gps position boussole chaud froid extérieur parc https certificat autorisations iphone',
      contenido: [
        {
          ol: [
            'Sur la diapositive de la chasse, active __Brújula frío/caliente__ (Boussole chaud/froid).',
            'À chaque cachette, clique sur __Usar mi ubicación actual__ (Utiliser ma position actuelle) ou tape les coordonnées.',
            'Règle __Radio__ (Rayon). Nous conseillons 15\u00a0à\u00a025\u00a0m, car dehors le GPS d’un téléphone se trompe facilement de 5 à 15\u00a0m.',
            'Pendant la partie, chaque téléphone affiche une flèche et un thermomètre, de froid à brûlant. Mais il faut toujours scanner le QR code pour valider l’indice.',
          ],
        },
        {
          p: '**Important\u00a0:** les téléphones ne donnent leur position qu’aux pages sécurisées (HTTPS). Dans la version locale par wifi (`http://192.168…`), la boussole ne fonctionne donc pas, sauf si tu installes un certificat reconnu par tous les téléphones. À l’intérieur, les QR codes suffisent.',
        },
        {
          p: '**Avec des mineurs\u00a0:** la position n’est utilisée que sur le téléphone et n’est jamais enregistrée. Délimite une zone sûre, avec des adultes, loin des voitures et de l’eau, et préviens les familles.',
        },
      ],
    },
    {
      id: 'planes',
      titulo: 'Formules et limites',
      resumen: 'Ce que comprend chaque formule, et jusqu’où elle va.',
      claves:
        'prix tarifs formule gratuit pro équipe entreprise limite payer facturation facture taxes dollars usd annuel mensuel',
      contenido: [
        {
          p: 'La formule Gratuit te donne 5 présentations et 50 personnes par session. Pro, Équipe et Entreprise repoussent ces limites et ajoutent les 11 modes de jeu, ta marque, des rapports avancés et l’édition à plusieurs. Tous les détails sont dans les [Tarifs](/precios).',
        },
        {
          p: '**Dans cette version locale, rien n’est facturé.** Changer de formule est une simulation. Les prix sont provisoires et en dollars américains, et les taxes de ton pays se calculent au moment de payer.',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: 'Confidentialité et données',
      resumen: 'Où tout est enregistré, comment l’exporter et comment le supprimer.',
      claves: 'confidentialité données rgpd supprimer exporter cookies anonyme mineurs sécurité local cloud',
      contenido: [
        {
          ul: [
            'Tout est enregistré sur l’ordinateur qui fait tourner Velmot. Rien ne part dans un cloud.',
            'Le public entre sans compte, avec un pseudo. Avec __Modo seguro__ (Mode sécurisé), c’est Velmot qui invente les pseudos.',
            'Sur la page de ton compte, __Exportar mis datos__ (Exporter mes données) télécharge un fichier avec tes données, et __Borrar mi cuenta__ (Supprimer mon compte) supprime le compte entier.',
            'Les liens publics de résultats ne montrent aucun nom, et tu peux les retirer quand tu veux.',
          ],
        },
        {
          p: 'Pour tout savoir, lis notre [politique de confidentialité](/legal/privacidad) et celle des [cookies](/legal/cookies).',
        },
      ],
    },
  ],
  modos: {
    clasico: {
      nombre: 'Classique',
      descripcion: 'Des points pour les bonnes réponses et pour la rapidité, un classement et un podium.',
    },
    carrera: {
      nombre: 'Course',
      descripcion: 'Chaque bonne réponse te fait avancer sur la piste. Le premier à l’arrivée gagne.',
    },
    supervivencia: {
      nombre: 'Survie',
      descripcion: 'Une mauvaise réponse et tu passes spectateur. Le dernier en jeu gagne.',
    },
    tira_afloja: {
      nombre: 'Tir à la corde',
      descripcion: 'Deux équipes, une corde. Chaque bonne réponse la tire de ton côté.',
    },
    duelos: {
      nombre: 'Duels',
      descripcion: '1 contre 1, par élimination. La première bonne réponse gagne le duel.',
    },
    conquista: {
      nombre: 'Conquête',
      descripcion: 'Chaque bonne réponse prend une case de la carte, ou la vole à l’adversaire.',
    },
    pulsador: {
      nombre: 'Buzzer',
      descripcion: 'Le premier qui appuie répond. S’il se trompe, la question passe aux autres.',
    },
    mas_cercano: {
      nombre: 'Le plus proche',
      descripcion: 'La réponse est un nombre. Celui qui s’en approche le plus gagne.',
    },
    apuesta: {
      nombre: 'Pari',
      descripcion: 'Avant chaque question, tu mises une partie de tes points.',
    },
    torre: {
      nombre: 'Tour',
      descripcion: 'Chaque bonne réponse ajoute un bloc. Une seule erreur et la tour s’écroule.',
    },
    dibuja_vota: {
      nombre: 'Dessine et vote',
      descripcion: 'On dessine sur son téléphone, et le public vote pour le meilleur dessin.',
    },
  },
  contactoTitulo: 'Tu n’as pas trouvé ta réponse\u202f?',
  contactoTexto: 'Écris-nous\u00a0: c’est une vraie personne qui te répondra.',
  contactoBoton: 'Écrire à {correo}',
}

/**
 * The four documents share their keys with nombres, so a renamed document needs its label renamed
 * too. In bloques a plain string is a paragraph and an object with lista is a list; order matters,
 * because some paragraphs end in a colon that introduces the next list. Section ids are unique
 * only within one document: objeto, uso and ley occur in both terminos and aviso. In cookies,
 * tabla holds the column headings and filas the rows, whose duration field is dura while its
 * heading is duracion. The minimum age of 14 is written in both terminos and privacidad, so change
 * the two together.
 */
const legal = {
  borrador: {
    titulo: 'Ce texte est un projet en attente de relecture juridique.',
    texto:
      'C’est un exemple adapté à la version locale de Velmot. Il n’est pas définitif et ne remplace pas un conseil professionnel.',
  },
  avisoTraduccion: {
    texto: 'Cette traduction est donnée à titre indicatif. La version qui fait foi est la {enlace}.',
    enlace: 'version espagnole',
  },
  actualizado: 'Dernière mise à jour\u00a0: {fecha}',
  indice: 'Sommaire',
  enEstaPagina: 'Sur cette page',
  otros: 'Autres textes légaux',
  nombres: {
    privacidad: 'Confidentialité',
    terminos: 'Conditions',
    cookies: 'Cookies',
    aviso: 'Mentions légales',
  },
  terminos: {
    meta: {
      titulo: 'Conditions d’utilisation · Velmot',
      descripcion:
        'Les règles pour utiliser Velmot\u00a0: ce que tu peux attendre de l’outil et ce que nous attendons de toi.',
    },
    titulo: 'Conditions d’utilisation',
    resumen:
      'Les règles pour utiliser Velmot\u00a0: ce que tu peux attendre de l’outil et ce que nous attendons de toi.',
    secciones: [
      {
        id: 'objeto',
        titulo: 'Objet',
        bloques: [
          'Velmot est un outil de présentations interactives et de quiz en direct\u00a0: tu projettes, et le public répond depuis ses propres appareils. Ces conditions s’appliquent à la version locale, qui fonctionne sur ton ordinateur.',
        ],
      },
      {
        id: 'cuenta',
        titulo: 'Ton compte',
        bloques: [
          {
            lista: [
              'Pour créer un compte, il faut avoir au moins 14 ans et une adresse e-mail valide.',
              'Tu es responsable de ton mot de passe et de tout ce qui se fait avec ton compte.',
              'Le public n’a pas besoin de compte.',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: 'Règles d’utilisation',
        bloques: [
          'Utilise Velmot avec respect et dans le cadre de la loi. Il est notamment interdit\u00a0:',
          {
            lista: [
              'De montrer des contenus illégaux, haineux ou qui portent atteinte aux droits d’autrui.',
              'De demander au public, sans base légale, des données sensibles (santé, religion…) ou dont tu n’as pas besoin.',
              'D’essayer d’accéder aux comptes, aux sessions ou aux données d’autres personnes, ou de perturber le fonctionnement de Velmot.',
            ],
          },
          'La modération d’une session revient à la personne qui présente. Les filtres et les outils de modération de Velmot sont là pour l’aider.',
        ],
      },
      {
        id: 'tu-contenido',
        titulo: 'Tes contenus',
        bloques: [
          'Tes présentations, tes questions, tes images et tes résultats t’appartiennent. Nous les utilisons seulement pour faire fonctionner Velmot. Tu dois détenir les droits sur les images et les textes que tu ajoutes.',
        ],
      },
      {
        id: 'planes',
        titulo: 'Offres et prix',
        bloques: [
          'Les offres et les prix de la page [Tarifs](/precios) sont provisoires, en dollars américains (USD) et hors taxes. Celles-ci dépendent du pays et se calculent au moment de payer. **Dans cette version locale, rien n’est facturé\u00a0: changer d’offre est une simulation.** S’il y a un jour de vrais paiements, nous annoncerons d’abord les conditions et il faudra que tu les acceptes expressément.',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: 'Disponibilité',
        bloques: [
          'Velmot fonctionne sur l’ordinateur où il est installé\u00a0: sa disponibilité dépend donc de cette machine et du réseau de la salle. Nous te conseillons de faire des sauvegardes et de tester la connexion avant chaque session importante.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Propriété intellectuelle',
        bloques: [
          'Les droits sur la marque, le logo, le design, les sons et le logiciel de Velmot appartiennent à son éditeur. Tu peux les utiliser dans l’outil, mais pas les copier ni les distribuer séparément.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilité',
        bloques: [
          'Velmot est fourni tel quel et se trouve en phase de test. Dans les limites permises par la loi, nous ne répondons ni des dommages indirects ni des données perdues à cause d’une panne de l’ordinateur qui le fait tourner.',
        ],
      },
      {
        id: 'baja',
        titulo: 'Fermeture du compte',
        bloques: [
          'Tu peux supprimer ton compte toi-même, à tout moment, sur la page de ton compte. Nous pouvons suspendre l’accès en cas de non-respect de ces conditions.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Droit applicable et contact',
        bloques: [
          'Ces conditions sont soumises au droit espagnol. Pour toute question, écris à {correo}. Les consommatrices et les consommateurs gardent les droits que leur accorde la loi de leur lieu de résidence.',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: 'Confidentialité · Velmot',
      descripcion:
        'Comment Velmot traite les données des personnes qui présentent et de celles qui participent.',
    },
    titulo: 'Politique de confidentialité',
    resumen:
      'Comment Velmot traite les données des personnes qui présentent et de celles qui participent. C’est court et clair, car presque tout reste sur ton ordinateur.',
    secciones: [
      {
        id: 'resumen',
        titulo: 'L’essentiel',
        bloques: [
          {
            lista: [
              'Velmot fonctionne **sur ton ordinateur et sur ton réseau local**. Les données sont enregistrées dans un fichier de cet ordinateur, pas dans un cloud.',
              'Le public répond **sans compte**, avec un simple pseudo de son choix.',
              'Nous ne vendons pas de données, nous n’affichons pas de publicité et nous n’utilisons aucun outil de pistage.',
              'Tu peux exporter ou supprimer ton compte et tes présentations à tout moment.',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: 'Qui est responsable des données',
        bloques: [
          '**Pour ton compte\u00a0:** l’éditeur de Velmot, dont les coordonnées restent à compléter (nom, adresse et, s’il existe, numéro IDE). Contact\u00a0: {correo}.',
          '**Pour les données de ton public\u00a0:** toi, en tant que personne ou organisation qui crée et présente la session. Velmot n’est que l’outil. Si tu actives le formulaire d’entrée (pour demander la classe ou le service, par exemple), c’est toi qui décides de ce que tu demandes et pourquoi, et tu dois en informer les participants.',
        ],
      },
      {
        id: 'datos',
        titulo: 'Les données que nous traitons',
        bloques: [
          {
            lista: [
              '**Compte\u00a0:** nom, adresse e-mail, mot de passe (enregistré grâce à un algorithme de dérivation de clé, jamais en clair), l’usage que tu prévois et ton offre.',
              '**Contenus\u00a0:** tes présentations, tes modèles et les images que tu ajoutes.',
              '**Sessions\u00a0:** le pseudo et l’avatar de chaque participant, ses réponses, ses points et, si tu l’actives, les champs du formulaire d’entrée.',
              '**Position\u00a0:** seulement pendant une chasse aux indices avec boussole. Le téléphone s’en sert pour dessiner la flèche. Elle n’est ni envoyée ni enregistrée.',
              '**Données techniques\u00a0:** un cookie de session pour que tu restes connecté·e. Lis la [politique de cookies](/legal/cookies).',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: 'Pourquoi, et sur quelle base légale',
        bloques: [
          {
            lista: [
              'Donner accès à ton compte et enregistrer tes présentations\u00a0: exécution du contrat, art.\u00a06.1.b RGPD.',
              'Afficher les résultats, le Classement, le Podium et les rapports de chaque session\u00a0: exécution du contrat et, pour le public, intérêt légitime de la personne qui organise la session, art.\u00a06.1.f RGPD.',
              'Protéger les comptes en limitant les tentatives de connexion\u00a0: intérêt légitime de sécurité.',
              'Proposer des modèles adaptés à l’usage que tu as indiqué\u00a0: exécution du contrat. Nous n’établissons aucun profil commercial.',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: 'Où elles sont et qui peut les voir',
        bloques: [
          'Dans une base de données locale, sur l’ordinateur qui fait tourner Velmot. Les téléphones du public joignent cet ordinateur par le réseau de la salle. Nous ne transmettons aucune donnée à des tiers, et aucune ne quitte la Suisse ou l’Espace économique européen.',
          'Les personnes qui utilisent cet ordinateur et celles avec qui tu partages une présentation sur la même installation y ont accès. Un lien public montre des résultats regroupés, sans données personnelles, à toute personne qui l’a. Tu peux le retirer à tout moment.',
        ],
      },
      {
        id: 'conservacion',
        titulo: 'Combien de temps nous les gardons',
        bloques: [
          'Tant que ton compte existe. Tu peux supprimer des sessions de l’historique à tout moment, et supprimer ton compte efface ses présentations et ses sessions. Les sauvegardes de l’ordinateur relèvent de la personne qui l’administre.',
        ],
      },
      {
        id: 'derechos',
        titulo: 'Tes droits',
        bloques: [
          'Tu as un droit d’accès, de rectification, d’effacement, d’opposition, de limitation du traitement et de portabilité. Voici comment les exercer (la page de ton compte est en espagnol pour l’instant)\u00a0:',
          {
            lista: [
              '**Accès et portabilité\u00a0:** sur la page de ton compte, __Exportar mis datos__ (Exporter mes données) télécharge un fichier avec ton compte et tes présentations.',
              '**Rectification\u00a0:** ton nom et tes informations se changent dans ton compte.',
              '**Effacement\u00a0:** sur la page de ton compte, __Borrar mi cuenta__ (Supprimer mon compte) efface tout de cette installation.',
              'Pour toute autre demande, écris à {correo}.',
            ],
          },
          'Tu peux aussi déposer une plainte auprès du Préposé fédéral suisse à la protection des données et à la transparence (PFPDT, www.edoeb.admin.ch). Si tu vis dans l’Union européenne, tu peux également t’adresser à l’autorité de protection des données de ton pays.',
        ],
      },
      {
        id: 'menores',
        titulo: 'Mineurs',
        bloques: [
          'Il faut avoir au moins 14 ans pour créer un compte. Dans le public, on participe sans compte, sous un pseudo. Si tu présentes devant des mineurs, nous te conseillons d’activer __Modo seguro__ (Mode sécurisé) pour que Velmot invente les pseudos, de ne demander aucune donnée personnelle dans le formulaire d’entrée et de prévenir les familles avant une chasse aux indices qui utilise la position.',
        ],
      },
      {
        id: 'seguridad',
        titulo: 'Sécurité',
        bloques: [
          'Les mots de passe ne sont jamais enregistrés en clair, le cookie de session est protégé et illisible pour les scripts du navigateur, les tentatives de connexion sont limitées, et les solutions d’un Défi n’arrivent jamais sur les téléphones à l’avance. De ton côté, protège par un mot de passe l’ordinateur qui fait tourner Velmot et utilise un réseau de confiance.',
        ],
      },
      {
        id: 'cambios',
        titulo: 'Modifications',
        bloques: ['En cas de changement important, nous te préviendrons dans Velmot avant qu’il s’applique.'],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookies · Velmot',
      descripcion: 'Ce que Velmot garde dans ton navigateur et pourquoi\u00a0: seulement l’essentiel.',
    },
    titulo: 'Politique de cookies',
    resumen: 'Ce que Velmot garde dans ton navigateur et pourquoi. En bref\u00a0: seulement l’essentiel.',
    secciones: [
      {
        id: 'que',
        titulo: 'Ce que nous utilisons',
        bloques: [
          'Nous utilisons **uniquement des cookies et du stockage techniques**, indispensables au fonctionnement de Velmot. Il n’y a pas de cookies publicitaires ou d’analyse, ni de cookies de tiers.',
        ],
      },
      {
        id: 'consentimiento',
        titulo: 'Pourquoi ne te demandons-nous pas ton accord\u202f?',
        bloques: [
          'Les cookies strictement nécessaires à un service que tu as demandé sont dispensés de consentement, selon l’art.\u00a022.2 de la LSSI espagnole. C’est pourquoi tu vois seulement un avis. Si nous ajoutons un jour d’autres cookies, nous te demanderons ton accord avant, et refuser sera aussi simple qu’accepter.',
        ],
      },
      {
        id: 'borrar',
        titulo: 'Comment les supprimer',
        bloques: [
          'Dans les réglages de ton navigateur, rubrique confidentialité ou données de sites. Si tu supprimes `vupa_sesion`, il faudra te reconnecter.',
        ],
      },
    ],
    tabla: {
      etiqueta: 'Tableau des cookies',
      nombre: 'Nom',
      tipo: 'Type',
      para: 'À quoi ça sert',
      duracion: 'Durée',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: 'Cookie technique',
        para: 'Garder ta session ouverte.',
        dura: '12 heures, ou 30 jours si tu coches «\u00a0Rester connecté·e\u00a0» ou si tu viens de créer ton compte',
      },
      {
        nombre: 'orvane_idioma',
        tipo: 'Cookie technique',
        para: 'Retenir la langue que tu as choisie pour le site.',
        dura: '1 an',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: 'Stockage local',
        para: 'Retenir que tu as lu l’avis sur les cookies.',
        dura: 'Jusqu’à ce que tu effaces les données du navigateur',
      },
      {
        nombre: 'vupa_ref',
        tipo: 'Stockage local',
        para: 'Seulement si tu as suivi le lien d’un vendeur\u00a0: retenir qui t’a recommandé Velmot, pour lui attribuer le compte que tu créerais ensuite.',
        dura: '60 jours',
      },
      {
        nombre: 'Préférences',
        tipo: 'Stockage local',
        para: 'Texte agrandi, contraste élevé, animations réduites, langue et son.',
        dura: 'Jusqu’à ce que tu effaces les données du navigateur',
      },
      {
        nombre: 'Partie en cours',
        tipo: 'Stockage local',
        para: 'Revenir dans ta partie si la page se recharge sur le téléphone.',
        dura: 'Jusqu’à la fin de la session',
      },
      {
        nombre: 'vupa_conocido',
        tipo: 'Cookie technique',
        para: 'Te connecter depuis ce navigateur, même si quelqu’un d’autre sur ton réseau essaie beaucoup de mots de passe.',
        dura: '1 an',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: 'Mentions légales · Velmot',
      descripcion: 'Les coordonnées de l’éditeur et les conditions d’utilisation du site de Velmot.',
    },
    titulo: 'Mentions légales',
    resumen: 'Qui est derrière Velmot et à quelles conditions tu peux utiliser ce site.',
    secciones: [
      {
        id: 'titular',
        titulo: 'Éditeur',
        bloques: [
          'L’éditeur de ce site et de Velmot est\u00a0:',
          {
            lista: [
              '**Éditeur\u00a0:** [à compléter\u00a0: nom complet ou raison sociale]',
              '**Adresse\u00a0:** [à compléter\u00a0: adresse postale en Suisse]',
              '**IDE\u00a0:** [à compléter\u00a0: CHE-…, s’il existe]',
              '**E-mail\u00a0:** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: 'À quoi sert ce site',
        bloques: [
          'Ce site présente Velmot, un outil de présentations interactives et de quiz en direct. Il informe sur les offres, le téléchargement et l’utilisation, et permet de créer un compte et de se connecter.',
          'L’utilisation de Velmot est régie par les [conditions d’utilisation](/legal/terminos), les données personnelles par la [politique de confidentialité](/legal/privacidad) et les cookies par la [politique de cookies](/legal/cookies).',
        ],
      },
      {
        id: 'uso',
        titulo: 'Utilisation du site',
        bloques: [
          'L’accès est libre, gratuit et sans inscription. En échange, tu t’engages à utiliser le site dans le respect de la loi, sans nuire à son fonctionnement ni aux droits d’autrui.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Propriété intellectuelle',
        bloques: [
          'La marque, le logo, le design, les textes, les images, les sons et le logiciel de ce site appartiennent à son éditeur ou sont utilisés avec autorisation. Toute reproduction, distribution ou transformation demande une autorisation expresse, sauf pour un usage personnel et privé.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilité et liens',
        bloques: [
          'Nous veillons à l’exactitude des informations, mais des erreurs ou des oublis restent possibles. L’éditeur ne répond ni des dommages liés à leur utilisation, ni des interruptions qui ne dépendent pas de lui.',
          'Les liens vers d’autres sites sont donnés à titre de simple référence. Nous ne contrôlons pas leur contenu et n’en sommes pas responsables.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Droit applicable et tribunaux',
        bloques: [
          'Ces mentions légales sont soumises au droit espagnol. Les tribunaux compétents sont ceux du domicile de la consommatrice ou du consommateur et, dans les autres cas, ceux du domicile de l’éditeur, sauf si la loi en dispose autrement.',
        ],
      },
    ],
  },
}

export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · Présente, questionne et joue en direct',
      descripcion:
        'Des présentations interactives et des quiz en direct auxquels ton public répond depuis son téléphone.',
    },
    saltar: 'Aller au contenu',
    idioma: 'Langue',
    cabecera: {
      inicio: 'Velmot, aller à l’accueil',
      navPrincipal: 'Principal',
      navMovil: 'Principal (mobile)',
      menu: 'Menu',
      funciones: 'Fonctionnalités',
      descarga: 'Télécharger',
      precios: 'Tarifs',
      ayuda: 'Aide',
    },
    acciones: {
      entrar: 'Connexion',
      empiezaGratis: 'Commencer gratuitement',
      empiezaCorto: 'Commencer',
      irPanel: 'Mon tableau de bord',
      probarDemo: 'Essayer la démo',
      verPrecios: 'Voir les tarifs',
    },
    pie: {
      descripcion:
        'Des présentations interactives où le public répond depuis son téléphone, et des quiz en direct. Sur ton propre réseau, pour que les données ne quittent jamais la salle.',
      producto: 'Produit',
      ayuda: 'Aide',
      legal: 'Informations légales',
      funciones: 'Fonctionnalités',
      precios: 'Tarifs',
      demo: 'Essayer la démo',
      unirse: 'Rejoindre avec un code',
      descarga: 'Télécharger l’application',
      centroAyuda: 'Centre d’aide',
      primerosPasos: 'Premiers pas',
      contacto: 'Contact',
      aviso: 'Mentions légales',
      privacidad: 'Confidentialité',
      terminos: 'Conditions',
      cookies: 'Cookies',
      derechos: '© {anio} Velmot · Version locale en test',
      dudas: 'Une question\u202f? Écris-nous à',
    },
    cookies: {
      region: 'Avis sur les cookies',
      antes: 'Nous utilisons seulement des ',
      destacado: 'cookies techniques',
      despues: ' pour garder ta session ouverte. Ni publicité, ni pistage.',
      corto: 'Cookies techniques seulement. Aucun pistage.',
      masInfo: 'En savoir plus',
      entendido: 'Compris',
    },
    unirse: {
      etiqueta: 'Tu as un code\u202f?',
      placeholder: '123 456',
      boton: 'Rejoindre',
      ayuda: 'Ce sont les 6 chiffres affichés à l’écran. Pas besoin de compte.',
      errorCifras: 'Le Code Velmot a 6 chiffres. Vérifie-le à l’écran ou scanne le QR code.',
      errorNoExiste: 'Ce code n’existe pas. Vérifie les 6 chiffres ou demande le QR code.',
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · Présentations interactives et quiz en direct',
      descripcion:
        'Présente, questionne, joue\u00a0: ton public répond depuis son téléphone avec un code ou un QR code, sans inscription. Tout fonctionne sur ton réseau local et les données ne quittent pas la salle.',
    },
    hero: {
      insignia: 'Fonctionne sur ton réseau, sans internet',
      titulo: 'Fais de ta présentation une conversation avec toute la salle',
      texto:
        'Sondages, nuages de mots, questions et quiz dans un seul outil. On scanne le QR code ou on tape le code, et on répond depuis son téléphone, sans inscription.',
      nota: 'Gratuit et sans carte. Ton public n’a pas besoin de compte.',
    },
    mini: {
      descripcion:
        'Exemple de sondage en direct\u00a0: on répond sur les téléphones et les votes montent à l’écran.',
      enDirecto: 'En direct',
      codigo: 'Code Velmot · 482\u00a0913',
      pregunta: 'Que retiens-\u2060tu de la séance\u202f?',
      opciones: ['Des idées pour demain', 'L’envie de continuer', 'Des réponses claires', 'Un bon moment'],
      respuestaUna: '{n} réponse',
      respuestasVarias: '{n} réponses',
      red: 'velmot · ton réseau local',
      sala: '{n} dans la Salle',
    },
    asi: {
      etiqueta: 'En action',
      titulo: 'Du téléphone de chacun au grand écran',
      texto: 'Choisis une activité et regarde\u00a0: les réponses arrivent aussitôt.',
    },
    paraQuien: {
      etiqueta: 'Pour qui',
      titulo: 'Pour celles et ceux qui parlent en public',
      ejemplosDe: 'Exemples pour {grupo}',
      educacion: {
        titulo: 'Éducation',
        texto:
          'Fais réviser la classe avec un Défi, vérifie ce qui est compris et donne la parole aux élèves qui ne lèvent jamais la main.',
        ejemplos: ['Révision d’examen', 'Débat en classe', 'Tutorat'],
      },
      empresas: {
        titulo: 'Entreprises et formation',
        texto:
          'Ateliers, réunions et formations internes, avec questions anonymes, échelles et rapport à la fin.',
        ejemplos: ['Formation interne', 'Rétrospectives', 'Ambiance au travail'],
      },
      eventos: {
        titulo: 'Événements',
        texto: 'Toute la salle vote, pose ses questions et finit sur un quiz dont on reparlera.',
        ejemplos: ['Congrès', 'Conférences', 'Salons'],
      },
      familia: {
        titulo: 'Famille et amis',
        texto:
          'Anniversaires, dîners et voyages\u00a0: des questions sur les uns et les autres, une chasse aux indices et un Podium qui fait rire.',
        ejemplos: ['Anniversaires', 'Mariages', 'Soirée jeux'],
      },
    },
    funciones: {
      etiqueta: 'Fonctionnalités',
      titulo: 'Échange et Défi, au même endroit',
      texto:
        'Passe d’un sondage à un quiz dans la même session\u00a0: tu ne changes pas d’outil, et personne n’a besoin d’entrer deux fois.',
      preguntas: {
        titulo: 'Questions en direct',
        texto:
          'Sondages, échelles, classements, 100 points à répartir et grille 2×2. Le public pose aussi ses questions et vote pour les meilleures.',
      },
      concursos: {
        titulo: 'Quiz et 11 modes de jeu',
        texto:
          'Des points pour les bonnes réponses et la rapidité, un Classement et un Podium. En Classique, Course, Survie ou Duels, en équipe ou «\u00a0À ton rythme\u00a0».',
      },
      nube: {
        titulo: 'Nuage de mots et tableau',
        texto:
          'Plus un mot revient, plus il grandit. Sur le tableau, les notes se rangent par zones\u00a0: idéal pour les idées et les rétros.',
      },
      pistas: {
        titulo: 'Chasse aux indices',
        texto:
          'Imprime des cartes à QR code, cache-les, et chaque équipe les scanne. Dehors, une boussole dit chaud ou froid.',
      },
      informes: {
        titulo: 'Un rapport à la fin',
        texto:
          'Participation et bonnes réponses question par question, et le Classement final. En CSV, en PDF ou par un lien en lecture seule.',
      },
      privado: {
        titulo: 'Privé et sans internet',
        texto:
          'Tout fonctionne sur ton réseau local, et le public n’a pas besoin de compte. Les données restent sur ton ordinateur, pas dans un cloud.',
      },
    },
    pasos: {
      etiqueta: 'Comment ça marche',
      titulo: 'C’est parti en 3 étapes',
      paso: 'Étape {n}\u00a0: ',
      crea: {
        titulo: 'Crée ta présentation ou choisis un modèle',
        texto: 'Écris tes questions ou pars d’un modèle. Mélange les contenus, les questions et les défis.',
      },
      proyecta: {
        titulo: 'Projette le code et le QR code',
        texto:
          'Lance la présentation et tout le monde entre, avec un téléphone ou un ordinateur et le Code Velmot à 6 chiffres. Sans inscription.',
      },
      mira: {
        titulo: 'Regarde la salle répondre',
        texto:
          'Les résultats arrivent en direct. À la fin\u00a0: le Podium, le rapport et un lien pour les partager.',
      },
    },
    sinInternet: {
      etiqueta: 'Sans internet',
      titulo: 'Le wifi de l’hôtel tombe\u202f?\nVelmot ne s’en rend même\u00a0pas\u00a0compte.',
      texto:
        'Salles de classe sans réseau, hôtels au wifi saturé, entreprises qui ne laissent rien sortir\u00a0: Velmot installe la salle sur ton ordinateur et tout fonctionne quand même.',
      sala: {
        titulo: 'La salle, c’est ton ordinateur',
        texto:
          'Avec l’application de bureau, tout Velmot est sur ton ordinateur\u00a0: présentations, réponses et résultats. Aucun serveur extérieur.',
      },
      wifi: {
        titulo: 'Le public entre par ton réseau',
        texto:
          'Le wifi du lieu ou le partage de connexion de ton téléphone suffit, même sans internet. On scanne le QR code et on répond sans utiliser ses données mobiles.',
      },
      datos: {
        titulo: 'Ce qui se dit dans la salle y reste',
        texto:
          'Rien ne passe par un cloud\u00a0: les réponses sont enregistrées sur ton ordinateur. De quoi rassurer les entreprises, les écoles et tous ceux qui abordent des sujets sensibles.',
      },
      online: {
        titulo: 'Et en ligne, quand ça t’arrange',
        texto:
          'Une bonne connexion, ou un public dispersé\u202f? Utilise Velmot dans le navigateur, sans rien installer.',
      },
      enlaceAyuda: 'Comment préparer la salle',
      nota: 'Pour Mac et Windows. Ton public n’installe rien\u00a0: le navigateur du téléphone suffit.',
    },
    plantillas: {
      etiqueta: 'Modèles',
      titulo: 'Ne pars pas de zéro',
      texto: 'Choisis, adapte, présente. Ces quatre-là sont un aperçu de la bibliothèque.',
      reto: 'Défi',
      charla: 'Échange',
      incluye: 'Comprend\u00a0:',
      nota: 'Tous les modèles t’attendent dans ton tableau de bord, dès que tu as un compte.',
      lista: [
        {
          titulo: 'Révision en classe',
          texto: 'Cinq questions à points avant l’examen, et tu vois en même temps ce qui est acquis.',
          incluye: 'choix multiple, vrai ou faux, remettre dans l’ordre.',
        },
        {
          titulo: 'Formation interne',
          texto:
            'Un sondage anonyme pour briser la glace, des questions du public et une évaluation à la fin.',
          incluye: 'sondage, questions du public, échelles.',
        },
        {
          titulo: 'Rétro d’équipe',
          texto:
            'Ce qui a marché, ce qu’on change et par quoi on commence, avec les idées de tous au tableau.',
          incluye: 'tableau, grille 2×2, répartir 100.',
        },
        {
          titulo: 'Chasse au trésor',
          texto:
            'QR codes cachés, chasse aux photos et dessins en équipe, pour les anniversaires et les sorties.',
          incluye: 'chasse aux indices, chasse aux photos, dessin.',
        },
      ],
    },
    precios: {
      etiqueta: 'Tarifs',
      titulo: 'Gratuit pour commencer',
      texto:
        'Ton public ne paie jamais et ne s’inscrit jamais. S’il te faut plus de place, il y a Pro et Équipe.',
      boton: 'Voir toutes les offres',
      gratis: 'Pour toujours',
      desde: 'En payant à l’année',
      personas: 'Jusqu’à {n} personnes par session',
      nota: 'Prix provisoires en dollars américains (USD). Les taxes dépendent de ton pays et sont calculées au moment du paiement. Dans cette version locale, rien n’est facturé.',
    },
    testimonios: {
      etiqueta: 'On en parle',
      titulo: 'Des salles qui participent',
      aviso: 'Exemples de témoignages\u00a0: ils ne viennent pas encore de vraies personnes.',
      ejemplo: '(exemple)',
      comillaAbre: '«\u00A0',
      comillaCierra: '\u00A0»',
      lista: [
        {
          cita: 'Les gens participent dès la première minute. Et comme tout passe par mon propre réseau, je ne dépends plus du wifi du lieu.',
          quien: 'Carmen, formatrice d’équipes',
        },
        {
          cita: 'On a fait une chasse aux indices pour l’anniversaire de ma fille. On me parle encore des QR codes cachés dans le jardin.',
          quien: 'Andrés, père de trois enfants',
        },
        {
          cita: 'À la réunion trimestrielle, on a utilisé des échelles et des questions anonymes. Des gens qui ne disent jamais rien ont parlé.',
          quien: 'Elena, responsable des ressources humaines',
        },
      ],
    },
    faq: {
      etiqueta: 'Questions fréquentes',
      titulo: 'Ce qu’on nous demande souvent',
      antesAyuda: 'Ta question n’y est pas\u202f? Va voir le ',
      enlaceAyuda: 'centre d’aide',
      despuesAyuda: '.',
      lista: [
        {
          pregunta: 'Le public doit-il installer quelque chose ou créer un compte\u202f?',
          antes:
            'Non. On entre depuis le navigateur du téléphone ou de l’ordinateur, avec le Code Velmot à 6 chiffres, le lien ou le QR code. On choisit un pseudo, et c’est tout.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Ça marche vraiment sans internet\u202f?',
          antes:
            'Oui. Velmot tourne sur ton ordinateur et le public se connecte au même wifi\u00a0: celui du lieu, ou le partage de connexion de ton téléphone. Ce réseau n’a pas besoin d’accéder à internet.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Où sont enregistrées les réponses\u202f?',
          antes:
            'Dans un fichier de ton ordinateur. Rien n’est envoyé à un serveur extérieur, et tu peux les exporter en CSV ou les supprimer quand tu veux. Lis la ',
          enlace: 'politique de confidentialité',
          href: '/legal/privacidad',
          despues: '.',
        },
        {
          pregunta: 'Combien de personnes peuvent participer\u202f?',
          antes:
            'Ça dépend de ton offre\u00a0: une session accueille jusqu’à {gratis}\u00a0personnes avec Gratuit, {pro} avec Pro et {equipo} avec Équipe. Les détails sont dans les ',
          enlace: 'Tarifs',
          href: '/precios',
          despues: '.',
        },
        {
          pregunta: 'Quelle différence entre un Défi et un Échange\u202f?',
          antes:
            'Un Défi est un quiz\u00a0: des points pour les bonnes réponses et la rapidité, un Classement et un Podium. Un Échange est une présentation interactive, avec sondages, nuages de mots et questions du public, sans points. Tu peux aussi combiner les deux.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: 'Est-ce que je peux essayer sans créer de compte\u202f?',
          antes: 'Bien sûr. Clique sur ',
          enlace: 'Essayer la démo',
          href: '/presentar/demo-vupa',
          despues: ', ouvre un autre onglet ou prends ton téléphone, et entre avec le code affiché.',
        },
      ],
    },
    final: {
      titulo: 'À ta prochaine présentation, donne la parole à toute la salle',
      texto:
        'Crée ton compte, gratuit et sans carte, ou essaie la démo tout de suite. Tout reste sur ton ordinateur.',
    },
  },
  sala: {
    tipos: 'Activités',
    ejemplo:
      'Exemple de l’activité «\u00a0{actividad}\u00a0» dans l’ambiance {ambiente}\u00a0: ce qu’on répond sur les téléphones arrive sur l’écran de la salle.',
    loQueVe: 'Ce que voit la salle',
    elMovil: 'Le téléphone d’un participant',
    ambiente: {
      etiqueta: 'Ambiance',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: 'Couleurs vives, points et confettis, pour la famille, les amis et la classe.',
      textoPro:
        'Le même outil, en plus sobre et centré sur les données, pour les réunions, les formations et les événements.',
    },
    codigo: 'Code',
    respondido: '{n} sur {total} ont répondu',
    correcta: 'Bonne réponse',
    palabras: '{n} mots différents · le plus cité\u00a0: «\u00a0{palabra}\u00a0» ({veces})',
    respuestas: '{n} réponses',
    jugador: 'Lucie',
    modo: 'Classique',
    deTotal: '{i} sur {n}',
    pts: '{n}\u00a0pts',
    escribeUna: 'Écris un seul mot',
    palabra: 'Mot 1',
    cuentanos: 'Raconte-nous',
    escribeAqui: 'Écris ce que tu penses',
    enviar: 'Envoyer',
    enviada: 'Réponse envoyée\u202f!',
    enviadaPro: 'Réponse enregistrée',
    charla: 'Merci\u202f! L’avis de la salle s’affiche sur le grand écran.',
    conPuntos: 'On croise les doigts… Regarde le grand écran.',
    conPuntosPro: 'Le résultat s’affichera sur le grand écran.',
    acierto: 'Bien joué\u202f!',
    aciertoPro: 'Bonne réponse',
    apodos: ['Anna', 'Leo', 'Irène', 'Paul', 'Véra'],
    nube: {
      titulo: 'Nuage de mots',
      texto: 'Chacun envoie un mot, et ceux qui reviennent le plus grandissent à l’écran.',
      fiesta: {
        pregunta: 'La soirée en un mot',
        rondas: ['rires', 'danse', 'rires', 'jeux'],
        base: ['rires', 'rires', 'amis', 'musique', 'pizza', 'danse'],
      },
      pro: {
        pregunta: 'Ce trimestre en un mot',
        rondas: ['focus', 'données', 'focus', 'rythme'],
        base: ['focus', 'focus', 'clients', 'équipe', 'croissance', 'qualité'],
      },
    },
    reto: {
      titulo: 'Défi',
      texto: 'Une question à points\u00a0: plus tu trouves vite, plus tu marques.',
      fiesta: {
        pregunta: 'Combien de pattes a une araignée\u202f?',
        opciones: ['Six', 'Huit', 'Dix', 'Douze'],
      },
      pro: {
        pregunta: 'Quel mot de passe est le plus sûr\u202f?',
        opciones: ['Password123', 'lampe-thé-mer', 'Janvier2026', 'azerty'],
      },
    },
    votacion: {
      titulo: 'Sondage',
      texto: 'Chacun choisit une option, et les barres montent à chaque vote.',
      fiesta: {
        pregunta: 'Quel superpouvoir choisirais-tu\u202f?',
        opciones: ['Voler', 'Devenir invisible', 'Arrêter le temps'],
      },
      pro: {
        pregunta: 'La priorité de ce trimestre\u202f?',
        opciones: ['Gagner des clients', 'Garder nos clients', 'Améliorer le produit'],
      },
    },
    muro: {
      titulo: 'Réponses libres',
      texto: 'Chacun écrit ce qu’il pense, et les notes remplissent le mur.',
      fiesta: {
        pregunta: 'Que faut-il pour un bon voyage\u202f?',
        rondas: ['Une bonne playlist', 'De quoi grignoter', 'Du temps pour se perdre'],
        previas: ['Un appareil photo', 'De bonnes chaussures'],
      },
      pro: {
        pregunta: 'Qu’est-ce qui nous freine aujourd’hui\u202f?',
        rondas: ['Trop de réunions', 'Des priorités floues', 'Des décisions tardives'],
        previas: ['Des outils éparpillés', 'Des validations lentes'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: 'Page introuvable · Velmot',
      etiqueta: 'Erreur 404',
      titulo: 'Cette page s’est perdue en chemin',
      texto:
        'Le lien est peut-être mal écrit, ou la page n’existe plus. Retourne à l’accueil ou cherche dans l’aide.',
      inicio: 'Retour à l’accueil',
      ayuda: 'Aller à l’aide',
    },
    fallo: {
      etiqueta: 'Un problème est survenu',
      titulo: 'Ça n’a pas marché',
      texto: 'Impossible de charger la page. Réessaie et, si ça continue, retourne à l’accueil.',
      reintentar: 'Réessayer',
      inicio: 'Retour à l’accueil',
    },
  },
  precios: {
    meta: {
      titulo: 'Tarifs · Velmot',
      descripcion:
        'Les formules Gratuit, Pro, Équipe et Entreprise de Velmot. Prix provisoires en dollars américains\u202f; taxes selon le pays.',
    },
    etiqueta: 'Tarifs',
    titulo: 'Commence gratuitement, change de formule si besoin',
    subtitulo: 'Le public n’a rien à payer et aucun compte à créer. Les prix sont **provisoires**.',
    formaPago: 'Fréquence de paiement',
    mensual: 'Mensuel',
    anual: 'Annuel',
    descuentoAnual: '\u221220\u00a0%',
    ahorroAnual: 'Paie à l’année et économise 20\u00a0%.',
    ahorroMensual: 'Paie au mois et arrête quand tu veux.',
    notaPrecios:
      'Les prix sont provisoires et **en dollars américains (USD)**. Les taxes dépendent de ton pays et sont calculées au moment du paiement. Dans cette version locale, rien n’est facturé.',
    recomendado: 'Recommandé',
    tuPlan: 'Ta formule',
    aMedida: 'Sur mesure',
    porMes: '/ mois',
    presupuesto: 'Un devis adapté à ton organisation.',
    paraSiempre: 'Gratuit pour toujours. Sans carte bancaire.',
    alAno: '{precio} par an · provisoire',
    facturadoMes: 'Facturé chaque mois · provisoire',
    botonEmpresa: 'Parlons-en',
    asuntoEmpresa: 'Velmot Entreprise',
    irPanel: 'Mon tableau de bord',
    empiezaGratis: 'Commence gratuitement',
    cambiarA: 'Passer à {plan}',
    elegir: 'Choisir {plan}',
    planes: {
      gratis: {
        nombre: 'Gratuit',
        lema: 'Pour essayer Velmot et pour les petites sessions.',
        destacados: [
          'Jusqu’à 50 personnes par session',
          '5 présentations',
          'Tous les types de questions',
          'Classique, Course et Tir à la corde',
          'Résultats en CSV',
        ],
      },
      pro: {
        nombre: 'Pro',
        lema: 'Pour celles et ceux qui forment, enseignent ou présentent souvent.',
        destacados: [
          'Jusqu’à 300 personnes par session',
          'Présentations illimitées',
          'Les 11 modes de jeu',
          'Ton logo, tes couleurs et ta police',
          'Rapports en PDF et comparaisons',
          'Formulaire d’entrée pour le public',
        ],
      },
      equipo: {
        nombre: 'Équipe',
        lema: 'Pour les équipes de formation, de RH et d’événementiel.',
        destacados: [
          'Tout ce que comprend Pro',
          'Jusqu’à 1\u202f000 personnes par session',
          'Partage et édition avec 10 personnes',
          'Modèles partagés dans l’équipe',
          'Ligues sur plusieurs sessions',
        ],
      },
      empresa: {
        nombre: 'Entreprise',
        lema: 'Pour les organisations qui ont des besoins particuliers.',
        destacados: [
          'Tout ce que comprend Équipe',
          'Installation sur ton réseau, sans internet',
          'Nombre de personnes illimité, à convenir',
          'Accompagnement et formation',
          'Facture et contrat',
        ],
      },
    },
    comparativa: {
      titulo: 'Compare les formules',
      leyenda: 'Comparaison des limites et des fonctionnalités par formule',
      funcion: 'Fonctionnalité',
      incluido: 'Inclus',
      noIncluido: 'Non inclus',
      aMedida: 'Sur mesure',
      hasta: 'Jusqu’à {n}',
      sinLimite: 'Illimité',
      modosTodos: 'Les 11',
      modosBasicos: 'Classique, Course et Tir à la corde',
      filas: {
        personas: 'Personnes par session',
        presentaciones: 'Présentations enregistrées',
        tiposPregunta: 'Tous les types de questions',
        modos: 'Modes de jeu',
        csv: 'Résultats en CSV',
        local: 'Fonctionne en local, sans internet',
        marca: 'Ton logo, tes couleurs et ta police',
        informes: 'Rapports en PDF et comparaisons',
        formulario: 'Formulaire d’entrée pour le public',
        sinMarca: 'Retirer «\u00a0Fait avec Velmot\u00a0» de l’écran du public',
        colaboradores: 'Personnes qui peuvent modifier avec toi',
        instalacion: 'Installation sur ton réseau et accompagnement',
      },
    },
    faqEtiqueta: 'Paiements',
    faqTitulo: 'Questions sur les paiements',
    faqMas: 'Autre chose\u202f? Va voir la rubrique [Formules et limites](/ayuda#planes).',
    faq: [
      {
        pregunta: 'Est-ce que vous facturez déjà quelque chose\u202f?',
        respuesta: [
          'Non. Dans cette version locale, rien n’est facturé\u00a0: tu peux essayer toutes les formules, car le changement est simulé. Si un jour la version en ligne devient payante, nous te préviendrons avant.',
        ],
      },
      {
        pregunta: 'Les prix sont-ils définitifs\u202f?',
        respuesta: [
          'Pas encore\u00a0: ils sont provisoires et peuvent changer avant le lancement. Ils sont en dollars américains, hors taxes. Les taxes dépendent de ton pays et sont calculées au moment du paiement.',
        ],
      },
      {
        pregunta: 'Que se passe-t-il si je dépasse la limite de ma formule\u202f?',
        respuesta: [
          'Velmot te prévient avant de commencer, par exemple à la sixième présentation avec Gratuit ou quand la Salle est pleine. Une session en cours n’est jamais coupée.',
        ],
      },
      {
        pregunta: 'Est-ce que je peux changer de formule ou revenir à Gratuit\u202f?',
        respuesta: [
          'Oui, quand tu veux, depuis ton compte. Rien n’est perdu ni bloqué. Si tu as plus de présentations que ta nouvelle formule n’en permet, tu ne pourras simplement plus en créer ni en copier d’autres.',
        ],
      },
      {
        pregunta: 'Avez-vous des réductions pour les écoles ou les associations\u202f?',
        respuesta: [
          'Nous y travaillons. Écris-nous à [{correo}](mailto:{correo}) et parle-nous de la tienne.',
        ],
      },
      {
        pregunta: 'Qu’est-ce que la formule Entreprise\u202f?',
        respuesta: [
          'Elle s’adresse aux organisations qui veulent Velmot sur leur propre réseau, avec accompagnement, facture et contrat. Le prix dépend de la taille\u00a0: écris-nous et on fait le calcul ensemble.',
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: 'Télécharger Velmot pour Mac et Windows · Velmot',
      descripcion:
        'L’application de bureau Velmot pour Mac (Apple Silicon et Intel) et Windows. Tout est compris, et elle marche sans internet, sur ton réseau local.',
    },
    etiqueta: 'Télécharger',
    titulo: 'Velmot sur ton ordinateur, sans internet',
    subtitulo:
      'L’application de bureau contient **tout**\u00a0: le site, le serveur et la base de données. Un double clic et c’est prêt. Pas d’internet, pas de terminal, rien d’autre à installer.',
    ventajas: [
      {
        titulo: 'Sans internet',
        texto:
          'Elle marche sur ton réseau local\u00a0: le public entre avec son téléphone, par le même wifi.',
      },
      {
        titulo: 'Tout est dedans',
        texto: 'Aucun autre logiciel à installer, aucun terminal à ouvrir.',
      },
      {
        titulo: 'Tes données, chez toi',
        texto: 'Comptes, présentations et résultats restent sur ton ordinateur.',
      },
    ],
    descargasTitulo: 'Choisis ta version',
    version: 'Version {version}',
    recomendada: 'Pour ton ordinateur',
    detectadoMac:
      'On dirait que tu as un Mac. Nous te conseillons la version Apple Silicon. Les Mac de 2020 ou d’avant ont le plus souvent un processeur Intel.',
    detectadoMacArm: 'Ton Mac a une puce Apple Silicon.',
    detectadoMacIntel: 'Ton Mac a un processeur Intel.',
    detectadoWindows: 'Tu utilises Windows.',
    detectadoOtro:
      'L’application de bureau existe pour Mac et Windows. Sur un téléphone, il n’y a rien à installer\u00a0: le public entre depuis le navigateur.',
    descargar: 'Télécharger pour {sistema}',
    archivo: 'Fichier\u00a0: {archivo}',
    noDisponible: 'Pas encore disponible',
    avisoNoPublicado:
      'Les fichiers d’installation ne sont pas encore publiés\u00a0: nous préparons la première version. Tu veux l’essayer avant\u202f? Écris-nous à [{correo}](mailto:{correo}).',
    sistemas: {
      macArm: {
        nombre: 'Mac avec Apple Silicon',
        detalle: 'Puces M1, M2, M3, M4…',
      },
      macIntel: {
        nombre: 'Mac avec Intel',
        detalle: 'Mac avec processeur Intel, le plus souvent de 2020 ou d’avant',
      },
      windows: {
        nombre: 'Windows',
        detalle: 'Windows 10 ou 11, 64 bits',
      },
    },
    queMac:
      'Tu ne sais pas quel Mac tu as\u202f? Ouvre le menu Pomme → **À propos de ce Mac**. Si tu lis «\u00a0Puce\u00a0» et «\u00a0Apple M…\u00a0», c’est Apple Silicon. Si tu lis «\u00a0Processeur\u00a0» et «\u00a0Intel\u00a0», c’est Intel.',
    instalarTitulo: 'Comment l’installer',
    mac: {
      titulo: 'Sur Mac',
      pasos: [
        'Ouvre le fichier `.dmg` téléchargé.',
        'Fais glisser **Velmot** dans le dossier **Applications**.',
        'Ouvre Velmot. La première fois, macOS refusera\u00a0: va dans **Réglages Système → Confidentialité et sécurité** et clique sur **Ouvrir quand même**.',
        'Quand ton Mac demande si Velmot peut accepter les connexions entrantes, clique sur **Autoriser**.',
      ],
      nota: 'Pourquoi\u202f? L’application n’est pas encore signée avec un certificat Apple. Ce n’est nécessaire que la première fois.',
    },
    windows: {
      titulo: 'Sur Windows',
      pasos: [
        'Ouvre le fichier `.exe` téléchargé.',
        'Si tu vois «\u00a0Windows a protégé votre ordinateur\u00a0», clique sur **Informations complémentaires**, puis sur **Exécuter quand même**.',
        'Suis les étapes de l’installation. Velmot s’ouvre à la fin.',
        'Quand le pare-feu te demande une autorisation, coche les réseaux privés et clique sur **Autoriser l’accès**.',
      ],
      nota: 'Windows affiche cet avertissement parce que l’application n’est pas encore signée avec un certificat de signature de code. Tu n’auras à confirmer que la première fois.',
    },
    conexionesTitulo: 'Autorise les connexions entrantes',
    conexionesTexto:
      'Les téléphones du public se connectent à ton ordinateur par le réseau local. Si tu as cliqué sur «\u00a0Refuser\u00a0» la première fois, ils ne pourront pas entrer tant que tu n’auras pas modifié ce choix dans les réglages du pare-feu de ton système.',
    usarTitulo: 'Premier lancement',
    usarPasos: [
      'Velmot démarre en arrière-plan et ouvre ton tableau de bord, en espagnol pour l’instant. La première fois, tu crées un compte\u00a0: c’est aussi le compte **administrateur**.',
      'Crée une présentation ou essaie la démo, puis clique sur __Presentar__ (Présenter).',
      'Le public entre avec le QR code ou avec ton adresse sur le réseau local. Copie-la depuis le menu __Velmot → Copiar la dirección para el público__ (Copier l’adresse pour le public).',
    ],
    requisitosTitulo: 'Ce qu’il te faut',
    requisitos: [
      'Un Mac sous macOS 12 Monterey ou plus récent (Apple Silicon ou Intel)',
      'Un PC sous Windows 10 ou 11, 64 bits',
      'Environ 400\u00a0Mo d’espace libre',
      'Un wifi ou un réseau local partagé avec le public, même sans internet',
    ],
    datosTitulo: 'Où sont tes données',
    datosTexto:
      'Comptes, présentations et résultats sont dans le fichier `velmot.db`, dans le dossier de données de l’application. Pour l’ouvrir\u00a0: menu __Velmot → Abrir la carpeta de datos__ (Ouvrir le dossier de données).',
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota:
      'Une nouvelle version s’installe par-dessus l’ancienne\u00a0: tes données restent. En cas de problème, le journal `velmot.log` est dans le même dossier.',
    ayudaTitulo: 'Besoin d’aide\u202f?',
    ayudaTexto: 'Va voir les guides dans l’[Aide](/ayuda) ou écris-nous à [{correo}](mailto:{correo}).',
    ayudaBoton: 'Aller à l’aide',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: 'Connexion · Velmot',
        descripcion:
          'Connecte-toi à ton compte Velmot pour créer et présenter. Pour participer à une présentation, pas besoin de compte.',
      },
      registro: {
        titulo: 'Créer un compte · Velmot',
        descripcion:
          'Crée ton compte Velmot gratuit. Sans carte, et tes présentations et résultats restent sur ton ordinateur.',
      },
      recuperar: {
        titulo: 'Mot de passe oublié · Velmot',
        descripcion: 'Obtiens un lien pour créer un nouveau mot de passe Velmot.',
      },
      restablecer: {
        titulo: 'Nouveau mot de passe · Velmot',
        descripcion: 'Crée un nouveau mot de passe pour ton compte Velmot.',
      },
    },
    campos: {
      nombre: 'Ton prénom',
      correo: 'Adresse e-\u2060mail',
      contrasena: 'Mot de passe',
      uso: 'À quoi te servira Velmot\u202f?',
      terminos: 'Conditions et confidentialité',
      nueva: 'Nouveau mot de passe',
      repetir: 'Répète le mot de passe',
    },
    contrasena: {
      mostrar: 'Afficher',
      ocultar: 'Masquer',
      sufijoBoton: ' le mot de passe',
      requisitos: 'Critères du mot de passe',
      cumplido: '\u00a0: rempli',
      pendiente: '\u00a0: à faire',
      minimo: 'Au moins 10 caractères',
      mezcla: 'Mélange des lettres avec des chiffres ou des symboles (conseillé)',
      distinta: 'Ne contient ni ton prénom ni ton adresse e-\u2060mail',
      coinciden: 'Les deux mots de passe sont identiques',
    },
    resumen: {
      unCampo: 'Vérifie 1 champ',
      variosCampos: 'Vérifie {n} champs',
      general: 'Impossible de continuer',
    },
    validacion: {
      nombreVacio: 'Indique comment tu veux qu’on t’appelle.',
      correoVacio: 'Saisis ton adresse e-\u2060mail.',
      correoCuentaVacio: 'Saisis l’adresse e-\u2060mail de ton compte.',
      correoIncompleto:
        'L’adresse semble incomplète. Vérifie qu’elle a un @ et un domaine, comme nom@exemple.fr.',
      correoIncompletoCorto: 'L’adresse semble incomplète. Vérifie qu’elle a un @ et un domaine.',
      contrasenaVacia: 'Saisis ton mot de passe.',
      contrasenaCorta: 'Il faut au moins 10 caractères.',
      contrasenaConDatos: 'Choisis un mot de passe sans ton prénom ni ton adresse e-\u2060mail.',
      usoVacio: 'Choisis une option\u00a0: elle nous aide à te proposer des modèles.',
      terminos:
        'Pour créer ton compte, il faut accepter les conditions d’utilisation et la politique de confidentialité.',
      repetirVacio: 'Saisis encore une fois le mot de passe.',
      noCoinciden: 'Les mots de passe sont différents. Saisis-les de nouveau.',
    },
    errores: {
      red: 'Pas de connexion avec Velmot. Vérifie que l’ordinateur qui le fait tourner est toujours allumé et réessaie.',
      cuentasInactivas:
        'Les comptes ne sont pas encore actifs sur cette installation de Velmot. Mets-la à jour, ou essaie la démo en attendant.',
      credenciales: 'L’e-\u2060mail ou le mot de passe est incorrect. Vérifie les deux et réessaie.',
      demasiados_intentos: 'Trop d’essais d’affilée. Attends 15 minutes ou réinitialise ton mot de passe.',
      demasiadas_cuentas:
        'Beaucoup de comptes viennent d’être créés depuis ton réseau. Tu pourras créer le tien dans {minutos}\u00A0min.',
      correo_en_uso:
        'Il y a déjà un compte avec cet e-\u2060mail. Connecte-toi ou réinitialise le mot de passe.',
      datos_invalidos: 'Certaines informations ne sont pas valides. Vérifie-les et réessaie.',
      token_invalido: 'Le lien n’est pas valide ou a expiré. Demandes-en un nouveau.',
      no_autenticado: 'Connecte-toi pour continuer.',
      sin_permiso: 'Tu n’as pas l’autorisation de faire ça.',
      solo_lectura: 'C’est en lecture seule\u00a0: impossible de le modifier.',
      limite_plan: 'Tu as atteint la limite de ton offre. Tu peux en changer dans ton compte.',
      generico: 'Un problème est survenu (erreur {estado}). Réessaie dans un instant.',
    },
    planes: {
      gratis: 'Gratuit',
      pro: 'Pro',
      equipo: 'Équipe',
      empresa: 'Entreprise',
    },
    usos: {
      educacion: {
        nombre: 'Éducation',
        descripcion: 'Cours, révisions et tutorat',
      },
      empresa: {
        nombre: 'Entreprise et formation',
        descripcion: 'Ateliers, réunions et formation interne',
      },
      eventos: {
        nombre: 'Événements',
        descripcion: 'Congrès, conférences et salons',
      },
      familia: {
        nombre: 'Famille et amis',
        descripcion: 'Anniversaires, dîners et voyages',
      },
      otro: {
        nombre: 'Autre chose',
        descripcion: 'Je verrai bien',
      },
    },
    nuevaPestana: ' (s’ouvre dans un nouvel onglet)',
    entrar: {
      titulo: 'Ravis de te revoir',
      subtitulo:
        'Connecte-toi pour créer et présenter. Pour participer à une présentation, pas besoin de compte.',
      sinCuenta: 'Pas encore de compte\u202f?',
      crearGratis: 'Crées-en un gratuitement',
      olvidada: 'Mot de passe oublié\u202f?',
      recordar: 'Rester connecté·e sur cet ordinateur',
      enviar: 'Se connecter',
      enviando: 'Connexion…',
      fallo: 'Impossible de te connecter. Réessaie.',
    },
    registro: {
      titulo: 'Crée ton compte',
      subtitulo:
        'Gratuit et sans carte. Tes présentations et tes résultats sont enregistrés sur cet ordinateur.',
      planElegido:
        'Tu as choisi l’offre {plan}. Crée d’abord ton compte, tu pourras l’activer ensuite. Dans cette version locale, rien n’est facturé.',
      conCuenta: 'Tu as déjà un compte\u202f?',
      entrar: 'Connecte-toi',
      recomendado: 'Recommandé par {nombre}',
      usoAyuda: 'Pour te proposer des modèles adaptés. Tu peux changer d’avis quand tu veux.',
      acepta: 'J’ai lu et j’accepte les {terminos} et la {privacidad}',
      terminos: 'conditions d’utilisation',
      privacidad: 'politique de confidentialité',
      enviar: 'Créer un compte',
      enviando: 'Création de ton compte…',
      nota: 'Nous n’envoyons pas de publicité. Ton compte reste sur cet ordinateur.',
      fallo: 'Impossible de créer ton compte. Réessaie.',
      promo: {
        abrir: 'Tu as un code promo\u202f?',
        etiqueta: 'Code promo',
        ayuda: 'Il te donne une réduction quand tu passes à une offre payante.',
        aplicar: 'Appliquer',
        aplicando: 'Vérification…',
        quitar: 'Retirer le code',
        valido:
          'Code {codigo} appliqué\u00a0: {descuento}\u00a0% de réduction pendant {meses} mois dès que tu passes à une offre payante.',
        validoUnMes:
          'Code {codigo} appliqué\u00a0: {descuento}\u00a0% de réduction le premier mois dès que tu passes à une offre payante.',
        validoImporte:
          'Code {codigo} appliqué\u00a0: {importe} de moins à chaque paiement des {meses} premiers mois dès que tu passes à une offre payante.',
        validoImporteUnPago:
          'Code {codigo} appliqué\u00a0: {importe} de moins au premier paiement dès que tu passes à une offre payante.',
        vacio: 'Saisis le code pour qu’on le vérifie.',
        errores: {
          promo_no_valida: 'Les codes ont de 3 à 20 lettres ou chiffres. Vérifie ta saisie.',
          promo_no_existe: 'Nous ne trouvons pas ce code. Vérifie qu’il est bien écrit.',
          promo_pausada: 'Ce code est suspendu pour le moment. Essaie plus tard ou demandes-en un autre.',
          promo_caducada: 'Ce code a expiré.',
          promo_agotada: 'Ce code a atteint son nombre maximal d’utilisations.',
          promo_propia: 'Tu ne peux pas utiliser ton propre code promo.',
          promo_ya_usada: 'Ce compte a déjà utilisé un code promo. Un seul par compte.',
        },
      },
    },
    recuperar: {
      titulo: 'Récupère ton mot de passe',
      subtitulo:
        'Saisis l’e-\u2060mail de ton compte et nous créerons un lien pour choisir un nouveau mot de passe.',
      acordado: 'Tu t’en souviens\u202f?',
      entra: 'Connecte-toi',
      enviar: 'Créer le lien',
      enviando: 'Création du lien…',
      fallo: 'Impossible de créer le lien. Réessaie.',
      hechoTitulo: 'Voici ton lien',
      hechoSr: 'Lien prêt',
      hechoTexto:
        'S’il existe un compte avec {correo} sur cette installation de Velmot, le lien pour créer un nouveau mot de passe est prêt.',
      hechoLocal:
        'Velmot fonctionne {local} et n’envoie pas d’e-\u2060mails\u00a0: le lien est donc ici. Ouvre-le sur cet ordinateur. Il expire bientôt et ne sert qu’une fois.',
      enLocal: 'en local',
      crearNueva: 'Créer un nouveau mot de passe',
      copiar: 'Copier le lien',
      copiado: 'Copié',
      copiadoSr: 'Lien copié',
      sinEnlace:
        'Tu ne vois pas de lien\u202f? Vérifie que l’e-\u2060mail est bien celui de ton compte et réessaie.',
      porCorreo:
        'Tu vas le recevoir par e-\u2060mail. Rien reçu\u202f? Regarde dans les indésirables et vérifie que c’est l’adresse de ton compte.',
      volver: 'Retour à la connexion',
    },
    restablecer: {
      titulo: 'Crée un nouveau mot de passe',
      subtitulo: 'Choisis-en un que tu n’utilises nulle part ailleurs.',
      noFunciona: 'Le lien ne fonctionne pas\u202f?',
      pideOtro: 'Demandes-en un autre',
      enviar: 'Enregistrer le mot de passe',
      enviando: 'Enregistrement…',
      fallo: 'Impossible de changer ton mot de passe.',
      caducado:
        'Ce lien n’est plus valable\u00a0: il a expiré ou a déjà servi. Demandes-en un autre sur la page «\u00a0Mot de passe oublié\u00a0».',
      hechoTitulo: 'Mot de passe changé',
      hechoTexto: 'C’est fait. Tu peux te connecter avec ton nouveau mot de passe.',
      entrar: 'Se connecter',
    },
  },
  bienvenida: {
    meta: {
      titulo: 'Bienvenue · Velmot',
      descripcion: 'Trois étapes pour démarrer avec Velmot.',
    },
    pasos: [
      {
        titulo: 'À quoi te servira Velmot\u202f?',
        consejo: 'Trois étapes seulement, et tu es dans ton tableau de bord, en espagnol pour l’instant.',
      },
      {
        titulo: 'Choisis comment commencer',
        consejo: 'Un modèle t’évite la page blanche.',
      },
      {
        titulo: 'Invite ton équipe',
        consejo: 'C’est presque fini. Cette étape est facultative.',
      },
    ],
    preparando: 'On prépare tout pour toi…',
    sinSesionTitulo: 'D’abord, connecte-toi',
    sinSesionTexto:
      'Pour adapter Velmot à tes besoins, il nous faut savoir qui tu es. Connecte-toi ou crée un compte gratuit.',
    entrar: 'Se connecter',
    crearCuenta: 'Créer un compte',
    progreso: 'Ta progression',
    hecho: ' (fait)',
    pasoN: 'Étape {n}\u00a0: {titulo}',
    pasoDe: 'Étape {n} sur {total}',
    tituloUso: '{nombre}, à quoi te servira Velmot\u202f?',
    usoAyuda: 'Pour te proposer des modèles adaptés. Tu peux changer d’avis quand tu veux.',
    usoVacio: 'Choisis une option pour continuer. Tu pourras la changer plus tard.',
    plantillasAyuda: 'Choisis un modèle à copier dans ta bibliothèque, ou commence par une page blanche.',
    cargandoPlantillas: 'Chargement des modèles…',
    blanco: 'Partir d’une page blanche',
    blancoAyuda: 'Crée ta présentation depuis ton tableau de bord.',
    reto: 'Défi',
    charla: 'Échange',
    diapositiva: '{n} diapositive',
    diapositivas: '{n} diapositives',
    invitarTexto:
      'Avec ce lien, tes collègues créent leur compte sur cette installation de Velmot. Ensuite, partage chaque présentation avec eux grâce à son bouton __Compartir__ (Partager). Ils doivent être sur le même réseau que toi.',
    invitarTextoWeb:
      'Avec ce lien, tes collègues peuvent créer leur compte de n’importe où. Ensuite, partage chaque présentation avec eux grâce à son bouton __Compartir__ (Partager).',
    correosEtiqueta: 'Inviter par e-mail',
    correosAyuda: 'Saisis une adresse et appuie sur Entrée ou sur la virgule. Jusqu’à {n} à la fois.',
    correosPlaceholder: 'nom@exemple.com',
    correosLista: 'Adresses à inviter',
    quitarCorreo: 'Retirer {correo}',
    enviarInvitaciones: 'Envoyer les invitations',
    abrirCorreo: 'Ouvrir dans ma messagerie',
    enviando: 'Envoi…',
    enviadaUna: 'Invitation envoyée.',
    enviadasVarias: '{n} invitations envoyées.',
    correoInvalido: '«\u00a0{correo}\u00a0» ne ressemble pas à une adresse valide.',
    maxCorreos: 'Tu peux inviter jusqu’à {n} adresses à la fois.',
    correosVacio: 'Saisis au moins une adresse.',
    falloInvitar: 'Impossible d’envoyer les invitations. Copie le lien et partage-le toi-même.',
    oEnlace: 'Ou partage le lien',
    compartir: 'Partager',
    compartirTexto: 'Crée ton compte sur Velmot et prépare des présentations avec moi.',
    mailtoAsunto: '{nombre} t’invite sur Velmot',
    mailtoCuerpo:
      'Bonjour\u202f!\n\nCrée ton compte sur Velmot pour préparer des présentations avec moi. Voici le lien\u00a0:\n\n{enlace}\n',
    copiar: 'Copier le lien',
    copiado: 'Lien copié',
    compartirPlanes: 'La modification à plusieurs est comprise dans les offres Pro et Équipe.',
    verPlanes: 'Voir les offres',
    nuevaPestana: ' (s’ouvre dans un nouvel onglet)',
    atras: 'Retour',
    ahoraNo: 'Pas maintenant',
    continuar: 'Continuer',
    irPanel: 'Mon tableau de bord',
    preparandoPanel: 'Préparation de ton tableau de bord…',
    falloTerminar: 'Impossible de terminer. Réessaie.',
    nombresPlantillas: {
      'plantilla-rompehielos': 'Brise-glace pour réunions',
      'plantilla-retro': 'Rétro d’équipe',
      'plantilla-repaso': 'Révision\u00a0: géographie de l’Europe',
      'plantilla-encuesta': 'Sondage d’équipe express',
      'plantilla-preguntas': 'Échange avec questions du public',
      'plantilla-reunion-pro': 'Réunion de projet',
      'plantilla-viaje': 'Un voyage entre amis',
      'plantilla-clase': 'Cours de sciences\u00a0: le voyage de l’eau',
      'plantilla-formacion': 'Formation\u00a0: la cybersécurité au quotidien',
      'plantilla-evento': 'Événement\u00a0: le public monte sur scène',
      'plantilla-inicio-curso': 'Premier jour de formation',
      'plantilla-cierre-curso': 'Fin de formation et évaluation',
      'plantilla-cumpleanos': 'Anniversaire\u00a0: tu me connais bien\u202f?',
      'plantilla-busqueda-tesoro': 'Chasse au trésor',
      'plantilla-caza-fotos': 'Chasse aux photos en équipe',
    },
  },
  resultados: {
    meta: {
      titulo: 'Résultats · Velmot',
      descripcion: 'Résultats partagés d’une session Velmot, sans données personnelles.',
    },
    tipos: {
      eleccion: 'Choix multiple',
      verdadero_falso: 'Vrai ou faux',
      escribe: 'Écris la réponse',
      ordenar: 'Remettre dans l’ordre',
      deslizador: 'Nombre',
      sondeo: 'Sondage',
      nube: 'Nuage de mots',
      abierta: 'Réponse libre',
      escala: 'Échelles',
      ranking: 'Classement par préférence',
      reparte100: 'Répartir 100',
      cuadrante: 'Grille 2×2',
      preguntas: 'Questions du public',
      contenido: 'Contenu',
      dibujo: 'Dessin',
      pin: 'Point sur une image',
      pizarra: 'Tableau de notes',
      busqueda: 'Chasse aux indices',
      foto: 'Chasse aux photos',
    },
    puesto: 'Rang {n}',
    noExiste: 'Ce lien n’existe pas ou a été retiré. Demandes-en un autre à la personne qui l’a partagé.',
    noExisteOInactivo:
      'Ce lien n’existe pas, a été retiré, ou cette installation de Velmot ne partage pas encore de résultats. Demandes-en un autre à la personne qui l’a partagé.',
    fallo: 'Impossible de charger les résultats.',
    errorTitulo: 'Résultats introuvables',
    irPortada: 'Aller à l’accueil',
    cargando: 'Chargement des résultats…',
    etiqueta: 'Résultats partagés · lecture seule',
    reto: 'Défi',
    charla: 'Échange',
    participante: 'participant·e',
    participantes: 'participant·es',
    participacion: 'de participation',
    acierto: 'de bonnes réponses',
    diapositivas: 'diapositives',
    sinRespuestas: 'Cette session n’a aucune réponse à montrer.',
    diapositivaN: 'Diapositive {n} · {tipo}',
    sinTitulo: 'Sans titre',
    aciertoN: ' · {pct} de bonnes réponses',
    sinGrafico:
      'Le graphique de ce type de diapositive se trouve seulement dans le rapport complet de la personne qui présente.',
    hechoCon: 'Fait avec',
    lema: 'Des présentations interactives où le public répond depuis son téléphone, et des quiz en direct. Les données ne quittent jamais la salle.',
    conoce: 'Découvrir Velmot',
  },
  graficos: {
    votos: { uno: '{n} vote', varios: '{n} votes' },
    respuestas: { uno: '{n} réponse', varios: '{n} réponses' },
    personas: { uno: '{n} personne', varios: '{n} personnes' },
    palabras: { uno: '{n} mot différent', varios: '{n} mots différents' },
    veces: { uno: '{n} fois', varios: '{n} fois' },
    dibujos: { uno: '{n} dessin', varios: '{n} dessins' },
    pines: { uno: '{n} point', varios: '{n} points' },
    notas: { uno: '{n} note', varios: '{n} notes' },
    zonas: { uno: '{n} zone', varios: '{n} zones' },
    pistas: { uno: '{n} indice', varios: '{n} indices' },
    verdadero: 'Vrai',
    falso: 'Faux',
    formas: {
      luna: 'Lune',
      rayo: 'Éclair',
      gota: 'Goutte',
      flor: 'Fleur',
      estrella: 'Étoile',
      nube: 'Nuage',
    },
    opcion: 'Option {letra}\u00a0:',
    correcta: 'Bonne réponse',
    noVale: 'Refusée',
    resultados: 'Résultats\u00a0: {votos}',
    porPersonas: '% des personnes qui ont répondu ({personas}\u202f; plusieurs choix possibles)',
    agrupadas: 'Réponses regroupées',
    nube: 'Nuage de mots',
    masRepetida: 'Le plus cité\u00a0: «\u00a0{texto}\u00a0» ({n})',
    correcto: 'Bonne réponse\u00a0:',
    media: 'Moyenne',
    mediaEs: 'Moyenne\u00a0:',
    enDiana: '{n} dans la cible',
    ordenCorrecto: 'Ordre correct',
    ranking: 'Classement du public',
    puestoPublico: 'Rang {n} pour le public',
    puntos: '{n}\u00a0pts',
    puntosOrden: 'Chaque personne donne {puntos} à son premier choix et 0 au dernier.',
    distribucion: 'Répartition\u00a0: {notas}',
    delTotal: 'en moyenne · {parte} du total',
    cuadricula: 'Grille\u00a0: {x} à l’horizontale, {y} à la verticale',
    sinVotos: 'Aucun vote',
    numero: 'Nº {n}',
    dibujo: 'Dessin nº {n}',
    imagen: 'Image',
    imagenDe: 'Image de «\u00a0{titulo}\u00a0».',
    dentro: '{parte} dedans',
    fuera: '{parte} dehors',
    sinPines: 'Aucun point pour l’instant.',
    zonaCorrecta: '{dentro} dans la bonne zone et {fuera} en dehors.',
    cuartos:
      'Par partie de l’image\u00a0: en haut à gauche {a}, en haut à droite {b}, en bas à gauche {c} et en bas à droite {d}.',
    pizarra: 'Tableau «\u00a0{titulo}\u00a0»\u00a0: {notas} dans {zonas}',
    sinZona: 'Sans zone',
    sinNotas: 'Aucune note.',
    halladas: 'Indices trouvés\u00a0: {n} sur {total}',
    clasificacion: 'Classement de la chasse aux indices',
    puntosDeEquipo: 'Points de l’équipe',
    pista: 'Indice {n}\u00a0: {nombre}, trouvé {veces}',
    verMas: 'Voir plus ({n})',
  },
  legal,
}
