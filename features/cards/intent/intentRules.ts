import type { IntentKind } from "@/core/chat/intentKinds"

/**
 * Phrases, separated by blanks: "…" is anything or nothing on the same line, and whatever else a regular expression
 * may hold keeps its meaning.
 */
export const phrases = (list: string, flags?: "i" | "gi") =>
  new RegExp(list.trim().replace(/\s+/g, "|").replaceAll("…", ".*"), flags)

type Options = {
  /** Latin letters count in either case. */
  anyCase?: boolean
  /** Phrases that keep the rule from holding, in the same letters. */
  unless?: string
  /** "攒个局，喊周屿来" is for him. */
  yieldsToNames?: boolean
}

function rule(says: string, { anyCase, unless, yieldsToNames = false }: Options = {}) {
  const flags = anyCase ? "i" : undefined
  return {
    yieldsToNames,
    says: phrases(says, flags),
    unless: unless === undefined ? undefined : phrases(unless, flags),
  }
}

const anyCase = true
const SOMEBODY = "(一?个)?人去?"
const PAST = "(昨晚|昨天|前天|刚才|刚刚|那场|那次|这场|上次|上周五|上周末)"
const NEWS = "(详情|回顾|复盘|怎么样了|啥情况|聊了啥|聊了什么)"

/** "我这个人靠谱吗" and "我的评分" are about the member, "我找的家教靠谱吗" isn't. */
const OWN =
  "我(的|现在|目前|最近|这个?人|在圈子?里|在大家眼里|到底|究竟|还|算|够|是|不|有|多|靠|真|会|显得|看起来)*"
const EXAM = "(考[了试到过研]|期[中末]|雅思|托福|高数|绩点|学分|作业|成绩|面试)"
/** "几分" counts something, "几分钟" and "几分担心" don't. */
const ENDS_THERE = "数?([\\s，。,.？！?!~吧吗呢啊呀嘛了是有怎高低涨掉多]|$)"

const SET_UP = "(组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?"
/** "组个火锅局", "凑一桌", "约几个人周六吃饭"; but no "结局", and no "邮局". */
const A_TABLE = `${SET_UP}(一?[个场]|一|小)?[^，,。！!？?\\s的了]{0,4}(?<![结邮警当布格大])局(?![面限部长势外])
  (${SET_UP}|[拉喊叫])一?[张小]?桌(?!子)
  凑[上来够齐]?([几两三四五六七八3-8]+个|一?[伙帮拨群])人
  (约|叫|喊|请|拉|找|凑|组织|想[跟和])[上来]?[几两三四五六七八3-8]+[个位][^，,。！!？?]{0,14}(吃|喝|玩|聚|打(?!工|拼|算|听|交道)|唱|涮|包饺|(?<!看)看(?![看法好过一上])|听(?![说过])|逛|练|爬|徒步|骑车|骑行|露营|滑雪|跑步|踢球|跨年)`

type Rule = ReturnType<typeof rule>

