import type { ReactNode } from "react"
import { ScrollView, type ScrollViewProps, StyleSheet, View } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"
import { useIsLow } from "./useIsLow"

/** Below it, a sheet's head and foot would leave nothing of what lies between: a phone held sideways with its keyboard open. */
const NEEDED_HEIGHT = 360

type SheetContentProps = {
  kicker?: string
  /** The kicker's colour, in place of brass. */
  accent?: string
  title?: string
  /** A line below the title. */
  subtitle?: ReactNode
  /** A picture to the left of the titles. */
  emblem?: ReactNode
  /** Gives the sheet a close button. */
  onClose?: () => void
  closeLabel?: string
  /** What screen readers hear for the close button. */
  closeDescription?: string
  closeDisabled?: boolean
  /** Stays between the title and what scrolls. */
  header?: ReactNode
  /** Stays below what scrolls: the sheet's buttons. */
  footer?: ReactNode
  /** Follows the scrolling of what lies between. */
  scroll?: Pick<ScrollViewProps, "onScroll" | "scrollEventThrottle">
  children: ReactNode
}

/** The usual inside of a panel sheet: a head, what scrolls, and a foot. */
export function SheetContent(props: SheetContentProps) {
  const {
    kicker,
    accent,
    title,
    subtitle,
    emblem,
    onClose,
    closeLabel,
    closeDescription = closeLabel,
    closeDisabled,
    header,
    footer,
    scroll,
    children,
  } = props
  const t = useOwnTexts({ close: ["关闭", "Close"] })
  const isLow = useIsLow(NEEDED_HEIGHT)
  const top = (
    <>
      <View style={styles.head}>
        {emblem && <View style={styles.emblem}>{emblem}</View>}
        <View style={styles.titles}>
          {!!kicker && (
            <Text variant="kicker" tone="brass" style={!!accent && { color: accent }}>
              {kicker}
            </Text>
          )}
          {!!title && (
            <Text role="heading" variant="title">
              {title}
            </Text>
          )}
          {subtitle}
        </View>
        {onClose && (
          <Pressable
            aria-label={closeDescription ?? t.close}
            disabled={closeDisabled}
            onPress={onClose}
            style={[styles.close, closeDisabled && styles.pale]}
          >
            <Text variant={closeLabel ? "meta" : "reading"} tone="dim">
              {closeLabel ?? "✕"}
            </Text>
          </Pressable>
        )}
      </View>
      {header}
    </>
  )
  const foot = footer && <View style={styles.foot}>{footer}</View>
  return (
    <>
      {!isLow && top}
      <ScrollView
        {...scroll}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {isLow && <View style={styles.scrolledTop}>{top}</View>}
        {children}
        {isLow && foot && <View style={styles.scrolledFoot}>{foot}</View>}
      </ScrollView>
      {!isLow && foot}
    </>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "flex-start", gap: 8, paddingHorizontal: 20, paddingTop: 18 },
  emblem: { alignSelf: "center", marginRight: 4 },
  titles: { flex: 1, gap: 4, minHeight: 24, justifyContent: "center" },
  close: { alignItems: "center", justifyContent: "center", margin: -8 },
  pale: { opacity: 0.5 },
  // As high as its content, so that the foot follows it, until the window is full.
  scroll: { flexGrow: 0, flexShrink: 1, marginTop: 8 },
  content: { gap: 14, paddingHorizontal: 20, paddingTop: 6, paddingBottom: 20 },
  scrolledTop: { marginHorizontal: -20, marginTop: -14 },
  scrolledFoot: { marginHorizontal: -20, marginBottom: -20 },
  foot: {
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderTopColor: MARITIME.hairline,
  },
})
