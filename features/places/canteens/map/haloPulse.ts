/** How the ring round the focused pin swells and fades, and comes back to rest. */
export const HALO_PULSE = {
  times: 3,
  outMs: 620,
  backMs: 420,
  rest: { scale: 0.82, opacity: 0.92 },
  peak: { scale: 1.38, opacity: 0.16 },
} as const
