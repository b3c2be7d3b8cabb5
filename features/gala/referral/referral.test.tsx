/*
 * Follows a ticket's serial from raw value to link and storage, then the note drawn from the
 * referrals.
 */
import { render, screen } from "@testing-library/react-native"
import { GalaReferralNote } from "./GalaReferralNote"
import { captureGalaRef, galaTicketLink, normalizeGalaRefSerial, readGalaRef } from "./ticketReferral"

// Padding only lengthens, so "0012" keeps its zeros. ["7"] would turn into "7" as a string, hence
// the check of its type first.
test.each([
  [7, "007"],
  [" 42 ", "042"],
  ["0012", "0012"],
  ["12345678", "12345678"],
  ["123456789", null],
  ["0000", null],
  ["12a", null],
  [1.5, null],
  [["7"], null],
])("the serial of %p is %p", (value, serial) => {
  expect(normalizeGalaRefSerial(value)).toBe(serial)
  expect(new URL(galaTicketLink(value)).searchParams.get("via")).toBe(serial)
})

test("only a valid link replaces the serial that was kept", () => {
  captureGalaRef("7")
  captureGalaRef("0")
  expect(readGalaRef()).toBe("007")
  captureGalaRef("15")
  expect(readGalaRef()).toBe("015")
})

// Ten are counted but eight listed: the rest is 10 - 6 = 4, not 2.
test("the note names six who came in, and counts the rest", () => {
  const peers = [..."甲乙丙丁戊己庚辛"].map((name) => ({ name, classLabel: "2班" }))
  render(<GalaReferralNote referrals={{ count: 10, peers, by: null }} />)
  expect(screen.getAllByText(/ · 2班$/)).toHaveLength(6)
  expect(screen.getByText("…还有 4 位")).toBeTruthy()
})
