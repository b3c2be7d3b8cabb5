import type { TextPairs } from "../pairs"
import { chat } from "./chat"
import { common } from "./common"
import { settings } from "./settings"
import { signin } from "./signin"

/** Every text that screens read by key, such as "auth.signin.login_btn". */
export const dictionary = {
  common,
  settings,
  auth: { signin },
  tabs: { chat },
} satisfies TextPairs
