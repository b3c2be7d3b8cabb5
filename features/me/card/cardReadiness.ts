import type { ProfileView } from "@/core/queries/ownProfile"
import { hasUsableName, isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { isSet } from "../dossier/identity"
import type { CardPart } from "./openCardEditor"

type Card = Pick<ProfileView, "name" | "school" | "bio" | "company" | "role" | "tags" | "probeTags">

/** The service may send its own words for an empty bio. */
export const hasBio = ({ bio }: Card): boolean => !!bio && !bio.startsWith("还没填")

/** The first part of the card that must be filled in before it can be shared. */
export function missingCardPart(card: Card): CardPart | undefined {
  if (!hasUsableName(card.name)) return "basics"
  if (!isSet(card.school)) return "school"
  if (!hasBio(card)) return "bio"
  return isSelfDiscoverable(card) ? undefined : "company"
}
