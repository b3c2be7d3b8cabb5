import { useMembersQuery } from "@/core/queries/members"
import { isSelfDiscoverable } from "../selfDiscoverable"
import { classYears, localMembers } from "./searchRules"

/**
 * What the search takes from the directory. In a hook of its own, since React Compiler would else work it out anew
 * together with each key's matches.
 */
export function useDirectory() {
  const { data = [], isPending, isLoadingError, refetch } = useMembersQuery()
  const members = localMembers(data.filter(isSelfDiscoverable))
  const years = classYears(data.map(({ grade }) => grade))
  return { members, years, isPending, isLoadingError, refetch }
}
