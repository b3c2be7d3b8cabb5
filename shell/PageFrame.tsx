import type { ReactNode } from "react"

export type PageFrameProps = {
  /** What the page is called, in place of its first heading. */
  title?: string
  children: ReactNode
}

/** Stands round each screen. Only a browser has something to be told of it. */
export const PageFrame = ({ children }: PageFrameProps): ReactNode => children
