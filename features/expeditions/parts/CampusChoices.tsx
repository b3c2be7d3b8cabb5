/*
 * Offers the expedition campuses as one set of choices. The caller's value, handler and look are
 * spread first, so the fixed label and options after them win.
 */
import { Choices } from "@/ui/Choices"
import { campusLabel, campusTone, EXPEDITION_CAMPUSES, type ExpeditionCampus } from "../rules/vocabulary"

const OPTIONS = EXPEDITION_CAMPUSES.map((value) => ({
  value,
  label: campusLabel(value),
  tone: campusTone(value),
}))

type CampusChoicesProps = {
  value: ExpeditionCampus
  onChange: (campus: ExpeditionCampus) => void
  look: "chips" | "boxes"
}

export function CampusChoices(props: CampusChoicesProps) {
  return <Choices {...props} label="校园" options={OPTIONS} />
}
