import { StyleSheet, View } from "react-native"
import { useToast } from "@/ui/ToastProvider"
import { Btn } from "../kit/Btn"
import { HAIR } from "../kit/maritime"
import { openProfile } from "../kit/openProfile"
import { useOpenChat } from "../kit/useOpenChat"
import { CoffeeButton } from "./CoffeeButton"
import { useMatchTexts } from "./matchTexts"
import { PersonHead } from "./PersonHead"
import { accentOf, type Person } from "./people"
import { ReasonList } from "./ReasonList"
import { useCoffeeInvite } from "./useCoffeeInvite"

type PersonRowProps = {
  person: Person
  /** Counts from 1. */
  position: number
  /** How far the first of several is ahead of the second. */
  lead: number | null
  isOpen: boolean
  onToggle: () => void
  query?: string
  /** Nobody in the block fits well. */
  weak: boolean
  preview?: boolean
}

/** Somebody whom the assistant suggests: who it is, why, and the ways to meet. */
export function PersonRow({ person, position, lead, weak, isOpen, onToggle, ...rest }: PersonRowProps) {
  const isTopPick = position === 1 && !weak
  const accent = accentOf(person)
  return (
    <View style={[styles.row, isTopPick && { backgroundColor: `${accent}0a` }]}>
      {isTopPick && <View style={[styles.bar, { backgroundColor: accent }]} />}
      <PersonHead
        person={person}
        position={position}
        lead={isTopPick ? lead : null}
        isTopPick={isTopPick}
        isOpen={isOpen}
        onToggle={onToggle}
      />
      <PersonDetails person={person} accent={accent} isOpen={isOpen} {...rest} />
    </View>
  )
}

type PersonDetailsProps = Pick<PersonRowProps, "person" | "isOpen" | "query" | "preview"> & { accent: string }

/** Stays in place while it is closed, and with it what became of the invitation. */
function PersonDetails({ person, accent, isOpen, query, preview }: PersonDetailsProps) {
  const t = useMatchTexts()
  const { show } = useToast()
  const openChat = useOpenChat()
  const { step, invite } = useCoffeeInvite(person)
  if (!isOpen) return null

  const { id, name, role, company } = person
  const who = company ? `${role}，${company}` : role
  return (
    <View style={styles.details}>
      <ReasonList person={person} />
      <View style={styles.actions}>
        <CoffeeButton step={step} accent={accent} onPress={preview ? () => show(t.onlyPreview) : invite} />
        <View style={styles.action}>
          <Btn onPress={() => openProfile(id, query)}>{t.profile}</Btn>
        </View>
        <View style={styles.action}>
          <Btn onPress={() => openChat(`帮我给${name}（${who}）写一段开场白`)}>{t.opener}</Btn>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderTopColor: HAIR },
  bar: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
  details: { gap: 12, paddingHorizontal: 11, paddingBottom: 14 },
  actions: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  action: { flexGrow: 1 },
})
