/*
 * Lets a member pick guests, a time and an occasion for one shared meal or drink, then sends the
 * invitations together. The talk so far is turned into a plan, which supplies the guests, the time
 * asked for and the occasion. Choices made by hand are laid over it, first from this card and then
 * from cards above for the same plan. Whether the card counts as sent depends on the invitations
 * found below its turn, not on the request, so taking them back reopens the form. Invitations
 * already out for the same table turn the new one into a change of it.
 */
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { occasionOf } from "@/core/plan/tellPlan"
import { tellWhen } from "@/core/plan/when"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { type MemberCard, useMembers, useMembersQuery } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { timeNamedIn } from "@/core/sentences/times"
import { holdIdentity } from "@/core/session/session"
import { HOUR_MS } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import { noteSent } from "@/features/invitations/sentNotes"
import { TakeBackButton, useSecondsToTakeBack } from "@/features/invitations/TakeBackButton"
import {
  type SentInvite,
  useSentBelow,
  useSentInvites,
  useUnanswered,
} from "@/features/invitations/unanswered"
import { Choices } from "@/ui/Choices"
import { CHOICES_LOOKS, type ChoicesLook } from "@/ui/choicesLooks"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { SENT_INVITATIONS } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { stillToChange } from "../goneOut"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { useCardMemory, useCardState, useCardText, useCardWrite } from "../kit/cardState"
import { DirectoryEmpty, DirectoryFailed, DirectoryLoading } from "../kit/DirectoryStates"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import type { TurnOfCard } from "../kit/turnOfCard"
import { planOfTalk } from "../planOfTalk"
import { GuestRow } from "./GuestRow"
import { GATHERING_ICONS, gatheringOf, slotsAfter, themeIn } from "./gathering"
import { GROUP_TEXTS } from "./groupTexts"
import { LEAST_GUESTS } from "./picks"
import { sendGroupInvitation, TOPIC_MAX_LENGTH } from "./sendGroupInvitation"
import { useTable } from "./useTable"
import { writtenOccasion } from "./writtenOccasion"

/** What was pressed or written, and what had been said of it by then: it holds on the next card until something else is. */
type Choice = { choice?: string; said?: string }

/** That of this card, or of one above that was for the same table. */
function useChoice(name: string, beganAt = 0) {
  // This card's own choice wins; otherwise the nearest card above that has one, stopping at cards
  // older than the plan. A cleared choice is stored as an object with choice undefined, which
  // still ends the search, so an unpicked time doesn't come back from an older card.
  const [own, choose] = useCardState<Choice | undefined>(name, undefined)
  let { tableAbove: above } = useCardMemory()
  let choice = own
  for (; !choice && above && above.askedAt >= beganAt; above = above.tableAbove)
    choice = above.cell<Choice | undefined>(name, undefined).get()
  return [choice ?? {}, choose] as const
}

