import type { Member, Texts } from "../members/member"
import { ABROAD } from "./topics"

/** Those who share with each other, or with the asker, what no topic covers. */
export type Circle = { label: Texts; includes: (member: Member) => boolean }

const FELLOW_TOWNSMEN = /老乡|同乡|\b(my|same) home ?town\b/i
/** "我们班有谁", but not a teacher's "我们班有一节课" */
const OWN_CLASS =
  /同班|[我咱]们?班(?!有(?!谁|没|哪|人)|里?缺|的?(课|孩子|学生))|(?<!\b(give|to|for|teach|show) )\bmy class\b/i
const OWN_YEAR = /同一?(年级|[届级])|\b(my|same) year\b/i
/** "2018级", "18 级" and "class of 2018", but not "钢琴 10 级". */
const A_YEAR = /(?<!\d|[琴筝笛箫鼓胡考过风]\s*)(?:19|20)?(\d\d)\s*级|class of (?:19|20)(\d\d)/i

/**
 * "我是22级的" before "想认识做投资的同学", and "不要同届的": this tells of the asker, or of those who aren't meant. "我们班有谁" and
 * "帮我找老乡" do ask for somebody.
 */
const NOT_SOUGHT = new RegExp(
  [
    "(?<![帮给替为让带陪跟和])我[^，,。.；;！!？?\\n想找求要看约见认介推有谁哪问]*(?=[，,。.；;！!\\n想找求要])",
    "(不要|不想[要找]|不是|别找|除了)[^，,。.；;！!？?\\n]*",
    "\\bI('m| am) (in |from )?(the )?class of \\d{4}",
  ].join("|"),
  "gi",
)

const WANTED =
  "(?:要|找|换[个位]|是|最好|有|认识|求|只限|\\b(?:any|find|looking for|meet|want|be)\\b)[^，,。.；;！!？?\\n我给教帮为让]{0,8}"
/** "得是在读的大学生", but not "我是学生" or "给学生讲讲" */
const STUDENTS = new RegExp(
  `${WANTED}(?:在读|在校|学生|研究生|本科生|博士生|还在[上读][学书]|\\bstudents?\\b)`,
  "i",
)
/** "学生就好", "an architecture student maybe?", but not "my sister is a student" */
const ANY_STUDENT =
  /(学生|在读的?)(就[好行]|优先)|(^|[.,;!?\n]|\b(for|find|meet|rather have|prefer|like|(talk|chat) (to|with)))\s*\ban? (\w+ )?student\b(?! (here|myself|is))/i
/** "换个刚毕业的", but not "刚毕业不久，想找律师" */
const YOUNGER = new RegExp(
  `年轻一?[点些]|小一?[点几]届|刚毕业[^，,。]{0,4}那种|${WANTED}(?:刚毕业|没毕业几年|recent grad)|\\b((?<!(my|was) )younger|closer to my age)`,
  "i",
)
const AT_WORK = new RegExp(`${WANTED}(?:工作了?的|上班的|毕业了?的|\\balready work)`, "i")
/** "在国外的校友", but not "想去国外" */
const LIVES_ABROAD =
  /(在|住|定居)(国外|海外)|(国外|海外)的|\b(liv(e|es|ing)|based|alumni|people|friends|anyone|someone) (abroad|overseas)\b/i
const YEARS_OF_STUDY: [degree: RegExp, years: number][] = [
  [/博士/, 6],
  [/本科/, 4],
  [/交换/, 1],
]

const yearOf = ({ grade }: Member) => Number.parseInt(grade, 10) || 0

/** By this year's newcomers. */
function studyingAmong(members: Iterable<Member>): (member: Member) => boolean {
  const thisYear = Math.max(...[...members].map(yearOf))
  return (member) => {
    const [, years] = YEARS_OF_STUDY.find(([degree]) => degree.test(member.grade)) ?? [undefined, 3]
    return yearOf(member) + years >= thisYear
  }
}

const YEARS_OF_YOUTH = 10

function isYoungAmong(members: Iterable<Member>): (member: Member) => boolean {
  const thisYear = Math.max(...[...members].map(yearOf))
  return (member) => yearOf(member) >= thisYear - YEARS_OF_YOUTH
}

const NO_HOMETOWN: Texts = {
  zh: "你的名片上还没写家乡，我认不出谁是你的老乡。在名片编辑页填上，再来问我。",
  en: "Your card doesn't say where you come from. Fill in your hometown in the card editor, and ask me again.",
}
const NO_YEAR: Texts = {
  zh: "你的名片上还没写年级，我认不出谁和你同一届。说一个年份，比如「2018级的同学」，或者在名片编辑页填上。",
  en: 'Your card doesn\'t say in which year you began. Name one, such as "class of 2018", or fill it in by the card editor.',
}

const ofYear = (year: string): Circle => ({
  label: { zh: `${year}级`, en: `class of ${year}` },
  includes: ({ grade }) => grade.startsWith(year),
})

/**
 * Whom a question means by what they have in common, or why the captain can't tell. A hometown is only on its member's
 * own card, so nobody is told of others than their own.
 */
export function circleIn(
  words: string,
  asker: Member,
  members: Iterable<Member>,
): Circle | Texts | undefined {
  const text = words.replace(NOT_SOUGHT, "")
  const { id, hometown, school, grade } = asker
  if (FELLOW_TOWNSMEN.test(text)) {
    const label = { zh: `${hometown}老乡`, en: `from ${hometown}` }
    return hometown ? { label, includes: (member) => member.hometown === hometown } : NO_HOMETOWN
  }
  if (YOUNGER.test(text)) return { label: { zh: "年轻一些", en: "younger" }, includes: isYoungAmong(members) }
  const [, short, ofClass] = text.match(A_YEAR) ?? []
  const digits = short ?? ofClass
  if (digits) return ofYear(`${Number(digits) > 50 ? 19 : 20}${digits}`)

  if (LIVES_ABROAD.test(text))
    return { label: { zh: "在国外", en: "abroad" }, includes: ({ city }) => ABROAD.includes(city) }
  const isStudying = studyingAmong(members)
  if (STUDENTS.test(text) || ANY_STUDENT.test(text))
    return { label: { zh: "在读", en: "students" }, includes: isStudying }
  const isAtWork = (one: Member) => one.grade !== "" && !isStudying(one)
  if (AT_WORK.test(text)) return { label: { zh: "已经工作", en: "at work" }, includes: isAtWork }

  const isClass = OWN_CLASS.test(text)
  if (!isClass && !OWN_YEAR.test(text)) return undefined
  const [year] = grade.match(/^\d{4}/) ?? []
  if (!year) return NO_YEAR
  const isClassmate = (member: Member) => member.school === school && member.grade === grade
  // Without anybody of the class, the year is the next best.
  if (!isClass || ![...members].some((member) => member.id !== id && isClassmate(member))) return ofYear(year)
  const name = [school, grade].filter(Boolean).join(" · ")
  return { label: { zh: name, en: name }, includes: isClassmate }
}
