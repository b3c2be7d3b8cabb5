/** The phone has no browser history. */
export function useFirstPageInHistory(): void {}
