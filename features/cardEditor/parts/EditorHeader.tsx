import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { useOwnTexts } from "@/ui/texts/locale"
import { closeEditor } from "./closeEditor"

const TEXTS = { cancel: ["取消 ✕", "Cancel ✕"] } as const

export function EditorHeader({ kicker }: { kicker: string }) {
  const t = useOwnTexts(TEXTS)
  const { top } = useSafeAreaInsets()
  return (
    <Column style={[styles.bar, { paddingTop: top + 6 }]}>
      <Text variant="meta" tone="brass" bold>
        {kicker}
      </Text>
      <TextLink label={t.cancel} tone="dim" guardsDoubleTap onPress={closeEditor} style={styles.cancel} />
    </Column>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  cancel: { justifyContent: "center", paddingLeft: 16 },
})
