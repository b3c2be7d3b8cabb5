import { createSerialQueue } from "./serialQueue"

/** The one order of all push work, sign-out included: a registration never overtakes the end of its session. */
export const enqueuePushRegistration = createSerialQueue()
