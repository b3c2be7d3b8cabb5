import * as v from "valibot"
import { postAction } from "../api/actions"
import { looseText, readableList } from "./readableList"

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

/** Whom the service suggests meeting. It is asked with a POST, though nothing changes. */
export const chartMatchQuery = () => ({
  queryKey: ["chart-match"],
  queryFn: async () => v.parse(PeopleSchema, await postAction("/api/match")),
  staleTime: 300_000,
})
