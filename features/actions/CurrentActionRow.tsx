/*
 * Draws one open action as a pressable row with its mark, words and due time, and sends the member
 * on to where it continues. The wording, colour and date come from `actionLook`, chosen by the
 * action's state and family. If the action carries a usable return address, a second target beside
 * the row leads out of the app, and the arrow gives way to it.
 */
import { StyleSheet, View } from "react-native"
import type { CurrentAction } from "@/core/actions/currentAction"
import { FALLBACK_ACTION_HREF } from "@/core/actions/safeCurrentActionHref"
import { events, track } from "@/core/telemetry/track"
import { safeVexoReceiptReturnUrl } from "@/core/vexoReturn"
import { type Href, openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { openOutside } from "@/ui/openOutside"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { actionAccentOf, copyOf, dateLabel } from "./row/actionLook"

const TEXTS = {
  vexo: ["回到闸 ↗", "Back to Vexo ↗"],
  vexoLabel: ["回到 Vexo 继续排课", "Return to Vexo and continue scheduling"],
} as const

/**
 * The step is recorded before the address opens, since opening it takes the member out of the app.
 */
function returnToVexo(address: string): void {
  track(events.matrixEntryStage, { source: "vexo", stage: "return", origin: "action_center" })
  openOutside(address)
}

/** The inbox opens on what came in, and an invitation that waits for the other's answer lies among those sent. */
const whereItGoesOn = ({ state, href }: CurrentAction): Href =>
  state === "waiting_response" && href === FALLBACK_ACTION_HREF ? SENT_INVITATIONS : (href as Href)

/** An open action in words; a press goes on with it. The `last` one has no line below it. */
export function CurrentActionRow({ action, last }: { action: CurrentAction; last: boolean }) {
  const [language] = useLocale()
  const t = useOwnTexts(TEXTS)
  // `mark` is one sign for both languages, so it is split off; what remains are the pairs from
  // which `useOwnTexts` picks.
  const { mark, ...words } = copyOf(action)
  const { title, detail } = useOwnTexts(words)
  // This one colour runs through the ring, the mark, the due time, the arrow and the link back, so
  // they can't drift apart.
  const color = actionAccentOf(action)
  // The label depends on the present moment as well as on the action, so the time is passed in
  // from `useNow` rather than read inside `dateLabel`.
  const due = dateLabel(action, language, useNow())
  // The address comes with the action's data and is used just in the form that this check returns.
  // If nothing comes back, the row shows its arrow and no link.
  const returnUrl = safeVexoReceiptReturnUrl(action.meta.returnUrl)
  // The link back is a sibling of the pressable area, not a child, so a press on it doesn't open
  // the action as well. The spoken name joins the state's title and the action's own, for example
  // "Scheduled, " and then the title in English, with a full-width comma otherwise. The browser
  // tests find rows by that name, so a change to its order or comma breaks them.
  return (
    <View style={[styles.row, !last && styles.divided]}>
      <Pressable
        aria-label={[title, action.title].join(language === "en" ? ", " : "，")}
        onPress={() => openPage(whereItGoesOn(action))}
        style={styles.main}
      >
        <View style={[styles.ring, { borderColor: withAlpha(color, 0.53) }]}>
          <Text allowFontScaling={false} variant="body" bold style={{ color }}>
            {mark}
          </Text>
        </View>
        <View style={styles.words}>
          <View style={styles.head}>
            <Text variant="heading" style={styles.title}>
              {title}
            </Text>
            {due && (
              <Text variant="meta" bold style={{ color }}>
                {due}
              </Text>
            )}
          </View>
          <Text variant="small" tone="soft" numberOfLines={2}>
            {action.title}
          </Text>
          <Text variant="meta" tone="dim">
            {detail}
          </Text>
        </View>
        {!returnUrl && (
          <Text variant="body" style={{ color }}>
            →
          </Text>
        )}
      </Pressable>
      {returnUrl && (
        <TextLink
          label={t.vexo}
          variant="meta"
          bold
          centered
          color={color}
          role="link"
          description={t.vexoLabel}
          onPress={() => returnToVexo(returnUrl)}
          style={styles.back}
        />
      )}
    </View>
  )
}

/**
 * The main area takes the width that the link back leaves, and that link is held to 96. In the
 * ring the radius is half of the side, 16 of 32, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { minHeight: 74, flexDirection: "row" },
  divided: { borderBottomWidth: 1, borderBottomColor: MARITIME.hairline },
  main: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  ring: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 16,
    borderWidth: 1,
  },
  words: { flex: 1, gap: 2 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 22 },
  back: {
    maxWidth: 96,
    justifyContent: "center",
    marginVertical: 12,
    paddingHorizontal: 12,
    borderLeftWidth: 1,
    borderLeftColor: MARITIME.hairline,
  },
})
