import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import { Text } from "@/ui/Text"
import { Btn } from "./Btn"
import { ButtonRow, IN_ROW } from "./ButtonRow"
import { Card } from "./Card"
import { DirectoryNotLoaded } from "./DirectoryStates"
import { Label } from "./Label"
import { offeredPeople } from "./namedPeople"

type PersonPickerProps = {
  label: string
  hint: string
  aiContent?: string
  /** The words on a person's button; the bare name without it. */
  labelOf?: (name: string) => string
  onPick: (person: MemberCard) => void
}

/** The face of a card that doesn't know yet whom it is about. */
export function PersonPicker({ label, hint, aiContent, labelOf, onPick }: PersonPickerProps) {
  const read = useMembersQuery()
  return (
    <Card>
      <Label>{label}</Label>
      <Text variant="body">{hint}</Text>
      {read.data ? (
        <ButtonRow>
          {offeredPeople(read.data, aiContent).map((person) => (
            <Btn
              key={person.id}
              label={labelOf?.(person.name) ?? person.name}
              onPress={() => onPick(person)}
              style={IN_ROW}
            />
          ))}
        </ButtonRow>
      ) : (
        <DirectoryNotLoaded read={read} />
      )}
    </Card>
  )
}
