/*
 * Shows the form for a follow-up and reports each edit upwards without keeping a copy of it.
 * `followUpEntry` makes the starting entry, the caller holds it and passes it in, and the handlers
 * send back just the changed fields, which the caller has to merge into the entry. On save the due
 * choice is split off and the remaining draft goes to `onSave`. What came of the save returns
 * through `saving`, `error` and `elsewhere`.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { joinFacts } from "@/core/textLine"
import { Field } from "@/ui/Field"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { FailureLine } from "../look/FailureLine"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GalaSheet } from "../look/GalaSheet"
import { ZUR_BLUE, ZUR_RED } from "../look/palette"
import { Wrap } from "../look/Wrap"
import {
  GALA_FOLLOWUP_NOTE_LIMIT,
  type GalaFollowUpDraft,
  type GalaPetalFollowUp,
  galaFollowUpDueAt,
} from "../records/petalFollowUp"
import { useGalaText } from "../texts/galaText"
import { type DueChoice, FollowUpDue } from "./FollowUpDue"
import { FollowUpKinds } from "./FollowUpKinds"

/**
 * Window width under which the privacy line stands above the buttons instead of beside them.
 */
const NARROW_BELOW = 620
const PLACEHOLDER_GREY = "#7C8493"

/** What the member enters, and how they have chosen its time. */
export type FollowUpEntry = GalaFollowUpDraft & { due: DueChoice }

type GalaPetalFollowUpSheetProps = {
  peerName: string
  entry: FollowUpEntry
  /**
   * Gets a part of the entry, such as `{ note }` alone, so replacing the whole entry with it would
   * lose the other fields.
   */
  onChange: (fields: Partial<FollowUpEntry>) => void
  /** What the service holds after a failed save, which the next one replaces. */
  elsewhere?: GalaPetalFollowUp | null
  /**
   * While true, the note, both buttons and closing are disabled, so a second save cannot be
   * started from the footer on top of the first.
   */
  saving?: boolean
  /** Why the last save failed. */
  error?: string | null
  onSave: (draft: GalaFollowUpDraft) => void
  /** The member wants to keep none of it. */
  onSkip: () => void
  onClose: () => void
}

/** For the follow-up to edit, or for a new one. */
export const followUpEntry = (initial: GalaPetalFollowUp | null | undefined): FollowUpEntry => ({
  kind: initial?.kind ?? "continue_topic",
  note: initial?.note ?? "",
  dueAt: initial?.dueAt ?? galaFollowUpDueAt("tomorrow"),
  expectedRevision: initial?.revision ?? null,
  due: initial ? "kept" : "tomorrow",
})

/**
 * Without a kind `more` is undefined, and spreading undefined adds no field to the event.
 */
const trackChange = (operation: string, more?: { kind: string }) =>
  track(events.galaFollowupChange, { operation, ...more })

