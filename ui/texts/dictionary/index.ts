import type { TextPairs } from "../pairs"
import { activities } from "./activities"
import { bottle } from "./bottle"
import { captain } from "./captain"
import { chat } from "./chat"
import { common } from "./common"
import { me } from "./me"
import { search } from "./search"
import { settings } from "./settings"
import { signin } from "./signin"

/** Every text that screens read by key, such as "auth.signin.login_btn". */
export const dictionary = {
  common,
  settings,
  auth: { signin },
  tabs: { chat, activities, me },
  bottle,
  captain,
  search,
} satisfies TextPairs
