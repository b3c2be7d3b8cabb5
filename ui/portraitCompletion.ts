import type { ProfileView } from "@/core/queries/ownProfile"
import type { Href } from "./navigation"
import type { TextKey, TextValues } from "./texts/locale"

export const FIELD_POINTS = 14
const DIMS_POINTS = 30
const COUNTED_DIMS = 8
const SHORTEST_BIO = 8
const MOST_TODOS = 2

/** Something that adds to the portrait: `step` names it within a sentence. */
export type Todo = {
  label: TextKey
  values?: TextValues
  step: readonly [zh: string, en: string]
  goto: Href
}

type Card = Pick<ProfileView, "company" | "role" | "bio" | "city" | "tags">

const BASICS = "/card-edit?section=basics"

/** The service fills an empty bio with a sentence that begins like this. */
const isBioMissing = (bio: string) => bio.length < SHORTEST_BIO || bio.startsWith("还没填")

const FIELDS: ReadonlyArray<Todo & { isMissing: (card: Card) => boolean }> = [
  {
    label: "tabs.chat.todo_company",
    step: ["在名片上补公司或机构", "Add your company or organisation to your card"],
    goto: BASICS,
    isMissing: ({ company }) => !company.trim(),
  },
  {
    label: "tabs.chat.todo_role",
    step: ["在名片上补职位", "Add your role to your card"],
    goto: BASICS,
    isMissing: ({ role }) => !role.trim(),
  },
  {
    label: "tabs.chat.todo_write_bio",
    step: ["写一句自我介绍", "Write a bio"],
    goto: "/bio-edit",
    isMissing: ({ bio }) => isBioMissing(bio.trim()),
  },
  {
    label: "tabs.chat.todo_city",
    step: ["在名片上补常驻城市", "Add your city to your card"],
    goto: BASICS,
    isMissing: ({ city }) => !city.trim(),
  },
  {
    label: "tabs.chat.todo_tags",
    values: { count: 0 },
    step: ["在名片上加一个标签", "Add a tag to your card"],
    goto: "/card-edit?section=tags",
    isMissing: ({ tags }) => tags.length === 0,
  },
]

export type Completion = {
  missingFields: readonly Todo[]
  dimsDone: number
  dimsTodo: number
  fieldsScore: number
  dimsScore: number
}

/** What the completeness is made of: five fields of the card, and up to eight persona tests. */
export function completionOf(card: Card, dimsDone: number): Completion {
  const missingFields = FIELDS.filter(({ isMissing }) => isMissing(card))
  const counted = Math.min(dimsDone, COUNTED_DIMS)
  return {
    missingFields,
    dimsDone,
    dimsTodo: COUNTED_DIMS - counted,
    fieldsScore: (FIELDS.length - missingFields.length) * FIELD_POINTS,
    dimsScore: Math.round((counted / COUNTED_DIMS) * DIMS_POINTS),
  }
}

/** The next steps; a field is worth more than a test, so the fields come first. */
export function todosOf({ missingFields, dimsDone, dimsTodo }: Completion): Todo[] {
  const tests: Todo = {
    label: "tabs.chat.todo_dims",
    values: { done: dimsDone },
    step: ["做一套人格测评", "Take a persona test"],
    goto: "/(auth)/profile-burst",
  }
  return [...missingFields, ...(dimsTodo > 0 ? [tests] : [])].slice(0, MOST_TODOS)
}

/** The next step of the member whose record this is; undefined where nothing is missing. */
export const nextPortraitStep = (profile: Card & Pick<ProfileView, "litDims">): Todo | undefined =>
  todosOf(completionOf(profile, profile.litDims.length))[0]
