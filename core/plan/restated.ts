/** "重新写！就说…", "整段重写：…": the text itself follows. */
const ANEW = /(?:重新?写|重写)(?:一?[遍下句个])?[吧啊呀了]?[\s，,。！!：:]*/
const SIGHS = "(?:不是|不对|哎|诶|啊|哦|嗯|[？?！!\\s])*"
/** "我是想请她上课": what it is all about, for the first time. */
const MEANT = new RegExp(
  `^${SIGHS}(?:(?:我(?:说的|要的|的意思)?(?:就|只)?|其实|应该|就)?是(?=[想请来去让叫道跟和])|我就?是要(?!不)|我是说(?=我))`,
)
/** "就是想透透气" */
const A_FEELING = /是想(?:透|散散心|放松|歇|躲|静静|换换|解解)/
/** "我不是要找他聊项目" */
const DENIED = /^[^，]{0,3}不是/
const LEADS = /^(?:你|那|就是?|只|一句|写成?|说(?!明)|改成|内容是)+[：:\s]*/
/** Behind what was meant: "说我睡过头了", "下次我请他吃早茶", but not "我胃不好". */
const GOES_ON = /^说|[他她]|一起|^(?:不用|顺便|然后|时间|周|明|后天|下)|个人|^[^我你]{1,4}$/
/** About the text that stands there, or for the captain alone. */
const TOLD_TO_HIM =
  /(?:别|不要|不用)(?:写|说|提|让)|^你?怎么|^什么|什么(?:意思|鬼)|你(?:写|懂|再|又)|其实|借钱|追[他她]|看出来|乱了|客气|奇怪|不然|(?:照|按)这个/
const SHORTEST = 3
/** "就是想叙叙旧" tells what for, and the dinner stays. */
const SHORTEST_UNDENIED = 7

/** What a message says anew of the whole meeting; undefined where it changes but a part of it. */
export function restated(text: string): string | undefined {
  const anew = ANEW.exec(text)
  const said = anew ? text.slice(anew.index + anew[0].length) : text
  const clauses = said
    .split(/[，,。！!？?；;\n]+|(?<=\p{Script=Han})\s+(?=\p{Script=Han})/u)
    .map((one) => one.trim())
  const from = anew
    ? 0
    : clauses.findIndex(
        (one, at) =>
          // "我是去放松的" tells but why.
          (MEANT.test(one) && !/的[吧呀啊嘛]?$/.test(one) && !A_FEELING.test(one)) ||
          (/^就是(?![不没说])/.test(one) && DENIED.test(clauses[at - 1] ?? "")),
      )
  if (from < 0) return undefined
  const words = clauses
    .slice(from)
    .filter(
      (one, at) => !TOLD_TO_HIM.test(one) && !DENIED.test(one) && (anew || at === 0 || GOES_ON.test(one)),
    )
    .map((one) =>
      one
        .replace(MEANT, "")
        .replace(LEADS, "")
        .replace(/^[再也]?[跟和对][他她][说讲]一?[声下句]/, "")
        .replace(/^要(?!不)/, "")
        .replace(/[啊呀吧哦哈嘛呢]+$/, ""),
    )
    .filter(Boolean)
    .join("，")
  const shortest = anew || /不[是对]/.test(text) || /[请让]/.test(words) ? SHORTEST : SHORTEST_UNDENIED
  return words.length < shortest ? undefined : words
}
