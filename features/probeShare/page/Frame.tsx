/*
 * Lays out the shell around each step of the page: a scrolling column with a masthead, the step's
 * own content, and a footer signed by the brand. The signature's segments are styled once, when
 * the module loads, and the footer only maps over them. What the caller leaves out decides the
 * rest: no probe means no issue badge, and no caption means no footer.
 */
import type { ReactNode } from "react"
import { ScrollView, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { PROFILE_POSTER_BRAND_SIGNATURE } from "@/features/posters/profilePosterLayout"
import { profilePosterBrandSegments } from "@/features/posters/profilePosterText"
import { KeyboardAvoider } from "@/ui/KeyboardAvoider"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import type { ProbeRecord } from "../client/sharedProbe"
import { PAGE, probeTextStyles } from "./look"
import { Sparkle } from "./ornaments"

/** The brand's own purple and red sink into the brown panel. */
const INITIALS: Record<string, string> = { T: PAGE.palePurple, P: PAGE.paleRed }

/**
 * A segment that is exactly "T" or "P" takes its paler colour at size 15 and weight 900. An
 * "exclusive" one is as heavy but only size 11, and the others stay at 15 and 700 in their own
 * colour.
 */
const SIGNATURE = profilePosterBrandSegments(PROFILE_POSTER_BRAND_SIGNATURE).map(({ text, color, role }) => {
  const isExclusive = role === "exclusive"
  const isHeavy = isExclusive || text in INITIALS
  return {
    text,
    style: {
      color: INITIALS[text] ?? color,
      fontSize: isExclusive ? 11 : 15,
      fontWeight: isHeavy ? "900" : "700",
    } as const,
  }
})

/**
 * Just the two fields the badge reads, so a caller needn't hold a whole record.
 */
type Issue = Pick<ProbeRecord, "probeNo" | "isLive">

type FrameProps = {
  /** Without one the masthead names no issue. */
  probe?: Issue
  /**
   * Without one, or with an empty one, a sparkle takes its place.
   */
  subLine?: string
  /** Without one there is no footer. */
  caption?: string
  children: ReactNode
}

/** What every step of the page stands in: masthead above, the brand's footer below. */
export function Frame({ probe, subLine, caption, children }: FrameProps) {
  // The insets are added to the column's padding rather than to the page, so the paper colour
  // still reaches the screen's edges. A top inset of 44 gives a padding of 72.
  const { top, bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.column, { paddingTop: top + 28, paddingBottom: bottom + 20 }]}
      >
        <View style={styles.masthead}>
          <Text style={[probeTextStyles.lead, styles.title]}>清北校友 · 今日一问</Text>
          {probe && <IssueBadge probe={probe} />}
          {subLine ? <Text style={probeTextStyles.label}>{subLine}</Text> : <Sparkle />}
        </View>
        <View style={styles.content}>{children}</View>
        {!!caption && <Footer caption={caption} />}
      </ScrollView>
    </KeyboardAvoider>
  )
}

/**
 * The sample carries an issue number like a live question, so the tag is what tells them apart.
 */
export function IssueBadge({ probe }: { probe: Issue }) {
  return (
    <View style={styles.badges}>
      <Text style={[probeTextStyles.label, styles.badge]}>第 {probe.probeNo} 期</Text>
      {!probe.isLive && <Tag label="示例" />}
    </View>
  )
}

/**
 * Each segment's text is also its key, so no two segments of the signature may read the same.
 */
function Footer({ caption }: { caption: string }) {
  return (
    <View style={styles.footer}>
      <Text style={probeTextStyles.body}>
        {SIGNATURE.map(({ text, style }) => (
          <Text key={text} style={style}>
            {text}
          </Text>
        ))}
      </Text>
      <Text style={[probeTextStyles.label, styles.caption]}>{caption}</Text>
    </View>
  )
}

/**
 * `flexGrow` on both column and content lets a short step fill the screen, centred, with the
 * footer pushed to the bottom, while a long one scrolls. On wide screens the column stops at 460
 * and stays in the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PAGE.paper },
  column: { flexGrow: 1, width: "100%", maxWidth: 460, alignSelf: "center", gap: 20, paddingHorizontal: 20 },
  masthead: { alignItems: "center", gap: 8 },
  title: { letterSpacing: 2 },
  badges: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  badge: {
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: PAGE.gold,
  },
  content: { flexGrow: 1, justifyContent: "center", gap: 16 },
  footer: { gap: 2, padding: 12, borderRadius: 8, backgroundColor: PAGE.brown },
  caption: { color: PAGE.paleGold },
})
