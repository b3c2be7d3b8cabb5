import { LASTING } from "@/core/writes/unsentForms"
import { useUnsent } from "@/ui/useUnsent"
import type { GalaAidKey } from "./aidRules"

export type AidDraft = { template: GalaAidKey | null; text: string; whenText: string }

const EMPTY: AidDraft = { template: null, text: "", whenText: "" }

export function useAidDraft() {
  // "登录后发出" has promised a visitor to post the text.
  const isForMember = ({ text }: AidDraft) => text !== ""
  const [draft, form] = useUnsent("gala aid", EMPTY, { ...LASTING, isForMember })

  return {
    draft,
    form,
    /** What has been typed since stays, and keeps the form open. */
    clearSent: (sent: AidDraft) =>
      form.set((now) => {
        const text = now.text === sent.text ? "" : now.text
        const whenText = now.whenText === sent.whenText ? "" : now.whenText
        return { text, whenText, template: text || whenText ? now.template : null }
      }),
  }
}
