import { ScreenToCome } from "@/shell/ScreenToCome"

export default function MeRoute() {
  return <ScreenToCome leadsToSettings />
}
