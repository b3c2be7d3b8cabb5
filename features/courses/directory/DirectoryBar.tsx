/*
 * Heads the course directory with a back button that depends on how the visitor came: from Vexo it
 * closes towards Vexo and has no chevron, otherwise it calls goBack with the activities tab.
 */
import { VEXO_BRAND } from "@/shell/links/brand"
import { BackHeader } from "@/ui/headers/BackHeader"
import { HEADER_LOOKS } from "@/ui/headers/headerLooks"
import { goBack } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { closeToVexo } from "../record/closeToVexo"

const BACK = { label: "返回dad", onBack: () => goBack("/(tabs)/activities") }
const BACK_TO_VEXO = {
  label: `关闭，回到 ${VEXO_BRAND}`,
  description: `关闭并返回 ${VEXO_BRAND}`,
  chevron: false,
  onBack: closeToVexo,
}

export function DirectoryBar({ isFromVexo }: { isFromVexo: boolean }) {
  return (
    <BackHeader {...(isFromVexo ? BACK_TO_VEXO : BACK)}>
      <Text role="heading" style={HEADER_LOOKS.subtitle}>
        课程图鉴
      </Text>
    </BackHeader>
  )
}
