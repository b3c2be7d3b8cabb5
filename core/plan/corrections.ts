/*
 * Puts back into a plan what a message says has gone missing from its letter, and holds word swaps
 * for a politer or easier tone. missedIn splits a message into the words that are missed and the
 * rest. withMissed looks for such words along the plan's chain of earlier versions, newest first,
 * while withSaid takes them from what the member has said. Both return a new plan, or undefined
 * where nothing fits, and leave the given one unchanged.
 */
import type { Person } from "../sentences/names"
import type { Plan } from "./plan"
import { readMessage } from "./readMessage"
import { shared } from "./shared"

/**
 * The one capturing group of each Chinese pattern, which missedIn reads as [1], so a group put
 * before it has to be non-capturing. It is lazy: in "我不太会那句放回来" it stops at "我不太会" and leaves "那句"
 * to LINE.
 */
const WORDS = '[“"「『]?([^，。？！]{2,30}?)[”"」』]?'
const LINE = "(?:(?:这|那)?(?:半?句话?|段话?|条|点)|的事)?"
const MISSED = [
  `${WORDS}${LINE}(?:你|怎么|为什么|咋|去哪|哪去|也|又|都|还|根本)*(?:没了|没有了?|不见了?|丢了?|漏了?|没[写提说加]|忘了?[写提说加])(?:上|进去|到)?`,
  `(?:怎么|为什么|咋|你|也|又|还|都)*(?:没有?[写说提加讲]|忘了写|漏了|少了)(?:上|到|进去)?${WORDS}${LINE}`,
  `(?:把|再|还是)*${WORDS}${LINE}(?:给我|还是|再|也|要|得|都)*[放加写补添]回[来去]?`,
  `那?[句段]?${WORDS}${LINE}呢`,
  `${WORDS}${LINE}(?:还是|也|都|得|要|给我)*(?:留着|保留|还要)`,
  `(?:你|怎么|干嘛|为什么)+把${WORDS}${LINE}(?:也|都|又|给)*(?:删|去|弄|搞|漏)(?:掉|丢|没)?了?`,
  `${WORDS}${LINE}(?:你|给我)*(?:写|放|加)(?:在|到)?哪(?:儿|里)?[了去]?`,
  `(?:不对|不|算了|还是|就|用)*(?:原来|之前|刚才)(?:的|那个|说的)+${WORDS}`,
  "(?:.*\\b)?where (?:did|has|have) (?:the |my |our )?(.{3,25}?)(?: part| bit)? (?:go|gone)",
  "(?:.*\\b)?you(?:['’]ve| have)? (?:dropped|lost|forgot|left out|removed|deleted) (?:the |my |our )?(.{3,25}?)(?: part| bit)?",
  "(?:.*\\b)?(?:bring|put|add) (?:the |my |our )?(.{3,25}?)(?: part| bit)? back(?: in)?",
].map(
  (one) =>
    new RegExp(`^(?:诶|啊|咦|唉|哎|哦|嗯|那|可是|还有|对了|我(?:刚才?)?说的)*${one}[吧呀啊嘛哦吗\\s]*$`, "i"),
)

/** "滑冰怎么没写", "我不太会那句放回来", and what else a message says. */
export function missedIn(text: string): { missed: string[]; rest: string } {
  // Splitting behind the punctuation keeps each mark with its clause, so the rest can be joined
  // again without loss. A blank between two Chinese characters parts clauses too, unless "留着" or
  // the like follows closely.
  const clauses = text.split(
    /(?<=[，,。！!？?；;\n]|\p{Script=Han}\s+(?=\p{Script=Han})(?!.{0,2}(?:留着|保留|还要)))/u,
  )
  const missed = clauses.map((clause) => {
    const bare = clause.replace(/[，,。！!？?；;\s]+$/, "").trim()
    return MISSED.map((one) => one.exec(bare)?.[1]).find(Boolean)
  })
  // "滑冰怎么没写，谢谢" gives missed ["滑冰"] and rest "谢谢"; "滑冰、游泳怎么没写" gives two missed entries.
  return {
    missed: missed.flatMap((words) => words?.split("、") ?? []),
    rest: clauses.filter((_, at) => !missed[at]).join(""),
  }
}

const POLITELY = [{ from: "方便吗", to: "不知道你方不方便" }]
const EASILY = [
  { from: "方便吗", to: "有空吗" },
  { from: "方便喝", to: "有空一起喝" },
  { from: "方便吃", to: "有空一起吃" },
]
const POLITE = /(?:客气|礼貌|正式|委婉|尊重|温柔)(?:一?点儿?|一?些)|太(?:冲|凶|硬|不客气)/
const EASY = /(?:自然|随意|随便|轻松|口语|活泼|亲切)(?:一?点儿?|一?些)|太(?:正式|官方|客套|死板|生硬)/

