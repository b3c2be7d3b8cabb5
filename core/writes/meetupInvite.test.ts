/*
 * Checks the key that identifies a group invitation, and the words a failed invitation gets for
 * its status and body. The language is state shared by the whole module, so the test that switches
 * to English has to switch back.
 */
import { noteLanguage } from "../language"
import { groupMeetupRequestKey, meetupFailureMessage } from "./meetupInvite"

test("a group is the same in any order", () => {
  const peerIds = ["b", "a"]
  const group = { kind: "饭局", when: "周五" }
  expect(groupMeetupRequestKey({ ...group, peerIds })).toBe(
    groupMeetupRequestKey({ ...group, peerIds: ["a", "b"], topic: "" }),
  )
  // The key is made from a sorted copy; the caller's list keeps its order.
  expect(peerIds).toEqual(["b", "a"])
})

// 401, 0 and 5xx are worded by the status alone, whatever code the body holds. For 200 and the
// other 4xx the body comes first: a known code, then a text fit to show, of 120 characters at
// most. An `error` that is an object is neither, so the status decides.
test.each<[string, number | undefined, string | undefined]>([
  ["这条邀约的内容变过了 · 请重新发一次", 409, '{"error":"idempotency_conflict"}'],
  ["这条邀约的内容变过了 · 请重新发一次", 409, "{}"],
  ["不能约自己", 200, '{"ok":false,"error":"cannot_meet_self"}'],
  ["不能约自己", 400, '{"error":"cannot_meet_self"}'],
  ["邀约内容不符合要求 · 请检查后重试", 400, '{"error":{"code":"cannot_meet_self"}}'],
  ["对方暂时不收邀约", 403, '{"error":" 对方暂时不收邀约\\n"}'],
  ["发送失败 · 请重试", 403, '{"error":"see the stack"}'],
  ["发送失败 · 请重试", 410, undefined],
  ["x".repeat(120), 410, `{"error":"${"x".repeat(120)}"}`],
  ["发送失败 · 请重试", 410, `{"error":"${"x".repeat(121)}"}`],
  ["登录已失效 · 请重新登录后再发", 401, '{"error":"cannot_meet_self"}'],
  ["对方还没在圈子里 · 请换一位船员", 404, undefined],
  ["服务暂时不可用 · 请稍后重试", 502, '{"error":"cannot_meet_self"}'],
  ["网络连接失败 · 请重试", 0, undefined],
  ["发送失败 · 请重试", undefined, undefined],
])("says %s", (message, statusCode, body) => {
  expect(meetupFailureMessage({ statusCode, body })).toBe(message)
})

test("says that a draft is still there", () => {
  const message = (statusCode: number) => meetupFailureMessage({ statusCode }, { keepsDraft: true })
  expect(message(410)).toBe("发送失败 · 草稿已保留，请重试")
  expect(message(502)).toBe("服务暂时不可用 · 草稿已保留，请稍后重试")
})

test("says it in English to who reads English, but for the service's own words", () => {
  noteLanguage("en")
  const message = (statusCode: number, body?: string) =>
    meetupFailureMessage({ statusCode, body }, { keepsDraft: true })
  const shown = [0, 200, 400, 401, 404, 409, 410, 429, 502].map((status) => message(status))
  // All four come with a 409, whose own words must give way to those of the code.
  const named = ["cannot_meet_self", "idempotency_conflict", "relay_pair_invalid", "meetup_not_created"].map(
    (error) => message(409, JSON.stringify({ error })),
  )
  // Printable ASCII and the middle dot: a single Chinese character left over fails.
  for (const words of [...shown, ...named]) expect(words).toMatch(/^[ -~·]+$/)
  expect(message(0)).toBe("No connection · your draft is kept, please try again")
  expect(message(403, '{"error":"对方暂时不收邀约"}')).toBe("对方暂时不收邀约")
  noteLanguage("zh")
})
