import { createSerialQueue, type SerialQueue } from "../serialQueue"

const inTurn = createSerialQueue()
let last: Promise<unknown> = Promise.resolve()

/** The one order of all push work, sign-out included: a registration never overtakes the end of its session. */
export const enqueuePushRegistration: SerialQueue = (task) => {
  const run = inTurn(task)
  last = run.catch(() => {})
  return run
}

/** Waits for everything in the queue, also for what joins it meanwhile. */
export async function awaitPushRegistrationIdle(): Promise<void> {
  let awaited: Promise<unknown>
  do {
    awaited = last
    await awaited
  } while (awaited !== last)
}
