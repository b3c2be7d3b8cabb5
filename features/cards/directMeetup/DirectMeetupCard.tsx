/*
 * Works out whom a question invites, then draws one invitation, several, a picker or a notice
 * about the directory. The outer component gathers the member directory, an exact lookup and the
 * card's last attempt; `invitationStep` turns the first two into a step, and the step picks the
 * branch. Wherever there are people to invite, `InvitationToOne` settles on one of them, builds
 * the letter and passes both to `ResolvedDirectMeetupCard`, where the member can send it.
 */
import { useSyncExternalStore } from "react"
import { StyleSheet, View } from "react-native"
import { type MemberCard, useExactMemberQuery, useMembers, useMembersQuery } from "@/core/queries/members"
import { nameInvited } from "@/core/sentences/people"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardMemoryContext, memoryOfPart } from "../cardMemory"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState } from "../kit/cardState"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { AGAIN } from "./agrees"
import { isDeciding } from "./deciding"
import { DIRECT_TEXTS } from "./directTexts"
import { invitationTo } from "./invitationTo"
import { invitationStep } from "./invitee"
import { ResolvedDirectMeetupCard } from "./ResolvedDirectMeetupCard"
import { useAttempt } from "./useDirectInvitation"

/** An invitation to each of those whom the question asks; nothing is drawn where it names nobody. */
export function DirectMeetupCardImpl(turn: TurnOfCard) {
  const { query = "" } = turn
  const attempt = useAttempt()
  const memory = useCardMemory()
  const deciding = isDeciding(memory)
  const isOpen = useSyncExternalStore(deciding.subscribe, deciding.get)
  const directory = useMembersQuery()
  const lookup = useExactMemberQuery(nameInvited(query), !attempt)

  // This must stay below the hooks, which React needs in the same order on each render. An attempt
  // lifts the wait, because the person and the words are fixed by then.
  if (isOpen && !attempt) return null
  const { askedAt, askedBefore } = memory
  const talk = { ...turn, query, askedAt, askedBefore }
  const next = invitationStep(talk, { directory, lookup, maySend: false })
  if (next.step === "offerEach") {
    return (
      <View style={styles.each}>
        {next.rows.map((people, place) => {
          // The name is the key, so two rows must not share one. The first row keeps the turn's
          // own memory and each later row gets a part of it, or else their attempts and edits
          // would overwrite one another.
          const name = people[0]?.name ?? ""
          return (
            <CardMemoryContext key={name} value={place === 0 ? memory : memoryOfPart(memory, name)}>
              <InvitationToOne turn={turn} people={people} />
            </CardMemoryContext>
          )
        })}
      </View>
    )
  }
  if (next.step === "choose") return <InvitationToOne turn={turn} people={next.people} />
  if (next.step === "offer" || next.step === "send")
    return <InvitationToOne turn={turn} people={[next.member]} />
  // Reached when the step names nobody. The attempt still does, so an invitation tried earlier is
  // drawn even while the directory is loading.
  if (attempt) return <InvitationToOne turn={turn} people={[attempt.to]} />
  if (next.step === "wait") return null
  return (
    <Card>
      <DirectoryNotLoaded read={directory} />
    </Card>
  )
}

/** `people` share a name, so that the member chooses among them. */
function InvitationToOne({ turn, people }: { turn: TurnOfCard; people: MemberCard[] }) {
  const t = useOwnTexts(DIRECT_TEXTS)
  const attempt = useAttempt()
  const { askedAt, askedBefore } = useCardMemory()
  const [chosen, setChosen] = useCardState<MemberCard | undefined>("invitee", undefined)
  const directory = useMembers()
  // The directory's entry comes first, since `saveAttempt` empties the stored picture. The stored
  // member serves when the directory doesn't list them.
  const tried = attempt && (directory.find(({ id }) => id === attempt.to.id) ?? attempt.to)
  // An attempt outranks a pick, and a pick outranks a sole candidate. Two namesakes with neither
  // leave this undefined, which brings up the picker.
  const invitee = tried ?? chosen ?? (people.length === 1 ? people[0] : undefined)
  if (!invitee) {
    return (
      <PersonPicker
        label={t.chooseLabel}
        hint={t.chooseHint}
        turn={turn}
        people={people}
        onPick={setChosen}
      />
    )
  }
  // The invitee may be missing from the directory, for instance when only the exact lookup found
  // them. Adding them keeps them among the members that the letter is built from.
  const members = directory.some(({ id }) => id === invitee.id) ? directory : [...directory, invitee]
  const invitation = invitationTo(invitee, { query: turn.query ?? "", askedAt, askedBefore }, members)
  return (
    <ResolvedDirectMeetupCard
      member={invitee}
      invitation={invitation}
      isAgain={AGAIN.test(turn.query ?? "")}
    />
  )
}

const styles = StyleSheet.create({ each: { gap: 12 } })
