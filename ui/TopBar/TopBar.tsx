/*
 * Lays out the bar at the top of a page: back button, badge and wordmark on the left, the actions
 * on the right. The window's width gives a size class, and the class gives one set of sizes that
 * is handed down, so the parts shrink and grow together. The bar keeps no state; search, channel
 * and avatar look after their own.
 */
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"
import { useResponsiveWidth } from "../useResponsiveViewport"
import { BackButton } from "./BackButton"
import { ChannelButton } from "./ChannelButton"
import { HdrIcon } from "./HdrIcon"
import { HeaderGlyph } from "./HeaderGlyph"
import { OwnAvatarButton } from "./OwnAvatarButton"
import { SearchButton } from "./SearchButton"
import { barSizes, sizeClassFor } from "./sizeClass"
import { Wordmark } from "./Wordmark"

type TopBarProps = {
  /**
   * Off unless asked for, so a page that can be left this way has to say so.
   */
  back?: boolean
  /** Shows the button that starts a new chat. */
  onNewChat?: () => void
  /** In place of opening the crew channel. */
  onChannel?: () => void
  /** In place of opening the member's own profile. */
  onAvatar?: () => void
}

/**
 * The callbacks differ when left out: without `onNewChat` its button is missing, while without
 * `onChannel` or `onAvatar` the buttons stay and open their usual pages.
 */
export function TopBar({ back = false, onNewChat, onChannel, onAvatar }: TopBarProps) {
  const t = useOwnTexts({ newChat: ["开始新对话", "Start a new chat"] })
  const sizeClass = sizeClassFor(useResponsiveWidth())
  const sizes = barSizes(sizeClass)
  // Passed beside `sizes` because `HdrIcon` looks up its own sizes from it.
  const narrow = sizeClass === "narrow"
  return (
    <SafeAreaView edges={["top"]} style={styles.safeArea}>
      <View style={[styles.bar, { minHeight: sizes.minHeight }]}>
        <View style={styles.left}>
          {back && <BackButton size={sizes.back} />}
          {sizeClass === "wide" && <AnchorBadge />}
          <Wordmark sizes={sizes} />
        </View>
        <View style={[styles.right, { gap: sizes.gap }]}>
          {onNewChat && (
            <HdrIcon label={t.newChat} narrow={narrow} onPress={onNewChat}>
              <HeaderGlyph name="create" size={sizes.glyphs.create} />
            </HdrIcon>
          )}
          <SearchButton sizes={sizes} narrow={narrow} />
          <ChannelButton sizes={sizes} narrow={narrow} onChannel={onChannel} />
          <OwnAvatarButton sizes={sizes} onAvatar={onAvatar} />
        </View>
      </View>
    </SafeAreaView>
  )
}

/**
 * Drawn in wide bars only, so its fixed 42 needs no size class. It is mere ornament and hidden
 * from screen readers.
 */
function AnchorBadge() {
  return (
    <View aria-hidden style={styles.anchor}>
      <Text style={styles.anchorGlyph}>⚓</Text>
    </View>
  )
}

/**
 * When room runs out, the left side gives way and the buttons on the right keep their size.
 * `minWidth: 0` lets the left side become narrower than its content in a browser, where it would
 * otherwise push the buttons out.
 */
const styles = StyleSheet.create({
  safeArea: { backgroundColor: MARITIME.background },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.frame,
    backgroundColor: MARITIME.paperSoft,
  },
  left: { flexDirection: "row", alignItems: "center", gap: 10, flexShrink: 1, minWidth: 0 },
  right: { flexDirection: "row", alignItems: "center", flexShrink: 0 },
  anchor: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 21,
    borderWidth: 1,
    borderColor: MARITIME.brass,
  },
  anchorGlyph: { fontSize: 20 },
})
