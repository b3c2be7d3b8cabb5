import { useEffect, useEffectEvent, useState } from "react"
import { fitBio } from "@/core/cardFields"
import { bioQuery } from "@/core/queries/bio"
import { bioDraft } from "@/shell/handOffs"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useSettledRead } from "../parts/useSettledRead"

const TEXTS = {
  drafted: ["AI 草稿已填入 BIO · 可直接编辑或保存", "AI draft added to your bio · edit or save when ready"],
} as const

export type BioField = ReturnType<typeof useBioField>

/** The bio in the form: the stored one, unless the assistant's draft or the member's typing came first. */
export function useBioField() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const read = useSettledRead(bioQuery(), { readsAnew: true })
  const [text, setText] = useUnsent("bio", "", (now) => (now === read.data?.bio ? undefined : now))
  const [hasArrived, setHasArrived] = useState(false)
  const [isDraft, setIsDraft] = useState(false)

  if (read.data && !hasArrived) {
    setHasArrived(true)
    if (text === "") setText(read.data.bio)
  }

  const takeDraft = useEffectEvent(() => {
    const draft = fitBio(bioDraft.take() ?? "")
    if (!draft) return
    setText(draft)
    setIsDraft(true)
    show(t.drafted)
  })
  useEffect(() => takeDraft(), [])

  return { read, text, setText, isDraft, stored: read.data?.bio ?? "" }
}
