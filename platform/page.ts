import type { FollowPage, PageFacts } from "./types"

/** The origin of the page that the app runs in; there is none on the phone. */
export const pageOrigin: string | undefined = undefined

export const reloadPage: (() => void) | undefined = undefined

export const followPage: FollowPage = () => () => {}

export const pageFacts: PageFacts = { setLanguage: () => {}, setTitle: () => {} }
