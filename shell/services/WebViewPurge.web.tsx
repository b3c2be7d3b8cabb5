/** A browser has no web views. */
export const WebViewPurge = () => null
