import type { Member, Texts, Voyage } from "../members/member"

/** Something that people do or look for, with every word by which they name it. */
export type Topic = {
  label: Texts
  /** How a question and a member's own words name it. */
  words: RegExp
  /** The stretch of life in which somebody is close to it whatever their trade. */
  voyage?: Voyage["k"]
  /** The very words of the question, where cards have them: of all who know the law, "律师" means a lawyer first. */
  said?: RegExp
  /** Holds things that don't stand for each other, as music does the guitar and the zither. */
  isBroad?: boolean
  /** By what a card shows somebody who may do instead, where nobody's has the words. */
  near?: RegExp
}

const topic = (
  zh: string,
  en: string,
  words: RegExp,
  more: Pick<Topic, "voyage" | "near" | "isBroad"> = {},
): Topic => ({
  label: { zh, en },
  words,
  ...more,
})

const DOES_SPORTS = /羽毛球|长跑|马拉松|骑行|攀岩|足球|游泳|徒步|城市行走/
const PLAYS_MUSIC = /吉他|古琴|合唱/
const HAS_CHANGED_TRADES = /做过[^，]+，如今|离开/
const HIRES = /创始人|负责人|制作人|总经理|总监/

export const TOPICS: Topic[] = [
  topic("AI", "AI", /\bai\b|人工智能|大模型|智能体|\bagents?\b|\bllms?\b|机器学习|算法|machine learning/i),
  topic("机器人", "robotics", /机器人|机械臂|\brobot/i),
  topic(
    "供应链和量产",
    "supply chains",
    /供应链|量产|制造|工厂|打样|硬件|supply chain|manufactur|factor(y|ies)|hardware/i,
  ),
  topic("芯片", "chips", /芯片|半导体|\bchips?\b|semiconductor/i),
  topic(
    "投资",
    "investing",
    /投资|风投|融资|金融|投行|基金|finance|banker|\bvc\b|invest|venture|fundrais|rais(ed|ing) (money|funds|capital|a round)/i,
  ),
  topic(
    "创业",
    "startups",
    /创业|创始人|startup|start(ed|ing) a company|founder|entrepreneur|\bruns? (my|their|his|her) own/i,
    {
      voyage: "startup",
    },
  ),
  topic("产品", "product work", /产品|\bproducts?\b/i),
  topic(
    "软件开发",
    "software",
    /编程|程序员|代码|前端|后端|软件|独立开发|(?<!\b(our|my|the|your|this) )\bapps?\b|software|programm|coding|developer/i,
  ),
  // "听工程师讲" is for those who aren't.
  topic("工程", "engineering", /工程师(?!讲)|(?<!hear )\bengineers?\b/i, {
    near: /机器人|芯片|硬件/,
  }),
  topic("增长", "growth", /增长|运营(?!商)|营销|\bgrowth\b|marketing/i),
  topic(
    "跨境电商",
    "cross-border e-commerce",
    /跨境|电商|出海|亚马逊|\bamazon\b|cross-border|e-?commerce|\bsell(s|ing)? [^.,]{0,12}(abroad|overseas)/i,
  ),
  topic("支付", "payments", /支付|payment|fintech/i),
  topic("咨询", "consulting", /(?<!心理)咨询(?!师)|战略顾问|consulting|consultant/i),
  topic("法律", "law", /法律|律师|法学|公司法|合规|合同|\blaw\b|lawyer|legal|contract/i),
  topic(
    "人力资源",
    "human resources",
    /人力|招聘|招过人|面试官|猎头|\bhr(bp|d|s)?\b|recruit|headhunt|interviewer|human resources/i,
    { isBroad: true, near: HIRES },
  ),
  topic(
    "新能源",
    "clean energy",
    /新能源|储能|电池|电力|光伏|clean energy|energy storage|batter(y|ies)|renewable/i,
  ),
  topic("气候", "climate", /气候|沙尘|碳中和|climate/i),
  topic(
    "医疗和医药",
    "medicine",
    /医疗|医生|医学|学医|从医|医药|临床|(?<!去[^，,。]{0,4})医院|新药|护士|康复|nurse|medic|doctor|clinical|biotech/i,
  ),
  topic("脑科学", "neuroscience", /脑机接口|神经科学|脑科学|\bbrains?\b|neuro|brain-computer/i),
  topic("心理", "psychology", /心理|正念|psycholog|counsel|mindful/i),
  topic("教育", "education", /教育|支教|老师|教书|上课|\bteach(ers?|ing)?\b(?! me)|education/i),
  topic("公益", "non-profit work", /公益|乡村|社区营造|non-?profit|volunteer|charity/i),
  topic("数据", "data", /数据分析|数据科学|[做搞学懂]数据|量化|\bdata\b|quant/i),
  topic(
    "影视",
    "film",
    /影视|纪录片|编剧|剧本|(?<!看[一了]?[部场个]?)电影|拍片|(?<!(watch|see) (a |the |some )?)\bfilms?\b|documentar|screenwrit/i,
  ),
  topic(
    "写作",
    "writing",
    /写作|写故事|写东西|小说|写诗|会写的|播客|novel|writing|writer|podcast|storytell/i,
  ),
  topic(
    "游戏",
    "games",
    /(?<!桌面)游戏|video games?|(?<!board[- ])\bgame (studio|design|develop|dev\b|mak|produc|industry|company)|\b(in|do|does|doing|makes?|making|builds?|building) games\b/i,
  ),
  topic("桌游", "board games", /桌游|board[- ]?games?/i),
  topic(
    "建筑和旧城",
    "architecture",
    /建筑|城市规划|旧城|胡同|老(街|房子|城区)|四合院|architect|urban planning|hutongs?|alleys?|\bold (\w+ )?(lanes?|town|streets?|houses?|buildings?)/i,
  ),
  topic("科研", "research", /科研|科学家|读博|博士|scientists?\b|researchers?\b|\bph\.?d\b/i),
  topic("哲学", "philosophy", /哲学|philosoph/i),
  topic("社会学", "social science", /社会学|人类学|sociolog|anthropolog|social science/i),
  topic("物理", "physics", /物理|physics/i),
  topic("观星", "stargazing", /观星|看星星|天文|宇宙|stargaz|astronom|\buniverse\b/i),
  topic("生态和观鸟", "birds and ecology", /观鸟|生态|\bbirds?\b|birdwatch|ecolog/i),
  topic("摄影", "photography", /摄影|拍照|photograph/i),
  topic(
    "音乐",
    "music",
    /音乐|吉他|古琴|合唱|弹琴|唱歌|乐器|乐队|钢琴|小?提琴|instrument|piano|violin|\bmusic|guitar|choir|singing/i,
    { isBroad: true, near: PLAYS_MUSIC },
  ),
  topic("画画", "drawing", /画画|手绘|速写|素描|水彩|drawing|sketch|watercolou?r/i),
  topic("做菜", "cooking", /做饭|做菜|下厨|厨艺|烹饪|粤菜|\bcook/i),
  topic(
    "英语",
    "English",
    /口语|[学练补]英语|英语角|雅思|托福|spoken english|practi[cs]e (my )?english|ielts|toefl/i,
    {
      near: /交换一年|新加坡|旧金山/,
    },
  ),
  topic("旅行", "travel", /旅行|文旅|线路|travel/i),
  topic(
    "徒步",
    "hiking",
    /徒步|城市行走|散步|爬山|逛胡同|hiking|hikes?\b|city walk|\bwalk(s|ing)?\b(?! (the|my) dog)/i,
  ),
  topic("羽毛球", "badminton", /羽毛球|badminton/i, { near: DOES_SPORTS }),
  topic(
    "跑步",
    "running",
    /跑(个|跑)?步|[晨夜慢长约]跑|跑团|一[起块儿]+跑(?!路|腿)|马拉松|\brunn(ing(?! (a|the|my|our|out|late|into)\b)|ers?)\b|\b(a|go) (\w+ )?run\b|\bjog|marathon/i,
    { near: DOES_SPORTS },
  ),
  topic("骑行", "cycling", /骑行|骑车|\bcycling|\bbikes?\b/i, { near: DOES_SPORTS }),
  topic("攀岩", "climbing", /攀岩|岩馆|climbing|climbers?/i, { near: DOES_SPORTS }),
  topic(
    "运动",
    "sports",
    /运动(?!会)|健身|瑜伽|网球|乒乓|篮球|排球|壁球|台球|飞盘|滑[冰雪板]|轮滑|冰球|\bsports?\b|tennis|basketball|skat(e|ing)|\bski(ing)?\b|yoga|\bgym\b/i,
    { isBroad: true, near: DOES_SPORTS },
  ),
  topic("足球", "football", /足球|踢球|守门员|football|soccer|goalkeeper/i, { near: DOES_SPORTS }),
  topic("游泳", "swimming", /游泳|swimm/i, { near: DOES_SPORTS }),
  topic("帆船", "sailing", /帆船|开过?船|\bsail(ing|ors?)\b/i),
  topic(
    "围棋",
    "the game of Go",
    /围棋|下棋|盘棋|棋友|\bgo players?\b|\bchess\b|\bplay(s|ing)? go\b|\bat go\b|game of go/i,
  ),
  topic("辩论", "debate", /辩论|能辩|可以辩|观点.{0,6}不同|观点.{0,4}不一样|debat/i),
  topic("产业园", "industrial parks", /产业园|招商|厂房|industrial park/i),
  topic("找工作", "a new job", /找工作|新机会|求职|跳槽|job hunt|new job|new opportunit/i, { voyage: "job" }),
  topic("备考", "exams", /备考|考研|考试|exam|studying for/i, { voyage: "exam" }),
  topic("转行", "a change of career", /转过?行|换过?方向|switch(ing)? careers?|pivot|career change/i, {
    voyage: "pivot",
    near: HAS_CHANGED_TRADES,
  }),
  topic("迷茫", "feeling lost", /迷茫|feeling (a bit )?lost/i, { voyage: "lost" }),
  topic("冲目标", "a big goal", /冲(一个|个)?目标|sprinting|chasing a goal/i, { voyage: "sprint" }),
]

