/*
 * Draws the top of the search tab: title, text field, topic chips and filter chips. It keeps no
 * search state of its own, since text and filters live in useSearch and come in with their
 * setters. Typing, clearing and picking a topic all go through setText, so each waits for the same
 * typing pause before a query is sent.
 */
import { useRef } from "react"
import { Platform, StyleSheet, View } from "react-native"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { INNER_FRAME } from "@/ui/panels/InnerFrame"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { FilterChips } from "@/ui/peopleSearch/FilterChips"
import { SEARCH_TOPICS } from "@/ui/peopleSearch/TopicChips"
import { Text } from "@/ui/Text"
import type { TextInput } from "@/ui/TextInput"
import { useText } from "@/ui/texts/locale"
import { useTimeout } from "@/ui/useTimeout"
import type { Search } from "./useSearch"

const FOCUS_DELAY_MS = 250
const MAX_YEARS = 6
/**
 * The distance of the content from the panel's edge. Rows that already start inside the frame use
 * this less INNER_FRAME, so their chips line up with the field.
 */
const SPACING = 16

export function SearchPanel({ search: { text, setText, filters, setFilters, years } }: { search: Search }) {
  const t = useText()
  const field = useRef<TextInput>(null)
  // Focus waits a quarter of a second after mounting. The ref may be empty by then, hence the
  // optional call.
  useTimeout(() => field.current?.focus(), { ms: FOCUS_DELAY_MS })

  // Submitting gives up focus on native, which closes the keyboard, but keeps it on the web. The
  // clear button depends on the raw text, so it also appears for spaces alone. A topic is marked
  // only while the text equals it exactly; one more typed letter unmarks it.
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <View style={[styles.inset, styles.head]}>
        <View style={styles.tile}>
          <Icon name="search" size={22} color={MARITIME.brassLight} />
        </View>
        <View style={styles.titles}>
          <Text role="heading" aria-level={1} variant="title">
            {t("search.title")}
          </Text>
          <Text variant="caption" tone="dim">
            {t("search.subtitle")}
          </Text>
        </View>
      </View>
      <View style={styles.inset}>
        <Field
          ref={field}
          value={text}
          onChangeText={setText}
          placeholder={t("search.placeholder")}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          blurOnSubmit={Platform.OS !== "web"}
          style={text !== "" && styles.clearable}
        />
        {text !== "" && (
          <Pressable aria-label={t("search.clearA11y")} onPress={() => setText("")} style={styles.clear}>
            <Icon name="close" color={MARITIME.dim} />
          </Pressable>
        )}
      </View>
      <View style={styles.inset}>
        <ChipRow scrolls inset={SPACING - INNER_FRAME} style={styles.topics}>
          {SEARCH_TOPICS.map(([topic]) => (
            <Chip key={topic} label={topic} selected={text === topic} onPress={() => setText(topic)} />
          ))}
        </ChipRow>
      </View>
      <View style={styles.filters}>
        <FilterChips
          filters={filters}
          years={years}
          maxYears={MAX_YEARS}
          spacing={SPACING - INNER_FRAME}
          onChange={setFilters}
        />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { paddingTop: 18, paddingBottom: 16 },
  inset: { marginHorizontal: SPACING },
  head: { flexDirection: "row", alignItems: "center", gap: 12, marginBottom: 14 },
  tile: { padding: 11, borderRadius: 10, backgroundColor: MARITIME.ink },
  titles: { flex: 1 },
  clearable: { paddingRight: 44 },
  clear: { position: "absolute", top: 2, right: 2, alignItems: "center", justifyContent: "center" },
  topics: { paddingTop: 12 },
  filters: { marginHorizontal: INNER_FRAME },
})
