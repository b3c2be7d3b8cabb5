/*
 * Joins the line about a suggested person with the details that unfold below it. The row works out
 * whether its person is the top pick and passes that down; the parent owns which row is open. Once
 * open, the details look up the invitations to this person and the plan in the talk, and from
 * these choose between inviting to coffee and letting the captain write the invitation.
 */
import { StyleSheet, View } from "react-native"
import type { Person } from "@/core/chat/suggestedPeople"
import { TakeBackButton } from "@/features/invitations/TakeBackButton"
import { isForCoffee, useSentBelow, useUnansweredTo } from "@/features/invitations/unanswered"
import { askCaptain } from "@/shell/askCaptain"
import { openProfile } from "@/ui/navigation"
import { MARITIME, withAlpha } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { useCardMemory } from "../kit/cardState"
import { ThreadButton } from "../kit/ThreadButton"
import { isPlanEmpty, planOfTalk } from "../planOfTalk"
import { CoffeeButton } from "./CoffeeButton"
import { MATCH_TEXTS } from "./matchTexts"
import { PersonHead } from "./PersonHead"
import { personAccentOf } from "./people"
import { ReasonList } from "./ReasonList"

type PersonRowProps = {
  person: Person
  /** Counts from 1. */
  position: number
  /** How far the first of several is ahead of the second. */
  lead: number | null
  /**
   * Decides whether the details are mounted at all, so their lookups run for the open row alone.
   */
  isOpen: boolean
  onToggle: () => void
  query?: string
  /** Nobody in the block fits well. */
  weak: boolean
  preview?: boolean
}

/** Somebody whom the assistant suggests: who it is, why, and the ways to meet. */
export function PersonRow({ person, position, lead, weak, isOpen, onToggle, ...rest }: PersonRowProps) {
  // A weak block has no top pick, and its first row loses the tint, the side bar and the lead
  // together.
  const isTopPick = position === 1 && !weak
  const accent = personAccentOf(person)
  return (
    <View style={[styles.row, isTopPick && { backgroundColor: withAlpha(accent, 0.04) }]}>
      {isTopPick && <View style={[styles.bar, { backgroundColor: accent }]} />}
      <PersonHead
        person={person}
        position={position}
        lead={isTopPick ? lead : null}
        isTopPick={isTopPick}
        isOpen={isOpen}
        onToggle={onToggle}
      />
      {isOpen && <PersonDetails person={person} {...rest} />}
    </View>
  )
}

/**
 * Unmounted when the row closes, so whatever must outlast that belongs in the card's memory, as
 * the coffee button's outcome does.
 */
function PersonDetails({ person, query, preview }: Pick<PersonRowProps, "person" | "query" | "preview">) {
  const t = useOwnTexts(MATCH_TEXTS)
  const { id, name, role, company } = person
  // Goes into the request for an opening line; the company is left out where it is empty.
  const who = company ? `${role}，${company}` : role
  const { turnId, askedAt, askedBefore } = useCardMemory()
  // Read from the question together with what was asked before, with this person as the one it may
  // name.
  const plan = planOfTalk({ query: query ?? "", askedAt, askedBefore }, [person])
  // What was sent to this person from this very turn, answered or not; it settles the button's
  // label and feeds the thread button.
  const own = useSentBelow(turnId).find(({ toUserId }) => toUserId === id)
  // Looks beyond this turn: an invitation to coffee sent elsewhere blocks a second one too, and
  // can be taken back here.
  const { sent, isAgain } = useUnansweredTo(id, isForCoffee)
  // The coffee button stays wherever something has been sent, even if the question holds a plan,
  // because it is the one that shows how the invitation stands. A preview keeps it as well, since
  // a press there only shows a toast.
  return (
    <View style={styles.details}>
      <ReasonList person={person} />
      <View style={styles.actions}>
        {own || sent || preview || isPlanEmpty(plan) ? (
          <CoffeeButton person={person} own={own} sent={sent} isAgain={isAgain} preview={preview} />
        ) : (
          // "明天中午吃顿饭" is no coffee: the captain writes what was said.
          <Btn primary label={t.plan} onPress={() => askCaptain(t.planSeed(name))} style={styles.plan} />
        )}
        <Btn label={t.profile} onPress={() => openProfile(id, { q: query })} style={styles.action} />
        <Btn
          label={t.opener}
          onPress={() => askCaptain(`帮我给${name}（${who}）写一段开场白`, { personId: id, card: "opener" })}
          style={styles.action}
        />
      </View>
      <ThreadButton invite={own} style={styles.takeBack} />
      {sent && <TakeBackButton invitations={[sent]} staysForProgress style={styles.takeBack} />}
    </View>
  )
}

/**
 * The first button, whichever it is, grows by 1.7 against 1 for the others, so changing one of the
 * two means changing the coffee button's own style as well.
 */
const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  bar: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
  details: { gap: 12, paddingHorizontal: 11, paddingBottom: 14 },
  actions: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  action: { flexGrow: 1 },
  plan: { flexGrow: 1.7 },
  takeBack: { alignSelf: "flex-start" },
})
