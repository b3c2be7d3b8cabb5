import { createLocalOutbox, type LocalOutbox } from "./createLocalOutbox"

/** The phone keeps nothing: its inbox shows the service's list alone. */
export const localOutbox: LocalOutbox = createLocalOutbox({
  getItem: () => null,
  setItem: () => {},
  removeItem: () => {},
})
