import { wholeCount } from "@/core/numbers"
import type { SearchResult } from "@/core/queries/peopleSearch"
import { ProfilePinSet } from "../pins/ProfilePinSet"
import type { PinSize } from "../pins/pinMeasures"

/** A card of the directory has none: its pins come with the service's answer. */
const hasProfilePinData = ({ memberNo, joinedAt, helped, inviteCount, portraitPct = 0 }: SearchResult) =>
  Boolean(memberNo || joinedAt || wholeCount(helped) || wholeCount(inviteCount) || portraitPct > 0)

/** What somebody who was found has earned. */
export function ResultPins({ person, size }: { person: SearchResult; size: PinSize }) {
  if (!hasProfilePinData(person)) return null
  return (
    <ProfilePinSet
      size={size}
      memberNo={person.memberNo}
      joinedAt={person.joinedAt}
      inviteCount={person.inviteCount}
      helped={person.helped}
      titleText={person.title?.pinText}
      titleIsCurrent={person.title?.isCurrent}
      portraitPct={person.portraitPct}
      completedAssessments={person.completedAssessments}
    />
  )
}
