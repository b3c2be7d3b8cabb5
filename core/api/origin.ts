/*
 * Settles once, when the module loads, which address requests go to. `resolveApiBase` holds the
 * order of preference as a pure function, and `apiBase` hands out the one result, so later changes
 * to a setting have no effect.
 */
import { pageOrigin } from "@/platform/page"
import { isLoopback, parseUrl } from "../parseUrl"
import { settings } from "../settings"

const TEST_ORIGIN_SETTING = "EXPO_PUBLIC_TEST_ORIGIN"

export type OriginSettings = {
  isDevelopment: boolean
  testOrigin?: string
  configured?: string
  publicOrigin?: string
  builtIn: string
}

/**
 * Refuses rather than falls back, so a mistyped test origin can't send a test run to a real
 * service.
 */
function loopbackOrigin(value: string): string {
  const url = parseUrl(value)
  const isBareLoopback =
    url?.protocol === "http:" &&
    isLoopback(url.hostname) &&
    url.pathname === "/" &&
    !url.search &&
    !url.hash &&
    !url.username &&
    !url.password
  if (!isBareLoopback) throw new Error(`${TEST_ORIGIN_SETTING} must be a loopback HTTP origin`)
  return url.origin
}

export function resolveApiBase(origins: OriginSettings): string {
  if (origins.testOrigin && origins.isDevelopment) return loopbackOrigin(origins.testOrigin)
  // `||` and not `??`, since a setting left as an empty string must be passed over too.
  return origins.configured || origins.publicOrigin || origins.builtIn
}

const resolved = resolveApiBase({
  isDevelopment: __DEV__,
  testOrigin: process.env.EXPO_PUBLIC_TEST_ORIGIN,
  configured: settings.apiBase,
  publicOrigin: process.env.EXPO_PUBLIC_ORIGIN,
  builtIn: pageOrigin ?? settings.webOrigin,
})

/** Where requests go: this, then a path that begins with "/api/". */
export const apiBase = (): string => resolved

/** Where the service's pages and pictures lie. */
export const webOrigin = (): string => pageOrigin ?? settings.webOrigin
