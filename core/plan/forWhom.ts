import type { Piece } from "./pieces"
import { isPrivateInEnglish } from "./wish"

/** "帮我查一下天气", "remind me to buy tickets" */
const TASK =
  /^(?:那|再|顺便|另外|船长|麻烦|请|能不能|可以|你)*(?:(?:帮|给|替)我(?:再|先|也)?(?:查|算|搜|翻译|记|准备|订(?:票|酒店|外卖|机票|车票)|想(?![和跟见约])|看看?(?:今天|明天|后天|周|天气)|写(?:个|份|一[个份])(?!信))|提醒我|(?:翻译|翻)成|推荐[^，,。]{0,4}(?:馆|店|餐厅|地方))|^(?:(?:and|also|please|captain|(?:can|could|would) you)[\s,]+)*(?:remind me|translate|google|calculate|look up|search for|check the (?:weather|forecast))\b/i
/** "我该带什么礼物", "你说我穿什么好", "我要不要带伞" */
const OWN_QUESTION =
  /^(?:那|你说|你觉得)*我(?:到时候|到底|是)?(?:应?该(?!说?.*谢)|要不要|用不用|需不需要|怎么|穿什么|能不能)|^(?:what|how|where|when|which) (?:should|do|can) i\b|^should i\b|^do i (?:need|have)\b/i
/** "I'm not sure he likes me", "我怕他不来" */
const OWN_FEELING =
  /^我?(?:就是|只是|其实|也|还|有点|好|很)*(?:不确定|不敢|怕|害怕|担心|觉得|感觉|紧张|怀疑|后悔)(?!不好意思)|^(?:i['’]?m|i am) (?:a bit |so |really |just )?(?:not sure|afraid|worried|scared|nervous|wondering)\b|^i (?:think|feel|hope|guess|doubt|wonder)\b.*\b(?:he|she|they)\b/i

/** "写上我是左撇子", "我是左撇子，告诉他一声" */
const TOLD =
  /说|告诉|写|加|问|[让请](?!客)|补|提(?!前|醒我)|转告|通知|解释|强调|讲|[:：]|\b(?:tell|ask|say|add|write|mention|put|include|let|know|explain)\b/i

const PRIVATE =
  /工资|月薪|年薪|收入|没什?么?有?钱|手头紧|辞职|缺钱|借钱|欠|债|穷|吃药|抑郁|焦虑|失眠|确诊|怀孕|离婚|分手|前任|暗恋|喜欢[他她]|失业|被裁|吵架/
const isPrivate = (text: string) => PRIVATE.test(text) || isPrivateInEnglish(text)

const IS_OWN = /^(?:(?:最近|其实|刚刚?|这两天)+|我(?![们俩])|i\b|i['’]?m\b|my\b)|^改天|.还是我/i
/** What one says of oneself so that the meeting goes well: "我请客", "我带球拍", "I'll be late". */
const SERVES =
  /我(?:来)?(?:请客?|买单|付)(?!假)|带(?!着|孩子|娃)|开车|骑车|打车|地铁|[接送等订定选挑教]|晚到|早到|迟到|晚一?点|先到|准备|有(?:车|票|拍|球|位|个|两|一)|借你|不(?:吃|喝|能吃|抽)|过敏|忌口|吃素|中文|英[语文]|普通话|新手|初学|水平|第一次|都(?:行|可以)|方便|空|\b(?:i['’]?ll|i will|i can|i have|i speak|i don['’]?t (?:eat|drink)|vegetarian|vegan|allerg\w+|beginner|late|treat)\b/i

/** "今天好累啊" moves nothing to today. */
const MOOD =
  /^(?:今天|最近|这周)?(?:好|太|真)(?:累|困|烦|饿|难过|开心|热|冷)[死了啊呀]*(?:今天|最近|这周)?[啊呀了]*$/

type ForWhom = "them" | "captain" | "either"

/** Whom a part of a message is meant for, once somebody is asked: they read it, or the captain alone does. */
export function forWhom({ label, text, before }: Piece<unknown>, message: string, isFirst: boolean): ForWhom {
  const clause = (before + text).trim()
  if (["added", "instead", "left", "out"].includes(label)) return "them"
  if (!isFirst && (TASK.test(clause) || MOOD.test(message.trim()))) return "captain"
  if (label !== "sentence" && label !== "matter") return "them"
  if (TOLD.test(message.replace(text, ""))) return "them"
  if (OWN_FEELING.test(clause) || (!isFirst && OWN_QUESTION.test(clause))) return "captain"
  // "聊失眠" is what they are to talk about.
  if (isPrivate(text) && (label === "sentence" || /借钱/.test(text))) return "either"
  const isUnsure = IS_OWN.test(clause) && (!SERVES.test(clause) || /.还是我|^改天/.test(clause))
  return !isFirst && label === "sentence" && isUnsure ? "either" : "them"
}
