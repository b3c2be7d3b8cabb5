/*
 * Checks both halves of how the web build names itself: first under which platform, version,
 * service and page the identity headers are built at all, then on which request paths they are
 * sent. The first table varies one condition at a time from a page that qualifies, so each refused
 * row points to a single rule.
 */
import { apiClientIdentityHeaders, apiRequestHeaders, type PageEnvironment } from "./clientIdentity"

const ORIGIN = "https://service.example"
/**
 * A page that qualifies; `more` is spread last, so a row can replace its location or add the mark
 * of an embedding host.
 */
const page = (more: object = {}): PageEnvironment => ({
  location: { protocol: "https:", origin: ORIGIN, hostname: "service.example" },
  ...more,
})
/**
 * Its origin differs from the service's, yet it qualifies, because a loopback host passes whatever
 * the service's address is.
 */
const loopback = { protocol: "http:", origin: "http://localhost:1", hostname: "localhost" }
/**
 * An opaque origin is the text "null", which doesn't parse as an address although the protocol
 * looks right.
 */
const opaque = { protocol: "https:", origin: "null", hostname: "service.example" }

test.each<[string, boolean, string, string, string, PageEnvironment]>([
  ["a page of the service", true, "web", "1.0.0", ORIGIN, page()],
  ["a relative service", true, "web", "1.0.0", "/", page()],
  ["a page on this computer", true, "web", "1.0.0", ORIGIN, page({ location: loopback })],
  ["the phone", false, "android", "1.0.0", ORIGIN, page()],
  ["no page", false, "web", "1.0.0", ORIGIN, {}],
  ["another site's page", false, "web", "1.0.0", "https://other.example", page()],
  ["a service behind a password", false, "web", "1.0.0", "https://me:pw@service.example", page()],
  ["a page without an origin", false, "web", "1.0.0", ORIGIN, page({ location: opaque })],
  ["no version", false, "web", "", ORIGIN, page()],
  ["a version with a line break inside", false, "web", "1\n0", ORIGIN, page()],
  ["a web view of the phone app", false, "web", "1.0.0", ORIGIN, page({ ReactNativeWebView: {} })],
  ["a desktop shell", false, "web", "1.0.0", ORIGIN, page({ navigator: { userAgent: "X Electron/9" } })],
])("%s names itself: %s", (_name, namesItself, platform, version, apiOrigin, environment) => {
  const headers = apiClientIdentityHeaders(platform, version, apiOrigin, environment)
  expect(headers).toEqual(
    namesItself ? { "x-siltpath-client-family": "web", "x-siltpath-client-version": "1.0.0" } : {},
  )
})

test.each([
  ["/api/capabilities", "web"],
  ["/api/exploration-reflection/7?all=1", "web"],
  ["/api/capabilities-more", null],
  ["/api/capabilities/../inbox", null],
  ["//other.example/api/capabilities", null],
  ["/api/inbox", null],
])("a request to %s carries the client family %s", (path, family) => {
  // The forged header is written in another case, since header names are compared without regard
  // to case. It must vanish on every path, while the caller's content type replaces the default
  // one.
  const callerHeaders = { "X-SilTPath-Client-Family": "forged", "Content-Type": "text/plain" }
  const headers = apiRequestHeaders(path, "token", callerHeaders, { "x-siltpath-client-family": "web" })
  expect(headers.get("x-siltpath-client-family")).toBe(family)
  expect(headers.get("Content-Type")).toBe("text/plain")
  expect(headers.get("Authorization")).toBe("Bearer token")
})
