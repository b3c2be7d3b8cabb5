/*
 * Pins the order of precedence: presentable server text, then the words for certain statuses, then
 * form errors, which outrank even a 500.
 */
import { meetupPostErrorCopy } from "./errorCopy"

test.each([
  [409, { msg: "你们已经约过了" }, "你们已经约过了"],
  [409, { msg: "" }, "这条刚才已经发过了"],
  [401, undefined, "登录态过期了，重新登录再试"],
  [500, { fieldErrors: {} }, "这条发不出去（我们的问题，已记录）"],
  [502, { msg: "connect ECONNREFUSED" }, "我们这边出了点问题，稍后重试"],
  [400, {}, "没能发出去，稍后重试"],
])("an invitation refused with %i and %p reads %s", (status, body, words) => {
  expect(meetupPostErrorCopy(status, body)).toBe(words)
})
