/*
 * Groups the lit tickets of the room by motto and draws a card for each motto, even one nobody
 * else has picked. The viewer's ticket marks one card as their own and is left out of its names.
 * That same card decides the sentence at the top. A press on a name hands the whole ticket to
 * `onPickPerson`; the panel keeps no state.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { ClassDot } from "../look/ClassDot"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { CHOSEN, GOLD_DIM, LINE } from "../look/palette"
import { Wrap } from "../look/Wrap"
import type { GalaTicket } from "../records/wall"
import { type GalaLookUp, useGalaText } from "../texts/galaText"
import { GALA_MOTTOS, type GalaMotto, galaMottoOf } from "../ticket/mottos"
import { KitPanel } from "./KitPanel"

/**
 * Names on a card before the rest become a number: of 8 others 5 are named and the line after them
 * says 3 more.
 */
const NAMES_SHOWN = 5

type GalaTribesProps = {
  tickets: readonly GalaTicket[]
  myTicket?: GalaTicket | null
  onPickPerson: (person: GalaTicket) => void
  /** Absent while it is unknown whether the member has a ticket. */
  onGoLight?: () => void
}

/** `others` are its members without the viewer. */
type Tribe = { motto: GalaMotto; others: GalaTicket[]; isMine: boolean }

/**
 * The wording depends on why there is no tribe: the viewer has a ticket without a known motto, or
 * has no ticket. With a tribe, the number leaves the viewer out, so a tribe of 4 lit tickets with
 * theirs among them says 3.
 */
function lineOnMyTribe(mine: Tribe | undefined, hasTicket: boolean, t: GalaLookUp): string {
  if (!mine) return t(hasTicket ? "gala.tribe.noMottoLit" : "gala.tribe.noMottoUnlit")
  const n = mine.others.length
  return n > 0 ? t("gala.tribe.mineLine", { n }) : t("gala.tribe.mineAlone")
}

/** The room by motto, the member's own tribe first. */
export function GalaTribes({ tickets, myTicket, onPickPerson, onGoLight }: GalaTribesProps) {
  const t = useGalaText()
  // Tickets that are not lit, or whose motto is not a known one, count nowhere. The viewer's own
  // lit ticket does count in the tag's number, though no card lists it.
  const picked = tickets.filter(({ lit, motto }) => lit && galaMottoOf(motto))
  // Mottos are compared by identity, so `galaMottoOf` has to return the very objects of
  // GALA_MOTTOS. Without a ticket the id to leave out is undefined and nobody is dropped. The sort
  // gives -1 for the viewer's tribe against another and 0 between two others; as sorting is
  // stable, those keep the order of GALA_MOTTOS.
  const tribes = GALA_MOTTOS.map((motto) => ({
    motto,
    others: picked.filter((ticket) => galaMottoOf(ticket.motto) === motto && ticket.id !== myTicket?.id),
    isMine: galaMottoOf(myTicket?.motto) === motto,
  })).sort((a, b) => Number(b.isMine) - Number(a.isMine))
  // Undefined both without a ticket and with a ticket that has no known motto; `lineOnMyTribe` is
  // told which by its second argument.
  const mine = tribes.find(({ isMine }) => isMine)
  // The line for an empty room is meant for a viewer without a ticket. One with a ticket reads
  // about their own tribe even if no motto has been picked.
  return (
    <KitPanel
      title={t("gala.tribe.title")}
      tag={t("gala.tribe.pill", { n: picked.length })}
      sub={t("gala.tribe.sub")}
    >
      <GalaCopy tone="deep" bold>
        {picked.length === 0 && !myTicket ? t("gala.tribe.empty") : lineOnMyTribe(mine, !!myTicket, t)}
      </GalaCopy>
      {!myTicket && onGoLight && (
        <Wrap>
          <GalaBtn
            tone="solid"
            label={t("gala.tribe.goLight")}
            a11y={t("gala.tribe.goLightA11y")}
            onPress={onGoLight}
          />
        </Wrap>
      )}
      <View style={styles.tribes}>
        {tribes.map((tribe) => (
          <TribeCard key={tribe.motto.key} {...tribe} onPickPerson={onPickPerson} />
        ))}
      </View>
    </KitPanel>
  )
}

/**
 * The count is that of the others, so the viewer's own card can say zero while still carrying
 * their tag. The row of names is left out altogether then, which avoids an empty gap.
 */
function TribeCard({ motto, others, isMine, onPickPerson }: Tribe & Pick<GalaTribesProps, "onPickPerson">) {
  const t = useGalaText()
  return (
    <View style={[styles.tribe, isMine && CHOSEN]}>
      <Wrap>
        <GalaCopy variant="heading" tone="deep">
          {motto.text}
        </GalaCopy>
        {isMine && <GalaTag label={t("gala.tribe.mineTag")} />}
        <GalaCopy variant="caption" tone="dim" style={styles.count}>
          {others.length > 0 ? t("gala.tribe.count", { n: others.length }) : t("gala.tribe.countZero")}
        </GalaCopy>
      </Wrap>
      {others.length > 0 && (
        <Wrap style={styles.names}>
          {others.slice(0, NAMES_SHOWN).map((person) => (
            <Pressable
              key={person.id}
              aria-label={t("gala.tribe.pickA11y", { name: joinFacts(person.name, person.classLabel) })}
              onPress={() => onPickPerson(person)}
              style={styles.name}
            >
              <ClassDot of={person} />
              <GalaCopy variant="small">{person.name}</GalaCopy>
            </Pressable>
          ))}
          {others.length > NAMES_SHOWN && (
            <GalaCopy variant="caption" tone="dim">
              {t("gala.tribe.more", { n: others.length - NAMES_SHOWN })}
            </GalaCopy>
          )}
        </Wrap>
      )}
    </View>
  )
}

/**
 * Cards start at 280 wide, then grow or shrink to fill the line. A name is at least 44 high to be
 * easy to press, and its radius of 22 is half of that, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  tribes: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tribe: {
    flexBasis: 280,
    flexGrow: 1,
    flexShrink: 1,
    gap: 8,
    padding: 10,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 6,
  },
  count: { marginLeft: "auto" },
  names: { gap: 6 },
  name: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 22,
  },
})
