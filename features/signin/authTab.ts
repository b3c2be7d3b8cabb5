export const AUTH_TABS = ["roster", "edu", "alumni"] as const

/** The ways of signing in that have a tab of their own. */
export type AuthTab = (typeof AUTH_TABS)[number]

export const parseAuthTabParam = (value: unknown): AuthTab | undefined =>
  AUTH_TABS.find((tab) => tab === value)

let pending: AuthTab | undefined

/** The next sign-in screen to open shows this tab. */
export function setPendingAuthTab(tab: AuthTab): void {
  pending = tab
}

export function consumePendingAuthTab(): AuthTab | undefined {
  const tab = pending
  pending = undefined
  return tab
}
