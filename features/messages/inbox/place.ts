export type Segment = "meet" | "match" | "pod" | "sys"
/** Within the meetups: invitations that came in, and those that went out. */
export type MeetChip = "in" | "out"

/** Which part of the inbox is open. */
export type Place = { segment: Segment; chip: MeetChip }

export const FIRST_PLACE: Place = { segment: "meet", chip: "in" }
export const SENT_INVITES: Place = { segment: "meet", chip: "out" }

const PLACES = new Map<string | undefined, Partial<Place>>([
  ["in", { segment: "meet", chip: "in" }],
  ["meet", { segment: "meet", chip: "in" }],
  ["out", SENT_INVITES],
  ["course", { segment: "match" }],
  ["match", { segment: "match" }],
  ["pod", { segment: "pod" }],
  ["pods", { segment: "pod" }],
  ["sys", { segment: "sys" }],
  ["notify", { segment: "sys" }],
  ["通知", { segment: "sys" }],
])

/** What a link's `tab` parameter asks for; undefined when it means nothing here. */
export const mapTabParam = (tab: string | undefined): Partial<Place> | undefined => PLACES.get(tab)
