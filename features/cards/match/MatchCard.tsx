/*
 * Lists the people of one suggestion block under a heading, with at most one of them unfolded. The
 * people are first picked for the question and the person it was about; their order then gives
 * each row its position, and the first row alone gets the lead. Which row is open lives in the
 * card's state rather than in the rows, so opening one closes another. An empty list leads to a
 * button that asks the captain for help instead.
 */
import { StyleSheet, View } from "react-native"
import type { ChatMatches } from "@/core/chat/messages"
import { askCaptain } from "@/shell/askCaptain"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { useCardState } from "../kit/cardState"
import { MKicker } from "../kit/maritime"
import { MATCH_TEXTS } from "./matchTexts"
import { PersonRow } from "./PersonRow"
import { leadOf, peopleFoundFor } from "./people"

type MatchCardProps = {
  query?: string
  matches?: ChatMatches
  /** Whom a button has asked about. */
  personId?: string
  /** Shows the card without sending anything. */
  preview?: boolean
}

/**
 * Without a block nothing is drawn, and the content's hooks don't run, so the content can rely on
 * its matches.
 */
export function MatchCardImpl({ matches, ...rest }: MatchCardProps) {
  return matches && <MatchCardContent matches={matches} {...rest} />
}

/** The people whom the assistant suggests, in its own order. */
function MatchCardContent({ matches, personId, ...rest }: MatchCardProps & { matches: ChatMatches }) {
  const t = useOwnTexts(MATCH_TEXTS)
  // Also leaves out namesakes when the question was about a certain person.
  const people = peopleFoundFor({ matches, personId, query: rest.query })
  // The first person is open until the member opens another, or closes them all (null).
  const [chosenId, setChosenId] = useCardState<string | null | undefined>("open person", undefined)
  // Worked out at each render while nothing is chosen, so it follows whoever comes first. A chosen
  // id that has left the block opens nobody.
  const openId = chosenId === undefined ? people[0]?.id : chosenId
  const summary = matches.weak ? t.weakSummary : t.summary
  // A question about one person that finds nobody shows no card at all, whereas a general one gets
  // the empty state below. The return stands after the hooks, whose order must not change between
  // renders.
  if (personId && people.length === 0) return null

  return (
    <PaperPanel texture={false} style={styles.panel} contentStyle={styles.insideFrame}>
      <View style={styles.head}>
        <View style={styles.kickerLine}>
          <MKicker>{t.kicker}</MKicker>
          <Text variant="kicker" tone="dim" style={styles.source}>
            {t.source(people.length)}
          </Text>
        </View>
        <Text role="heading" variant="title">
          {t.title}
        </Text>
        <Text variant="small" tone="dim">
          {people.length === 0 ? t.nobody : summary(people.length)}
        </Text>
      </View>
      {people.map((person, index) => (
        <PersonRow
          key={person.id}
          person={person}
          position={index + 1}
          lead={index === 0 ? leadOf(people) : null}
          weak={matches.weak}
          isOpen={person.id === openId}
          onToggle={() => setChosenId(person.id === openId ? null : person.id)}
          {...rest}
        />
      ))}
      {people.length === 0 && <NobodyYet />}
    </PaperPanel>
  )
}

/**
 * Takes the place of the rows, and hands the captain a fixed request along with the card that
 * should answer it.
 */
function NobodyYet() {
  const t = useOwnTexts(MATCH_TEXTS)
  return (
    <View style={styles.nobody}>
      <Text variant="small" tone="dim">
        {t.tellMore}
      </Text>
      <Btn
        primary
        label={t.addDirection}
        onPress={() => askCaptain("帮我在圈子里找几个值得认识的人", { card: "profile_build" })}
      />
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
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 3,
    letterSpacing: 0,
  },
  nobody: { gap: 12, paddingHorizontal: 14, paddingBottom: 14 },
})
