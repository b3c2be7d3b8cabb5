/*
 * Supplies two parts that the history's forms share: a shell that is either an add button or an
 * open card with save and fold buttons, and a labelled set of choices. The shell holds no state;
 * it reports opening, folding and saving to its caller, which passes the new state back in. The
 * fields come as children and are mounted only while the form is open.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { FieldLabel } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { EdgedCard } from "./EdgedCard"

type RecordFormProps = {
  texts: { add: string; heading: string; note: string; save: string; saveDescription: string }
  accent: string
  isOpen: boolean
  /**
   * Blocks a second press on save; the fold button still works during a save.
   */
  isSaving: boolean
  onOpenChange: (isOpen: boolean) => void
  /**
   * Does not fold the form. The callers do that themselves once the save has succeeded.
   */
  onSave: () => void
  children: ReactNode
}

/** A form that folds into its add button. Its texts are the caller's, and so outlast the folding. */
export function RecordForm({
  texts,
  accent,
  isOpen,
  isSaving,
  onOpenChange,
  onSave,
  children,
}: RecordFormProps) {
  if (!isOpen)
    return (
      <Button
        look="outline"
        label={`${texts.add} +`}
        description={texts.add}
        onPress={() => onOpenChange(true)}
      />
    )
  return (
    <EdgedCard accent={accent} style={styles.form}>
      <Text variant="kicker" bold style={{ color: accent }}>
        {texts.heading}
      </Text>
      {children}
      <Text variant="caption" tone="dim">
        {texts.note}
      </Text>
      <View style={styles.buttons}>
        <Button
          label={isSaving ? "保存中…" : texts.save}
          description={texts.saveDescription}
          disabled={isSaving}
          onPress={onSave}
          style={styles.save}
        />
        <Button look="quiet" label="收起" description="收起表单" onPress={() => onOpenChange(false)} />
      </View>
    </EdgedCard>
  )
}

type LabelledChoiceProps<Value extends string> = {
  label: string
  /** In the order in which they are offered. */
  labels: Record<Value, string>
  value: Value
  onChange: (value: Value) => void
}

/**
 * Object.keys gives these names in the order in which they were written, so reordering a label
 * record reorders the options. It is typed as string[], hence the cast. The rest of the props go
 * on to Choices unchanged.
 */
export function LabelledChoice<Value extends string>({ labels, ...choice }: LabelledChoiceProps<Value>) {
  const options = (Object.keys(labels) as Value[]).map((value) => ({ value, label: labels[value] }))
  return (
    <View style={styles.choice}>
      <FieldLabel>{choice.label}</FieldLabel>
      <Choices {...choice} options={options} />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  choice: { gap: 6 },
  buttons: { flexDirection: "row", gap: 8 },
  save: { flex: 1 },
})
