/** Yellow while something still waits for the network, a pale red for what will not go out. */
export const QUEUE_TONES = {
  waiting: { backgroundColor: "#fff6d9", borderColor: "#e6cf8a" },
  failed: { backgroundColor: "#fbeceb", borderColor: "#e5bdb9" },
} as const
