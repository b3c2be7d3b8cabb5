/*
 * Gathers the album's five queries in one object, so that each shelf can be handed its own result
 * and deal with its own loading, failure and retry.
 */
import { useQuery } from "@tanstack/react-query"
import { expeditionArchiveQuery } from "@/core/queries/expeditionArchive"
import { ownPortraitQuery } from "@/core/queries/me"
import { probeArchiveQuery } from "@/core/queries/probeArchive"
import { spectrumArchiveQuery } from "@/core/queries/spectrumArchive"
import { stanceSpectrumQuery } from "@/core/queries/stanceSpectrum"
import { useAuth } from "@/core/session/InviteAuthProvider"

/**
 * Within half a minute, opening the album again shows the cached answers without asking anew.
 */
export const ALBUM_FRESH_MS = 30_000

/** The album's reads, each of which fails alone. For a visitor none is made, and the shelves stand empty. */
export function useAlbumRecords() {
  const { isSignedIn, user } = useAuth()
  // Spread after the query's own options, so these two settings win over the same ones there.
  const reading = { enabled: isSignedIn, staleTime: ALBUM_FRESH_MS }
  return {
    portrait: useQuery(ownPortraitQuery(user?.id)),
    stances: useQuery({ ...stanceSpectrumQuery(), ...reading }),
    posters: useQuery({ ...spectrumArchiveQuery(), ...reading }),
    probes: useQuery({ ...probeArchiveQuery(), ...reading }),
    expeditions: useQuery(expeditionArchiveQuery(user?.id)),
  }
}

/**
 * Taken from the hook, so a shelf's props follow the queries' data types by themselves.
 */
export type AlbumRecords = ReturnType<typeof useAlbumRecords>
