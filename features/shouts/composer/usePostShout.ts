/*
 * Sends a composed shout through `useWrite` and decides how the composer ends. `send` yields the
 * new id, and `isBoosted` then picks between handing the shout to the boost sheet and closing with
 * a toast. Failures go to a toast of their own, which may lead to the profile editor.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { looseText } from "@/core/queries/recordFields"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { events, track } from "@/core/telemetry/track"
import { useToast } from "@/ui/ToastProvider"
import { getLocale, useText } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { type SentForm, useWrite } from "@/ui/useWrite"
import type { BoostedShout } from "../boost/boostedShout"
import type { ShoutOpening, ShoutRequest } from "./shoutDraft"
import { isShoutProfileGateError, shoutFailureMessage } from "./shoutFailure"

export type ShoutEndings = { onClose: () => void; onBoost: (shout: BoostedShout) => void }

/**
 * A reply of another shape falls back instead of throwing, so a post that went through is not
 * reported as failed.
 */
const PostedSchema = v.fallback(v.object({ id: looseText }), { id: "" })

/** A shout that can be passed on leads to the boost sheet; any other, or one whose composer has gone, to a toast. */
export function usePostShout(
  opening: ShoutOpening & ShoutEndings,
  { form, pct }: { form: SentForm; pct?: number },
) {
  const { kind, deedScene, onClose, onBoost } = opening
  const t = useText()
  const { show } = useToast()
  const isMounted = useIsMounted()
  // `done` and `onDoneHere` both ask this and have to agree: a boosted shout gets no toast, and
  // one that isn't boosted gets the toast with its link.
  const isBoosted = (id: string) => !!id && kind !== "campus" && isMounted()

  return useWrite({
    form,
    async send(request: ShoutRequest, { requestId }) {
      // The key covers the whole request as JSON, so changing one field makes a different key.
      const clientRequestId = requestId(["shout-compose", JSON.stringify(request)])
      return v.parse(PostedSchema, await postAction("/api/shouts", { ...request, clientRequestId })).id
    },
    refreshes: [ALL_SHOUTS, ALL_CURRENT_ACTIONS],
    onDone: () => deedScene && track(events.deedShoutSent, deedScene),
    done: (id) =>
      isBoosted(id)
        ? undefined
        : { text: t("tabs.chat.shout_submitted"), ms: 3_200, href: "/channel?seg=shouts&tab=mine" },
    onDoneHere: (id, { type, body, whenText }) =>
      isBoosted(id) ? onBoost({ id, type, body, whenText }) : onClose(),
    // Shown here, since this toast stays longer than the usual one and may lead somewhere.
    onFailed: (error) =>
      show(
        getLocale() === "zh" ? shoutFailureMessage(error, pct) : "Could not publish the call · try again",
        {
          ms: 4_200,
          href: isShoutProfileGateError(error) ? "/bio-edit" : undefined,
        },
      ),
    // Gives no text, because `onFailed` has already shown one.
    failed: () => undefined,
  })
}
