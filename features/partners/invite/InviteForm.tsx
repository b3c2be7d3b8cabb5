/*
 * Lays out the partner invitation page: the chosen scene and place, a classmate, a time, and the
 * two ways to send the result. One draft is made here and handed to the candidate, time and
 * recruit panels, so a choice made in one shows in the others.
 */
import { StyleSheet, View } from "react-native"
import type { PartnerInviteContext } from "@/shell/pending/partnerInvite"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { PARTNER_SCENE_COPY } from "../partnerScenes"
import { CandidatesPanel } from "./CandidatesPanel"
import { InviteHeader, InviteSteps } from "./InviteHeader"
import { PartnerRecruitPanel } from "./PartnerRecruitPanel"
import { TimePanel } from "./TimePanel"
import { useInviteDraft } from "./useInviteDraft"
import { VenueBox } from "./VenueBox"

/**
 * Inclusive, as the comparison is >=: a width of 900 puts the panels side by side, 899 still
 * stacks them.
 */
const WIDE_WINDOW = 900

export function InviteForm({ context }: { context: PartnerInviteContext }) {
  const wide = useResponsiveWidth() >= WIDE_WINDOW
  const draft = useInviteDraft(context)
  return (
    <>
      <InviteHeader context={context} wide={wide} />
      <VenueBox context={context} />
      <InviteSteps scene={context.scene} />
      <View style={wide ? styles.beside : styles.below}>
        <View style={wide && styles.candidates}>
          <CandidatesPanel context={context} draft={draft} wide={wide} />
        </View>
        <View style={wide && styles.time}>
          <TimePanel draft={draft} accent={PARTNER_SCENE_COPY[context.scene].accent} />
        </View>
      </View>
      <PartnerRecruitPanel scene={context.scene} draft={draft} wide={wide} />
    </>
  )
}

/**
 * The two widths add up to 98%, and space-between turns the rest into the gutter: a row of 1000
 * gives 580, 400 and 20 between them.
 */
const styles = StyleSheet.create({
  beside: { flexDirection: "row", justifyContent: "space-between" },
  below: { gap: 14 },
  candidates: { width: "58%" },
  time: { width: "40%" },
})