/** Invites a few members to one table, at one of three times. */
export function GroupMeetupCardImpl({ query = "", aiContent, matches }: TurnOfCard) {
  const t = useOwnTexts(GROUP_TEXTS)
  const { show } = useToast()
  const isCurator = useUserKind() === "curator"
  const directory = useMembersQuery()
  const members = useMembers()
  const { askedAt, askedBefore, turnId } = useCardMemory()
  const plan = planOfTalk(
    { query, askedAt, intent: "meetup", reply: aiContent, matches, askedBefore },
    members,
  )
  // The deed the plan names comes first, then its wording, then the raw question; gatheringOf
  // falls back to "饭局" where none mentions coffee or drinks.
  const kind = gatheringOf(plan.deed ?? plan.wording ?? query)

  const [delivered, setDelivered] = useCardState("delivered", 0)
  // Recalled invitations don't count, so once the last is taken back, sent turns false and the
  // send button returns.
  const invited = useSentBelow(turnId).filter(({ status }) => status !== "recalled")
  const sent = invited.length > 0
  const invite = useCardWrite("invite", {
    send: sendGroupInvitation,
    refreshes: CHANGED_BY_INVITATION,
    // Works from the values the request was sent with, not from what the card shows by then. The
    // note keeps the slot as its message and the turn's id, which tie the invitation to this card.
    onDone(reached, { kind, when, peerIds }) {
      setDelivered(reached)
      for (const to of members)
        if (peerIds.includes(to.id)) noteSent(holdIdentity().userId, { to, kind, message: when, turnId }, {})
    },
    done: (reached) => ({
      text: t.sentToast(t.gatherings[kind], reached),
      href: SENT_INVITATIONS,
      ms: 2_600,
    }),
    failed: () => t.failed,
  })
  // Guests, times and the occasion are locked from the moment sending starts, so the screen can't
  // drift from what was sent.
  const isFixed = sent || invite.isRunning
  const table = useTable({ members, query, guests: plan.people, beganAt: plan.beganAt, isFixed })
  const { toggle, drawAgain } = table
  // After a restart only those remain who were invited.
  const guests = members.filter(({ id }) => invited.some(({ toUserId }) => toUserId === id))
  // Both lists switch source together. Rows are ticked by chosen.includes(member), which compares
  // objects, so the two must hold the same ones.
  const [picks, chosen] = table.picks.length > 0 ? [table.picks, table.chosen] : [guests, guests]

  // Once this card has sent, it passes no guests, which makes the result empty and hides the
  // notice about an earlier table.
  const earlier = useEarlierTable(plan.beganAt, sent ? [] : chosen)
  const unanswered = earlier.filter(({ status }) => status === "pending")
  // While the earlier invitations can still be taken back, sending is disabled, so the guests
  // don't get a second table on top of one that could simply be withdrawn.
  const canTakeBack = useSecondsToTakeBack(unanswered) > 0
  // The same person may appear in several earlier invitations and is named once.
  const invitedBefore = [...new Set(earlier.map(({ toName }) => toName))]

  // Undefined means the field wasn't touched on this card. An emptied field is "", which has to
  // stay empty, hence the ?? below.
  const [typedOccasion, setTypedOccasion] = useCardText<string | undefined>("occasion", undefined)
  // The invitation names the gathering by itself.
  const ownOccasion = themeIn(query) ?? occasionOf(plan).replace(/^(咖啡|酒|饭)?局，?/, "")
  const [written, setWritten] = useChoice("written", plan.beganAt)
  // "由头写成轻松桌游" says all of it anew.
  const isSaidAnew = !!plan.wording && !written.said?.includes(plan.wording)
  // Without a written line, the talk's own occasion is used. It also wins when the wording is new
  // since the line was written and has changed the occasion. Otherwise writtenOccasion combines
  // the two: "给老王过生日" followed by a message naming 五道口 gives "给老王过生日，五道口".
  const lastOccasion =
    written.choice === undefined || (isSaidAnew && written.said !== ownOccasion)
      ? ownOccasion
      : writtenOccasion(written.choice, written.said ?? "", ownOccasion)
  // Text carried over from a card above may already open with this phrase, so it is checked to
  // avoid saying it twice.
  const isReplaced = earlier.length > 0 && !canTakeBack && !lastOccasion.startsWith(t.replaces)
  // What is typed here is taken as it stands; only the composed line is cut to the limit.
  const occasion =
    typedOccasion ?? cutText(joinFacts(isReplaced && t.replaces, lastOccasion), TOPIC_MAX_LENGTH)

  const now = useNow()
  const saidOfTime = tellWhen(plan.when)
  // Read relative to when it was said, so "周日" keeps its day if the card is looked at later.
  const askedFor = timeNamedIn(saidOfTime, [], plan.saidAt, now)
  // A requested time goes first and pushes out the last usual one. On Monday 12/28 with Sunday at
  // seven asked for, the offer is 1/3, 1/1 and 1/2, and 1/5 drops out.
  const slots = slotsAfter(now, askedFor)
  const [tapped, setTapped] = useChoice("slot", plan.beganAt)
  // A tap holds only while the talk says the same about time as when it was made. After a tap on
  // 1/5, "周日晚上七点吧" makes the two differ, so 1/3 周日 19:00 is chosen instead.
  const chosenSlot = tapped.said === saidOfTime ? tapped.choice : askedFor
  // A time that is no longer offered, after a night in the background, counts as not chosen.
  const slot = invited[0]?.message ?? slots.find((offered) => offered === chosenSlot)

  const hasFailed = directory.isError && !sent
  const tally = joinFacts(t.chosen(chosen.length, picks.length), slot)
  // Doubles as the button's label and the reason it is disabled. Too few guests is reported before
  // a missing time.
  const missing = chosen.length < LEAST_GUESTS ? t.tooFew : slot ? undefined : t.noSlot
  const names = chosen.map(({ name }) => name).join("、")

  // A change to an earlier table takes precedence over the curator's wording.
  const sendLabel = earlier.length > 0 ? t.sendChange : isCurator ? t.curatorSend : t.send

  return (
    <Card>
      <View style={styles.head}>
        <Text aria-hidden variant="display">
          {GATHERING_ICONS[kind]}
        </Text>
        <View style={styles.titles}>
          <Text variant="heading">{(isCurator ? t.curatorTitle : t.title)(t.gatherings[kind])}</Text>
          <Text variant="caption" tone="dim">
            {directory.isPending ? t.loading : hasFailed ? t.loadFailed : tally}
          </Text>
        </View>
      </View>

      <View style={styles.guests}>
        {directory.isPending && <DirectoryLoading />}
        {hasFailed && <DirectoryFailed onRetry={directory.refetch} />}
        {directory.isSuccess && picks.length === 0 && <DirectoryEmpty />}
        {picks.map((member) => (
          <GuestRow
            key={member.id}
            member={member}
            topic={query}
            isTicked={chosen.includes(member)}
            onToggle={isFixed ? undefined : () => toggle(member.id)}
          />
        ))}
      </View>

      <Label>{t.when}</Label>
      <Choices
        look={SLOT_LOOK}
        label={t.when}
        options={slots.map((value) => ({ value, label: value }))}
        value={slot}
        disabled={isFixed}
        onChange={(tapped) => setTapped({ choice: tapped === slot ? undefined : tapped, said: saidOfTime })}
      />

      {(!sent || !!occasion) && (
        <Field
          label={t.occasion}
          placeholder={t.occasionHint}
          limit={TOPIC_MAX_LENGTH}
          value={occasion}
          onChangeText={(text) => {
            // Stored twice: the first keeps this card's field as typed, the second lets later
            // cards for the same plan pick it up, along with the occasion it was written against.
            setTypedOccasion(text)
            setWritten({ choice: text, said: ownOccasion })
          }}
          editable={!isFixed}
        />
      )}

      {earlier.length > 0 && (
        <Notice text={(unanswered.length === earlier.length ? t.haveOne : t.know)(invitedBefore.join("、"))}>
          <TakeBackButton invitations={unanswered} />
        </Notice>
      )}
      {sent ? (
        <>
          <Notice tone="success" text={t.sent(delivered || invited.length)}>
            <TakeBackButton invitations={invited.filter(({ status }) => status === "pending")} />
          </Notice>
          <FollowUpButton
            byKind={{
              curator: {
                label: t.keepNote,
                seed: `帮我给这场${kind}写一个简短的局后备忘——参与者：${names}，记一下各自的方向和这桌的主题`,
                card: "memo",
              },
            }}
          />
        </>
      ) : (
        <ButtonRow>
          <Btn
            primary
            label={invite.isRunning ? t.sending : (missing ?? sendLabel)}
            busy={invite.isRunning}
            disabled={!!missing || canTakeBack}
            onPress={() => {
              if (!slot) return
              // Pins the line as shown. After sending, the earlier table is no longer looked up,
              // so a composed line would lose its opening about replacing it.
              setTypedOccasion(occasion)
              invite.run({ kind, when: slot, peerIds: chosen.map(({ id }) => id), topic: occasion.trim() })
            }}
            style={styles.send}
          />
          <Btn
            label={t.drawAgain}
            takesFastTaps
            disabled={members.length === 0 || invite.isRunning}
            onPress={() => {
              drawAgain()
              show(t.drawnAgain)
            }}
            style={IN_ROW}
          />
        </ButtonRow>
      )}
    </Card>
  )
}

