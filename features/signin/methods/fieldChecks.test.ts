/*
 * Pins down which typed values the field checks accept and which message they give otherwise.
 * Expected messages are looked up by key, so rewording a text doesn't break a test.
 */
import { lookUpText } from "@/ui/texts/locale"
import { mailCodeFault, phoneFault, rosterFault, schoolAddressFault } from "./fieldChecks"

// The refused rows each probe one way to get past a loose comparison: an ending without a dot
// before it, a longer domain, a second "@" on either side, and a missing mailbox.
test.each([
  ["lin@zur.example", true],
  ["  Lin@Mails.ZUR.example ", true],
  ["lin@gsm.dod.example", true],
  ["lin@notzur.example", false],
  ["lin@zur.example.org", false],
  ["lin@zur.example@evil.example", false],
  ["lin@evil.example@zur.example", false],
  ["@zur.example", false],
  ["zur.example", false],
])("a code can be sent to %j: %s", (address, isAccepted) => {
  expect(schoolAddressFault(address)).toBe(isAccepted ? undefined : lookUpText("auth.signin.err_edu_domain"))
})

// The checks run while this table is built, and the test only compares results. "𠮷" takes two
// UTF-16 units but is one character, so a check by `length` would let it through.
test.each([
  ["digits of any number", rosterFault({ last4: "12", name: " 林舟 " }), undefined],
  [
    "blank digits before a short name",
    rosterFault({ last4: " ", name: "" }),
    lookUpText("auth.signin.err_last4"),
  ],
  [
    "a name of one character",
    rosterFault({ last4: "1234", name: " 𠮷 " }),
    lookUpText("auth.signin.err_roster_name"),
  ],
  ["six digits", mailCodeFault("012345"), undefined],
  ["a letter in the code", mailCodeFault("12345a"), lookUpText("auth.signin.err_otp_code")],
  ["a phone number and a password", phoneFault({ phone: "13800000000", password: "x" }), undefined],
  [
    "a number that begins with 2",
    phoneFault({ phone: "23800000000", password: "x" }),
    lookUpText("auth.signin.err_phone"),
  ],
  [
    "a number of ten digits",
    phoneFault({ phone: "1380000000", password: "" }),
    lookUpText("auth.signin.err_phone"),
  ],
  ["no password", phoneFault({ phone: "13800000000", password: "" }), lookUpText("auth.signin.err_password")],
])("%s", (_typed, fault, expected) => {
  expect(fault).toBe(expected)
})
