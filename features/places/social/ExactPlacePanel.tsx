/*
 * Asks for the exact meeting place and lets the user go on once the text is long enough. The panel
 * keeps no state: the text comes from the caller and each edit goes back through `onEdit`, while
 * campus name, accent and window width come from the surrounding guide.
 */
import { StyleSheet } from "react-native"
import { VENUE_BOOKING_STATE_COPY } from "@/features/partners/partnerScenes"
import { cleanPartnerText, type VenueBookingState } from "@/shell/pending/partnerInvite"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { GuideButton } from "../guide/GuideButton"
import { GuideHeading } from "../guide/GuideHeading"
import { GuidePanel } from "../guide/GuidePanel"
import { useGuide } from "../guide/useGuide"
import type { SocialGuideCopy } from "./socialTables"

/**
 * `most` limits both the field and the cleaning of its text; `least` applies to the cleaned text
 * alone.
 */
const PLACE_LENGTH = { least: 2, most: 120 }

type ExactPlacePanelProps = {
  copy: SocialGuideCopy
  text: string
  /** Of the venue whose name the text is. */
  bookingState: VenueBookingState | undefined
  onEdit: (text: string) => void
  onContinue: () => void
}

export function ExactPlacePanel({ copy, text, bookingState, onEdit, onContinue }: ExactPlacePanelProps) {
  const { shortName, accent, wide } = useGuide()
  // Validity is judged on the cleaned text, while the field goes on showing `text` itself. A
  // cleaned result of one character keeps the button disabled, and its label then says what is
  // needed.
  const isValid = cleanPartnerText(text, PLACE_LENGTH.most).length >= PLACE_LENGTH.least
  return (
    <GuidePanel>
      <GuideHeading
        eyebrow="EXACT PLACE"
        title={copy.locationTitle}
        note={`${shortName} · ${copy.locationHint}`}
      />
      <Field
        size="large"
        aria-label="输入准确集合地点"
        placeholder={copy.placeholder}
        limit={PLACE_LENGTH.most}
        value={text}
        onChangeText={onEdit}
        style={isValid && { borderColor: accent }}
      />
      {bookingState && (
        <Text variant="caption" tone="success">
          ✓ 已关联推荐场地 · {VENUE_BOOKING_STATE_COPY[bookingState].sentence}
        </Text>
      )}
      <GuideButton
        size="large"
        label={isValid ? `${copy.action} →` : "先填写准确地点"}
        disabled={!isValid}
        onPress={onContinue}
        style={wide && styles.beside}
      />
    </GuidePanel>
  )
}

const styles = StyleSheet.create({ beside: { minWidth: 320, alignSelf: "flex-end" } })
