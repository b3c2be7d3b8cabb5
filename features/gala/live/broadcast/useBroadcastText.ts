import { useText } from "@/ui/texts/locale"
import { broadcastTexts } from "../../texts/areas/broadcast"
import { galaTextsWith } from "../../texts/galaText"

const broadcastTable = galaTextsWith({ broadcast: broadcastTexts })

export const useBroadcastText = () => useText(broadcastTable)
