/*
 * Carries out the presses of the stance section: each function records its event first, then opens
 * the chat or a poster page.
 */
import type { SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import type { StanceSpectrum } from "@/core/queries/stanceSpectrum"
import { events, track } from "@/core/telemetry/track"
import { archivedStancePosterPage, stancePosterPage } from "@/features/posters/stancePosterPage"
import { openChat, openPage } from "@/ui/navigation"

/** The chat's home offers the day's stance question. */
export function openStanceQuestions() {
  track(events.cardAlbumStanceStart)
  openChat({ focus: "stance" })
}

export function openStancePoster(spectrum: StanceSpectrum | undefined) {
  // Without answers neither the event nor the page happens, so callers may pass a spectrum that
  // has not loaded.
  if (!spectrum || spectrum.answered <= 0) return
  track(events.cardAlbumStanceOpen, { answered: spectrum.answered, rareCount: spectrum.rareCount })
  openPage(stancePosterPage(spectrum))
}

export function openArchivedSpectrumPoster(card: SpectrumArchiveCard) {
  track(events.cardAlbumSpectrumPosterOpen, { id: card.id })
  openPage(archivedStancePosterPage(card))
}
