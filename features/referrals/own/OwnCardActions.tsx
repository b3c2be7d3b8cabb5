/*
 * Puts the fitting buttons under a card in the member's own list. The kind is looked at first and
 * the status second, which gives three layouts: a request, a closed post and an open post. Opening
 * and sharing go straight to navigation, while relisting and the company search are handed in by
 * the parent.
 */
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { CARD_TEXTS } from "../cards/cardTexts"
import { openReferral, openReferralShare } from "../record/openReferral"
import { othersCanOpen, type Referral } from "../record/referral"
import { StatusButton } from "../writes/StatusButton"
import type { StatusChanger } from "../writes/useStatusChange"

const TEXTS = {
  ...CARD_TEXTS,
  openCompany: ["查看这家公司的内推机会", "See this company's referrals"],
  openPost: ["查看详情 / 编辑发布", "Details / edit"],
  ended: ["这条记录已结束", "This request has ended"],
  openRequest: ["查看 / 修改", "View / edit"],
  relist: [(company: string) => `重新挂出 ${company} 内推`, (company: string) => `List again: ${company}`],
} as const

/**
 * `relist` is made by the parent and not by each card, so the cards it is passed to share one
 * changer.
 */
export type OwnCardProps = { referral: Referral; relist: StatusChanger; onCompany: (company: string) => void }

export function OwnCardActions({ referral, relist, onCompany }: OwnCardProps) {
  const t = useOwnTexts(TEXTS)
  const { id, kind, company, status } = referral
  // Only "open" counts as open; a missing status is treated like a closed one.
  const isOpen = status === "open"

  function openCompany(): void {
    track("referral_mine_seek_company")
    onCompany(company)
  }

  function openPost(): void {
    track("referral_mine_open", { kind })
    openReferral(id)
  }

  // Must come before the test for a closed post: an ended request keeps its details button and
  // only has the company button disabled, with a label that says why.
  if (kind === "seek") {
    return (
      <View style={styles.line}>
        <Button
          look="secondary"
          label={isOpen ? t.openCompany : t.ended}
          disabled={!isOpen}
          onPress={openCompany}
          style={styles.main}
        />
        <Button look="outline" label={t.openRequest} onPress={openPost} />
      </View>
    )
  }
  // A closed post offers nothing but relisting.
  if (!isOpen) return <StatusButton id={id} changer={relist} description={t.relist(company)} />
  return (
    <View style={styles.line}>
      <Button look="secondary" label={t.openPost} onPress={openPost} style={styles.main} />
      {othersCanOpen(referral) && (
        <Button
          look="outline"
          icon="image"
          label={t.share}
          description={t.shareOf(company)}
          onPress={() => openReferralShare(id, "mine")}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: "row", gap: 8 }, main: { flex: 1 } })
