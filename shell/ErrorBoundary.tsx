/*
 * Catches errors thrown while the tree below renders and decides whether to draw it again or show
 * a page with a button. React first stores the error through `getDerivedStateFromError`, then
 * calls `componentDidCatch`, which may clear it within one of two separate budgets. Once a budget
 * is spent the error stays, and `reopen` starts over.
 */
import { Component, type ErrorInfo, type ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { captureError } from "@/core/telemetry/hooks"
import { splash } from "@/platform/splash"
import { Button } from "@/ui/Button"
import { CompassMark } from "@/ui/CompassMark"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

const MAX_HYDRATION_RESETS = 24
const MAX_RETRIES = 1
const HYDRATION_CALM_MS = 2_000
/**
 * Matches the numbered messages of React's production build; development builds spell them out, so
 * there such errors count as ordinary retries.
 */
const HYDRATION_ERROR = /Minified React error #(418|421|422|423|425)\b/

type State = { error: Error | null; retries: number; hydrationResets: number }

const CALM: State = { error: null, retries: 0, hydrationResets: 0 }

/** The last resort of the whole app: tries to draw once more, then offers to open it again. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state = CALM
  private calmTimer: ReturnType<typeof setTimeout> | undefined

  static getDerivedStateFromError(error: Error): Partial<State> {
    return { error }
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    console.warn("[error boundary]", error)
    captureError(error, { componentStack })
    splash.hide() // After a crash at the start nobody else does, and it would cover the way out.
    const { retries, hydrationResets } = this.state
    if (HYDRATION_ERROR.test(error.message)) {
      // Each hydration error restarts the wait, so the count returns to 0 only after two seconds
      // without another. The timer leaves `error` alone and can't close the error page.
      clearTimeout(this.calmTimer)
      this.calmTimer = setTimeout(() => this.setState({ hydrationResets: 0 }), HYDRATION_CALM_MS)
      if (hydrationResets < MAX_HYDRATION_RESETS) {
        this.setState({ error: null, hydrationResets: hydrationResets + 1 })
      }
    } else if (retries < MAX_RETRIES) {
      // The first ordinary error raises `retries` from 0 to 1 and draws again; at the second, 1 <
      // 1 fails and the page stays. Only `reopen` gives the retry back.
      this.setState({ error: null, retries: retries + 1 })
    }
  }

  override componentWillUnmount(): void {
    // A timer left running would set state on a boundary that is gone.
    clearTimeout(this.calmTimer)
  }

  private readonly reopen = () => {
    clearTimeout(this.calmTimer)
    this.setState(CALM)
  }

  override render(): ReactNode {
    if (!this.state.error) return this.props.children
    return (
      <View style={styles.page}>
        <CompassMark />
        <Text role="heading" variant="title">
          出错了
        </Text>
        <Button label="重新打开" onPress={this.reopen} style={styles.reopen} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 18,
    padding: 32,
    backgroundColor: MARITIME.paperSoft,
  },
  reopen: { width: "100%", maxWidth: 380 },
})
