/*
 * Gives each notification kind an icon and an English title from one table, and a general pair for
 * a kind that the table lacks.
 */
import type { NotificationKind } from "@/shell/notificationKinds"

/**
 * Read by position: shipNewsIcon takes index 0 and englishTitleOf index 1, so the order must hold.
 */
type KindLook = readonly [icon: string, englishTitle: string]

const USUAL_LOOK: KindLook = ["📡", "Activity update"]

/**
 * A Map, since kind is any string from the service: "constructor" finds nothing here, where a
 * plain object would return an inherited member. The satisfies check rejects a misspelt kind, but
 * Partial lets one be left out, so a new kind compiles without an entry and gets the usual look.
 */
const LOOKS = new Map<string, KindLook>(
  Object.entries({
    referral_new: ["🤝", "New referral opportunity"],
    intro_request: ["🌉", "Introduction relay request"],
    pod_invite: ["🌉", "Room invitation"],
    touch: ["👋", "Someone reached out"],
    touch_back: ["👋", "They reached back"],
    intent_match: ["✦", "New intent match"],
    context_relay_match: ["✦", "New relay match"],
    meetup_accept: ["🤝", "Meetup accepted"],
    friday_meetup: ["🍽", "Friday meetup"],
    idea_response: ["💬", "New idea response"],
    bounty_response: ["💬", "New bounty response"],
    deed_reported: ["🤝", "Deed awaiting confirmation"],
    deed_confirmed: ["✅", "Deed confirmed"],
    deed_payback: ["↩️", "A favor returned"],
    bottle_reply: ["🍶", "New bottle reply"],
    bottle_received: ["🍶", "Bottle received"],
    silent_answer: ["🔮", "New anonymous answer"],
    glow_mutual: ["✨", "Mutual signal"],
    match_reveal: ["🎭", "Identity match revealed"],
    weekly_recap: ["🗞", "Weekly recap"],
    capsule: ["⏳", "Time capsule delivered"],
    shout_claimed: ["📣", "Call answered"],
    invite_credit: ["🎟", "Invitation credit"],
    invitee_retained: ["🎟", "Invitee milestone"],
  } satisfies Partial<Record<NotificationKind, KindLook>>),
)

/**
 * "capsule" gives ⏳; "idea" has no entry and gives 📡.
 */
export const shipNewsIcon = (kind: string) => (LOOKS.get(kind) ?? USUAL_LOOK)[0]

/** The service writes its titles in Chinese only. */
export const englishTitleOf = (kind: string) => (LOOKS.get(kind) ?? USUAL_LOOK)[1]
