import { useCardState } from "./cardState"

/** Whether the member has begun to write in the turn's card, or to send from it. */
export const useIsWrittenIn = () => useCardState("isWrittenIn", false)
