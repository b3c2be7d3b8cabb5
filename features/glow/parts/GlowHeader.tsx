/*
 * Draws the screen's header, with the brand in its title and a close button that ticks, then goes
 * back.
 */
import { haptics } from "@/platform/haptics"
import { BRAND } from "@/shell/links/brand"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { goBack } from "@/ui/navigation"

function close() {
  haptics.selectionTick()
  goBack()
}

export function GlowHeader() {
  return <ClosingHeader title={`✦ ${BRAND} · 同频亮灯`} close={{ label: "关闭", onPress: close }} />
}
