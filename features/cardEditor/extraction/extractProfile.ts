/*
 * Sends one material to the service and returns the fields found in it, or throws an error worded
 * for the member.
 */
import * as v from "valibot"
import { readJson } from "@/core/api/answerBody"
import { API_NETWORK, MemberLeftError, presentableServerText, WordedError } from "@/core/api/errors"
import { apiBase } from "@/core/api/origin"
import { sendingMs, type UnansweredError, withinTime } from "@/core/api/timedFetch"
import { type ExtractedFields, ExtractedFieldsSchema } from "@/core/extractedFields"
import { isRecord } from "@/core/json"
import { type HeldIdentity, session } from "@/core/session/session"
import type { Material } from "./material"

const TIME_LIMIT_MS = 60_000

/** Not through `api`: reading a file takes longer than that waits. One attempt, and a 401 signs nobody out. */
export async function extractProfile(material: Material, identity: HeldIdentity): Promise<ExtractedFields> {
  const token = await session.getToken()
  // The member may have changed while the token was awaited, and the material must not go out
  // under another's name.
  if (!identity.isCurrent()) throw new MemberLeftError()

  const body = JSON.stringify(material)
  // The time to send the body is added to the limit, so a large file doesn't use up the minute
  // meant for reading it. The answer is read inside too, so a body that stalls also runs out of
  // time.
  const { response, answer } = await withinTime(TIME_LIMIT_MS + sendingMs(body), async (signal) => {
    const response = await fetch(`${apiBase()}/api/profile-extract`, {
      method: "POST",
      headers: { "Content-Type": "application/json", ...(token && { Authorization: `Bearer ${token}` }) },
      body,
      signal,
    })
    return { response, answer: await readJson(response) }
  }).catch(({ timedOut }: UnansweredError) => {
    throw timedOut
      ? new WordedError("解析超时，文件可能太大")
      : new WordedError(API_NETWORK.message, API_NETWORK.english)
  })

  // An answer that is no object counts as one without fields, and ends in the error below.
  const { ok, fields, msg } = isRecord(answer) ? answer : {}
  if (response.ok && ok === true) return v.parse(ExtractedFieldsSchema, fields)
  // Also reached by a 200 without `ok: true`. Without a presentable message the status is shown,
  // as in "解析失败 (413)".
  throw new WordedError(presentableServerText(msg) ?? `解析失败 (${response.status})`)
}
