import { useQuery } from "@tanstack/react-query"
import { useUser } from "@/core/session/InviteAuthProvider"
import { pendingReflectionsQuery, savedReflectionsQuery } from "./reflectionCache"
import { gateQuery } from "./useExplorationReflectionEnabled"

/** Whether the panel that heads the inbox knows by now how much it has to show, if anything. */
export function useAreReflectionsRead(): boolean {
  const { user } = useUser()
  const userId = user?.id ?? ""
  const gate = useQuery({ ...gateQuery(), enabled: !!user })
  const enabled = !!user && gate.data === true
  const pending = useQuery({ ...pendingReflectionsQuery(userId), enabled })
  const saved = useQuery({ ...savedReflectionsQuery(userId), enabled })
  return !gate.isPending && (!enabled || (!pending.isPending && !saved.isPending))
}
