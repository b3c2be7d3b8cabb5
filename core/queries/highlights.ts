import * as v from "valibot"
import { postAction } from "../api/actions"
import { type Highlights, HighlightsSchema } from "../highlights"
import type { HeldIdentity } from "../session/session"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { serverQuery } from "./serverQuery"

const PATH = "/api/me/highlights"
const FRESH_MS = 60_000

export const highlightsQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", userId || SIGNED_OUT_OWNER, "highlights"],
    path: PATH,
    schema: HighlightsSchema,
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
  })

export const saveHighlights = async (highlights: Highlights, identity: HeldIdentity): Promise<Highlights> =>
  v.parse(HighlightsSchema, await postAction(PATH, highlights, identity))

/** Only a proposal for the editor's form: what the member has saved stays until they save again. */
export const previewHighlights = async (): Promise<Highlights> =>
  v.parse(HighlightsSchema, await postAction(PATH, { regenerate: true, preview: true }))

/** Has the assistant draw the highlights anew from the member's card, in place of the saved ones. */
export const regenerateHighlights = async (): Promise<Highlights> =>
  v.parse(HighlightsSchema, await postAction(PATH, { regenerate: true }))
