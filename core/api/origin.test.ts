/*
 * Checks the order in which the possible service addresses are preferred, and that a test origin
 * is accepted only as a bare loopback HTTP address.
 */
import { resolveApiBase } from "./origin"

const builtIn = "https://service.example"

test.each([
  [{ testOrigin: "http://localhost:8787", configured: "https://a.example" }, "http://localhost:8787"],
  [{ testOrigin: "http://[::1]:8787/" }, "http://[::1]:8787"],
  [{ testOrigin: "http://localhost", isDevelopment: false }, builtIn],
  [{ configured: "https://a.example", publicOrigin: "https://b.example" }, "https://a.example"],
  [{ configured: "", publicOrigin: "https://b.example" }, "https://b.example"],
])("%j leads to %s", (settings, origin) => {
  // The row is spread last, so it can switch `isDevelopment` off; the test origin is then ignored
  // and the built-in address wins.
  expect(resolveApiBase({ isDevelopment: true, builtIn, ...settings })).toBe(origin)
})

test.each([
  "https://localhost",
  "http://service.example",
  "http://localhost/path",
  "http://localhost?query",
  "http://me@localhost",
  "localhost",
])("no test runs against %s", (testOrigin) => {
  // Wrapped in a function, so that `expect` can catch the error.
  const resolve = () => resolveApiBase({ isDevelopment: true, builtIn, testOrigin })
  expect(resolve).toThrow("must be a loopback HTTP origin")
})
