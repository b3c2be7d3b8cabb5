/*
 * Tests the cache of poster backgrounds against an in-memory phone. `phoneWith` scripts each
 * download and exposes the disk, so the tests can check the returned picture, the number of
 * downloads and the files left behind. Fake timers carry a stalled download past its time limit
 * without real waiting.
 */
import { createHash } from "node:crypto"
import type { DocumentFiles } from "@/platform/types"
import { profilePosterAssetPath, profilePosterNativeSource } from "../profilePosterSource"
import { createProfilePosterCache } from "./profilePosterCache"

const PICTURE = "the published picture"
/**
 * Equal in length to `PICTURE`, so a check of size alone would accept it.
 */
const SAME_SIZE = "THE PUBLISHED PICTURE"

const sha256Of = (content = "") => createHash("sha256").update(content).digest("hex")
const entry = { file: "dim-social-template.png", sha256: sha256Of(PICTURE), bytes: PICTURE.length }
const source = profilePosterNativeSource(entry)
const TARGET = profilePosterAssetPath(entry.sha256)

/** What an origin does with a download: send a file, refuse with a status, or begin and never end. */
type Reply = string | number | { stalls: true }

/**
 * `kept` is what already lies at the target path before the first call; without it the disk starts
 * empty.
 */
function phoneWith(replies: Reply[], kept?: string) {
  const disk = new Map(kept === undefined ? [] : [[TARGET, kept]])
  const downloads: AbortSignal[] = []
  const files: DocumentFiles = {
    uriOf: (path) => `file:///documents/${path}`,
    makeFolder: async () => {},
    sizeOf: async (path) => disk.get(path)?.length,
    sha256Of: async (path) => sha256Of(disk.get(path)),
    download: async (_url, path, { signal }) => {
      // `push` returns the new length, so the first download reads reply 0, the second reply 1. A
      // download beyond the script finds no reply and stalls.
      const reply = replies[downloads.push(signal) - 1]
      if (typeof reply === "number") return reply
      // A stall leaves the first seven characters on disk, as a broken transfer would, and its
      // promise ignores the abort signal. The cache has to give up and clean up by itself.
      disk.set(path, typeof reply === "string" ? reply : "the pub")
      return typeof reply === "string" ? 200 : new Promise(() => {})
    },
    move: async (from, to) => void disk.set(to, disk.get(from) ?? "").delete(from),
    remove: async (path) => void disk.delete(path),
  }
  return { ensure: createProfilePosterCache(files), downloads, onDisk: () => Object.fromEntries(disk) }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each<[string, Reply[], string | undefined]>([
  ["a checked file is there", [], PICTURE],
  ["the kept file is cut short", [PICTURE], "the pub"],
  ["the kept file has the right size and another digest", [PICTURE], SAME_SIZE],
  ["the first origin sends another picture", [SAME_SIZE, PICTURE], undefined],
  ["the first origin stalls", [{ stalls: true }, PICTURE], undefined],
])("only the published picture stays on the phone when %s", async (_, replies, kept) => {
  const { ensure, downloads, onDisk } = phoneWith(replies, kept)
  // Not awaited yet: a stalled origin ends only once the clock is moved on the next line.
  const picture = ensure(source)
  await jest.advanceTimersByTimeAsync(25_000)

  expect(await picture).toEqual({ uri: `file:///documents/${TARGET}`, width: 688, height: 1096 })
  // Each scripted reply must be used exactly once, so an already checked file means no download at
  // all.
  expect(downloads).toHaveLength(replies.length)
  expect(onDisk()).toEqual({ [TARGET]: PICTURE })
})

test("a failure names each origin's reason and leaves nothing; then two callers share one new download", async () => {
  const { ensure, downloads, onDisk } = phoneWith([{ stalls: true }, 404, PICTURE])
  // The handler is attached before the clock moves, so the rejection is never left unhandled.
  const failure = ensure(source).catch((error: Error) => error.message)
  await jest.advanceTimersByTimeAsync(25_000)
  expect(await failure).toBe(
    "profile_poster_unavailable:profile_poster_download_timeout,profile_poster_http_404",
  )
  expect(downloads[0]?.aborted).toBe(true)
  expect(onDisk()).toEqual({})

  await Promise.all([ensure(source), ensure(source)])
  await ensure(source)
  // Two downloads belong to the failed attempt and one to the retry; the call after the shared
  // pair adds none.
  expect(downloads).toHaveLength(3)
})
