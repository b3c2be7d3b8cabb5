/*
 * Drives the hook through three endings of the system's share sheet and checks what reaches the
 * clipboard: nothing after a share or a dismissal, and the copy text once when the sheet throws.
 */
import { renderHook } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { Share } from "react-native"
import { useShareRelay } from "./useShareRelay"

test.each([
  ["sharedAction", []],
  ["dismissedAction", []],
  ["broken", [["hello x"]]],
] as const)("after a sheet that ends as %s, this is copied: %j", async (action, copied) => {
  const copy = jest.mocked(setStringAsync).mockClear()
  const sheet = jest.spyOn(Share, "share").mockImplementation(async () => {
    if (action === "broken") throw new Error("No activity found")
    return { action }
  })

  const { result: share } = renderHook(useShareRelay)
  await share.current({ title: "T", text: " hello ", url: "x", copyText: "hello x" }, {})
  // " hello " doesn't contain "x", so the link stays, on a line of its own behind the trimmed
  // text.
  expect(sheet).toHaveBeenLastCalledWith({ title: "T", message: "hello\nx" }, { dialogTitle: "T" })
  expect(copy.mock.calls).toEqual(copied)
})
