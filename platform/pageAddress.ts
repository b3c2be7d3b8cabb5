/** Takes parameters out of the address that the page was loaded with; the phone has none. */
export function dropPageParameters(_names: readonly string[]): void {}
