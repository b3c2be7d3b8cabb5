import { ownValue } from "@/core/ownValue"
import { resultFromKey } from "../personaTests"
import type { PersonaResult } from "../scoring/persona"
import type { OwnPersonas } from "../useOwnPersonas"

/** The device's result comes first: it has the member's own answers, and may not have reached the service yet. */
export const ownResultOf = (
  testId: string,
  { stored, remoteKeys }: Pick<OwnPersonas, "stored" | "remoteKeys">,
): PersonaResult | undefined => stored.get(testId) ?? resultFromKey(testId, ownValue(remoteKeys, testId))
