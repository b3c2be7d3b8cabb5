import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { useText } from "@/ui/texts/locale"
import { ClassDot } from "../../look/ClassDot"
import { GalaCopy } from "../../look/GalaCopy"
import type { GalaGreeting } from "../../records/me"
import { ledgerTable } from "./ledgerTexts"

type GuestNameProps = {
  person: GalaGreeting
  onPress: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Name and class, which open the person sheet. */
export function GuestName({ person, onPress, style, children }: GuestNameProps) {
  const t = useText(ledgerTable)
  return (
    <Pressable
      aria-label={t("gala.greeted.openA11y", { name: person.name })}
      style={[styles.line, style]}
      onPress={onPress}
    >
      <ClassDot of={person} />
      <GalaCopy variant="heading" style={styles.name}>
        {person.name}
      </GalaCopy>
      <GalaCopy variant="meta" tone="dim">
        {person.classLabel}
      </GalaCopy>
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "flex-start", gap: 8, minHeight: 44 },
  name: { flexShrink: 1, fontSize: 15 },
})
