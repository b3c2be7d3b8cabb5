import { defineState } from "../../community"

/** A mail that the real service would send. */
export type Mail = { at: number; to: string; code: string }

/** Oldest first. */
export const sentMail = defineState((): Mail[] => [])

/** The sign-in code last mailed to each address. */
export const emailCodes = defineState(() => new Map<string, { code: string; expiresAt: number }>())

/** The e-mail address that each unused invite code was issued for. */
export const inviteCodes = defineState(() => new Map<string, string>())
