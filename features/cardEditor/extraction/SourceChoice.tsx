/*
 * Offers the sources that a card can be filled from. Pickers start at once with a press, while the
 * address and the text open a box to type in first. Either way `onChoose` receives a function that
 * brings the material and not the material itself, so the caller decides when it runs and deals
 * with its failures. What has been typed and which box is open live with the caller and come in
 * through `typed`.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import {
  addressMaterial,
  type Gather,
  pickImageForExtract,
  pickPdfForExtract,
  pickPptForExtract,
  shootImageForExtract,
  textMaterial,
} from "./material"
import { EXTRACTION_SOURCE_TEXTS } from "./sourceTexts"

/**
 * Each name is also a key of the source texts. The camera has its own entry and words, but its
 * material is an image like that from the library.
 */
const PICKERS = [
  { name: "image", icon: "🖼", gather: pickImageForExtract },
  { name: "camera", icon: "📷", gather: shootImageForExtract },
  { name: "pdf", icon: "📄", gather: pickPdfForExtract },
  { name: "ppt", icon: "📊", gather: pickPptForExtract },
] as const

/**
 * The names serve three purposes: key of the texts, key of the typed value, and value of
 * `openBox`. `field` holds the props in which the two inputs differ.
 */
const BOXES = [
  {
    name: "address",
    icon: "🔗",
    toMaterial: addressMaterial,
    field: { inputMode: "url", autoCapitalize: "none", autoCorrect: false },
  },
  { name: "text", icon: "✍️", toMaterial: textMaterial, field: { lines: 5 } },
] as const

/**
 * At most one box is open, but both texts are kept, so switching between the boxes loses nothing.
 */
export type Typed = { address: string; text: string; openBox?: "address" | "text" }

export const NOTHING_TYPED: Typed = { address: "", text: "" }

type Props = { typed: Typed; onType: (typed: Typed) => void; onChoose: (gather: Gather) => void }

export function SourceChoice({ typed, onType, onChoose }: Props) {
  const t = useOwnTexts(EXTRACTION_SOURCE_TEXTS)
  return (
    <>
      <View style={styles.list}>
        <Text role="heading" variant="title">
          {t.title}
        </Text>
        <Text variant="small" tone="dim">
          {t.lead}
        </Text>
      </View>
      <View style={styles.list}>
        {PICKERS.map(({ name, icon, gather }) => (
          <SourceRow key={name} icon={icon} texts={t[name]} onPress={() => onChoose(gather)} />
        ))}
        {BOXES.map(({ name, icon, toMaterial, field }) => {
          // Pressing the row of an open box closes it, and pressing the other row moves `openBox`
          // there. The button in the box isn't disabled for short input: `toMaterial` rejects that
          // when it runs, for instance an address of three characters.
          const isOpen = typed.openBox === name
          return (
            <View key={name} style={styles.list}>
              <SourceRow
                icon={icon}
                texts={t[name]}
                isOpen={isOpen}
                onPress={() => onType({ ...typed, openBox: isOpen ? undefined : name })}
              />
              {isOpen && (
                <>
                  <Field
                    {...field}
                    autoFocus
                    aria-label={t[name].title}
                    placeholder={t[name].placeholder}
                    value={typed[name]}
                    onChangeText={(text) => onType({ ...typed, [name]: text })}
                  />
                  <Button label={t[name].read} onPress={() => onChoose(() => toMaterial(typed[name]))} />
                </>
              )}
            </View>
          )
        })}
      </View>
      <Text variant="caption" tone="dim" centered>
        {t.privacy}
      </Text>
    </>
  )
}

type SourceRowProps = {
  icon: string
  texts: { title: string; description: string }
  /**
   * Left out for the pickers, which have nothing to unfold; only the boxes report whether they are
   * expanded.
   */
  isOpen?: boolean
  onPress: () => void
}

/**
 * The icon and the arrow are hidden from screen readers, which leaves the title and the
 * description to be read. The icon doesn't grow with the system's font size, as its column has a
 * fixed width.
 */
function SourceRow({ icon, texts, isOpen, onPress }: SourceRowProps) {
  return (
    <Pressable aria-expanded={isOpen} onPress={onPress} style={[styles.row, isOpen && styles.open]}>
      <Text aria-hidden allowFontScaling={false} centered style={styles.icon}>
        {icon}
      </Text>
      <View style={styles.words}>
        <Text variant="body" bold>
          {texts.title}
        </Text>
        <Text variant="caption" tone="dim">
          {texts.description}
        </Text>
      </View>
      <Text aria-hidden variant="reading" tone="brass">
        ›
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  open: { borderColor: MARITIME.brassDeep },
  icon: { width: 30, color: MARITIME.brassDeep, fontSize: 22, lineHeight: 30 },
  words: { flex: 1 },
})
