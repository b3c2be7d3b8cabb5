import type { PosterPicture, PosterTemplateEntry, ProfilePosterContentSource } from "../profilePosterSource"

/** How a build gets at the published backgrounds. */
export type PublishedBackgrounds = {
  sourceOf(entry: PosterTemplateEntry): ProfilePosterContentSource
  /** Answers once the picture can be drawn. After a failure the next call fetches again. */
  load(source: ProfilePosterContentSource): Promise<PosterPicture>
}
