import { useState } from "react"
import { StyleSheet, View } from "react-native"
import type { ChatMatches } from "@/core/chat/messages"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { Btn } from "../kit/Btn"
import { MKicker } from "../kit/maritime"
import { useOpenChat } from "../kit/useOpenChat"
import { useMatchTexts } from "./matchTexts"
import { PersonRow } from "./PersonRow"
import { leadOf, readPeople } from "./people"

type MatchCardProps = {
  query?: string
  matches?: ChatMatches
  /** Shows the card without sending anything. */
  preview?: boolean
}

export function MatchCardImpl({ matches, ...rest }: MatchCardProps) {
  return matches && <MatchCardContent matches={matches} {...rest} />
}

/** The people whom the assistant suggests, in its own order. */
export function MatchCardContent({ matches, ...rest }: MatchCardProps & { matches: ChatMatches }) {
  const t = useMatchTexts()
  const people = readPeople(matches)
  /** What the member has opened, or closed; until then the first person is open. */
  const [chosen, setChosen] = useState<{ id: string | null }>()
  const openId = chosen ? chosen.id : people[0]?.id

  return (
    <PaperPanel texture={false} style={styles.panel} contentStyle={styles.insideFrame}>
      <View style={styles.head}>
        <View style={styles.kickerLine}>
          <MKicker>{t.kicker}</MKicker>
          <Text style={styles.source}>{t.source(people.length)}</Text>
        </View>
        <Text role="heading" style={styles.title}>
          {t.title}
        </Text>
        <Text style={styles.summary}>{summaryOf(people.length, matches.weak, t)}</Text>
      </View>
      {people.map((person, index) => (
        <PersonRow
          key={person.id}
          person={person}
          position={index + 1}
          lead={index === 0 ? leadOf(people) : null}
          weak={matches.weak}
          isOpen={person.id === openId}
          onToggle={() => setChosen({ id: person.id === openId ? null : person.id })}
          {...rest}
        />
      ))}
      {people.length === 0 && <NobodyYet />}
    </PaperPanel>
  )
}

function summaryOf(count: number, isWeak: boolean, t: ReturnType<typeof useMatchTexts>): string {
  if (count === 0) return t.nobody
  return isWeak ? t.weakSummary(count) : t.summary(count)
}

function NobodyYet() {
  const t = useMatchTexts()
  const openChat = useOpenChat()
  return (
    <View style={styles.nobody}>
      <Text style={styles.summary}>{t.tellMore}</Text>
      <Btn primary onPress={() => openChat("帮我在圈子里找几个值得认识的人")}>
        {t.addDirection}
      </Btn>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { marginTop: 8 },
  insideFrame: { padding: 5 },
  head: { gap: 3, paddingHorizontal: 14, paddingTop: 13, paddingBottom: 11 },
  kickerLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  source: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 3,
    fontFamily: FONT.mono,
    fontSize: 9.5,
    color: MARITIME.dim,
  },
  title: { fontFamily: FONT.serif, fontSize: 21, lineHeight: 28, fontWeight: "900", color: MARITIME.ink },
  summary: { fontSize: 13, lineHeight: 20, color: MARITIME.dim },
  nobody: { gap: 12, paddingHorizontal: 14, paddingBottom: 14 },
})
