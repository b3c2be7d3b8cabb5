/*
 * Gives the settings rows two hooks, one for email reminders and one for the recap's frequency.
 * Both pass a query and a sender to `useKeptChoice`, which reads the setting, shows a new choice
 * ahead of the answer and has the query refreshed whether or not the write succeeds. The query's
 * key ties these steps to one cache entry.
 */
import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { patchAction, postAction } from "@/core/api/actions"
import { changeAhead } from "@/core/queries/changeAhead"
import { type ServerQuery, serverQuery } from "@/core/queries/serverQuery"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"

/**
 * The type and the schema are both derived from this list. A value added here also needs a label
 * in the frequency row, which looks its texts up by value.
 */
export const RECAP_FREQUENCIES = ["weekly", "biweekly", "monthly"] as const
export type RecapFrequency = (typeof RECAP_FREQUENCIES)[number]

const EmailRemindersSchema = v.object({ on: v.boolean() })
export type EmailReminders = v.InferOutput<typeof EmailRemindersSchema>

const TEXTS = {
  unread: [
    "现在的设置没读出来 · 它没有变，也可以在这里重新选",
    "Your setting could not be loaded · it is unchanged, and you can choose again here",
  ],
} as const

const FRESH_MS = 60_000
/**
 * Read and write share this path, as they do for the frequency below.
 */
const EMAIL_REMINDERS_PATH = "/api/me/email-reminders"
const RECAP_FREQUENCY_PATH = "/api/me/recap-freq"

const emailRemindersQuery = () =>
  serverQuery({
    key: ["me", "email-reminders"],
    path: EMAIL_REMINDERS_PATH,
    schema: EmailRemindersSchema,
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

const recapFrequencyQuery = () =>
  serverQuery({
    key: ["me", "recap-freq"],
    path: RECAP_FREQUENCY_PATH,
    schema: v.object({ freq: v.picklist(RECAP_FREQUENCIES) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

/** Shows a new choice at once and takes it back when the service doesn't accept it. */
function useKeptChoice<Choice>(query: ServerQuery<Choice>, send: (choice: Choice) => Promise<unknown>) {
  const t = useText()
  const { unread } = useOwnTexts(TEXTS)
  const { data, isPending, isLoadingError } = useQuery(query)
  const save = useWrite({
    send,
    // The earlier value is ignored: a choice is the whole object, such as `{ on: true }`, and not
    // a patch to merge.
    ahead: (choice, cache) => changeAhead(cache, query, () => choice),
    refreshes: [query],
    refreshesOnFailure: true,
    failed: () => t("common.later"),
  })
  // `isLoadingError` means that the read failed with no data at hand. When a later refresh fails,
  // the known choice stays and no hint appears.
  return { choice: data, isLoading: isPending, unreadHint: isLoadingError ? unread : undefined, save }
}

export const useEmailReminders = () =>
  useKeptChoice(emailRemindersQuery(), (choice) => patchAction(EMAIL_REMINDERS_PATH, choice))

export const useRecapFrequency = () =>
  useKeptChoice(recapFrequencyQuery(), (choice) => postAction(RECAP_FREQUENCY_PATH, choice))
