/*
 * Offers two ready ideas for small gatherings and sets a table for the one that the member picks.
 * Nothing is remembered between the two steps: `setTable` knows the offer by the closing sentence
 * at the end of the last turn. That sentence is therefore both text and marker, and has to stay
 * the last thing that `suggestActivities` writes.
 */
import { placeIn } from "@/core/sentences/people"
import { aTable } from "./cards/company"
import { inLanguage } from "./cards/lookingBack"
import type { Language } from "./matchPeople"
import { FOR_THE_NEXT_STEP } from "./questions"
import type { Reply, Talk } from "./talk"

type Activity = { title: string; details: string[] }

/** The form in which the chat draws an activity as a card of its own. */
const block = ({ title, details }: Activity, index: number) =>
  [`**${index + 1}. "${title}"**`, ...details.map((detail) => `- ${detail}`)].join("\n")

/**
 * The order of each list is what "the second one" is counted by. A changed `closing` is no longer
 * found in offers that were written with the former one.
 */
const IDEAS = {
  zh: {
    opening: "两个小局，都不用准备很久：",
    closing: "挑一个，告诉我想叫什么样的人，我来凑这一桌。",
    list: [
      {
        title: "一个问题的晚饭",
        details: [
          "时间：下周四 19:00，两小时准时散",
          "地点：离学校最近、坐得下六个人的小馆子",
          "人数：6 人，至少三个行业",
          "开场：每人只带一个最近没想通的问题",
        ],
      },
      {
        title: "沿着水走五公里",
        details: [
          "时间：周六 09:00",
          "地点：离你最近的河边或湖边",
          "人数：4 人，两两并排",
          "规则：每走一公里换一个人聊",
        ],
      },
    ],
  },
  en: {
    opening: "Two small gatherings, neither of which takes long to prepare:",
    closing: "Pick one and tell me what kind of people you want there. I will fill the table.",
    list: [
      {
        title: "A dinner of one question",
        details: [
          "Time: next Thursday, 19:00, over by 21:00",
          "Place: the nearest small restaurant with a table for six",
          "People: six, from three fields at least",
          "Opening: everybody brings one question they can't settle",
        ],
      },
      {
        title: "Five kilometres along the water",
        details: [
          "Time: Saturday, 09:00",
          "Place: the river or lake nearest to you",
          "People: four, in pairs",
          "Rule: change partners at every kilometre",
        ],
      },
    ],
  },
}

/**
 * `map` hands `block` the index as well, which numbers the titles from 1.
 */
export function suggestActivities(language: Language): string {
  const { opening, list, closing } = IDEAS[language]
  return [opening, ...list.map(block), closing].join("\n\n")
}

/** A table for the idea that the member has picked from the last reply; the first, where they merely agree. */
export function setTable(talk: Talk): Reply | undefined {
  const { question, turns } = talk
  // The language comes from the offer itself, so a member may answer in the other one. With no
  // turns, or another last reply, `ideas` is undefined and so is the result.
  const ideas = Object.values(IDEAS).find(({ closing }) => turns.at(-1)?.content.endsWith(closing))?.list
  // A place counts from zero, and `??` keeps a 0. Where the question neither names a place nor
  // agrees, the index is the list's length, 2, which lies past the end and gives no idea, hence no
  // table.
  const idea = ideas?.at(placeIn(question) ?? (FOR_THE_NEXT_STEP.test(question) ? 0 : ideas.length))
  return (
    idea &&
    aTable(
      talk,
      inLanguage(
        talk,
        `这一桌「${idea.title}」，我会先叫这几位：`,
        `This table, "${idea.title}": I would ask these first:`,
      ),
    )
  )
}
