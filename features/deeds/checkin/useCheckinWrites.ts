import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { deleteAction, postAction } from "@/core/api/actions"
import { presentableServerText, refusalOf } from "@/core/api/errors"
import {
  type DeedCheckin,
  DeedCheckinSchema,
  type DeedVisibility,
  deedCheckinVisibility,
  upsertDeedCheckin,
} from "@/core/deedCheckin"
import type { Deed } from "@/core/deeds/deed"
import { currentActionsQuery } from "@/core/queries/currentActions"
import { DEED_CHECKINS_PATH, deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { clearReflectionCaches } from "@/features/reflections/reflectionCache"
import { haptics } from "@/platform/haptics"
import { useToast } from "@/ui/ToastProvider"
import { useWrite } from "@/ui/useWrite"
import { deedCommitmentsQuery, dropDeedCommitment } from "../marks/deedCommitments"

export type CheckinForm = { note: string; visibility: DeedVisibility }

/** The stored record shows through only where the member has changed nothing, however late it arrives. */
export const checkinForm = (stored: DeedCheckin | undefined, changes: Partial<CheckinForm>): CheckinForm => ({
  note: stored?.note ?? "",
  visibility: deedCheckinVisibility(stored ?? {}),
  ...changes,
})

const SAVED: Record<DeedVisibility, string> = {
  named: "已记入今日航迹 · 我的名片也同步了",
  anon: "已记入今日航迹 · 匿名可见",
  private: "已记入今日航迹 · 仅自己可见",
}

const SavedSchema = v.object({ checkin: DeedCheckinSchema })
const DeletedSchema = v.object({ ok: v.literal(true), deleted: v.boolean() })

const failed = (error: unknown) =>
  presentableServerText(refusalOf(error).msg) ?? "这笔记录暂时没存上，请稍后再试"

function changeCheckins(
  cache: QueryClient,
  userId: string,
  change: (old: DeedCheckin[]) => DeedCheckin[],
): void {
  const { queryKey } = deedCheckinsQuery(userId)
  const before = cache.getQueryState(queryKey)
  cache.setQueryData(queryKey, { ok: true, checkins: change(before?.data?.checkins ?? []) })
  // A list that was never read lacks the member's other deeds, and a read under way would undo this change.
  if (!before?.data || before.fetchStatus === "fetching") void cache.invalidateQueries({ queryKey })
}

type CheckinSheet = { userId: string; form: UnsentForm<Partial<CheckinForm>>; onClose: () => void }

/** Saves and withdraws a deed's check-in. An answer that comes after the sheet has gone only corrects the cache. */
export function useCheckinWrites(deed: Deed, { userId, form, onClose }: CheckinSheet) {
  const { show } = useToast()
  const queries = useQueryClient()
  const { id: deedId, title, school, category } = deed
  const source = { sourceType: "deed", sourceId: deedId } as const

  async function readStored(): Promise<DeedCheckin | undefined> {
    const { checkins } = await queries.fetchQuery({
      ...deedCheckinsQuery(userId),
      staleTime: 0,
      retry: false,
    })
    return checkins.find((checkin) => checkin.deedId === deedId)
  }

  /**
   * A save replaces note and visibility. What the member leaves alone therefore goes out as the service holds it now, or
   * it would undo unseen what another device has saved.
   */
  async function formToSave(changes: Partial<CheckinForm>): Promise<CheckinForm> {
    const held = queries.getQueryData(deedCheckinsQuery(userId).queryKey)
    const { note, ...chosen } = changes
    // Without a list there was no stored note to see, and an empty one removes none.
    const isOwnNote = !!note?.trim() || (held !== undefined && note !== undefined)
    if (isOwnNote && changes.visibility) return checkinForm(undefined, changes)
    return checkinForm(await readStored(), isOwnNote ? changes : chosen)
  }

  /** Told of a failure, the member would find these words again later, over what another device has saved since. */
  async function findSaved({ note, visibility }: CheckinForm) {
    const checkin = await readStored()
    const isSaved = checkin?.note === note && deedCheckinVisibility(checkin) === visibility
    return isSaved ? { checkin } : undefined
  }

  /** The service may have taken the write all the same. After a success the answer tells what the list holds. */
  const readListAnew = () => void queries.invalidateQueries(deedCheckinsQuery(userId))

  const save = useWrite({
    form,
    async send(changes: Partial<CheckinForm>, { identity }) {
      const { note: typed, visibility } = await formToSave(changes)
      const saved = { note: typed.trim(), visibility }
      const body = { deedId, title, school, category, ...saved, showOnCard: visibility === "named" }
      const answer = await sendOrFind<unknown>(
        () => postAction(DEED_CHECKINS_PATH, body, identity),
        () => findSaved(saved),
      )
      return { checkin: v.parse(SavedSchema, answer).checkin, visibility }
    },
    onDone({ checkin }, _changes, cache) {
      changeCheckins(cache, userId, (old) => upsertDeedCheckin(old, checkin))
      dropDeedCommitment(cache, userId, deedId)
      return clearReflectionCaches(cache, userId, source)
    },
    refreshes: [deedCommitmentsQuery(userId), currentActionsQuery(userId)],
    onDoneHere({ visibility }) {
      haptics.success()
      show(SAVED[visibility])
      onClose()
    },
    onFailed: readListAnew,
    failed,
    showsFailure: "inline",
  })

  const withdraw = useWrite({
    async send() {
      const path = `${DEED_CHECKINS_PATH}?deedId=${encodeURIComponent(deedId)}`
      const { deleted } = v.parse(DeletedSchema, await deleteAction(path))
      if (deleted) return
      // The request is repeated when its answer is lost, and then finds nothing left to delete.
      const { checkins } = await queries.fetchQuery({ ...deedCheckinsQuery(userId), staleTime: 0 })
      if (checkins.some((checkin) => checkin.deedId === deedId)) throw new Error("checkin was not deleted")
    },
    onDone(_answer, _input, cache) {
      changeCheckins(cache, userId, (old) => old.filter((checkin) => checkin.deedId !== deedId))
      return clearReflectionCaches(cache, userId, source)
    },
    refreshes: [currentActionsQuery(userId)],
    onDoneHere() {
      show("这笔完成记录已撤销")
      onClose()
    },
    onFailed: readListAnew,
    failed,
    showsFailure: "inline",
  })

  return { save, withdraw }
}
