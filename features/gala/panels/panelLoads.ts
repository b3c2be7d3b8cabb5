const running = new Set<Promise<unknown>>()

/** Counts a panel's code as on its way until it has come or failed. */
export function countPanelLoad<Loaded>(load: Promise<Loaded>): Promise<Loaded> {
  running.add(load)
  return load.finally(() => running.delete(load))
}

/** Calls back once no panel's code is on its way, and returns what cancels that. */
export function whenPanelsHaveCome(onCome: () => void): () => void {
  let isWaiting = true
  Promise.allSettled(running).then(() => isWaiting && onCome())
  return () => {
    isWaiting = false
  }
}
