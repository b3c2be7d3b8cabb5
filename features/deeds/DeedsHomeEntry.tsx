/*
 * Draws the card that leads to the deeds page by two routes, one along a featured chain and one
 * with no chain chosen. Its texts are Chinese and English pairs, from which useOwnTexts picks by
 * the app's language. The Chinese title, stop names and outcome come from the chain's shared
 * texts, while the English ones are written here. Both buttons go through one function that gives
 * a tick and opens the page.
 */
import { StyleSheet, View } from "react-native"
import { CHAIN_TEXTS } from "@/core/deeds/chainTexts"
import { haptics } from "@/platform/haptics"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { openPage } from "@/ui/navigation"
import { GOLD, MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { RouteButton } from "./home/RouteButton"
import { StopsPreview } from "./home/StopsPreview"

/**
 * Changing this chain also changes the Chinese title, stop names and outcome. The English wording
 * and the number of stops, five, are written out below and have to be changed by hand.
 */
const FEATURED_CHAIN = "lamplit-night"
const { title, stepLabels, outcome } = CHAIN_TEXTS[FEATURED_CHAIN]

/**
 * Each pair has Chinese first and English second. In stops the two members are themselves lists,
 * so the English names must follow the order of stepLabels. The as const keeps the pairs as fixed
 * tuples instead of loose arrays.
 */
const TEXTS = {
  count: ["100 个开端", "100 BEGINNINGS"],
  title: [
    "从 100 件事里挑一件：找人同行，或自己先做",
    "Choose one of 100 things: invite someone, or start on your own",
  ],
  lead: [
    "先选想做的事，再决定要不要等一个人；两种走法共用同一个入口。",
    "Choose the deed first, then decide whether to wait for someone. Both routes begin here.",
  ],
  companion: {
    eyebrow: ["01 · 找人同行", "01 · INVITE SOMEONE"],
    label: [`走「${title}」五站关系线 →`, "Take the five-stop Still Awake route →"],
    description: [
      `找人同行，打开${title}五站关系线`,
      "Invite someone into the five-stop Still Awake relationship quest",
    ],
  },
  solo: {
    eyebrow: ["02 · 自己先做", "02 · START SOLO"],
    label: ["挑一件，完成后留下一笔回执 →", "Choose one and leave a receipt when it is done →"],
    description: ["自己先做，从清北可干的 100 件事里挑一件", "Start solo with one of 100 things to do"],
  },
  preview: ["同行路线预览 · 5 站", "COMPANION ROUTE PREVIEW · 5 STOPS"],
  stops: [
    stepLabels,
    ["Send a signal", "Stay awake", "Walk into night", "Trade one truth", "Name the next time"],
  ],
  leaves: ["会留下", "LEAVES"],
  outcome: [outcome, "One night becomes the next invitation, without the awkward small talk."],
} as const

const WASH: GradientStop[] = [
  [0, MARITIME.purple, 0.08],
  [0.55, MARITIME.red, 0.05],
  [1, GOLD, 0.16],
]

/**
 * With a chain the address becomes /deeds?chain=lamplit-night; an empty object leaves plain
 * /deeds, and the page then picks what to show.
 */
function openDeeds(params: { chain?: string }): void {
  haptics.selectionTick()
  openPage({ pathname: "/deeds", params })
}

/** The chat home's way into the hundred deeds: along one chain with a companion, or alone. It loads no deed's texts. */
export function DeedsHomeEntry({ wide = false }: { wide?: boolean }) {
  const t = useOwnTexts(TEXTS)
  // The gradient and the ring come first so that the texts and buttons are painted over them. A
  // wide card uses larger text and sets the two buttons side by side instead of one below the
  // other.
  return (
    <View style={styles.card}>
      <GradientFill stops={WASH} to={[1, 1]} />
      <View style={styles.ring} />
      <View style={styles.header}>
        <Text variant="kicker" tone="danger">
          DEEDS · ONE START, TWO ROUTES
        </Text>
        <Text variant="meta" tone="brass">
          {t.count}
        </Text>
      </View>
      <Text role="heading" variant={wide ? "title" : "heading"}>
        {t.title}
      </Text>
      <Text variant={wide ? "small" : "caption"} tone="soft">
        {t.lead}
      </Text>
      <View style={[styles.routes, wide && styles.beside]}>
        <RouteButton
          {...t.companion}
          color={MARITIME.red}
          wide={wide}
          onPress={() => openDeeds({ chain: FEATURED_CHAIN })}
        />
        <RouteButton {...t.solo} color={MARITIME.success} wide={wide} onPress={() => openDeeds({})} />
      </View>
      <StopsPreview heading={t.preview} labels={t.stops} />
      <View style={styles.footer}>
        <Text variant="meta" tone="danger" bold>
          {t.leaves}
        </Text>
        <Text variant="caption" tone="soft" style={styles.outcome}>
          {t.outcome}
        </Text>
      </View>
    </View>
  )
}

/**
 * The ring is a circle because its radius, 52, is half its width of 104. It starts 40 above the
 * card and is cut off there by overflow hidden, and without pointer events it doesn't take presses
 * meant for what lies beneath it.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 14,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.paperSoft,
    overflow: "hidden",
  },
  ring: {
    position: "absolute",
    top: -40,
    right: 4,
    width: 104,
    height: 104,
    borderWidth: 12,
    borderRadius: 52,
    borderColor: withAlpha(GOLD, 0.18),
    pointerEvents: "none",
  },
  header: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  routes: { gap: 8, marginVertical: 6 },
  beside: { flexDirection: "row" },
  footer: { flexDirection: "row", alignItems: "baseline", gap: 10, marginTop: 4 },
  outcome: { flex: 1 },
})
