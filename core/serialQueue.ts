export type SerialQueue = <Result>(task: () => Promise<Result> | Result) => Promise<Result>

/** Runs tasks one after another in call order; a task that fails does not stop those behind it. */
export function createSerialQueue(): SerialQueue {
  let last: Promise<unknown> = Promise.resolve()
  return (task) => {
    const run = last.then(task)
    last = run.catch(() => {})
    return run
  }
}
