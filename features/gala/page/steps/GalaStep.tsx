/*
 * Frames one step, deriving its anchor, number, texts, chip and active mark from the step's key
 * and the page's state. The active step belongs to the running phase, so on the tab of another
 * phase no step is marked.
 */
import type { ReactNode } from "react"
import { GalaFlowSection } from "../../plans/GalaFlowSection"
import { useGalaText } from "../../texts/galaText"
import { useGala } from "../GalaContext"
import { activeStep, type GalaStepKey, stepNumber, stepStatus } from "./stepTable"

/** A step in its frame. Its anchor is its key with hyphens: "gala-flow-before-response". */
export function GalaStep({ step, children }: { step: GalaStepKey; children: ReactNode }) {
  // `before.response` gives the text keys `gala.flow.before.responseEyebrow`, `responseTitle` and
  // `responseSub`. Only the first dot is replaced in the anchor, which is enough while a key holds
  // just one.
  const t = useGalaText()
  const gala = useGala()
  return (
    <GalaFlowSection
      nativeID={`gala-flow-${step.replace(".", "-")}`}
      index={stepNumber(step)}
      eyebrow={t(`gala.flow.${step}Eyebrow`)}
      title={t(`gala.flow.${step}Title`)}
      description={t(`gala.flow.${step}Sub`)}
      status={stepStatus(step, gala, t)}
      active={activeStep(gala) === step}
    >
      {children}
    </GalaFlowSection>
  )
}
