import { Component, type ReactNode } from "react"
import { captureError } from "@/core/telemetry/hooks"

type ErrorCatcherProps = {
  children: ReactNode
  /** Drawn in place of the children once they threw; nothing by default. */
  fallback?: ReactNode
  /** The record that is drawn: another one gets a new chance. */
  resetKey?: unknown
}

/** Stands round one card or panel, so that a bad record costs that card and not the screen. */
export class ErrorCatcher extends Component<ErrorCatcherProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidUpdate({ resetKey }: ErrorCatcherProps, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && resetKey !== this.props.resetKey) this.setState({ hasFailed: false })
  }

  override componentDidCatch(error: unknown) {
    captureError(error)
    // The member sees no more than a gap; the browser tests fail on this line (e2e/support/problems.ts).
    console.warn("[error boundary]", error)
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children
  }
}
