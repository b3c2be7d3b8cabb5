/*
 * Explains the parts of a medal in a row that scrolls sideways, one piece for each part. A piece
 * takes its title and body from the texts and its drawing from the children given here. The
 * drawings are the same for every member, as no merit comes in.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { PORTRAIT_MERIT_TIERS } from "@/core/progression/merit"
import { FONT } from "../../fonts"
import { Text } from "../../Text"
import { useOwnTexts } from "../../texts/locale"
import { MERIT_COLORS } from "../tierLooks"
import { MERIT_TYPE, SideScroll, Stars } from "./pieces"
import { MERIT_TEXTS } from "./texts"

/**
 * Taken from the start: the ribbon drawing shows one, then two, then three of them. The colours
 * serve as keys too, so no two may be equal.
 */
const STRIPES = ["#B87840", "#D2B95F", "#C84A34"]
/**
 * Also used as keys, so these have to differ as well. Four squares of 20 with gaps of 3 take 89 of
 * the 92 that `squares` is wide, and a fifth would need 112, so the eight fall into two rows of
 * four.
 */
const TIER_COLORS = ["#F6EFD8", "#EAD18B", "#E0B070", "#E6ECEF", "#F3D477", "#C84A34", "#FFF7D8", "#171717"]

/** What each part of a medal stands for. */
export function DesignLanguage() {
  const { design } = useOwnTexts(MERIT_TEXTS)
  // The swatches leave out the last tier of the list. The others show their bright colour inside
  // an edge of their dark one.
  return (
    <SideScroll>
      <DesignPiece {...design.body}>
        {PORTRAIT_MERIT_TIERS.slice(0, -1).map(({ id, bright, dark }) => (
          <View key={id} style={[styles.swatch, { backgroundColor: bright, borderColor: dark }]} />
        ))}
      </DesignPiece>
      <DesignPiece {...design.stars}>
        <Stars count={5} size={14} />
      </DesignPiece>
      <DesignPiece {...design.ribbon}>
        {[1, 2, 3].map((count) => (
          <View key={count} style={styles.stripes}>
            {STRIPES.slice(0, count).map((backgroundColor) => (
              <View key={backgroundColor} style={[styles.stripe, { backgroundColor }]} />
            ))}
          </View>
        ))}
      </DesignPiece>
      <DesignPiece {...design.branches}>
        <Text allowFontScaling={false} style={styles.branches}>
          {"‹  ·  ‹‹  ·  ‹‹‹"}
        </Text>
      </DesignPiece>
      <DesignPiece {...design.colors}>
        <View style={styles.squares}>
          {TIER_COLORS.map((backgroundColor) => (
            <View key={backgroundColor} style={[styles.square, { backgroundColor }]} />
          ))}
        </View>
      </DesignPiece>
    </SideScroll>
  )
}

/**
 * The drawing is hidden from screen readers, since title and body say in words what it shows.
 */
function DesignPiece({ title, body, children }: { title: string; body: string; children: ReactNode }) {
  return (
    <View style={styles.piece}>
      <Text style={MERIT_TYPE.name}>{title}</Text>
      <View aria-hidden style={styles.illustration}>
        {children}
      </View>
      <Text style={MERIT_TYPE.body}>{body}</Text>
    </View>
  )
}

/**
 * The shared height keeps the bodies below the drawings in line where the titles take equally many
 * lines. It has to hold the tallest drawing: two rows of squares with their gap, 20 + 3 + 20 = 43
 * of 46.
 */
const styles = StyleSheet.create({
  piece: { width: 150, gap: 4 },
  illustration: { height: 46, flexDirection: "row", alignItems: "center", gap: 3 },
  swatch: { width: 17, height: 17, borderRadius: 9, borderWidth: 1.5 },
  stripes: { flexDirection: "row", gap: 2, marginRight: 14 },
  stripe: { width: 4, height: 34 },
  branches: { fontFamily: FONT.serif, fontSize: 20, color: MERIT_COLORS.gold },
  squares: { width: 92, flexDirection: "row", flexWrap: "wrap", gap: 3 },
  square: { width: 20, height: 20, borderRadius: 2, borderWidth: 1, borderColor: MERIT_COLORS.border },
})
