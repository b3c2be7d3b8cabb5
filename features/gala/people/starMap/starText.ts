import { useText } from "@/ui/texts/locale"
import { starTexts } from "../../texts/areas/star"
import { galaTextsWith } from "../../texts/galaText"

const starTable = galaTextsWith({ star: starTexts })

export const useStarText = () => useText(starTable)

export type StarLookUp = ReturnType<typeof useStarText>
