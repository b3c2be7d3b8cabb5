/*
 * Tells a member without a match what to do next, and offers the button that does it. The state
 * picks a row of STEPS, which supplies both the wording and the telemetry step. Pressing records
 * that step first and then hands over to the caller's callback.
 */
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { Wrap } from "../../look/Wrap"
import { matchTable } from "./matchTexts"
import { trackDeskStep } from "./trackDeskStep"

/**
 * `texts` is the middle of a text key, so "profile" reads gala.match.emptyBioTitle, emptyBioBody
 * and emptyBioAction. `step` must be one that trackDeskStep accepts.
 */
const STEPS = {
  ticket: { texts: "Ticket", step: "ticket" },
  profile: { texts: "Bio", step: "bio" },
  waiting: { texts: "Waiting", step: "people" },
} as const

type MatchNextStepProps = { state: keyof typeof STEPS; onAction: () => void; onBrowse: () => void }

/** What stands between the member and a match. */
export function MatchNextStep({ state, onAction, onBrowse }: MatchNextStepProps) {
  const t = useText(matchTable)
  const { texts, step } = STEPS[state]
  return (
    <>
      <GalaCopy variant="kicker" tone="red">
        {t("gala.match.currentStep")}
      </GalaCopy>
      <GalaCopy variant="heading" tone="deep">
        {t(`gala.match.empty${texts}Title`)}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {t(`gala.match.empty${texts}Body`)}
      </GalaCopy>
      <Wrap>
        <GalaPillButton
          tone="solid"
          label={t(`gala.match.empty${texts}Action`)}
          onPress={() => {
            trackDeskStep(step)
            onAction()
          }}
        />
        {state !== "waiting" && (
          <GalaPillButton
            label={t("gala.match.browse")}
            description={t("gala.match.browseA11y")}
            onPress={() => {
              // Browsing counts as "people" whatever the state. The waiting state has no such
              // second button, since its main one already reads as going to see who is aboard.
              trackDeskStep("people")
              onBrowse()
            }}
          />
        )}
      </Wrap>
    </>
  )
}
