/*
 * Lays out the body of one referral on a paper panel: the publisher, the note, the pictures, and a
 * foot with the posting time and the report actions. All of it is worked out from the `referral`
 * prop on each render, and no state is held here. The picture addresses are normalized first, and
 * the gallery is mounted only if some are left.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { FieldLabel } from "@/ui/Field"
import { openProfile } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useOwnPage } from "@/ui/useOwnPage"
import { Publisher } from "../cards/Publisher"
import { ReportActions } from "../cards/ReportActions"
import { returnToReferrals } from "../record/openReferral"
import { referralDate, WAITING_FOR_OFFER } from "../record/presentation"
import type { Referral } from "../record/referral"
import { normalizeReferralImageUrls } from "../rules/imageUrls"
import { Gallery } from "./Gallery"

const TEXTS = {
  profile: ["看发布者 →", "Profile →"],
  note: ["岗位 / 机会说明", "About the job"],
  noNote: [
    "发布者暂未补充岗位说明，可私信询问具体岗位、JD 和内推方式。",
    "No description yet. Write to ask about the job and how to be referred.",
  ],
  waiting: WAITING_FOR_OFFER,
  postedAt: [(time: string) => `发布于 ${time}`, (time: string) => `Posted ${time}`],
} as const

/**
 * The profile link is left out on the member's own post. A blank note still fills its place: a
 * "seek" gets the waiting text, other kinds the hint to write and ask, both in the dim tone that
 * tells them from a real note.
 */
export function DetailBody({ referral }: { referral: Referral }) {
  const t = useOwnTexts(TEXTS)
  // Once a report is handled, the return to the list goes through this page's `whenUncovered` and
  // isn't called directly.
  const page = useOwnPage()
  const { userId, kind, company, note, isMine, at } = referral
  const urls = normalizeReferralImageUrls(referral.imageUrls, referral.imageUrl)
  // An empty result leaves the foot's text blank; otherwise "Posted" would stand there with
  // nothing after it.
  const time = referralDate(at, useNow(), { withTime: true })

  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <Publisher referral={referral} showsNumber>
        {!isMine && (
          <Button
            look="link"
            size="small"
            label={t.profile}
            onPress={() => openProfile(userId, { from: "referrals" })}
          />
        )}
      </Publisher>
      <View style={styles.note}>
        <FieldLabel>{t.note}</FieldLabel>
        <Text variant="reading" tone={note ? "ink" : "dim"} selectable>
          {note || (kind === "seek" ? t.waiting : t.noNote)}
        </Text>
      </View>
      {urls.length > 0 && <Gallery urls={urls} company={company} />}
      <View style={styles.foot}>
        <Text variant="meta" tone="dim">
          {time && t.postedAt(time)}
        </Text>
        <ReportActions
          referral={referral}
          place="detail"
          onHandled={() => page.whenUncovered(returnToReferrals)}
        />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 14, padding: 18 },
  note: { gap: 6, paddingTop: 14, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 10,
  },
})
