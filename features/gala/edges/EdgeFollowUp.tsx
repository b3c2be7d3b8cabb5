/*
 * Shows the member's follow-up on one edge: a link to add one, an open block with its due time and
 * buttons to finish, edit or dismiss, or a done block that can be reopened. Each press goes
 * through one function that tracks it and then calls the caller's handler. Nothing here changes
 * the record, so a new state shows only once a changed edge comes in.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import { TextLink } from "@/ui/TextLink"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { Wrap } from "../look/Wrap"
import type { GalaEdge } from "../records/me"
import type { GalaFollowUpAction } from "../records/petalFollowUp"
import { useGalaText } from "../texts/galaText"

export type FollowUpHandlers = {
  /** Opens the follow-up sheet, to add or to edit. */
  onEditFollowUp: (edge: GalaEdge) => void
  onChangeFollowUp: (edge: GalaEdge, action: GalaFollowUpAction) => void
}

type EdgeFollowUpProps = FollowUpHandlers & { edge: GalaEdge; phase: GalaPhase; isBusy: boolean }

/** In the device's own language and zone: it is the author's reminder. Made once, since making one is slow. */
const DUE_TIME = new Intl.DateTimeFormat(undefined, {
  month: "numeric",
  day: "numeric",
  hour: "2-digit",
  minute: "2-digit",
  hourCycle: "h23",
})

/** The member's private next step with one peer, or the link that notes one. */
export function EdgeFollowUp({ edge, phase, isBusy, onEditFollowUp, onChangeFollowUp }: EdgeFollowUpProps) {
  const t = useGalaText()
  // Returns the handler instead of acting at once, which is why the buttons can call it while they
  // are drawn. "edit" is no action on the record, and the test for it narrows the type, so that
  // only real actions reach onChangeFollowUp.
  const press = (action: GalaFollowUpAction | "edit") => () => {
    track(events.galaPhaseAction, { phase, step: "followup", surface: "action_desk" })
    if (action === "edit") onEditFollowUp(edge)
    else onChangeFollowUp(edge, action)
  }

  const followUp = edge.petalFollowUp
  // A dismissed record is treated like a missing one: its kind and note are not shown, and the
  // link passes on the edge that still carries it.
  if (!followUp || followUp.status === "dismissed") {
    return (
      <TextLink
        label={`＋ ${t("gala.followup.add")}`}
        bold
        color={ZUR_BLUE}
        description={t("gala.followup.addFor", { name: edge.peer?.name ?? "" })}
        onPress={press("edit")}
        style={styles.add}
      />
    )
  }

  // Whatever is neither open nor dismissed is shown as done, so a further status would be worded
  // that way too. An open record needs a dueAt that parses, because formatting an invalid date
  // throws.
  const isOpen = followUp.status === "open"
  return (
    <View style={[styles.block, { borderColor: isOpen ? ZUR_RED : GOLD }]}>
      <GalaCopy variant="meta" tone={isOpen ? "red" : "gold"}>
        {isOpen
          ? t("gala.followup.open", { due: DUE_TIME.format(new Date(followUp.dueAt)) })
          : t("gala.followup.done")}
      </GalaCopy>
      <GalaCopy bold>{t(`gala.followup.kind.${followUp.kind}`)}</GalaCopy>
      {!!followUp.note && (
        <GalaCopy variant="small" tone="dim">
          {followUp.note}
        </GalaCopy>
      )}
      <Wrap style={styles.buttons}>
        {isOpen ? (
          <>
            <GalaBtn
              label={t(isBusy ? "gala.followup.working" : "gala.followup.finish")}
              onPress={press("done")}
            />
            <GalaBtn label={t("gala.followup.edit")} onPress={press("edit")} />
            <GalaBtn label={t("gala.followup.dismiss")} onPress={press("dismiss")} />
          </>
        ) : (
          <GalaBtn label={t("gala.followup.reopen")} onPress={press("reopen")} />
        )}
      </Wrap>
    </View>
  )
}

const styles = StyleSheet.create({
  add: { justifyContent: "center", minHeight: 44 },
  block: { flexBasis: 360, flexGrow: 1, flexShrink: 1, gap: 2, paddingLeft: 10, borderLeftWidth: 2 },
  buttons: { marginTop: 6, gap: 6 },
})