/** What the talk has sent for this table before, where one of its guests has that, with those to whoever else was to sit there. */
function useEarlierTable(since = 0, guests: readonly MemberCard[]): readonly SentInvite[] {
  const { askedAt, askedBefore } = useCardMemory()
  // Starts from what this talk sent since the plan began and can still be changed.
  const sent = stillToChange(useSentInvites(), { askedBefore, since, now: useNow() })
  // These have arrived, and only the answer was lost.
  const unnoted = useUnanswered()
    .filter(({ turnId, sentAt }) => !turnId && sentAt > askedAt - HOUR_MS)
    .map((one) => ({ ...one, status: "pending" as const }))
  // Other kinds of invitation to the same people aren't tables and don't count.
  const tables = [...sent, ...unnoted].filter(({ kind }) => kind in GATHERING_ICONS)
  const toGuests = tables.filter(({ toUserId }) => guests.some(({ id }) => id === toUserId))
  // One shared guest brings in the whole earlier table by its turn. If 周屿 and 秦朗 were invited
  // together and only 周屿 is chosen now, both are returned, so 秦朗 is counted among those to be
  // told. Invitations without a turn compare equal and so form one table.
  return tables.filter(({ turnId }) => toGuests.some((one) => one.turnId === turnId))
}

/** Small enough for the three times to share a line on a phone. */
const SLOT_LOOK: ChoicesLook = {
  ...CHOICES_LOOKS.boxes,
  bar: { ...CHOICES_LOOKS.boxes.bar, gap: 6 },
  option: { ...CHOICES_LOOKS.boxes.option, paddingHorizontal: 3 },
  text: { ...CHOICES_LOOKS.boxes.text, fontSize: 12 },
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  titles: { flex: 1 },
  guests: { gap: 6 },
  send: { flexGrow: 2 },
})
