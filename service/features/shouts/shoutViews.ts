/*
 * Turns a stored shout into what a given reader may see, one layer on the other. The public fields
 * are the base, shoutView adds the state and, for the author and the catchers, who wrote it and
 * where it led, and shoutDetailView puts the help record beside that. The visitors' numbers are in
 * none of these layers: bookingOf yields them apart, for the caller to add.
 */
import { resolveDeedScene } from "@/core/deeds/deedScene"
import type { Shout } from "@/core/queries/shouts"
import type { DeedHelpReceipt } from "@/features/messages/shout/shoutDetail"
import type { Community } from "../../community"
import { isoTime } from "../../time"
import { findConversation } from "../messages/conversations"
import { isBlockedBetween } from "../safety/blocks"
import { helpGivenBy } from "../standing/standing"
import { catchersOf, expiryOf, groupOf, helpStateOf, type StoredShout, statusOf } from "./shouts"

/**
 * Undefined until somebody catches the shout, and for a group recruit, which has a pod and no
 * catcherId.
 */
export const threadOf = (community: Community, { authorId, catcherId }: StoredShout) =>
  catcherId ? findConversation(community, [authorId, catcherId]) : undefined

/** What anybody with its link may read. */
export const publicShoutView = (shout: StoredShout) => ({
  id: shout.id,
  type: shout.type,
  body: shout.body,
  whenText: shout.whenText,
  targetCampus: shout.targetCampus,
  createdAt: isoTime(shout.createdAt),
  expiresAt: isoTime(expiryOf(shout)),
})

/** Who wrote it and where it led are told to its author and its catchers alone. */
export function shoutView(community: Community, shout: StoredShout, viewerId: string) {
  const { id, authorId, contextType, contextId, claimedAt, podId } = shout
  const scene = resolveDeedScene(shout)
  const forMembers = {
    ...publicShoutView(shout),
    status: statusOf(community, shout),
    authorHelped: helpGivenBy(community, authorId).total,
    claimedAt: claimedAt === undefined ? undefined : isoTime(claimedAt),
    contextType,
    contextId,
    contextMeta: scene && { chainId: scene.chainId },
    ...(shout.groupMode && {
      groupMode: true,
      sceneKey: shout.sceneKey,
      maxMembers: shout.maxMembers,
      memberCount: groupOf(community, shout)?.memberIds.length,
    }),
  } satisfies Partial<Shout>
  if (viewerId !== authorId && !catchersOf(community, shout).includes(viewerId)) return forMembers
  const thread = threadOf(community, shout)
  // The shout's own id serves as meetupId, but only once a thread exists. A group recruit
  // therefore has a podId with a null dmId.
  return {
    ...forMembers,
    authorId,
    dmId: thread?.id ?? null,
    meetupId: thread && id,
    podId,
    forWhom: shout.forWhom,
    venueId: shout.venueId,
  }
}

/**
 * Once the visit is over, storedShouts has cleared idCard, phone and companionPii, so a campus
 * shout then yields only its companions.
 */
type Booking = Pick<StoredShout, "idCard" | "phone" | "companions" | "companionPii">

/** What the gate asks of a campus visit. Only a single shout is sent with it, to its author and its catchers. */
export const bookingOf = ({
  type,
  idCard,
  phone,
  companions,
  companionPii,
}: StoredShout): Partial<Booking> => (type === "campus" ? { idCard, phone, companions, companionPii } : {})

/** The shout with its help record, which is between author and catcher. */
export function shoutDetailView(community: Community, shout: StoredShout, viewerId: string) {
  const item = shoutView(community, shout, viewerId)
  const isAuthor = viewerId === shout.authorId
  if (!isAuthor && !catchersOf(community, shout).includes(viewerId))
    return { item, deed: null, viewerRole: "" }
  const { help } = shout
  // A block between author and helper hides the record from both, though each still gets their
  // viewerRole.
  const isOpenToBoth = help && !isBlockedBetween(community, shout.authorId, help.helperId)
  const deed: DeedHelpReceipt | null = isOpenToBoth
    ? { id: help.id, state: helpStateOf(community, help) }
    : null
  return { item, deed, viewerRole: isAuthor ? "author" : "claimer" }
}
