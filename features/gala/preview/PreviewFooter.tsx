/*
 * Renders the closing line of a preview card: the days to go, tonight's opening time, or that the
 * gala is open.
 */
import { StyleSheet } from "react-native"
import { GALA_LIVE_FROM } from "@/core/gala/clock"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD } from "../look/palette"
import { galaPreviewTime } from "../plans/galaTimes"
import { useGalaText } from "../texts/galaText"

type PreviewFooterProps = { now: number; daysLeft: number; opensByItself: boolean }

/** How long until the night; several days stand out in red. */
export function PreviewFooter({ now, daysLeft, opensByItself }: PreviewFooterProps) {
  const t = useGalaText()
  // Shown only when daysLeft is not above 0; the clock then decides between the two texts.
  const onTheDay =
    now < GALA_LIVE_FROM
      ? t("gala.preview.footTonight", { at: galaPreviewTime(GALA_LIVE_FROM) })
      : t("gala.preview.footOpen")
  const text = daysLeft > 0 ? t("gala.preview.footDays", { n: daysLeft }) : onTheDay
  // Cuts the text at the number so that it can be set larger: "in 3 days" gives "in " and " days".
  // At 1 or below the text stays whole and after is undefined. The number must occur once in the
  // text, as pieces past the second are dropped.
  const [before, after] = daysLeft > 1 ? text.split(String(daysLeft)) : [text]
  return (
    <GalaCopy variant="small" tone="dim" centered style={styles.footer}>
      {before}
      {after !== undefined && (
        <GalaCopy variant="title" tone="red" style={styles.days}>
          {daysLeft}
        </GalaCopy>
      )}
      {after}
      {opensByItself && ` · ${t("gala.preview.afterFoot")}`}
    </GalaCopy>
  )
}

const styles = StyleSheet.create({
  footer: { paddingTop: 12, borderTopWidth: 1, borderTopColor: GOLD },
  days: { fontSize: 18 },
})
