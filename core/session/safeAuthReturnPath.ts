const ID = "[A-Za-z0-9_-]"
const UUID = "[0-9a-fA-F]{8}-(?:[0-9a-fA-F]{4}-){3}[0-9a-fA-F]{12}"

/** The pages that signing in may lead back to. A path must match one of them from end to end. */
const TARGETS = [
  "/referrals",
  `/referrals/${ID}{1,128}`,
  "/expedition/pokedex",
  `/expedition/${UUID}`,
  `/deeds\\?chain=${ID}{1,64}&deed=${ID}{1,64}`,
  `/activities\\?activity=tolva:activity:${ID}{1,64}`,
  "/gala(?:\\?host=1)?",
  "/gala\\?(?:host=1&)?focus=(?:bottle|auction|wall)",
  "/share-card",
  "/channel\\?seg=shouts&tab=open",
  `/dm/${ID}{1,128}`,
  `/undertow/${ID}{1,128}`,
  "/probe-answer\\?(?:t|probeId)=[A-Za-z0-9_.:~-]{1,512}&step=wall",
]
const TARGET = new RegExp(`^(?:${TARGETS.join("|")})$`)

function decoded(text: string): string | null {
  try {
    return decodeURIComponent(text)
  } catch {
    return null
  }
}

/** The page to open after signing in, in its decoded form, or null when it isn't one of those allowed. */
export function safeAuthReturnPath(path: unknown): string | null {
  if (typeof path !== "string") return null
  const target = decoded(path.trim())?.replace(/^\/web(?=\/|$)/, "") ?? ""
  return TARGET.test(target) ? target : null
}
