/*
 * Opens the lazily imported host screen for the campus named in the link.
 */
import { campusNamed } from "@/core/queries/expeditionCampus"
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ExpeditionHostScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionHostScreen")).ExpeditionHostScreen,
)

export default function ExpeditionHostRoute() {
  const { campus } = useRouteParams("campus")
  // The raw parameter goes through campusNamed first; where that gives null or undefined, "zur" is
  // used. The lobby route falls back alike.
  return <ExpeditionHostScreen campus={campusNamed(campus) ?? "zur"} />
}