/** What somebody may have to do with who asks for help and names no field; the first that fits counts. */
const NEEDS: [says: RegExp, label: string][] = [
  [
    /押金|房东|中介|合同|协议|违约|维权|仲裁|打官司|起诉|赔偿|欠薪|拖欠|不给.{0,3}(工资|钱)|被骗|landlord|deposit|evict|lawsuit|\bsue\b/i,
    "法律",
  ],
  [
    /相机|单反|镜头|三脚架|毕业照|合影|拍[^，,。]{0,4}片|宣传片|短片|剪视频|\b(camera|tripod|lens|video)\b/i,
    "拍摄",
  ],
  [/润色|校对|改稿|文笔|作文|cover letter|proofread|read (it|this) over|my (essay|writing)/i, "写作"],
  [
    /(课题组|实验室|导师|博士).{0,4}面试|复试|保研|直博|读博|申博|开题|答辩|论文|thesis|dissertation|\bph\.?d\b/i,
    "科研",
  ],
  [/面试|简历|谈薪|\boffer\b|interview|résumé|resume/i, "人力资源"],
  [/技术合伙人|\bcto\b|technical co-?founder/i, "工程"],
  [/理财|炒股|股票|\bstocks\b/i, "投资"],
  [/挂.{0,3}[号科]|看病|体检|结节|手术|化验|急救|diagnos|surgery|first aid/i, "医疗和医药"],
]

