/*
 * Lets members mark deeds they want to try, by fitting deeds into the general commitments: the
 * endpoints, the storage of marks and their keys come from there. Marks know a deed by its item
 * id, a prefix followed by the deed id, while the app and the catalogue use the bare deed id, so
 * the code here converts between the two. A mark shows up among the member's open actions until it
 * is dropped.
 */
import { DEED_BY_ID } from "@/core/deeds/catalogue"
import { DEED_COMMITMENTS_LIMIT, type DeedCommitment, deedCommitmentInput } from "@/core/deeds/deedCommitment"
import { DEED_ITEM_PREFIX, deedIdFromItemId, deedItemIdFromDeedId } from "@/core/deeds/deedItemId"
import { deedScenePath } from "@/core/deeds/deedScene"
import type { Community } from "../../community"
import type { OpenAction } from "../../featureHooks"
import { refusal } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { commitmentEndpoints } from "../commitments/commitmentEndpoints"
import { keepMark, type Mark, type MarkableItem, markKey, marks, marksOf } from "../commitments/marks"

/**
 * Turns an id from outside into a catalogue entry or a 404. The sample marks pass through it as
 * well, so a deed id that the catalogue lacks stops the scene from being built.
 */
export function requireDeed(deedId: string) {
  const deed = DEED_BY_ID.get(deedId)
  if (!deed) throw refusal(404, "没有找到这件事")
  return deed
}

/** A deed has no date, so its mark stands until the member takes it back or records the deed. */
const markableDeed = (itemId: string): MarkableItem => ({
  itemId,
  title: requireDeed(deedIdFromItemId(itemId)).title,
  expiresAt: Number.POSITIVE_INFINITY,
})

/**
 * Title and chain come from deedCommitmentInput at each reading, not from what the mark holds.
 */
const deedCommitmentOf = ({ id, itemId, selectedAt }: Mark): DeedCommitment => ({
  id,
  ...deedCommitmentInput(deedIdFromItemId(itemId)),
  selectedAt: isoTime(selectedAt),
})

/**
 * The same markableDeed serves these endpoints and the sample marks, so both refuse unknown deeds
 * and neither sets an end date.
 */
export const deedMarkEndpoints = commitmentEndpoints("deed", (_community, itemId) => markableDeed(itemId), {
  itemIdOf: ({ deedId }) => deedItemIdFromDeedId(deedId) ?? "",
  recordOf: deedCommitmentOf,
  limit: DEED_COMMITMENTS_LIMIT,
})

/**
 * The key has to be built from the prefixed item id, as the marks are kept under it. This runs
 * after each saved check-in, whether or not the deed was marked.
 */
export const dropDeedMark = (community: Community, memberId: string, deedId: string) =>
  marks(community).delete(markKey(memberId, DEED_ITEM_PREFIX + deedId))

export const markedDeedActions = (community: Community, member: Member): OpenAction[] =>
  marksOf(community, member.id, "deed").map((mark) => {
    // Converted first, because the action's itemId is the bare deed id and not the mark's prefixed
    // one.
    const deed = deedCommitmentOf(mark)
    return {
      id: `deed-commitment:${mark.id}`,
      family: "deed_commitment",
      state: "want_to_try",
      title: deed.title,
      role: "self",
      itemId: deed.deedId,
      href: deedScenePath(deed),
      at: mark.selectedAt,
      meta: { chainId: deed.chainId },
    }
  })

/**
 * Deed ids with the members who marked them, written without the prefix, which sampleDeedMarks
 * adds.
 */
const WANT_TO_TRY = {
  "both-lamplit-signal": [XU, "u-ye-zhi-qiu", "u-han-mu-yang"],
  "both-night-snack-confession": [LIN, "u-mia-chen", "u-qin-lang"],
  "dod-birding-yanyuan": ["u-bai-ning", "u-he-xiao-man"],
  "both-phone-seal": ["u-gu-si-yuan", "u-shen-zhi-xia", "u-zhou-yu", "u-leo-wang"],
  "both-random-bus-stop": ["u-su-wan-qing", "u-daniel-okafor"],
  "both-capsule-open-witness": ["u-liang-xu"],
}

export function sampleDeedMarks(community: Community) {
  for (const [deedId, memberIds] of Object.entries(WANT_TO_TRY)) {
    for (const id of memberIds) keepMark(community, id, "deed", markableDeed(DEED_ITEM_PREFIX + deedId))
  }
}
