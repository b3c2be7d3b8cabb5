import { router } from "expo-router"

/** Shows a member; `q` is the text that led there. */
export function openProfile(id: string, q?: string): void {
  router.push({ pathname: "/profile/[id]", params: q ? { id, q } : { id } })
}
