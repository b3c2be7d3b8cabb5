/*
 * Keeps the outbox in the page's lasting storage on the web.
 */
import { webStorage } from "@/platform/webStorage"
import { createLocalOutbox, type LocalOutbox } from "./createLocalOutbox"

export const localOutbox: LocalOutbox = createLocalOutbox(webStorage.lasting)
