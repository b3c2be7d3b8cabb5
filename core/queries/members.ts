import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { characterCount, cutText } from "../cutText"
import { looseText, looseTexts, optionalNumber, optionalText, readableList } from "./recordFields"
import { readFromService, serverQuery } from "./serverQuery"

const FRESH_MS = 5 * 60_000
const SEARCH_MAX_LENGTH = 80
const NAME_MIN_LENGTH = 2
const NAME_MAX_LENGTH = 20

export const MemberCardSchema = v.object({
  id: v.string(),
  name: looseText,
  /** For small avatar squares. */
  initials: looseText,
  avatarUrl: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  role: looseText,
  tags: looseTexts,
  bio: optionalText,
  /** The higher it is, the earlier the service would name this member. */
  rankScore: optionalNumber,
})

/** A member as lists and suggestions show them. */
export type MemberCard = v.InferOutput<typeof MemberCardSchema>

const MembersSchema = v.pipe(
  v.object({ items: readableList(MemberCardSchema) }),
  v.transform(({ items }) => items),
)

/** The members whom the service finds for a text; all of them without one. */
export function membersQuery(text = "") {
  const sought = cutText(text.trim(), SEARCH_MAX_LENGTH)
  return serverQuery({
    key: sought ? ["members", sought] : ["members"],
    path: sought ? `/api/members?q=${encodeURIComponent(sought)}` : "/api/members",
    schema: MembersSchema,
  })
}

/** Everybody as the service has them now, past the cache. */
export const fetchMembers = () => readFromService("/api/members", MembersSchema)

/** A longer name is cut, a single character names nobody. */
const nameToSeek = (name: string) => cutText(name.trim(), NAME_MAX_LENGTH)

/** The members with exactly this name. */
export function exactMemberQuery(name: string) {
  const sought = nameToSeek(name)
  return serverQuery({
    key: ["members", "exact", sought],
    path: `/api/members?exact=1&q=${encodeURIComponent(sought)}`,
    schema: MembersSchema,
    keptOnDevice: true,
  })
}

/** How the directory is read wherever somebody is looked for in it, in a component or not. */
export const membersRead = (text = "") => ({ ...membersQuery(text), staleTime: FRESH_MS, retry: false })

export const useMembersQuery = (text = "", enabled = true) => useQuery({ ...membersRead(text), enabled })

/** Without this member, who may just have joined, the directory counts as unread until it is read anew. */
export function useMembersWith(id = "", enabled = true) {
  const lacksThem = (members?: MemberCard[]) => id !== "" && !members?.some((member) => member.id === id)
  const { data, isPending, isFetching, isError, refetch } = useQuery({
    ...membersQuery(),
    enabled,
    staleTime: ({ state }) => (lacksThem(state.data) ? 0 : FRESH_MS),
    retry: false,
  })
  const isOutdated = (isFetching || isError) && lacksThem(data)
  return {
    data: isOutdated ? undefined : data,
    isPending: isPending || (isFetching && isOutdated),
    isFetching,
    isError,
    refetch,
  }
}

export const exactMemberRead = (name = "", enabled = true) => ({
  ...exactMemberQuery(name),
  enabled: enabled && characterCount(nameToSeek(name)) >= NAME_MIN_LENGTH,
  staleTime: FRESH_MS,
  retry: false,
})

export const useExactMemberQuery = (name = "", enabled = true) => useQuery(exactMemberRead(name, enabled))

const NOBODY: readonly MemberCard[] = []

/** Everybody who can be suggested; nobody as long as the list is missing. */
export const useMembers = (): readonly MemberCard[] => useMembersQuery().data ?? NOBODY
