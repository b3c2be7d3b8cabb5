/*
 * Checks that two viewers' rosters hold the same people in different orders.
 */
import { createCommunity } from "../../community"
import { LIN, XU } from "../../members/ids"
import { rosterMembers } from "./rosterEntry"

test("each viewer has a roster in an order of its own: a shared one would tell who is masked between two names", () => {
  const community = createCommunity()
  // A roster leaves out its own viewer, so both are dropped to make the lists comparable.
  const orderFor = (viewerId: string) =>
    rosterMembers(community, community.members.get(viewerId)!)
      .map(({ id }) => id)
      .filter((id) => id !== LIN && id !== XU)
  expect(orderFor(LIN).sort()).toEqual(orderFor(XU).sort())
  expect(orderFor(LIN)).not.toEqual(orderFor(XU))
})
