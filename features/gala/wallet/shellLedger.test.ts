/*
 * Checks the ledger together with the hint and the current group derived from it, from no input at
 * all to a full wallet.
 */
import { nextHintOf, shellGroupsOf } from "./shellGroups"
import { type GalaShellInput, galaShells } from "./shellLedger"

/**
 * Worth 5 shells: 3 for having a ticket's id, 1 for the bio and 1 for the greeting.
 */
const started = { myTicket: { id: "t1", bio: "在做：储能" }, tasks: { hasSentGreeting: true } }
/**
 * Holds no flag for `lit` or `bio`; those two come from the ticket.
 */
const everyFlag = {
  hasSentGreeting: true,
  hasPersona: true,
  answeredStance: true,
  hasAuctionSubmission: true,
  hasMutualGreeting: true,
  hasAcceptedMeetup: true,
}

// A petal short: 5 from `started`, 7 from the other flags, 10 for five people and 4 for the edges
// make 26.
test.each<[string, GalaShellInput | null, number, string, string | undefined]>([
  ["nothing", null, 0, "hintLit", "self"],
  ["a ticket with a blank bio", { myTicket: { id: "t1", bio: " " } }, 3, "hintBio", "self"],
  [
    "counts below zero",
    { ...started, referrals: { count: -2 }, mutualEdges: Number.NaN },
    5,
    "hintReferralNone",
    "invite",
  ],
  [
    "two brought in",
    { ...started, referrals: { count: 2 }, mutualEdges: 1 },
    10,
    "hintReferralMore",
    "invite",
  ],
  ["more brought in than count", { ...started, referrals: { count: 7.9 } }, 15, "hintPersona", "self"],
  ["an archetype for a persona", { myTicket: { id: "t1", archetype: "夜航者" } }, 4, "hintBio", "self"],
  [
    "a petal short",
    { ...started, tasks: everyFlag, referrals: { count: 5 }, mutualEdges: 4 },
    26,
    "hintExchange",
    "night",
  ],
  [
    "everything",
    { ...started, tasks: everyFlag, referrals: { count: 5 }, mutualEdges: 9 },
    27,
    "allDone",
    undefined,
  ],
])("the shells for %s", (_, input, total, hint, group) => {
  const ledger = galaShells(input)
  expect(ledger.total).toBe(total)
  expect(nextHintOf(ledger)).toBe(`gala.shell.${hint}`)
  // With nothing left to suggest no group is current, hence the undefined in the last row.
  expect(shellGroupsOf(ledger).find(({ current }) => current)?.key).toBe(group)
})
