// The phone keeps each background that it has fetched, named by its digest, and uses none that it hasn't checked.
import { documentFiles } from "@/platform/documentFiles"
import { randomness } from "@/platform/randomness"
import type { DocumentFiles } from "@/platform/types"
import {
  POSTER_DOWNLOAD_TIMEOUT_MS,
  type PosterPicture,
  type PosterTemplateEntry,
  PROFILE_POSTER_ASSET_ROUTE,
  type ProfilePosterContentSource,
  profilePosterAssetPath,
} from "../profilePosterSource"

type Content = ProfilePosterContentSource["profilePosterContent"]

export function createProfilePosterCache(files: DocumentFiles) {
  /** By digest: the files that are checked, or on their way. A failure leaves, so that the next call starts anew. */
  const known = new Map<string, Promise<string>>()

  /** The size comes first: a file of another size is never read. */
  const matches = async (path: string, { bytes, sha256 }: PosterTemplateEntry) =>
    (await files.sizeOf(path)) === bytes && (await files.sha256Of(path)) === sha256

  const discard = (path: string) => files.remove(path).catch(() => {})

  async function download(url: string, path: string): Promise<void> {
    const cancel = new AbortController()
    let timer: ReturnType<typeof setTimeout> | undefined
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(() => {
        reject(new Error("profile_poster_download_timeout"))
        cancel.abort()
      }, POSTER_DOWNLOAD_TIMEOUT_MS)
    })
    try {
      const options = { headers: { Accept: "image/png" }, signal: cancel.signal }
      const status = await Promise.race([timeout, files.download(url, path, options)])
      if (status !== 200) throw new Error(`profile_poster_http_${status ?? "cancelled"}`)
    } finally {
      clearTimeout(timer)
    }
  }

  async function fetchInto(target: string, url: string, content: Content): Promise<void> {
    const temporary = `${PROFILE_POSTER_ASSET_ROUTE}/.${content.sha256}.${randomness.randomUUID()}.download`
    try {
      await download(url, temporary)
      if (!(await matches(temporary, content))) throw new Error("profile_poster_hash_mismatch")
      await files.move(temporary, target)
    } catch (error) {
      await discard(temporary)
      throw error
    }
  }

  async function checkOrDownload(content: Content): Promise<string> {
    const target = profilePosterAssetPath(content.sha256)
    const uri = files.uriOf(target)
    if (!uri) throw new Error("profile_poster_document_directory_unavailable")
    await files.makeFolder(PROFILE_POSTER_ASSET_ROUTE)
    if (await matches(target, content)) return uri
    await discard(target)

    const failures: string[] = []
    for (const url of content.urls) {
      try {
        await fetchInto(target, url, content)
        return uri
      } catch (error) {
        failures.push((error instanceof Error && error.message) || "profile_poster_download_failed")
      }
    }
    throw new Error(`profile_poster_unavailable:${failures.join(",")}`)
  }

  return async ({ profilePosterContent: content }: ProfilePosterContentSource): Promise<PosterPicture> => {
    const { sha256, width, height } = content
    let file = known.get(sha256)
    if (!file) {
      file = checkOrDownload(content)
      known.set(sha256, file)
      file.catch(() => known.delete(sha256))
    }
    return { uri: await file, width, height }
  }
}

/** The checked file of a background. Callers that ask at the same time share one download. */
export const ensureProfilePosterCached = createProfilePosterCache(documentFiles)
