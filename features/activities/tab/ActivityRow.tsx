/*
 * Draws one activity of the catalog as a paper card, with its facts, its kind and the buttons that
 * lead on from it. The row keeps no state: the scope and the focus come from the parent, and a
 * wish for company goes back to it through a callback, while the details are opened from here.
 * Whether the activity is eligible for companions decides both the second button and the wording
 * of the line on verification.
 */
import type { ReactNode, Ref } from "react"
import { StyleSheet, View } from "react-native"
import { activityItemIdFromCatalogId } from "@/core/activityItemId"
import { Button, type ButtonLook } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useLocale, useOwnTexts, useText } from "@/ui/texts/locale"
import { ActivityBadges } from "../catalog/ActivityBadges"
import type { ActivityScope, CatalogActivity } from "../catalog/activity"
import { openActivityDetail } from "../catalog/activityRoute"
import { VERIFIED_GREEN } from "../catalog/look"
import { activityCategoryLabel } from "../decision/activityLabels"
import { CompactDecisionInfo } from "../decision/CompactDecisionInfo"
import { activityDecisionInfo } from "../decision/decisionRecord"

/**
 * Chinese first, then English. One of the two is shown below the buttons, and only in the "now"
 * scope.
 */
const TEXTS = {
  verified: [
    "时间、地点与准入已核验 · 可以明确开启同行",
    "Time, place, and access verified · companion matching is available",
  ],
  unverified: [
    "先自己去也成立 · 同行会在活动事实核验后开放",
    "Going alone still works · companion matching opens after the activity is verified",
  ],
} as const

/**
 * Spread into both looks, so that the two buttons differ in their colours alone.
 */
const LABEL = { fontFamily: FONT.mono, letterSpacing: 0.8 }
const LIGHT: ButtonLook = {
  box: { backgroundColor: MARITIME.paper, borderColor: withAlpha(MARITIME.brassDeep, 0.42) },
  text: { ...LABEL, color: MARITIME.ink },
}
const DARK: ButtonLook = {
  box: { backgroundColor: MARITIME.ink, borderColor: MARITIME.ink },
  text: { ...LABEL, color: MARITIME.onDarkWarm },
}

type Props = {
  /**
   * Goes to the outermost view, which is marked `collapsable={false}`: React Native may otherwise
   * flatten a plain wrapper away, and nothing would be left to measure or scroll to.
   */
  ref?: Ref<View>
  item: CatalogActivity
  /**
   * Handed on to the details page, and laid over the item's own fields for the decision info, so
   * that it wins over a field of the same name.
   */
  scope: ActivityScope
  /** A link has pointed at it. */
  focused: boolean
  /**
   * Reached only from the button that is drawn for an eligible activity, so the handler is not
   * called from here for one that isn't.
   */
  onFindCompany: (activity: CatalogActivity) => void
  /** The member's mark. */
  children?: ReactNode
}

export function ActivityRow({ ref, item, scope, focused, onFindCompany, children }: Props) {
  const t = useOwnTexts(TEXTS)
  const text = useText(activitiesTexts)
  const [language] = useLocale()
  // Without an item id the row gets no usable test id, but it is drawn all the same.
  const itemId = activityItemIdFromCatalogId(item.id)
  // May be empty. The line of kinds is left out when the tag is missing too, and the `!!` there
  // keeps an empty string from becoming a bare child of a View, which React Native doesn't allow.
  const category = activityCategoryLabel(item.category, language)
  // An unfocused row passes undefined for `aria-current`, so that the attribute is absent rather
  // than false.
  return (
    <View
      ref={ref}
      collapsable={false}
      testID={itemId && `activity-row-${itemId}`}
      aria-current={focused || undefined}
    >
      <PaperPanel
        texture={false}
        screws={false}
        style={focused ? styles.focused : styles.usual}
        contentStyle={[styles.content, focused && styles.focusedContent]}
      >
        <ActivityBadges school={item.school} when={item.when} />
        <Text role="heading" variant="heading" numberOfLines={3} style={styles.title}>
          {item.title}
        </Text>
        <CompactDecisionInfo decision={activityDecisionInfo({ ...item, scope }, language)} />
        {!!(category || item.tag) && (
          <View style={styles.kinds}>
            <Text variant="caption" tone="brass" bold>
              {category}
            </Text>
            {!!item.tag && <Tag tone="dim" label={item.tag} />}
          </View>
        )}
        <View style={styles.buttons}>
          <Button
            look={LIGHT}
            size="small"
            icon="document"
            label={text("tabs.activities.row_details")}
            onPress={() => openActivityDetail(item, scope)}
            style={styles.button}
          />
          {item.companionEligible && (
            <Button
              look={DARK}
              size="small"
              icon="people"
              label={text("tabs.activities.row_companion")}
              onPress={() => onFindCompany(item)}
              style={styles.button}
            />
          )}
        </View>
        {scope === "now" && (
          <Text
            variant="caption"
            tone="dim"
            style={[styles.verification, item.companionEligible && styles.verified]}
          >
            {item.companionEligible ? t.verified : t.unverified}
          </Text>
        )}
        {children}
      </PaperPanel>
    </View>
  )
}

/**
 * The later style in an array wins: a focused row gets the padding of 14 in place of 15, and
 * `verified` adds its green to the serif line without replacing it.
 */
const styles = StyleSheet.create({
  usual: { borderColor: withAlpha(MARITIME.brass, 0.82) },
  focused: { borderWidth: 2, borderColor: MARITIME.red },
  content: { gap: 9, padding: 15 },
  // A point less, for the wider border. The fill lies on the panel's paper, or its shadow would show through.
  focusedContent: { padding: 14, backgroundColor: withAlpha(MARITIME.brassLight, 0.16) },
  title: { fontSize: 17, lineHeight: 25 },
  kinds: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
  verification: { fontFamily: FONT.serif },
  verified: { color: VERIFIED_GREEN },
})
