/*
 * Tests the relay panel against a scripted service: opting in, offering candidates, pausing with
 * lost answers, a time-out and the wording of refusals. OnPage plays the parent that keeps the
 * snapshot, and the recorded request bodies show which calls were made and in which order.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { fakeService, inTurn, lostConnection, silence } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import type { GalaRelaySnapshot } from "../records/me"
import { GalaPreMatchRelay } from "./GalaPreMatchRelay"

const RELAY = "POST /api/context-relay"
const onOpenCandidate = jest.fn()

/**
 * Each name serves as the id too, so a test can tell candidates apart by one word. The item has no
 * start time, which is why the invitation is expected to carry an empty one.
 */
const relayAnswer = (visibleToPeers: boolean, names: string[] = []) => ({
  ok: true,
  relay: { id: "r1" },
  privacy: { visibleToPeers },
  item: { id: "gala", title: "团圆会" },
  candidates: names.map((name) => ({ id: name, name })),
})

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))

/**
 * The panel doesn't keep the snapshot itself. Without this state, an answer would never come back
 * to it and the view would not change.
 */
function OnPage() {
  const [snapshot, setSnapshot] = useState<GalaRelaySnapshot | null>(null)
  return (
    <GalaPreMatchRelay
      {...{ snapshot, onOpenCandidate }}
      lit={30}
      total={176}
      onSnapshotChange={setSnapshot}
    />
  )
}

test("only a press opts in; three candidates are offered, and a lost answer is looked up", async () => {
  // One candidate more than the panel shows, so the expected three prove the cut.
  const found = relayAnswer(true, ["甲", "乙", "丙", "丁"])
  await renderScreen(<OnPage />, {
    answers: {
      [RELAY]: inTurn(
        ...[relayAnswer(true), found],
        ...[lostConnection, found],
        ...[lostConnection, lostConnection],
        ...[lostConnection, relayAnswer(false)],
      ),
    },
  })
  // Gives a request sent on opening the time to appear before its absence is checked.
  await pass(100)
  expect(fakeService.bodies(RELAY)).toEqual([])

  press("开启会前匹配")
  expect(await screen.findAllByText(/^看资料/)).toHaveLength(3)
  press("查看 乙 并发出邀请")
  expect(onOpenCandidate).toHaveBeenCalledWith(expect.objectContaining({ id: "乙" }), {
    relayIntentId: "r1",
    itemId: "gala",
    itemTitle: "团圆会",
    itemStartsAt: "",
    goal: "go_together",
  })

  // The pause is lost, but the look-up after it still finds the candidates, so the panel can say
  // that nothing changed.
  press("暂停匹配")
  await screen.findByText("网络没接上，原来的匹配状态没有被改动")
  expect(screen.getByText("推荐已到岸")).toBeOnTheScreen()
  // Now the look-up is lost too, and the state has to be called uncertain.
  press("暂停匹配")
  await screen.findByText(/^没等到回音，匹配状态可能已经变了/)
  // The pause is lost once more, but the look-up reports the guest as no longer visible. That
  // counts as paused and clears the earlier warning.
  press("暂停匹配")
  await screen.findByText("开启会前匹配")
  expect(screen.queryByText(/^没等到回音/)).toBeNull()
  const [activation, ...others] = fakeService.bodies(RELAY)
  expect(activation).toMatchObject({ mode: "activate", safetyConfirmation: { age18: true } })
  // Eight requests in all: the activation with its preview, then three pauses, each followed by a
  // preview.
  const paused = [{ mode: "pause" }, { mode: "preview" }]
  expect(others).toMatchObject([{ mode: "preview" }, ...paused, ...paused, ...paused])
  expect(JSON.stringify(others)).not.toContain("age18")
})

test("after a time-out nobody knows whether the matching is unchanged", async () => {
  await renderScreen(<OnPage />, { answers: { [RELAY]: inTurn(silence, relayAnswer(false)) } })
  press("开启会前匹配")
  await pass(15_000)
  await screen.findByText(/^没等到回音，匹配状态可能已经变了/)
})

test.each([
  ["gala_ticket_required", "先认领并点亮本场名字，才能进入会前匹配"],
  ["item_not_found", "本场匹配入口正在校准，暂时没有写入任何状态"],
  ["other", "这次没有建立匹配状态，可以再试一次"],
])("the refusal %s has its words", async (error, words) => {
  await renderScreen(<OnPage />, { answers: { [RELAY]: { ok: false, error } } })
  press("开启会前匹配")
  await screen.findByText(words)
})
