import type { Community } from "../../community"
import { peerIdOf } from "../../records"
import { memosBy } from "../memos/memos"
import { namedConversationsOf } from "../messages/conversations"
import { invitationsOf, otherSideOf } from "../messages/invitations"

/** When the member last had to do with each person whom they know by name, by that person's id. */
export function lastContactsOf(community: Community, memberId: string): Map<string, number> {
  const contacts = [
    ...namedConversationsOf(community, memberId).map((thread) => ({
      id: peerIdOf(thread, memberId),
      at: thread.messages.at(-1)?.createdAt ?? thread.openedAt,
    })),
    ...invitationsOf(community, memberId).map((invitation) => ({
      id: otherSideOf(community, invitation, memberId).id,
      at: invitation.createdAt,
    })),
    ...memosBy(community, memberId).map(({ aboutUserId, createdAt }) => ({ id: aboutUserId, at: createdAt })),
  ]
  return new Map(contacts.sort((one, other) => one.at - other.at).map(({ id, at }) => [id, at]))
}
