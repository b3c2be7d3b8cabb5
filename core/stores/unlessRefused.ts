/** The result of a store's work; undefined where the store is full or switched off. */
export function unlessRefused<Result>(work: () => Result): Result | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}
