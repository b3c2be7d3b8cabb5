import type { TextPairs } from "../pairs"
import { chat } from "./chat"
import { common } from "./common"
import { search } from "./search"
import { signin } from "./signin"

/**
 * The texts of the first screens, which every look-up knows by key, such as "auth.signin.login_btn". The other groups
 * in this folder load with the screens that name them: `useText(meTexts)`.
 */
export const dictionary = {
  common,
  auth: { signin },
  tabs: { chat },
  search,
} satisfies TextPairs
