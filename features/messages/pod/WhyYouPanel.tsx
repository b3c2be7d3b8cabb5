/*
 * Shows why a pod's members were put together and how its life stands, each part only where there
 * is something to say.
 */
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { PodPanel } from "./PodPanel"
import type { PodDetail } from "./pod"
import { type PodLifeText, podLifeCopy } from "./podLife"

/** Why these members were put together, and how long their pod will stay alive. */
export function WhyYouPanel({ pod }: { pod: PodDetail }) {
  const { reason } = pod
  const life = podLifeCopy(pod.life)
  // `podLifeCopy` may give nothing to show; without a reason as well, only an empty frame would
  // remain.
  if (!reason && !life) return null
  // With only the life to show, the plate is left out, as its words announce the reason.
  return (
    <PodPanel plate={reason ? "为什么是你们 · WHY YOU" : undefined}>
      {reason && (
        <>
          <Text role="heading" variant="heading">
            {reason.headline}
          </Text>
          <Text variant="caption" tone="soft">
            {reason.sub}
          </Text>
        </>
      )}
      {life && <Life {...life} />}
    </PodPanel>
  )
}

/**
 * A null `ratio` means no bar, while 0 still draws an empty one; 0.456 becomes 46 percent.
 */
function Life({ text, hint, ratio, urgent }: PodLifeText) {
  return (
    <>
      {ratio !== null && (
        <ProgressBar
          label={text}
          percent={Math.round(ratio * 100)}
          height={3}
          color={urgent ? MARITIME.red : MARITIME.brass}
        />
      )}
      <Text variant="caption" tone={urgent ? "danger" : "dim"}>
        {text}
        {hint !== "" && <Text tone="dim"> · {hint}</Text>}
      </Text>
    </>
  )
}
