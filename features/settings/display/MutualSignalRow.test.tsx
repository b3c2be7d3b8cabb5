/*
 * Checks the mutual signal switch against a fake service, once with every request lost and once
 * with a record that hides the card. Each test fires valueChange, lets time pass and then looks at
 * the device's store, the query cache or the switch.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { isGlowCabinHidden } from "@/core/stores/glowCabin"
import { fakeService, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { MutualSignalRow } from "./MutualSignalRow"

/**
 * Looked up anew at each call, so an assertion sees the element as last rendered.
 */
const toggle = () => screen.getByLabelText("显示同频亮灯")

test("the choice holds offline, and changes the member's record only where one is cached", async () => {
  const { queryClient } = await renderScreen(<MutualSignalRow />, {
    answers: { "GET /api/me": lostConnection, "PATCH /api/me": lostConnection },
  })
  const turn = (isShown: boolean) => fireEvent(toggle(), "valueChange", isShown)

  turn(false)
  await pass(1_000)
  expect(isGlowCabinHidden()).toBe(true)
  expect(screen.getByText("已收起 · 聊天首页不再显示")).toBeTruthy()
  // With GET lost there is no record to change, and a partial one must not be made up.
  expect(queryClient.getQueryData(["me"])).toBeUndefined()

  // Now a record exists, so the other field has to survive the change.
  queryClient.setQueryData(["me"], { name: "林舟", glowCabinHidden: true })
  turn(true)
  await pass(1_000)
  expect(queryClient.getQueryData(["me"])).toEqual({ name: "林舟", glowCabinHidden: false })
  // The body is noted although the connection was lost. Turning the switch on sends false, as the
  // field says hidden.
  expect(fakeService.bodies("PATCH /api/me").at(-1)).toEqual({ glowCabinHidden: false })
})

test("a card put away on another device counts as hidden here, until the member wants it back", async () => {
  await renderScreen(<MutualSignalRow />, {
    answers: { "GET /api/me": { name: "林舟", glowCabinHidden: true }, "PATCH /api/me": { ok: true } },
  })
  await pass(100)
  // The prop belongs to the rendered host switch; Toggle itself is given value.
  expect(toggle().props.on).toBe(false)
  fireEvent(toggle(), "valueChange", true)
  await pass(100)
  expect(toggle().props.on).toBe(true)
})
