import { StyleSheet } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { GuestName } from "./GuestName"
import { LedgerBlock } from "./LedgerBlock"
import { ledgerTable } from "./ledgerTexts"

const SENT_SHOWN = 6

type SentGreetingsProps = Pick<GalaPanelProps<"greetedMe">, "sent" | "onOpen">

/** Those whom the member has greeted, and who have not answered yet. */
export function SentGreetings({ sent, onOpen }: SentGreetingsProps) {
  const t = useText(ledgerTable)
  return (
    <LedgerBlock kicker={t("gala.greeted.sentKicker")} sub={t("gala.greeted.sentSub")}>
      <Wrap>
        {sent.slice(0, SENT_SHOWN).map((person) => (
          <GuestName
            key={person.ticketId}
            person={person}
            style={styles.chip}
            onPress={() => onOpen(person.ticketId)}
          />
        ))}
        {sent.length > SENT_SHOWN && (
          <GalaCopy variant="meta" tone="dim">{`+${sent.length - SENT_SHOWN}`}</GalaCopy>
        )}
      </Wrap>
    </LedgerBlock>
  )
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 14, borderWidth: 1, borderColor: LINE, borderRadius: 999 },
})
