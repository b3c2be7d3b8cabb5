/*
 * Shows one company of the board as a card with its mark, its name and two figures: offers and
 * seeks. The company's name alone drives the look, since both the strip's colour and the mark are
 * found from it. The card is wrapped in a single pressable, so a tap anywhere on it calls
 * `onPress`.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CompanyBrandMark } from "../brand/CompanyBrandMark"
import { resolveCompanyBrand } from "../brand/resolveCompanyBrand"
import { Figures } from "../cards/Figures"
import { ReferralCard } from "../cards/ReferralCard"
import type { ReferralCompanyTally } from "../record/referral"

/**
 * `open` is a whole sentence for the pressable's label, while `offers` and `seeks` are captions
 * handed over with a separate number, so they hold none themselves.
 */
const TEXTS = {
  open: [
    (company: string) => `查看 ${company} 的内推机会`,
    (company: string) => `View the referrals at ${company}`,
  ],
  offers: ["个内推机会", "referrals"],
  seeks: ["人在求推", "asking"],
} as const

export function CompanyTile({ tally, onPress }: { tally: ReferralCompanyTally; onPress: () => void }) {
  const t = useOwnTexts(TEXTS)
  const { company, offers, seeks } = tally
  return (
    <Pressable aria-label={t.open(company)} onPress={onPress} style={styles.tile}>
      <ReferralCard strip={resolveCompanyBrand(company).background} style={styles.card}>
        <View style={styles.head}>
          <View style={styles.mark}>
            <CompanyBrandMark company={company} variant="thumbnail" />
          </View>
          <View style={styles.words}>
            <Text variant="heading" numberOfLines={1}>
              {company}
            </Text>
            <Text variant="kicker" tone="dim">
              COMPANY REFERRALS
            </Text>
          </View>
          <Icon name="arrow-forward" />
        </View>
        <Figures
          figures={[
            { label: t.offers, count: offers },
            { label: t.seeks, count: seeks },
          ]}
        />
      </ReferralCard>
    </Pressable>
  )
}

/**
 * `words` takes the width left between the mark and the arrow, which gives a long name an edge to
 * be cut at. In `card`, `space-between` keeps the head at the top and the figures at the bottom
 * when the content is shorter than 164.
 */
const styles = StyleSheet.create({
  tile: { flexGrow: 1 },
  card: { minHeight: 164, justifyContent: "space-between" },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  mark: { width: 48, height: 48 },
  words: { flex: 1, gap: 2 },
})
