import type { ReactElement } from "react"
import { PageFrame } from "./PageFrame"

type ScreenInLayout = { route: { name: string }; children: ReactElement }

/** A stack's `screenLayout`. A group has a navigator of its own, which frames its screens. */
export const framePage = ({ route, children }: ScreenInLayout): ReactElement =>
  route.name.startsWith("(") ? children : <PageFrame>{children}</PageFrame>
