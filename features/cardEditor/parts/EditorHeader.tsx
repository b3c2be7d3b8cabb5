/*
 * Gives the editors a shared header, with the kicker as its title and a cancel button that runs
 * `closeEditor`.
 */
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { useOwnTexts } from "@/ui/texts/locale"
import { closeEditor } from "./closeEditor"

const TEXTS = { cancel: ["取消 ✕", "Cancel ✕"] } as const

export function EditorHeader({ kicker }: { kicker: string }) {
  const t = useOwnTexts(TEXTS)
  return <ClosingHeader title={kicker} close={{ label: t.cancel, onPress: closeEditor }} />
}
