/*
 * Shows a signed-in member the question of the day and whether it has been answered, with a button
 * that leads on to it; a guest gets a button to sign in. The reply is reduced to `done` and
 * `question` by the schema, the query hands that over, and the panel picks its texts by it. The
 * question is an extra: without it the panel still works.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { looseFlag, orNull } from "@/core/queries/recordFields"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD } from "../look/palette"
import { Wrap } from "../look/Wrap"
import { galaRead } from "../request/galaRequest"
import { useGalaText } from "../texts/galaText"
import { KitPanel } from "./KitPanel"

const QuestionSchema = v.object({ q: v.string() })

/**
 * An open question comes in `probe`, an answered one may come within `answered`, and the first of
 * the two that is there is used. With neither, `question` is undefined.
 */
const TodaySchema = v.pipe(
  v.object({
    done: looseFlag,
    probe: orNull(QuestionSchema),
    answered: orNull(v.object({ probe: QuestionSchema })),
  }),
  v.transform(({ done, probe, answered }) => ({ done, question: (probe ?? answered?.probe)?.q })),
)

/**
 * One failed try is enough, because the panel does without the question. With a gcTime of 0 the
 * reply is dropped once nothing uses it, so a member who comes back after answering does not meet
 * the old state in the cache.
 */
const todaysQuestionQuery = () => ({
  queryKey: ["gala", "stance"],
  queryFn: () => galaRead("/api/probe", TodaySchema),
  retry: false,
  gcTime: 0,
})

type GalaStancePromptProps = { authed: boolean; onAnswer: () => void; onSignIn: () => void }

/** Leads to the question of the day; also where the question itself could not be read. */
export function GalaStancePrompt({ authed, onAnswer, onSignIn }: GalaStancePromptProps) {
  const t = useGalaText()
  const { data } = useQuery({ ...todaysQuestionQuery(), enabled: authed })
  // `enabled` stops the request for a guest but does not take back data already read, hence the
  // second look at `authed`.
  const today = authed && data?.question ? data : undefined
  const state = today?.done ? "done" : "todo"
  return (
    <KitPanel
      title={t("gala.stance.title")}
      tag={today && t(`gala.stance.${state}Tag`)}
      sub={t("gala.stance.sub")}
    >
      {today && (
        <View style={styles.question}>
          <GalaCopy variant="kicker" tone="gold">
            {t("gala.stance.questionLabel")}
          </GalaCopy>
          <GalaCopy variant="heading" tone="deep">
            {today.question}
          </GalaCopy>
        </View>
      )}
      <GalaCopy variant="small">{t(authed ? `gala.stance.${state}Line` : "gala.stance.needLogin")}</GalaCopy>
      <Wrap>
        {authed ? (
          <GalaBtn
            tone={today?.done ? "ghost" : "solid"}
            label={t(today?.done ? "gala.stance.goAgain" : "gala.stance.go")}
            a11y={t("gala.stance.goA11y")}
            onPress={onAnswer}
          />
        ) : (
          <GalaBtn label={t("gala.capsule.signIn")} onPress={onSignIn} />
        )}
      </Wrap>
    </KitPanel>
  )
}

const styles = StyleSheet.create({
  question: { gap: 2, paddingLeft: 12, borderLeftWidth: 2, borderColor: GOLD },
})
