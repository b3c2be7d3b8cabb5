/*
 * Turns a poster's picture source into a loading, ready or error state. A published background is
 * loaded in an effect, and its outcome is stored with the digest and retry generation that it
 * belongs to. Rendering shows that outcome only while both still match.
 */
import { useEffect, useState } from "react"
import {
  isProfilePosterContentSource,
  type PosterImageSource,
  type PosterPicture,
} from "../profilePosterSource"
import { publishedBackgrounds } from "./publishedBackgrounds"

export type ProfilePosterSourceState<Source = PosterPicture> =
  | { status: "loading"; source?: undefined }
  | { status: "ready"; source: Source | PosterPicture }
  | { status: "error"; source?: undefined; error: Error }

type Outcome = { digest: string; retryGeneration: number; state: ProfilePosterSourceState }

const LOADING: ProfilePosterSourceState = { status: "loading" }

/** Fetches a published background; any other picture is ready as it is. Raising `retryGeneration` tries again. */
export function useProfilePosterSource<Source extends PosterImageSource>(
  source: Source,
  retryGeneration = 0,
): ProfilePosterSourceState<Source> {
  const [outcome, setOutcome] = useState<Outcome>()

  useEffect(() => {
    if (!isProfilePosterContentSource(source)) return
    // The cleanup clears this, so a load that ends after the source changed or the component went
    // away sets no state.
    let isCurrent = true
    const settle = (state: ProfilePosterSourceState) => {
      if (isCurrent) setOutcome({ digest: source.profilePosterContent.sha256, retryGeneration, state })
    }
    publishedBackgrounds.load(source).then(
      (picture) => settle({ status: "ready", source: picture }),
      (error) =>
        settle({
          status: "error",
          error: error instanceof Error ? error : new Error("profile_poster_unavailable"),
        }),
    )
    return () => {
      isCurrent = false
    }
  }, [source, retryGeneration])

  if (!isProfilePosterContentSource(source)) return { status: "ready", source }
  // Compared while rendering, so a new digest or a raised generation shows loading at once, before
  // the effect has run. A new source object with the same digest keeps its settled state while it
  // loads again.
  const isSettled =
    outcome?.digest === source.profilePosterContent.sha256 && outcome.retryGeneration === retryGeneration
  return isSettled ? outcome.state : LOADING
}
