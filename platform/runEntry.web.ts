/**
 * Runs the app's first modules once the script itself has run. Packages throw and catch errors while they load, and
 * for each error the browser reads every function on its stack anew, which would be the whole script.
 */
export const runEntry = (entry: () => void): void => queueMicrotask(entry)
