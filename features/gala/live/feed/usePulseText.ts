import { useText } from "@/ui/texts/locale"
import { livePulseTexts } from "../../texts/areas/livePulse"
import { galaTextsWith } from "../../texts/galaText"

const pulseTable = galaTextsWith({ livePulse: livePulseTexts })

export const usePulseText = () => useText(pulseTable)
