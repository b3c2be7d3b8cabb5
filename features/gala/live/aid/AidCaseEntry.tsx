/*
 * Shows one aid case and the steps that the member can take on it. What is offered follows from
 * the case's status, the member's role and the claimer's deed; a press is tracked and then handed
 * to the shared write, which the desk owns. While a step runs, its own button shows that, and the
 * solid buttons of the other entries are disabled too.
 */
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import type { ThreadPlace } from "@/ui/navigation"
import { useText } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import type { Write } from "@/ui/useWrite"
import { ClassDot } from "../../look/ClassDot"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton, type GalaPillButtonProps } from "../../look/GalaPillButton"
import { GalaTag } from "../../look/GalaTag"
import { DIM, LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import type { GalaTicket } from "../../records/wall"
import { aidStateOf, type GalaAidCase, hasPartIn, isOwnCase } from "./aidCases"
import { parseGalaAidBody } from "./aidRules"
import { aidTable, TEMPLATE_TEXTS } from "./aidTexts"
import type { CaseStep } from "./useCaseStep"

/**
 * The tone also decides the blocking: a solid button is disabled while any step runs, a dangerText
 * one is not.
 */
type StepButton = {
  tone: GalaPillButtonProps["tone"]
  /** Its label while it runs. */
  busy?: "claiming" | "finishing"
  /**
   * Gets the template's key. The claim and the withdrawal track it, and the other steps ignore it.
   */
  report: (tpl: string) => void
}

/**
 * Keyed by the step type, so a new step doesn't compile until it has a button here.
 */
const STEP_BUTTONS: Record<CaseStep["step"], StepButton> = {
  claim: { tone: "solid", busy: "claiming", report: (tpl) => track("gala_aid_claim", { tpl }) },
  finish: { tone: "solid", busy: "finishing", report: () => track("gala_aid_finish", { role: "claimer" }) },
  confirm: { tone: "solid", report: () => track("gala_aid_settle", { action: "confirm" }) },
  dispute: { tone: "dangerText", report: () => track("gala_aid_settle", { action: "dispute" }) },
  withdraw: { tone: "dangerText", report: (tpl) => track("gala_aid_withdraw", { tpl }) },
}

/**
 * The order of the tests matters. An author whose helper has reported the deed settles it,
 * whatever the status says. A claimer is dealt with before the test for open, so they are never
 * offered a claim. An author's claimed case without a deed falls through to the empty list: there
 * is nothing to do until the helper reports.
 */
function stepsOffered(aidCase: GalaAidCase): CaseStep["step"][] {
  const { status, viewerRole, deed } = aidCase
  if (viewerRole === "author" && deed?.state === "pending") return ["confirm", "dispute"]
  // Once a deed exists the claimer has had their say, and waits without a button.
  if (viewerRole === "claimer") return status === "claimed" && !deed ? ["finish"] : []
  if (status !== "open") return []
  return isOwnCase(aidCase) ? ["withdraw"] : ["claim"]
}

type AidCaseEntryProps = {
  aidCase: GalaAidCase
  /** The ticket of its author, where they are on the roster. */
  author: GalaTicket | undefined
  steps: Write<CaseStep>
  onOpenDm: (place: ThreadPlace) => void
  onReported: () => void
}

export function AidCaseEntry({ aidCase, author, steps, onOpenDm, onReported }: AidCaseEntryProps) {
  const t = useText(aidTable)
  const { id, whenText, dmId, meetupId, viewerRole } = aidCase
  // Without a known template the key is empty; the tag then says so, and the step is tracked as
  // "other".
  const { key, text } = parseGalaAidBody(aidCase.body)
  const isOwn = isOwnCase(aidCase)
  const state = aidStateOf(aidCase)
  const named = isOwn ? undefined : author
  // Used only where no name can be shown. A claimer whose author is on the roster sees the name
  // instead.
  const unnamed = isOwn ? "mine" : viewerRole === "claimer" ? "youAccepted" : "someone"

  function stepButton(step: CaseStep["step"]) {
    const { tone, busy, report } = STEP_BUTTONS[step]
    // Both the case and the step must match, or the same button on other entries, or the other
    // button on this one, would look busy.
    const isBusy = steps.underWay.some((running) => running.aidCase.id === id && running.step === step)
    // A running claim is labelled "claiming". A running confirm has no busy label, so it falls
    // back to its own name.
    return (
      <GalaPillButton
        key={step}
        tone={tone}
        label={t(`gala.aid.${(isBusy && busy) || step}`)}
        busy={isBusy}
        disabled={steps.isRunning && tone === "solid"}
        onPress={() => {
          // Tracked before the run, so the press counts even if the step fails.
          report(key ?? "other")
          steps.run({ step, aidCase })
        }}
      />
    )
  }

  function openDm(): void {
    track("gala_aid_open_dm", { role: viewerRole })
    onOpenDm({ id: dmId, meetupId })
  }

  // The thread button needs a thread id as well as a part in the case. The content actions are
  // left out on one's own case, and handling one reads the list again.
  return (
    <View testID="gala-aid-case" style={styles.entry}>
      <Wrap>
        <GalaTag label={t(key ? TEMPLATE_TEXTS[key].label : "gala.aid.typeOther")} />
        {!!whenText && (
          <GalaCopy variant="meta" tone="gold">
            {whenText}
          </GalaCopy>
        )}
        <GalaCopy variant="meta" tone={state === "stateDone" ? "blue" : "dim"} style={styles.atEnd}>
          {t(`gala.aid.${state}`)}
        </GalaCopy>
      </Wrap>
      <GalaCopy variant="reading">{text}</GalaCopy>
      <Wrap>
        {named && <ClassDot of={named} />}
        <GalaCopy variant="caption" tone="dim">
          {named ? `${named.name} · ${named.classLabel}` : t(`gala.aid.${unnamed}`)}
        </GalaCopy>
      </Wrap>
      <Wrap>
        {!!dmId && hasPartIn(aidCase) && <GalaPillButton label={t("gala.aid.openDm")} onPress={openDm} />}
        {stepsOffered(aidCase).map(stepButton)}
        {!isOwn && (
          <UgcContentActions
            targetType="shout"
            targetId={id}
            testIDPrefix={`gala-aid-shout-${id}`}
            color={DIM}
            style={styles.atEnd}
            onHandled={onReported}
          />
        )}
      </Wrap>
    </View>
  )
}

const styles = StyleSheet.create({
  entry: { gap: 6, paddingTop: 12, borderTopWidth: 1, borderColor: LINE },
  atEnd: { marginLeft: "auto" },
})
