/*
 * Reads card fields out of text that a member hands in. Plain text and slides go through the same
 * search; images, PDFs and web addresses are refused with a hint. Nothing is saved here: the found
 * fields are only sent back.
 */
import * as v from "valibot"
import { EXTRACTION_SOURCES } from "@/core/extractedFields"
import { memberRouter, readBody, refusal } from "../../http/context"
import { findFields } from "./findFields"

const MaterialSchema = v.object({ source: v.picklist(EXTRACTION_SOURCES), data: v.string() })

const UNREADABLE = {
  image: "这份本地服务读不了图片 · 请粘一段文字或传 PPT",
  pdf: "这份本地服务读不了 PDF · 请粘一段文字或传 PPT",
  url: "这份本地服务读不了网址 · 请粘一段文字或传 PPT",
}

export const extractEndpoints = memberRouter()

extractEndpoints.post("/api/profile-extract", async (c) => {
  const { source, data } = await readBody(c, MaterialSchema)
  if (source !== "text" && source !== "ppt") throw refusal(422, UNREADABLE[source])
  const fields = findFields(data)
  // Finding nothing is an error to the caller, never an empty success.
  if (Object.keys(fields).length === 0) throw refusal(422, "没从这段话里读到资料 · 写上姓名、公司或方向试试")
  return c.json({ ok: true, fields })
})
