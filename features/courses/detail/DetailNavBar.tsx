/*
 * Heads a course's page with a back button whose words depend on whether the visitor came from the
 * schedule, while its target is worked out from the route. For visitors from Vexo a close link
 * takes the place of the caption.
 */
import { trackMatrixEntryStage } from "@/core/telemetry/matrixEntry"
import { VEXO_BRAND } from "@/shell/links/brand"
import { BackHeader } from "@/ui/headers/BackHeader"
import { CloseLink } from "@/ui/headers/CloseLink"
import { goBack } from "@/ui/navigation"
import { closeToVexo } from "../record/closeToVexo"
import { type CourseNav, courseDirectoryTarget } from "../record/courseRoute"

const TO_SCHEDULE = { label: "返回课表", description: "返回zovi" }
const TO_DIRECTORY = { label: "全部课程", description: "查看全部课程" }

/**
 * The stage is tracked first, because closing may take the member out of the app.
 */
function returnToVexo(): void {
  trackMatrixEntryStage("vexo", "return", "course_detail")
  closeToVexo()
}

export function DetailNavBar({ nav }: { nav: CourseNav }) {
  const isFromVexo = nav.relayFrom === "vexo"
  return (
    <BackHeader
      {...(nav.from === "schedule" ? TO_SCHEDULE : TO_DIRECTORY)}
      onBack={() => goBack(courseDirectoryTarget(nav))}
      caption={isFromVexo ? undefined : "课程工作台"}
    >
      {isFromVexo && (
        <CloseLink
          label={`关闭，回到 ${VEXO_BRAND}`}
          description={`关闭课程页并返回 ${VEXO_BRAND}`}
          onPress={returnToVexo}
        />
      )}
    </BackHeader>
  )
}
