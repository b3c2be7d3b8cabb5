/*
 * Shows one button per person and hands the pressed one to `onPick`. The people come from the
 * caller or, failing that, are chosen by `offeredPeople` from the directory read for the turn.
 * Until either exists, the state of that read stands in their place.
 */
import { type MemberCard, useMembersWith } from "@/core/queries/members"
import { offeredPeople } from "@/core/sentences/people"
import { joinFacts } from "@/core/textLine"
import { localizedSchoolLabel } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useLocale } from "@/ui/texts/locale"
import { Btn } from "./Btn"
import { ButtonRow, IN_ROW } from "./ButtonRow"
import { Card } from "./Card"
import { DirectoryNotLoaded } from "./DirectoryStates"
import { Label } from "./Label"
import { roleAndCompany } from "./occupation"
import type { TurnOfCard } from "./turnOfCard"

type PersonPickerProps = {
  label: string
  hint: string
  turn: TurnOfCard
  /** Offered in place of those whom the turn names. */
  people?: readonly MemberCard[]
  /** The words on a person's button; the bare name without it. */
  labelOf?: (name: string) => string
  onPick: (person: MemberCard) => void
}

/** The face of a card that doesn't know yet whom it is about. */
export function PersonPicker({ label, hint, turn, people, labelOf, onPick }: PersonPickerProps) {
  const [language] = useLocale()
  const read = useMembersWith(turn.personId)
  // An empty `people` list still counts as given: the row is then empty and the directory is not
  // consulted. Data that has been read keeps the buttons up during a later fetch.
  const offered = people ?? (read.data && offeredPeople(read.data, turn))
  // Comparing ids keeps a person from being their own namesake. Two people called "Lin" with ids 1
  // and 2 both get a note with their facts; a lone "Lin" gets none.
  const hasNamesake = (person: MemberCard) =>
    offered?.some(({ id, name }) => name === person.name && id !== person.id)
  const factsOf = (person: MemberCard) =>
    joinFacts(localizedSchoolLabel(person.school, language), person.grade, roleAndCompany(person))
  return (
    <Card>
      <Label>{label}</Label>
      <Text variant="body">{hint}</Text>
      {offered ? (
        <ButtonRow>
          {offered.map((person) => (
            <Btn
              key={person.id}
              label={labelOf?.(person.name) ?? person.name}
              note={hasNamesake(person) ? factsOf(person) : undefined}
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
