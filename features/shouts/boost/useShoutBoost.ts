/*
 * Joins a shout to its poster, its invite link and the ways to pass it on, and reports how each
 * attempt ends. The invite comes first: until it has a link, the poster is given nothing to draw.
 * The poster's actions report through onBegin and onEnd, while copyLink builds the share text and
 * reports for itself. One moment, taken on the first render, serves the poster, its name and the
 * copied text.
 */
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { type PosterEnding, usePosterActions } from "@/features/posters/usePosterActions"
import { usePosterInvite } from "@/features/posters/usePosterInvite"
import { shareRelayLink } from "@/shell/links/shareLinks"
import { shoutShareText } from "@/shell/links/shareTexts"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { whenSaid } from "@/ui/whenSaid"
import { shoutCardLabel } from "../record/shoutCard"
import { type BoostedShout, shoutPosterTitle } from "./boostedShout"
import { BOOST_TEXTS } from "./boostTexts"
import { shoutPosterScene } from "./shoutPosterScene"

/**
 * An ending that is not listed here sends no outcome, so an attempt can stay without one. Saved
 * and downloaded count as the same outcome.
 */
const COUNTED_ENDINGS: Partial<Record<PosterEnding, string>> = {
  saved: "saved",
  downloaded: "saved",
  shared: "shared",
  copied: "copied",
}

/** The shout's poster and its three ways out: share, save, and the text with the link. */
export function useShoutBoost(shout: BoostedShout) {
  const [language] = useLocale()
  const { shareTitle, toasts } = useOwnTexts(BOOST_TEXTS)
  const copyToClipboard = useCopyToClipboard()
  // Date.now is passed without being called, so React calls it for the first render only. A new
  // time on each render would change the poster's name every time.
  const [now] = useState(Date.now)
  const report = (properties: Record<string, string>) =>
    track(events.shoutBoostShare, { shoutType: shout.type, ...properties })

  // The code alone: the public page of a shout never names who passed it on.
  const invite = usePosterInvite({ link: ({ code }) => shareRelayLink("shout", shout.id, { code }) })
  const { link } = invite
  // The name holds the fixed time, so it differs from one mount to the next; the download name is
  // made for people. An id starting a1b2c3d4 gives "siltpath-shout-a1b2c3d4-" plus the time, and a
  // file ending in "-A1B2C3".
  const poster = usePoster({
    draw: link ? (target) => shoutPosterScene({ shout, link, language, now }, target) : undefined,
    name: `siltpath-shout-${shout.id.slice(0, 8)}-${now}`,
    downloadName: `${shoutPosterTitle(shout, language)}-${shout.id.slice(0, 6).toUpperCase()}`,
  })

  // Used twice below: for a failed copy, and for the failure of any action other than save.
  const shareFailed = { text: toasts.shareFailed, ms: 2_600 }
  const actions = usePosterActions(poster, {
    shareTitle,
    copiesWhenShareFails: false,
    toasts: (action) => ({
      notReady: { text: toasts.notReady, ms: 2_200 },
      refused: toasts.refused,
      saved: { text: toasts.saved, ms: 2_800 },
      copied: { text: toasts.posterCopied, ms: 2_800 },
      copyFailed: shareFailed,
      failed: action === "save" ? { text: toasts.saveFailed, ms: 2_400 } : shareFailed,
    }),
    onBegin: (action) => report({ outcome: "attempted", kind: "poster", action }),
    // The ending does not say which action led to it, so only the attempt's report names the
    // action.
    onEnd: (ending) => {
      const outcome = COUNTED_ENDINGS[ending]
      if (outcome) report({ outcome, kind: "poster" })
    },
  })

  const [isLinkShown, setIsLinkShown] = useState(false)
  const copyLink = async () => {
    report({ outcome: "attempted", kind: "link", action: "copy" })
    // A shout without words for its time passes an empty string, and one without a creation date,
    // or with an empty one, is dated by the fixed moment.
    const text = shoutShareText(
      {
        ...shout,
        typeLabel: shoutCardLabel({ type: shout.type }, language),
        whenText: whenSaid(
          shout.whenText ?? "",
          shout.createdAt || new Date(now).toISOString(),
          language,
          now,
        ),
      },
      { code: invite.sender?.code, locale: language },
    )
    const isCopied = await copyToClipboard(text, {
      copied: { text: toasts.linkCopied, ms: 3_000 },
      notCopied: { text: toasts.linkFailed, ms: 2_600 },
    })
    report({ outcome: isCopied ? "copied" : "failed", kind: "link" })
    // A failed copy shows the link so that it can be taken by hand, and a later success hides it
    // again.
    setIsLinkShown(!isCopied)
  }

  return { invite, poster, actions, copyLink, uncopiedLink: isLinkShown ? link : undefined }
}
