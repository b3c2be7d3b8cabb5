/*
 * Frames what there is on one guest: name and tags on top, PersonReading in the body,
 * PersonActions in the footer. A guest who isn't lit gets a single line in place of the reading
 * matter, but the footer is there in both cases, receives all the props and makes its own checks.
 * The hint about a next step is for signed-in viewers of another lit guest, and its wording
 * depends on whether a relationship exists. Progress of an invitation lives in the footer's hooks,
 * so it is lost when the sheet unmounts.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ClassDot } from "../look/ClassDot"
import { GalaCopy } from "../look/GalaCopy"
import { GalaSheet } from "../look/GalaSheet"
import { GalaTag } from "../look/GalaTag"
import { GALA_WIDE } from "../look/palette"
import { Wrap } from "../look/Wrap"
import { galaAffinity } from "../rules/archetypes"
import { useGalaText } from "../texts/galaText"
import { PersonActions } from "./PersonActions"
import { PersonReading } from "./PersonReading"
import type { PersonSheetProps } from "./personSheetProps"

/** The quick card of one guest. Key it by the ticket: it remembers a greeting and a request for a meeting. */
export function PersonSheet(props: PersonSheetProps) {
  const { person, authed, phase, myTicketId, myArchetype, relationship, onClose } = props
  const t = useGalaText()
  // Measured once for both the industry line and PersonReading, so they change layout together. A
  // width of exactly GALA_WIDE counts as wide.
  const isWide = useResponsiveWidth() >= GALA_WIDE
  // Turns off the affinity and the next-step hint, which would otherwise compare viewers with
  // themselves.
  const isSelf = person.id === myTicketId
  return (
    <GalaSheet
      arc="blue"
      kicker={t("gala.person.quickLead")}
      title={person.name}
      subtitle={
        <Wrap>
          <ClassDot of={person} />
          <GalaTag label={person.classLabel} />
          {authed && !!person.industry && (
            <GalaCopy variant="small" tone="dim" numberOfLines={isWide ? 2 : 3} style={styles.industry}>
              {person.industry}
            </GalaCopy>
          )}
        </Wrap>
      }
      closeLabel={`${t("gala.person.close")} ×`}
      closeDescription={t("gala.person.closeA11y", { name: person.name })}
      onClosePress={() =>
        track(events.galaPhaseAction, { phase, step: "person_close", surface: "person_sheet" })
      }
      onClose={onClose}
      footer={<PersonActions {...props} />}
    >
      {person.lit ? (
        <PersonReading
          person={person}
          authed={authed}
          phase={phase}
          affinity={isSelf ? null : galaAffinity(myArchetype, person.archetype)}
          isWide={isWide}
        />
      ) : (
        <GalaCopy tone="dim">{t("gala.person.notArrived")}</GalaCopy>
      )}
      {authed && person.lit && !isSelf && (
        <View style={styles.nextStep}>
          <GalaCopy variant="kicker" tone="gold">
            {t("gala.person.actionLead")}
          </GalaCopy>
          <GalaCopy variant="small" tone="dim">
            {t(relationship ? "gala.person.actionMutual" : "gala.person.actionBeforeMutual")}
          </GalaCopy>
        </View>
      )}
    </GalaSheet>
  )
}

/**
 * With flex: 1 the industry text takes the width left beside the dot and the class tag, and wraps
 * within it.
 */
const styles = StyleSheet.create({ industry: { flex: 1 }, nextStep: { gap: 4 } })
