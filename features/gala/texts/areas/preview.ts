/**
 * Previews the night and what follows before either opens, grouped under live, after and
 * liveSystem. Counts appear both as placeholders and as words: the live lead says four things
 * (doors, cards, gavel, petals) and the after lead says three (coffee, seal, capsule), so adding
 * an item means changing the lead as well as {{n}}. {{n}} is a number of acts in live.count but of
 * people in cardsBody. The liveSystem texts keep the prize draw and the petal log apart and
 * promise that the preview writes nothing. The foot texts move from days left, to tonight, to
 * doors open.
 */
export const previewTexts = {
  live: {
    count: ["{{n}} 幕", "{{n}} acts"],
    title: ["当晚会发生什么", "What happens that night"],
    lead: [
      "那一晚不是吃一顿饭 —— 四件事同时在发生。",
      "It is not a dinner — four things run at the same time.",
    ],
    doors: ["入场", "Doors"],
    doorsBody: [
      "每人拿到一张印着别人名字的票根，散场前要还给本人。",
      "Everyone is handed a ticket stub with someone else's name on it, to be returned to its owner before the night ends.",
    ],
    cards: ["全场开牌", "Everyone reveals"],
    cardsBody: [
      "同一道题，{{n}} 个人同时站队。",
      "One question, {{n}} people picking a side at the same moment.",
    ],
    gavel: ["落锤", "The gavel"],
    gavelBody: [
      "{{h}} 小时的拍卖，用会前攒下的同心贝。",
      "A {{h}}-hour auction, paid with the 同心贝 tokens you collected beforehand.",
    ],
    petals: ["集齐七色花瓣", "Collect all seven petal colours"],
    petalsBody: [
      "七个班七种颜色，换到手的才算 —— 同班之间不换。",
      "Seven classes, seven colours; only the petals you trade for count — you never trade within your own class.",
    ],
  },
  after: {
    count: ["{{n}} 件", "{{n}} things"],
    title: ["那天之后", "After that night"],
    lead: [
      "散场不是结束 —— 三件事会自己找上门。",
      "The end of the night is not the end — three things come and find you.",
    ],
    coffee: ["欠彼此一杯咖啡", "You owe each other a coffee"],
    coffeeBody: [
      "互相贴过花瓣的两个人才算数。一键约，或让 AI 秘书拟三个时间。",
      "Only a mutual petal counts. Set it up in one tap, or let the AI secretary draft three times for you.",
    ],
    seal: ["封坛", "Sealing"],
    sealBody: [
      "当晚的连接铸成永久徽章，那天之后不再增减。",
      "The connections made that night are cast into permanent badges; nothing is added or removed after that day.",
    ],
    capsule: ["明年今天", "This day next year"],
    capsuleBody: [
      "今晚封的那颗胶囊自己送到，不用你记着。",
      "The capsule you seal tonight delivers itself — you do not have to remember it.",
    ],
  },
  hint: ["这一段 {{at}} 开启，现在是预览", "This section opens {{at}} — you are looking at a preview"],
  liveSystem: {
    eyebrow: ["LIVE / 现场双系统", "LIVE / TWO SYSTEMS"],
    title: ["抽奖与花瓣，走两条独立的路", "The draw and petals follow two separate paths"],
    body: [
      "抽奖只同步每轮结果，花瓣只记录你与谁真实交换；两者不共用入口，也不互相代替。",
      "The draw only synchronizes each round's result; the petal log only records who actually exchanged with whom. They do not share an entry point or stand in for each other.",
    ],
    drawTitle: ["手机同步抽奖", "Phone-synced draw"],
    status: ["未开启 · {{at}} 开启", "NOT OPEN · OPENS {{at}}"],
    participantLabel: ["参与者入口", "PARTICIPANT ENTRY"],
    hostLabel: ["主持人入口", "HOST ENTRY"],
    openHost: ["打开主持人安全彩排 · ?host=1", "Open safe host rehearsal · ?host=1"],
    petalTitle: ["花瓣关系记录", "Petal relationship log"],
    previewRoster: ["会前只读预看完整名单", "Read-only preview of the full roster"],
    safeNote: [
      "现在只预看入口与状态；不会提前开奖，也不会写入花瓣关系。",
      "For now, this only previews entries and status; it cannot open a draw or write a petal relationship early.",
    ],
    drawPurpose: [
      "主持人每开一轮，结果就同步到所有参与者手机的独立结果榜；它不写入花瓣关系。",
      "Each round the host draws appears on a results board of its own on every guest's phone; it never writes a petal relationship.",
    ],
    drawParticipant: [
      "本页「当晚」 → 抽奖结果榜，开启后自动出现。",
      "「The night」 on this page → the results board, which appears by itself once it opens.",
    ],
    drawHostActive: [
      "安全彩排已打开；会前不挂真实开奖控件。",
      "The safe rehearsal is open; the real draw controls stay away until the night.",
    ],
    drawHost: [
      "当前地址加 ?host=1，可预看主持人入口与解锁状态。",
      "Add ?host=1 to this address to preview the host's entry and when it unlocks.",
    ],
    openHostA11y: [
      "打开主持人抽奖彩排，保留当前页面参数",
      "Open safe host rehearsal of the draw, keeping this page's parameters",
    ],
    petalPurpose: [
      "入场后在完整名单点对方名字，记录真正换过的花瓣；散场后仍可补记。它不触发抽奖。",
      "Once inside, tap a name on the full roster to record a petal you really traded; you can still add to it afterwards. It never triggers a draw.",
    ],
    petalParticipant: [
      "完整报到墙 → 点对方名字；散场后可回到同一处补记。",
      "Full check-in wall → tap their name; come back to the same place afterwards to add anyone you missed.",
    ],
    previewRosterA11y: [
      "会前只读预看花瓣关系的完整名单入口",
      "Read-only preview of the full roster, where petals will be recorded",
    ],
    petalHost: [
      "无需主持控制；由参与者各自在手机名单里记录。",
      "No host needed; guests keep their own record in the roster on their phones.",
    ],
  },
  footDays: ["离当晚还有 {{n}} 天", "{{n}} days until the night"],
  footTonight: ["就在今晚 —— {{at}} 开门", "It is tonight — doors at {{at}}"],
  footOpen: [
    "门已经开了 —— 刷新一下就能看到现场那一段",
    "Doors are already open — refresh to see the live section",
  ],
  afterFoot: [
    "散场那一刻自动开启，现在什么都不用做",
    "it opens by itself the moment the night ends, nothing for you to do now",
  ],
  allNight: ["全程", "All night"],
} as const
