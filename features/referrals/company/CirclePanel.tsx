/*
 * Heads a company's page with its mark, its name, whether its circle is ready, and three counts.
 * The panel is drawn before the service has answered: the name and mark need only the company,
 * while figures not yet known appear as dashes. Once the detail is there, CircleProgress joins
 * below with the same circle, so that the tag and the progress can't disagree.
 */
import { StyleSheet, View } from "react-native"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Write } from "@/ui/useWrite"
import { CompanyBrandMark } from "../brand/CompanyBrandMark"
import { resolveCompanyBrand } from "../brand/resolveCompanyBrand"
import { Figures } from "../cards/Figures"
import type { ReferralCompanyDetail } from "../record/referral"
import { circleOf } from "../rules/companyCircle"
import { CircleProgress } from "./CircleProgress"

const TEXTS = {
  ready: ["可发起小组", "Ready for a group"],
  gathering: ["正在凑人", "Gathering"],
  line: ["同司内推站 · 先看机会，再决定私信", "See the openings first, then decide whom to write to"],
  offers: ["个公开机会", "open posts"],
  seeks: ["人匿名求推", "asking unseen"],
  alumni: ["位同司校友", "alumni there"],
} as const

type CirclePanelProps = {
  company: string
  /** Absent until the service has answered, as is `offerCount`. */
  detail: ReferralCompanyDetail | undefined
  /**
   * Comes separately from detail, so either may arrive first and fill in its own figure.
   */
  offerCount: number | undefined
  /**
   * The write that registers a request; it is only passed through to CircleProgress here.
   */
  seek: Write<string>
}

export function CirclePanel({ company, detail, offerCount, seek }: CirclePanelProps) {
  const t = useOwnTexts(TEXTS)
  // Takes an absent detail as well, so the tag has a state from the first render. The alumni count
  // still waits for detail, since a number worked out from nothing would look like a real answer.
  const circle = circleOf(detail)
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.panel}>
      <View style={[styles.strip, { backgroundColor: resolveCompanyBrand(company).background }]} />
      <View style={styles.head}>
        <View style={styles.mark}>
          <CompanyBrandMark company={company} variant="thumbnail" />
        </View>
        <View style={styles.words}>
          <View style={styles.name}>
            <Text role="heading" variant="title" numberOfLines={1} style={styles.company}>
              {company}
            </Text>
            <Tag tone={circle.ready ? "success" : "soft"} label={circle.ready ? t.ready : t.gathering} />
          </View>
          <Text variant="caption" tone="dim">
            {t.line}
          </Text>
        </View>
      </View>
      <Figures
        figures={[
          { label: t.offers, count: offerCount },
          { label: t.seeks, count: detail?.seeks },
          { label: t.alumni, count: detail && circle.count },
        ]}
      />
      {detail && <CircleProgress company={company} circle={circle} iSeek={detail.iSeek} seek={seek} />}
    </PaperPanel>
  )
}

/**
 * The left padding of 20 clears the 6-wide strip of brand colour and leaves 14 beside it. The
 * mark's box is fixed at 64 by 64 because the thumbnail inside fills whatever it is given, and the
 * name shrinks so that its tag stays in view.
 */
const styles = StyleSheet.create({
  panel: { gap: 14, padding: 16, paddingLeft: 20 },
  strip: { position: "absolute", top: 0, bottom: 0, left: 0, width: 6 },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  mark: { width: 64, height: 64 },
  words: { flex: 1, gap: 4 },
  name: { flexDirection: "row", alignItems: "center", gap: 8 },
  company: { flexShrink: 1 },
})
