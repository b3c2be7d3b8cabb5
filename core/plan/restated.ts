/** The member begins anew what was meant: "重新写", "我说的是", "不是打球，是请他吃饭". */
const SAYS_ANEW =
  /重新?写|重写|再写一[遍下]|我(说|要|想|想说)的是|我的意思|我是(想|说|要|请|让|叫)|(^|[，,。！!？?])就?是(想|请|来|去|让)|应该是|(按|照)这个写|就这样写?[吧了]?$|what i (mean|want|meant)|i (mean|meant)\b/i
/** "其实我是想跟他借钱，先别告诉他" */
const CONFIDES = /其实|你懂|(别|不要|不用)(让|说|写|提|告诉|跟)|看出来|追(他|她)|借钱/
/** About the text that stands there, or for the captain alone. */
const PROTESTS =
  /取消|踩过的坑|^什么|我又?[不没]在?[做看搞]|重写|乱了|语气|客气|奇怪|通顺|什么意思|什么叫|不对|写的[啥什]|写得|(没|别|不用|不要|不)(写|说|提)|(?:^|你)怎么|看不懂|^(你|这|那)?不是|^不[喝吃去聊见打看]|重新?写一?[遍下]?$|^重来|(按|照)这个写|^就这样|写上$|写进去|写清楚|不然|别的|就行$|^(不|no|nono)+$/i
const LEADS =
  /^(重新?写一?[遍下]?|那?就(写|说)|我(说|要|想|想说)的是|我的意思是?|我是(说|要|(?=[想请让叫]))|应该是|其实是|就?是(?=[想请来去让叫])|i mean(t)?( that)?|what i (mean|want|meant) is)\s*/i
/** "不是啊我是请她上课" */
const SIGHS = /^[\s？?！!：:]+|^(不是|不对|哎|诶|啊|哦|嗯)[啊呀哦]?(?=我)/
const SHORTEST = 7

/** What a message says anew of the whole meeting; undefined where it changes but a part of it. */
export function restated(text: string): string | undefined {
  if (!SAYS_ANEW.test(text) || (CONFIDES.test(text) && !/重新?写|我说的是/.test(text))) return undefined
  const clauses = text
    .split(/[，,。！!？?；;：\n]+|\.(?!\d)/)
    .map((one) => one.trim().replace(SIGHS, ""))
    .filter((one) => one && !PROTESTS.test(one.replace(LEADS, "") || one))
    .map((one) =>
      one
        .replace(LEADS, "")

        .replace(/^就(?=[今明后周下上\d])|^[再也]?[跟和对][他她][说讲]一[声下句]/, "")
        .replace(/[那这]句话?也?(要有|留着|要写上?|保留)$|[啊呀吧哦哈嘛]+$/, ""),
    )
  const words = clauses.filter(Boolean).join("，")
  return words.length < SHORTEST ? undefined : words
}
