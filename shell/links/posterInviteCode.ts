/** Which invite code a poster and its link carry. While it is pending there is neither. */
export type PosterInviteCodeChoice =
  | { kind: "pending"; code?: undefined }
  | { kind: "owned" | "campaign-anonymous" | "campaign-fallback"; code: string }

const OWNED_CODE = /^[A-Za-z0-9_-]{1,128}$/

export function resolvePosterInviteCode(known: {
  authLoaded?: boolean
  isSignedIn: boolean
  /** The request for the member's own code has ended, well or not. */
  settled: boolean
  ownedCode?: string
  ownedOwnerId?: string
  expectedOwnerId?: string
  campaignCode: string
}): PosterInviteCodeChoice {
  const { authLoaded = true, isSignedIn, settled, campaignCode } = known
  const [code = "", owner, member] = [known.ownedCode, known.ownedOwnerId, known.expectedOwnerId].map(
    (text) => text?.trim(),
  )
  if (!authLoaded) return { kind: "pending" }
  if (!isSignedIn) return { kind: "campaign-anonymous", code: campaignCode }
  if (OWNED_CODE.test(code) && member && owner === member) return { kind: "owned", code }
  return settled ? { kind: "campaign-fallback", code: campaignCode } : { kind: "pending" }
}
