type SystemPath = { path: string; initial: boolean }

/** Keeps the navigator from opening links by itself, with parameters that only the app may give. */
export function redirectSystemPath({ initial }: SystemPath): string | null {
  return initial ? "/" : null
}
