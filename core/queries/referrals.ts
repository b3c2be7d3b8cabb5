/** Every list of referrals and every single post. */
export const ALL_REFERRALS = { queryKey: ["referrals"] } as const
