import { isThinDraft } from "@/core/highlights"
import { highlightsQuery, previewHighlights, saveHighlights } from "@/core/queries/highlights"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { closeEditor } from "../parts/closeEditor"
import { useSettledRead } from "../parts/useSettledRead"
import { withReason } from "../parts/withReason"
import { formOfHighlights, type HighlightsForm, highlightsOfForm } from "./highlightsForm"
import { HIGHLIGHTS_TEXTS } from "./highlightsTexts"

const isSameForm = (one?: HighlightsForm, other?: HighlightsForm) =>
  JSON.stringify(one) === JSON.stringify(other)

/** There is no form until the record or a draft has filled one: an empty one, saved, would erase the highlights. */
export function useHighlightsForm() {
  const t = useOwnTexts(HIGHLIGHTS_TEXTS)
  const { show } = useToast()
  const isMounted = useIsMounted()
  const query = highlightsQuery(useAuth().user?.id)
  const read = useSettledRead(query)
  const [form, setForm] = useUnsent<HighlightsForm | undefined>("highlights", undefined, (now) =>
    isSameForm(now, read.data && formOfHighlights(read.data)) ? undefined : now,
  )
  if (!form && read.data) setForm(formOfHighlights(read.data))

  const draft = useWrite({
    send: previewHighlights,
    failed: (error) => (isMounted() ? withReason(t.draftFailed, error, 30) : undefined),
    onDoneHere(drafted) {
      if (isThinDraft(drafted)) return show(t.tooThin)
      setForm(formOfHighlights(drafted))
      show(t.drafted)
    },
  })

  const save = useWrite({
    send: (written: HighlightsForm) => saveHighlights(highlightsOfForm(written)),
    failed: (error) => withReason(t.saveFailed, error, 40),
    onDone: (saved, _written, cache) => cache.setQueryData(query.queryKey, saved),
    onDoneHere: () => show(t.saved),
    closesPage: closeEditor,
  })

  return { read, form, setForm, draft, save }
}
