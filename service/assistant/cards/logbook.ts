import { intros } from "../../features/intros/intros"
import { memosBy } from "../../features/memos/memos"
import { invitationsOf, otherSideOf } from "../../features/messages/invitations"
import type { Member } from "../../members/member"
import { newestFirst } from "../../records"
import type { Talk } from "../talk"

// What the asker has done, with those whom the captain may speak of. The newest comes first.

const withPerson = <Entry extends { createdAt: number }>(
  { members }: Talk,
  entries: Entry[],
  idOf: (entry: Entry) => string,
): (Entry & { person: Member })[] =>
  entries
    .flatMap((entry) =>
      members.filter(({ id }) => id === idOf(entry)).map((person) => ({ ...entry, person })),
    )
    .sort(newestFirst)

export const notesOf = (talk: Talk) =>
  withPerson(talk, memosBy(talk.community, talk.asker.id), ({ aboutUserId }) => aboutUserId)

/** With those that were taken back. */
export const invitationsWith = (talk: Talk) =>
  withPerson(
    talk,
    invitationsOf(talk.community, talk.asker.id),
    (invitation) => otherSideOf(talk.community, invitation, talk.asker.id).id,
  )

export const meetupsOf = (talk: Talk) => invitationsWith(talk).filter(({ status }) => status !== "recalled")

export const unansweredOf = (talk: Talk) =>
  meetupsOf(talk).filter(({ fromUserId, status }) => fromUserId === talk.asker.id && status === "pending")

/** Those that went through the asker, each with its target. */
export const bridgedBy = (talk: Talk) =>
  withPerson(
    talk,
    [...intros(talk.community).values()].filter(
      ({ bridgeId, status }) => bridgeId === talk.asker.id && status === "forwarded",
    ),
    ({ targetId }) => targetId,
  )

export const namesOf = (entries: { person: Member }[]) =>
  [...new Set(entries.map(({ person }) => person.name))].join("、")
