/*
 * Turns the phase of a visit into one step inside a shared frame. useProbeVisit holds the phase,
 * the chosen index and the two writes; the steps get values and callbacks from it, so a press in a
 * step changes the state there and comes back here as a new render. The notice of an unsent answer
 * has a condition of its own, apart from the phase, and so can stand above later steps too.
 */
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { type ProbeLink, type ProbeRecord, senderChoiceOf, wallAddress } from "../client/sharedProbe"
import { EchoStep } from "./EchoStep"
import { Frame } from "./Frame"
import { MintStep } from "./MintStep"
import { QuestionStep, SubmittingStep } from "./QuestionStep"
import { RelationStep } from "./RelationStep"
import { type Phase, useProbeVisit } from "./useProbeVisit"
import { WallStep } from "./WallStep"

/**
 * As a Record over Phase, this does not compile until a new phase has its caption.
 */
const CAPTIONS: Record<Phase, string> = {
  question: "今日一问 · 30 秒见分晓",
  submitting: "今日一问 · 30 秒见分晓",
  relation: "关系式揭示 · 私有给你",
  echo: "诚实状态 · 从不造数",
  mint: "你自己的署名卡 · 想发才发",
  wall: "清北校友专属 · 三种身份进入",
}

type ProbeVisitProps = { probe: ProbeRecord; link: ProbeLink; isBack: boolean }

export function ProbeVisit({ probe, link, isBack }: ProbeVisitProps) {
  const isMember = useAuth().isSignedIn
  // A returning member starts at the wall, a returning visitor who is signed out at the question.
  // The hook takes this as the initial value of its state, so the first render's value is the one
  // that counts.
  const visit = useProbeVisit(probe, link, isBack && isMember ? "wall" : "question")
  // The resend button below runs the same write again with the stored choiceIdx.
  const { phase, choiceIdx, answering } = visit
  return (
    // Keyed, so that each step begins at its top.
    <Frame
      key={phase}
      probe={probe}
      subLine={phase === "relation" ? "揭晓" : undefined}
      // The wall's own speaks of signing in.
      caption={CAPTIONS[phase === "wall" && isMember ? "echo" : phase]}
    >
      {visit.isUnsent && (
        <Notice tone="danger" text="你的一票还没记上 · 发卡人暂时看不到">
          <Button
            look="outline"
            size="small"
            label="再发一次"
            busy={answering.isRunning}
            onPress={() => answering.run(choiceIdx)}
          />
        </Notice>
      )}
      {phase === "question" && (
        <QuestionStep probe={probe} senderChoice={senderChoiceOf(probe, link)} onAnswer={answering.run} />
      )}
      {phase === "submitting" && <SubmittingStep probe={probe} choiceIdx={choiceIdx} />}
      {phase === "relation" && <RelationStep side={visit.side} onContinue={visit.toEcho} />}
      {phase === "echo" && <EchoStep echo={visit.echo} onContinue={visit.toCard} />}
      {phase === "mint" && <MintStep probe={probe} choiceIdx={choiceIdx} minting={visit.minting} />}
      {phase === "wall" && (
        <WallStep hasCard={visit.hasCard} returnTo={isMember ? undefined : wallAddress(link, probe)} />
      )}
    </Frame>
  )
}
