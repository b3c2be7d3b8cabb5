import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"

const WELCOMED_KEY = KEYS.welcomed
export const FIRST_RUN_SEED = "帮我在圈子里找几个值得认识的人"

let isPutOff = false

export const markWelcomed = (): void => kv.set(WELCOMED_KEY, "1")

/** Leaves the first run to the next start, since the member has come for something else. */
export function putOffFirstRun(): void {
  isPutOff = true
}

/** The question that a new member finds in the composer, once on each device. */
export function takeFirstRunSeed(): string | undefined {
  if (isPutOff || kv.getString(WELCOMED_KEY) === "1") return undefined
  markWelcomed()
  return FIRST_RUN_SEED
}
