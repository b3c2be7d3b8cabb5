import { type QueryClient, queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { listOrNone, looseFlag, looseText, orNull } from "@/core/queries/recordFields"
import { readFromService } from "@/core/queries/serverQuery"
import { ShoutSchema } from "@/core/queries/shouts"
import { PAGE_RECORD } from "../../page/useMemberRecords"

export const GalaAidCaseSchema = v.object({
  ...v.pick(ShoutSchema, ["id", "body", "whenText", "authorId", "dmId", "meetupId"]).entries,
  status: v.fallback(v.string(), "open"),
  mine: looseFlag,
  viewerRole: orNull(v.picklist(["author", "claimer"])),
  /** The claimer's word that they have helped: "pending", then "confirmed" or "disputed". */
  deed: orNull(v.object({ id: v.string(), state: looseText })),
})

export type GalaAidCase = v.InferOutput<typeof GalaAidCaseSchema>

const AidListSchema = v.object({ items: listOrNone(GalaAidCaseSchema) })

export const readAidCases = async (): Promise<GalaAidCase[]> =>
  (await readFromService("/api/shouts?scope=gala&limit=30", AidListSchema)).items

/** Read only at the member's wish. A case that they posted stays, also where the answer has no room for it. */
export const aidCasesQuery = () =>
  queryOptions({
    ...PAGE_RECORD,
    enabled: false,
    queryKey: ["gala", "aid"],
    async queryFn({ client, queryKey }): Promise<GalaAidCase[]> {
      const items = await readAidCases()
      const held = client.getQueryData<GalaAidCase[]>(queryKey) ?? []
      return [...held.filter(({ id, mine }) => mine && !items.some((item) => item.id === id)), ...items]
    },
  })

type Cases = GalaAidCase[] | undefined

/** Leaves the time of the last read: without one, nobody knows what the others need. */
function changeCases(cache: QueryClient, change: (held: Cases) => Cases): void {
  const { queryKey } = aidCasesQuery()
  cache.setQueryData(queryKey, change, { updatedAt: cache.getQueryState(queryKey)?.dataUpdatedAt ?? 0 })
}

export const addAidCase = (cache: QueryClient, posted: GalaAidCase): void =>
  changeCases(cache, (held = []) => [posted, ...held.filter(({ id }) => id !== posted.id)])

/** Null takes the case off the desk. A read that began before the change would undo it, and is dropped. */
export async function changeAidCase(cache: QueryClient, id: string, change: Partial<GalaAidCase> | null) {
  await cache.cancelQueries({ queryKey: aidCasesQuery().queryKey })
  changeCases(cache, (held) =>
    held?.flatMap((one) => {
      if (one.id !== id) return one
      return change ? { ...one, ...change } : []
    }),
  )
}

export const isOwnCase = ({ mine, viewerRole }: GalaAidCase) => mine || viewerRole === "author"
export const hasPartIn = ({ mine, viewerRole }: GalaAidCase) => mine || viewerRole !== null

export function aidStateOf(aidCase: GalaAidCase) {
  const { status, deed } = aidCase
  const isOwn = isOwnCase(aidCase)
  if (status === "done" || deed?.state === "confirmed") return "stateDone"
  if (deed?.state === "disputed") return "stateDisputed"
  if (deed?.state === "pending") return isOwn ? "stateConfirm" : "statePending"
  if (status === "claimed") return isOwn ? "stateAccepted" : "stateDoing"
  return isOwn ? "stateWaiting" : "stateOpen"
}
