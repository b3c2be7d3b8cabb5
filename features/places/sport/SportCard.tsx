/*
 * Shows one sports venue as a card whose button opens an invitation for it. The invitation takes
 * its campus from the place itself, and its wording from the project chosen in the guide.
 */
import { twoDigits } from "@/core/numbers"
import { openPartnerInvite } from "@/features/partners/openPartnerInvite"
import { GuideButton } from "../guide/GuideButton"
import { PlaceCard } from "../guide/PlaceCard"
import { useGuide } from "../guide/useGuide"
import { placeCampus, SPORT_INVITE_VERBS, type SportPlace, type SportProject } from "./sportPlace"

/**
 * `number` is the position shown to the user, counted from 1 by the caller. `project` is the
 * guide's current filter, not a property of the place.
 */
type SportCardProps = { place: SportPlace; number: number; project: SportProject; selected: boolean }

export function SportCard({ place, number, project, selected }: SportCardProps) {
  const { accent } = useGuide()
  const { name, area, bestFor, note } = place
  // A venue that offers several sports gets a different verb under each filter, while `bestFor`
  // stays the same.
  const detail = `${SPORT_INVITE_VERBS[project]} · ${bestFor}`
  return (
    <PlaceCard
      testID={`sport-card-${name}`}
      eyebrow={`${twoDigits(number)} · ${area}`}
      name={name}
      motto={`可约 · ${bestFor}`}
      summary={note}
      style={selected && { borderColor: accent }}
      actions={
        <GuideButton
          label="约运动搭子 →"
          description={`约运动搭子：${name}`}
          onPress={() =>
            openPartnerInvite({ scene: "sport", campus: placeCampus(place), place: name, detail })
          }
        />
      }
    />
  )
}
