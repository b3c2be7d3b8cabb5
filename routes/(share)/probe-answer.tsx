/*
 * Opens the answer screen from a link, turning its short parameter names into telling props.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useFirstRouteParams } from "@/ui/navigation"

const ProbeAnswer = lazyScreen(async () => (await import("@/features/probeShare/ProbeAnswer")).ProbeAnswer)

export default function ProbeAnswerRoute() {
  // A step of "wall" makes isBack true; another value, or none, makes it false.
  const { t, probeId, u, c, step } = useFirstRouteParams("t", "probeId", "u", "c", "step")
  return <ProbeAnswer token={t} probeId={probeId} senderUid={u} senderChoice={c} isBack={step === "wall"} />
}
