/*
 * Frames one step of the page with a large index, a heading and the step's content. The active
 * flag turns the frame from blue to red, adds the word NOW under the index and thickens the top
 * line. In a wide window the content is indented behind a vertical line; in a narrower one it
 * takes the full width.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { GOLD, LINE, ZUR_RED } from "../look/palette"

/** The frames are compact in a narrower window. */
export const FRAME_WIDE = 700
/**
 * Width of the index column in a wide window. The content lines up with the titles because its
 * margin of 15, its line of 1 and its padding of 68 - 16 = 52 add up to 68 again.
 */
const INDENT = 68

type GalaFlowSectionProps = {
  index: string
  eyebrow: string
  title: string
  description: string
  /**
   * Missing or empty gives no tag. The !! in the markup matters, since an empty string would
   * otherwise be left as a bare child of a View, outside any text element.
   */
  status?: string
  active?: boolean
  /**
   * Serves as the element's id on the page and as its test id, so it has to be unique there.
   */
  nativeID: string
  children: ReactNode
}

/** The numbered frame of one step. */
export function GalaFlowSection(props: GalaFlowSectionProps) {
  const { index, eyebrow, title, description, status, active = false, nativeID, children } = props
  const isWide = useResponsiveWidth() >= FRAME_WIDE
  const tone = active ? "red" : "blue"
  return (
    <View nativeID={nativeID} testID={nativeID} style={[styles.section, active && styles.activeSection]}>
      <View style={styles.head}>
        <View style={{ width: isWide ? INDENT : 46 }}>
          <GalaCopy tone={tone} allowFontScaling={false} style={styles.index}>
            {index}
          </GalaCopy>
          {active && (
            <GalaCopy variant="kicker" tone="red" bold>
              NOW
            </GalaCopy>
          )}
        </View>
        <View style={styles.titles}>
          <View style={styles.topLine}>
            <GalaCopy variant="kicker" tone={tone} bold>
              {eyebrow}
            </GalaCopy>
            {!!status && <GalaTag tone={active ? "now" : "state"} label={status} />}
          </View>
          <GalaCopy role="heading" aria-level={2} variant="title">
            {title}
          </GalaCopy>
          <GalaCopy variant="small" tone="dim" style={styles.description}>
            {description}
          </GalaCopy>
        </View>
      </View>
      <View style={[styles.content, isWide && styles.indented, active && styles.activeContent]}>
        {children}
      </View>
    </View>
  )
}

/**
 * The left border gets its width from indented alone, so the colours in content and activeContent
 * show only in a wide window.
 */
const styles = StyleSheet.create({
  section: { gap: 16, paddingTop: 16, borderTopWidth: 1, borderTopColor: GOLD },
  activeSection: { borderTopWidth: 2, borderTopColor: ZUR_RED },
  head: { flexDirection: "row" },
  index: { fontFamily: FONT.mono, fontSize: 26, lineHeight: 32, fontWeight: "300" },
  titles: { flex: 1, gap: 4 },
  topLine: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 6,
    minHeight: 26,
  },
  description: { maxWidth: 720 },
  content: { gap: 16, borderLeftColor: LINE },
  indented: { marginLeft: 15, paddingLeft: INDENT - 16, borderLeftWidth: 1 },
  activeContent: { borderLeftColor: ZUR_RED },
})
