import type { PeerSummary } from "@/core/queries/dmList"
import { joinFacts } from "@/core/textLine"
import { localizedSchoolLabel } from "@/ui/person"
import { useLocale } from "@/ui/texts/locale"

/** School, class and employer in one line; empty when none is known. */
export function usePeerDetails({ school, grade, company }: PeerSummary): string {
  const [language] = useLocale()
  return joinFacts(localizedSchoolLabel(school, language), grade, company)
}
