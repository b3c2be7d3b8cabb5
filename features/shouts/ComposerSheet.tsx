import type { ReactNode } from "react"
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native"
import { accentLook, Button, type ButtonProps } from "@/ui/Button"
import { PanelChrome } from "@/ui/panels/PanelChrome"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"

type ComposerSheetProps = {
  /** Of the eyebrow and the send button. */
  accent: string
  eyebrow: string
  picture?: ImageSourcePropType
  title: string
  lead: string
  /** Left out while there is nothing to send. */
  footer?: { note: string } & Pick<ButtonProps, "label" | "description" | "disabled" | "busy" | "onPress">
  onClose: () => void
  children: ReactNode
}

/** The frame of a sheet in which a member writes to the circle. */
export function ComposerSheet({
  accent,
  eyebrow,
  picture,
  title,
  lead,
  footer,
  onClose,
  children,
}: ComposerSheetProps) {
  return (
    <Sheet label={title} onClose={onClose}>
      <PanelChrome screws={false} textureOpacity={0.04} />
      <SheetContent
        kicker={eyebrow}
        accent={accent}
        emblem={picture && <Image source={picture} aria-hidden style={styles.picture} />}
        title={title}
        onClose={onClose}
        footer={footer && <SendLine accent={accent} {...footer} />}
      >
        <Text variant="small" tone="soft">
          {lead}
        </Text>
        {children}
      </SheetContent>
    </Sheet>
  )
}

function SendLine({
  accent,
  note,
  ...button
}: { accent: string } & NonNullable<ComposerSheetProps["footer"]>) {
  return (
    <View style={styles.line}>
      <Text variant="caption" tone="soft" style={styles.note}>
        {note}
      </Text>
      <Button {...button} look={accentLook(accent)} style={styles.send} />
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: 36, height: 36, borderRadius: 7 },
  // On two lines where the note would become a column of single words.
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12, rowGap: 8 },
  note: { flexGrow: 1, flexShrink: 1, flexBasis: 90 },
  send: { minWidth: 120, maxWidth: "60%" },
})
