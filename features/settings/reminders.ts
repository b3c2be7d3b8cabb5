/*
 * Reads and changes two settings kept under `/api/me/`. `keptChoice` turns a name, a schema and a
 * verb into a query and a sender, and `useKeptChoice` joins the two inside a component. A choice
 * therefore goes one way for both settings: into the cache at once, then to the service, then back
 * by a fresh read. The cache entry is the state that components showing the same setting share.
 */
import { queryOptions, useMutation, useQuery, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "@/core/api/api"
import { useToast } from "@/ui/ToastProvider"
import { useText } from "@/ui/texts/locale"

const FRESH_MS = 60_000

const EmailRemindersSchema = v.object({ on: v.boolean() })
const RecapFrequencySchema = v.object({ freq: v.picklist(["weekly", "biweekly", "monthly"]) })

export type EmailReminders = v.InferOutput<typeof EmailRemindersSchema>
export type RecapFrequency = v.InferOutput<typeof RecapFrequencySchema>["freq"]
export const RECAP_FREQUENCIES = RecapFrequencySchema.entries.freq.options

/** A choice that the service keeps, with the way to change it. */
function keptChoice<Choice>(given: {
  name: string
  schema: v.GenericSchema<unknown, Choice>
  method: "PATCH" | "POST"
}) {
  // The name serves twice: "recap-freq" gives the path `/api/me/recap-freq` and the cache key
  // `["me", "recap-freq"]`.
  const path = `/api/me/${given.name}`
  return {
    query: queryOptions({
      queryKey: ["me", given.name],
      // Parsing comes before caching, so an answer such as `{ freq: "daily" }` fails the query
      // instead of reaching a component.
      queryFn: async () => v.parse(given.schema, await api(path)),
    }),
    send: (choice: Choice) => api(path, { method: given.method, body: JSON.stringify(choice) }),
  }
}

const emailReminders = keptChoice({ name: "email-reminders", schema: EmailRemindersSchema, method: "PATCH" })
const recapFrequency = keptChoice({ name: "recap-freq", schema: RecapFrequencySchema, method: "POST" })

/** Shows a new choice at once and takes it back when the service doesn't accept it. */
function useKeptChoice<Choice>({ query, send }: ReturnType<typeof keptChoice<Choice>>) {
  const { queryKey } = query
  const client = useQueryClient()
  const t = useText()
  const toast = useToast()
  const { data, isPending: isLoading } = useQuery({ ...query, staleTime: FRESH_MS })
  const { mutate, isPending: isSaving } = useMutation({
    mutationFn: send,
    onMutate: async (choice) => {
      // A read still under way could land after the next lines and put the old choice back on the
      // screen.
      await client.cancelQueries({ queryKey })
      const before = client.getQueryData(queryKey)
      client.setQueryData(queryKey, choice)
      // React Query hands this value to `onError` as its third argument.
      return before
    },
    onError: (_error, _choice, before) => {
      if (before) client.setQueryData(queryKey, before)
      toast.show(t("common.later"))
    },
    // Returning the promise keeps `isSaving` true until the fresh read is over. It runs after a
    // success and a failure alike.
    onSettled: () => client.invalidateQueries({ queryKey }),
  })
  return { choice: data, isLoading, isSaving, choose: mutate }
}

export const useEmailReminders = () => useKeptChoice(emailReminders)
export const useRecapFrequency = () => useKeptChoice(recapFrequency)
