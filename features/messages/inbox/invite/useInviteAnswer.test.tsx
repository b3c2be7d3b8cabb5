/*
 * Runs the answer hook against a fake service, with the inbox and the home's actions both mounted
 * as live queries. One test holds back the second inbox read to see that the button stays disabled
 * until it arrives. The other loses the reply to the acceptance and expects the hook to find the
 * result in the inbox.
 */
import { useQuery } from "@tanstack/react-query"
import { fireEvent, screen, waitFor } from "@testing-library/react-native"
import { currentActionsQuery } from "@/core/queries/currentActions"
import { inboxQuery } from "@/core/queries/inbox"
import { fakeService, heldAnswer, inTurn, lostConnection } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { useInviteAnswer } from "./useInviteAnswer"

const INBOX = { incoming: [], outgoing: [], sys: [] }

/** The inbox, with the home's list of actions mounted behind it. */
function Tabs() {
  // Both queries need an observer here: the tests rely on a refresh sending a real second request
  // for each.
  const reads = [useQuery(inboxQuery()), useQuery(currentActionsQuery("lin"))]
  const { run, isRunning } = useInviteAnswer()
  if (reads.some(({ isPending }) => isPending)) return null
  return <Button label="接受" disabled={isRunning} onPress={() => run({ id: "i1", action: "accept" })} />
}

test("an answered invitation offers no second answer while the inbox is read anew, and leaves the home", async () => {
  await renderScreen(<Tabs />, {
    answers: {
      "GET /api/inbox": INBOX,
      "GET /api/me/actions": { ok: true, version: "me_actions_v1", actions: [] },
      "POST /api/inbox/i1/respond": { convId: "c" },
    },
  })
  const accept = await screen.findByRole("button", { name: "接受" })
  // Replaces the inbox answer only after the first read is done, so that just the refresh hangs.
  const inbox = heldAnswer()
  fakeService.answer({ "GET /api/inbox": inbox })
  fireEvent.press(accept)
  await screen.findByText("已接受 · 开始私聊 →")
  // The first request came from mounting, the second from the refresh after the answer. It goes
  // out although the inbox read is still held.
  await waitFor(() => expect(fakeService.requests("GET /api/me/actions")).toHaveLength(2))
  expect(accept).toBeDisabled()

  inbox.release(INBOX)
  await waitFor(() => expect(accept).toBeEnabled())
})

test("an acceptance whose answer alone was lost is told as one, with the way to its meetup", async () => {
  // Status and id must both match what was sent, or the lookup wouldn't take this entry for the
  // lost answer.
  const accepted = { id: "i1", status: "accept", convId: "c", relayCaseId: "m" }
  const app = await renderScreen(<Tabs />, {
    answers: {
      "GET /api/inbox": inTurn(INBOX, { ...INBOX, incoming: [accepted] }),
      "GET /api/me/actions": { ok: true, version: "me_actions_v1", actions: [] },
      "POST /api/inbox/i1/respond": lostConnection,
    },
  })
  fireEvent.press(await screen.findByRole("button", { name: "接受" }))
  fireEvent.press(await screen.findByText("已接受 · 开始私聊 →"))
  // The meetup's id comes from the invitation that was found, since the reply itself never
  // arrived.
  expect(app.address()).toBe("/dm/c?relayCaseId=m")
})
