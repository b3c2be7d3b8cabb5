import { useText } from "@/ui/texts/locale"
import { drawTexts, hostTexts } from "../../texts/areas/draw"
import { galaTextsWith } from "../../texts/galaText"

const drawTable = galaTextsWith({ draw: drawTexts, host: hostTexts })

export const useDrawText = () => useText(drawTable)
