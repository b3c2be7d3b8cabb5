/*
 * Pins down how the deed variant reads a list of marks through the shared normalizer: what is
 * trimmed and cut off, and which single faults reject the whole answer.
 */
import { deedCommitmentInput } from "@/core/deeds/deedCommitment"
import { normalizeCommitmentsResponse } from "@/features/commitments/commitmentList"
import { DEED_COMMITMENTS } from "./deedCommitments"

const MARK = { id: "m1", ...deedCommitmentInput("both-midnight-walk"), selectedAt: "2026-03-14T11:00:00Z" }

const read = (commitments: unknown[]) =>
  normalizeCommitmentsResponse(DEED_COMMITMENTS, { ok: true, version: "deed_commitment_v1", commitments })
    .commitments

test("only the first hundred marks are read, repeated ones too", () => {
  // The list has 101 entries. The malformed one sits at index 100, past the limit, so it is cut
  // before validation and cannot fail the read.
  const marks = read([...Array(100).fill({ ...MARK, title: " 夜\n游 " }), "malformed"])
  expect(marks).toHaveLength(100)
  expect(marks[0]).toMatchObject({ title: "夜 游", itemId: "siltpath:deed:both-midnight-walk" })
})

test.each([
  { title: "游".repeat(81) },
  { school: "both" },
  { chainId: "another-chain" },
  { chainId: undefined },
  { deedId: "no-such-deed" },
  { selectedAt: "soon" },
])("one mark with %j fails the whole list", (fields) => {
  // A good mark goes first, which shows that it is not kept when its neighbour fails.
  expect(() => read([MARK, { ...MARK, ...fields }])).toThrow(new Error("invalid_deed_commitment"))
})
