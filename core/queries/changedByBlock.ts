import { blocklistQuery } from "./blocklist"
import { berthQuery, weeklyBottleQuery } from "./captainsPicks"
import { channelMatchesQuery } from "./channelMatches"
import { chartMatchQuery } from "./chartMatch"
import { ALL_COHORTS } from "./cohorts"
import { dmListQuery } from "./dmList"
import { BOTH_SHORES } from "./ferry"
import { inboxQuery } from "./inbox"
import { ALL_SEARCHES } from "./peopleSearch"
import { podListQuery } from "./pods"
import { allPoolItems } from "./poolItems"
import { ALL_REFERRALS } from "./referrals"
import { secretaryQuery } from "./secretary"
import { ALL_SHOUTS } from "./shouts"
import { whispersQuery } from "./whispers"

/** The lists of people and of what they wrote that are out of date once somebody is blocked or unblocked. */
export const changedByBlock = () => [
  blocklistQuery(),
  dmListQuery(),
  inboxQuery(),
  channelMatchesQuery(),
  podListQuery(),
  ALL_SEARCHES,
  ALL_COHORTS,
  ALL_SHOUTS,
  ALL_REFERRALS,
  allPoolItems("idea"),
  allPoolItems("bounty"),
  chartMatchQuery(),
  secretaryQuery(),
  whispersQuery(),
  BOTH_SHORES,
  berthQuery(),
  weeklyBottleQuery(),
]
