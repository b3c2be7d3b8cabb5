/*
 * Plays the auction panel against a fake service in which a bid loses its answer, then follows
 * what the guest is told. Both tests start from `bidInVain`, which leaves the panel with a failed
 * bid and its retry button on screen. From there each swaps the answers for the board and moves
 * the clock or presses on.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import * as v from "valibot"
import { nativeUserActivity } from "@/core/activity/userActivity"
import { fakeService, inTurn, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GalaTicketSchema } from "../../records/wall"
import { GALA_AUCTION_END_AT } from "./bidRules"
import { GalaAuction } from "./GalaAuction"

/**
 * No bids yet, so the least bid is `startAt`; that is why the bid button's name speaks of 2 贝.
 */
const LOT = { id: "a", title: "一顿饭", startAt: 2 }
const nothing = async () => {}

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))

/**
 * The release request fails as well, which the first test relies on later.
 */
async function bidInVain(): Promise<void> {
  await renderScreen(
    <GalaAuction
      pass="暗号"
      phase="live"
      preview={false}
      authed
      tasks={null}
      referrals={{ count: 0, peers: [], by: null }}
      myTicket={v.parse(GalaTicketSchema, { id: "t-lin", lit: true })}
      mutualEdges={0}
      openByDefault
      onSeal={nothing}
      onOpenTicket={nothing}
      onSignIn={nothing}
      onFindName={nothing}
      onSubmissionChange={nothing}
    />,
    {
      answers: {
        "GET /api/gala/auction/submission": { submission: null },
        "GET /api/gala/auction": { items: [LOT], mine: {} },
        "POST /api/gala/bid": lostConnection,
        "DELETE /api/gala/bid": lostConnection,
      },
    },
  )
  // Ten minutes before the end, so bidding is still open.
  jest.setSystemTime(GALA_AUCTION_END_AT - 600_000)
  await pass(1_000)
  press("对「一顿饭」出 2 贝")
  await screen.findByRole("button", { name: "再出一次「一顿饭」的价" })
}

test("a winner whose bid had lost its answer is told of a release that fails", async () => {
  await bidInVain()
  const won = { bids: { a: 2 }, wonItemId: "a" }
  // From here the board itself shows that the lost bid had arrived.
  fakeService.answer({ "GET /api/gala/auction": { items: [LOT], settled: true, mine: won } })
  press("刷新拍卖看板")
  await screen.findByText(/是你拍到了/)
  // The winning result has to clear the notice about the connection.
  expect(screen.queryByText(/网络/)).toBeNull()
  press("我去不了，释放「一顿饭」")
  await pass(1_000)
  // The first press only arms the release; this one sends it.
  press("再点一次确认释放「一顿饭」")
  await screen.findByText(/网络/)
})

// The three board answers are a lost one, one without a result, and the settled one.
test("past the gavel the board is read until it tells the result, and a lost bid is not to be tried again", async () => {
  nativeUserActivity.setAppState("active")
  await bidInVain()
  const sold = { ...LOT, sold: { amount: 3, classLabel: "" } }
  fakeService.answer({
    "GET /api/gala/auction": inTurn(lostConnection, { items: [LOT] }, { items: [sold], settled: true }),
  })
  // Exactly the end time, which already counts as past the gavel.
  jest.setSystemTime(GALA_AUCTION_END_AT)
  await pass(10_000)
  await screen.findByText(/网络/)
  await pass(5_000)
  await screen.findByText(/成交 3 贝/)
  // Once the lot is sold, neither the failure nor its advice may linger.
  expect(screen.queryByText(/网络/)).toBeNull()
})
