import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "../api/actions"
import { looseText, readableList } from "./recordFields"

const PersonSchema = v.object({
  id: looseText,
  name: looseText,
  initials: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  role: looseText,
})

export type SuggestedPerson = v.InferOutput<typeof PersonSchema>

const PeopleSchema = v.pipe(
  v.unknown(),
  v.transform((answer) => (Array.isArray(answer) ? answer : [])),
  readableList(PersonSchema),
)

/** The members who fit the words, best first; without any, those who fit the member. A POST, though nothing changes. */
export const matchMembers = async (query?: string): Promise<SuggestedPerson[]> =>
  v.parse(PeopleSchema, await postAction("/api/match", { query }))

/** Whom the service suggests meeting. */
export const chartMatchQuery = () =>
  queryOptions({
    queryKey: ["chart-match"],
    queryFn: () => matchMembers(),
    staleTime: 300_000,
    meta: { keptOnDevice: true },
  })
