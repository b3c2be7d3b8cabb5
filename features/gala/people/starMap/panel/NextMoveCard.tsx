/*
 * Draws the card for the one relationship chosen in the panel: how far it has come, what to do
 * next, its first signals and the buttons that do it. The card keeps no state; the relationship,
 * the state of an invitation and the callbacks come in as props. The words come from
 * `relationshipMoveCopy`, while `MoveButtons` decides from the same relationship which buttons
 * show and which are solid. A press on the invite button goes up through `onMeet`, and its
 * progress comes back down as `meet`.
 */
import { StyleSheet, View } from "react-native"
import { Dot } from "../../../look/Dot"
import { GalaCopy } from "../../../look/GalaCopy"
import { GalaTag } from "../../../look/GalaTag"
import { CARD, LINE, ZUR_BLUE } from "../../../look/palette"
import type { AnswerPlace } from "../../../rules/meetings"
import type { GalaRelationship } from "../../../rules/relationships"
import type { PersonActionState } from "../../usePersonAction"
import { ticketColor } from "../geometry/orbits"
import { DEPTH_LOOKS, starName } from "../starLook"
import { useStarText } from "../starText"
import type { DirectRelationship } from "../useRelationshipChoice"
import { PanelEyebrow } from "./PanelEyebrow"
import { RelationshipButton } from "./RelationshipButton"
import { awaitsReply, relationshipMoveCopy, relationshipSignalLabel } from "./relationshipCopy"

/**
 * Signals keep the order in which the relationship lists them: of five, the last two are left out
 * here, though they still count for the copy and the buttons.
 */
const SIGNALS_SHOWN = 3

export type RelationshipMoves = {
  onOpenProfile: (ticketId: string) => void
  onOpenConversation: (relationship: GalaRelationship) => void
  /**
   * Gets no id, so the receiver can't tell from whose card it was called.
   */
  onOpenFollowUps: () => void
  /**
   * Called with the relationship's own `answeredAt`, and only when that is set.
   */
  onAnswerInvitation: (place: AnswerPlace) => void
  /** Leads the member to greet or answer somebody. */
  onStartRelationship: () => void
  /** Leads the member to those whom they don't know yet. */
  onFindPeople: () => void
}

type NextMoveCardProps = RelationshipMoves & {
  relationship: DirectRelationship
  /** The invitation that the member sent to this person from here, if any. */
  meet: PersonActionState<DirectRelationship> | undefined
  /**
   * Takes no argument: the panel has already bound it to the relationship that the card shows.
   */
  onMeet: () => void
}

export function NextMoveCard(props: NextMoveCardProps) {
  // `meet.input === relationship` below compares objects, not contents. Right after sending, the
  // relationship is still the very object that was sent; once a new object takes its place, only a
  // pending signal keeps the "sent" line up.
  const { relationship, meet } = props
  const { ticket, depth, signals } = relationship
  const t = useStarText()
  const { title, body } = relationshipMoveCopy(relationship, starName(ticket), t)
  const { color, tone } = DEPTH_LOOKS[depth]
  // "Sent" holds until the member's record tells of an answer.
  const isSent = meet?.kind === "done" && (signals.includes("meetup_pending") || meet.input === relationship)
  // The error shows at depth 2 only, the one depth that offers the invite button, so an old
  // failure doesn't linger on a relationship that has moved on.
  return (
    <View testID="gala-next-move" style={styles.card}>
      <View style={[styles.stripe, { backgroundColor: color }]} />
      <PanelEyebrow title={t("gala.star.nextMove")}>
        <View style={styles.hairline} />
        <GalaCopy variant="meta" tone={tone} bold>
          {`${t(`gala.star.depth${depth}`)} · ${ticket.classLabel}`}
        </GalaCopy>
      </PanelEyebrow>
      <View style={styles.row}>
        <Dot color={ticketColor(ticket)} size={11} />
        <GalaCopy tone="blue" bold>
          {starName(ticket)}
        </GalaCopy>
      </View>
      <GalaCopy role="heading" aria-level={4} variant="title" style={styles.title}>
        {title}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {body}
      </GalaCopy>
      <View style={styles.row}>
        {signals.slice(0, SIGNALS_SHOWN).map((signal) => (
          <GalaTag key={signal} tone="plain" label={relationshipSignalLabel(signal, t)} />
        ))}
      </View>
      <MoveButtons {...props} />
      {isSent && (
        <GalaCopy role="status" variant="caption" tone="dim">
          {t("gala.star.meetSent")}
        </GalaCopy>
      )}
      {meet?.kind === "error" && depth === 2 && (
        <GalaCopy role="alert" variant="caption" tone="red">
          {meet.msg}
        </GalaCopy>
      )}
    </View>
  )
}

