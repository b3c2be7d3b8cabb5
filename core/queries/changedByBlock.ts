import { badgesQuery } from "./badges"
import { blocklistQuery } from "./blocklist"
import { briefingQuery } from "./briefing"
import { berthQuery, weeklyBottleQuery } from "./captainsPicks"
import { CARD_PEOPLE } from "./cardPeople"
import { channelMatchesQuery } from "./channelMatches"
import { chartMatchQuery } from "./chartMatch"
import { ALL_COHORTS } from "./cohorts"
import { ALL_CURRENT_ACTIONS } from "./currentActions"
import { ALL_DINNERS } from "./dinner"
import { dmListQuery } from "./dmList"
import { EVERY_ECHO } from "./echo"
import { BOTH_SHORES } from "./ferry"
import { inboxQuery } from "./inbox"
import { inviteChainQuery } from "./inviteChain"
import { membersQuery } from "./members"
import { ALL_SEARCHES } from "./peopleSearch"
import { podListQuery } from "./pods"
import { allPoolItems } from "./poolItems"
import { ALL_REFERRALS } from "./referrals"
import { secretaryQuery } from "./secretary"
import { ALL_SHOUTS } from "./shouts"
import { visitorsPeekQuery, visitorsQuery } from "./visitors"
import { ALL_VOYAGE_REPORTS, VOYAGE_TIMELINE } from "./voyageRecords"
import { WALL_PEEK } from "./wallPeek"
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
  ALL_CURRENT_ACTIONS,
  EVERY_ECHO,
  visitorsQuery(),
  visitorsPeekQuery(),
  WALL_PEEK,
  badgesQuery(),
  inviteChainQuery(),
  ALL_DINNERS,
  VOYAGE_TIMELINE,
  ALL_VOYAGE_REPORTS,
  membersQuery(),
  briefingQuery(),
  ...Object.values(CARD_PEOPLE).map((queryKey) => ({ queryKey })),
]
