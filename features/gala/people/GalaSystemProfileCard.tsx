/*
 * Shows the member's profile as a card in two halves, identity and details, tinted with the class
 * colour. A profile at hand comes first: loading and error are shown just when there is none, so a
 * reload or a failed one doesn't take the card away.
 */
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { ProfileSchema } from "@/core/queries/ownProfile"
import { LoadingLine } from "@/ui/LoadingLine"
import { useText } from "@/ui/texts/locale"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaPillButton } from "../look/GalaPillButton"
import { GALA_WIDE, ZUR_BLUE } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import type { GalaPanelProps } from "../panels/panelInputs"
import { CardDetails } from "./systemCard/CardDetails"
import { CardIdentity } from "./systemCard/CardIdentity"
import { trackCardStep } from "./systemCard/cardParts"
import { systemCardTable } from "./systemCard/systemCardTexts"

/**
 * Parsed once when the module loads, so the schema has to accept an empty object. A new required
 * field without a default would make the import throw.
 */
const EMPTY_PROFILE = v.parse(ProfileSchema, {})

/** The member's one profile, from which the gala introduces and matches them. */
export function GalaSystemProfileCard(props: GalaPanelProps<"systemProfileCard">) {
  const { profile, classColor: accent = ZUR_BLUE, onEdit } = props
  const t = useText(systemCardTable)
  const isNarrow = useIsBelow(GALA_WIDE)
  // Checked before the error, so a retry shows the loading line even if the last error is still
  // set.
  if (!profile && props.loading) {
    return (
      <GalaCard>
        <LoadingLine text={t("gala.systemCard.loading")} />
      </GalaCard>
    )
  }
  if (!profile && props.error) {
    return (
      <GalaCard>
        <GalaCopy role="alert" variant="heading">
          {t("gala.systemCard.errorTitle")}
        </GalaCopy>
        <GalaCopy variant="small" tone="dim">
          {t("gala.systemCard.errorBody")}
        </GalaCopy>
        <GalaPillButton
          label={t("gala.common.retry")}
          description={t("gala.systemCard.retryA11y")}
          style={styles.retry}
          onPress={() => {
            trackCardStep("profile_retry")
            // The result isn't awaited here. The outcome comes back through the loading, error and
            // profile props.
            void props.onRetry()
          }}
        />
      </GalaCard>
    )
  }
  // Shared by both halves so that they agree. With no profile, no loading and no error, the empty
  // profile fills the card.
  const half = { profile: profile ?? EMPTY_PROFILE, accent, isNarrow, onEdit }
  // The 66 adds an alpha of 102 out of 255, or 40 percent, to the border. This works for a colour
  // written as six hex digits, so the accent must have that form.
  return (
    <GalaCard testID="gala-system-card" style={[styles.card, { borderColor: `${accent}66` }]}>
      <View style={[styles.stripe, { backgroundColor: accent }]} />
      <View style={!isNarrow && styles.across}>
        <CardIdentity {...half} classLabel={props.classLabel} />
        <CardDetails {...half} onShare={props.onShare} />
      </View>
    </GalaCard>
  )
}

/**
 * No padding or gap on the card, so that the stripe reaches its edges.
 */
const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  stripe: { height: 5 },
  across: { flexDirection: "row" },
  retry: { alignSelf: "flex-start" },
})