/** What a member may be after, by their words. The first rule that holds wins, so the order matters. */
const WORDS: Readonly<Record<Exclude<IntentKind, "match">, Rule | readonly Rule[]>> = {
  profile_build: rule(
    `建…名片 名片…建 完善…名片 填…名片 帮我…档案 建…档案 自我介绍…问 先问我 个人资料 填…档案
     找…值得认识`,
  ),
  disagree: rule("反对意见 唱反调 反驳我 挑刺 不同意我"),
  mind_change: rule("变心 改主意 前后不一 以前说过"),
  fake_asleep: rule("装睡 已读不回 潜水的人"),
  regret: rule(
    "反悔 撤回 刚发的 (取消|收回|撤销)…邀[请约] [发约]错[了人] 手滑 不小心…[发约] 误发 ^别发了 ^我?后悔[了发约]",
  ),
  silent_answer: rule("不回…回答 沉默…答案 已读没回"),
  badges: rule("徽章 共同回忆"),
  curator: rule("主理人 轮值"),
  annual_dinner: rule("晚宴 年会 年度dinner 年夜饭 年度聚餐 annual.?dinner", { anyCase }),
  time_capsule: rule("明年今天 时间胶囊"),
  annual_snapshot: rule("年度快照 圈子年报 year.?review", { anyCase }),
  rehearsal: rule("彩排 演练 排练 练一下 rehearsal 模拟…对话", {
    anyCase,
    unless: `搭子 找${SOMEBODY}(排练|练琴|看演出) (乐队|乐团|琴房|合唱|话剧|剧社)…排练 排练[厅室]`,
  }),
  shadow: rule("影子 潜水 隐身 shadow 不想被看到 安静一下 静音 消失一下", { anyCase }),
  whisper: [
    rule("悄悄 匿名 双盲 不想让…看到 my\\swhispers"),
    // "约许念安看电影，我偷偷订了蛋糕"
    rule("隐秘 保密 别让…知道 偷偷(?!地?在?[学练])", { yieldsToNames: true }),
  ],
  secretary: rule(
    "帮我约(?!…(咖啡|饭)) 秘书 跑日历 让\\s*ai\\s*约 替我约 帮我[看对]…时间 安排时间 ^secretary,\\sshow",
    {
      anyCase,
      unless: `安排时间(复习|学习|备考|写|看书|运动|睡)
        (上[次回]|之前|昨天|[多感]谢|谢谢)[^，,。！!？?\\s]{0,6}帮我约`,
    },
  ),
  near_miss: rule("擦肩 错过 差点 near.?miss 曾经…近 相遇 碰到 遇见", {
    anyCase,
    unless: "(遇见|碰到)…(困难|问题|难题|麻烦|瓶颈) 错过…(选课|考试|截止|报名|上课|面试|ddl)",
  }),
  intro: rule("引荐 代…介绍 帮我…认识 借桥 引见 中间人 搭桥", { unless: "翻译 translate" }),
  memo: rule("聊了…记 记一笔 备忘 聊完 笔记(?!软件|工具|应用|本|[Aa]pp|APP)"),
  fate: rule("缘分 久没 好久 失联 重新联系 上次聊 很久不见 老朋友 故人"),
  event_recap: rule(
    `${PAST}…(局|饭|约|咖啡|活动|聚会|dinner) (局|饭|活动|聚会|dinner)…${NEWS}
     (复盘|回顾|详情)…(局|饭|活动|聚会) 事件回顾 event.?recap`,
    { anyCase },
  ),
  // "约陈一周日爬山" names a member and a day.
  weekly_recap: rule(
    "周报 (?<!借…|用|往后|推迟?|延后?)一周(?![一二三四五六日天末](?![次程])) recap review 周总结 本周…回顾 本周怎么样",
    {
      anyCase,
      unless: "review…(简历|代码|论文|作业|文书|合同|方案) (简历|代码|论文|作业|文书|合同|方案)…review",
    },
  ),
  pop_quiz: rule("口味 品味 pop.?quiz 来一首 来一题 问我个问题 问我点…什么", { anyCase }),
  credit: rule(
    `信用(?!卡|社|贷) credit 评价我 (^|看|查|一下|下|${OWN})(靠谱|评分|口碑)
     我(?!给|…${EXAM})…([几评得扣掉]|多少|打[打个一下]{0,2})分${ENDS_THERE} 我(现在|目前|最近)?的?[积总]?分${ENDS_THERE}
     ^我[想要来]*分享$`,
    { anyCase, unless: "credits?\\s(for|hours?|transfer|card)" },
  ),
  opener: rule(
    "开场白 破冰 打招呼 第一句 起草 加…好友…说 写条消息 写一?[条封]给…(消息|信) 给…写一?[条封](消息|信) 写…微信",
  ),
  trait: rule("测一下 测测 测试 特质 mbti"),
  briefing: rule("简报 今天…有什么 圈子…动态 有什么…看的 最近…圈子"),
  proximity: rule("位置漂流 附近…(圈内|有谁|谁在|多少人) 此刻…附近"),
  broker_online: rule("摆渡者 愿意…被找 找…摆渡 有…broker broker…在线", { anyCase }),
  du: rule("^渡$ 跨届 mentor(?!ship) mentee (学长|前辈)…带 (过来人|师兄|师姐)…指导", { anyCase }),
  idea_browse: rule("看…收到 收到…想法 看…漂流 浏览…想法池 想法池…看 我收到 别人…投 有没有…想法…来"),
  bounty: rule("悬赏 ☕ 求教 求解 谁能帮我想清楚 有没有人能回答 征集答案 有没有人懂"),
  idea: rule("想法池 漂流瓶 有没有人…一起 征集 开脑洞"),
  events_related: rule("(本周|这周|有什么|附近|相关)…活动 讲座 沙龙 圆桌 这两周…能去 哪场…听"),
  meetup: [
    rule("拼桌 群约 组局 饭局 咖啡局 酒局 发起…局 约局 开个局 [三四五六3-6]\\s*人…(吃|饭|咖啡)"),
    rule(A_TABLE, { yieldsToNames: true }),
  ],
  partner: rule(
    `(饭|学|自习|逛|散步|运动|棋牌|桌游|音乐|约|找)搭子 约饭(?!局) 约${SOMEBODY}自习
     找${SOMEBODY}(散步|运动|玩桌游|下棋|排练|练琴|看演出)`,
  ),
  direct_meetup: rule("^想?约 帮我约…(咖啡|吃饭|午餐|晚餐|喝一杯|见面) 发…邀请 私聊"),
}

export const INTENT_RULES = Object.entries(WORDS).flatMap(([kind, rules]) =>
  [rules].flat().map((rule) => ({ ...rule, kind: kind as IntentKind })),
)

const END = "[\\s?？!！]*$"

/** Greetings, and questions about the assistant itself. */
export const SMALL_TALK = phrases(
  `^(你好|您好|在吗|在不在|hi|hello|嗨|哈喽|hey|yo)[\\s!！。.,，~]*$
   你[是叫](谁|什么|啥)
   你能?(帮我)?[干做搞](点?什么|点?啥|嘛)${END}
   你[会能]做?(什么|啥|哪些)${END}
   你有(什么|啥)(用|功能|能力)
   怎么(用|玩|操作)(你|这个|app)?${END}
   介绍(一?下)?(你|自己)
   ^有?(什么|啥|哪些)(功能|用法|玩法)
   ^帮助$ ^help$`,
  "i",
)
