/*
 * Draws one pressable stop: a piece of the route with its dot, the texts, and an arrow. Each stop
 * paints only its own stretch of the line, and stops laid side by side or stacked make it look
 * continuous. The form decides the direction, while the parent says which stop is the last and
 * what a press does.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { RingedDot } from "./ticketMarks"

/**
 * `accent` has to be a six-digit hex colour: the arrow's border appends 55 to it as an alpha byte,
 * 85 of 255, or about a third.
 */
type TicketActionProps = Record<"marker" | "accent" | "title" | "desc", string> & {
  wide: boolean
  /**
   * Leaves out the diamond, which in the wide form leads on to the next stop.
   */
  isLast: boolean
  onPress: () => void
}

/** A stop of the ticket's route, which runs downwards in the narrow form and across in the wide one. */
export function TicketAction({ marker, accent, title, desc, wide, isLast, onPress }: TicketActionProps) {
  const form = wide ? FORMS.wide : FORMS.narrow
  return (
    <Pressable
      aria-label={title}
      accessibilityHint={desc}
      onPress={onPress}
      style={form.action}
      pressedStyle={styles.pressed}
    >
      <View style={form.route}>
        <View style={[form.line, wide && { backgroundColor: accent }]} />
        <RingedDot color={accent} dot={9} />
        {wide && !isLast && <View style={[styles.diamond, { backgroundColor: accent }]} />}
      </View>
      <View style={form.texts}>
        <Text style={[styles.marker, { color: accent }]}>{marker}</Text>
        <Text style={[styles.title, form.title]}>{title}</Text>
        <Text style={styles.desc}>{desc}</Text>
      </View>
      <View aria-hidden style={[form.arrowBox, { borderColor: `${accent}55` }]}>
        <Text allowFontScaling={false} style={[styles.arrow, { color: accent }]}>
          ↗
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The line is placed by the 19 point ring of `RingedDot`: an offset of 9 and a thickness of 1 put
 * its middle at 9.5, the ring's centre. It is drawn before the dot, whose filled ring covers it.
 * The narrow line is brass; the wide one has no colour here because it takes the accent. In the
 * wide form the growing `texts` push the arrows to the bottom, level with one another.
 */
const FORMS = {
  narrow: StyleSheet.create({
    action: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 74 },
    route: { alignSelf: "stretch", justifyContent: "center" },
    line: { position: "absolute", top: 0, bottom: 0, left: 9, width: 1, backgroundColor: MARITIME.brass },
    texts: { flex: 1, minWidth: 0, paddingVertical: 8 },
    title: { fontSize: 14, lineHeight: 21 },
    arrowBox: {
      alignItems: "center",
      justifyContent: "center",
      width: 25,
      height: 25,
      borderWidth: 1,
      borderRadius: 13,
    },
  }),
  wide: StyleSheet.create({
    action: {
      flex: 1,
      gap: 10,
      paddingTop: 4,
      paddingHorizontal: 14,
      borderLeftWidth: 1,
      borderStyle: "dashed",
      borderColor: MARITIME.brass,
    },
    route: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
    line: { position: "absolute", top: 9, right: 0, left: 0, height: 1, opacity: 0.6 },
    texts: { flexGrow: 1, gap: 2 },
    title: { fontSize: 17, lineHeight: 25 },
    arrowBox: { alignSelf: "flex-end" },
  }),
}

/**
 * `title` holds what both forms share; its size and line height come from the form, merged after
 * it.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.75 },
  diamond: { width: 6, height: 6, transform: [{ rotate: "45deg" }] },
  marker: { fontFamily: FONT.mono, fontSize: 8.5, lineHeight: 13, letterSpacing: 1, fontWeight: "700" },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
  desc: { color: MARITIME.dim, fontFamily: FONT.serif, fontSize: 11, lineHeight: 17 },
  arrow: { fontFamily: FONT.mono, fontSize: 14, lineHeight: 18 },
})
