import { ALL_CURRENT_ACTIONS } from "./currentActions"
import { inboxQuery } from "./inbox"

/** What is out of date once an invitation to meet has been sent or answered, wherever that was. */
export const CHANGED_BY_INVITATION = [inboxQuery(), ALL_CURRENT_ACTIONS]
