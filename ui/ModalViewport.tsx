import { Platform, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native"
import { ModalBackdrop } from "./ModalBackdrop"
import { ModalToasts } from "./ToastProvider"

type ModalAnimation = "none" | "slide" | "fade"

/** What a browser page needs besides; React Native's types know the phone's styles alone. */
const BROWSER_WINDOW = {
  position: "fixed",
  top: 0,
  right: 0,
  bottom: 0,
  left: 0,
  overflowX: "hidden",
  overflowY: "auto",
  overscrollBehavior: "contain",
  outlineStyle: "none",
} as unknown as ViewStyle

const modalViewportStyleFor = (platform: string): ViewStyle =>
  platform === "web" ? BROWSER_WINDOW : StyleSheet.absoluteFill

const MODAL_VIEWPORT_STYLE = modalViewportStyleFor(Platform.OS)

/** Sliding moves the modal by a transform, inside of which nothing can be fixed to the browser's window. */
const modalAnimationTypeFor = (platform: string, type: ModalAnimation): ModalAnimation =>
  platform === "web" && type === "slide" ? "fade" : type

export const webSafeModalAnimation = (type: ModalAnimation) => modalAnimationTypeFor(Platform.OS, type)

/** In the browser, content taller than the window would otherwise begin above it, out of reach. */
export function webSafeAlignment(style: StyleProp<ViewStyle>): ViewStyle | undefined {
  const { justifyContent } = StyleSheet.flatten(style) ?? {}
  if (Platform.OS !== "web" || (justifyContent !== "center" && justifyContent !== "flex-end"))
    return undefined
  return { justifyContent: `safe ${justifyContent}` } as unknown as ViewStyle
}

type ModalViewportProps = Omit<ViewProps, "style"> & {
  visible: boolean
  style?: StyleProp<ViewStyle>
  /** A tap on the dimmed area beside the content. */
  onPress?: () => void
}

/** The full-screen body of a transparent modal. */
export function ModalViewport({ visible, onPress, style, children, ...viewProps }: ModalViewportProps) {
  // A browser's modal fades out with its content still there to be pressed once more.
  if (!visible) return null
  return (
    <View
      testID="modal-viewport"
      {...viewProps}
      style={[styles.fill, MODAL_VIEWPORT_STYLE, style, webSafeAlignment(style)]}
    >
      {/* Behind the content, not around it: a browser would report the content's own taps and keys here too. */}
      {onPress && <ModalBackdrop onPress={onPress} />}
      {children}
      <ModalToasts />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
