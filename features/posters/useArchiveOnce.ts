import { useQueryClient } from "@tanstack/react-query"
import { useRef } from "react"
import { archivePoster, type ReportToArchive, spectrumArchiveQuery } from "@/core/queries/spectrumArchive"
import { refreshAll } from "@/ui/useWrite"

/**
 * Hangs a report's poster in the card album, and again only once `shown`, all that the poster is made of, has changed.
 * It goes along with a save or share, which a failure here must not disturb.
 */
export function useArchiveOnce(shown: unknown): (card: ReportToArchive) => void {
  const cache = useQueryClient()
  const archived = useRef<string>(undefined)
  return (card) => {
    const scope = JSON.stringify(shown)
    if (archived.current === scope) return
    archived.current = scope
    archivePoster(card)
      .then(() => refreshAll(cache, [spectrumArchiveQuery()]))
      .catch(() => {})
  }
}
