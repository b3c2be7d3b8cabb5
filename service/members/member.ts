export const MEMBER_KINDS = ["builder", "scout", "mover", "thinker", "curator", "lurker"] as const
type MemberKind = (typeof MEMBER_KINDS)[number]

export const VOYAGES = ["job", "exam", "startup", "pivot", "lost", "sprint", "custom"] as const
/** What a member is in the middle of. */
export type Voyage = { k: (typeof VOYAGES)[number]; customText?: string; ts: number }

/** A text in both languages of the app. */
export type Texts = { zh: string; en: string }

export type Member = {
  id: string
  name: string
  nickname: string
  englishName: string
  /** "zu" or "北大" on a verified card; any text is allowed. */
  school: string
  /** Class year and programme, such as "2019 · 硕士". */
  grade: string
  hometown: string
  city: string
  workCity: string
  company: string
  role: string
  tags: string[]
  /** Tags that only answers to daily questions have brought. They are the member's alone: a search would find the answer by them. */
  answerTags?: string[]
  bio: string
  kind: MemberKind | null
  avatarUrl: string
  voyage: Voyage | null
  /** The persona tests done, each with its result. */
  portraitDimKeys: Record<string, string>
  /** Has put away the mutual-signal card of the chat's home. */
  glowCabinHidden?: boolean
  /** Has put an anonymous signature into the glow pool. */
  glowMatchingActive?: boolean
  email: string
  phone: string
  password: string
  /** The last digits of the candidate number on the admission roster. */
  last4: string
  memberNo: number
  joinedAt: number
  /** What follows is never on the card; the assistant knows it from talking with the member. */
  seeks: string
  lately?: Texts
  /** A clause that follows the name: what the captain would say of the member in one breath. */
  portrait: Texts
}

export const BLANK_MEMBER: Omit<Member, "id" | "email" | "memberNo" | "joinedAt"> = {
  name: "",
  nickname: "",
  englishName: "",
  school: "",
  grade: "",
  hometown: "",
  city: "",
  workCity: "",
  company: "",
  role: "",
  tags: [],
  bio: "",
  kind: null,
  avatarUrl: "",
  voyage: null,
  portraitDimKeys: {},
  phone: "",
  password: "",
  last4: "",
  seeks: "",
  portrait: { zh: "刚上船，名片还空着", en: "has just come aboard and has yet to fill in a card" },
}

/** As the member's own card shows them. */
export const allTagsOf = ({ tags, answerTags = [] }: Member): string[] => [...tags, ...answerTags]

const SCORED_FIELDS = ["company", "role", "bio", "city"] as const
const POINTS_A_FIELD = 14
const SCORED_TESTS = 8
const TEST_POINTS = 30

/** How many of the persona tests that count are still to be done. */
export const testsLeft = ({ portraitDimKeys }: Member): number =>
  Math.max(0, SCORED_TESTS - Object.keys(portraitDimKeys).length)

/** How complete a profile is, in percent: five fields, then the persona tests. */
export function portraitPct(member: Member): number {
  const filled =
    SCORED_FIELDS.filter((field) => member[field].trim()).length + (allTagsOf(member).length ? 1 : 0)
  const tests = SCORED_TESTS - testsLeft(member)
  return filled * POINTS_A_FIELD + Math.round((tests / SCORED_TESTS) * TEST_POINTS)
}
