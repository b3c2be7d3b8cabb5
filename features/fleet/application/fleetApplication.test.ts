/*
 * Pins down how answers of the server are checked and how failures are worded for the member. The
 * first table runs the unwrapping and the parsing together, as a fault may be found by either; the
 * last one covers the error line.
 */
import { ApiError } from "@/core/api/errors"
import { SAVED_DRAFT } from "../parts/testRecords"
import { applicationFromResponse, fleetErrorMessage, parseFleetApplication } from "./fleetApplication"

/**
 * The word passed to both functions opens each complaint, which is why the expected texts start
 * with it.
 */
const check = (answer: unknown) => parseFleetApplication(applicationFromResponse(answer, "保存"), "保存")
/**
 * The given fields are spread last and replace those of the sound draft.
 */
const withFields = (fields: object) => ({ application: { ...SAVED_DRAFT, ...fields } })

// Some rows hold two faults to fix the order: status is reported before school, and mascotImageUrl
// before createdAt. The row with an empty school complains about program, so an empty string
// passes as a school.
test.each([
  [{}, "缺少 application"],
  ["<html>", "缺少 application"],
  [{ application: null }, " application 不能为空"],
  [{ application: [] }, " application 格式无效"],
  [{ application: {} }, " application.status 无效"],
  [withFields({ status: "sunk", school: 1 }), " application.status 无效"],
  [{ application: { status: "draft", school: "" } }, " application.program 必须是字符串"],
  [withFields({ mascotImageUrl: null, createdAt: "" }), " application.mascotImageUrl 必须是字符串"],
  [withFields({ createdAt: "  " }), " application.createdAt 时间无效"],
  [withFields({ submittedAt: null }), " application.submittedAt 时间无效"],
  [withFields({ launchedAt: "soon" }), " application.launchedAt 时间无效"],
])("answer %# is refused at its first fault", (answer, complaint) => {
  expect(() => check(answer)).toThrow(`保存响应${complaint}`)
})

test("a sound record keeps the fields that the app doesn't know", () => {
  const answer = withFields({ berth: 7 })
  expect(check(answer)).toEqual(answer.application)
})

const refusal = (words: string) => new ApiError(words, 400, false)

// The rows show a leading 404 dropped and white space folded, 120 characters cut to 80, and a
// closing body tag in capitals discarded, while "a < body" is kept. An error that isn't an
// ApiError gives the fallback alone.
test.each([
  [refusal("404  没有找到\n相关内容"), "失败 · 没有找到 相关内容"],
  [refusal("长".repeat(120)), `失败 · ${"长".repeat(80)}`],
  [refusal("a < body"), "失败 · a < body"],
  [refusal("oops</BODY>"), "失败"],
  [new SyntaxError("Unexpected token"), "失败"],
])("failure %# is told in one line", (error, line) => {
  expect(fleetErrorMessage(error, "失败")).toBe(line)
})
