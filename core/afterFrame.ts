/** Resolves once the next frame has been painted: what waits for it doesn't hold up what is about to be shown. */
export const afterFrame = (): Promise<void> =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
