import type { Page } from "@playwright/test"
import type { ServiceControls } from "../support/controls"

export const sheetOf = (page: Page) => page.getByRole("dialog")

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).click()

/** The bodies of the relay writes so far, oldest first. */
export const relayWrites = async (service: ServiceControls) =>
  (await service.requests("/api/context-relay", "POST")).map(({ body }) => JSON.parse(body))
