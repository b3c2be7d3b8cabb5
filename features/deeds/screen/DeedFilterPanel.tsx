/*
 * Shows the four filters of the deeds page: school, trigger category, way of exploring and radius.
 * The panel is fully controlled: the values come in through props, and a press sends out only the
 * field that changed, which the parent has to merge into the rest. Three of the filters share one
 * segmented control; the categories have their own chips, because these carry counts and can be
 * switched off by a second press.
 */
import { StyleSheet, View } from "react-native"
import { CATEGORY_ACCENT, CATEGORY_LABEL, DEED_CATEGORIES } from "@/core/deeds/vocabulary"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { type Choice, Choices } from "@/ui/Choices"
import { FieldLabel } from "@/ui/Field"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import {
  type DeedFilters,
  deedsOfSchool,
  MODE_FILTER_OPTIONS,
  RADIUS_FILTER_OPTIONS,
  SCHOOL_FILTER_OPTIONS,
} from "./deedFilters"

/**
 * Each change names a single field, so a parent that replaced its filters with it would lose the
 * other three.
 */
type DeedFilterPanelProps = { filters: DeedFilters; onChange: (change: Partial<DeedFilters>) => void }

export function DeedFilterPanel({ filters, onChange }: DeedFilterPanelProps) {
  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <Seg
          label="从哪里出发"
          options={SCHOOL_FILTER_OPTIONS}
          value={filters.school}
          onChange={(school) => onChange({ school })}
          testIDPrefix="deeds-seg"
        />
        <Text variant="caption" tone="dim" style={styles.aside}>
          筛选只帮你找到合适的故事线；进入以后，五站会完整保留。
        </Text>
      </View>
      <CategoryPills filters={filters} onChange={onChange} />
      <View style={[styles.line, styles.ruled]}>
        <Seg
          label="探索方式"
          options={MODE_FILTER_OPTIONS}
          value={filters.mode}
          onChange={(mode) => onChange({ mode })}
          tone={MARITIME.brassDeep}
          testIDPrefix="deeds-mode-filter"
        />
        <Seg
          label="探索半径"
          options={RADIUS_FILTER_OPTIONS}
          value={filters.radius}
          onChange={(radius) => onChange({ radius })}
          tone={MARITIME.brassDeep}
          testIDPrefix="deeds-radius-filter"
        />
      </View>
      <Text variant="caption" tone="dim">
        “独自先试”也会包含独自或同行都合适的行动；100
        件事都已补足用时、花费、第一步与边界，共创内容仍明确标为提案，不冒充校方事实。
      </Text>
    </View>
  )
}

/**
 * The label, value and onChange go on to Choices as they are; tone and the test id prefix are
 * spread over the single options instead.
 */
type SegProps<Value> = {
  label: string
  options: readonly Choice<Value>[]
  value: Value
  onChange: (value: Value) => void
  tone?: string
  testIDPrefix: string
}

/**
 * Value is inferred from the option list, which lets each onChange above receive the exact union
 * of its filter instead of a plain string. It must extend string because the value also ends the
 * test id: the prefix deeds-radius-filter and the value campus_edge give
 * deeds-radius-filter-campus_edge.
 */
function Seg<Value extends string>({ options, tone, testIDPrefix, ...choice }: SegProps<Value>) {
  return (
    <View style={styles.group}>
      <FieldLabel>{choice.label}</FieldLabel>
      <Choices
        {...choice}
        options={options.map((option) => ({
          ...option,
          tone,
          style: styles.pill,
          testID: `${testIDPrefix}-${option.value}`,
        }))}
      />
    </View>
  )
}

/** Their counts follow the school alone. Pressing the chosen one lets it go. */
function CategoryPills({ filters: { school, category: chosen }, onChange }: DeedFilterPanelProps) {
  // The chosen way and radius play no part here, so a chip may show deeds while the chains offered
  // are fewer. With DOD chosen, the deeds of both schools are counted too and those of ZUR alone
  // are left out.
  const deeds = deedsOfSchool(school)
  return (
    <View style={styles.group}>
      <FieldLabel>想被什么触发</FieldLabel>
      <ChipRow>
        <Chip
          testID="deeds-cat-ALL"
          label={`全部 · ${deeds.length}`}
          selected={chosen === "ALL"}
          style={styles.pill}
          onPress={() => onChange({ category: "ALL" })}
        />
        {DEED_CATEGORIES.map((category) => {
          // A category with no deeds is only dimmed. It can still be pressed, and pressing it may
          // leave no chain to offer.
          const count = deeds.filter((deed) => deed.category === category).length
          // The accent colours the chip and, at 40% strength, its border, so categories can be
          // told apart before one is chosen.
          const accent = CATEGORY_ACCENT[category]
          return (
            <Chip
              key={category}
              testID={`deeds-cat-${category}`}
              label={`${CATEGORY_LABEL[category]} · ${count}`}
              tone={accent}
              selected={category === chosen}
              onPress={() => onChange({ category: category === chosen ? "ALL" : category })}
              style={[styles.pill, { borderColor: withAlpha(accent, 0.4) }, count === 0 && styles.empty]}
            />
          )
        })}
      </ChipRow>
    </View>
  )
}

/**
 * Groups may not grow wider than the panel and lines may wrap, so a long row of options moves
 * below its neighbour on a narrow screen instead of running out of the frame.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 14,
    marginTop: 14,
    padding: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.paperSoft,
  },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", columnGap: 28, rowGap: 10 },
  ruled: { paddingTop: 14, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  group: { gap: 6, maxWidth: "100%" },
  aside: { maxWidth: "100%" },
  // Four fit a phone's line.
  pill: { minWidth: 52, paddingHorizontal: 10 },
  empty: { opacity: 0.45 },
})
