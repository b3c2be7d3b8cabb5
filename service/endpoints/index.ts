import { auth } from "./auth"
import { channel } from "./channel"
import { chat } from "./chat"
import { deletion } from "./deletion"
import { dm } from "./dm"
import { dmPlan } from "./dmPlan"
import { inbox } from "./inbox"
import { invite } from "./invite"
import { landing } from "./landing"
import { me } from "./me"
import { meetup } from "./meetup"
import { members } from "./members"
import { nearMiss } from "./nearMiss"
import { online } from "./online"
import { pods } from "./pods"
import { portrait } from "./portrait"
import { probe } from "./probe"
import { profile } from "./profile"
import { push } from "./push"
import { realtime } from "./realtime"
import { safety } from "./safety"
import { search } from "./search"
import { track } from "./track"

/** One file a family; a new one is named here. */
export const FAMILIES = [
  auth,
  invite,
  landing,
  me,
  deletion,
  profile,
  members,
  search,
  chat,
  meetup,
  inbox,
  dm,
  dmPlan,
  pods,
  safety,
  channel,
  realtime,
  online,
  push,
  nearMiss,
  probe,
  portrait,
  track,
]