/** Whoever takes pictures has what that takes, still or moving. */
export const PICTURES = topic("拍摄", "taking pictures", /摄影|纪录片|photograph|documentar/i)

/** "房东押金死活不退，有没有懂这个的": whose trade that is. */
export function topicsNeeded(text: string): Topic[] {
  const [, label] = NEEDS.find(([says]) => says.test(text)) ?? []
  return [PICTURES, ...TOPICS].filter((one) => one.label.zh === label)
}

export type City = { name: string; english: string; words: RegExp }

const city = (name: string, english: string, words = new RegExp(`${name}|${english}`, "i")): City => ({
  name,
  english,
  words,
})

export const CITIES: City[] = [
  city("北京", "Beijing", /北京|Beijing|海淀|五道口|中关村|国贸|望京|香山|后海/i),
  city("上海", "Shanghai", /上海|Shanghai|张江|浦东|徐汇/i),
  city("深圳", "Shenzhen"),
  city("广州", "Guangzhou", /广州|广东(?![菜话早])|Guangzhou|Guangdong/i),
  city("佛山", "Foshan"),
  city("杭州", "Hangzhou"),
  city("苏州", "Suzhou"),
  city("成都", "Chengdu"),
  city("昆明", "Kunming"),
  city("拉萨", "Lhasa", /拉萨|西藏|高原|Lhasa|Tibet/i),
  city("香港", "Hong Kong"),
  city("新加坡", "Singapore"),
  city("旧金山", "San Francisco", /旧金山|硅谷|湾区|San Francisco|Bay Area/i),
]

export const ABROAD = ["新加坡", "旧金山"]

/** An hour's train apart. */
const NEIGHBOURS = ["上海、苏州、杭州", "深圳、广州、佛山、香港"]

/** How easily people of two cities meet: 2 in the same, 1 next door, 0 where that takes a journey. */
export function nearnessOf(city: string, other: string): 0 | 1 | 2 {
  if (city === "" || other === "") return 0
  if (city === other) return 2
  return NEIGHBOURS.some((cities) => cities.includes(city) && cities.includes(other)) ? 1 : 0
}

export const topicsIn = (text: string) => TOPICS.filter(({ words }) => words.test(text))

/** The member's trade and interests, without what the bio happens to mention. */
export const tradeOf = ({ role, company, tags }: { role: string; company: string; tags: string[] }) =>
  [role, company, ...tags].join(" ")

/** All that the captain knows of what they do, but whom they look for. */
export const knownOf = ({ bio, lately, portrait, ...card }: Omit<Member, "id">): string =>
  [tradeOf(card), bio, portrait.zh, portrait.en, lately?.zh, lately?.en].join("\n")
