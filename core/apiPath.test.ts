/*
 * Checks that slashes and hashes in an id are encoded, and that empty and dot segments throw.
 */
import { apiPath } from "./apiPath"

test("an id can't lead a request to another path", () => {
  expect(apiPath`/api/dm/${"../auth/logout#"}/read`).toBe("/api/dm/..%2Fauth%2Flogout%23/read")
  for (const id of ["", ".", ".."]) expect(() => apiPath`/api/dm/${id}`).toThrow("invalid_path_segment")
})
