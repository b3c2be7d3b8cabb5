/*
 * Holds the wording of each chain's card, keyed by chain id and kept apart from the deed ids so
 * that code which only needs to place a deed in its chain can do without it. The import is of
 * types alone and vanishes when compiled, so this module loads nothing else. `DEED_CHAINS` joins
 * each entry to its stops by id; the order of entries here therefore has no effect on the order of
 * the cards, which follows `CHAIN_STOPS`. Step labels, by contrast, meet their deeds by position
 * only.
 */
import type { ChainId, FiveStops } from "./chainStops"

/**
 * `DEED_CHAINS` spreads these fields over the stops, so a field added here under the name `id` or
 * `deedIds` would replace the one from the stops. `stepLabels` shares its tuple type with
 * `deedIds`: the compiler insists on five labels but can't tell whether they are in the right
 * order. In "lamplit-night" the third label, "月下走一圈", belongs to the third deed,
 * "both-midnight-walk"; whoever reorders the deeds must reorder the labels too.
 */
export type ChainTexts = {
  /** The kind of bond, above the title. */
  eyebrow: string
  /**
   * The tests hold it to 5 to 14 characters, punctuation included, and let no two chains share
   * one. "怀民亦未寝" has 5 and just fits; "花开了叫我，下雪了也是" has 11 with its comma.
   */
  title: string
  /** What walking the chain leads to. */
  promise: string
  /** What remains afterwards. */
  outcome: string
  /** In the order of the chain's deeds. */
  stepLabels: FiveStops
}

