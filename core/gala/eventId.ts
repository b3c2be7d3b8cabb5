/**
 * Also ends the item id that entry.ts builds for the gala.
 */
export const GALA_EVENT_ID = "zur-mba-gala-20260828"
