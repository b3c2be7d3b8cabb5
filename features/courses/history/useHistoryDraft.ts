import { useState } from "react"
import { useUnsent } from "@/ui/useUnsent"

/** The texts of a form that folds away. */
export function useHistoryDraft<Texts extends Record<string, string>>(about: string, empty: Texts) {
  const [texts, setTexts] = useUnsent(about, empty)
  const [isOpen, setIsOpen] = useUnsent(`${about} is open`, false)
  const [saved, setSaved] = useState<Texts>()
  // Whoever went on typing during the save keeps the form, and what they typed.
  if (saved === texts) {
    setSaved(undefined)
    setTexts(empty)
    setIsOpen(false)
  }
  return {
    texts,
    isOpen,
    setIsOpen,
    /** For `useUnsent`: a choice about the texts is kept as long as there are any. */
    besideTexts: <Choice>(choice: Choice) => (Object.values(texts).some(Boolean) ? choice : undefined),
    /** Empties and folds the form, if it still holds these texts. */
    finish: setSaved,
    field: (name: keyof Texts) => ({
      value: texts[name],
      onChangeText: (text: string) => setTexts((before) => ({ ...before, [name]: text })),
    }),
  }
}
