import { use, useEffect, useId, useState } from "react"
import { Animated, Easing, Platform, StyleSheet, View, type ViewStyle } from "react-native"
import { SafeAreaFrameContext, useSafeAreaInsets } from "react-native-safe-area-context"
import { type Href, openPage } from "./navigation"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useKeyboardTop } from "./useKeyboardTop"
import { useTimeout } from "./useTimeout"

const HIDDEN_OFFSET = 20
const SPACE_BELOW = 100

const MOVES = {
  arriving: { opacity: 1, fadeMs: 220, offset: 0, shiftMs: 240 },
  leaving: { opacity: 0, fadeMs: 220, offset: HIDDEN_OFFSET, shiftMs: 220 },
}

export type Toast = {
  number: number
  text: string
  href?: Href
  /** The layer that had a screen reader read it out, once it has stood there for a moment. */
  toldIn?: string
  /** Both by the clock of `performance.now`. */
  shownAt: number
  endsAt: number
  isLeaving: boolean
}

type ToastLayerProps = {
  toast: Toast | null
  setToast: (next: (current: Toast | null) => Toast | null) => void
  /** Told how far a toast reaches up from the lower edge while no keyboard is open. */
  onReach?: (height: number) => void
}

/** Floats the toast above whatever lies below; touches beside the plate pass through. */
export function ToastLayer({ toast, setToast, onReach }: ToastLayerProps) {
  const id = useId()
  const bottom = useSafeAreaInsets().bottom + SPACE_BELOW
  const frame = use(SafeAreaFrameContext)
  const windowBottom = frame ? frame.y + frame.height : 0
  const aboveKeyboard = windowBottom - useKeyboardTop() + SPACE_BELOW
  return (
    <View
      aria-live={toast?.toldIn && toast.toldIn !== id ? "off" : "polite"}
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && onReach?.(bottom + layout.height)}
      style={[styles.layer, { bottom: Math.max(bottom, aboveKeyboard) }]}
    >
      {toast?.text ? <MovingToast key={toast.number} layer={id} toast={toast} setToast={setToast} /> : null}
    </View>
  )
}

/** How a toast stands when a layer gets it: it may have moved here from another one, as a sheet opened or closed. */
function useTakeOver({ shownAt, endsAt, isLeaving }: Toast) {
  const [taken] = useState(() => {
    const now = performance.now()
    const shown = Math.min(1, (now - shownAt) / MOVES.arriving.fadeMs)
    return {
      opacity: new Animated.Value(shown),
      offset: new Animated.Value(HIDDEN_OFFSET * (1 - shown)),
      msLeft: Math.max(0, endsAt - now),
      isOver: isLeaving,
    }
  })
  return taken
}

/** One toast in one layer. The next one is a new component, so nothing of this one can end it. */
function MovingToast({ layer, toast, setToast }: ToastLayerProps & { layer: string; toast: Toast }) {
  const { number, isLeaving, href } = toast
  const { opacity, offset, msLeft, isOver } = useTakeOver(toast)

  useEffect(() => {
    const move = isLeaving ? MOVES.leaving : MOVES.arriving
    const towards = (toValue: number, duration: number) => ({
      toValue,
      duration,
      easing: Easing.out(Easing.quad),
      useNativeDriver: Platform.OS !== "web",
    })
    const animation = Animated.parallel([
      Animated.timing(opacity, towards(move.opacity, move.fadeMs)),
      Animated.timing(offset, towards(move.offset, move.shiftMs)),
    ])
    animation.start(({ finished }) => {
      if (!finished) return
      setToast((current) => {
        if (current?.number !== number) return current
        return isLeaving ? null : { ...current, toldIn: current.toldIn ?? layer }
      })
    })
    return () => animation.stop()
  }, [isLeaving, number, layer, setToast, opacity, offset])

  const leave = () =>
    setToast((current) => (current?.number === number ? { ...current, isLeaving: true } : current))
  useTimeout(leave, { ms: msLeft })

  const open = () => {
    if (!href || isLeaving) return
    leave()
    openPage(href, { staysBelow: true })
  }

  if (isOver) return null
  return (
    <Animated.View
      testID="moving-toast"
      style={[styles.moving, !href && styles.untouchable, { opacity, transform: [{ translateY: offset }] }]}
    >
      {href ? (
        <Pressable aria-label={toast.text} onPress={open} style={styles.plate}>
          <Text variant="meta" style={styles.text}>
            {toast.text}
          </Text>
          {!toast.text.endsWith("→") && (
            <Text aria-hidden variant="meta" style={[styles.text, styles.arrow]}>
              →
            </Text>
          )}
        </Pressable>
      ) : (
        <View style={styles.plate}>
          <Text variant="meta" style={styles.text}>
            {toast.text}
          </Text>
        </View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    // A browser's modal body scrolls; the toast stays with the window.
    position: (Platform.OS === "web" ? "fixed" : "absolute") as ViewStyle["position"],
    left: 0,
    right: 0,
    zIndex: 9999,
    alignItems: "center",
    paddingHorizontal: 20,
    pointerEvents: "box-none",
  },
  moving: { maxWidth: 480 },
  untouchable: { pointerEvents: "none" },
  plate: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 4,
    backgroundColor: MARITIME.ink,
  },
  text: { flexShrink: 1, color: MARITIME.onDark, letterSpacing: 1.5 },
  arrow: { flexShrink: 0, color: MARITIME.signal },
})
