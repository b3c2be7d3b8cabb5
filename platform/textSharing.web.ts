/*
 * Hands title, text and link to `shareInBrowser` and returns its outcome unchanged.
 */
import { shareInBrowser } from "./browserShare"
import type { ShareText } from "./types"

export const shareText: ShareText = ({ title, text, url }) => shareInBrowser({ title, text, url })
