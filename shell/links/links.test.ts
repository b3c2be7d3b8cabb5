/*
 * Checks two ways back: the page that a member returns to after signing in, and the planner's
 * address that a receipt is sent to. Each table pairs an input with the address expected from it,
 * or null where it is refused.
 */
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { safeVexoReceiptReturnUrl, VEXO_RETURN_ORIGIN } from "@/core/vexoReturn"

/**
 * The last letter is a capital on purpose: the id must pass and come back with its case unchanged.
 */
const UUID = "0b9f3c1e-7a41-4d7e-9c55-1f2a3b4c5d6E"

/**
 * A query counts as part of the page, down to its order: "chain" before "deed" passes, the reverse
 * doesn't. A plain line break at the end is trimmed away, while an encoded one is refused.
 */
const RETURNS = [
  ["/dm/abc", "/dm/abc"],
  [" /web/dm/abc ", "/dm/abc"],
  ["%2Fdm%2Fabc", "/dm/abc"],
  ["/web/undertow/post-1", "/undertow/post-1"],
  [`/expedition/${UUID}`, `/expedition/${UUID}`],
  ["/deeds?chain=a&deed=b", "/deeds?chain=a&deed=b"],
  ["/activities?activity=tolva:activity:a1", "/activities?activity=tolva:activity:a1"],
  ["/gala?focus=wall", "/gala?focus=wall"],
  ["/gala?host=1&focus=bottle", "/gala?host=1&focus=bottle"],
  ["/probe-answer?t=p1~probe:48~u~1~a-_&step=wall", "/probe-answer?t=p1~probe:48~u~1~a-_&step=wall"],
  ["/probe-answer?t=p1~probe:48~u~1~a-_", null],
  ["/dm/abc?x=1", null],
  ["/dm/a.b", null],
  ["/dm/..%2Fauth%2Flogout%23", null],
  [`/dm/${"a".repeat(129)}`, null],
  ["/dm/abc\n", "/dm/abc"],
  ["/dm/abc%0A", null],
  ["/webdm/abc", null],
  ["/web", null],
  ["//evil.example/dm/abc", null],
  ["/deeds?deed=a&chain=b", null],
  ["/gala?focus=lottery", null],
  ["%E0", null],
  [undefined, null],
]

test("signing in leads back only to the pages that allow it", () => {
  expect(RETURNS.map(([path]) => [path, safeAuthReturnPath(path)])).toEqual(RETURNS)
})

const RECEIPT = "mr1.abc-_1.XYZ"
const HOME = `${VEXO_RETURN_ORIGIN}/schedules/`

/**
 * In the second row both `q` stay, the first without its `%00`, while `token` and the `plan` of
 * 513 characters go. The overlong receipt has 4 + 4,092 + 2 = 4,098 characters.
 */
const PLANNER_ADDRESSES = [
  [`/schedules/#relayReceipt=${RECEIPT}`, `${HOME}#relayReceipt=${RECEIPT}`],
  [
    `${HOME}?q=a%00b&q=c&token=1&plan=${"x".repeat(513)}#relayReceipt=${RECEIPT}`,
    `${HOME}?q=ab&q=c#relayReceipt=${RECEIPT}`,
  ],
  [HOME, null],
  [`${HOME}#relayReceipt=${RECEIPT}&relayReceipt=${RECEIPT}`, null],
  [`${HOME}#relayReceipt=${RECEIPT}&next=1`, null],
  [`${HOME}#relayReceipt=mr2.a.b`, null],
  [`${HOME}#relayReceipt=mr1.${"a".repeat(4_092)}.b`, null],
  [`//evil.example/schedules/#relayReceipt=${RECEIPT}`, null],
  [`${VEXO_RETURN_ORIGIN.replace("//", "//me:pw@")}/schedules/#relayReceipt=${RECEIPT}`, null],
  [`/schedules/../admin#relayReceipt=${RECEIPT}`, null],
  [`#relayReceipt=${RECEIPT}`, null],
  [null, null],
]

test("a receipt goes back to the planner and nowhere else", () => {
  const addresses = PLANNER_ADDRESSES.map(([address]) => [address, safeVexoReceiptReturnUrl(address)])
  expect(addresses).toEqual(PLANNER_ADDRESSES)
})
