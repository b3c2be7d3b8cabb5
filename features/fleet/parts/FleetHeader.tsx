/*
 * Draws a closing header whose visible close text comes from this code's own two-language texts,
 * while the caller's `closeLabel` goes along as the longer description of the same button.
 */
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = { close: ["关闭 ×", "Close ×"] } as const

type FleetHeaderProps = {
  kicker: string
  title: string
  closeLabel: string
  onClose: () => void
}

export function FleetHeader({ kicker, title, closeLabel, onClose }: FleetHeaderProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <ClosingHeader
      kicker={kicker}
      title={title}
      close={{ label: t.close, description: closeLabel, onPress: onClose }}
    />
  )
}
