import { webOrigin } from "@/core/api/origin"
import { openOutside } from "./openOutside"

export const SERVICE_PAGES = ["privacy", "terms", "support"] as const

export type ServicePage = (typeof SERVICE_PAGES)[number]

/** Opens one of the service's own pages in the browser; where there is none, nothing happens. */
export function openServicePage(page: ServicePage): void {
  openOutside(`${webOrigin()}/${page}/`)
}
