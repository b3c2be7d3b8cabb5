import type { ReactNode } from "react"

/** Holds a tab's screen. A phone's navigator takes the tabs that aren't in front off the screen by itself. */
export const TabScene = ({ children }: { children: ReactNode }): ReactNode => children
