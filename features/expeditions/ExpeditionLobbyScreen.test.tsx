/*
 * Checks the realtime lobby against a fake service: the countdown of a gathering game, the way
 * into a joined one, and the request ID of a new one. Time is moved by hand, so polls and windows
 * run out at known moments.
 */
import { fireEvent, screen, within } from "@testing-library/react-native"
import { getCurrentPositionAsync, type LocationObject } from "expo-location"
import { fakeService, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ExpeditionLobbyScreen } from "./ExpeditionLobbyScreen"

/**
 * 12 seconds are left, and the fake service repeats that figure at each poll.
 */
const GAME = { id: "g", campus: "zur", mode: "treasure", title: "快来", remainSec: 12, need: 2, wantCount: 1 }

const openLobby = (...lobbies: object[]) =>
  renderScreen(<ExpeditionLobbyScreen campus="zur" />, {
    answers: { "GET /api/expedition/lobby*": { lobbies } },
  })

test("a window runs out although polls repeat its figure, and then only the rally is left", async () => {
  await openLobby(GAME, { ...GAME, id: "chase", mode: "hideseek", title: "追踪" })
  await screen.findByText("差 2 人开局")
  expect(screen.queryByText("追踪")).toBeNull()
  fireEvent.press(within(screen.getByTestId("expedition-lobby-join-adult-g")).getByRole("checkbox"))
  expect(screen.getByTestId("expedition_lobby_join_g")).toBeEnabled()

  // 9 + 4 makes 13 seconds, one more than the window's 12, with a poll at 8 seconds in between. A
  // countdown that began anew with the poll's figure would still show 7 or so here.
  await pass(9_000)
  await pass(4_000)
  expect(screen.getByText("窗口已结束 · 还差 2 人没开成")).toBeOnTheScreen()
  expect(screen.getByTestId("expedition_lobby_join_g")).toBeDisabled()
  expect(screen.getByText("叫人")).toBeOnTheScreen()
})

test("a game that the member has joined opens without a confirmation or a request", async () => {
  // A need below zero reads as full and doesn't show up as a negative number.
  const app = await openLobby({ ...GAME, need: -1, joined: true })
  await screen.findByText("人齐 · 即将开局")
  expect(screen.queryByText("叫人")).toBeNull()
  fireEvent.press(screen.getByText("进入我的局"))
  await pass(0)
  expect(app.address()).toBe("/expedition/g")
})

test("a game whose answer was lost is asked for again only while its minute lasts", async () => {
  const coords = { latitude: 39.99965, longitude: 116.31888, accuracy: 10 }
  jest
    .mocked(getCurrentPositionAsync)
    .mockImplementation(async () => ({ coords, timestamp: Date.now() }) as LocationObject)
  await openLobby()
  fakeService.answer({ "POST /api/expedition/now": lostConnection })
  for (const box of screen.getAllByRole("checkbox")) fireEvent.press(box)
  // Counts the earlier posts first, so that index `before` is the one this press sends. If the
  // press sends none, the result is undefined.
  const idOfNext = async () => {
    const before = fakeService.bodies("POST /api/expedition/now").length
    fireEvent.press(screen.getByRole("button", { name: "现在开一局 · 60 秒窗口" }))
    await pass(5_000)
    return fakeService.bodies("POST /api/expedition/now")[before]?.clientRequestId
  }
  const first = await idOfNext()
  // Without this check two presses that sent nothing would compare undefined with undefined and
  // pass.
  expect(first).toBeTruthy()
  expect(await idOfNext()).toBe(first)
  // Within the minute the same ID lets the service recognise the repeat of a request whose answer
  // was lost. Once the 60 seconds are over the old game is past, and a new ID must ask for
  // another.
  await pass(60_000)
  expect(await idOfNext()).not.toBe(first)
})
