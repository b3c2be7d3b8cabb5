import { useRef } from "react"
import { archivePoster, spectrumArchiveQuery } from "@/core/queries/spectrumArchive"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { events, track } from "@/core/telemetry/track"
import { imageDelivery } from "@/platform/imageDelivery"
import { textsIn } from "@/ui/texts/pairs"
import { useWrite } from "@/ui/useWrite"
import type { Poster } from "../usePoster"
import { POSTER_TOASTS, usePosterActions } from "../usePosterActions"
import type { ResultPosterContent } from "./resultParams"
import { RESULT_SURFACE } from "./useResultPoster"

/** Save, copy and share. A member's first of them also hangs a stance poster in the card album. */
export function useResultActions(result: ResultPosterContent, poster: Poster) {
  const { isSignedIn } = useAuth()
  const isArchived = useRef(false)
  // The member asked for the picture, not for the album: a failure here is not worth a word, nor a second try.
  const archive = useWrite({
    send: archivePoster,
    refreshes: [spectrumArchiveQuery()],
    failed: () => undefined,
  })

  function archiveSpectrumOnce() {
    if (result.variant !== "spectrum" || !isSignedIn || isArchived.current) return
    isArchived.current = true
    archive.run(result.forArchive)
  }

  return usePosterActions(poster, {
    shareTitle:
      result.variant === "spectrum" ? `分享${result.model.title}` : `分享「${result.texts.title}型」人格海报`,
    toasts: textsIn(POSTER_TOASTS, "zh"),
    onAttempt: (action) =>
      track(events.posterExportAttempt, {
        surface: RESULT_SURFACE,
        action: action === "copy" ? "copy-image" : action,
      }),
    onImage: (action) => {
      const facts = { dim: result.dim ?? "unknown", anon: !isSignedIn }
      const surface = imageDelivery.savesTo === "photos" ? "native" : "web"
      if (action === "save") track(events.personaPosterSave, { ...facts, surface })
      if (action === "share") track(events.personaShareClick, facts)
      archiveSpectrumOnce()
    },
  })
}
