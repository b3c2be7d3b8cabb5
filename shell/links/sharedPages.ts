export type ShareRelayKind = "card" | "activity" | "referral" | "shout"

/** What a short link opens in the app, and whether it introduces the member who sent it. */
const SHARED_PAGES = {
  card: { pageOf: (id: string) => `/profile-burst?test=${id}`, introducesSender: true },
  activity: { pageOf: (id: string) => `/activities?activity=tolva:activity:${id}`, introducesSender: false },
  referral: { pageOf: (id: string) => `/referrals/${id}`, introducesSender: true },
  shout: { pageOf: (id: string) => `/shout-view?id=${id}`, introducesSender: false },
} satisfies Record<ShareRelayKind, unknown>

const SHARED_PATH = /^\/api\/s\/(\w+)\/([A-Za-z0-9_-]{1,64})$/

/** What a short link stands for; undefined for any other address. */
export function readShareRelay(path: string): { page: string; introducesSender: boolean } | undefined {
  const [, kind = "", id = ""] = SHARED_PATH.exec(path) ?? []
  if (!Object.hasOwn(SHARED_PAGES, kind)) return undefined
  const { pageOf, introducesSender } = SHARED_PAGES[kind as ShareRelayKind]
  return { page: pageOf(id), introducesSender }
}

/** The page that a short link stands for, with the parameters that it passes on; undefined for any other address. */
export function sharedPageOf(url: URL): URL | undefined {
  const shared = readShareRelay(url.pathname)
  if (!shared) return undefined
  const page = new URL(shared.page, url)
  for (const name of shared.introducesSender ? ["invite", "u"] : ["invite"]) {
    const value = url.searchParams.get(name)
    if (value) page.searchParams.set(name, value)
  }
  return page
}
