import { useEffect, useEffectEvent, useLayoutEffect, useState } from "react"
import { fitBio } from "@/core/cardFields"
import { bioQuery } from "@/core/queries/bio"
import { bioDraft } from "@/shell/handOffs"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useSettledRead } from "@/ui/useSettledRead"

const TEXTS = {
  drafted: ["AI 草稿已填入 BIO · 可直接编辑或保存", "AI draft added to your bio · edit or save when ready"],
} as const

export type BioField = ReturnType<typeof useBioField>

export type BioForm = {
  text: string
  /** The stored bio that the member began with; undefined until it has been read. */
  filledFrom?: string
  /** A save that wasn't finished has sent the text: the service may hold it, or not. */
  isSent?: boolean
}

/** What a save is to send: the text, if the member has changed it. */
function bioChange({ text, filledFrom = "", isSent }: BioForm): string | undefined {
  const bio = fitBio(text)
  return isSent || bio !== filledFrom.trim() ? bio : undefined
}

/** The bio in the form: the stored one, unless the assistant's draft or the member's typing came first. */
export function useBioField(form: BioForm, onChange: (part: Partial<BioForm>) => void) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const read = useSettledRead(bioQuery(), { readsAnew: true })
  const stored = read.data?.bio
  const isUnsaved = (bio: BioForm) => (bioChange(bio) ?? stored?.trim()) !== stored?.trim()
  const [isDraft, setIsDraft] = useState(false)

  useLayoutEffect(() => {
    if (stored !== undefined && form.filledFrom === undefined)
      onChange({ text: form.text || stored, filledFrom: stored })
  })

  const setText = (text: string) => onChange({ text })
  const takeDraft = useEffectEvent(() => {
    const draft = fitBio(bioDraft.take() ?? "")
    if (!draft) return
    setText(draft)
    setIsDraft(true)
    show(t.drafted)
  })
  useEffect(() => takeDraft(), [])

  return {
    read,
    text: form.text,
    setText,
    isDraft,
    change: bioChange(form),
    isUnsaved,
  }
}
