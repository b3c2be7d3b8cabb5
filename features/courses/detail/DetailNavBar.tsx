import { trackMatrixEntryStage } from "@/core/telemetry/matrixEntry"
import { VEXO_BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { goBack } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { CourseBar } from "../record/CourseBar"
import { closeToVexo } from "../record/closeToVexo"
import { type CourseNav, courseDirectoryTarget } from "../record/courseRoute"

const TO_SCHEDULE = { label: "返回课表", description: "返回zovi" }
const TO_DIRECTORY = { label: "全部课程", description: "查看全部课程" }

function returnToVexo(): void {
  trackMatrixEntryStage("vexo", "return", "course_detail")
  closeToVexo()
}

export function DetailNavBar({ nav }: { nav: CourseNav }) {
  return (
    <CourseBar>
      <Button
        look="link"
        icon="chevron-back"
        {...(nav.from === "schedule" ? TO_SCHEDULE : TO_DIRECTORY)}
        onPress={() => goBack(courseDirectoryTarget(nav))}
      />
      {nav.relayFrom === "vexo" ? (
        <Button
          look="link"
          label={`关闭，回到 ${VEXO_BRAND}`}
          description={`关闭课程页并返回 ${VEXO_BRAND}`}
          onPress={returnToVexo}
        />
      ) : (
        <Text variant="meta" tone="dim">
          课程工作台
        </Text>
      )}
    </CourseBar>
  )
}
