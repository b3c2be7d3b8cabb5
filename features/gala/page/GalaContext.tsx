import { createContext, type ReactNode, use } from "react"
import { type GalaPageSource, useGalaPage } from "./useGalaPage"

type GalaPage = ReturnType<typeof useGalaPage>
export type GalaState = GalaPage["state"]
export type GalaActions = GalaPage["actions"]

const GalaContext = createContext<GalaPage | null>(null)

export function GalaProvider({ children, ...source }: GalaPageSource & { children: ReactNode }) {
  return <GalaContext value={useGalaPage(source)}>{children}</GalaContext>
}

function useOpenPage(): GalaPage {
  const page = use(GalaContext)
  if (!page) throw new Error("A gala section must stand inside GalaProvider")
  return page
}

/** What the open page holds: wall, phase, the member's record, and what follows from them. */
export const useGala = (): GalaState => useOpenPage().state

/** What a member can do on the open page. */
export const useGalaActions = (): GalaActions => useOpenPage().actions
