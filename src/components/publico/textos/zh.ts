/**
 * Holds the website's texts in Simplified Chinese, which `TABLAS.zh` imports when that language is
 * first asked for. The help and legal texts are built as separate constants and join the rest in
 * the exported `textos`. Keys, section ids and link paths stay as in the Spanish table; only what
 * people read is translated, since `revisar` compares both tables path by path. Words in braces
 * such as `{n}` or `{correo}` are gaps and must survive translation. In the help, `[[R]]` marks a
 * key, and the `modos: true` block marks the place of the mode list instead of carrying text.
 */
const ayuda = {
  meta: {
    titulo: '帮助 · Velmot',
    descripcion: 'Velmot 简明指南：入门、演示、加入、游戏模式、寻宝、方案与隐私。',
  },
  etiqueta: '帮助',
  titulo: '有什么可以帮你？',
  buscar: '搜索帮助',
  buscarPista: '搜索：二维码、团队、删除…',
  encontrado: '找到 {n} 篇文章',
  encontrados: '找到 {n} 篇文章',
  sinResultados: '没有与“{q}”相符的文章。',
  sinResultadosPista: '换个词试试，或发邮件到 [{correo}](mailto:{correo}) 告诉我们。',
  indice: '帮助文章',
  articulos: [
    {
      id: 'empezar',
      titulo: 'Velmot 入门',
      resumen: '你的账户、第一个模板和第一份演示。',
      claves: '账户 注册 第一次 演示 模板 创建 编辑器 幻灯片 挑战 互动讲座',
      contenido: [
        {
          ol: [
            '[免费开始](/registro)：你的账户只保存在这台电脑上。',
            '在控制台点击**新建**，或选一个**模板**。',
            '添加幻灯片：内容页、互动讲座的问题（投票、词云、量表等），或可以得分的挑战题。',
            '输入的内容会自动保存。准备好后，点击**演示**。',
          ],
        },
        {
          p: '赶时间？[试用演示](/presentar/demo-vupa)：一份现成的挑战，两分钟就能看完整个流程。',
        },
      ],
    },
    {
      id: 'escritorio',
      titulo: '桌面应用',
      resumen: '把 Velmot 装到 Mac 或 Windows 电脑上，没有互联网也能用。',
      claves: '下载 安装 应用 桌面 电脑 mac windows apple silicon intel dmg exe 无需联网 离线',
      contenido: [
        {
          ul: [
            '应用里**什么都有**：不用联网，不用终端，也不用再装别的东西。',
            '共有三个版本：Apple 芯片 Mac、Intel Mac 和 64 位 Windows。',
            '第一次打开时，电脑会问是否允许应用接受传入连接。请点击**允许**，否则手机无法加入。',
          ],
        },
        {
          p: '安装文件和详细步骤都在 [下载 Velmot](/descarga) 页面。',
        },
      ],
    },
    {
      id: 'presentar',
      titulo: '现场演示',
      resumen: '在大屏幕上打开房间，用键盘或手机翻页。',
      claves: '投影仪 屏幕 房间 二维码 代码 键盘 遥控 下一步 揭晓 计分板 领奖台',
      contenido: [
        {
          ol: [
            '把笔记本电脑接上投影仪，点击**演示**。**房间**随即打开，显示代码和二维码。',
            '大家到齐后就可以开始：按 [[→]] 或 [[空格]] 前进，按 [[←]] 后退，按 [[R]] 揭晓答案。',
            '在挑战中，题目之间会出现**计分板**，最后是**领奖台**。',
            '结束后，报告会留在历史记录里：可以导出 CSV 和 PDF，也可以用链接分享结果。',
          ],
        },
        {
          p: '小提示：提前 10 分钟打开演示，用自己的手机加入一次，看看网络是否顺畅。',
        },
      ],
    },
    {
      id: 'unirse',
      titulo: '用手机加入',
      resumen: '用 6 位代码、二维码或链接加入，不需要账户。',
      claves: '参与者 观众 代码 pin 二维码 链接 昵称 进不去 wifi 网络 手机 笔记本电脑 加入 扫码',
      contenido: [
        {
          ul: [
            '扫描屏幕上的二维码，或打开 [加入](/unirse) 页面，输入 6 位代码。',
            '选一个昵称，在房间里等待开始。',
          ],
        },
        {
          p: '**页面打不开？** 手机必须和演示用的电脑连在**同一个 Wi-Fi**。如果还是不行，请关掉移动数据，再扫一次二维码。',
        },
      ],
    },
    {
      id: 'modos',
      titulo: '游戏模式',
      resumen: '挑战有十一种玩法：一个人玩、组队玩，或者自定进度。',
      claves: '模式 游戏 团队 自定进度 玩法 规则',
      contenido: [
        {
          p: '开始挑战时选择模式。免费版包含经典、赛跑和拔河。',
        },
        {
          modos: true,
        },
        {
          p: '**自定进度：** 在截止时间之前，每个人按自己的节奏作答。适合作业，也适合在同一网络里各自抽空完成的培训。',
        },
      ],
    },
    {
      id: 'busqueda',
      titulo: '扫码寻宝',
      resumen: '打印卡片，藏起来，让各队去找、去扫。',
      claves: '寻宝 线索 宝藏 二维码 打印 卡片 藏 扫描 生日 夏令营 团建 陷阱',
      contenido: [
        {
          ol: [
            '在挑战里添加一张**寻找线索**幻灯片。',
            '最多可以设 30 条线索。每条都有写在卡片上的名称、找到后才显示的文字（可以提示下一条在哪里）和分值，还可以加一道答对才能拿分的题。标为**陷阱**的线索会扣分。',
            '决定要**按顺序**找，还是先找哪条都行。',
            '点击**打印二维码页**，把卡片剪下来藏好。修改幻灯片后二维码不变，所以只需打印一次。',
            '活动当天打开房间。寻宝一开始，大家就出发去找，用手机摄像头扫描卡片。',
          ],
        },
        {
          p: '**开始之前：** 检查每个藏匿点（花园、走廊等）是否都有 Wi-Fi 信号。没有网络，手机就无法记录线索。',
        },
      ],
    },
    {
      id: 'gps',
      titulo: '冷热指南针（GPS）',
      resumen: '在户外，箭头会指向每条线索。需要安全页面（HTTPS）。',
      claves: 'gps 位置 定位 指南针 冷 热 户外 公园 https 证书 权限 iphone',
      contenido: [
        {
          ol: [
            '在寻宝幻灯片上打开**冷热指南针**。',
            '在每个藏匿点点击**使用我的当前位置**，或输入坐标。',
            '设置半径。建议 15–25 米，因为手机 GPS 在户外会有 5 到 15 米的误差。',
            '游戏中，每部手机都会显示箭头和从“冷”到“烫”的温度计。是否找到，仍以扫码为准。',
          ],
        },
        {
          p: '**重要：** 手机只向安全页面（HTTPS）提供位置。通过 Wi-Fi 使用本地版本（`http://192.168…`）时，指南针无法工作，除非你配置了所有手机都信任的证书。在室内，用二维码就够了。',
        },
        {
          p: '**有未成年人参加时：** 位置只在手机内使用，从不保存。请划定一个远离车辆和水边、有大人在场的安全区域，并事先告诉家长。',
        },
      ],
    },
    {
      id: 'planes',
      titulo: '方案与上限',
      resumen: '每个方案包含什么，上限在哪里。',
      claves: '价格 方案 免费版 专业版 团队版 企业版 上限 付款 收费 发票 税费 美元 USD 按年 按月',
      contenido: [
        {
          p: '免费版可以保存 5 份演示，每场最多 50 人。专业版、团队版和企业版会提高上限，并开放全部 11 种游戏模式、自己的品牌、高级报告和共同编辑。详情见 [价格](/precios)。',
        },
        {
          p: '**本地版本不收任何费用。** 更换方案只是模拟。价格为暂定价，以美元计，各国税费在付款时计算。',
        },
      ],
    },
    {
      id: 'privacidad',
      titulo: '隐私与数据',
      resumen: '数据存在哪里，怎么导出，怎么删除。',
      claves: '隐私 数据 gdpr 删除 导出 cookie 匿名 未成年人 安全 本地 云端',
      contenido: [
        {
          ul: [
            '一切都保存在运行 Velmot 的电脑上，不会传到云端。',
            '观众无需账户，用昵称就能加入。在**安全模式**下，昵称由 Velmot 来起。',
            '在账户里可以导出你的数据，也可以删除整个账户。',
            '公开的结果链接不显示姓名，随时可以撤回。',
          ],
        },
        {
          p: '想了解更多，请看 [隐私政策](/legal/privacidad) 和 [Cookie 政策](/legal/cookies)。',
        },
      ],
    },
  ],
  modos: {
    clasico: {
      nombre: '经典',
      descripcion: '答对得分，答得快得更多，有计分板和领奖台。',
    },
    carrera: {
      nombre: '赛跑',
      descripcion: '每答对一题就在赛道上前进一步，最先冲线的获胜。',
    },
    supervivencia: {
      nombre: '生存',
      descripcion: '答错就出局，只能观战。留到最后的获胜。',
    },
    tira_afloja: {
      nombre: '拔河',
      descripcion: '两支队伍，一根绳。每答对一题，就把绳子拉向自己这边。',
    },
    duelos: {
      nombre: '对决',
      descripcion: '一对一淘汰赛，先答对的获胜。',
    },
    conquista: {
      nombre: '征服',
      descripcion: '每答对一题，占下地图上的一格，或从对手那里抢来一格。',
    },
    pulsador: {
      nombre: '抢答',
      descripcion: '最先按下的人作答。答错了，就轮到其他人。',
    },
    mas_cercano: {
      nombre: '最接近者胜',
      descripcion: '答案是一个数字，谁最接近谁赢。',
    },
    apuesta: {
      nombre: '下注',
      descripcion: '每题开始前，押上自己的一部分积分。',
    },
    torre: {
      nombre: '叠塔',
      descripcion: '每答对一题叠一块，答错一题，塔就倒了。',
    },
    dibuja_vota: {
      nombre: '画画投票',
      descripcion: '在手机上画画，由观众投票选出最好的一幅。',
    },
  },
  contactoTitulo: '没找到想要的？',
  contactoTexto: '写信给我们，会有真人回复你。',
  contactoBoton: '发邮件至 {correo}',
}

