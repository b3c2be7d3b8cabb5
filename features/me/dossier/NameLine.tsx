/*
 * Shows the member's name with its marks beside it and, if there is one, the alias below. All of
 * it is a single button to the card editor. The name is drawn through FittedLine, since its length
 * isn't known beforehand.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { openCardEditor } from "../card/openCardEditor"
import { useMeText } from "../parts/useMeText"

/**
 * Both take the school so that one call serves either language; the English text doesn't use it.
 */
const TEXTS = {
  verified: [(school: string) => `✓ ${school}认证`, (_school: string) => "✓ SCHOOL VERIFIED"],
} as const

/**
 * `alias` is never undefined: "" stands for none, and then its line is left out.
 */
export function NameLine({ name, school, alias }: { name: string; school: string; alias: string }) {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  const schoolTone = SCHOOL_TONE.get(school)
  // The spoken label joins the name to the edit action, as the name alone wouldn't say what a
  // press does.
  return (
    <Pressable aria-label={`${name} · ${t("a11y_edit_card")}`} onPress={openCardEditor}>
      <View style={styles.line}>
        <View style={styles.nameBox}>
          <FittedLine smallestScale={0.78} style={[TEXT_VARIANTS.display, styles.name]}>
            {name}
          </FittedLine>
        </View>
        <View style={styles.marks}>
          {schoolTone && (
            <Tag bold variant="meta" label={own.verified(school)} tone={filledTag(schoolTone)} />
          )}
          <Text variant="small" tone="dim">
            {t("edit_pencil")}
          </Text>
        </View>
      </View>
      {!!alias && (
        <Text variant="small" tone="brass" numberOfLines={1}>
          {alias}
        </Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  // A long name takes the whole line, and the marks go below it.
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  nameBox: { maxWidth: "100%" },
  name: { color: MARITIME.ink },
  marks: { flexDirection: "row", alignItems: "center", gap: 6 },
})
