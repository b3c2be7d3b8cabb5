import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = { cancel: ["取消", "Cancel"] } as const

type FormPanelProps = {
  submitLabel: string
  isSending: boolean
  failure: string | undefined
  onSubmit: () => void
  onCancel: () => void
  children: ReactNode
}

/** The frame of a new post's form and of an edit: the fields, why they were refused, and the two buttons. */
export function FormPanel({ submitLabel, isSending, failure, onSubmit, onCancel, children }: FormPanelProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <View style={[styles.fields, isSending && styles.faded]}>{children}</View>
      <Notice tone="danger" text={failure} />
      <View style={styles.buttons}>
        <Button label={submitLabel} busy={isSending} onPress={onSubmit} style={styles.submit} />
        <Button look="quiet" label={t.cancel} disabled={isSending} onPress={onCancel} style={styles.cancel} />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 18 },
  fields: { gap: 12 },
  faded: { opacity: 0.6 },
  buttons: { flexDirection: "row", gap: 8 },
  submit: { flex: 2 },
  cancel: { flex: 1 },
})
