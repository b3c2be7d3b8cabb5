import { BIO_LIMITS, fitBio, fitTags, PROGRAMS } from "@/core/cardFields"
import type { ExtractedFields } from "@/core/extractedFields"
import { CITIES, TOPICS } from "../../assistant/topics"

type Field = keyof ExtractedFields

const MOST_READ = 20_000
const MOST_TOPICS = 6

/** What stands before a colon in a form or a résumé. */
const LABELS: Record<Field, string> = {
  englishName: "英文名|English name",
  nickname: "花名|昵称|Nickname",
  name: "姓名|名字|Name",
  school: "学校|院校|School|University",
  grade: "年级|Class year",
  program: "项目|学位|Program(?:me)?|Degree",
  city: "现居|城市|所在地|City|Location",
  company: "公司|机构|单位|Company|Organi[sz]ation",
  role: "职位|方向|角色|Role|Title",
  tags: "方向标签|标签|兴趣|Tags|Interests",
  bio: "自我介绍|简介|Bio|About",
}

/** A slide's runs come without anything between them, so a label may follow the former value directly. */
const ANY_LABEL = new RegExp(`(${Object.values(LABELS).join("|")})\\s?[:：]`, "i")

const ANY_CITY = CITIES.flatMap(({ name, english }) => [name, english]).join("|")
const ANY_PROGRAM = [...PROGRAMS].sort((one, other) => other.length - one.length).join("|")
const WORDS = "[^，。,.；;！!\\n]"

/** How running text names a field; the first group is its value. */
const PHRASES: Partial<Record<Field, RegExp[]>> = {
  name: [/我叫\s?(\p{Script=Han}{2,4})(?!\p{Script=Han})/u, /[Mm]y name is ([A-Z][a-z]+(?: [A-Z][a-z]+)?)/],
  nickname: [new RegExp(`(?:大家|朋友)都?叫我\\s?(${WORDS}{1,12})`)],
  school: [/(北大|\bzu\b|\bRevarovu\b|\bDOD\b)/],
  grade: [/((?:19|20)\d\d)\s?[级届]/, /class of ((?:19|20)\d\d)/i],
  program: [new RegExp(`(?<![A-Za-z])(${ANY_PROGRAM})(?![A-Za-z])`)],
  city: [new RegExp(`(?:现居|住在|常驻|坐标|人在|based in|live in)\\s?(${ANY_CITY})`, "i")],
  company: [
    new RegExp(`(?:我|目前|现)在(?!在|${ANY_CITY})\\s?(${WORDS}{2,20}?)\\s?(?:做|担任|负责|工作)`),
    new RegExp(`\\bI work (?:as ${WORDS}{2,40}? )?at (${WORDS}{2,40}?)(?= as | on | in | and |[,.;!\\n]|$)`),
  ],
  role: [
    new RegExp(`(?:我|目前|现)在${WORDS}{0,20}?(?:做|担任|负责)\\s?(${WORDS}{2,30})`),
    new RegExp(
      `\\bI work (?:at ${WORDS}{2,40}? )?(?:as an?|on) (${WORDS}{2,40}?)(?= at | in | and |[,.;!\\n]|$)`,
    ),
  ],
}

/** Parts a text into the values behind labels and the lines without any. */
function readLines(text: string) {
  const labelled: Partial<Record<Field, string>> = {}
  const prose: string[] = []
  for (const line of text.split("\n")) {
    const [, ...pairs] = line.split(ANY_LABEL)
    if (pairs.length === 0) prose.push(line)
    for (let at = 0; at < pairs.length; at += 2) {
      const field = (Object.keys(LABELS) as Field[]).find((name) =>
        new RegExp(`^(${LABELS[name]})$`, "i").test(pairs[at] ?? ""),
      )
      if (field) labelled[field] ??= pairs[at + 1]?.replace(/[\s，,；;|]+$/, "").trim()
    }
  }
  return { labelled, prose: prose.join("\n").trim() }
}

/** The topics that a text names, in its own words. */
const topicWords = (text: string) =>
  TOPICS.flatMap(({ label }) => [label.zh, label.en].find((word) => text.includes(word)) ?? []).slice(
    0,
    MOST_TOPICS,
  )

/** The fields of a card that a text states. Every value stands in the text as it is; nothing is guessed. */
export function findFields(material: string): Partial<ExtractedFields> {
  const text = material.slice(0, MOST_READ)
  const { labelled, prose } = readLines(text)
  const phrased = Object.entries(PHRASES).map(([field, phrases]) => [
    field,
    phrases.map((phrase) => phrase.exec(text)?.[1]?.trim()).find(Boolean),
  ])
  const bio = fitBio(labelled.bio || prose)
  const found = {
    ...Object.fromEntries(phrased),
    ...labelled,
    ...(labelled.grade && { grade: /\d{4}/.exec(labelled.grade)?.[0] }),
    tags: labelled.tags
      ? fitTags(labelled.tags.split(/[,，、]/.test(labelled.tags) ? /[,，、]/ : /\s/))
      : topicWords(text),
    bio: bio.length >= BIO_LIMITS.least ? bio : undefined,
  }
  return Object.fromEntries(
    Object.entries<string | string[] | undefined>(found).filter(([, value]) => value?.length),
  )
}
