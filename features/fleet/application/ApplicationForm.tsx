/*
 * Lays out the steps of the application around one form state. useFleetForm is called once here
 * and shared by the steps, so an edit in one is seen by the others. The status panel takes the
 * form's record, not the one first opened.
 */
import type { MyCohortRead } from "../parts/useMyCohort"
import { ClassStep } from "./ClassStep"
import { CohortStep } from "./CohortStep"
import type { FleetApplication } from "./fleetApplication"
import { MascotStep } from "./MascotStep"
import { StatusPanel } from "./StatusPanel"
import { SubmitPanel } from "./SubmitPanel"
import { useFleetForm } from "./useFleetForm"

type ApplicationFormProps = { opened: FleetApplication | null; cohort: MyCohortRead; isWide: boolean }

export function ApplicationForm({ opened, cohort, isWide }: ApplicationFormProps) {
  const form = useFleetForm(opened)
  return (
    <>
      <StatusPanel application={form.application} />
      <ClassStep form={form} isWide={isWide} />
      <CohortStep cohort={cohort} isWide={isWide} />
      <MascotStep form={form} isWide={isWide} />
      <SubmitPanel form={form} />
    </>
  )
}
