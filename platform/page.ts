import type { FollowPage, FollowView, PageFacts } from "./types"

/** The origin of the page that the app runs in; there is none on the phone. */
export const pageOrigin: string | undefined = undefined

export const reloadPage: (() => void) | undefined = undefined

export const followPage: FollowPage = () => () => {}

/** A phone's app has no page to be loaded anew. What is to outlast the app has stores of its own. */
export const followView: FollowView = () => {}

export const pageFacts: PageFacts = { setLanguage: () => {}, setTitle: () => {} }
