import type { Page } from "@playwright/test"

/** Taps a toast that leads somewhere. It is soon gone, so the tap doesn't wait until it stands still. */
export const followToast = (page: Page, text: string): Promise<void> =>
  page.getByTestId("moving-toast").getByRole("button", { name: text }).dispatchEvent("click")
