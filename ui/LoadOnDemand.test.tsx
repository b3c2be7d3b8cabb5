/*
 * Takes `loadOnDemand` through a failed first load and both ways out of it: a press on retry and
 * the network's return. Each loader rejects once and then resolves to `Greeting`, so the second
 * attempt succeeds.
 */
import { onlineManager } from "@tanstack/react-query"
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { loadOnDemand } from "./LoadOnDemand"
import { Text } from "./Text"

const Greeting = ({ name }: { name: string }) => <Text>hello {name}</Text>

test("code that failed to load is fetched anew on retry, and once loaded is drawn at once", async () => {
  const load = jest.fn(async () => Greeting).mockRejectedValueOnce(new Error("offline"))
  const Piece = loadOnDemand(load, { placeholder: <Text>wait</Text> })

  render(<Piece name="Lin" />)
  expect(screen.getByText("wait")).toBeOnTheScreen()
  fireEvent.press(await screen.findByRole("button", { name: "重试" }))
  expect(await screen.findByText("hello Lin")).toBeOnTheScreen()

  // The loaded component is kept outside React, so a new mount draws it without waiting, and the
  // calls stay at two: the failure and the retry.
  render(<Piece name="Max" />)
  expect(screen.getByText("hello Max")).toBeOnTheScreen()
  expect(load).toHaveBeenCalledTimes(2)
})

test("code that failed offline is fetched by itself when the network returns", async () => {
  const Piece = loadOnDemand(jest.fn(async () => Greeting).mockRejectedValueOnce(new Error("offline")))
  // `onlineManager` tells its listeners only of a change, so the test has to start offline.
  onlineManager.setOnline(false)
  render(<Piece name="Lin" />)
  // The component listens for the network only once it has failed, so the button must appear
  // first.
  await screen.findByRole("button", { name: "重试" })

  act(() => onlineManager.setOnline(true))
  expect(await screen.findByText("hello Lin")).toBeOnTheScreen()
})
