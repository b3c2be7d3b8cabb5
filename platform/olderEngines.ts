/** Hermes comes with the app, and has all that it calls. */
export const supplyMissingBuiltIns = (): void => {}
