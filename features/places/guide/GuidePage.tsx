import type { ComponentProps, ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type Guide, GuideContext } from "./useGuide"

const SCROLL_EVENT_MS = 160

type GuidePageProps = ComponentProps<typeof PageScroll> & {
  guide: Guide
  /** Beside the top bar's "‹". */
  title: string
  /** At the top bar's right. */
  stamp?: string
  width?: number
  /** Lies above the page: a `FloatingPanel` or `FloatingMap`. */
  floating?: ReactNode
}

/** The frame of the six guides: top bar and scrolling column. What it doesn't name goes to the scroll view. */
export function GuidePage({ guide, title, stamp, width = 1_180, floating, ...scroll }: GuidePageProps) {
  // Without `chooseCampus`, which changes with the screen's own state and would have every part drawn again.
  const { campus, school, shortName, accent, wide } = guide
  return (
    <GuideContext value={{ campus, school, shortName, accent, wide }}>
      <Page width={width} header={<GuideTopBar title={title} stamp={stamp} />}>
        <PageScroll gap={16} scrollEventThrottle={SCROLL_EVENT_MS} {...scroll} />
        {floating}
      </Page>
    </GuideContext>
  )
}

function GuideTopBar({ title, stamp }: { title: string; stamp?: string }) {
  return (
    <SafeAreaView edges={["top"]} style={styles.band}>
      <View style={styles.bar}>
        <Pressable aria-label="返回 Red Avuv" onPress={() => goBack()} style={styles.back}>
          <Text allowFontScaling={false} style={styles.chevron}>
            ‹
          </Text>
          <Text variant="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </Pressable>
        {!!stamp && (
          <Text variant="kicker" tone="dim" numberOfLines={2} style={styles.stamp}>
            {stamp}
          </Text>
        )}
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  band: { backgroundColor: MARITIME.paperSoft },
  bar: {
    height: 54,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.line,
  },
  back: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 10 },
  chevron: { marginTop: -3, color: MARITIME.ink, fontSize: 24, lineHeight: 26 },
  title: { flexShrink: 1, fontWeight: "900" },
  stamp: { flex: 1, letterSpacing: 0.6, textAlign: "right" },
})
