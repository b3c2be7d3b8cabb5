import { useText } from "@/ui/texts/locale"
import { messageWallTexts } from "../../texts/areas/messageWall"
import { galaTextsWith } from "../../texts/galaText"

const messageTable = galaTextsWith({ messageWall: messageWallTexts })

export const useMessageText = () => useText(messageTable)
