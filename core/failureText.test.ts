/*
 * Checks which words a member gets to see: the failure's own where it has some meant for them,
 * otherwise the given ones. The language is shared between tests, so the last one sets it back.
 */
import { ApiError, apiErrorUserMessage } from "./api/errors"
import { failureText } from "./failureText"
import { noteLanguage } from "./language"

const parserError = () => {
  try {
    // A real parser error, whose message is written by the JavaScript engine and must not reach
    // the member.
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

test("English members read the client's own words in English, and the service's as they come", () => {
  noteLanguage("en")
  const failed = (status: number, body: object) =>
    failureText(new ApiError(apiErrorUserMessage(status, JSON.stringify(body)), status, false), "")
  expect([failed(503, {}), failed(404, {}), failed(404, { msg: "名额已满" })]).toEqual([
    "The service is unavailable for now, please try again later",
    "Nothing was found for this",
    "名额已满",
  ])
  noteLanguage("zh")
})
