import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { assertDone, deleteAction, patchAction } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { ApiError, presentableServerText, WordedError } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { isRecord } from "@/core/json"
import { pause } from "@/core/pause"
import { meQuery } from "@/core/queries/me"
import type { HeldIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { imageCodec } from "@/platform/imageCodec"
import { photoLibrary } from "@/platform/photoLibrary"
import { isPicture } from "@/ui/avatarValue"
import { useToast } from "@/ui/ToastProvider"
import { ownTexts, useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { firstThatFits } from "../parts/firstThatFits"
import { withReason } from "../parts/withReason"
import { CENTERED, CROP_ZOOM, cropSquare, type Placement } from "./cropGeometry"

const TEXTS = {
  noPermission: ["需要相册权限", "Photo library permission is required"],
  unreadable: ["图片处理失败 · 换一张", "Could not process that photo · choose another"],
  uploaded: ["真实头像已更新", "Photo updated"],
  uploadFailed: ["上传失败", "Upload failed"],
  cancelled: ["已取消 · 照片没有上传", "Cancelled · the photo was not uploaded"],
  cancelledOnItsWay: [
    "已取消 · 照片如果已经送到，会自动撤回",
    "Cancelled · if the photo has arrived already, it will be taken back",
  ],
  cancelledLate: ["取消晚了一步 · 真实头像已更新", "Too late to cancel · photo updated"],
  removed: ["照片已撤回，旧文件已删除", "Photo removed and old file deleted"],
  removalFailed: ["撤回失败", "Removal failed"],
  later: ["稍后再试", "try again later"],
} as const

const PATH = "/api/me/avatar"
const UNKNOWN_SIDE = 640
const MOST_CHARACTERS = 200_000
/** The pauses between the looks for a cancelled photo: the service may still be storing one that it has whole. */
const LOOK_PAUSES_MS = [1_000, 1_000, 2_000, 2_000, 2_000, 2_000, 5_000, 5_000, 10_000]
const LADDER = [
  { side: 640, quality: 0.85 },
  { side: 640, quality: 0.78 },
  { side: 600, quality: 0.74 },
  { side: 560, quality: 0.7 },
  { side: 512, quality: 0.64 },
]

export const trackPhoto = (
  step: "open" | "pick" | "upload" | "remove",
  outcome: "attempt" | "success" | "failed",
) => void track(events.avatarMediaAction, { step, outcome })

async function pickPicture(): Promise<Placement | undefined> {
  trackPhoto("pick", "attempt")
  const picked = await photoLibrary.pickPhoto()
  if (picked.outcome === "refused") throw new WordedError(ownTexts(TEXTS).noPermission)
  if (picked.outcome === "cancelled") return undefined
  const { uri, width = UNKNOWN_SIDE, height = UNKNOWN_SIDE } = picked
  // No picture, whatever its name says.
  if (width <= 0 || height <= 0) throw new WordedError(ownTexts(TEXTS).unreadable)
  return { uri, width, height, zoom: CROP_ZOOM.least, offset: CENTERED }
}

type Upload = {
  picture: Placement
  expectedAvatarUrl: string | null
  identity: HeldIdentity
  /** Aborted once the member no longer wants the photo to go public. */
  signal: AbortSignal
}

/** The member's avatar after an upload, and what to say of it. */
type Outcome = { avatarUrl: string; text: "uploaded" | "removed" | "cancelledLate" }

/** The photo that has gone public last, whichever opening of the dialog has sent it, and how many are on their way. */
let lastUploaded: string | undefined
let uploadsUnderWay = 0

async function postPicture(
  imageBase64: string,
  { expectedAvatarUrl, identity, signal }: Upload,
  cache: QueryClient,
): Promise<string> {
  const body = JSON.stringify({ imageBase64, mime: "image/jpeg", expectedAvatarUrl })

  async function post(): Promise<string> {
    const answer = assertDone(await api(PATH, { method: "POST", body, identity, signal }))
    const { avatarUrl, msg } = isRecord(answer) ? answer : {}
    if (typeof avatarUrl !== "string" || !avatarUrl) throw new WordedError(presentableServerText(msg))
    return avatarUrl
  }

  /** Told of a failure, the member would leave it at that, while others see the photo. */
  async function findPublic(): Promise<string | undefined> {
    if (signal.aborted) return undefined
    const { avatarUrl } = await cache.fetchQuery({ ...meQuery(), staleTime: 0, retry: false })
    const isNew = avatarUrl !== (expectedAvatarUrl ?? "") && avatarUrl !== lastUploaded
    return isNew && isPicture(avatarUrl) ? avatarUrl : undefined
  }

  uploadsUnderWay += 1
  try {
    return await sendOrFind(post, findPublic)
  } finally {
    uploadsUnderWay -= 1
  }
}

/**
 * Looks whether a cancelled photo has gone public all the same, and takes it back. Nothing comes of one that never
 * arrived, or whose place another avatar has taken: the service refuses a photo over any but the former.
 */
async function takeBack(
  { expectedAvatarUrl, identity }: Upload,
  cache: QueryClient,
): Promise<Outcome | undefined> {
  const former = expectedAvatarUrl ?? ""
  let late: Outcome | undefined
  for (const ms of LOOK_PAUSES_MS) {
    await pause(ms)
    if (!identity.isCurrent()) return undefined
    if (uploadsUnderWay > 0) continue
    const me = await cache.fetchQuery({ ...meQuery(), staleTime: 0, retry: false }).catch(() => undefined)
    if (!me) continue
    // Taken back, though the answer was lost.
    if (late && me.avatarUrl !== late.avatarUrl) return { avatarUrl: me.avatarUrl, text: "removed" }
    if (me.avatarUrl === former) continue
    if (me.avatarUrl === lastUploaded || !isPicture(me.avatarUrl)) return undefined
    // The file of a former photo is gone.
    const avatarUrl = isPicture(former) ? "" : former
    const change = { expectedAvatarUrl: me.avatarUrl }
    const isBack = await (avatarUrl
      ? patchAction(PATH, { ...change, avatarUrl }, identity)
      : deleteAction(PATH, change, identity)
    ).then(
      () => true,
      () => false,
    )
    if (isBack) return { avatarUrl, text: "removed" }
    late = { avatarUrl: me.avatarUrl, text: "cancelledLate" }
  }
  return late
}

/** Answers what has become of the member's avatar, or nothing for a photo that was cancelled on its way. */
async function uploadPicture(
  upload: Upload,
  cache: QueryClient,
  tell: (text: string) => void,
): Promise<Outcome | undefined> {
  const { picture, identity, signal } = upload
  trackPhoto("upload", "attempt")
  const t = ownTexts(TEXTS)
  const imageBase64 = await firstThatFits(LADDER, MOST_CHARACTERS, ({ side, quality }) =>
    imageCodec.toJpeg(picture.uri, { width: side }, quality, cropSquare(picture)),
  )
  if (signal.aborted) throw new WordedError(t.cancelled)
  if (!imageBase64) throw new WordedError(t.unreadable)
  try {
    const avatarUrl = await postPicture(imageBase64, upload, cache)
    if (!signal.aborted) {
      lastUploaded = avatarUrl
      return { avatarUrl, text: "uploaded" }
    }
  } catch (error) {
    if (!signal.aborted || !identity.isCurrent()) throw error
  }
  tell(t.cancelledOnItsWay)
  return takeBack(upload, cache)
}

export type PhotoDialogProps = {
  /** As the service holds it; empty for none. */
  currentAvatarUrl: string
  onClose: () => void
  /** With the member's avatar after an upload or a removal, also when the dialog was closed too late to stop it. */
  onUploaded: (avatarUrl: string) => void
}

export function usePhotoWrites(
  { currentAvatarUrl, onClose, onUploaded }: PhotoDialogProps,
  onPicked: (picture: Placement) => void,
) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const { show } = useToast()
  const expectedAvatarUrl = currentAvatarUrl || null
  const uploading = useRef<AbortController>(undefined)
  useEffect(() => () => uploading.current?.abort(), [])
  // After a refusal over an avatar that was changed elsewhere, the next try names the one that the service holds.
  const ending = { refreshes: [meQuery()], refreshesOnFailure: true, onDoneHere: () => onClose() }

  const pick = useWrite({
    send: pickPicture,
    failed: t.unreadable,
    onFailed: () => trackPhoto("pick", "failed"),
    onDoneHere: (picture) => picture && onPicked(picture),
  })

  const upload = useWrite({
    send(picture: Placement, { identity }) {
      uploading.current = new AbortController()
      const { signal } = uploading.current
      return uploadPicture({ picture, expectedAvatarUrl, identity, signal }, cache, show)
    },
    done: (outcome) => outcome && t[outcome.text],
    failed: (error) =>
      error instanceof ApiError ? withReason(t.uploadFailed, error, 30) : failureText(error, t.uploadFailed),
    onDone(outcome) {
      trackPhoto("upload", outcome && outcome.text !== "removed" ? "success" : "failed")
      if (outcome) onUploaded(outcome.avatarUrl)
    },
    onFailed: () => trackPhoto("upload", "failed"),
    ...ending,
  })

  const remove = useWrite({
    send() {
      trackPhoto("remove", "attempt")
      return deleteAction(PATH, { expectedAvatarUrl })
    },
    done: t.removed,
    failed: (error) => withReason(t.removalFailed, error, 36, t.later),
    onDone() {
      trackPhoto("remove", "success")
      onUploaded("")
    },
    onFailed: () => trackPhoto("remove", "failed"),
    ...ending,
  })

  return { pick, upload, remove }
}
