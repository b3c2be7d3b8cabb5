/*
 * Opens the card editor, either as a whole or at one given section.
 */
import { openPage } from "@/ui/navigation"

export type CardPart = "basics" | "school" | "bio" | "company"

export const openCardEditor = (): void => openPage("/card-edit")

export const openCardEditorAt = (section: CardPart): void =>
  openPage({ pathname: "/card-edit", params: { section } })
