/*
 * Deletes a member's account on request and lets the progress be followed afterwards by receipt.
 * The records go within the request itself; what moves through the stages later is only the status
 * kept under the receipt. The member's tokens end with the account, so the status is read through
 * an open router, where the receipt alone finds it.
 */
import * as v from "valibot"
import type { AcceptedAccountDeletion } from "@/core/deletion/accountDeletion"
import { memberRouter, openRouter, readBody, readControlBody, refusal } from "../../http/context"
import { DELETION_STAGES, deletionStatus, deletions, newReceipt, removeMember } from "./deletions"

const ReceiptSchema = v.object({ receipt: v.string() })
const StageSchema = v.object({ stage: v.picklist(DELETION_STAGES) })

export const deletionEndpoints = memberRouter()

deletionEndpoints.delete("/api/me/delete", (c) => {
  const { community, member, features } = c.var
  const receipt = newReceipt()
  const status = deletionStatus("pending", community.clock.now())
  deletions(community).set(receipt, status)
  // The count includes the member itself, so it is at least 1.
  const tables = removeMember(community, member, features)
  return c.json({ requested: true, receipt, tables, ...status } satisfies AcceptedAccountDeletion, 202)
})

export const receiptEndpoints = openRouter()

receiptEndpoints.post("/api/me/delete/status", async (c) => {
  const { receipt } = await readBody(c, ReceiptSchema)
  const status = deletions(c.var.community).get(receipt)
  if (!status) throw refusal(404, "没有找到相关内容")
  return c.json(status)
})

export const deletionControls = openRouter()

/** Moves every account deletion so far to a stage. */
deletionControls.post("/deletions", async (c) => {
  const { community } = c.var
  const { stage } = await readControlBody(c, StageSchema)
  const byReceipt = deletions(community)
  // Setting a key the map already holds adds no entry, so the loop ends. The estimated completion
  // is counted anew from now.
  for (const receipt of byReceipt.keys()) byReceipt.set(receipt, deletionStatus(stage, community.clock.now()))
  return c.json({ ok: true, deletions: byReceipt.size })
})
