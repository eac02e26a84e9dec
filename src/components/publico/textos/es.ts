/** La tabla en español, la de referencia: todas las demás tienen su forma. */
import { TEXTOS_GRAFICOS } from '@/components/resultados/textos'

/**
 * Search entries, articles and game modes for the help page. Braces such as {n}, {q} and {correo}
 * are slots to fill before display, and a count picks its own sentence: 1 takes encontrado, 4
 * takes encontrados. Each contenido entry is an ol, a ul, a p or the bare flag modos: true, which
 * holds no text and marks a spot among the paragraphs. Article ids are link targets:
 * precios.faqMas points to /ayuda#planes, so renaming that id breaks the link. Figures are typed
 * by hand: the 11 entries in modos must agree with "Once formas" here and "11 modos" elsewhere.
 */
const ayuda = {
  meta: {
    titulo: 'Ayuda · Velmot',
    descripcion:
      'Guías cortas para empezar, presentar, unirse, elegir modo de juego, montar una búsqueda de pistas y aclararte con los planes y la privacidad.',
  },
  etiqueta: 'Ayuda',
  titulo: '¿En qué te echamos una mano?',
  buscar: 'Buscar en la ayuda',
  buscarPista: 'Busca: QR, equipos, borrar…',
  encontrado: '{n} artículo encontrado',
  encontrados: '{n} artículos encontrados',
  sinResultados: 'No hay artículos con «{q}».',
  sinResultadosPista: 'Prueba con otra palabra o escríbenos a [{correo}](mailto:{correo}).',
  indice: 'Artículos de ayuda',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Empezar con Velmot',
      resumen: 'Tu cuenta, una plantilla y tu primera presentación.',
      claves: 'cuenta registro primera presentación plantilla crear editor diapositiva reto charla',
      contenido: [
        {
          ol: [
            '[Empieza gratis](/registro) y crea tu cuenta. Se guarda solo en este ordenador.',
            'En tu panel, pulsa __Nueva__ y elige __Reto__ o __Charla__. Si prefieres no empezar de cero, mira en __Plantillas__.',
            'Añade diapositivas: contenido, preguntas de Charla (votación, nube de palabras, escalas…) o preguntas de Reto, con puntos.',
            'Todo se guarda solo. Cuando la tengas lista, pulsa __Presentar__.',
          ],
        },
        {
          p: '¿Con prisa? [Probar la demo](/presentar/demo-vupa) abre un Reto ya hecho que te lo enseña todo en dos minutos.',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: 'La app de escritorio',
      resumen: 'Instala Velmot en tu Mac o en tu PC con Windows y úsalo sin internet.',
      claves:
        'descargar instalar app aplicación escritorio mac windows apple silicon intel dmg exe sin internet offline',
      contenido: [
        {
          ul: [
            'La app lo trae **todo dentro**: sin internet, sin terminal y sin nada más que instalar.',
            'Hay tres versiones: Mac con Apple Silicon, Mac con Intel y Windows de 64 bits.',
            'La primera vez, el sistema pregunta si la app puede aceptar conexiones entrantes. Pulsa **Permitir**: así pueden entrar los móviles.',
          ],
        },
        { p: 'En [Descargar Velmot](/descarga) están los instaladores, con sus pasos.' },
      ],
    },
    {
      id: 'presentar',
      titulo: 'Presentar en directo',
      resumen: 'Proyecta, abre la Sala y avanza con el teclado o con el móvil.',
      claves: 'proyector pantalla sala qr código teclado mando siguiente revelar marcador podio',
      contenido: [
        {
          ol: [
            'Conecta el portátil al proyector y pulsa __Presentar__. Se abre la **Sala**, con el Código Velmot y el QR.',
            'Cuando estén dentro, empieza. Con [[→]] o [[Espacio]] avanzas, con [[←]] vuelves y con [[R]] revelas la respuesta.',
            'En un Reto, el **Marcador** sale entre preguntas y el **Podio**, al final.',
            'Después, el informe se queda en __Historial__: en CSV, en PDF y con un enlace para compartir los resultados.',
          ],
        },
        { p: 'Consejo: abre la presentación 10 minutos antes y entra con tu móvil para probar la red.' },
      ],
    },
    {
      id: 'unirse',
      titulo: 'Unirse desde el móvil',
      resumen: 'Con el código de 6 cifras, el QR o el enlace. Sin cuenta.',
      claves: 'participante público código pin qr enlace apodo no puedo entrar wifi red móvil portátil',
      contenido: [
        {
          ul: [
            'Escanea el QR de la pantalla, o abre [Unirme](/unirse) y escribe las 6 cifras del código.',
            'Elige un apodo y espera en la Sala a que empiece.',
          ],
        },
        {
          p: '**¿No carga la página?** El móvil tiene que estar en la **misma wifi** que el ordenador que presenta. Si hace falta, apaga los datos móviles y vuelve a escanear el QR.',
        },
      ],
    },
    {
      id: 'modos',
      titulo: 'Modos de juego',
      resumen: 'Once formas de jugar un Reto: cada cual por su cuenta, por equipos o A tu ritmo.',
      claves: 'modos juego equipos a tu ritmo',
      contenido: [
        {
          p: 'El modo se elige al lanzar un Reto. El plan Gratis incluye tres: Clásico, Carrera y Tira y afloja.',
        },
        { modos: true },
        {
          p: '__A tu ritmo__: cada persona avanza por su cuenta hasta la fecha límite. Va bien para repasar o para una formación sin horario. Todo el mundo tiene que estar en la misma red que tu ordenador.',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: 'Búsqueda de pistas con QR',
      resumen: 'Imprime tarjetas con QR, escóndelas y que cada equipo las escanee.',
      claves:
        'búsqueda pistas tesoro qr imprimir tarjetas esconder escanear cumpleaños campamento team building trampa',
      contenido: [
        {
          ol: [
            'En un Reto, añade una diapositiva de __Búsqueda de pistas__.',
            'Crea hasta 30 pistas. Cada una tiene un nombre, que sale en su tarjeta; un texto que se abre al encontrarla y que puede decir dónde está la siguiente; sus puntos y, si quieres, una pregunta para ganarla. Si activas __Es una trampa__, la pista quita puntos.',
            'Activa __Encontrarlas en orden__ si el orden importa.',
            'Pulsa __Imprimir hoja de QR__, recorta las tarjetas y escóndelas. Los códigos no cambian aunque edites la diapositiva: te sirven para otro día.',
            'El día del juego, abre la Sala. Cuando llegue la búsqueda, todo el mundo sale a buscar y escanea las tarjetas con la cámara del móvil.',
          ],
        },
        {
          p: '**Antes de empezar:** comprueba que la wifi llega a todos los escondites (el jardín, los pasillos…). Sin red, el móvil no puede apuntar la pista.',
        },
      ],
    },
    {
      id: 'gps',
      titulo: 'Brújula frío/caliente (GPS)',
      resumen: 'Al aire libre, una flecha lleva hasta cada pista. Necesita una página segura.',
      claves: 'gps ubicación brújula frío caliente exterior parque https certificado permisos iphone',
      contenido: [
        {
          ol: [
            'En la diapositiva de la búsqueda, activa __Brújula frío/caliente__.',
            'En cada escondite, pulsa __Usar mi ubicación actual__ o escribe las coordenadas.',
            'Ajusta el __Radio__. Recomendamos 15–\u206025\u00a0m: al aire libre, el GPS de un móvil se equivoca de 5 a 15\u00a0m.',
            'Durante el juego, cada móvil enseña una flecha y un termómetro que va de frío a quemando. La prueba de que han llegado sigue siendo el QR.',
          ],
        },
        {
          p: '**Importante:** los móviles solo dan su ubicación a páginas seguras (HTTPS). En la versión local, por wifi (`http://192.168…`), no funciona, salvo que instales un certificado de confianza en cada móvil. En interiores, usa solo el QR.',
        },
        {
          p: '**Con menores:** la ubicación se usa solo dentro del móvil y nunca se guarda. Marca una zona segura, con personas adultas y lejos del tráfico y del agua, y avisa a las familias.',
        },
      ],
    },
    {
      id: 'planes',
      titulo: 'Planes y límites',
      resumen: 'Qué incluye cada plan y hasta dónde llega.',
      claves:
        'precio plan gratis pro equipo empresa límite pagar cobro factura impuestos dólares usd anual mensual',
      contenido: [
        {
          p: 'Con Gratis tienes 5 presentaciones y hasta 50 personas por sesión. Pro, Equipo y Empresa amplían esos límites y añaden los 11 modos, tu marca, informes avanzados y edición compartida. El detalle está en [Precios](/precios).',
        },
        {
          p: '**En esta versión local no se cobra nada:** cambiar de plan es una simulación. Los precios son provisionales y están en dólares estadounidenses; los impuestos dependen de tu país y se calculan al pagar.',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: 'Privacidad y datos',
      resumen: 'Dónde se guarda todo, cómo exportarlo y cómo borrarlo.',
      claves: 'privacidad datos rgpd borrar exportar cookies anónimo menores seguridad local nube',
      contenido: [
        {
          ul: [
            'Todo se guarda en el ordenador que ejecuta Velmot. Nada sube a la nube.',
            'El público entra sin cuenta, con un apodo. Con __Modo seguro__, los apodos los inventa Velmot.',
            'En tu cuenta, __Exportar mis datos__ descarga un archivo con ellos y __Borrar mi cuenta__ la borra entera.',
            'Los enlaces públicos de resultados no enseñan nombres, y puedes retirarlos cuando quieras.',
          ],
        },
        {
          p: 'El detalle está en la [política de privacidad](/legal/privacidad) y en la de [cookies](/legal/cookies).',
        },
      ],
    },
  ],
  modos: {
    clasico: { nombre: 'Clásico', descripcion: 'Puntos por acierto y rapidez, marcador y podio.' },
    carrera: {
      nombre: 'Carrera',
      descripcion: 'Cada acierto te hace avanzar por la pista. ¡Primero en la meta gana!',
    },
    supervivencia: {
      nombre: 'Supervivencia',
      descripcion: 'Fallas y te quedas fuera mirando. Gana quien siga en pie.',
    },
    tira_afloja: {
      nombre: 'Tira y afloja',
      descripcion: 'Dos equipos y una cuerda: cada acierto tira hacia tu lado.',
    },
    duelos: { nombre: 'Duelos', descripcion: 'Eliminatorias 1 contra 1: gana quien acierta antes.' },
    conquista: {
      nombre: 'Conquista',
      descripcion: 'Cada acierto conquista una casilla del mapa o roba una al rival.',
    },
    pulsador: {
      nombre: 'Pulsador',
      descripcion: 'El primero en pulsar responde. Si falla, rebota a los demás.',
    },
    mas_cercano: {
      nombre: 'El más cercano',
      descripcion: 'Preguntas con número: gana quien más se acerca.',
    },
    apuesta: { nombre: 'Apuesta', descripcion: 'Antes de cada pregunta, apuesta parte de tus puntos.' },
    torre: { nombre: 'Torre', descripcion: 'Cada acierto añade un bloque; un fallo la tumba.' },
    dibuja_vota: {
      nombre: 'Dibuja y vota',
      descripcion: 'Dibuja en el móvil y el público vota el mejor.',
    },
  },
  contactoTitulo: '¿No encuentras lo que buscas?',
  contactoTexto: 'Escríbenos y te respondemos en persona.',
  contactoBoton: 'Escribir a {correo}',
}

/**
 * The four documents terminos, privacidad, cookies and aviso share meta, titulo, resumen and
 * secciones; only cookies adds tabla, the column headings, and filas, the rows. A bloques array
 * mixes plain strings with { lista } objects, so code reading it must tell the two apart, and
 * their order is the reading order. Section ids are unique only within one document: objeto, uso
 * and ley occur in both terminos and aviso. Some facts are stated twice and must change together,
 * such as the minimum age of 14 in terminos and privacidad, or the name vupa_sesion in filas and
 * in the borrar section.
 */
const legal = {
  borrador: {
    titulo: 'Borrador: pendiente de revisión legal.',
    texto:
      'Este texto es un ejemplo adaptado a la versión local de Velmot. No es definitivo ni sustituye el consejo de un profesional.',
  },
  avisoTraduccion: {
    texto: 'Esta traducción es orientativa. La versión que vale legalmente es la {enlace}.',
    enlace: 'versión en español',
  },
  actualizado: 'Última actualización: {fecha}',
  indice: 'Índice',
  enEstaPagina: 'En esta página',
  otros: 'Otros textos legales',
  nombres: {
    privacidad: 'Privacidad',
    terminos: 'Términos',
    cookies: 'Cookies',
    aviso: 'Aviso legal',
  },
  terminos: {
    meta: {
      titulo: 'Términos de uso · Velmot',
      descripcion: 'Las reglas para usar Velmot: qué puedes esperar de la herramienta y qué esperamos de ti.',
    },
    titulo: 'Términos de uso',
    resumen: 'Las reglas para usar Velmot: qué puedes esperar de la herramienta y qué esperamos de ti.',
    secciones: [
      {
        id: 'objeto',
        titulo: 'Qué es Velmot',
        bloques: [
          'Velmot es una herramienta para hacer presentaciones interactivas y concursos en directo: tú proyectas la pantalla y el público responde desde sus propios dispositivos. Estos términos se aplican a la versión local, la que funciona en tu ordenador.',
        ],
      },
      {
        id: 'cuenta',
        titulo: 'Tu cuenta',
        bloques: [
          {
            lista: [
              'Para crear una cuenta tienes que haber cumplido 14 años y dar un correo válido.',
              'Cuida tu contraseña: respondes de lo que se haga con tu cuenta.',
              'El público no necesita cuenta para participar.',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: 'Qué se puede hacer y qué no',
        bloques: [
          'Usa Velmot con respeto y dentro de la ley. No está permitido:',
          {
            lista: [
              'Publicar contenido ilegal, que incite al odio o que vulnere los derechos de otras personas.',
              'Pedir al público, sin una base legal, datos que no hacen falta o datos especialmente protegidos (salud, religión…).',
              'Intentar entrar en cuentas, sesiones o datos ajenos, o entorpecer el funcionamiento de Velmot.',
            ],
          },
          'Moderar una sesión corresponde a quien la presenta. Los filtros y las herramientas de moderación de Velmot ayudan.',
        ],
      },
      {
        id: 'tu-contenido',
        titulo: 'Tu contenido',
        bloques: [
          'Tus presentaciones, preguntas, imágenes y resultados son tuyos. Solo los usamos para que Velmot funcione. Asegúrate de tener los derechos de las imágenes y los textos que añadas.',
        ],
      },
      {
        id: 'planes',
        titulo: 'Planes y precios',
        bloques: [
          'Los planes y sus precios están en [Precios](/precios). Son provisionales, en dólares estadounidenses (USD) y sin impuestos, que dependen de tu país y se calculan al pagar. **En esta versión local no se cobra nada: cambiar de plan es una simulación.** Si algún día hay cobros reales, antes te contaremos las condiciones y tendrás que aceptarlas expresamente.',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: 'Disponibilidad',
        bloques: [
          'Velmot funciona en el ordenador donde está instalado, así que depende de ese equipo y de la red de la sala. Haz copias de seguridad y prueba la conexión antes de cada sesión importante.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Marca y programa',
        bloques: [
          'La marca, el logotipo, el diseño, los sonidos y el programa son del titular de Velmot. Puedes usarlos dentro de la herramienta, pero no copiarlos ni distribuirlos por separado.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilidad',
        bloques: [
          'Velmot está en pruebas y se ofrece tal como es. Dentro de lo que permite la ley, no respondemos de daños indirectos ni de datos perdidos por un fallo del ordenador donde funciona.',
        ],
      },
      {
        id: 'baja',
        titulo: 'Darte de baja',
        bloques: [
          'Puedes borrar tu cuenta cuando quieras, desde la propia cuenta. Si incumples estos términos, podemos suspender tu acceso.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Ley aplicable y contacto',
        bloques: [
          'Estos términos se rigen por la ley española. Si tienes dudas, escribe a {correo}. Los consumidores conservan los derechos que les da la ley del lugar donde viven.',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: 'Privacidad · Velmot',
      descripcion: 'Cómo trata Velmot los datos de quien presenta y de quien participa.',
    },
    titulo: 'Política de privacidad',
    resumen:
      'Cómo trata Velmot los datos de quien presenta y de quien participa. Es corta y clara porque casi todo se queda en tu ordenador.',
    secciones: [
      {
        id: 'resumen',
        titulo: 'Lo esencial',
        bloques: [
          {
            lista: [
              'Velmot funciona **en tu ordenador y en tu red local**. Los datos se guardan en un archivo de ese ordenador, no en la nube.',
              'Para responder **no hace falta cuenta**: basta un apodo, el que cada cual elija.',
              'No vendemos datos, no ponemos publicidad y no usamos herramientas de seguimiento.',
              'Puedes exportar o borrar tu cuenta y tus presentaciones cuando quieras.',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: 'Quién responde de los datos',
        bloques: [
          '**De los de tu cuenta:** el titular de Velmot, cuyos datos de identificación están pendientes de completar (nombre, dirección y, si lo tiene, número suizo de empresa, UID). Contacto: {correo}.',
          '**De los de tu público:** tú, como persona u organización que crea y presenta la sesión; Velmot es solo la herramienta. Si activas el formulario de entrada, por ejemplo para pedir la clase o el departamento, tú decides qué se pregunta y para qué, y tienes que informar a quienes participan.',
        ],
      },
      {
        id: 'datos',
        titulo: 'Qué datos tratamos',
        bloques: [
          {
            lista: [
              '**Cuenta:** tu nombre, tu correo, tu contraseña (guardada con un algoritmo de derivación de claves, nunca en claro), para qué piensas usar Velmot y el plan elegido.',
              '**Contenido:** tus presentaciones, tus plantillas y las imágenes que subes.',
              '**Sesiones:** el apodo y el avatar de cada participante, sus respuestas, sus puntos y, si lo activas, los campos del formulario de entrada.',
              '**Ubicación, solo en la búsqueda de pistas con brújula:** se usa dentro del móvil para dibujar la flecha. Ni se envía ni se guarda.',
              '**Datos técnicos:** una cookie de sesión que mantiene tu cuenta abierta. Lo explica la [política de cookies](/legal/cookies).',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: 'Para qué los usamos',
        bloques: [
          {
            lista: [
              'Darte acceso a tu cuenta y guardar tus presentaciones: ejecución del contrato (art.\u00a06.1.b RGPD).',
              'Mostrar los resultados, el Marcador, el Podio y los informes de cada sesión: ejecución del contrato y, para el público, interés legítimo de quien organiza la sesión (art.\u00a06.1.f RGPD).',
              'Proteger las cuentas limitando los intentos de entrada: interés legítimo en la seguridad.',
              'Proponerte plantillas según el uso que nos has dicho: ejecución del contrato, sin perfiles comerciales.',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: 'Dónde están y quién los ve',
        bloques: [
          'En una base de datos local, en el ordenador que ejecuta Velmot. Los móviles del público llegan a él por la red de la sala. No cedemos datos a terceros ni los llevamos fuera de Suiza y del Espacio Económico Europeo.',
          'Los ven quienes usan ese ordenador y las personas del mismo Velmot con las que compartes una presentación. Un enlace público de resultados enseña resultados agregados, sin datos personales, a cualquiera que lo tenga; puedes retirarlo en todo momento.',
        ],
      },
      {
        id: 'conservacion',
        titulo: 'Cuánto tiempo se guardan',
        bloques: [
          'Mientras tengas la cuenta. Puedes borrar sesiones del historial en cualquier momento y, si borras la cuenta, se borran también sus presentaciones y sus sesiones. Las copias de seguridad del ordenador dependen de quien lo administra.',
        ],
      },
      {
        id: 'derechos',
        titulo: 'Tus derechos',
        bloques: [
          'Tienes derecho de acceso, rectificación, supresión, oposición, limitación y portabilidad. Así los ejerces:',
          {
            lista: [
              '**Acceso y portabilidad:** en tu cuenta, __Exportar mis datos__ descarga un archivo con tu cuenta y tus presentaciones.',
              '**Rectificación:** cambia tu nombre y tus datos en tu cuenta.',
              '**Supresión:** en tu cuenta, __Borrar mi cuenta__ lo elimina todo de este Velmot.',
              'Para cualquier otra petición, escribe a {correo}.',
            ],
          },
          'También puedes reclamar ante el Comisionado Federal de Protección de Datos y de la Información de Suiza (PFPDT, www.edoeb.admin.ch) y, si vives en la Unión Europea, ante la autoridad de protección de datos de tu país.',
        ],
      },
      {
        id: 'menores',
        titulo: 'Menores',
        bloques: [
          'Para crear una cuenta hay que tener al menos 14 años. En el público se participa sin cuenta, con un apodo. Si usas Velmot con menores, activa __Modo seguro__ (los apodos los inventa Velmot), no pidas datos personales en el formulario de entrada y avisa a las familias antes de una búsqueda de pistas con ubicación.',
        ],
      },
      {
        id: 'seguridad',
        titulo: 'Seguridad',
        bloques: [
          'Las contraseñas nunca se guardan en claro. La cookie de sesión está protegida: los programas del navegador no pueden leerla. Los intentos de entrada tienen un límite, y las soluciones de un Reto nunca llegan a los móviles antes de tiempo. Por tu parte, ponle contraseña al ordenador que ejecuta Velmot y usa una red de confianza.',
        ],
      },
      {
        id: 'cambios',
        titulo: 'Cambios',
        bloques: [
          'Si cambiamos algo importante de esta política, te lo diremos dentro de Velmot antes de que se aplique.',
        ],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookies · Velmot',
      descripcion: 'Qué guarda Velmot en tu navegador y para qué: solo lo imprescindible.',
    },
    titulo: 'Política de cookies',
    resumen: 'Qué guarda Velmot en tu navegador y para qué. En resumen: solo lo imprescindible.',
    secciones: [
      {
        id: 'que',
        titulo: 'Qué usamos',
        bloques: [
          'Solo **cookies y almacenamiento técnicos**, imprescindibles para que Velmot funcione. No hay cookies de publicidad, de analítica ni de terceros.',
        ],
      },
      {
        id: 'consentimiento',
        titulo: '¿Por qué no te pedimos permiso?',
        bloques: [
          'Porque las cookies estrictamente necesarias para un servicio que has pedido están exentas de consentimiento (art.\u00a022.2 de la LSSI). Por eso solo ves un aviso informativo. Si algún día añadimos otras, te pediremos permiso antes, y rechazarlas será igual de fácil que aceptarlas.',
        ],
      },
      {
        id: 'borrar',
        titulo: 'Cómo borrarlas',
        bloques: [
          'Desde los ajustes de tu navegador, en el apartado de privacidad o de datos de sitios. Si borras `vupa_sesion`, tendrás que volver a entrar en tu cuenta.',
        ],
      },
    ],
    tabla: {
      etiqueta: 'Tabla de cookies',
      nombre: 'Nombre',
      tipo: 'Tipo',
      para: 'Para qué',
      duracion: 'Duración',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: 'Cookie técnica',
        para: 'Mantener abierta tu sesión de cuenta',
        dura: '12 horas, o 30 días si marcas «Mantener la sesión abierta» o acabas de crear la cuenta',
      },
      {
        nombre: 'orvane_idioma',
        tipo: 'Cookie técnica',
        para: 'Recordar el idioma que eliges para la web',
        dura: '1 año',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: 'Almacenamiento local',
        para: 'Recordar que ya has leído este aviso',
        dura: 'Hasta que borres los datos del navegador',
      },
      {
        nombre: 'vupa_ref',
        tipo: 'Almacenamiento local',
        para: 'Solo si llegas por el enlace de un vendedor: recordar quién te recomendó Velmot, para reconocerle la venta si creas una cuenta',
        dura: '60 días',
      },
      {
        nombre: 'Preferencias',
        tipo: 'Almacenamiento local',
        para: 'Letra grande, alto contraste, reducir animaciones, idioma, sonido',
        dura: 'Hasta que borres los datos del navegador',
      },
      {
        nombre: 'Partida en curso',
        tipo: 'Almacenamiento local',
        para: 'Volver a tu partida si se recarga la página del móvil',
        dura: 'Hasta que termina la sesión',
      },
      {
        nombre: 'vupa_conocido',
        tipo: 'Cookie técnica',
        para: 'Que puedas entrar en tu cuenta desde este navegador aunque otra persona de tu misma red pruebe muchas contraseñas',
        dura: '1 año',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: 'Aviso legal · Velmot',
      descripcion: 'Los datos del titular de Velmot y las condiciones de uso de esta web.',
    },
    titulo: 'Aviso legal',
    resumen: 'Quién está detrás de Velmot y en qué condiciones puedes usar esta web.',
    secciones: [
      {
        id: 'titular',
        titulo: 'Quién está detrás',
        bloques: [
          'Estos son los datos del titular de esta web y de Velmot:',
          {
            lista: [
              '**Titular:** [pendiente: nombre completo o razón social]',
              '**Dirección:** [pendiente: dirección postal en Suiza]',
              '**UID:** [pendiente: número suizo de empresa, CHE-…, si lo hay]',
              '**Correo:** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: 'Para qué es esta web',
        bloques: [
          'Esta web presenta Velmot, una herramienta para hacer presentaciones interactivas y concursos en directo. Explica sus planes, su descarga y su uso, y en ella puedes crear una cuenta y entrar.',
          'Velmot se rige por los [términos de uso](/legal/terminos); los datos personales, por la [política de privacidad](/legal/privacidad), y las cookies, por la [política de cookies](/legal/cookies).',
        ],
      },
      {
        id: 'uso',
        titulo: 'Uso de la web',
        bloques: [
          'Puedes visitarla gratis y sin registrarte. A cambio, te comprometes a usarla dentro de la ley, sin perjudicar su funcionamiento ni los derechos de otras personas.',
        ],
      },
      {
        id: 'propiedad',
        titulo: 'Propiedad intelectual e industrial',
        bloques: [
          'La marca, el logotipo, el diseño, los textos, las imágenes, los sonidos y los programas de esta web son de su titular o se usan con permiso. Para reproducirlos, distribuirlos o transformarlos hace falta una autorización expresa, salvo para uso personal y privado.',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: 'Responsabilidad',
        bloques: [
          'Cuidamos la información de esta web, pero puede tener errores u omisiones. El titular no responde de los daños que cause su uso ni de interrupciones ajenas a su control.',
          'Los enlaces a páginas de otros son solo una referencia: no controlamos su contenido ni respondemos de él.',
        ],
      },
      {
        id: 'ley',
        titulo: 'Ley aplicable y tribunales',
        bloques: [
          'Este aviso se rige por la ley española. Si eres consumidor, son competentes los tribunales de tu domicilio; en los demás casos, los del domicilio del titular, salvo que la ley diga otra cosa.',
        ],
      },
    ],
  },
}

/**
 * Joins ayuda, legal and the imported TEXTOS_GRAFICOS by reference, so editing any of them changes
 * this table too. Without as const the strings are typed as string, which lets another language
 * share the shape with different words. Split sentences carry their own spaces: comun.cookies
 * gives "Solo usamos " + "cookies técnicas" + " para mantener…", and trimming a piece would glue
 * words together. Singular cases have separate keys: in registro.promo, descuento 20 with meses 3
 * reads "20 % de descuento durante 3 meses", while validoUnMes avoids "1 meses". Translations must
 * keep every {slot} name unchanged.
 */
export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · Presenta, pregunta y juega en directo',
      descripcion: 'Presentaciones interactivas y concursos en vivo. El público responde desde el móvil.',
    },
    saltar: 'Saltar al contenido',
    idioma: 'Idioma',
    cabecera: {
      inicio: 'Velmot, ir a la portada',
      navPrincipal: 'Principal',
      navMovil: 'Principal (móvil)',
      menu: 'Menú',
      funciones: 'Funciones',
      descarga: 'Descarga',
      precios: 'Precios',
      ayuda: 'Ayuda',
    },
    acciones: {
      entrar: 'Entrar',
      empiezaGratis: 'Empieza gratis',
      empiezaCorto: 'Empezar',
      irPanel: 'Ir a mi panel',
      probarDemo: 'Probar la demo',
      verPrecios: 'Ver precios',
    },
    pie: {
      descripcion:
        'Presentaciones que se responden desde el móvil y concursos en directo. Funciona en tu propia red: los datos no salen de la sala.',
      producto: 'Producto',
      ayuda: 'Ayuda',
      legal: 'Legal',
      funciones: 'Funciones',
      precios: 'Precios',
      demo: 'Probar la demo',
      unirse: 'Unirme con un código',
      descarga: 'Descargar la app',
      centroAyuda: 'Centro de ayuda',
      primerosPasos: 'Primeros pasos',
      contacto: 'Contacto',
      aviso: 'Aviso legal',
      privacidad: 'Privacidad',
      terminos: 'Términos',
      cookies: 'Cookies',
      derechos: '© {anio} Velmot · Versión local en pruebas',
      dudas: '¿Dudas? Escríbenos a',
    },
    cookies: {
      region: 'Aviso de cookies',
      antes: 'Solo usamos ',
      destacado: 'cookies técnicas',
      despues: ' para mantener tu sesión abierta. Nada de publicidad ni de seguimiento.',
      corto: 'Solo cookies técnicas, sin seguimiento.',
      masInfo: 'Más información',
      entendido: 'Entendido',
    },
    unirse: {
      etiqueta: '¿Tienes un código?',
      placeholder: '123 456',
      boton: 'Unirme',
      ayuda: 'Son las 6 cifras que ves en la pantalla. No necesitas cuenta.',
      errorCifras: 'El Código Velmot tiene 6 cifras. Revísalo en la pantalla o escanea el QR.',
      errorNoExiste: 'Ese código no existe. Revisa las 6 cifras o pide el QR.',
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · Presentaciones que se responden y concursos en directo',
      descripcion:
        'Proyecta, pregunta y juega: tu público responde desde el móvil con un código o un QR, sin registrarse. Funciona en tu red local y los datos no salen de la sala.',
    },
    hero: {
      insignia: 'Funciona en tu red, sin internet',
      titulo: 'Tu charla, en conversación con toda la sala',
      texto:
        'Votaciones, nubes de palabras, preguntas y concursos en la misma pantalla. La gente escanea el QR o escribe el código y contesta desde su móvil, sin registrarse.',
      nota: 'Gratis y sin tarjeta. Tu público no necesita cuenta.',
    },
    mini: {
      descripcion:
        'Ejemplo de una votación en directo: la gente responde desde el móvil y los votos suben en la pantalla.',
      enDirecto: 'En directo',
      codigo: 'Código Velmot · 482\u00a0913',
      pregunta: '¿Qué te llevas de la sesión de hoy?',
      opciones: ['Ideas para mañana mismo', 'Ganas de seguir', 'Dudas resueltas', 'Un buen rato'],
      respuestaUna: '{n} respuesta',
      respuestasVarias: '{n} respuestas',
      red: 'velmot · tu red local',
      sala: '{n} en la Sala',
    },
    asi: {
      etiqueta: 'Así se juega',
      titulo: 'Del móvil de cada uno a la pantalla de todos',
      texto: 'Elige una actividad y mira: las respuestas llegan al momento.',
    },
    paraQuien: {
      etiqueta: 'Para quién',
      titulo: 'Para quien habla delante de gente',
      ejemplosDe: 'Ejemplos para {grupo}',
      educacion: {
        titulo: 'Educación',
        texto: 'Repasa con un Reto, comprueba qué se ha entendido y da voz a quien nunca levanta la mano.',
        ejemplos: ['Repaso de examen', 'Debate en clase', 'Tutorías'],
      },
      empresas: {
        titulo: 'Empresas y formación',
        texto:
          'Talleres, reuniones y formación interna con preguntas anónimas, escalas y un informe al acabar.',
        ejemplos: ['Formación interna', 'Retrospectivas', 'Clima laboral'],
      },
      eventos: {
        titulo: 'Eventos',
        texto:
          'Votaciones de toda la sala, preguntas para quien habla y un concurso final de los que se recuerdan.',
        ejemplos: ['Congresos', 'Presentaciones', 'Ferias'],
      },
      familia: {
        titulo: 'Familia y amigos',
        texto:
          'Cumpleaños, cenas y viajes con preguntas sobre el grupo, una búsqueda de pistas y un Podio con risas.',
        ejemplos: ['Cumpleaños', 'Bodas', 'Noche de juegos'],
      },
    },
    funciones: {
      etiqueta: 'Funciones',
      titulo: 'Charla y Reto, en el mismo sitio',
      texto:
        'Pasa de una votación a un concurso en la misma sesión, sin cambiar de programa y sin que nadie tenga que volver a entrar.',
      preguntas: {
        titulo: 'Preguntas en vivo',
        texto:
          'Votaciones, escalas, ranking, 100 puntos para repartir y cuadrícula 2×2. El público también pregunta, y vota lo que más le interesa.',
      },
      concursos: {
        titulo: 'Concursos y 11 modos',
        texto:
          'Puntos por acertar y por ser rápido, Marcador y Podio. En Clásico, Carrera, Supervivencia o Duelos, por equipos o A tu ritmo.',
      },
      nube: {
        titulo: 'Nube de palabras y pizarra',
        texto:
          'Las palabras que más se repiten crecen. En la pizarra, las notas se ordenan por zonas: para idear o para una retro.',
      },
      pistas: {
        titulo: 'Búsqueda de pistas',
        texto:
          'Imprime tarjetas con QR, escóndelas y que cada equipo las escanee. Al aire libre, una brújula dice frío o caliente.',
      },
      informes: {
        titulo: 'Informes al terminar',
        texto:
          'Participación y aciertos de cada pregunta, y el Marcador final. En CSV, en PDF o con un enlace de solo lectura.',
      },
      privado: {
        titulo: 'Privado y sin internet',
        texto:
          'Funciona en tu red local y el público no necesita cuenta. Los datos se quedan en tu ordenador, no en una nube.',
      },
    },
    pasos: {
      etiqueta: 'Cómo funciona',
      titulo: 'En marcha en 3 pasos',
      paso: 'Paso {n}: ',
      crea: {
        titulo: 'Crea o elige una plantilla',
        texto: 'Escribe tus preguntas o parte de una plantilla. Mezcla contenido, preguntas y retos.',
      },
      proyecta: {
        titulo: 'Proyecta el código y el QR',
        texto:
          'Pulsa «Presentar» y la gente entra con su móvil o su portátil: escribe el Código Velmot de 6 cifras, y dentro. Sin registrarse.',
      },
      mira: {
        titulo: 'Mira cómo responde la sala',
        texto:
          'Las respuestas llegan en directo. Al final, el Podio, el informe y un enlace para compartirlo.',
      },
    },
    sinInternet: {
      etiqueta: 'Sin internet',
      titulo: '¿Se cae la wifi del hotel?\nVelmot ni se entera.',
      texto:
        'Aulas sin cobertura, hoteles con la red saturada, empresas que no dejan salir un dato: Velmot monta la sala en tu portátil y funciona igual.',
      sala: {
        titulo: 'Tu portátil es la sala',
        texto:
          'Con la app de escritorio, todo Velmot vive en tu ordenador: presentaciones, respuestas y resultados. No hay servidores de nadie más.',
      },
      wifi: {
        titulo: 'El público entra por tu red',
        texto:
          'Basta la wifi del sitio o el punto de acceso de tu móvil, aunque no tengan internet. Escanean el QR y contestan sin gastar datos.',
      },
      datos: {
        titulo: 'Lo que se responde ahí, ahí se queda',
        texto:
          'Nada pasa por una nube: las respuestas se guardan en tu ordenador. Tranquiliza a empresas, a colegios y a quien trata temas delicados.',
      },
      online: {
        titulo: 'Y online, cuando te convenga',
        texto: '¿Buena conexión o público repartido? Usa Velmot desde el navegador, sin instalar nada.',
      },
      enlaceAyuda: 'Cómo preparar la sala',
      nota: 'Para Mac y Windows. Tu público no instala nada: le basta el navegador del móvil.',
    },
    plantillas: {
      etiqueta: 'Plantillas',
      titulo: 'No empieces desde cero',
      texto: 'Elige, adapta y presenta. Estas cuatro son una muestra de la biblioteca.',
      reto: 'Reto',
      charla: 'Charla',
      incluye: 'Incluye:',
      nota: 'Todas las plantillas te esperan en la sección «Plantillas» de tu panel en cuanto creas la cuenta.',
      lista: [
        {
          titulo: 'Repaso de clase',
          texto: 'Cinco preguntas con puntos antes del examen y, de paso, ves qué se ha quedado.',
          incluye: 'opción múltiple, verdadero o falso, ordenar.',
        },
        {
          titulo: 'Formación interna',
          texto:
            'Una votación anónima para romper el hielo, preguntas del público y una valoración al final.',
          incluye: 'votación, preguntas del público, escalas.',
        },
        {
          titulo: 'Retro de equipo',
          texto: 'Qué funcionó, qué cambiamos y qué va primero, con las ideas de todos en la pizarra.',
          incluye: 'pizarra, cuadrícula 2×2, repartir 100.',
        },
        {
          titulo: 'Búsqueda del tesoro',
          texto: 'QR escondidos, caza de fotos y dibujos por equipos, para cumpleaños y excursiones.',
          incluye: 'búsqueda de pistas, caza de fotos, dibujo.',
        },
      ],
    },
    precios: {
      etiqueta: 'Precios',
      titulo: 'Gratis para empezar',
      texto: 'Tu público nunca paga ni se registra. Si necesitas más sitio, están Pro y Equipo.',
      boton: 'Ver todos los planes',
      gratis: 'Para siempre',
      desde: 'Pagando al año',
      personas: 'Hasta {n} personas por sesión',
      nota: 'Precios provisionales en dólares (USD). Los impuestos dependen de tu país y se calculan al pagar. En esta versión local no se cobra nada.',
    },
    testimonios: {
      etiqueta: 'Lo que se cuenta',
      titulo: 'Salas que participan',
      aviso: 'Testimonios de ejemplo: aún no son de personas reales.',
      ejemplo: '(ejemplo)',
      comillaAbre: '«',
      comillaCierra: '»',
      lista: [
        {
          cita: 'La gente participa desde el primer minuto. Y como va por mi propia red, ya no dependo de la wifi del sitio.',
          quien: 'Carmen, formadora de equipos',
        },
        {
          cita: 'Hicimos una búsqueda de pistas en el cumpleaños de mi hija. Aún me hablan de los QR del jardín.',
          quien: 'Andrés, padre de tres',
        },
        {
          cita: 'En la reunión trimestral usamos escalas y preguntas anónimas. Habló gente que nunca dice nada.',
          quien: 'Elena, responsable de personas',
        },
      ],
    },
    faq: {
      etiqueta: 'Preguntas frecuentes',
      titulo: 'Lo que sueles preguntar',
      antesAyuda: '¿No está tu duda? Mira el ',
      enlaceAyuda: 'centro de ayuda',
      despuesAyuda: '.',
      lista: [
        {
          pregunta: '¿El público tiene que instalar algo o crear una cuenta?',
          antes:
            'No. Entran desde el navegador del móvil o del portátil, con el Código Velmot de 6 cifras, con el enlace o con el QR. Eligen un apodo y listo.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '¿De verdad funciona sin internet?',
          antes:
            'Sí. Velmot corre en tu ordenador y el público se conecta a la misma wifi: la del sitio o la que compartes desde tu móvil. Da igual que esa red no tenga salida a internet.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '¿Dónde se guardan las respuestas?',
          antes:
            'En un archivo de tu ordenador. Nada se envía a servidores de fuera, y puedes exportarlas en CSV o borrarlas cuando quieras. Lee la ',
          enlace: 'política de privacidad',
          href: '/legal/privacidad',
          despues: '.',
        },
        {
          pregunta: '¿Cuánta gente puede participar?',
          antes:
            'Depende de tu plan: en cada sesión caben hasta {gratis} con Gratis, {pro} con Pro y {equipo} con Equipo. Mira el detalle en ',
          enlace: 'Precios',
          href: '/precios',
          despues: '.',
        },
        {
          pregunta: '¿En qué se diferencian un Reto y una Charla?',
          antes:
            'Un Reto es un concurso: puntos por acertar y por ser rápido, Marcador y Podio. Una Charla es una presentación interactiva, con votaciones, nubes de palabras y preguntas del público, sin puntos. Y puedes combinarlos.',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '¿Puedo probarlo antes de crear una cuenta?',
          antes: 'Claro. Pulsa ',
          enlace: 'Probar la demo',
          href: '/presentar/demo-vupa',
          despues: ', abre otra pestaña o coge el móvil y únete con el código que aparece.',
        },
      ],
    },
    final: {
      titulo: 'En tu próxima sesión, que hable toda la sala',
      texto:
        'Crea tu cuenta gratis y sin tarjeta, o prueba la demo ahora mismo. Todo se queda en tu ordenador.',
    },
  },
  sala: {
    tipos: 'Tipos de actividad',
    ejemplo:
      'Ejemplo de {actividad} en el ambiente {ambiente}: el público responde desde el móvil y aparece en la pantalla de la sala.',
    loQueVe: 'Lo que ve la sala',
    elMovil: 'El móvil de quien responde',
    ambiente: {
      etiqueta: 'Ambiente',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: 'Colores vivos, puntos y celebraciones: para familias, amigos y clases.',
      textoPro: 'El mismo motor, sobrio y con los datos por delante: para reuniones, formación y eventos.',
    },
    codigo: 'Código',
    respondido: '{n} de {total} han respondido',
    correcta: 'Correcta',
    palabras: '{n} palabras distintas · La que más: «{palabra}» ({veces})',
    respuestas: '{n} respuestas',
    jugador: 'Lucía',
    modo: 'Clásico',
    deTotal: '{i} de {n}',
    pts: '{n}\u00a0pts',
    escribeUna: 'Escribe una palabra.',
    palabra: 'Palabra 1',
    cuentanos: 'Cuéntanos',
    escribeAqui: 'Escribe aquí lo que piensas',
    enviar: 'Enviar',
    enviada: '¡Respuesta enviada!',
    enviadaPro: 'Respuesta registrada',
    charla: 'Gracias. Mira la pantalla grande para ver qué opina la sala.',
    conPuntos: 'Crucemos los dedos… mira la pantalla grande.',
    conPuntosPro: 'Mira la pantalla grande para ver el resultado.',
    acierto: '¡Bien visto!',
    aciertoPro: 'Respuesta correcta',
    apodos: ['Ana', 'Leo', 'Irene', 'Pablo', 'Vera'],
    nube: {
      titulo: 'Nube de palabras',
      texto: 'Cuanto más se repite una palabra, más crece.',
      fiesta: {
        pregunta: 'La cena de esta noche, en una palabra',
        rondas: ['Risas', 'Bailar', 'Risas', 'Juegos'],
        base: ['Risas', 'Risas', 'Amigos', 'Música', 'Pizza', 'Bailar'],
      },
      pro: {
        pregunta: 'Nuestro trimestre, en una palabra',
        rondas: ['Foco', 'Datos', 'Foco', 'Ritmo'],
        base: ['Foco', 'Foco', 'Clientes', 'Equipo', 'Crecer', 'Calidad'],
      },
    },
    reto: {
      titulo: 'Reto',
      texto: 'Puntos por acertar y por ser rápido.',
      fiesta: {
        pregunta: '¿Cuántas patas tiene una araña?',
        opciones: ['Seis', 'Ocho', 'Diez', 'Doce'],
      },
      pro: {
        pregunta: '¿Qué contraseña es la más segura?',
        opciones: ['Password123', 'gato-luna-tren', 'Enero2026', 'qwerty'],
      },
    },
    votacion: {
      titulo: 'Votación',
      texto: 'Cada voto empuja su barra.',
      fiesta: {
        pregunta: '¿Qué superpoder te pides?',
        opciones: ['Volar', 'Ser invisible', 'Viajar en el tiempo'],
      },
      pro: {
        pregunta: '¿Qué va primero este trimestre?',
        opciones: ['Captar clientes', 'Cuidar a los clientes', 'Mejorar el producto'],
      },
    },
    muro: {
      titulo: 'Muro de respuestas',
      texto: 'Lo que escribe cada uno, a la vista de todos.',
      fiesta: {
        pregunta: '¿Qué no puede faltar en un viaje?',
        rondas: ['Bocadillos de tortilla', 'Una baraja', 'Ganas de perderse'],
        previas: ['El cargador del móvil', 'Música para el coche'],
      },
      pro: {
        pregunta: '¿Qué frena hoy al equipo?',
        rondas: ['Esperar aprobaciones', 'Prioridades que cambian', 'Datos en cinco sitios'],
        previas: ['Demasiadas reuniones', 'Correos sin respuesta'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: 'Página no encontrada · Velmot',
      etiqueta: 'Error 404',
      titulo: 'Esta página se ha perdido por el camino',
      texto:
        'Puede que el enlace esté mal escrito o que la página ya no exista. Vuelve a la portada o busca en la ayuda.',
      inicio: 'Volver a la portada',
      ayuda: 'Ir a la ayuda',
    },
    fallo: {
      etiqueta: 'Algo ha fallado',
      titulo: 'Vaya, esto no ha salido bien',
      texto:
        'Ha habido un problema al cargar la página. Inténtalo otra vez; si sigue pasando, vuelve a la portada.',
      reintentar: 'Intentar de nuevo',
      inicio: 'Volver a la portada',
    },
  },
  precios: {
    meta: {
      titulo: 'Precios · Velmot',
      descripcion:
        'Los planes de Velmot: Gratis, Pro, Equipo y Empresa. Precios provisionales en dólares; impuestos según el país.',
    },
    etiqueta: 'Precios',
    titulo: 'Empieza gratis y crece cuando lo necesites',
    subtitulo: 'Tu público nunca paga ni se registra. Los precios son **provisionales**.',
    formaPago: 'Forma de pago',
    mensual: 'Mensual',
    anual: 'Anual',
    descuentoAnual: '\u221220\u00a0%',
    ahorroAnual: 'Pagando al año ahorras un 20\u00a0%.',
    ahorroMensual: 'Pagas mes a mes y cancelas cuando quieras.',
    notaPrecios:
      'Precios provisionales en **dólares estadounidenses (USD)**. Los impuestos dependen de tu país y se calculan al pagar. En esta versión local no se cobra nada.',
    recomendado: 'Recomendado',
    tuPlan: 'Tu plan',
    aMedida: 'A medida',
    porMes: '/ mes',
    presupuesto: 'Presupuesto según tu organización.',
    paraSiempre: 'Para siempre. Sin tarjeta.',
    alAno: '{precio} al año · provisional',
    facturadoMes: 'Facturado cada mes · provisional',
    botonEmpresa: 'Hablemos',
    asuntoEmpresa: 'Velmot Empresa',
    irPanel: 'Ir a mi panel',
    empiezaGratis: 'Empieza gratis',
    cambiarA: 'Cambiar a {plan}',
    elegir: 'Elegir {plan}',
    planes: {
      gratis: {
        nombre: 'Gratis',
        lema: 'Para probar y para sesiones pequeñas',
        destacados: [
          'Hasta 50 personas por sesión',
          '5 presentaciones',
          'Todos los tipos de pregunta',
          'Modos Clásico, Carrera y Tira y afloja',
          'Resultados en CSV',
        ],
      },
      pro: {
        nombre: 'Pro',
        lema: 'Para formadores, docentes y quien presenta a menudo',
        destacados: [
          'Hasta 300 personas por sesión',
          'Presentaciones sin límite',
          'Los 11 modos de juego',
          'Tu logo, colores y letra',
          'Informes en PDF y comparativas',
          'Formulario de entrada',
        ],
      },
      equipo: {
        nombre: 'Equipo',
        lema: 'Para equipos de formación, RR. HH. y eventos',
        destacados: [
          'Todo lo de Pro',
          'Hasta 1000 personas por sesión',
          'Comparte y edita con 10 personas',
          'Plantillas compartidas del equipo',
          'Ligas entre sesiones',
        ],
      },
      empresa: {
        nombre: 'Empresa',
        lema: 'Para organizaciones con necesidades propias',
        destacados: [
          'Todo lo de Equipo',
          'Instalación en tu red, sin internet',
          'Personas ilimitadas a medida',
          'Acompañamiento y formación',
          'Factura y contrato',
        ],
      },
    },
    comparativa: {
      titulo: 'Compara los planes',
      leyenda: 'Comparativa de límites y funciones por plan',
      funcion: 'Función',
      incluido: 'Incluido',
      noIncluido: 'No incluido',
      aMedida: 'A medida',
      hasta: 'Hasta {n}',
      sinLimite: 'Sin límite',
      modosTodos: 'Los 11',
      modosBasicos: 'Clásico, Carrera y Tira y afloja',
      filas: {
        personas: 'Personas por sesión',
        presentaciones: 'Presentaciones guardadas',
        tiposPregunta: 'Todos los tipos de pregunta',
        modos: 'Modos de juego',
        csv: 'Resultados en CSV',
        local: 'Funciona en local, sin internet',
        marca: 'Tu logo, colores y letra',
        informes: 'Informes en PDF y comparativas',
        formulario: 'Formulario de entrada',
        sinMarca: 'Quitar «Hecho con Velmot» de la pantalla del público',
        colaboradores: 'Personas para editar contigo',
        instalacion: 'Instalación en tu red y acompañamiento',
      },
    },
    faqEtiqueta: 'Pagos',
    faqTitulo: 'Preguntas sobre pagos',
    faqMas: '¿Algo más? Visita la [ayuda sobre planes](/ayuda#planes).',
    faq: [
      {
        pregunta: '¿Me vais a cobrar algo ahora?',
        respuesta: [
          'No. En esta versión local no se cobra nada: puedes probar todos los planes, porque el cambio es una simulación. Si la versión online llega a cobrar por algo, te avisaremos antes.',
        ],
      },
      {
        pregunta: '¿Los precios son definitivos?',
        respuesta: [
          'Todavía no. Son provisionales y pueden cambiar antes del lanzamiento. Están en dólares estadounidenses y sin impuestos, que dependen de tu país y se calculan al pagar.',
        ],
      },
      {
        pregunta: '¿Qué pasa si llego al límite de mi plan?',
        respuesta: [
          'Velmot te avisa antes de empezar: por ejemplo, al crear la sexta presentación en Gratis o cuando la Sala se llena. Una sesión en marcha no se corta nunca.',
        ],
      },
      {
        pregunta: '¿Puedo cambiar de plan o volver a Gratis?',
        respuesta: [
          'Sí, cuando quieras, desde tu cuenta. No se pierde ni se bloquea ninguna presentación. Si tienes más de las que caben en tu nuevo plan, solo dejarás de poder crear o copiar otras.',
        ],
      },
      {
        pregunta: '¿Hacéis descuento a centros educativos u ONG?',
        respuesta: [
          'Lo estamos preparando. Escríbenos a [{correo}](mailto:{correo}), cuéntanos tu caso y lo vemos.',
        ],
      },
      {
        pregunta: '¿Qué es el plan Empresa?',
        respuesta: [
          'Es para organizaciones que quieren Velmot en su propia red, con acompañamiento, factura y contrato. El precio depende del tamaño: escríbenos y te preparamos un presupuesto.',
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: 'Descargar Velmot para Mac y Windows · Velmot',
      descripcion:
        'La app de escritorio de Velmot para Mac (Apple Silicon e Intel) y Windows: todo incluido, sin internet y en tu red local.',
    },
    etiqueta: 'Descargar',
    titulo: 'Velmot en tu ordenador, sin internet',
    subtitulo:
      'La app de escritorio lo lleva **todo dentro**: la web, el servidor y la base de datos. Doble clic y a presentar. Sin internet, sin terminal y sin instalar nada más.',
    ventajas: [
      {
        titulo: 'Sin internet',
        texto: 'Funciona en tu red local: el público entra desde el móvil por la misma wifi.',
      },
      { titulo: 'Todo dentro', texto: 'Ni programas aparte que instalar ni terminal que abrir.' },
      {
        titulo: 'Tus datos, en tu equipo',
        texto: 'Cuentas, presentaciones y resultados se quedan en tu ordenador.',
      },
    ],
    descargasTitulo: 'Elige tu versión',
    version: 'Versión {version}',
    recomendada: 'Para tu ordenador',
    detectadoMac:
      'Parece que usas un Mac. Te recomendamos la versión para Apple Silicon; los Mac de 2020 o antes suelen ser Intel.',
    detectadoMacArm: 'Parece que usas un Mac con Apple Silicon.',
    detectadoMacIntel: 'Parece que usas un Mac con procesador Intel.',
    detectadoWindows: 'Parece que usas Windows.',
    detectadoOtro:
      'La app de escritorio es para Mac y Windows. En el móvil no hay que instalar nada: el público entra desde el navegador.',
    descargar: 'Descargar para {sistema}',
    archivo: 'Archivo: {archivo}',
    noDisponible: 'Aún no disponible',
    avisoNoPublicado:
      'Los instaladores aún no están publicados: estamos preparando la primera versión. Si quieres probarla antes, escríbenos a [{correo}](mailto:{correo}).',
    sistemas: {
      macArm: { nombre: 'Mac con Apple Silicon', detalle: 'Chips M1, M2, M3, M4…' },
      macIntel: {
        nombre: 'Mac con Intel',
        detalle: 'Mac con procesador Intel (normalmente, de 2020 o antes)',
      },
      windows: { nombre: 'Windows', detalle: 'Windows 10 u 11 de 64 bits' },
    },
    queMac:
      '¿No sabes qué Mac tienes? Abre el menú Apple → **Acerca de este Mac**. Si pone «Chip Apple M…», es Apple Silicon; si pone «Procesador … Intel», es Intel.',
    instalarTitulo: 'Cómo instalarla',
    mac: {
      titulo: 'En Mac',
      pasos: [
        'Abre el archivo `.dmg` que has descargado.',
        'Arrastra **Velmot** a la carpeta **Aplicaciones**.',
        'Abre Velmot. La primera vez, macOS no te dejará: entra en **Ajustes del Sistema → Privacidad y seguridad** y pulsa **Abrir igualmente**.',
        'Si te pregunta si Velmot puede aceptar conexiones entrantes, pulsa **Permitir**.',
      ],
      nota: '¿Por qué? La app aún no está firmada con un certificado de Apple. Solo hace falta la primera vez.',
    },
    windows: {
      titulo: 'En Windows',
      pasos: [
        'Abre el archivo `.exe` que has descargado.',
        'Si aparece «Windows protegió su PC», pulsa **Más información** y luego **Ejecutar de todas formas**.',
        'Sigue los pasos del instalador. Al terminar, Velmot se abre solo.',
        'Cuando pregunte el cortafuegos, marca la red privada y pulsa **Permitir acceso**.',
      ],
      nota: 'Windows muestra ese aviso porque la app aún no está firmada con un certificado de código. Solo pasa la primera vez.',
    },
    conexionesTitulo: 'Permite las conexiones entrantes',
    conexionesTexto:
      'Los móviles del público se conectan a tu ordenador por la red local. Si al principio pulsaste «Denegar», no podrán entrar hasta que lo cambies en los ajustes del cortafuegos del sistema.',
    usarTitulo: 'Al abrirla',
    usarPasos: [
      'Velmot arranca en segundo plano y abre tu panel. La primera vez te pide crear una cuenta, que será la **administradora**.',
      'Crea una presentación o prueba la demo, y pulsa __Presentar__.',
      'Tu público entra con el QR o con la dirección de la red local, que se copia desde el menú (__Velmot → Copiar la dirección para el público__).',
    ],
    requisitosTitulo: 'Requisitos',
    requisitos: [
      'Mac con macOS 12 Monterey o posterior (Apple Silicon o Intel)',
      'PC con Windows 10 u 11 de 64 bits',
      'Unos 400\u00a0MB libres',
      'Una wifi o red local compartida con el público; no hace falta internet',
    ],
    datosTitulo: 'Dónde se guardan tus datos',
    datosTexto:
      'Cuentas, presentaciones y resultados se guardan en el archivo `velmot.db`, en la carpeta de datos de la app. Para abrirla: __Velmot → Abrir la carpeta de datos__.',
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota:
      'Si instalas una versión nueva encima, tus datos se conservan. Si algo falla, el registro `velmot.log` está en la misma carpeta.',
    ayudaTitulo: '¿Necesitas ayuda?',
    ayudaTexto: 'Mira las guías de la [ayuda](/ayuda) o escríbenos a [{correo}](mailto:{correo}).',
    ayudaBoton: 'Ir a la ayuda',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: 'Entrar · Velmot',
        descripcion:
          'Entra en tu cuenta de Velmot para crear y presentar. Para responder a una presentación no hace falta cuenta.',
      },
      registro: {
        titulo: 'Crear cuenta · Velmot',
        descripcion:
          'Crea tu cuenta gratis de Velmot. Sin tarjeta: tus presentaciones y resultados se guardan en tu ordenador.',
      },
      recuperar: {
        titulo: 'Recuperar contraseña · Velmot',
        descripcion: 'Prepara un enlace para crear una contraseña nueva en tu cuenta de Velmot.',
      },
      restablecer: {
        titulo: 'Contraseña nueva · Velmot',
        descripcion: 'Crea una contraseña nueva para tu cuenta de Velmot.',
      },
    },
    campos: {
      nombre: 'Tu nombre',
      correo: 'Correo electrónico',
      contrasena: 'Contraseña',
      uso: 'Para qué lo usarás',
      terminos: 'Términos y privacidad',
      nueva: 'Contraseña nueva',
      repetir: 'Repite la contraseña',
    },
    contrasena: {
      mostrar: 'Mostrar',
      ocultar: 'Ocultar',
      sufijoBoton: ' contraseña',
      requisitos: 'Requisitos de la contraseña',
      cumplido: ': cumplido',
      pendiente: ': pendiente',
      minimo: 'Al menos 10 caracteres',
      mezcla: 'Mezcla letras con números o símbolos (recomendado)',
      distinta: 'Que no contenga tu nombre ni tu correo',
      coinciden: 'Las dos contraseñas coinciden',
    },
    resumen: {
      unCampo: 'Revisa 1 campo',
      variosCampos: 'Revisa {n} campos',
      general: 'No hemos podido continuar',
    },
    validacion: {
      nombreVacio: 'Escribe cómo quieres que te llamemos.',
      correoVacio: 'Escribe tu correo.',
      correoCuentaVacio: 'Escribe el correo de tu cuenta.',
      correoIncompleto:
        'Ese correo no parece completo. Revisa que tenga @ y un dominio, como nombre@ejemplo.es.',
      correoIncompletoCorto: 'Ese correo no parece completo. Revisa que tenga @ y un dominio.',
      contrasenaVacia: 'Escribe tu contraseña.',
      contrasenaCorta: 'La contraseña necesita al menos 10 caracteres.',
      contrasenaConDatos: 'Elige una contraseña que no contenga tu nombre ni tu correo.',
      usoVacio: 'Elige una opción. Nos sirve para proponerte plantillas.',
      terminos: 'Para crear la cuenta tienes que aceptar los términos y la política de privacidad.',
      repetirVacio: 'Vuelve a escribir la contraseña.',
      noCoinciden: 'Las dos contraseñas no coinciden. Escríbelas otra vez.',
    },
    errores: {
      red: 'No hay conexión con Velmot. Comprueba que el ordenador de Velmot sigue encendido y vuelve a intentarlo.',
      cuentasInactivas:
        'Las cuentas aún no están activas en este Velmot. Actualiza Velmot o prueba la demo mientras tanto.',
      credenciales: 'El correo o la contraseña no coinciden. Revísalos e inténtalo de nuevo.',
      demasiados_intentos: 'Demasiados intentos seguidos. Espera 15 minutos o recupera tu contraseña.',
      demasiadas_cuentas:
        'Se han creado muchas cuentas seguidas desde tu red. Podrás crear la tuya dentro de {minutos}\u00A0min.',
      correo_en_uso: 'Ya hay una cuenta con ese correo. Entra con ella o recupera tu contraseña.',
      datos_invalidos: 'Algún dato no es válido. Revísalo y vuelve a intentarlo.',
      token_invalido: 'El enlace no es válido o ha caducado. Pide uno nuevo.',
      no_autenticado: 'Entra en tu cuenta para continuar.',
      sin_permiso: 'No tienes permiso para hacer esto.',
      solo_lectura: 'Esto es de solo lectura: no se puede cambiar.',
      limite_plan: 'Has llegado al límite de tu plan. Puedes cambiar de plan desde tu cuenta.',
      generico: 'Algo no ha ido bien (error {estado}). Vuelve a intentarlo en un momento.',
    },
    planes: {
      gratis: 'Gratis',
      pro: 'Pro',
      equipo: 'Equipo',
      empresa: 'Empresa',
    },
    usos: {
      educacion: { nombre: 'Educación', descripcion: 'Clases, repasos y tutorías' },
      empresa: { nombre: 'Empresa y formación', descripcion: 'Talleres, reuniones y formación interna' },
      eventos: { nombre: 'Eventos', descripcion: 'Congresos, charlas y ferias' },
      familia: { nombre: 'Familia y amigos', descripcion: 'Cumpleaños, cenas y viajes' },
      otro: { nombre: 'Otra cosa', descripcion: 'Ya lo iré viendo' },
    },
    nuevaPestana: ' (se abre en otra pestaña)',
    entrar: {
      titulo: 'Hola de nuevo',
      subtitulo: 'Entra para crear y presentar. Para responder a una presentación no hace falta cuenta.',
      sinCuenta: '¿Aún no tienes cuenta?',
      crearGratis: 'Crea una gratis',
      olvidada: '¿La has olvidado?',
      recordar: 'Mantener la sesión abierta en este ordenador',
      enviar: 'Entrar',
      enviando: 'Entrando…',
      fallo: 'No hemos podido entrar. Vuelve a intentarlo.',
    },
    registro: {
      titulo: 'Crea tu cuenta',
      subtitulo: 'Gratis y sin tarjeta. Tus presentaciones y resultados se guardan en este ordenador.',
      planElegido:
        'Has elegido el plan {plan}. Primero crea tu cuenta; después podrás activarlo. En esta versión local no se cobra nada.',
      conCuenta: '¿Ya tienes cuenta?',
      entrar: 'Entra',
      recomendado: 'Te ha recomendado {nombre}',
      usoAyuda: 'Así te proponemos plantillas que encajen. Puedes cambiarlo cuando quieras.',
      acepta: 'He leído y acepto los {terminos} y la {privacidad}.',
      terminos: 'términos de uso',
      privacidad: 'política de privacidad',
      enviar: 'Crear cuenta',
      enviando: 'Creando tu cuenta…',
      nota: 'No enviamos publicidad. Tu cuenta vive solo en este ordenador.',
      fallo: 'No hemos podido crear la cuenta. Vuelve a intentarlo.',
      promo: {
        abrir: '¿Tienes un código promocional?',
        etiqueta: 'Código promocional',
        ayuda: 'Te da un descuento cuando pases a un plan de pago.',
        aplicar: 'Aplicar',
        aplicando: 'Comprobando…',
        quitar: 'Quitar código',
        valido:
          'Código {codigo} aplicado: {descuento}\u00a0% de descuento durante {meses} meses cuando pases a un plan de pago.',
        validoUnMes:
          'Código {codigo} aplicado: {descuento}\u00a0% de descuento el primer mes cuando pases a un plan de pago.',
        validoImporte:
          'Código {codigo} aplicado: {importe} menos en cada pago de los {meses} primeros meses cuando pases a un plan de pago.',
        validoImporteUnPago:
          'Código {codigo} aplicado: {importe} menos en tu primer pago cuando pases a un plan de pago.',
        vacio: 'Escribe el código para comprobarlo.',
        errores: {
          promo_no_valida: 'Los códigos tienen de 3 a 20 letras o números. Revisa cómo lo has escrito.',
          promo_no_existe: 'No encontramos ese código. Revisa que esté bien escrito.',
          promo_pausada: 'Este código está en pausa ahora mismo. Prueba más tarde o pide otro.',
          promo_caducada: 'Este código ya ha caducado.',
          promo_agotada: 'Este código ya se ha usado todas las veces permitidas.',
          promo_propia: 'No puedes usar un código promocional que es tuyo.',
          promo_ya_usada: 'Tu cuenta ya usó un código promocional. Solo se puede usar uno por cuenta.',
        },
      },
    },
    recuperar: {
      titulo: 'Recupera tu contraseña',
      subtitulo: 'Escribe el correo de tu cuenta y te preparamos un enlace para crear una contraseña nueva.',
      acordado: '¿Te has acordado?',
      entra: 'Entra',
      enviar: 'Preparar enlace',
      enviando: 'Preparando…',
      fallo: 'No hemos podido preparar el enlace. Vuelve a intentarlo.',
      hechoTitulo: 'Revisa tu enlace',
      hechoSr: 'Enlace preparado',
      hechoTexto:
        'Si hay una cuenta con {correo} en este Velmot, ya está listo el enlace para crear una contraseña nueva.',
      hechoLocal:
        'Como Velmot funciona {local}, no enviamos correos: aquí tienes el enlace. Ábrelo en este ordenador. Caduca pronto y solo sirve una vez.',
      enLocal: 'en local',
      crearNueva: 'Crear contraseña nueva',
      copiar: 'Copiar enlace',
      copiado: 'Copiado',
      copiadoSr: 'Enlace copiado',
      sinEnlace:
        'Si no aparece ningún enlace, revisa que el correo sea el de tu cuenta y vuelve a intentarlo.',
      porCorreo:
        'Te llegará por correo. Si no lo ves, mira en el correo no deseado y comprueba que la dirección es la de tu cuenta.',
      volver: 'Volver a entrar',
    },
    restablecer: {
      titulo: 'Crea una contraseña nueva',
      subtitulo: 'Elige una que no uses en otros sitios.',
      noFunciona: '¿El enlace no funciona?',
      pideOtro: 'Pide uno nuevo',
      enviar: 'Guardar contraseña',
      enviando: 'Guardando…',
      fallo: 'No hemos podido cambiar la contraseña.',
      caducado:
        'Este enlace ya no es válido: ha caducado o ya se usó. Pide uno nuevo desde «Recuperar contraseña».',
      hechoTitulo: 'Contraseña cambiada',
      hechoTexto: 'Listo. Ya puedes entrar con tu contraseña nueva.',
      entrar: 'Entrar',
    },
  },
  bienvenida: {
    meta: {
      titulo: 'Te damos la bienvenida · Velmot',
      descripcion: 'Tres pasos para empezar con Velmot.',
    },
    pasos: [
      { titulo: '¿Para qué lo usarás?', consejo: 'Solo tres pasos y estarás en tu panel.' },
      {
        titulo: 'Elige cómo empezar',
        consejo: 'Una plantilla te ahorra empezar con la página en blanco.',
      },
      { titulo: 'Invita a tu equipo', consejo: 'Casi está. Este paso es opcional.' },
    ],
    preparando: 'Preparando tu bienvenida…',
    sinSesionTitulo: 'Primero, entra en tu cuenta',
    sinSesionTexto: 'Para personalizar Velmot necesitamos saber quién eres. Entra o crea una cuenta gratis.',
    entrar: 'Entrar',
    crearCuenta: 'Crear cuenta',
    progreso: 'Progreso de la bienvenida',
    hecho: ' (hecho)',
    pasoN: 'Paso {n}: {titulo}',
    pasoDe: 'Paso {n} de {total}',
    tituloUso: '{nombre}, ¿para qué lo usarás?',
    usoAyuda: 'Así te proponemos plantillas que encajen. Puedes cambiarlo cuando quieras.',
    usoVacio: 'Elige una opción para continuar. Podrás cambiarla después.',
    plantillasAyuda: 'Elige una plantilla para copiarla a tu biblioteca, o empieza con la página en blanco.',
    cargandoPlantillas: 'Cargando plantillas…',
    blanco: 'Empezar en blanco',
    blancoAyuda: 'Crea la tuya desde tu panel',
    reto: 'Reto',
    charla: 'Charla',
    diapositiva: '{n} diapositiva',
    diapositivas: '{n} diapositivas',
    invitarTexto:
      'Tus compañeras y compañeros pueden crear su cuenta en este Velmot con este enlace. Después, comparte con ellos cada presentación con el botón __Compartir__. Tienen que estar en tu misma red.',
    invitarTextoWeb:
      'Tus compañeras y compañeros pueden crear su cuenta desde cualquier sitio con este enlace. Después, comparte con ellos cada presentación con el botón __Compartir__.',
    correosEtiqueta: 'Invita por correo',
    correosAyuda: 'Escribe un correo y pulsa Intro o una coma. Hasta {n} a la vez.',
    correosPlaceholder: 'nombre@ejemplo.com',
    correosLista: 'Correos que vas a invitar',
    quitarCorreo: 'Quitar {correo}',
    enviarInvitaciones: 'Enviar invitaciones',
    abrirCorreo: 'Abrir en mi correo',
    enviando: 'Enviando…',
    enviadaUna: 'Invitación enviada.',
    enviadasVarias: '{n} invitaciones enviadas.',
    correoInvalido: '«{correo}» no parece un correo válido.',
    maxCorreos: 'Puedes invitar hasta {n} correos a la vez.',
    correosVacio: 'Escribe al menos un correo.',
    falloInvitar: 'No hemos podido enviar las invitaciones. Copia el enlace y compártelo tú.',
    oEnlace: 'O comparte el enlace',
    compartir: 'Compartir',
    compartirTexto: 'Crea tu cuenta en Velmot para preparar presentaciones conmigo.',
    mailtoAsunto: '{nombre} te invita a Velmot',
    mailtoCuerpo:
      'Hola:\n\nTe invito a crear tu cuenta en Velmot para preparar presentaciones conmigo:\n\n{enlace}\n',
    copiar: 'Copiar enlace',
    copiado: 'Enlace copiado',
    compartirPlanes: 'Compartir para editar está incluido en los planes Pro y Equipo.',
    verPlanes: 'Ver planes',
    nuevaPestana: ' (se abre en otra pestaña)',
    atras: 'Atrás',
    ahoraNo: 'Ahora no',
    continuar: 'Continuar',
    irPanel: 'Ir a mi panel',
    preparandoPanel: 'Preparando tu panel…',
    falloTerminar: 'No hemos podido terminar. Vuelve a intentarlo.',
    nombresPlantillas: {
      'plantilla-rompehielos': 'Rompehielos para reuniones',
      'plantilla-retro': 'Retro de equipo',
      'plantilla-repaso': 'Repaso: geografía de Europa',
      'plantilla-encuesta': 'Encuesta rápida de equipo',
      'plantilla-preguntas': 'Charla con preguntas del público',
      'plantilla-reunion-pro': 'Reunión de proyecto',
      'plantilla-viaje': 'Planear un viaje con amigos',
      'plantilla-clase': 'Clase de ciencias: el viaje del agua',
      'plantilla-formacion': 'Formación: ciberseguridad en el día a día',
      'plantilla-evento': 'Evento: público en el escenario',
      'plantilla-inicio-curso': 'Primer día de curso',
      'plantilla-cierre-curso': 'Cierre de curso y valoración',
      'plantilla-cumpleanos': 'Cumpleaños: ¿cuánto me conoces?',
      'plantilla-busqueda-tesoro': 'Búsqueda del tesoro',
      'plantilla-caza-fotos': 'Caza de fotos en equipo',
    },
  },
  resultados: {
    meta: {
      titulo: 'Resultados · Velmot',
      descripcion: 'Resultados compartidos de una sesión de Velmot, sin datos personales.',
    },
    tipos: {
      eleccion: 'Opción múltiple',
      verdadero_falso: 'Verdadero o falso',
      escribe: 'Escribe la respuesta',
      ordenar: 'Ordenar',
      deslizador: 'Número',
      sondeo: 'Votación',
      nube: 'Nube de palabras',
      abierta: 'Respuesta abierta',
      escala: 'Escalas',
      ranking: 'Ranking',
      reparte100: 'Repartir 100',
      cuadrante: 'Cuadrícula 2×2',
      preguntas: 'Preguntas del público',
      contenido: 'Contenido',
      dibujo: 'Dibujo',
      pin: 'Punto en imagen',
      pizarra: 'Pizarra',
      busqueda: 'Búsqueda de pistas',
      foto: 'Caza de fotos',
    },
    puesto: 'Puesto {n}',
    noExiste: 'Este enlace no existe o se ha retirado. Pide a quien te lo pasó uno nuevo.',
    noExisteOInactivo:
      'Este enlace no existe, se ha retirado o este Velmot aún no comparte resultados. Pide a quien te lo pasó uno nuevo.',
    fallo: 'No hemos podido cargar los resultados.',
    errorTitulo: 'No encontramos estos resultados',
    irPortada: 'Ir a la portada',
    cargando: 'Cargando resultados…',
    etiqueta: 'Resultados compartidos · solo lectura',
    reto: 'Reto',
    charla: 'Charla',
    participante: 'participante',
    participantes: 'participantes',
    participacion: 'participación media',
    acierto: 'acierto medio',
    diapositivas: 'diapositivas',
    sinRespuestas: 'Esta sesión no tiene respuestas que mostrar.',
    diapositivaN: 'Diapositiva {n} · {tipo}',
    sinTitulo: 'Sin título',
    aciertoN: ' · acierto {pct}',
    sinGrafico: 'El gráfico de este tipo de diapositiva solo se ve en el informe completo de quien presentó.',
    hechoCon: 'Hecho con',
    lema: 'Presentaciones que se responden desde el móvil y concursos en directo, sin que los datos salgan de la sala.',
    conoce: 'Conoce Velmot',
  },
  graficos: TEXTOS_GRAFICOS,
  legal,
}
