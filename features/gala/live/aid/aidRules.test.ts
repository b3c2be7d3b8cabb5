/*
 * Pins down how a request's body is composed, read back and wrapped into a payload. Composing
 * forgives a prefix without a colon, while reading insists on one, so the two tables treat "拼房 一晚"
 * differently.
 */
import { composeGalaAidBody, galaAidPayload, parseGalaAidBody } from "./aidRules"

// The prefix "今晚想找" and its colon take 5 of the 500 characters, which leaves 495 of the 600 typed.
test.each([
  ["ride", " 南站\n\u3000出发 ", "拼车：南站 出发"],
  ["ride", "拼车：南站", "拼车：南站"],
  ["room", "拼房: 一晚", "拼房：一晚"],
  ["room", "拼房 一晚", "拼房：一晚"],
  ["bring", "带东西雨伞", "带东西：雨伞"],
  ["ride", "拼车：：南站", "拼车：：南站"],
  ["ride", "拼房一晚", "拼车：拼房一晚"],
  ["find", "人".repeat(600), `今晚想找：${"人".repeat(495)}`],
  ["ride", "走", null],
  ["ride", "拼车：", null],
  ["boat", "南站出发", null],
])("a body is composed (%#)", (key, text, body) => {
  expect(composeGalaAidBody(key, text)).toBe(body)
})

// A prefix with nothing after it still names its template, and the whole body serves as the text.
test.each([
  ["拼房： 一晚 ", "room", "一晚"],
  ["拼房:一晚", "room", "一晚"],
  ["拼房 一晚", null, "拼房 一晚"],
  ["今晚想找：", "find", "今晚想找："],
  [undefined, null, ""],
])("the body %p is read back", (body, key, text) => {
  expect(parseGalaAidBody(body)).toEqual({ key, text })
})

test("a payload has its template's type, a time only where one was given, and a sound context", () => {
  expect(galaAidPayload("find", "做硬件的", " \n", "gala-1")).toStrictEqual({
    type: "find",
    body: "今晚想找：做硬件的",
    contextType: "gala",
    contextId: "gala-1",
  })
  expect(galaAidPayload("ride", "南站", "晚".repeat(41), "a".repeat(64))).toMatchObject({
    type: "custom",
    whenText: "晚".repeat(40),
  })
  // Empty, one character too long, a dot, and letters outside ASCII.
  for (const id of ["", "a".repeat(65), "a.b", "团圆"])
    expect(galaAidPayload("ride", "南站", "", id)).toBeNull()
})
