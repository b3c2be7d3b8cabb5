/** Runs the app's first modules. */
export const runEntry = (entry: () => void): void => entry()
