import type { Member, Texts } from "../members/member"
import type { Language } from "./matchPeople"

type Field = "role" | "company" | "tags"

const QUESTIONS: [Field, Texts][] = [
  ["role", { zh: "你现在主要在做什么？一句话就行。", en: "What do you mainly do? One line will do." }],
  ["company", { zh: "在哪家公司或机构？", en: "At which company or organisation?" }],
  [
    "tags",
    {
      zh: "用三个词说说你的方向，中间空一格。",
      en: "Give me three words for your interests, with blanks between.",
    },
  ],
]
const CARD_IS_FULL: Texts = {
  zh: "你的名片该有的都有了，别人看得懂你在往哪里开。想更进一步，就给简介添一句：最近最想弄明白的那件事。",
  en: "Your card has what it needs; people can see where you are heading. To go further, add one line to your bio: the thing you most want to understand.",
}
/** The app saves neither of these from a reply. */
const LEFT_TO_THE_EDITOR: Texts = {
  zh: "我能替你记的都有了。常驻城市和简介得你自己写，在名片编辑页把空着的补上，每项 14 分。",
  en: "I have all that I can note for you. City and bio are yours to write: fill in what is empty in the card editor, 14 points each.",
}
const NOTED: Texts = { zh: "记下了。", en: "Noted." }

const isMissing = (member: Member, field: Field) => !member[field].length

function nextQuestion(member: Member, answered: Field | undefined, language: Language): string {
  const open = QUESTIONS.find(([field]) => field !== answered && isMissing(member, field))
  const closing = member.city && member.bio ? CARD_IS_FULL : LEFT_TO_THE_EDITOR
  return (open?.[1] ?? closing)[language]
}

export const askForProfile = (member: Member, language: Language) => nextQuestion(member, undefined, language)

/** Takes the member's words as the answer to the question just asked, in the form in which the app saves them. */
export function takeProfileAnswer(question: string, lastReply: string, member: Member): string | undefined {
  if (/[?？]/.test(question)) return undefined
  for (const [field, texts] of QUESTIONS) {
    const language = (["zh", "en"] as const).find((one) => lastReply.trimEnd().endsWith(texts[one]))
    if (!language) continue
    const value = field === "tags" ? question.split(/[\s,，、]+/).filter(Boolean) : question
    const block = `<save_profile>${JSON.stringify({ [field]: value })}</save_profile>`
    return `${NOTED[language]}${nextQuestion(member, field, language)}${block}`
  }
  return undefined
}
