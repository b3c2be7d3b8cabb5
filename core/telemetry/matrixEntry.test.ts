/*
 * Runs the classifier over a table of failures, odd ones included: status 0 is a network failure,
 * status 200 tells nothing, and an abort counts like a failed fetch.
 */
import { ApiError } from "../api/errors"
import { classifyMatrixEntryError } from "./matrixEntry"

const answered = (status: number) => new ApiError(`status ${status}`, status, false)

test.each([
  [answered(0), "network"],
  [answered(200), "unknown"],
  [answered(403), "auth"],
  [answered(422), "validation"],
  [answered(500), "server"],
  [new TypeError("fetch failed"), "network"],
  [Object.assign(new Error("aborted"), { name: "AbortError" }), "network"],
  [null, "unknown"],
])("%s counts as %s", (error, errorClass) => {
  expect(classifyMatrixEntryError(error)).toBe(errorClass)
})
