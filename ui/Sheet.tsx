import { NavigationContext } from "expo-router/react-navigation"
import { type ContextType, type ReactNode, use, useEffect, useEffectEvent, useSyncExternalStore } from "react"
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context"
import { KeyboardAvoider } from "./KeyboardAvoider"
import { ModalViewport, webSafeAlignment, webSafeModalAnimation } from "./ModalViewport"
import { onLeavingPage } from "./navigation"
import { MARITIME } from "./palette"
import { useResponsiveWidth } from "./useResponsiveViewport"

/** From this width on, a sheet stands in the middle of the window. */
const WIDE_WINDOW = 700

type SheetProps = {
  visible?: boolean
  /** For the back key, Escape, a tap beside the sheet and its close button, and when another page opens. */
  onClose: () => void
  /** For screen readers. */
  label: string
  /**
   * "panel" rises from the lower edge and holds a `SheetContent`. "centered" and "full" leave all drawing to their children: in the
   * middle of the dimmed screen, or over all of it.
   */
  look?: "panel" | "centered" | "full"
  /** Where a panel stands in a wide window: in the middle, or narrower at the right edge. */
  widePlace?: "centered" | "side"
  /** The least width of a wide window, for a page with a break of its own. */
  wideFrom?: number
  /** A panel's colours, for a page with a look of its own. */
  panelStyle?: StyleProp<ViewStyle>
  /** False where a stray tap beside the sheet would cost what was written. */
  closesOnBackdrop?: boolean
  /** Mounted anew for each opening, so that nothing typed or answered in one shows in the next. */
  children: ReactNode
}

/** Whatever covers the screen for a while. */
export function Sheet({
  visible = true,
  onClose,
  label,
  look = "panel",
  widePlace = "centered",
  wideFrom = WIDE_WINDOW,
  panelStyle,
  closesOnBackdrop = look !== "full",
  children,
}: SheetProps) {
  const isWide = useResponsiveWidth() >= wideFrom
  const close = useEffectEvent(onClose)
  const page = use(NavigationContext)
  // One that opens late, below another page, waits for the member to come back.
  const isShown = useIsPageInFront(page) && visible
  useEffect(() => (isShown ? onLeavingPage(() => close()) : undefined), [isShown])
  // The browser's Back leaves a page without `openPage`, and a tab stays mounted with its sheet.
  useEffect(() => (visible ? page?.addListener("blur", () => close()) : undefined), [visible, page])

  const place = look === "panel" && isWide ? widePlace : look
  return (
    <Modal
      visible={isShown}
      aria-label={label}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={webSafeModalAnimation(place === "panel" ? "slide" : "fade")}
      onRequestClose={onClose}
    >
      <ModalViewport
        visible={isShown}
        onPress={closesOnBackdrop ? onClose : undefined}
        style={look !== "full" && styles.dimmed}
      >
        {/* Measures anew: unlike screens below a banner, a sheet covers the phone's status bar. */}
        <SafeAreaProvider style={styles.passing}>
          <KeyboardAvoider style={styles.passing}>
            <View style={[styles.passing, PLACES[place], webSafeAlignment(PLACES[place])]}>
              {look === "panel" ? (
                <SafeAreaView
                  edges={["bottom"]}
                  style={[
                    styles.panel,
                    isWide && styles.freePanel,
                    place === "side" && styles.sidePanel,
                    panelStyle,
                  ]}
                >
                  {children}
                </SafeAreaView>
              ) : (
                children
              )}
            </View>
          </KeyboardAvoider>
        </SafeAreaProvider>
      </ModalViewport>
    </Modal>
  )
}

/** Not `useIsFocused`, which needs a navigator: a dialog stands outside. */
function useIsPageInFront(page: ContextType<typeof NavigationContext>): boolean {
  return useSyncExternalStore(
    (onChange) => {
      const unsubscribes = [page?.addListener("focus", onChange), page?.addListener("blur", onChange)]
      return () => unsubscribes.forEach((unsubscribe) => void unsubscribe?.())
    },
    () => page?.isFocused() ?? true,
  )
}

const PLACES = StyleSheet.create({
  panel: { alignItems: "center", justifyContent: "flex-end", paddingTop: 56 },
  centered: { alignItems: "center", justifyContent: "center", padding: 24 },
  side: { alignItems: "flex-end", justifyContent: "center", padding: 24 },
  full: {},
})

const styles = StyleSheet.create({
  dimmed: { backgroundColor: MARITIME.scrim },
  // Taps beside the content reach the backdrop below.
  passing: { flex: 1, pointerEvents: "box-none" },
  panel: {
    width: "100%",
    maxWidth: 620,
    maxHeight: "100%",
    borderWidth: 1,
    borderColor: MARITIME.brass,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: MARITIME.paperSoft,
    overflow: "hidden",
  },
  freePanel: { borderRadius: 16 },
  sidePanel: { maxWidth: 540 },
})
