import { bioQuery } from "./bio"
import { meQuery } from "./me"
import { ownProfileQuery } from "./ownProfile"
import { portraitPctQuery } from "./portraitPct"

/** What a change of the member's card makes outdated. */
export const cardRecords = () => [meQuery(), bioQuery(), ownProfileQuery(), portraitPctQuery()]
