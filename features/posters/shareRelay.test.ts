/*
 * Runs shareRelay against a faked share sheet and clipboard, and checks the outcome, the message
 * given to the sheet and what was copied.
 */
import { setStringAsync } from "expo-clipboard"
import { Share } from "react-native"
import { shareRelay } from "./shareRelay"

test.each([
  ["sharedAction", true, "shared"],
  ["dismissedAction", true, "dismissed"],
  ["broken", true, "copied"],
  ["broken", false, "failed"],
] as const)(
  "a sheet that ends as %s, with a working clipboard %s, gives %s",
  async (action, takesText, outcome) => {
    const copy = jest.mocked(setStringAsync).mockReset().mockResolvedValue(takesText)
    const sheet = jest.spyOn(Share, "share").mockImplementation(async () => {
      if (action === "broken") throw new Error("No activity found")
      return { action }
    })

    expect(await shareRelay({ title: "T", text: " hello ", url: "x", copyText: "hello x" })).toBe(outcome)
    expect(sheet).toHaveBeenLastCalledWith({ title: "T", message: "hello\nx" }, { dialogTitle: "T" })
    // Only a sheet that throws leads to a copy. `copyText` is then copied, not the trimmed text
    // and link that the sheet was given.
    expect(copy.mock.calls).toEqual(action === "broken" ? [["hello x"]] : [])
  },
)
