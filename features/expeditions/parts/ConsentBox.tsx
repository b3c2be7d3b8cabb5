/*
 * Shows a tick row whose statement is both the visible text and the description given to the row;
 * the caller keeps the ticked state.
 */
import { CheckRow } from "@/ui/CheckRow"
import { Text } from "@/ui/Text"

type ConsentBoxProps = { statement: string; checked: boolean; onChange: (next: boolean) => void }

/** A statement that whoever starts a game ticks. */
export function ConsentBox({ statement, checked, onChange }: ConsentBoxProps) {
  return (
    <CheckRow boxed checked={checked} onChange={onChange} description={statement}>
      <Text variant="small" tone="soft">
        {statement}
      </Text>
    </CheckRow>
  )
}
