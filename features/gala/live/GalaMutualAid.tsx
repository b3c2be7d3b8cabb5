/*
 * Shows the aid desk: a composer, the cases the member has a part in, and the open cases of
 * others. Both lists are cut from one cached query that doesn't run by itself; it fills when the
 * member presses for it or posts a case. The steps on a case run through one shared hook, so each
 * entry knows whether another one is busy. Its failure and that of the list are shown at the foot.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { track } from "@/core/telemetry/track"
import { useIsHidden } from "@/ui/hiddenItems"
import { openThread, type ThreadPlace } from "@/ui/navigation"
import { Rows } from "@/ui/Rows"
import { useText } from "@/ui/texts/locale"
import { FailureLine } from "../look/FailureLine"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaPillButton } from "../look/GalaPillButton"
import { PanelLead } from "../look/PanelLead"
import { StepStrip } from "../look/StepStrip"
import { Wrap } from "../look/Wrap"
import type { GalaTicket } from "../records/wall"
import { AidCaseEntry } from "./aid/AidCaseEntry"
import { AidComposer } from "./aid/AidComposer"
import { aidCasesQuery, type GalaAidCase, hasPartIn } from "./aid/aidCases"
import { galaAidListErrorCopy } from "./aid/aidErrorCopy"
import { aidTable } from "./aid/aidTexts"
import { useCaseStep } from "./aid/useCaseStep"

const STEPS = ["stepPost", "stepClaim", "stepDm", "stepConfirm"] as const

type GalaMutualAidProps = {
  authed: boolean
  tickets?: readonly GalaTicket[]
  onSignIn?: () => void
  onOpenDm?: (place: ThreadPlace) => void
  eventId?: string
}

/** Guests ask one another for one small thing, take it on, and close the case together. */
export function GalaMutualAid(props: GalaMutualAidProps) {
  const { authed, tickets = [], onSignIn, onOpenDm = openThread, eventId = GALA_EVENT_ID } = props
  const t = useText(aidTable)
  // Cases can be there while dataUpdatedAt is still 0: a posted case is added without counting as
  // a read.
  const { data: cases, dataUpdatedAt, error, isFetching, refetch } = useQuery(aidCasesQuery())
  const steps = useCaseStep(onOpenDm)
  const isHidden = useIsHidden()

  // A visitor is sent to sign in instead. With cancelRefetch off, a second press joins the read
  // that is under way rather than starting it over. Entries also call this after a report.
  const read = () => (authed ? refetch({ cancelRefetch: false }) : onSignIn?.())
  function pressRead(): void {
    track("gala_aid_list", { first: !cases })
    void read()
  }

  // Undefined cases, before a read or a post, give an empty list here.
  const shown = cases?.filter((one) => !isHidden("shout", one.id, hasPartIn(one))) ?? []
  // A case that somebody else has claimed is in neither list: the member has no part in it, and it
  // is no longer open.
  const available = shown.filter((one) => !hasPartIn(one) && one.status === "open")

  // An author is looked up among the tickets by user id. A ticket with an empty id is passed over,
  // since it would otherwise match a case whose author id is empty too.
  const list = (listed: GalaAidCase[], empty: string) =>
    listed.length === 0 ? (
      <GalaCopy variant="small" tone="dim">
        {empty}
      </GalaCopy>
    ) : (
      <Rows items={listed} keyOf={({ id }) => id}>
        {(aidCase) => (
          <AidCaseEntry
            aidCase={aidCase}
            author={tickets.find(({ userId }) => !!userId && userId === aidCase.authorId)}
            steps={steps}
            onOpenDm={onOpenDm}
            onReported={read}
          />
        )}
      </Rows>
    )

  // After a post without a read, say one case and dataUpdatedAt 0, the member's own list is shown
  // above the button that opens the desk. Showing the second list then would claim that nobody
  // needs help, though nobody has asked. Once a read has succeeded, that list stays through later
  // failures. An old read error is held back while a new read runs.
  return (
    <GalaCard arc="gold">
      <PanelLead eyebrow={t("gala.aid.eyebrow")} title={t("gala.aid.title")} lead={t("gala.aid.subtitle")} />
      <StepStrip steps={STEPS.map((step) => t(`gala.aid.${step}`))} current={1} columns={STEPS.length} />
      <AidComposer authed={authed} eventId={eventId} onSignIn={onSignIn} />
      {cases && (
        <>
          <Wrap style={styles.listHead}>
            <GalaCopy role="heading" aria-level={4} variant="heading">
              {t("gala.aid.mineTitle")}
            </GalaCopy>
            <GalaPillButton
              tone="text"
              label={t(isFetching ? "gala.aid.loadingShort" : "gala.aid.refresh")}
              onPress={pressRead}
            />
          </Wrap>
          {list(shown.filter(hasPartIn), t("gala.aid.mineEmpty"))}
        </>
      )}
      {dataUpdatedAt > 0 ? (
        <>
          <GalaCopy role="heading" aria-level={4} variant="heading" style={styles.second}>
            {t("gala.aid.availableTitle")} · {available.length}
          </GalaCopy>
          {list(available, t("gala.aid.availableEmpty"))}
        </>
      ) : (
        <Wrap>
          <GalaPillButton
            tone="solid"
            label={t(isFetching ? "gala.aid.loading" : "gala.aid.openList")}
            busy={isFetching}
            onPress={pressRead}
          />
          <GalaCopy variant="caption" tone="dim">
            {t("gala.aid.openHint")}
          </GalaCopy>
        </Wrap>
      )}
      <FailureLine isFar>{steps.failure}</FailureLine>
      <FailureLine isFar>{error && !isFetching ? galaAidListErrorCopy(error) : null}</FailureLine>
    </GalaCard>
  )
}

const styles = StyleSheet.create({ listHead: { justifyContent: "space-between" }, second: { marginTop: 8 } })
