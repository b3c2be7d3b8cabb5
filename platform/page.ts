import type { FollowPage, FollowView, PageFacts } from "./types"

/** The origin of the page that the app runs in; there is none on the phone. */
export const pageOrigin: string | undefined = undefined

export const reloadPage: (() => void) | undefined = undefined

export const followPage: FollowPage = () => () => {}

/** The phone keeps what an app holds, or the app keeps it itself. */
export const followView: FollowView = () => {}

export const pageFacts: PageFacts = { setLanguage: () => {}, setTitle: () => {} }
