/*
 * Draws a card with one tile for each partner kind, and a press on a tile opens that kind's place
 * page. The optional query goes through preferredScene, and the scene that comes back moves its
 * tile to the front and gives it a stronger frame. Glyph and route come from PARTNER_KINDS, while
 * the scene name is the key into both TEXTS and PARTNER_SCENE_COPY, so a new kind needs an entry
 * in each of them.
 */
import { StyleSheet, View } from "react-native"
import { PARTNER_SCENE_COPY } from "@/features/partners/partnerScenes"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"
import { PARTNER_KINDS, preferredScene } from "./partnerKinds"

/**
 * Each entry is a pair with Chinese first and English second, and `enter` is a pair of functions
 * because the title goes in a different spot. The keys from `food` to `music` must match the
 * scenes in PARTNER_KINDS, since the tiles look up `t[scene]`.
 */
const TEXTS = {
  label: ["ONE PARTNER · 先选场景", "ONE PARTNER · PICK A SCENE"],
  heading: ["先把地点定下来，再约一个真实同学", "Settle the place, then invite a classmate"],
  note: [
    "选地点不会立即发送；下一步还会让你选人、选具体时间并预览全文。",
    "Picking a place sends nothing. Next you choose the person and the time, and see the whole text.",
  ],
  enter: [(title: string) => `进入${title}指南`, (title: string) => `Open the guide: ${title}`],
  food: { title: ["饭搭子", "Meals"], detail: ["先挑食堂", "Pick a canteen"] },
  study: { title: ["学搭子", "Study"], detail: ["先挑自习点", "Pick a desk"] },
  walk: { title: ["逛搭子", "Walks"], detail: ["先挑路线", "Pick a route"] },
  sport: { title: ["运动搭子", "Sport"], detail: ["先挑项目和场地", "Pick a court"] },
  boardgame: { title: ["棋牌桌游搭子", "Games"], detail: ["先定玩法和地点", "Pick a game"] },
  music: { title: ["音乐搭子", "Music"], detail: ["先定乐器或演出", "Play or listen"] },
} as const

/** Leads to the place guide of an activity; person, time and text come after the place. */
export function PartnerGuideCardImpl({ query }: { query?: string }) {
  const t = useOwnTexts(TEXTS)
  const preferred = preferredScene(query)
  // Two filters split the list without reordering the rest. A query with 球 gives sport, food,
  // study, walk, boardgame, music. Without a fitting word the preferred scene is food, which is
  // first anyway, so the order stays but that tile is still marked.
  const kinds = [
    ...PARTNER_KINDS.filter(({ scene }) => scene === preferred),
    ...PARTNER_KINDS.filter(({ scene }) => scene !== preferred),
  ]
  return (
    <Card>
      <Label>{t.label}</Label>
      <Text role="heading" variant="heading">
        {t.heading}
      </Text>
      <Text variant="caption" tone="dim">
        {t.note}
      </Text>
      <View style={styles.tiles}>
        {kinds.map(({ scene, glyph, route }) => {
          const { accent } = PARTNER_SCENE_COPY[scene]
          // Must come after `styles.tile` in the style array, because the later entry wins over
          // its thin hairline border. For the other tiles the entry is `false`, which React Native
          // skips.
          const marked = { borderWidth: 2, borderColor: accent, backgroundColor: withAlpha(accent, 0.04) }
          return (
            <Pressable
              key={scene}
              aria-label={t.enter(t[scene].title)}
              onPress={() => openPage(route)}
              style={[styles.tile, scene === preferred && marked]}
            >
              <View style={[styles.disc, { backgroundColor: accent }]}>
                <Text variant="small" tone="onDark" bold allowFontScaling={false}>
                  {glyph}
                </Text>
              </View>
              <View style={styles.words}>
                <Text variant="small" bold>
                  {t[scene].title}
                </Text>
                <Text variant="caption" tone="dim" style={styles.detail}>
                  {t[scene].detail} →
                </Text>
              </View>
            </Pressable>
          )
        })}
      </View>
    </Card>
  )
}

/**
 * A basis of 40% lets two tiles share a row but not three, which would need 120%. Growing then
 * fills the row, so six kinds make three rows of two.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tile: {
    flexDirection: "row",
    alignItems: "center",
    flexBasis: "40%",
    flexGrow: 1,
    gap: 8,
    paddingHorizontal: 9,
    paddingVertical: 11,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.hairline,
  },
  disc: { alignItems: "center", justifyContent: "center", width: 30, height: 30, borderRadius: 15 },
  words: { flex: 1 },
  detail: { fontSize: 11 },
})