/**
 * Each legal page is a list of sections whose `id` must equal the Spanish one: the tests expect a
 * fault when `titular` is changed. Ids need to be distinct only within a page, as `objeto` and
 * `uso` appear both in the terms and in the legal notice. A block is either a paragraph or an
 * object with a `lista`. The cookies page alone adds `tabla` and `filas`; the heading there is
 * `duracion`, but each row's field is `dura`. Storage names such as `vupa_sesion` stay
 * untranslated, and one is quoted again in the section on deleting cookies.
 */
const legal = {
  borrador: {
    titulo: '本文为草稿，尚待法律审核。',
    texto: '这是为 Velmot 本地版本准备的示例，并非最终文本，也不能代替专业意见。',
  },
  avisoTraduccion: {
    texto: '本译文仅供参考，具有法律效力的是{enlace}。',
    enlace: '西班牙语版本',
  },
  actualizado: '最近更新：{fecha}',
  indice: '目录',
  enEstaPagina: '本页内容',
  otros: '其他法律文本',
  nombres: {
    privacidad: '隐私',
    terminos: '条款',
    cookies: 'Cookie',
    aviso: '法律声明',
  },
  terminos: {
    meta: {
      titulo: '使用条款 · Velmot',
      descripcion: '使用 Velmot 的规则：这个工具能为你做什么，使用时又需要你遵守什么。',
    },
    titulo: '使用条款',
    resumen: '使用 Velmot 的规则：这个工具能为你做什么，使用时又需要你遵守什么。',
    secciones: [
      {
        id: 'objeto',
        titulo: '适用范围',
        bloques: [
          'Velmot 是一个制作互动演示和现场竞答的工具：你投影，观众用自己的设备作答。本条款适用于在你电脑上运行的本地版本。',
        ],
      },
      {
        id: 'cuenta',
        titulo: '你的账户',
        bloques: [
          {
            lista: [
              '注册账户须年满 14 岁，并有有效的邮箱地址。',
              '你要对自己的密码以及用你的账户所做的一切负责。',
              '观众不需要账户。',
            ],
          },
        ],
      },
      {
        id: 'uso',
        titulo: '使用规范',
        bloques: [
          '请在尊重他人、遵守法律的前提下使用 Velmot。尤其不得：',
          {
            lista: [
              '展示违法、煽动仇恨或侵犯他人权利的内容。',
              '在没有法律依据的情况下，向观众索要不必要的数据或受特别保护的数据（健康、宗教等）。',
              '试图擅自访问他人的账户、会话或数据，或干扰 Velmot 的运行。',
            ],
          },
          '会话的内容管理由主持人负责，Velmot 的过滤和管理工具会提供帮助。',
        ],
      },
      {
        id: 'tu-contenido',
        titulo: '你的内容',
        bloques: [
          '你的演示、问题、图片和结果都归你所有。我们只在 Velmot 运行需要时使用它们。你须拥有所添加图片和文字的权利。',
        ],
      },
      {
        id: 'planes',
        titulo: '方案与价格',
        bloques: [
          '[价格](/precios) 页面上的方案和价格均为暂定，以美元（USD）计，不含税。税费因国家和地区而异，在付款时计算。**本地版本不收任何费用，更换方案只是模拟。** 将来如果真的收费，我们会先公布条件，并且只在你明确接受之后才收取。',
        ],
      },
      {
        id: 'disponibilidad',
        titulo: '可用性',
        bloques: [
          'Velmot 在安装它的电脑上运行，因此能否使用取决于这台电脑和会场的网络。建议你做好备份，并在每次重要会话之前测试连接。',
        ],
      },
      {
        id: 'propiedad',
        titulo: '知识产权',
        bloques: [
          'Velmot 的品牌、标志、设计、声音和软件的权利归运营方所有。你可以在工具内使用，但不得单独复制或传播。',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: '责任',
        bloques: [
          'Velmot 按现状提供，目前处于测试阶段。在法律允许的范围内，对于间接损失，以及因运行它的电脑发生故障而丢失的数据，我们不承担责任。',
        ],
      },
      {
        id: 'baja',
        titulo: '注销账户',
        bloques: ['你随时可以在账户中自行删除账户。如有违反本条款的行为，我们可以暂停其使用。'],
      },
      {
        id: 'ley',
        titulo: '适用法律与联系方式',
        bloques: [
          '本条款适用西班牙法律。如有疑问，请发邮件至 {correo}。消费者仍享有其居住地法律赋予的权利。',
        ],
      },
    ],
  },
  privacidad: {
    meta: {
      titulo: '隐私 · Velmot',
      descripcion: 'Velmot 如何处理主持人和参与者的数据。',
    },
    titulo: '隐私政策',
    resumen: 'Velmot 如何处理主持人和参与者的数据。内容简短明了，因为几乎一切都留在你的电脑上。',
    secciones: [
      {
        id: 'resumen',
        titulo: '要点',
        bloques: [
          {
            lista: [
              'Velmot **在你的电脑和本地网络中**运行。数据保存在这台电脑的一个文件里，不在云端。',
              '观众**无需账户**即可作答，只用一个自选的昵称。',
              '我们不出售数据，不投放广告，也不使用跟踪工具。',
              '你随时可以导出或删除自己的账户和演示。',
            ],
          },
        ],
      },
      {
        id: 'responsable',
        titulo: '谁对数据负责',
        bloques: [
          '**你的账户：** Velmot 的运营方，其身份信息（姓名、地址以及瑞士企业识别号 UID，如有）有待补充。联系方式：{correo}。',
          '**观众的数据：** 你，即创建并主持会话的个人或组织。Velmot 只是工具。如果你启用了入场表单（例如询问班级或部门），问什么、为什么问由你决定，你也必须告知参与者。',
        ],
      },
      {
        id: 'datos',
        titulo: '我们处理哪些数据',
        bloques: [
          {
            lista: [
              '**账户：** 姓名、邮箱、密码（经密钥派生算法处理后保存，从不保存明文）、你打算如何使用 Velmot，以及你的方案。',
              '**内容：** 你的演示、模板和上传的图片。',
              '**会话：** 每位参与者的昵称和头像、回答、得分，以及启用后的入场表单各项。',
              '**位置：** 仅用于带指南针的寻找线索。手机用它来画箭头，既不发送，也不保存。',
              '**技术数据：** 一个让你保持登录的会话 Cookie。详见 [Cookie 政策](/legal/cookies)。',
            ],
          },
        ],
      },
      {
        id: 'finalidad',
        titulo: '用途与法律依据',
        bloques: [
          {
            lista: [
              '让你使用账户并保存演示：履行合同，《通用数据保护条例》（GDPR）第 6.1.b 条。',
              '显示每次会话的结果、计分板、领奖台和报告：履行合同；对观众而言，是会话组织者的正当利益，GDPR 第 6.1.f 条。',
              '限制登录尝试次数以保护账户：安全方面的正当利益。',
              '根据你说明的用途推荐模板：履行合同。我们不建立商业画像。',
            ],
          },
        ],
      },
      {
        id: 'donde',
        titulo: '存放位置与访问者',
        bloques: [
          '存放在运行 Velmot 的电脑上的本地数据库中。观众的手机通过会场网络连接这台电脑。我们不向第三方传输数据，数据也不会离开瑞士或欧洲经济区。',
          '能看到数据的，是使用这台电脑的人，以及你在同一个 Velmot 里共享了演示的对象。任何人拿到公开的结果链接，都能看到不含个人数据的汇总结果；你随时可以撤回链接。',
        ],
      },
      {
        id: 'conservacion',
        titulo: '保存期限',
        bloques: [
          '只要你的账户存在就会保存。你随时可以从历史记录中删除会话；删除账户时，其演示和会话也会一并删除。电脑的备份由其管理员负责。',
        ],
      },
      {
        id: 'derechos',
        titulo: '你的权利',
        bloques: [
          '你享有访问、更正、删除、反对、限制处理和数据可携带的权利。行使方式如下：',
          {
            lista: [
              '**访问与可携带：** 在账户页面点击“导出我的数据”，即可下载包含账户和演示的文件。',
              '**更正：** 姓名和资料可以在账户中修改。',
              '**删除：** 在账户页面点击“删除我的账户”，即可从这个 Velmot 中清除你的全部数据。',
              '其他请求，请发邮件至 {correo}。',
            ],
          },
          '你也可以向瑞士联邦数据保护和信息专员（FDPIC，www.edoeb.admin.ch）投诉。如果你住在欧盟，还可以联系本国的数据保护机构。',
        ],
      },
      {
        id: 'menores',
        titulo: '未成年人',
        bloques: [
          '年满 14 岁才能注册账户。作为观众参与则不需要账户，用昵称即可。如果你面向未成年人演示，我们建议启用由 Velmot 起昵称的安全模式，不在入场表单中询问个人数据，并在使用位置的寻找线索活动之前告知家长。',
        ],
      },
      {
        id: 'seguridad',
        titulo: '安全',
        bloques: [
          '密码加密保存，会话 Cookie 受到保护，浏览器中的脚本无法读取，登录尝试次数有限制，挑战的答案也绝不会提前传到手机上。你这边，请为运行 Velmot 的电脑设置密码，并使用可信的网络。',
        ],
      },
      {
        id: 'cambios',
        titulo: '变更',
        bloques: ['如有重要变更，我们会在生效之前在 Velmot 中告诉你。'],
      },
    ],
  },
  cookies: {
    meta: {
      titulo: 'Cookie · Velmot',
      descripcion: 'Velmot 在你的浏览器里保存什么，为什么保存：只有必需的。',
    },
    titulo: 'Cookie 政策',
    resumen: 'Velmot 在你的浏览器里保存什么，为什么保存。简单说：只有必需的。',
    secciones: [
      {
        id: 'que',
        titulo: '我们使用什么',
        bloques: [
          '我们**只使用技术性 Cookie 和存储**，它们是 Velmot 运行所必需的。没有广告或分析 Cookie，也没有第三方设置的 Cookie。',
        ],
      },
      {
        id: 'consentimiento',
        titulo: '为什么不征求你的同意？',
        bloques: [
          '根据西班牙《信息社会服务法》（LSSI）第 22.2 条，对你所要求的服务绝对必要的 Cookie 无需征得同意，所以你只会看到一则提示。将来如果加入其他 Cookie，我们会事先征求你的同意，拒绝也会和接受一样简单。',
        ],
      },
      {
        id: 'borrar',
        titulo: '如何删除',
        bloques: ['在浏览器设置的隐私或网站数据部分删除。如果删除 `vupa_sesion`，你需要重新登录。'],
      },
    ],
    tabla: {
      etiqueta: 'Cookie 列表',
      nombre: '名称',
      tipo: '类型',
      para: '用途',
      duracion: '有效期',
    },
    filas: [
      {
        nombre: 'vupa_sesion',
        tipo: '技术性 Cookie',
        para: '让你的账户保持登录。',
        dura: '12 小时；勾选“保持登录”或刚注册账户时为 30 天',
      },
      {
        nombre: 'orvane_idioma',
        tipo: '技术性 Cookie',
        para: '记住你为网站选择的语言。',
        dura: '1 年',
      },
      {
        nombre: 'vupa-aviso-cookies',
        tipo: '本地存储',
        para: '记住你已读过 Cookie 提示。',
        dura: '直到你清除浏览器数据',
      },
      {
        nombre: 'vupa_ref',
        tipo: '本地存储',
        para: '仅限通过销售伙伴链接到访的人：记住是谁向你推荐了 Velmot，以便把之后注册的账户记在对方名下。',
        dura: '60 天',
      },
      {
        nombre: '偏好设置',
        tipo: '本地存储',
        para: '大字、高对比度、减少动画、语言和声音。',
        dura: '直到你清除浏览器数据',
      },
      {
        nombre: '进行中的游戏',
        tipo: '本地存储',
        para: '手机页面重新加载后，让你回到游戏中。',
        dura: '直到会话结束',
      },
      {
        nombre: 'vupa_conocido',
        tipo: '技术性 Cookie',
        para: '即使同一网络中有人反复尝试密码，你仍能从这个浏览器登录。',
        dura: '1 年',
      },
    ],
  },
  aviso: {
    meta: {
      titulo: '法律声明 · Velmot',
      descripcion: '运营方的信息，以及使用 Velmot 网站的条件。',
    },
    titulo: '法律声明',
    resumen: '谁在运营 Velmot，你可以在什么条件下使用本网站。',
    secciones: [
      {
        id: 'titular',
        titulo: '运营方',
        bloques: [
          '本网站和 Velmot 的运营方是：',
          {
            lista: [
              '**运营方：** [待补充：全名或公司名称]',
              '**地址：** [待补充：瑞士邮寄地址]',
              '**瑞士企业识别号（UID）：** [待补充：CHE-…，如有]',
              '**邮箱：** {correo}',
            ],
          },
        ],
      },
      {
        id: 'objeto',
        titulo: '本网站的用途',
        bloques: [
          '本网站介绍 Velmot——一个制作互动演示和现场竞答的工具，提供方案、下载和使用方面的信息，你也可以在这里注册账户和登录。',
          'Velmot 的使用适用 [使用条款](/legal/terminos)，个人数据适用 [隐私政策](/legal/privacidad)，Cookie 适用 [Cookie 政策](/legal/cookies)。',
        ],
      },
      {
        id: 'uso',
        titulo: '网站的使用',
        bloques: ['任何人都可以免费访问，无需注册。请依法使用本网站，不要损害其运行或他人的权利。'],
      },
      {
        id: 'propiedad',
        titulo: '知识产权',
        bloques: [
          '本网站的品牌、标志、设计、文字、图片、声音和软件归运营方所有，或经许可使用。除个人使用外，复制、传播或改编须获得明确授权。',
        ],
      },
      {
        id: 'responsabilidad',
        titulo: '责任与链接',
        bloques: [
          '我们尽力保证信息准确，但仍可能有错误或遗漏。对于因使用这些信息而造成的损失，以及运营方无法控制的中断，运营方不承担责任。',
          '指向第三方网站的链接仅供参考。我们不控制其内容，也不对其负责。',
        ],
      },
      {
        id: 'ley',
        titulo: '适用法律与管辖',
        bloques: [
          '本法律声明适用西班牙法律。除法律另有规定外，涉及消费者时由其住所地法院管辖，其他情况由运营方住所地法院管辖。',
        ],
      },
    ],
  },
}

export const textos = {
  comun: {
    meta: {
      titulo: 'Velmot · 现场演示、提问、竞答',
      descripcion: '观众用手机作答的互动演示和现场竞答。',
    },
    saltar: '跳到正文',
    idioma: '语言',
    cabecera: {
      inicio: 'Velmot，回到首页',
      navPrincipal: '主导航',
      navMovil: '主导航（手机）',
      menu: '菜单',
      funciones: '功能',
      descarga: '下载',
      precios: '价格',
      ayuda: '帮助',
    },
    acciones: {
      entrar: '登录',
      empiezaGratis: '免费开始',
      empiezaCorto: '免费开始',
      irPanel: '进入我的控制台',
      probarDemo: '试用演示',
      verPrecios: '查看价格',
    },
    pie: {
      descripcion: '用手机作答的演示和现场竞答。在你自己的网络里运行，数据不出会场。',
      producto: '产品',
      ayuda: '帮助',
      legal: '法律信息',
      funciones: '功能',
      precios: '价格',
      demo: '试用演示',
      unirse: '用代码加入',
      descarga: '下载应用',
      centroAyuda: '帮助中心',
      primerosPasos: '入门',
      contacto: '联系我们',
      aviso: '法律声明',
      privacidad: '隐私',
      terminos: '条款',
      cookies: 'Cookie',
      derechos: '© {anio} Velmot · 本地测试版本',
      dudas: '有问题？写信给我们：',
    },
    cookies: {
      region: 'Cookie 提示',
      antes: '我们只使用',
      destacado: '必要的 Cookie',
      despues: '，让你保持登录。没有广告，没有跟踪。',
      corto: '只有必要的 Cookie，没有跟踪。',
      masInfo: '了解 Cookie',
      entendido: '知道了',
    },
    unirse: {
      etiqueta: '有代码吗？',
      placeholder: '123 456',
      boton: '加入',
      ayuda: '就是屏幕上的 6 位数字，不需要账号。',
      errorCifras: 'Velmot 码有 6 位数字。请看一下屏幕，或扫描二维码。',
      errorNoExiste: '这个代码不存在。请核对 6 位数字，或向主持人要二维码。',
    },
  },
  portada: {
    meta: {
      titulo: 'Velmot · 人人都能作答的演示和现场竞答',
      descripcion:
        '投影、提问、开玩：观众用代码或二维码加入，无需注册，直接在手机上作答。在本地网络运行，数据不出会场。',
    },
    hero: {
      insignia: '用你自己的网络，无需互联网',
      titulo: '让你的分享，变成和全场的对话',
      texto: '投票、词云、提问和竞答，一个工具就够。观众扫描二维码或输入代码，无需注册，直接用手机作答。',
      nota: '免费，无需银行卡。观众也不用账号。',
    },
    mini: {
      descripcion: '现场投票示例：观众用手机作答，屏幕上的票数不断上升。',
      enDirecto: '直播中',
      codigo: 'Velmot 码 · 482\u00a0913',
      pregunta: '今天的分享，你收获了什么？',
      opciones: ['明天就能用的点子', '继续下去的动力', '疑问有了答案', '一段好时光'],
      respuestaUna: '{n} 条回答',
      respuestasVarias: '{n} 条回答',
      red: 'velmot · 你的本地网络',
      sala: '房间里有 {n} 人',
    },
    asi: {
      etiqueta: '看看怎么玩',
      titulo: '从每个人的手机，到大屏幕',
      texto: '选一个活动看看：回答马上就到。',
    },
    paraQuien: {
      etiqueta: '适合谁',
      titulo: '给每一个\u200b站在台前的人',
      ejemplosDe: '{grupo}示例',
      educacion: {
        titulo: '教育',
        texto: '用挑战来复习，看看大家懂了多少，也听听从不举手的学生怎么想。',
        ejemplos: ['考前复习', '课堂辩论', '课后辅导'],
      },
      empresas: {
        titulo: '企业与培训',
        texto: '工作坊、会议和内部培训，有匿名提问、量表，结束后还有报告。',
        ejemplos: ['内部培训', '复盘会', '员工调查'],
      },
      eventos: {
        titulo: '活动',
        texto: '全场投票，向演讲嘉宾提问，最后来一场难忘的竞答。',
        ejemplos: ['大会', '演讲', '展会'],
      },
      familia: {
        titulo: '家人朋友',
        texto: '生日、聚餐和旅行：考考谁最了解谁，玩一场寻宝，在笑声中登上领奖台。',
        ejemplos: ['生日', '婚礼', '游戏之夜'],
      },
    },
    funciones: {
      etiqueta: '功能',
      titulo: '互动讲座和挑战，一处搞定',
      texto: '同一场活动，投完票就能直接开始竞答。不用换工具，大家也不用重新加入。',
      preguntas: {
        titulo: '现场提问',
        texto: '投票、量表、排名、分配 100 分和 2×2 象限。观众也能提问，并给好问题投票。',
      },
      concursos: {
        titulo: '竞答与 11 种模式',
        texto: '答对、答得快都能得分，有计分板和领奖台。经典、赛跑、生存、对决，可以组队，也可以自定进度。',
      },
      nube: {
        titulo: '词云与白板',
        texto: '出现得越多，字就越大。白板上的便签按区域排好，适合头脑风暴和复盘。',
      },
      pistas: {
        titulo: '寻宝游戏',
        texto: '打印二维码卡片，藏起来，让各队去扫。在户外，指南针会用“冷”和“热”提示离线索有多远。',
      },
      informes: {
        titulo: '结束就有报告',
        texto: '每题的参与率和正确率，还有最终计分板。可导出 CSV 和 PDF，或用只读链接分享。',
      },
      privado: {
        titulo: '私密，离线可用',
        texto: '在本地网络运行，观众不需要账号。数据留在你的电脑上，而不是云端。',
      },
    },
    pasos: {
      etiqueta: '如何使用',
      titulo: '三步就绪',
      paso: '第 {n} 步：',
      crea: {
        titulo: '创建，或选个模板',
        texto: '自己出题，或从模板开始。内容、问题和挑战可以混着用。',
      },
      proyecta: {
        titulo: '投出代码和二维码',
        texto: '点击“演示”，大家就能用手机或笔记本加入：输入 6 位 Velmot 码即可，无需注册。',
      },
      mira: {
        titulo: '看全场作答',
        texto: '答案实时出现。最后有领奖台、报告和分享链接。',
      },
    },
    sinInternet: {
      etiqueta: '无需互联网',
      titulo: '酒店的 Wi-Fi 断了？\nVelmot 照常运行。',
      texto:
        '没有信号的教室、网络拥堵的酒店、数据不能外传的公司：Velmot 只靠你的笔记本电脑就能运行，一切照常。',
      sala: {
        titulo: '一台笔记本就够了',
        texto: '有了桌面应用，整个 Velmot 都在你的电脑上：演示、回答和结果，不经过别人的服务器。',
      },
      wifi: {
        titulo: '观众通过你的网络加入',
        texto: '会场的 Wi-Fi 或手机热点就够了，连不上互联网也没关系。扫码作答，不耗流量。',
      },
      datos: {
        titulo: '会场里的回答，留在会场',
        texto: '什么都不经过云端，回答保存在你的电脑上。公司、学校和敏感话题都可以放心。',
      },
      online: {
        titulo: '想在线使用，也没问题',
        texto: '网络好，或者观众分散各地时，直接在浏览器里使用 Velmot，什么都不用装。',
      },
      enlaceAyuda: '如何做好现场准备',
      nota: '支持 Mac 和 Windows。观众什么都不用装，手机浏览器就够了。',
    },
    plantillas: {
      etiqueta: '模板',
      titulo: '不用从零开始',
      texto: '选一个，改一改，直接用。这四个只是模板库的一小部分。',
      reto: '挑战',
      charla: '互动讲座',
      incluye: '包含：',
      nota: '注册账号后，所有模板都在控制台的“模板”里等你。',
      lista: [
        {
          titulo: '课堂复习',
          texto: '考试前来 5 道计分题，顺便看看大家掌握了多少。',
          incluye: '单选/多选、判断、排序',
        },
        {
          titulo: '内部培训',
          texto: '用匿名投票暖场，中间观众提问，最后打分。',
          incluye: '投票、观众提问、量表',
        },
        {
          titulo: '团队复盘',
          texto: '哪些做得好，哪些要改，先做什么，大家的想法都在白板上。',
          incluye: '白板、2×2 象限、分配 100 分',
        },
        {
          titulo: '寻宝游戏',
          texto: '藏好的二维码、拍照寻宝和组队画画，适合生日和郊游。',
          incluye: '线索寻宝、照片寻宝、绘画',
        },
      ],
    },
    precios: {
      etiqueta: '价格',
      titulo: '免费开始',
      texto: '观众永远不用付费，也不用注册。人更多时，还有专业版和团队版。',
      boton: '查看所有方案',
      gratis: '永久免费',
      desde: '按年付费',
      personas: '每场最多 {n} 人',
      nota: '价格为暂定价，以美元（USD）计。税费因国家和地区而异，在付款时计算。本地版本不收任何费用。',
    },
    testimonios: {
      etiqueta: '用户怎么说',
      titulo: '全场参与',
      aviso: '以下为示例，并非真实用户的评价。',
      ejemplo: '（示例）',
      comillaAbre: '“',
      comillaCierra: '”',
      lista: [
        {
          cita: '从第一分钟起大家就参与进来了。而且它用的是我自己的网络，再也不用指望场地的 Wi-Fi。',
          quien: '卡门，团队培训师',
        },
        {
          cita: '女儿生日那天我们玩了一场寻宝。直到现在，还有人跟我说起花园里的二维码。',
          quien: '安德烈斯，三个孩子的爸爸',
        },
        {
          cita: '季度会议上我们用了量表和匿名提问，平时从不说话的人也开口了。',
          quien: '埃莱娜，人力资源经理',
        },
      ],
    },
    faq: {
      etiqueta: '常见问题',
      titulo: '大家常问的问题',
      antesAyuda: '没找到你想问的？请看',
      enlaceAyuda: '帮助中心',
      despuesAyuda: '。',
      lista: [
        {
          pregunta: '观众需要安装什么\u200b或注册账号吗？',
          antes:
            '不需要。用手机或笔记本的浏览器就能加入：输入 6 位 Velmot 码、打开链接或扫描二维码，选个昵称就行。',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '真的不需要互联网吗？',
          antes:
            '真的。Velmot 在你的电脑上运行，观众连接同一个 Wi-Fi：场地的，或者你手机的热点。这个网络不必接入互联网。',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '回答保存在哪里？',
          antes: '保存在你电脑的一个文件里，不会发送到外部服务器。你随时可以导出为 CSV 或删除。请阅读',
          enlace: '隐私政策',
          href: '/legal/privacidad',
          despues: '。',
        },
        {
          pregunta: '最多能有多少人参加？',
          antes:
            '取决于你的方案。每场上限：免费版 {gratis} 人，专业版 {pro} 人，团队版 {equipo} 人。详情请看',
          enlace: '价格',
          href: '/precios',
          despues: '。',
        },
        {
          pregunta: '挑战和互动讲座有什么区别？',
          antes:
            '挑战是一场竞答：答对、答得快都能得分，有计分板和领奖台。互动讲座是不计分的互动演示，有投票、词云和观众提问。两者也可以结合。',
          enlace: '',
          href: '',
          despues: '',
        },
        {
          pregunta: '注册之前可以先试试吗？',
          antes: '当然可以。点击',
          enlace: '试用演示',
          href: '/presentar/demo-vupa',
          despues: '，再打开一个标签页或拿起手机，用屏幕上的代码加入。',
        },
      ],
    },
    final: {
      titulo: '下一次分享，让全场\u200b都参与进来',
      texto: '免费注册账号，无需银行卡，或者现在就试用演示。一切都留在你的电脑上。',
    },
  },
  sala: {
    tipos: '活动类型',
    ejemplo: '{ambiente}风格的“{actividad}”活动示例：大家在手机上的回答会出现在会场的屏幕上。',
    loQueVe: '会场大屏幕',
    elMovil: '观众的手机',
    ambiente: {
      etiqueta: '风格',
      fiesta: 'Fiesta',
      pro: 'Pro',
      textoFiesta: '鲜艳的色彩、积分和彩带，适合家人、朋友和课堂。',
      textoPro: '功能一样，外观简洁沉稳，以数据为主，适合会议、培训和活动。',
    },
    codigo: '代码',
    respondido: '{total} 人中已有 {n} 人作答',
    correcta: '正确',
    palabras: '{n} 个不同的词 · 最多的是“{palabra}”（{veces}）',
    respuestas: '{n} 条回答',
    jugador: '小雨',
    modo: '经典',
    deTotal: '{i} / {n}',
    pts: '{n} 分',
    escribeUna: '只写一个词',
    palabra: '词 1',
    cuentanos: '说说看',
    escribeAqui: '写下你的想法',
    enviar: '提交',
    enviada: '已提交！',
    enviadaPro: '回答已记录',
    charla: '谢谢！大家怎么想，看大屏幕。',
    conPuntos: '说不定答对了…看大屏幕。',
    conPuntosPro: '结果会显示在大屏幕上。',
    acierto: '太棒了！',
    aciertoPro: '回答正确',
    apodos: ['安安', '小杰', '阿明', '艾琳', '乐乐'],
    nube: {
      titulo: '词云',
      texto: '每人发一个词，出现越多，在屏幕上就越大。',
      fiesta: {
        pregunta: '用一个词形容今晚',
        rondas: ['欢笑', '跳舞', '欢笑', '游戏'],
        base: ['欢笑', '欢笑', '朋友', '音乐', '披萨', '跳舞'],
      },
      pro: {
        pregunta: '用一个词形容本季度',
        rondas: ['专注', '数据', '专注', '节奏'],
        base: ['专注', '专注', '客户', '团队', '增长', '质量'],
      },
    },
    reto: {
      titulo: '挑战',
      texto: '一道计分题：答得越快，得分越高。',
      fiesta: {
        pregunta: '蜘蛛有几条腿？',
        opciones: ['六条', '八条', '十条', '十二条'],
      },
      pro: {
        pregunta: '哪个密码最安全？',
        opciones: ['Password123', 'cha-yu-deng-47', 'January2026', 'qwerty'],
      },
    },
    votacion: {
      titulo: '投票',
      texto: '每人选一项，每多一票，横条就长一截。',
      fiesta: {
        pregunta: '你想要哪种超能力？',
        opciones: ['飞行', '隐身', '让时间停下'],
      },
      pro: {
        pregunta: '本季度先做什么？',
        opciones: ['开拓新客户', '留住老客户', '改进产品'],
      },
    },
    muro: {
      titulo: '开放式回答',
      texto: '每人写下想法，便签慢慢贴满整面墙。',
      fiesta: {
        pregunta: '旅行少不了什么？',
        rondas: ['好听的歌单', '路上的零食', '随便逛逛的时间'],
        previas: ['相机', '舒服的鞋'],
      },
      pro: {
        pregunta: '现在是什么拖慢了我们？',
        rondas: ['会议太多', '重点不清', '决定太晚'],
        previas: ['工具分散', '审批太慢'],
      },
    },
  },
  errores: {
    noEncontrada: {
      meta: '找不到页面 · Velmot',
      etiqueta: '错误 404',
      titulo: '这个页面在路上走丢了',
      texto: '链接可能写错了，或者页面已经不在了。回到首页，或去帮助里找找。',
      inicio: '返回首页',
      ayuda: '查看帮助',
    },
    fallo: {
      etiqueta: '出了点问题',
      titulo: '页面没能打开',
      texto: '无法加载页面。请再试一次，如果一直这样，请返回首页。',
      reintentar: '再试一次',
      inicio: '返回首页',
    },
  },
  precios: {
    meta: {
      titulo: '价格 · Velmot',
      descripcion: 'Velmot 的免费版、专业版、团队版和企业版。价格为暂定价，以美元计，税费因国家和地区而异。',
    },
    etiqueta: '价格',
    titulo: '免费开始，需要时再升级',
    subtitulo: '观众不用付费，也不用注册。价格为**暂定价**。',
    formaPago: '付款周期',
    mensual: '按月',
    anual: '按年',
    descuentoAnual: '\u221220%',
    ahorroAnual: '按年付费可节省 20%。',
    ahorroMensual: '按月付费，随时可以取消。',
    notaPrecios:
      '价格为暂定价，**以美元（USD）计**。税费因国家和地区而异，在付款时计算。本地版本不收任何费用。',
    recomendado: '推荐',
    tuPlan: '你的方案',
    aMedida: '按需定制',
    porMes: '/ 月',
    presupuesto: '根据你们的情况报价。',
    paraSiempre: '永久免费。无需银行卡。',
    alAno: '每年 {precio} · 暂定价',
    facturadoMes: '按月收费 · 暂定价',
    botonEmpresa: '联系我们',
    asuntoEmpresa: 'Velmot 企业版',
    irPanel: '进入我的控制台',
    empiezaGratis: '免费开始',
    cambiarA: '换成{plan}',
    elegir: '选择{plan}',
    planes: {
      gratis: {
        nombre: '免费版',
        lema: '适合试用和小型活动。',
        destacados: ['每场最多 50 人', '5 份演示', '所有题型', '经典、赛跑和拔河', '结果导出 CSV'],
      },
      pro: {
        nombre: '专业版',
        lema: '适合培训师、教师和经常做演示的人。',
        destacados: [
          '每场最多 300 人',
          '演示数量不限',
          '全部 11 种游戏模式',
          '自己的标志、颜色和字体',
          'PDF 报告和场次对比',
          '观众入场表单',
        ],
      },
      equipo: {
        nombre: '团队版',
        lema: '适合培训、人事和活动团队。',
        destacados: [
          '包含专业版全部功能',
          '每场最多 1,000 人',
          '最多 10 人共享和共同编辑',
          '团队共享模板',
          '多场累计的联赛',
        ],
      },
      empresa: {
        nombre: '企业版',
        lema: '适合有特别需求的组织。',
        destacados: [
          '包含团队版全部功能',
          '部署在自己的内网，无需互联网',
          '人数不限（需协商）',
          '上手指导和培训',
          '发票和合同',
        ],
      },
    },
    comparativa: {
      titulo: '方案对比',
      leyenda: '各方案的上限和功能对比',
      funcion: '功能',
      incluido: '包含',
      noIncluido: '不包含',
      aMedida: '按需定制',
      hasta: '最多 {n} 人',
      sinLimite: '不限',
      modosTodos: '全部 11 种',
      modosBasicos: '经典、赛跑和拔河',
      filas: {
        personas: '每场人数',
        presentaciones: '可保存的演示',
        tiposPregunta: '所有题型',
        modos: '游戏模式',
        csv: '结果导出 CSV',
        local: '本地运行，无需互联网',
        marca: '自己的标志、颜色和字体',
        informes: 'PDF 报告和场次对比',
        formulario: '观众入场表单',
        sinMarca: '去掉观众屏幕上的“由 Velmot 制作”',
        colaboradores: '共同编辑人数',
        instalacion: '内网部署和上手指导',
      },
    },
    faqEtiqueta: '付款',
    faqTitulo: '关于付款的问题',
    faqMas: '还有别的问题？请看 [方案与上限](/ayuda#planes)。',
    faq: [
      {
        pregunta: '现在会收费吗？',
        respuesta: [
          '不会。本地版本不收任何费用，更换方案只是模拟，所以每个方案都可以试。如果在线版本以后要收费，我们会事先通知你。',
        ],
      },
      {
        pregunta: '这些价格是最终价格吗？',
        respuesta: [
          '还不是。价格为暂定价，正式推出前可能会变。以美元计，不含税；税费因国家和地区而异，在付款时计算。',
        ],
      },
      {
        pregunta: '超出方案的上限会怎样？',
        respuesta: [
          'Velmot 会在开始之前提醒你，比如免费版要建第六份演示，或者房间已经满员。正在进行的场次绝不会被中断。',
        ],
      },
      {
        pregunta: '可以更换方案，或者换回免费版吗？',
        respuesta: [
          '可以，随时在账户里更换。什么都不会丢，也不会被锁。如果你的演示数量超过新方案的上限，只是不能再新建或复制。',
        ],
      },
      {
        pregunta: '学校或非营利组织有优惠吗？',
        respuesta: ['正在准备中。发邮件到 [{correo}](mailto:{correo})，跟我们说说你们的情况。'],
      },
      {
        pregunta: '企业版是什么？',
        respuesta: [
          '它适合想在自己的网络里使用 Velmot 的组织，提供上手指导、发票和合同。价格按规模而定，写信给我们，一起算一算。',
        ],
      },
    ],
  },
  ayuda,
  descarga: {
    meta: {
      titulo: '下载 Velmot（Mac 和 Windows）· Velmot',
      descripcion:
        'Velmot 桌面应用，支持 Mac（Apple 芯片和 Intel）和 Windows。全部内置，无需互联网，在本地网络运行。',
    },
    etiqueta: '下载',
    titulo: '在你的电脑上用 Velmot，无需互联网',
    subtitulo:
      '桌面应用里**什么都有**：网站、服务器和数据库。双击即可使用。不用联网，不用终端，也不用再装别的东西。',
    ventajas: [
      {
        titulo: '无需互联网',
        texto: '在本地网络运行，观众用手机通过同一个 Wi-Fi 加入。',
      },
      {
        titulo: '全部内置',
        texto: '不用另装别的软件，也不用打开终端。',
      },
      {
        titulo: '数据在你手里',
        texto: '账户、演示和结果都留在你的电脑上。',
      },
    ],
    descargasTitulo: '选择你的版本',
    version: '版本 {version}',
    recomendada: '适合你的电脑',
    detectadoMac: '你用的好像是 Mac。推荐 Apple 芯片版本。2020 年以前的 Mac 可能是 Intel 处理器。',
    detectadoMacArm: '你的 Mac 是 Apple 芯片。',
    detectadoMacIntel: '你的 Mac 是 Intel 处理器。',
    detectadoWindows: '你用的是 Windows。',
    detectadoOtro: '桌面应用支持 Mac 和 Windows。手机上什么都不用装，观众用浏览器就能加入。',
    descargar: '下载 {sistema} 版',
    archivo: '文件：{archivo}',
    noDisponible: '暂未提供',
    avisoNoPublicado:
      '安装程序还没有发布，我们正在准备第一个版本。想提前试用？发邮件到 [{correo}](mailto:{correo})。',
    sistemas: {
      macArm: {
        nombre: 'Apple 芯片 Mac',
        detalle: 'M1、M2、M3、M4… 芯片',
      },
      macIntel: {
        nombre: 'Intel Mac',
        detalle: '配备 Intel 处理器的 Mac，通常是 2020 年以前的机型',
      },
      windows: {
        nombre: 'Windows',
        detalle: '64 位 Windows 10 或 11',
      },
    },
    queMac:
      '不知道你的 Mac 是哪种？打开苹果菜单 → **关于本机**。如果“芯片”一栏写着“Apple M…”，就是 Apple 芯片；如果“处理器”一栏写着“Intel”，就是 Intel。',
    instalarTitulo: '如何安装',
    mac: {
      titulo: '在 Mac 上',
      pasos: [
        '打开下载的 `.dmg` 文件。',
        '把 **Velmot** 拖到**应用程序**文件夹。',
        '打开 Velmot。第一次会被 macOS 阻止：请到**系统设置 → 隐私与安全性**，点击**仍要打开**。',
        '当 Mac 询问 Velmot 是否可以接受传入连接时，点击**允许**。',
      ],
      nota: '为什么？应用还没有 Apple 证书签名。只需要做这一次。',
    },
    windows: {
      titulo: '在 Windows 上',
      pasos: [
        '打开下载的 `.exe` 文件。',
        '如果出现“Windows 已保护你的电脑”，点击**更多信息**，再点击**仍要运行**。',
        '按照安装程序操作，最后 Velmot 会自动打开。',
        '当防火墙询问时，勾选专用网络，然后点击**允许访问**。',
      ],
      nota: 'Windows 会这样提示，是因为应用还没有代码签名证书。只会出现这一次。',
    },
    conexionesTitulo: '允许传入连接',
    conexionesTexto:
      '观众的手机通过本地网络连接你的电脑。如果第一次点了“拒绝”，手机就进不来，需要在系统的防火墙设置里改过来。',
    usarTitulo: '打开之后',
    usarPasos: [
      'Velmot 在后台启动，并打开你的控制台。第一次会请你创建账户，它就是**管理员**账户。',
      '创建一份演示或试用示例，然后点击**演示**。',
      '观众用二维码或你在本地网络中的地址加入（要复制地址，请点击菜单 **Velmot → Copiar la dirección para el público**，即“复制观众加入地址”；应用的菜单目前是西班牙语）。',
    ],
    requisitosTitulo: '你需要',
    requisitos: [
      '装有 macOS 12 Monterey 或更高版本的 Mac（Apple 芯片或 Intel）',
      '装有 64 位 Windows 10 或 11 的电脑',
      '约 400\u00a0MB 可用空间',
      '与观众共用的 Wi-Fi 或本地网络，无需互联网',
    ],
    datosTitulo: '数据存放在哪里',
    datosTexto:
      '账户、演示和结果都在应用数据文件夹里的 `velmot.db` 文件中。用菜单 **Velmot → Abrir la carpeta de datos**（“打开数据文件夹”）可以打开它。',
    datosMac: 'Mac',
    datosWindows: 'Windows',
    datosNota: '用新版本覆盖旧版本，数据不会丢。如果出了问题，日志 `velmot.log` 在同一个文件夹里。',
    ayudaTitulo: '需要帮助？',
    ayudaTexto: '看看 [帮助](/ayuda) 里的指南，或发邮件到 [{correo}](mailto:{correo})。',
    ayudaBoton: '查看帮助',
  },
  cuentas: {
    meta: {
      entrar: {
        titulo: '登录 · Velmot',
        descripcion: '登录 Velmot 账户，即可创建演示并开始现场活动。只是作答的话，不需要账户。',
      },
      registro: {
        titulo: '注册 · Velmot',
        descripcion: '免费注册 Velmot 账户。无需银行卡，演示和结果都留在你的电脑上。',
      },
      recuperar: {
        titulo: '找回密码 · Velmot',
        descripcion: '获取重置链接，为你的 Velmot 账户设置新密码。',
      },
      restablecer: {
        titulo: '新密码 · Velmot',
        descripcion: '为你的 Velmot 账户设置新密码。',
      },
    },
    campos: {
      nombre: '你的名字',
      correo: '邮箱地址',
      contrasena: '密码',
      uso: '你打算用来做什么？',
      terminos: '条款与隐私',
      nueva: '新密码',
      repetir: '再次输入密码',
    },
    contrasena: {
      mostrar: '显示',
      ocultar: '隐藏',
      sufijoBoton: '密码',
      requisitos: '密码要求',
      cumplido: '：已满足',
      pendiente: '：尚未满足',
      minimo: '至少 10 个字符',
      mezcla: '字母混合数字或符号（推荐）',
      distinta: '不含你的名字或邮箱',
      coinciden: '两次输入的密码一致',
    },
    resumen: {
      unCampo: '请检查 1 处',
      variosCampos: '请检查 {n} 处',
      general: '无法继续',
    },
    validacion: {
      nombreVacio: '告诉我们怎么称呼你。',
      correoVacio: '请输入邮箱地址。',
      correoCuentaVacio: '请输入账户的邮箱地址。',
      correoIncompleto: '邮箱地址好像不完整。请检查是否有 @ 和域名，例如 name@example.com。',
      correoIncompletoCorto: '邮箱地址好像不完整。请检查是否有 @ 和域名。',
      contrasenaVacia: '请输入密码。',
      contrasenaCorta: '密码至少需要 10 个字符。',
      contrasenaConDatos: '请选一个不含你的名字和邮箱的密码。',
      usoVacio: '请选一项，这样我们能推荐合适的模板。',
      terminos: '要注册账户，需要接受条款和隐私政策。',
      repetirVacio: '请再次输入密码。',
      noCoinciden: '两次输入的密码不一致，请重新输入。',
    },
    errores: {
      red: '连不上 Velmot。请检查运行它的电脑是否还开着，然后再试一次。',
      cuentasInactivas: '这个 Velmot 还不能使用账户。请更新它，或先试用演示。',
      credenciales: '邮箱或密码不对。请检查后再试一次。',
      demasiados_intentos: '连续尝试次数太多。请等 15 分钟，或找回密码。',
      correo_en_uso: '这个邮箱已经有账户了。请直接登录，或找回密码。',
      datos_invalidos: '有些信息无效。请检查后再试一次。',
      token_invalido: '链接无效或已过期。请重新获取。',
      no_autenticado: '请先登录。',
      sin_permiso: '你没有权限这样做。',
      solo_lectura: '这是只读内容，无法修改。',
      limite_plan: '已达到方案的上限。你可以在账户里更换方案。',
      generico: '出了点问题（错误 {estado}）。请稍后再试。',
    },
    planes: {
      gratis: '免费版',
      pro: '专业版',
      equipo: '团队版',
      empresa: '企业版',
    },
    usos: {
      educacion: {
        nombre: '教育',
        descripcion: '上课、复习和辅导',
      },
      empresa: {
        nombre: '企业与培训',
        descripcion: '工作坊、会议和内部培训',
      },
      eventos: {
        nombre: '活动',
        descripcion: '大会、演讲和展会',
      },
      familia: {
        nombre: '家人朋友',
        descripcion: '生日、聚餐和旅行',
      },
      otro: {
        nombre: '其他',
        descripcion: '边用边看',
      },
    },
    nuevaPestana: '（在新标签页中打开）',
    entrar: {
      titulo: '欢迎回来',
      subtitulo: '登录后即可创建演示并开始现场活动。只是作答的话，不需要账户。',
      sinCuenta: '还没有账户？',
      crearGratis: '免费注册',
      olvidada: '忘记密码？',
      recordar: '在这台电脑上保持登录',
      enviar: '登录',
      enviando: '正在登录…',
      fallo: '无法登录。请再试一次。',
    },
    registro: {
      titulo: '创建你的账户',
      subtitulo: '免费，无需银行卡。演示和结果保存在这台电脑上。',
      planElegido: '你选择了{plan}。先创建账户，然后就可以启用它。本地版本不收任何费用。',
      conCuenta: '已经有账户？',
      entrar: '登录',
      recomendado: '{nombre} 向你推荐了 Velmot',
      usoAyuda: '这样我们能推荐合适的模板。随时可以修改。',
      acepta: '我已阅读并接受{terminos}和{privacidad}',
      terminos: '使用条款',
      privacidad: '隐私政策',
      enviar: '注册',
      enviando: '正在创建账户…',
      nota: '我们不发广告。你的账户只保存在这台电脑上。',
      fallo: '无法创建账户。请再试一次。',
      promo: {
        abrir: '有优惠码吗？',
        etiqueta: '优惠码',
        ayuda: '升级到付费套餐时可以享受折扣。',
        aplicar: '使用',
        aplicando: '正在检查…',
        quitar: '移除优惠码',
        valido: '优惠码 {codigo} 已生效：升级到付费套餐后，前 {meses} 个月优惠 {descuento}%。',
        validoUnMes: '优惠码 {codigo} 已生效：升级到付费套餐后，第一个月优惠 {descuento}%。',
        validoImporte: '优惠码 {codigo} 已生效：升级到付费套餐后，前 {meses} 个月每次付款减 {importe}。',
        validoImporteUnPago: '优惠码 {codigo} 已生效：升级到付费套餐后，第一次付款减 {importe}。',
        vacio: '请输入优惠码，我们来检查。',
        errores: {
          promo_no_valida: '优惠码由 3 到 20 个字母或数字组成。请检查输入。',
          promo_no_existe: '找不到这个优惠码。请检查是否写对了。',
          promo_pausada: '这个优惠码暂停使用。请稍后再试，或换一个。',
          promo_caducada: '这个优惠码已过期。',
          promo_agotada: '这个优惠码的使用次数已经用完。',
          promo_propia: '不能使用自己的优惠码。',
          promo_ya_usada: '这个账户已经用过优惠码了，每个账户只能用一次。',
        },
      },
    },
    recuperar: {
      titulo: '找回密码',
      subtitulo: '输入账户的邮箱，即可获取重置密码的链接。',
      acordado: '想起来了？',
      entra: '登录',
      enviar: '获取重置链接',
      enviando: '正在准备…',
      fallo: '无法获取重置链接。请再试一次。',
      hechoTitulo: '查看你的链接',
      hechoSr: '链接已准备好',
      hechoTexto: '如果这个 Velmot 上有 {correo} 的账户，设置新密码的链接就准备好了。',
      hechoLocal:
        'Velmot {local}运行，不发送邮件，链接就在这里。请在这台电脑上打开。它很快会过期，并且只能使用一次。',
      enLocal: '在本地',
      crearNueva: '设置新密码',
      copiar: '复制链接',
      copiado: '已复制',
      copiadoSr: '链接已复制',
      sinEnlace: '没看到链接？请检查邮箱是不是账户的邮箱，然后再试一次。',
      volver: '返回登录',
    },
    restablecer: {
      titulo: '设置新密码',
      subtitulo: '选一个没在其他网站用过的密码。',
      noFunciona: '链接打不开？',
      pideOtro: '重新获取',
      enviar: '保存密码',
      enviando: '正在保存…',
      fallo: '无法更改密码。',
      caducado: '这个链接已经失效：它过期了或已被使用。请在“找回密码”页面重新获取。',
      hechoTitulo: '密码已更改',
      hechoTexto: '好了，现在可以用新密码登录。',
      entrar: '登录',
    },
  },
  bienvenida: {
    meta: {
      titulo: '欢迎 · Velmot',
      descripcion: '三步开始使用 Velmot。',
    },
    pasos: [
      {
        titulo: '你打算用来做什么？',
        consejo: '只要三步，就能进入控制台。',
      },
      {
        titulo: '选择如何开始',
        consejo: '有了模板，就不用面对空白页。',
      },
      {
        titulo: '邀请你的团队',
        consejo: '快好了，这一步可以跳过。',
      },
    ],
    preparando: '正在为你准备…',
    sinSesionTitulo: '请先登录',
    sinSesionTexto: '请登录，或免费注册账户，我们会按你的用途准备好 Velmot。',
    entrar: '登录',
    crearCuenta: '注册',
    progreso: '欢迎向导进度',
    hecho: '（已完成）',
    pasoN: '第 {n} 步：{titulo}',
    pasoDe: '第 {n} 步，共 {total} 步',
    tituloUso: '{nombre}，你打算\u200b用来做什么？',
    usoAyuda: '这样我们能推荐合适的模板。随时可以修改。',
    usoVacio: '请选一项再继续，以后可以修改。',
    plantillasAyuda: '选一个模板复制到你的演示库，或从空白页开始。',
    cargandoPlantillas: '正在加载模板…',
    blanco: '从空白页开始',
    blancoAyuda: '在控制台里创建你自己的演示。',
    reto: '挑战',
    charla: '互动讲座',
    diapositiva: '{n} 张幻灯片',
    diapositivas: '{n} 张幻灯片',
    invitarTexto:
      '同事可以用这个链接在这个 Velmot 上创建账户。之后，用每份演示的“共享”按钮与他们共享。他们需要和你在同一个网络。',
    invitarTextoWeb: '有了这个链接，同事在任何地方都能创建账户。之后，用每份演示的“共享”按钮与他们共享。',
    correosEtiqueta: '用邮件邀请',
    correosAyuda: '输入地址，然后按 Enter 或逗号。一次最多 {n} 个。',
    correosPlaceholder: 'name@example.com',
    correosLista: '即将邀请的地址',
    quitarCorreo: '移除 {correo}',
    enviarInvitaciones: '发送邀请',
    abrirCorreo: '在我的邮箱中打开',
    enviando: '正在发送…',
    enviadaUna: '邀请已发送。',
    enviadasVarias: '已发送 {n} 份邀请。',
    correoInvalido: '“{correo}”不像是有效的邮箱地址。',
    maxCorreos: '一次最多可以邀请 {n} 个地址。',
    correosVacio: '请至少输入一个地址。',
    falloInvitar: '无法发送邀请。请复制链接，自己分享。',
    oEnlace: '或分享链接',
    compartir: '分享',
    compartirTexto: '来 Velmot 注册账户，我们一起准备演示吧。',
    mailtoAsunto: '{nombre} 邀请你使用 Velmot',
    mailtoCuerpo: '你好！\n\n来 Velmot 注册账户，我们一起准备演示吧。链接在这里：\n\n{enlace}\n',
    copiar: '复制链接',
    copiado: '链接已复制',
    compartirPlanes: '专业版和团队版包含共享编辑。',
    verPlanes: '查看方案',
    nuevaPestana: '（在新标签页中打开）',
    atras: '返回',
    ahoraNo: '暂时不用',
    continuar: '继续',
    irPanel: '进入我的控制台',
    preparandoPanel: '正在准备你的控制台…',
    falloTerminar: '无法完成。请再试一次。',
    nombresPlantillas: {
      'plantilla-rompehielos': '会议破冰',
      'plantilla-retro': '团队复盘',
      'plantilla-repaso': '复习：欧洲地理',
      'plantilla-encuesta': '团队快速调查',
      'plantilla-preguntas': '带观众提问的互动讲座',
      'plantilla-reunion-pro': '项目会议',
      'plantilla-viaje': '和朋友去旅行',
      'plantilla-clase': '科学课：水的旅程',
      'plantilla-formacion': '培训：日常网络安全',
      'plantilla-evento': '活动：观众是主角',
      'plantilla-inicio-curso': '课程第一天',
      'plantilla-cierre-curso': '课程总结与评价',
      'plantilla-cumpleanos': '生日：你有多了解我？',
      'plantilla-busqueda-tesoro': '寻宝',
      'plantilla-caza-fotos': '组队拍照寻宝',
    },
  },
  resultados: {
    meta: {
      titulo: '结果 · Velmot',
      descripcion: 'Velmot 会话的共享结果，不含个人数据。',
    },
    tipos: {
      eleccion: '单选/多选',
      verdadero_falso: '判断对错',
      escribe: '填写答案',
      ordenar: '排序',
      deslizador: '数字',
      sondeo: '投票',
      nube: '词云',
      abierta: '开放式回答',
      escala: '量表',
      ranking: '排名',
      reparte100: '分配 100 分',
      cuadrante: '2×2 象限',
      preguntas: '观众提问',
      contenido: '内容',
      dibujo: '绘画',
      pin: '图片标点',
      pizarra: '白板',
      busqueda: '寻找线索',
      foto: '拍照寻宝',
    },
    puesto: '第 {n} 名',
    noExiste: '这个链接不存在或已被撤回。请向分享者要一个新的。',
    noExisteOInactivo: '这个链接不存在、已被撤回，或者这个 Velmot 还不能共享结果。请向分享者要一个新的。',
    fallo: '无法加载结果。',
    errorTitulo: '找不到这些结果',
    irPortada: '前往首页',
    cargando: '正在加载结果…',
    etiqueta: '共享结果 · 只读',
    reto: '挑战',
    charla: '互动讲座',
    participante: '参与者',
    participantes: '参与者',
    participacion: '参与率',
    acierto: '正确率',
    diapositivas: '幻灯片',
    sinRespuestas: '这次会话没有可显示的回答。',
    diapositivaN: '幻灯片 {n} · {tipo}',
    sinTitulo: '无标题',
    respuesta: '{n} 条回答',
    respuestas: '{n} 条回答',
    aciertoN: ' · 正确率 {pct}',
    sinGrafico: '这类幻灯片的图表只能在主持人的完整报告中查看。',
    hechoCon: '制作工具',
    lema: '用手机作答的演示和现场竞答，数据不出会场。',
    conoce: '了解 Velmot',
  },
  legal,
}
