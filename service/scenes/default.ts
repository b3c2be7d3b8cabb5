import { type Community, foundCommunity } from "../community"
import { everyMember } from "../members"

/** Everybody is aboard, and nobody has written to anybody yet. */
export const defaultScene = (): Community => foundCommunity(everyMember())
