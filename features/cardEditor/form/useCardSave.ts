/*
 * Saves the card editor in up to three requests, one after the other: avatar, card fields, bio.
 * Each step that succeeds moves a marker on, and a failure carries that marker out so that the
 * message can say what was kept. `useCardSave` hands the steps to `useWrite` and adds the wording,
 * the tracking and the page to go to afterwards. The gains in the replies feed both the success
 * text and the tracked events.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { patchAction, postAction } from "@/core/api/actions"
import { failureText } from "@/core/failureText"
import { cardRecords, showSavedFields } from "@/core/queries/cardRecords"
import type { Me } from "@/core/queries/me"
import { looseNumber } from "@/core/queries/recordFields"
import type { HeldIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { openPage } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { type SentForm, useWrite } from "@/ui/useWrite"
import { closeEditor } from "../parts/closeEditor"
import { syncAvatar } from "../parts/syncAvatar"
import { type CardForm, cardChange, storedTags, tagsOfForm } from "./cardForm"

const TEXTS = {
  saved: ["已存", "Saved"],
  gained: [(n: number) => `已存 · 画像完成度 +${n}%`, (n: number) => `Saved · profile completeness +${n}%`],
  failedAfter: {
    nothing: ["保存失败 · ", "Save failed · "],
    avatar: ["头像已更新 · 其他名片资料没存上：", "Avatar updated · other card details failed: "],
    card: ["名片已存 · 自我介绍没存上：", "Card saved · bio failed to save: "],
  },
  later: ["稍后再试", "try again later"],
} as const

/**
 * An unreadable gain counts as zero instead of throwing: the service has answered the write by
 * then, and a throw would tell the member that a stored card had failed.
 */
const GainSchema = v.fallback(v.object({ portraitPct: looseNumber, delta: looseNumber }), {
  portraitPct: 0,
  delta: 0,
})
/**
 * No fallback here, as `syncAvatar` needs the address that the service returned; a reply without
 * one fails the save.
 */
const AvatarSchema = v.object({ avatarUrl: v.string() })

export type SaveDestination = "back" | "share_card"

type Save = {
  form: CardForm
  me: Me
  /** Undefined where the member hasn't changed it. */
  bio: string | undefined
  destination: SaveDestination
}

/**
 * The original error travels as `cause`, from which the message takes its reason.
 */
class SaveFailure extends Error {
  constructor(
    /** What the service had taken by then. */
    readonly savedHalf: keyof typeof TEXTS.failedAfter,
    cause: unknown,
  ) {
    super("The card was not saved whole", { cause })
  }
}

/**
 * The order matters to the wording: "avatar" means that the card failed after it, "card" that only
 * the bio did. A later failure doesn't undo the earlier steps.
 */
async function saveInSteps({ form, bio, me }: Save, identity: HeldIdentity, cache: QueryClient) {
  // Stays "nothing" when the avatar needed no change, so a card failure then isn't reported as an
  // updated avatar.
  let savedHalf: SaveFailure["savedHalf"] = "nothing"
  try {
    if (form.chosenAvatar !== undefined && form.chosenAvatar !== me.avatarUrl) {
      const change = { avatarUrl: form.chosenAvatar, expectedAvatarUrl: me.avatarUrl || null }
      syncAvatar(
        cache,
        v.parse(AvatarSchema, await patchAction("/api/me/avatar", change, identity)).avatarUrl,
      )
      savedHalf = "avatar"
    }
    // Worked out from the form against the record it was filled from, not against `me`, so fields
    // that the member left alone aren't sent.
    const change = cardChange(form)
    // Another device may have taken such a tag off since: here it would come back for everybody to see.
    const probeTags = change.tags?.filter((tag) => form.filledFrom.probeTags.includes(tag))
    const cardGain = v.parse(
      GainSchema,
      await patchAction("/api/me", { ...change, ...(probeTags?.length && { probeTags }) }, identity),
    )
    // The session may have changed during the request; the fields are shown only while the
    // identity that sent them is still the current one.
    if (identity.isCurrent()) showSavedFields(cache, change)
    savedHalf = "card"
    // Only undefined means unchanged. An empty text goes on to the request, since the member may
    // have cleared the bio.
    if (bio === undefined) return { cardGain }
    const bioGain = v.parse(GainSchema, await postAction("/api/bio", { bio }, identity))
    if (identity.isCurrent()) showSavedFields(cache, { bio })
    return { cardGain, bioGain }
  } catch (error) {
    throw new SaveFailure(savedHalf, error)
  }
}

/** Writes avatar, card and bio in turn, and tells how far it came if one fails. */
export function useCardSave(form: SentForm) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  return useWrite({
    form,
    send(save: Save, { identity }) {
      track(events.cardSaveAction, { destination: save.destination })
      return saveInSteps(save, identity, cache)
    },
    refreshes: cardRecords(),
    // Also when nothing was saved: the next try must name the avatar that the service holds.
    refreshesOnFailure: true,
    done({ cardGain, bioGain }) {
      // A card gain of 5 and a bio gain of 3 show as +8%; a sum of zero or less shows the plain
      // "Saved".
      const gain = cardGain.delta + (bioGain?.delta ?? 0)
      return gain > 0 ? t.gained(gain) : t.saved
    },
    failed(error) {
      // Errors from outside the steps arrive unwrapped and are treated as if nothing had been
      // stored.
      const { savedHalf, cause } = error instanceof SaveFailure ? error : new SaveFailure("nothing", error)
      return t.failedAfter[savedHalf] + failureText(cause, t.later)
    },
    onDone({ cardGain, bioGain }, { form, me }) {
      const tags = tagsOfForm(form)
      // Counted against the record given to the save: with a and b stored, a form holding b and c
      // tracks 1 added of 2 in total.
      const added = tags.filter((tag) => !storedTags(me).includes(tag)).length
      track(events.cardSave, { ...cardGain, tagsCount: tags.length })
      if (added > 0) track(events.tagAdd, { added, total: tags.length })
      if (bioGain) track(events.bioSave, bioGain)
    },
    closesPage: (_gains, { destination }) =>
      destination === "share_card" ? openPage("/share-card", { replace: true }) : closeEditor(),
  })
}
