import { phrases } from "../intent/intentRules"

// Of two phrases that begin alike, the longer comes first.

/** Those of which the invitation's own words speak. */
const MEALS = `
  吃[一两个点顿]*饭 (吃[个顿]?)?([早中午晚]饭|[午晚]餐) 喝[一两点杯]*[啤红]?酒 喝一杯 喝?[个杯]?咖啡 coffee`

const TALKS = "[见碰][一个]?[面头] 聊(一?聊天?|个?天|一?会儿)? 谈一?谈 坐一?坐"

const FILLERS = `
  吧 呗 去 见 一起 一块儿? 一下 出来 好吗[?？]? 谢谢你? 拜托 \\s(for|a|at|on|please)\\b [\\s,，、!！~～] [.。]$`

/**
 * All that may stand beside name and time in an invitation that goes out unasked. What is missing here costs the member
 * a tap; what is wrong here can hardly be taken back.
 */
export const PLAIN_WORDS = phrases([MEALS, TALKS, FILLERS].join(" "), "gi")

/** "吧，谢谢", "聊聊" */
export const saysNothing = (text: string): boolean => text.replace(phrases(TALKS + FILLERS, "gi"), "") === ""

const PLACES = `
  [在到去]?([一二三四五六东南西北]?食堂|咖啡[馆厅店]|餐厅|茶馆|酒吧|图书馆|自习室|体育馆|操场|公园|学校|校园|校门口)
  [在到去]?([东南西北]门口?|[湖江河海]边|楼下)`

const OTHER_DEEDS = `
  [吃喝][一两个点顿杯]*(东西|面|奶?茶)? [早中]餐后? 下午茶 夜宵 宵夜 奶茶 火锅 烧烤 lunch dinner drinks?
  走一?走 逛一?逛 逛街 散个?步 跑步 夜跑 爬山 徒步 骑车 骑行 游泳 健身 自习 学习 下棋 唱歌 打牌 打(篮|羽毛|乒乓|网|台)?球 踢足?球
  看(个?电影|展览?|演出|比赛|书|日[出落])`

/** Where two can go and what they can do, though the invitation would speak of coffee. */
export const OTHER_PLANS = phrases(PLACES + OTHER_DEEDS)

const OPENINGS = `
  [我你]?[想请要能可以]+ 麻烦 帮[我忙] [给跟和约] 发个?邀?[请约] 老师 同学 [学师][长姐兄弟妹] [聊谈][^,，]+[,，]`

const NO_DAY = phrases([OPENINGS, MEALS, TALKS, FILLERS, PLACES, OTHER_DEEDS].join(" "), "gi")

/** Whether nothing in the words before a time could be its day. */
export const namesNoDay = (text: string): boolean => text.replace(NO_DAY, "") === ""
