/*
 * Runs one record through the relationship rules and checks the order for action and the two kinds
 * of counts; the merging of seeds is tested on its own. The ten guests are named after the state
 * that they stand for.
 */
import { aRecord } from "../records/fixtures"
import {
  galaRelationshipDepthCounts,
  galaRelationshipJourneyCounts,
  galaRelationshipsOf,
  mergeGalaRelationshipSeeds,
  sortGalaRelationshipsForAction,
} from "./relationships"

const AT = "2026-08-29T02:00:00.000Z"
/**
 * A petal follow-up in which only the status matters to the rules.
 */
const noted = (status: string) => ({
  id: "0b0e5f4e-7c53-4d0b-9d55-3a1f0c2d6e11",
  kind: "other",
  note: "",
  status,
  outcome: null,
  revision: 1,
  completedAt: null,
  dueAt: AT,
  createdAt: AT,
  updatedAt: AT,
})
const edge = (id: string, fields = {}) => ({ edgeId: id, peer: { id }, ...fields })

/**
 * "mutual" stands in three lists and must come out once. The edge "left" has no peer and yields no
 * relationship.
 */
const relationships = galaRelationshipsOf(
  aRecord({
    sentGreetings: [{ ticketId: "greeted" }, { ticketId: "mutual" }],
    greetedMe: [{ ticketId: "waiting" }, { ticketId: "mutual" }],
    mutualPeople: [
      { ticketId: "mutual" },
      { ticketId: "invited", meetup: { status: "pending" } },
      { ticketId: "asked", meetup: { status: "pending", direction: "in" } },
    ],
    edges: [
      edge("petal", { petalFollowUp: noted("dismissed") }),
      edge("noted", { petalFollowUp: noted("open"), secretary: { status: "pending" } }),
      edge("timed", { mutual: true, secretary: { status: "chosen" } }),
      edge("met", { mutual: true, followUp: { status: "accept", outcome: "met" } }),
      edge("done", { petalFollowUp: noted("done") }),
      { edgeId: "left", peer: null },
    ],
  }),
)

// The ranks behind this order are 100, 100, 90, 80, 70, 60, 50, 40, 10 and 10. Ties go to the
// greater depth, so "asked" precedes "waiting", and then to the ticket id, so "done" precedes
// "met".
test("what waits for the member comes first, and what is finished last", () => {
  expect(
    sortGalaRelationshipsForAction(relationships).map(({ ticketId, depth }) => [ticketId, depth]),
  ).toEqual([
    ["asked", 3],
    ["waiting", 1],
    ["noted", 3],
    ["timed", 3],
    ["mutual", 2],
    ["invited", 3],
    ["petal", 1],
    ["greeted", 1],
    ["done", 4],
    ["met", 4],
  ])
  expect(relationships.map(({ depth }) => depth)).toEqual([4, 4, 3, 3, 3, 3, 2, 1, 1, 1])
})

// Two stand at depth 4, four at 3, one at 2 and three at 1. Summed from the deepest, that makes 2,
// 6, 7 and 10.
test("the journey counts those who reached a depth, the depths those who stand at it", () => {
  expect(galaRelationshipJourneyCounts(relationships)).toEqual({ 1: 10, 2: 7, 3: 6, 4: 2 })
  expect(galaRelationshipDepthCounts(relationships)).toEqual({ 1: 3, 2: 1, 3: 4, 4: 2 })
})

// A blank ticket id is dropped, and a blank conversation id does not count as the first. The
// signals come out by depth, not in the order of the seeds.
test("the seeds of one ticket merge, and the first conversation holds", () => {
  expect(
    mergeGalaRelationshipSeeds([
      { ticketId: " ", signal: "followup_done" },
      { ticketId: "a", signal: "petal_exchange", convId: " " },
      { ticketId: " a ", signal: "followup_open", hasFollowUp: true, convId: " first " },
      { ticketId: "a", signal: "petal_exchange", convId: "second" },
    ]),
  ).toEqual([
    {
      ticketId: "a",
      depth: 3,
      signals: ["followup_open", "petal_exchange"],
      convId: "first",
      hasFollowUp: true,
    },
  ])
})
