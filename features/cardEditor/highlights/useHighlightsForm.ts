import { useQueryClient } from "@tanstack/react-query"
import { type Highlights, isThinDraft } from "@/core/highlights"
import { highlightsQuery, previewHighlights, saveHighlights } from "@/core/queries/highlights"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useSettledRead } from "@/ui/useSettledRead"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { closeEditor } from "../parts/closeEditor"
import { withReason } from "../parts/withReason"
import { formOfHighlights, type HighlightsForm, highlightsOfForm } from "./highlightsForm"
import { HIGHLIGHTS_TEXTS } from "./highlightsTexts"

type Unsent = { drafted?: HighlightsForm; typed: Partial<HighlightsForm> }

const UNCHANGED: Unsent = { typed: {} }

/** There is no form until the record or a draft has filled one: an empty one, saved, would erase the highlights. */
export function useHighlightsForm() {
  const t = useOwnTexts(HIGHLIGHTS_TEXTS)
  const { show } = useToast()
  const isMounted = useIsMounted()
  const cache = useQueryClient()
  const query = highlightsQuery(useAuth().user?.id)
  const read = useSettledRead(query)
  const stored = read.data && formOfHighlights(read.data)
  // A save replaces the whole record: a field that the member leaves alone goes out as the service holds it by then.
  const [{ drafted, typed }, unsent] = useUnsent("highlights", UNCHANGED)
  const filled = drafted ?? stored
  const form = filled && { ...filled, ...typed }

  const draft = useWrite({
    send: previewHighlights,
    failed: (error) => (isMounted() ? withReason(t.draftFailed, error, 30) : undefined),
    onDoneHere(highlights) {
      if (isThinDraft(highlights)) return show(t.tooThin)
      unsent.set({ drafted: formOfHighlights(highlights), typed: {} })
      show(t.drafted)
    },
  })

  const save = useWrite<void, Highlights>({
    form: unsent,
    async send(_, { identity }) {
      const latest =
        drafted ?? formOfHighlights(await cache.fetchQuery({ ...query, staleTime: 0, retry: false }))
      return saveHighlights(highlightsOfForm({ ...latest, ...typed }), identity)
    },
    failed: (error) => withReason(t.saveFailed, error, 40),
    onDone: (saved) => void cache.setQueryData(query.queryKey, saved),
    // The service may have taken them all the same.
    onFailed: () => refreshAfterFailure(cache, [query]),
    onDoneHere: () => show(t.saved),
    closesPage: closeEditor,
  })

  const change = (field: Partial<HighlightsForm>) =>
    unsent.set((now) => ({ ...now, typed: { ...now.typed, ...field } }))
  return { read, form, change, draft, save }
}
