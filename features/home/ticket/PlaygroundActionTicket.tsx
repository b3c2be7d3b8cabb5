/*
 * Draws the home's ticket and sends the member on from it. The stops come from
 * `PLAYGROUND_ACTIONS` and the wording from `TICKET_TEXTS`, joined by id: the list gives a stop
 * its marker and accent, the texts its title and description. A pressed stop calls `choose` with
 * its id, which reports the choice before it opens a page or calls the parent. `wide` is passed
 * down to the paper, the stops and the footer, so the whole ticket changes form together.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { haptics } from "@/platform/haptics"
import { FONT } from "@/ui/fonts"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { PLAYGROUND_ACTIONS, type PlaygroundActionId, TICKET_TEXTS } from "./playgroundActions"
import { TicketAction } from "./TicketAction"
import { TicketFooter } from "./TicketFooter"
import { TicketPaper } from "./TicketPaper"
import { CrossMark, RingedDot } from "./ticketMarks"

type PlaygroundActionTicketProps = { wide: boolean; onCompanionPress: () => void }

/** Three ways into campus life: look around, try something alone, or go with company. */
export function PlaygroundActionTicket({ wide, onCompanionPress }: PlaygroundActionTicketProps) {
  const t = useOwnTexts(TICKET_TEXTS)
  const form = wide ? FORMS.wide : FORMS.narrow

  // Browsing opens /activities, and going with company is left to the parent. Whatever else is
  // chosen opens /deeds, so a new id in the list needs a branch here unless it belongs there.
  function choose(mode: PlaygroundActionId): void {
    track(events.playgroundActionSelect, { surface: "home", mode })
    haptics.selectionTick()
    if (mode === "companion") onCompanionPress()
    else openPage(mode === "browse" ? "/activities" : "/deeds")
  }

  return (
    <TicketPaper wide={wide}>
      <View style={form.body}>
        <View style={[styles.head, form.head]}>
          <View style={styles.line}>
            <RingedDot color={MARITIME.red} dot={7} />
            <Text style={styles.header}>{t.header}</Text>
          </View>
          <Text role="heading" variant="title" style={form.title}>
            {t.title}
          </Text>
          <Text style={styles.lead}>{t.lead}</Text>
          {wide && (
            <View style={[styles.line, styles.closing]}>
              <CrossMark />
              <View style={styles.rule} />
            </View>
          )}
        </View>
        <View style={form.actions}>
          {PLAYGROUND_ACTIONS.map(({ id, ...action }, index) => (
            <TicketAction
              key={id}
              {...action}
              {...t[id]}
              wide={wide}
              isLast={index === PLAYGROUND_ACTIONS.length - 1}
              onPress={() => choose(id)}
            />
          ))}
        </View>
      </View>
      <TicketFooter text={t.footer} wide={wide} />
    </TicketPaper>
  )
}

/**
 * Both forms carry the same keys, hence the empty narrow `head`, so the markup can read either. In
 * the wide one 0.96 and 2.04 add up to 3: the heading gets 32% of the width beside the gap, the
 * stops 68%.
 */
const FORMS = {
  narrow: StyleSheet.create({
    body: { gap: 12 },
    head: {},
    title: { fontSize: 21, lineHeight: 29 },
    actions: { borderTopWidth: 1, borderColor: MARITIME.hairline },
  }),
  wide: StyleSheet.create({
    body: { flexDirection: "row", gap: 14, minHeight: 160, marginBottom: 12 },
    head: { flex: 0.96 },
    title: { fontSize: 26, lineHeight: 35 },
    actions: { flex: 2.04, flexDirection: "row" },
  }),
}

/**
 * In `closing` the automatic top margin sinks the cross and its rule to the foot of the heading
 * column, which the wide row stretches to its full height.
 */
const styles = StyleSheet.create({
  head: { gap: 5 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  header: { flexShrink: 1, color: MARITIME.red, fontFamily: FONT.mono, fontSize: 8.5, letterSpacing: 1 },
  lead: { maxWidth: 460, color: MARITIME.dim, fontFamily: FONT.serif, fontSize: 11, lineHeight: 17 },
  closing: { marginTop: "auto", paddingTop: 4 },
  rule: { width: 56, height: 1, backgroundColor: MARITIME.brass },
})