/** Other words of the captain's own, for whoever wants them "客气点" or "自然点". */
export const toneIn = (text: string) => (POLITE.test(text) ? POLITELY : EASY.test(text) ? EASILY : undefined)

type Earlier<P> = Plan<P> & { earlier?: Plan<P> }

const asRead = (text: string) => text.replace(/[他她]/g, "你")
/**
 * The bar is 70% of the length of `words`, not of `text`, and at least 2: for four characters a
 * shared length of 3 passes and 2 doesn't. Swapping the arguments can change the answer.
 */
const says = (text: string | undefined, words: string): boolean =>
  !!text && shared(asRead(text), asRead(words)).length >= Math.max(2, words.length * 0.7)

const LINES = ["deed", "place", "meetingPoint", "length"] as const

/** "前面的话怎么没了" */
const ALL_BEFORE =
  /^(?:(?:前面|之前|原来|刚才|刚刚|其他|其它|别的|剩下)(?:写|说|加)?的?(?:那些|那几句|几句)?(?:话|内容|字|东西)?|everything else|the rest)$/i

/** With all that its last rewriting has taken away. */
function withAllBefore<Q extends Earlier<Person>>(plan: Q): Q | undefined {
  const textsOf = ({ matters, sentences }: Plan<Person>) => [...matters, ...sentences]
  const partsOf = (one: Plan<Person>) => [...textsOf(one), one.deed, one.place].filter(Boolean)
  const lost = (one: Plan<Person>) => partsOf(one).filter((part) => !partsOf(plan).includes(part))
  let before: Earlier<Person> | undefined = plan.earlier
  // One line in place of another is no loss.
  while (before && lost(before).length < 2) before = before.earlier
  if (!before) return undefined
  const { wording, matters, sentences, deed, place, meetingPoint, length } = before
  const isNew = (one: string) => !textsOf({ ...plan, matters, sentences }).includes(one)
  // Texts written since then, and a present wording, go behind the restored sentences: [A, B, C]
  // before and [D] now give [A, B, C, D]. A new matter becomes a sentence, since the older matters
  // replace the present ones.
  const own = [...textsOf(plan), ...(plan.wording ? [plan.wording] : [])].filter(isNew)
  return {
    ...plan,
    ...{ wording, matters, deed, place, meetingPoint, length },
    sentences: [...sentences, ...own],
  }
}

/** The plan with words that stood there before; undefined where nothing of them did. */
export function withMissed<Q extends Earlier<Person>>(plan: Q, words: string): Q | undefined {
  if (ALL_BEFORE.test(words)) return withAllBefore(plan)
  const stays = (one: string) => !says(one, words) && !says(words, one)
  // Words asked for again must not stay struck or secret, whether an entry contains them or is a
  // part of them.
  const freed = { ...plan, struck: plan.struck?.filter(stays), secrets: plan.secrets?.filter(stays) }
  for (let before: Earlier<Person> | undefined = plan.earlier; before; before = before.earlier) {
    const hour = (["day", "part", "hour"] as const).find(
      (part) => says(before?.when[part], words) && !plan.when[part],
    )
    // The present entries are spread last, so a day chosen since then wins over the older one.
    if (hour) return { ...freed, when: { ...before.when, ...plan.when }, leavesTime: false }
    const line = LINES.find((part) => says(before?.[part], words))
    if (line) return { ...freed, [line]: before[line] }
    const matter = before.matters.find((one) => says(one, words))
    if (matter) return { ...freed, matters: [...plan.matters, matter] }
    const sentence = before.sentences.find((one) => says(one, words))
    if (sentence) return { ...freed, sentences: [...plan.sentences, sentence] }
  }
  // No earlier version had the words, but no longer striking them is a change as well.
  return freed.struck?.length === plan.struck?.length ? undefined : freed
}

/** The same with what the member has said and the letter never had. */
export function withSaid<P extends Person, Q extends Plan<P>>(
  plan: Q,
  words: string,
  { said, members }: { said: readonly string[]; members: readonly P[] },
): Q | undefined {
  // The member's latest clause with these words is read, and the words alone only where no clause
  // has them.
  const clause = said.flatMap((one) => one.split(/[，,。！!？?；;\s]+/)).findLast((one) => says(one, words))
  const piece = readMessage(clause ?? words, 0, members).pieces.find((one) => says(one.text, words))
  if (!piece) return undefined
  const part = LINES.find((one) => one === piece.label)
  if (part) return { ...plan, [part]: piece.text }
  // "you forgot to mention my job search"
  return /^my\b/i.test(piece.text)
    ? { ...plan, matters: [...plan.matters, piece.text] }
    : { ...plan, sentences: [...plan.sentences, piece.text] }
}
