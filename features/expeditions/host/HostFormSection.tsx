/*
 * Sets a caption above a group of the host form's fields, with the same small gap between all of
 * them.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"

export function HostFormSection({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <FieldLabel>{caption}</FieldLabel>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 6 } })
