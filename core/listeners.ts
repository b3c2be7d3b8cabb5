/** Those who want to hear of something that happens outside React, such as a change of what they show. */
export function createListeners<News extends unknown[] = []>() {
  type Listener = (...news: News) => void
  const listeners = new Set<Listener>()
  return {
    /** Returns what unsubscribes. */
    subscribe(listener: Listener): () => void {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    tell(...news: News): void {
      // Copied, since one may leave or join while the others are being told.
      for (const listener of [...listeners]) listener(...news)
    },
  }
}