/** Edits the draft of one private next step. The page saves it, and closes the sheet after a success. */
export function GalaPetalFollowUpSheet(props: GalaPetalFollowUpSheetProps) {
  const { peerName, entry, onChange, elsewhere, saving = false, error, onSave, onSkip, onClose } = props
  // `due` tells which choice to mark and is no part of the draft. Taking it out here leaves
  // `draft` with just what `onSave` expects.
  const { due, ...draft } = entry
  const t = useGalaText()
  const isNarrow = useResponsiveWidth() < NARROW_BELOW

  // Warns before a save overwrites something the member has not seen in this form. With an
  // expected revision of 3 and a held revision of 4, the line appears if the note or the kind
  // differs. It stays away if both are the same, for then the save would change neither, and also
  // once the draft expects revision 4.
  const isReplacing =
    !!elsewhere &&
    elsewhere.revision !== draft.expectedRevision &&
    (elsewhere.note !== draft.note || elsewhere.kind !== draft.kind)

  function chooseKind(kind: GalaFollowUpDraft["kind"]) {
    trackChange("select_kind", { kind })
    onChange({ kind })
  }
  // A choice other than "kept" is turned into a time at the moment of the press, and both go up in
  // one change so that mark and time cannot drift apart. For "kept" `dueAt` is left out, so the
  // merge lets the entry's present time stand.
  function chooseDue(choice: DueChoice) {
    trackChange("select_due")
    onChange({ due: choice, ...(choice !== "kept" && { dueAt: galaFollowUpDueAt(choice) }) })
  }
  function skip() {
    trackChange("close")
    onSkip()
  }
  // Counts the attempt, before anything is known of its result. The draft's note stays out of the
  // event.
  function save() {
    trackChange("save_attempt", { kind: draft.kind })
    onSave(draft)
  }

  // The failure and the warning stand in the footer, next to the save button they concern.
  // `elsewhere` can be read without a check inside the condition because `isReplacing` implies
  // that it is set.
  const footer = (
    <>
      <FailureLine>{error}</FailureLine>
      {isReplacing && (
        <GalaCopy role="status" variant="small" tone="blue">
          {t("gala.followup.elsewhere", {
            text: joinFacts(t(`gala.followup.kind.${elsewhere.kind}`), elsewhere.note),
          })}
        </GalaCopy>
      )}
      <View style={[styles.foot, !isNarrow && styles.wideFoot]}>
        <GalaCopy variant="caption" tone="dim" style={!isNarrow && styles.privacy}>
          {t("gala.followup.privacy")}
        </GalaCopy>
        <Wrap>
          <GalaBtn
            label={t("gala.followup.notNow")}
            a11y={t("gala.followup.skip")}
            disabled={saving}
            onPress={skip}
          />
          <GalaBtn
            tone="solid"
            label={t(saving ? "gala.followup.saving" : "gala.followup.save")}
            a11y={t("gala.followup.save")}
            disabled={saving}
            onPress={save}
            style={styles.save}
          />
        </Wrap>
      </View>
    </>
  )
  // A press on the backdrop does not close the sheet and there is no close button, so the member
  // leaves by saving or by the skip button, and a stray press does not cost them the draft.
  return (
    <GalaSheet
      band={ZUR_RED}
      emblem={
        <View aria-hidden style={styles.badge}>
          <GalaCopy variant="meta" tone="onBlue" bold allowFontScaling={false}>
            NEXT
          </GalaCopy>
        </View>
      }
      kicker={t("gala.followup.eyebrow")}
      title={t("gala.followup.title", { name: peerName })}
      closesOnBackdrop={false}
      closeDisabled={saving}
      hasCloseButton={false}
      onClose={onClose}
      footer={footer}
    >
      <GalaCopy variant="small" tone="dim">
        {t("gala.followup.sub")}
      </GalaCopy>
      <FollowUpKinds value={draft.kind} onChange={chooseKind} />
      <View style={styles.note}>
        <GalaCopy variant="meta" tone="gold">
          {t("gala.followup.noteLabel")}
        </GalaCopy>
        <Field
          aria-label={t("gala.followup.noteA11y")}
          placeholder={t("gala.followup.notePlaceholder")}
          placeholderTextColor={PLACEHOLDER_GREY}
          lines={2}
          limit={GALA_FOLLOWUP_NOTE_LIMIT}
          counts
          editable={!saving}
          value={draft.note}
          onChangeText={(note) => onChange({ note })}
        />
      </View>
      <FollowUpDue value={due} onChange={chooseDue} />
    </GalaSheet>
  )
}

/**
 * In the wide footer the privacy text takes the free width, which moves the buttons to the far
 * end.
 */
const styles = StyleSheet.create({
  badge: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: ZUR_BLUE,
  },
  note: { gap: 6, marginBottom: -14 },
  foot: { gap: 10 },
  wideFoot: { flexDirection: "row", alignItems: "center" },
  privacy: { flex: 1 },
  save: { flexGrow: 1 },
})
