/*
 * Deletes the member's account, reports how a deletion stands and exports the member's data. A
 * deletion removes the member at once and leaves a status in `community.deletions`; the receipt in
 * the answer is the key with which the status route finds it again.
 */
import * as v from "valibot"
import { endpoints, readBody, refusal } from "../context"
import { conversationsOf } from "../conversations"
import { deletionAt, newReceipt, removeMember } from "../deletions"
import { invitationsOf } from "../invitations"

const ReceiptSchema = v.object({ receipt: v.string() })

export const deletion = endpoints()

deletion.delete("/api/me/delete", (c) => {
  const { community, member } = c.var
  const receipt = newReceipt()
  const status = deletionAt("pending")
  community.deletions.set(receipt, status)
  const tables = removeMember(community, member.id)
  return c.json({ requested: true, receipt, tables, ...status }, 202)
})

deletion.post("/api/me/delete/status", async (c) => {
  const { receipt } = await readBody(c, ReceiptSchema)
  const status = c.var.community.deletions.get(receipt)
  if (!status) throw refusal(404, "没有找到相关内容")
  return c.json(status)
})

deletion.get("/api/me/export", (c) => {
  const { community, member } = c.var
  // The values used for signing in are taken out, and the rest is exported whole. A new field of a
  // member is therefore exported too, unless it is named here.
  const { password: _password, last4: _last4, ...profile } = member
  const invitations = invitationsOf(community.invitations, member.id)
  // Whole conversations are exported, with the messages of both sides.
  const messages = conversationsOf(community.conversations, member.id).flatMap((one) => one.messages)
  return c.json({ exportedAt: new Date().toISOString(), profile, invitations, messages })
})
