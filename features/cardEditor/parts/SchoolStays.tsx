import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = { note: ["学校存下后不能再改", "Your school can't be changed once saved"] } as const

/** Below the field of a member whose school is yet to be filled in. */
export function SchoolStays() {
  const t = useOwnTexts(TEXTS)
  return (
    <Text variant="small" tone="dim">
      {t.note}
    </Text>
  )
}
