import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { numberOrNull, orNull } from "./recordFields"
import { serverQuery } from "./serverQuery"

const UserKindSchema = v.picklist(["builder", "scout", "mover", "thinker", "curator", "lurker"])

const PortraitPctSchema = v.object({
  pct: numberOrNull,
  kind: orNull(UserKindSchema),
})

/** What a member is mostly here for. */
export type UserKind = v.InferOutput<typeof UserKindSchema>
export const USER_KINDS = UserKindSchema.options

/** How complete the member's profile is, in percent, and the member's kind; null where the service doesn't know. */
export type PortraitPct = v.InferOutput<typeof PortraitPctSchema>

export const portraitPctQuery = () =>
  serverQuery({
    key: ["portrait-pct"],
    path: "/api/portrait-pct",
    schema: PortraitPctSchema,
    keptOnDevice: true,
  })

const usePortraitRead = () => useQuery({ ...portraitPctQuery(), staleTime: 60_000, retry: false })

/** Undefined until the service has answered. */
export const usePortrait = () => usePortraitRead().data

/** How complete the member's profile is; 100 while that is unknown, so that nothing is held back meanwhile. */
export const usePortraitPct = (): number => usePortrait()?.pct ?? 100

/** The member's kind; null while it is unknown. */
export const useUserKind = (): UserKind | null => usePortrait()?.kind ?? null

/** Whether it may still come, and with it other words for a button. */
export const useIsKindPending = (): boolean => usePortraitRead().isPending
