import { randomUUID } from "node:crypto"
import { readFileSync } from "node:fs"
import { join } from "node:path"
import * as v from "valibot"
import { defineState } from "../../community"
import { type MemberContext, memberRouter, openRouter, readBody, refusal } from "../../http/context"
import { madeUpMembers } from "../../members"

type Photo = { fileName: string; jpeg: Buffer }

const ADDRESS = "/api/avatars/"

const MADE_UP_PHOTOS = madeUpMembers(0)
  .filter(({ avatarUrl }) => avatarUrl.startsWith(ADDRESS))
  .map(({ id, avatarUrl }): [string, Photo] => {
    const fileName = avatarUrl.slice(ADDRESS.length)
    return [id, { fileName, jpeg: readFileSync(join(__dirname, "photos", fileName)) }]
  })

/** By member id. */
export const photos = defineState(() => new Map(MADE_UP_PHOTOS))

const JPEG_START = Buffer.from([0xff, 0xd8, 0xff])
const MOST_PHOTO_CHARACTERS = 2_000_000
/** None, a colour, an emoji or a wolf; never an address, which would make other members' apps fetch it. */
const PRESET = /^(|#[\da-f]{6}|em:\S{1,8}|wolf:[a-z-]{1,40})$/

const expectedAvatarUrl = v.nullable(v.string())
const PresetSchema = v.object({ avatarUrl: v.pipe(v.string(), v.regex(PRESET)), expectedAvatarUrl })
const PhotoSchema = v.object({
  imageBase64: v.pipe(v.string(), v.maxLength(MOST_PHOTO_CHARACTERS)),
  mime: v.string(),
  expectedAvatarUrl,
})

/** Deletes the former photo, if there was one. */
function replaceAvatar(c: MemberContext, expected: string | null, avatarUrl: string, photo?: Photo) {
  const { member, community } = c.var
  if ((expected ?? "").replace(new URL(c.req.url).origin, "") !== member.avatarUrl)
    throw refusal(409, "头像刚在别处改过，请再试一次")
  if (photo) photos(community).set(member.id, photo)
  else photos(community).delete(member.id)
  member.avatarUrl = avatarUrl
  return c.json({ ok: true, avatarUrl })
}

export const avatarEndpoints = memberRouter()

avatarEndpoints.patch("/api/me/avatar", async (c) => {
  const body = await readBody(c, PresetSchema)
  return replaceAvatar(c, body.expectedAvatarUrl, body.avatarUrl)
})

avatarEndpoints.post("/api/me/avatar", async (c) => {
  const body = await readBody(c, PhotoSchema)
  const jpeg = Buffer.from(body.imageBase64, "base64")
  if (body.mime !== "image/jpeg" || !jpeg.subarray(0, JPEG_START.length).equals(JPEG_START))
    throw refusal(400, "头像只能是 JPEG 图片")
  const fileName = `${randomUUID()}.jpg`
  return replaceAvatar(c, body.expectedAvatarUrl, `${ADDRESS}${fileName}`, { fileName, jpeg })
})

avatarEndpoints.delete("/api/me/avatar", async (c) => {
  const body = await readBody(c, v.object({ expectedAvatarUrl }))
  return replaceAvatar(c, body.expectedAvatarUrl, "")
})

/** An image view sends no token; the file's name can't be guessed instead. */
export const photoEndpoints = openRouter()

photoEndpoints.get("/api/avatars/:fileName", (c) => {
  const photo = [...photos(c.var.community).values()].find(
    ({ fileName }) => fileName === c.req.param("fileName"),
  )
  if (!photo) throw refusal(404, "这张照片已经撤回")
  // Asked for each time, since the photo may be gone; sent once, since a new one has a new name.
  const headers = { "Cache-Control": "no-cache", ETag: `"${photo.fileName}"` }
  if (c.req.header("If-None-Match") === headers.ETag) return c.body(null, 304, headers)
  return c.body(new Uint8Array(photo.jpeg), 200, { ...headers, "Content-Type": "image/jpeg" })
})
