import { ApiError } from "./api/errors"
import { failureText } from "./failureText"

const parserError = () => {
  try {
    return JSON.parse('{"ok":')
  } catch (error) {
    return error
  }
}

test.each([
  ["the service's refusal", new ApiError("名额已满", 409, false), "名额已满"],
  ["an error without words", new Error(), "请稍后再试"],
  ["a programmer's mistake", new TypeError("x is not a function"), "请稍后再试"],
  ["an answer cut short", parserError(), "请稍后再试"],
])("%s reads %s", (_case, reason, text) => {
  expect(failureText(reason, "请稍后再试")).toBe(text)
})
