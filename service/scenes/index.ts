import type { Community } from "../community"
import { defaultScene } from "./default"
import { invitationsScene } from "./invitations"
import { longInbox } from "./longInbox"
import { longThread } from "./longThread"
import { relayThread } from "./relayThread"
import { twoFriends } from "./twoFriends"

/** The starting points that a reset can ask for by name. */
export const SCENES = new Map<string, () => Community>([
  ["default", defaultScene],
  ["two-friends", twoFriends],
  ["relay-thread", relayThread],
  ["invitations", invitationsScene],
  ["long-inbox", longInbox],
  ["long-thread", longThread],
])
