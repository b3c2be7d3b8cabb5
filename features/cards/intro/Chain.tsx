/*
 * Draws the way of a request as three stops with two arrows between them: the member, the bridge
 * and the target. The names come from the props and the captions from the texts, and each stop
 * picks its colours from `LOOKS` by its role. Nothing here holds state or can be pressed, so the
 * chain looks the same before and after sending.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { MARITIME } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Bridge } from "./bridges"
import { INTRO_TEXTS } from "./introTexts"

/**
 * Width and height of a disc, with half of it, 22, as the radius that makes it round. Arrows take
 * it as their least height: the row aligns its children at the top, so an arrow centred in 44 sits
 * level with the discs and not with the names below them.
 */
const DISC = 44

/** The way that a request takes, from left to right. */
export function Chain({ bridge, target }: { bridge: Bridge; target: MemberCard }) {
  // `chain.you` is both the name and the initials of the first stop, since the member is called
  // "you" here and not by name.
  const { chain } = useOwnTexts(INTRO_TEXTS)
  return (
    <View style={styles.chain}>
      <Stop look="member" person={{ name: chain.you, initials: chain.you }} caption={chain.asks} />
      <Arrow caption={chain.request} />
      <Stop look="bridge" person={bridge} caption={chain.decides} />
      <Arrow caption={chain.ifAgreed} />
      <Stop look="target" person={target} caption={chain.undisturbed} />
    </View>
  )
}

/**
 * `ink` is the tone of the letters inside the disc and `name` the tone of the name below it. The
 * target has a dashed border, no fill and dim letters, in keeping with the caption that they
 * aren't told yet. `as const` keeps the tones as literals, and the keys give `StopProps` its
 * permitted looks.
 */
const LOOKS = {
  member: { disc: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink }, ink: "onDark", name: "ink" },
  bridge: {
    disc: { borderColor: MARITIME.brass, backgroundColor: MARITIME.brassLight },
    ink: "ink",
    name: "ink",
  },
  target: { disc: { borderColor: MARITIME.line, borderStyle: "dashed" }, ink: "dim", name: "dim" },
} as const

type StopProps = { look: keyof typeof LOOKS; person: { name: string; initials: string }; caption: string }

/**
 * Empty initials fall back to `initialOf` of the name. The letters don't grow with the font size
 * of the system, because the disc has a fixed size. Screen readers skip the disc, as the name is
 * written out below it.
 */
function Stop({ look, person, caption }: StopProps) {
  const { disc, ink, name } = LOOKS[look]
  return (
    <View style={styles.stop}>
      <View aria-hidden style={[styles.disc, disc]}>
        <Text variant="heading" tone={ink} allowFontScaling={false}>
          {person.initials || initialOf(person.name)}
        </Text>
      </View>
      <Text variant="small" tone={name} bold centered>
        {person.name}
      </Text>
      <Text variant="caption" tone="dim" centered>
        {caption}
      </Text>
    </View>
  )
}

/**
 * The caption carries the meaning, so the arrow sign itself is hidden from screen readers.
 */
function Arrow({ caption }: { caption: string }) {
  return (
    <View style={styles.arrow}>
      <Text variant="meta" tone="brass" centered>
        {caption}
      </Text>
      <Text aria-hidden variant="small" tone="brass">
        →
      </Text>
    </View>
  )
}

/**
 * Three stops of 3 and two arrows of 2 share the row in 13 parts: at a width of 325, a stop gets
 * 75 and an arrow 50.
 */
const styles = StyleSheet.create({
  chain: { flexDirection: "row", alignItems: "flex-start", paddingVertical: 4 },
  stop: { flex: 3, alignItems: "center" },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 4,
    borderWidth: 2,
    borderRadius: DISC / 2,
  },
  arrow: { flex: 2, minHeight: DISC, alignItems: "center", justifyContent: "center" },
})
