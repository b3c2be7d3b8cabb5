export type ProfilePosterTexts = {
  /** The test's id, for the offsets of its background and for its callsign. */
  dim?: string
  title: string
  /** A short line in Latin capitals. */
  english: string
  kicker: string
  subtitle: string
  quote: string
  tags: readonly string[]
  badgeLabel: string
  /** As a rule from `formatPosterRarityBadge`. Any other text stands small, in the `accent`. */
  badgeValue: string
  accent?: string
  /** The test's callsign without. */
  footerTitle?: string
  /** The brand's signature without. */
  footerMeta?: string
  /** Stands in the corner of a poster without a QR code. */
  footerSerial?: string
  /** For a card in English, whose title, quote and tags are fitted as words. */
  isLatin?: boolean
}
