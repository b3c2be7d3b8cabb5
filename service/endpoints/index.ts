import { auth } from "./auth"
import { channel } from "./channel"
import { chat } from "./chat"
import { inbox } from "./inbox"
import { invite } from "./invite"
import { landing } from "./landing"
import { me } from "./me"
import { members } from "./members"
import { online } from "./online"
import { profile } from "./profile"
import { push } from "./push"
import { track } from "./track"

/** One file a family; a new one is named here. */
export const FAMILIES = [
  auth,
  invite,
  landing,
  me,
  profile,
  members,
  chat,
  inbox,
  channel,
  online,
  push,
  track,
]