/**
 * `moves` collects the callbacks left over once the relationship and the invitation are taken out.
 * An invitation waiting for an answer goes before a greeting waiting for one, so at most one
 * "Reply now" shows; the two look alike but lead to different places. The profile button has no
 * condition, so the row is never empty.
 */
function MoveButtons({ relationship, meet, onMeet, ...moves }: NextMoveCardProps) {
  const { ticketId, depth, signals, convId, hasFollowUp, answeredAt } = relationship
  const t = useStarText()
  const isInviting = meet?.kind === "busy"
  const isFollowUpOpen = signals.includes("followup_open")
  // Built once and placed at one of two spots below: solid and ahead of inviting and chatting
  // while a follow-up is open, otherwise outlined and after the chat. Without a follow-up it shows
  // at neither.
  const followUps = hasFollowUp && (
    <RelationshipButton
      solid={isFollowUpOpen}
      label={t("gala.star.followups")}
      action="open_followups"
      onActivate={moves.onOpenFollowUps}
    />
  )
  // Chat is solid only where nothing more pressing is offered. At depth 3 with a conversation, no
  // open follow-up and no invitation to answer, it is solid; at depth 2 the invite button is solid
  // instead and chat is outlined.
  return (
    <View style={[styles.row, styles.buttons]}>
      {answeredAt && (
        <RelationshipButton
          solid
          label={t("gala.star.replyNow")}
          action="reply_signal"
          onActivate={() => moves.onAnswerInvitation(answeredAt)}
        />
      )}
      {!answeredAt && awaitsReply(relationship) && (
        <RelationshipButton
          solid
          label={t("gala.star.replyNow")}
          action="reply_signal"
          onActivate={moves.onStartRelationship}
        />
      )}
      {isFollowUpOpen && followUps}
      {depth === 2 && !!convId && (
        <RelationshipButton
          solid
          label={t(isInviting ? "gala.star.meetBusy" : "gala.star.meet")}
          busy={isInviting}
          action="plan_meet"
          onActivate={onMeet}
        />
      )}
      {!!convId && (
        <RelationshipButton
          solid={depth !== 2 && !isFollowUpOpen && !answeredAt}
          label={t("gala.star.chat")}
          action="open_chat"
          onActivate={() => moves.onOpenConversation(relationship)}
        />
      )}
      {!isFollowUpOpen && followUps}
      <RelationshipButton
        label={t("gala.star.profile")}
        action="open_profile"
        onActivate={() => moves.onOpenProfile(ticketId)}
      />
    </View>
  )
}

/**
 * The stripe lies over the card's left edge, outside the layout, so the wider `paddingLeft` keeps
 * the words clear of it, and `overflow` trims its ends to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 15,
    paddingLeft: 18,
    borderWidth: 1,
    borderColor: ZUR_BLUE,
    borderRadius: 10,
    backgroundColor: CARD,
    overflow: "hidden",
  },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
  hairline: { flexGrow: 1, height: 1, backgroundColor: LINE },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  title: { fontSize: 18, lineHeight: 26 },
  buttons: { gap: 8, marginTop: 4 },
})
