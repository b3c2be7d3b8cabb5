import { VEXO_BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { goBack } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { CourseBar } from "../record/CourseBar"
import { closeToVexo } from "../record/closeToVexo"

const BACK = { icon: "chevron-back", label: "返回dad", onPress: () => goBack("/(tabs)/activities") } as const
const BACK_TO_VEXO = {
  label: `关闭，回到 ${VEXO_BRAND}`,
  description: `关闭并返回 ${VEXO_BRAND}`,
  onPress: closeToVexo,
}

export function DirectoryBar({ isFromVexo }: { isFromVexo: boolean }) {
  return (
    <CourseBar>
      <Button look="link" {...(isFromVexo ? BACK_TO_VEXO : BACK)} />
      <Text role="heading" variant="heading">
        课程图鉴
      </Text>
    </CourseBar>
  )
}
