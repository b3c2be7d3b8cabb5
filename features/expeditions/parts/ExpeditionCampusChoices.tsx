/*
 * Turns the expedition campuses into options with label and tone once, when the module loads, and
 * hands the caller's value, handler and look on to the choices.
 */
import { Choices } from "@/ui/Choices"
import { campusLabel, campusTone, EXPEDITION_CAMPUSES, type ExpeditionCampus } from "../rules/vocabulary"

const OPTIONS = EXPEDITION_CAMPUSES.map((value) => ({
  value,
  label: campusLabel(value),
  tone: campusTone(value),
}))

type ExpeditionCampusChoicesProps = {
  value: ExpeditionCampus
  onChange: (campus: ExpeditionCampus) => void
  look: "chips" | "boxes"
}

export function ExpeditionCampusChoices(props: ExpeditionCampusChoicesProps) {
  return <Choices {...props} label="校园" options={OPTIONS} />
}
