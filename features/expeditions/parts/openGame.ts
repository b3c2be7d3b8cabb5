/*
 * Opens the page of one expedition, given its id.
 */
import { openPage } from "@/ui/navigation"

export const openGame = (id: string): void => openPage({ pathname: "/expedition/[id]", params: { id } })
