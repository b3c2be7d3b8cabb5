import type { CardMemory } from "../cardMemory"

/** While it is open whether the invitation goes out by itself, its card must not offer to send it. */
export const isDeciding = (memory: CardMemory) => memory.cell("deciding", false)
