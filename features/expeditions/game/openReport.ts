/*
 * Opens the report page, passing the expedition's id as a route parameter.
 */
import { openPage } from "@/ui/navigation"

export const openReport = (id: string): void => openPage({ pathname: "/expedition/report", params: { id } })
