/*
 * Runs `useWrite` inside small components with a lamp to light, against a fake service that
 * records requests and gives the answers set for it. A test draws a component, presses its button,
 * lets time pass, and then looks at the screen, the recorded requests or the address. Where
 * something has to happen while a write is under way, its answer is held and released later.
 * Counts of GET requests include the read that the component makes when it is first drawn, so 1
 * means that nothing was read anew.
 */
import { onlineManager, useQuery } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { Modal } from "react-native"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiBase } from "@/core/api/origin"
import { timedFetch } from "@/core/api/timedFetch"
import { changeAhead } from "@/core/queries/changeAhead"
import { serverQuery } from "@/core/queries/serverQuery"
import { session } from "@/core/session/session"
import {
  type Answer,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "./Button"
import { IdentityChangeReport } from "./IdentityChangeReport"
import { openPage } from "./navigation"
import { Sheet } from "./Sheet"
import { Text } from "./Text"
import { useWrite, type WriteOptions } from "./useWrite"

/**
 * The drawing, the change ahead and the refresh all build their query here, so they share the key
 * `["lamp"]` and act on the same cache record.
 */
const lampQuery = () =>
  serverQuery({ key: ["lamp"], path: "/api/lamp", schema: v.object({ on: v.boolean() }) })

function Lamp({ onDone }: { onDone?: () => void }) {
  const { data } = useQuery(lampQuery())
  const light = useWrite<void>({
    // The parts are the same at each press, so a new id can only come from the earlier one having
    // been ended by a success.
    send: (_, { requestId }) => postAction("/api/lamp", { clientRequestId: requestId(["on"]) }),
    ahead: (_, cache) => changeAhead(cache, lampQuery(), () => ({ on: true })),
    refreshes: [lampQuery()],
    onDone,
    done: "点亮了",
    failed: "没点亮",
  })
  return (
    <>
      <Text>{data?.on ? "亮" : "暗"}</Text>
      <Button label="点灯" onPress={light.run} />
    </>
  )
}

async function showLamp(answer: Answer, onDone?: () => void) {
  await renderScreen(<Lamp onDone={onDone} />, {
    answers: { "GET /api/lamp": { on: false }, "POST /api/lamp": answer },
  })
  // Lets the first read arrive, so that a later press changes a record that is already there.
  await pass(10)
}

async function press() {
  fireEvent.press(screen.getByRole("button", { name: "点灯" }))
  await pass(10)
}

const sentIds = () => fakeService.bodies("POST /api/lamp").map(({ clientRequestId }) => clientRequestId)

test("runs once at a time, shows its change ahead, and takes it back for a refusal", async () => {
  const held = heldAnswer()
  await showLamp(held)
  await press()
  // The first write still holds its lane, so `begin` turns this one down before anything is sent.
  await press()
  expect(sentIds()).toHaveLength(1)
  expect(screen.getByText("亮")).toBeOnTheScreen()

  held.release({ ok: false, msg: "灯油用完了" })
  await pass(10)
  // The refusal's own `msg` takes precedence over the text in `failed`, which only stands in where
  // a failure has no words.
  expect(screen.getByText("灯油用完了")).toBeOnTheScreen()
  expect(screen.getByText("暗")).toBeOnTheScreen()
})

test("keeps its request id through a failure and ends it with the success, which refreshes", async () => {
  await showLamp(inTurn(status(429), { ok: true }))
  await press()
  await press()
  expect(screen.getByText("点亮了")).toBeOnTheScreen()
  // One read from the first drawing and one from the success. The 429 adds none, as it leaves no
  // doubt that the write wasn't taken.
  expect(fakeService.requests("GET /api/lamp")).toHaveLength(2)
  await press()
  const [failed, repeated, next] = sentIds()
  expect(repeated).toBe(failed)
  expect(next).not.toBe(failed)
})

// A lost connection and a 504 leave open whether the write arrived, so the lamp is read a second
// time. A 409 is a clear answer, and the first read remains the only one.
test.each([
  [lostConnection, 2],
  [status(504), 2],
  [status(409), 1],
])("reads anew what a write may have changed although no answer came (%#)", async (answer, reads) => {
  await showLamp(answer)
  await press()
  await pass(5_000)
  expect(screen.queryByText("点亮了")).toBeNull()
  expect(fakeService.requests("GET /api/lamp")).toHaveLength(reads)
})

/** As the gala's page asks: not through `api`, and its failed reads take the place of what was there. */
function HallLamp() {
  const { data, isError } = useQuery(lampQuery())
  const light = useWrite({
    send: () => timedFetch(`${apiBase()}/api/lamp`, { method: "POST" }, 1_000),
    refreshes: [lampQuery()],
    failed: "没点亮",
  })
  return (
    <>
      <Text>{isError ? "没读出来" : data && "一盏灯"}</Text>
      <Button label="点灯" onPress={() => light.run()} />
    </>
  )
}

test("what can't be read anew after a lost answer stays on the screen, unless the service says that it is gone", async () => {
  await renderScreen(<HallLamp />, {
    answers: { "GET /api/lamp": inTurn({ on: false }, lostConnection), "POST /api/lamp": lostConnection },
  })
  await pass(10)
  await press()
  await pass(20_000)
  // The failed read must really have been tried, or the text below would still be there for want
  // of any refresh.
  expect(fakeService.requests("GET /api/lamp").length).toBeGreaterThan(1)
  expect(screen.getByText("一盏灯")).toBeOnTheScreen()

  // A 404 is the service's refusal of the read, so `keepShown` leaves the error standing and the
  // component draws it.
  fakeService.answer({ "GET /api/lamp": status(404) })
  await press()
  await pass(20_000)
  expect(screen.getByText("没读出来")).toBeOnTheScreen()
})

test("offline nothing is read in vain: what a write may have changed waits for the network", async () => {
  onlineManager.setOnline(false)
  await showLamp(lostConnection)
  await press()
  await pass(5_000)
  // Offline the record is only marked as outdated, with `refetchType: "none"`. The return of the
  // network then has it read, which makes the second request.
  expect(fakeService.requests("GET /api/lamp")).toHaveLength(1)
  act(() => onlineManager.setOnline(true))
  await pass(10)
  expect(fakeService.requests("GET /api/lamp")).toHaveLength(2)
})

test("a write that the service took is no failure, whatever is thrown afterwards", async () => {
  await showLamp({ ok: true }, () => {
    throw new Error("the device's storage is full")
  })
  // Set after the first read and before the press: the refresh that follows the success would
  // otherwise bring back `on: false` and darken the lamp again.
  fakeService.answer({ "GET /api/lamp": { on: true } })
  await press()
  expect(screen.getByText("点亮了")).toBeOnTheScreen()
  expect(screen.getByText("亮")).toBeOnTheScreen()
})

test("says nothing to the next member, and changes nothing of theirs", async () => {
  const held = heldAnswer()
  const onDone = jest.fn()
  await showLamp(held, onDone)
  await press()
  await act(() => signInAs("xu"))
  await pass(10)
  // Clears what was recorded up to the change of member, so that the empty list below speaks only
  // of what the late answer sets off.
  fakeService.forgetRequests()
  held.release({ ok: true })
  await pass(10)
  expect(screen.queryByText("点亮了")).toBeNull()
  expect(onDone).not.toHaveBeenCalled()
  expect(fakeService.requests("/api/lamp")).toEqual([])
})

function Harbour(leave: Pick<WriteOptions<void, unknown>, "opensPage" | "closesPage">) {
  const [isWriting, setIsWriting] = useState(false)
  const enter = useWrite({ send: () => postAction("/api/lamp"), failed: "没点亮", ...leave })
  return (
    <>
      <Button label="点灯" onPress={() => enter.run()} />
      <Button label="写信" onPress={() => setIsWriting(true)} />
      <Sheet label="信" visible={isWriting} onClose={() => setIsWriting(false)}>
        <Text>写到一半</Text>
      </Sheet>
    </>
  )
}

test.each(["opensPage", "closesPage"] as const)(
  "%s takes no member out of a sheet that they have opened since; a closing waits for its end",
  async (way) => {
    const held = heldAnswer()
    const app = await renderScreen(<Harbour {...{ [way]: () => openPage("/settings") }} />, {
      answers: { "POST /api/lamp": held },
    })
    const start = app.address()
    await press()
    // The sheet has to open after the press, because `watchForSheets` starts with the write and
    // tells only of sheets opened since.
    fireEvent.press(screen.getByRole("button", { name: "写信" }))
    held.release({ ok: true })
    await pass(10)
    expect(app.address()).toBe(start)
    expect(screen.getByText("写到一半")).toBeTruthy()

    fireEvent(screen.UNSAFE_getByType(Modal), "requestClose")
    await pass(100)
    // With the sheet gone, the waiting `closesPage` runs and leads to `/settings`. `opensPage` was
    // dropped when the answer came, so the address stays as it was.
    expect(app.address()).toBe(way === "closesPage" ? "/settings" : start)
  },
)

function LampInSteps() {
  const light = useWrite<void>({
    send: () =>
      postAction("/api/lamp").catch((cause) => {
        // `isRefusedSession` follows `cause` down to the 401. Without it the write would end in
        // silence, as its member is no longer signed in.
        throw new Error("The lamp has no oil yet", { cause })
      }),
    failed: "没点亮",
  })
  return (
    <>
      <IdentityChangeReport />
      <Button label="点灯" onPress={light.run} />
    </>
  )
}

test("tells its failure after the sign-out that it has caused, also when it goes in steps", async () => {
  await renderScreen(<LampInSteps />, { answers: { "POST /api/lamp": status(401) } })
  await press()
  await pass(10)
  expect(session.getSnapshot().identity).toBeNull()
  expect(screen.getByText("没点亮")).toBeOnTheScreen()
})
