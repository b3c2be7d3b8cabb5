const setOf = (words: string): ReadonlySet<string> => new Set(words.trim().split(/\s+/))

/** Words that two bios may share without their writers having anything in common. */
export const STOP_WORDS = setOf(`
  the and for with some any one who that this are you your our from into want wants looking seeking
  doing need needs people person friend friends someone anyone more most very can ask about talk work
  why how what when where which don doesn isn never without one two three four five six seven eight nine ten
  working thing things stuff like love good new get got have has been was were not but all

  一起 一个 一些 一下 一直 一定 一样 一位 一名 什么 大家 目前 现在 最近 未来 以后 之前 之后 希望 认识
  朋友 同学 伙伴 小伙伴 同行 感兴趣 兴趣 方向 领域 行业 东西 事情 时候 时间 需要 帮忙 有人 可以 关于
  以及 还有 比较 非常 特别 各种 或者 如果 因为 所以 但是 然后 就是 项目 公司 工作 事业 合作 交流 学习
  分享 讨论 请教 咨询 之类 大概 可能 应该 觉得 喜欢 想要 打算 准备 尝试 经验 问题 情况 内容 方式 方法
  自己 别人 太多 太久 很多 不少
`)

const NUMERAL = "[一二三四五六七八九十百千万两零几]"

/** Numerals, negations and question words, which are no topic. A word ends where one of them begins. */
export const NO_TOPIC = new RegExp(
  [
    `${NUMERAL}{2,}[年月日天岁次位名个]?`,
    `第?(?!零部?件|二次元)${NUMERAL}[年月日天岁次位名个些起点家件块批场条张款部本首]`,
    `第${NUMERAL}`,
    "不[想会要能用太敢懂再]",
    "没[有人想能]",
    "为什么|什么|怎么|怎样|为何|如何|多少|哪[里儿些个]?|谁",
  ].join("|"),
  "g",
)

/** A slice with one of these in it spans two words. */
export const PARTICLE = /[的了着呢吗吧啊哦嗯我你您他她它们这那些是在和与或及也都却而但把被让给对从之于]/
