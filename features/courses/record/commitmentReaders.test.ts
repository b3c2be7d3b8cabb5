/*
 * Checks how the shared commitment readers treat the activity format and the course format. The
 * helpers build a valid entry and a valid answer for a format, and each case then spoils one part.
 * The first test compares single fields, where the two formats differ in strictness; the second
 * covers the rules that both keep for whole lists and for the answers to a put and a delete.
 */
import { ACTIVITY_COMMITMENTS } from "@/features/commitments/activityCommitments"
import {
  type CommitmentFormat,
  normalizeCommitmentDeleteResponse,
  normalizeCommitmentPutResponse,
  normalizeCommitmentsResponse,
} from "@/features/commitments/commitmentList"
import { COURSE_COMMITMENTS } from "./courseCommitments"

const TIME = "2026-03-14T11:00:00.000Z"
const PREFIXES = { activity: "tolva:activity:", course: "vexo:course:" }

/**
 * `fields` are spread last, so a case can replace any default, the item id included.
 */
const entryOf = ({ kind }: CommitmentFormat, fields: object = {}, id: unknown = "a") => ({
  id: "m1",
  itemId: `${PREFIXES[kind as "activity" | "course"]}${id}`,
  title: "夜游",
  selectedAt: TIME,
  expiresAt: TIME,
  ...fields,
})

const answerOf = ({ kind }: CommitmentFormat, fields: object) => ({
  ok: true,
  version: `${kind}_commitment_v1`,
  ...fields,
})

const readList = (format: CommitmentFormat, commitments: unknown, fields: object = {}) =>
  normalizeCommitmentsResponse(format, answerOf(format, { commitments, ...fields })).commitments

/**
 * Marks a row whose reading must throw. No accepted row has an undefined title.
 */
const REFUSED = undefined

test.each([
  // The fields; then the title as an activity's list and as a course's list reads it.
  [{ title: "  夜  游 " }, "夜 游", "夜  游"],
  [{ title: "  " }, REFUSED, REFUSED],
  [{ title: "游".repeat(240) }, "游".repeat(240), "游".repeat(240)],
  [{ title: "游".repeat(241) }, REFUSED, "游".repeat(241)],
  [{ selectedAt: "2026-03-14T11:00:00Z" }, REFUSED, "夜游"],
  [{ expiresAt: "soon" }, REFUSED, "夜游"],
  [{ itemId: "tolva:activity:a" }, "夜游", REFUSED],
  [{ id: 7 }, REFUSED, REFUSED],
])("an entry with %j", (fields, asActivity, asCourse) => {
  for (const [format, title] of [
    [ACTIVITY_COMMITMENTS, asActivity],
    [COURSE_COMMITMENTS, asCourse],
  ] as const) {
    // The entry under test comes second, after a valid one with another item id. A refused entry
    // therefore fails the whole list instead of being dropped from it.
    const read = () => readList(format, [entryOf(format, {}, "b"), entryOf(format, fields)])[1]?.title
    if (title === REFUSED) expect(read).toThrow(new Error(`invalid_${format.kind}_commitment`))
    else expect(read()).toBe(title)
  }
})

test.each([ACTIVITY_COMMITMENTS, COURSE_COMMITMENTS])(
  "the answers about $kind marks are read strictly",
  (format) => {
    const invalid = (name: string) => new Error(`invalid_${format.kind}_${name}_response`)
    // The index keeps the item ids distinct, so 201 entries fail for their number and not as
    // duplicates. They all share the id "m1", which may repeat.
    const entries = (length: number) => Array.from({ length }, (_, index) => entryOf(format, {}, index))
    const entry = entryOf(format)

    expect(readList(format, entries(200))).toHaveLength(200)
    expect(() => readList(format, entries(201))).toThrow(invalid("commitments"))
    expect(() => readList(format, [entry, entry])).toThrow(invalid("commitments"))
    expect(() => readList(format, undefined)).toThrow(invalid("commitments"))
    expect(() => readList(format, [], { version: "deed_commitment_v1" })).toThrow(invalid("commitments"))
    // The last argument is the item that was asked for: an answer about a different item is
    // refused, even if its entry is valid.
    expect(() =>
      normalizeCommitmentPutResponse(format, answerOf(format, { commitment: entry }), `${entry.itemId}2`),
    ).toThrow(invalid("commitment"))
    expect(() => normalizeCommitmentDeleteResponse(format, answerOf(format, { deleted: "true" }))).toThrow(
      invalid("commitment_delete"),
    )
  },
)
