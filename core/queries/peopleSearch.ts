import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { looseFlag, looseText, looseTexts, optionalNumber, orUndefined, readableList } from "./recordFields"
import { readFromService } from "./serverQuery"

const SearchResultSchema = v.object({
  id: v.string(),
  /** Empty for whoever has yet to give one: no search lists them. */
  name: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  role: looseText,
  avatarUrl: looseText,
  tags: looseTexts,
  /** Those of the tags that came from persona tests. */
  probeTags: orUndefined(v.array(v.string())),
  /** "B": the profile is still thin. "C": it isn't to be listed. */
  tier: orUndefined(v.picklist(["A", "B", "C"])),
  matchScore: optionalNumber,
  memberNo: orUndefined(v.pipe(v.union([v.number(), v.string()]), v.transform(Number), v.finite())),
  joinedAt: orUndefined(v.union([v.string(), v.number()])),
  inviteCount: optionalNumber,
  /** How often the member has helped others. */
  helped: optionalNumber,
  title: v.fallback(v.nullish(v.object({ pinText: looseText, isCurrent: looseFlag })), undefined),
  portraitPct: optionalNumber,
  completedAssessments: optionalNumber,
})

/** Somebody whom the search has found; a card of the directory will do as well. */
export type SearchResult = v.InferOutput<typeof SearchResultSchema>

const AnswerSchema = v.object({ results: readableList(SearchResultSchema) })

export type PeopleSearch = {
  text: string
  school?: string
  /** The year of a class, in four digits. */
  year?: string
}

/** The members whom the service finds, the best match first. */
export async function searchPeople({ text, school, year }: PeopleSearch): Promise<readonly SearchResult[]> {
  const query = new URLSearchParams({ q: text })
  if (school) query.set("school", school)
  if (year) query.set("grade", year)
  return (await readFromService(`/api/search?${query}`, AnswerSchema)).results
}

/** Every search, whatever was sought. */
export const ALL_SEARCHES = { queryKey: ["search"] }

export const peopleSearchQuery = (search: PeopleSearch) =>
  queryOptions({
    queryKey: ["search", search.text, search.school ?? null, search.year ?? null],
    queryFn: () => searchPeople(search),
    staleTime: 60_000,
  })
