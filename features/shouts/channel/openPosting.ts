import { openChat } from "@/ui/navigation"

/** Shouts, ideas and bounties are all written on the chat's home, in one section. */
export const openPosting = (): void => openChat({ focus: "cast" })
