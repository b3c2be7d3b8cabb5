import { defineState } from "../../community"

/** When each member last changed their card, by member id. */
export const cardChangedAt = defineState(() => new Map<string, number>())