/** Chinese only: the English screens have fixed texts of their own. */
export const CHAIN_TEXTS: Readonly<Record<ChainId, ChainTexts>> = {
  "lamplit-night": {
    eyebrow: "深夜同路人",
    title: "怀民亦未寝",
    promise: "从一句“还没睡吗”开始，把一个人熬的夜过成两个人的。",
    outcome: "一个多晚都敢发消息的人，和一个说好了的下次。",
    stepLabels: ["问一句睡了没", "同守一盏通宵灯", "月下走一圈", "夜宵配真心话", "天亮前约好下次"],
  },
  "weather-calendar": {
    eyebrow: "四季之约",
    title: "花开了叫我，下雪了也是",
    promise: "不用另找见面的理由，园子每换一次颜色，就替你们约一回。",
    outcome: "一本从春花翻到初雪的相册，页页都想得起对方。",
    stepLabels: ["四月等紫荆", "盛夏看荷", "照着地图寻秋", "踩一路银杏", "把初雪寄给你"],
  },
  "before-dawn": {
    eyebrow: "早起搭子",
    title: "赶在太阳前面见你",
    promise: "闹钟叫不动的人，知道楼下有人在等，也就掀开被子了。",
    outcome: "一张天刚亮的照片，还有人记得你的豆浆放不放糖。",
    stepLabels: ["互相叫醒", "听第一声鸟叫", "并肩三公里", "拍下第一道光", "捎一份热早饭"],
  },
  "after-curtain": {
    eyebrow: "邻座知音",
    title: "散场以后，先别走",
    promise: "两校的舞台轮着看，掌声停了，你们要聊的才刚刚开头。",
    outcome: "一叠连座的票根，和一首前奏响起就会对视的歌。",
    stepLabels: ["头一回坐邻座", "抢两张学生票", "去隔壁看戏", "押一位十佳歌手", "唱进同一首歌"],
  },
  "campus-exchange": {
    eyebrow: "隔壁来客",
    title: "把我的校园借你一天",
    promise: "你走腻了的那条路，正是对方隔着校门好奇了很久的地方。",
    outcome: "从此路过那扇校门，你知道里面有人会出来接你。",
    stepLabels: ["校门口接头", "进园认认路", "做一小时东道主", "同桌听一堂课", "下回换我请你"],
  },
  "cross-discipline": {
    eyebrow: "跨界拍档",
    title: "隔行不隔山",
    promise: "先坐进听不懂的讲座，再讲懂彼此的研究，最后一起动手。",
    outcome: "一个连夜做出的小原型，少了谁的专业都转不起来。",
    stepLabels: ["从人文讲座听起", "误入陌生领域", "过街去旁听", "十分钟讲明白", "一夜搭出原型"],
  },
  "mentor-relay": {
    eyebrow: "前后辈接力",
    title: "有人为我留过灯",
    promise: "带着真正的困惑去请教，等走过了这一段，再回头拉别人一把。",
    outcome: "一张越传越长的经验便笺，其中有一行是你写的。",
    stepLabels: ["把困惑写成信", "请前辈喝咖啡", "跟着看一下午", "轮到你来回答", "留一张接力便笺"],
  },
  "silent-study": {
    eyebrow: "安静的陪伴",
    title: "不说话也很好",
    promise: "各做各的事，不必找话题，偶尔抬头，对面那个人也还在。",
    outcome: "一个不用寒暄的固定座位，和终于写完的那几页。",
    stepLabels: ["约好同一张桌", "把手机封起来", "书店里各逛各的", "递一张页边小条", "合上书走一段"],
  },
  "book-letter": {
    eyebrow: "纸上笔友",
    title: "一本薄书，两种笔迹",
    promise: "同一句话，你画了线，对方打了问号，半年后再看谁变了。",
    outcome: "一本批注比正文还热闹的书，夹着给下位读者的信。",
    stepLabels: ["挑一本薄的", "书签上提个问", "交换批注", "写给下一位读者", "半年后重读"],
  },
  "eight-page-zine": {
    eyebrow: "临时编辑部",
    title: "我们的创刊号只有八页",
    promise: "把一个没人报道的小题目，采访、排版，做到能捧在手里。",
    outcome: "一份署着你们名字的小刊，正被某个陌生人翻开。",
    stepLabels: ["开选题会", "出门采访", "截稿之夜", "印出来折好", "留给路过的人"],
  },
  "voice-archive": {
    eyebrow: "声音收藏家",
    title: "替明年的耳朵录下今晚",
    promise: "拿同一个问题去问不同的人，连同夜里的风声一并收好。",
    outcome: "一段隔年再放的录音，背景里还听得见你们在笑。",
    stepLabels: ["只定一个问题", "请陌生人作答", "录一段夜色", "剪成一条声轨", "一年后按播放"],
  },
  "stranger-table": {
    eyebrow: "饭桌之交",
    title: "这里没人，坐吧",
    promise: "在食堂空出对面的位子，一顿接一顿，把生面孔吃成熟人。",
    outcome: "一桌到了饭点会互相喊的朋友，总多摆着一双筷子。",
    stepLabels: ["立一块拼桌牌", "尝尝隔壁食堂", "一顿饭一个问题", "留张联络纸条", "再开一桌"],
  },
  "skill-exchange": {
    eyebrow: "互为师徒",
    title: "人人都有十五分钟可教",
    promise: "补车胎也好，画眉毛也好，你不当回事的本领有人正想学。",
    outcome: "几样刚上手的小手艺，和一群互称老师的同学。",
    stepLabels: ["列一张拿手菜单", "开讲一刻钟", "师生对调", "交一份小作业", "摆个技能集市"],
  },
  "borrow-courage": {
    eyebrow: "壮胆同盟",
    title: "胆子先借你，不急着还",
    promise: "一直不敢做的那件事，有人在旁边陪着，做砸了也算数。",
    outcome: "一个见过你手抖的样子，仍然带头鼓掌的朋友。",
    stepLabels: ["写下不敢的事", "见证第一次", "上台五分钟", "搞砸了也开饭", "把勇气借出去"],
  },
  "rookie-sports": {
    eyebrow: "菜鸟队友",
    title: "反正我们都不会",
    promise: "从看台挪到场上，摔跤有人扶，跑在最后也有人陪着喘气。",
    outcome: "几块淤青，一副喊哑的嗓子，和下回还敢上场的底气。",
    stepLabels: ["先在场边看", "扶着栏杆上冰", "滑到湖面上去", "慢慢跑到终点", "为德比喊一场"],
  },
  "micro-expedition": {
    eyebrow: "半日旅伴",
    title: "出了校门就算远方",
    promise: "只要空出半天，坐车、骑车、沿着铁轨走，迷路也有人商量。",
    outcome: "一条导航不会推荐、只有你们认得的回校路线。",
    stepLabels: ["随便哪站下车", "漫步圆明园", "骑到颐和园", "沿着老铁轨走", "关掉导航回校"],
  },
  "museum-looking": {
    eyebrow: "看展同好",
    title: "你在哪一件前停得最久",
    promise: "逛遍两校的展厅，借对方的眼睛，看见自己漏掉的细节。",
    outcome: "两封写给同一件展品的信，说的竟是两回事。",
    stepLabels: ["先看一场艺术展", "独自会一会古物", "请你来看画", "随你去看考古", "只为一件写信"],
  },
  "solve-real-problem": {
    eyebrow: "实干合伙人",
    title: "先修好身边一件小事",
    promise: "盯住一个人人抱怨的小麻烦，用两个专业的办法试着解决它。",
    outcome: "一个真有人在用的办法，和一位共过事的伙伴。",
    stepLabels: ["边走边找麻烦", "听当事人怎么说", "咖啡桌上定方案", "周末做出来", "当众试一遍"],
  },
  "useful-map": {
    eyebrow: "校园探路者",
    title: "让后来的人少绕点路",
    promise: "哪里有坡道，哪扇门不开，你们一处处走过，再画到图上。",
    outcome: "一张用脚核对过的地图，毕业后还有人接着更新。",
    stepLabels: ["记下绕过的弯路", "到现场核对", "走一遍无障碍", "把地图发出去", "交给下一届"],
  },
  "time-capsule": {
    eyebrow: "来日故人",
    title: "此信请多年以后再拆",
    promise: "陪两所学校各过一次生日，也给将来的你们留下几句话。",
    outcome: "一封当面拆开的旧信，和那个如约赶回来的人。",
    stepLabels: ["校庆日回园子", "五四再相聚", "记住冬夜的合唱", "封存一封信", "到期一起拆"],
  },
}
