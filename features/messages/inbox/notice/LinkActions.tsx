/*
 * Shows the buttons under a notice that leads somewhere: one opens the destination, and another
 * adopts the answer behind it when the offer carries an adoption. Adopting posts to the service,
 * turns the award into a string of cups for the toast, and replaces the button with an "accepted"
 * mark. Both opening and a successful adoption report the notice as read.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { readRecord } from "@/core/json"
import { inboxQuery } from "@/core/queries/inbox"
import { allPoolItems } from "@/core/queries/poolItems"
import { askCaptain } from "@/shell/askCaptain"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { NoticeButton } from "./NoticeButton"
import type { Adoption, LinkOffer } from "./noticeOffer"

/**
 * Caps the cups in the toast only; the award itself is the service's.
 */
const MOST_CUPS = 3

const TEXTS = {
  open: {
    thread: ["进私聊 →", "Open DM →"],
    referral: ["看内推 →", "View referral →"],
    page: ["查看 →", "View →"],
  },
  adopt: {
    bounty: ["采纳 · 给 TA ☕️ →", "Accept · award ☕️ →"],
    idea: ["这条有用 · 记一笔 →", "Useful · record it →"],
    bottle: ["这封回信很好 · 记一笔 →", "Good reply · record it →"],
  },
  adopting: ["采纳中…", "Accepting…"],
  adopted: ["✓ 已采纳", "✓ ACCEPTED"],
  awarded: [
    (cups: string) => `已采纳 · ${cups} 记进 TA 的档案`,
    (cups: string) => `Accepted · ${cups} added to their record`,
  ],
  recorded: ["已记一笔 · 进了 TA 的档案", "Recorded in their profile"],
  failed: ["采纳失败 · 稍后再试", "Could not accept · try again shortly"],
} as const

/**
 * Zero or less doesn't pass, so such an award is told like none at all.
 */
const AwardSchema = v.object({ coffee: v.pipe(v.number(), v.gtValue(0)) })

/** Gives the cups of coffee that the answer has earned. */
async function postAdoption(adoption: Adoption): Promise<string> {
  // A bottle has its own path and needs only its id. The other kinds put their name and source id
  // into the path and send the actor's id as the body.
  const answer = await (adoption.of === "bottle"
    ? postAction("/api/bottle/adopt", { bottleId: adoption.bottleId })
    : postAction(apiPath`/api/${adoption.of}/${adoption.sourceId}/adopt`, { actorId: adoption.actorId }))
  // An answer without a valid award counts as 0, since the adoption itself has succeeded by now.
  const coffee = readRecord(AwardSchema, answer)?.coffee ?? 0
  // Rounds up, then caps: 1.5 gives two cups, 5 gives three, and 0 gives an empty string.
  return "☕".repeat(Math.min(MOST_CUPS, Math.ceil(coffee)))
}

/** Opens what the notice leads to; an answer behind it can be adopted first. */
export function LinkActions({ offer, onRead }: { offer: LinkOffer; onRead: () => void }) {
  const { destination, question, leadsTo, adoption } = offer
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Lets the mark replace the button without waiting for the refreshed inbox. It belongs to this
  // mounted component, and a new mount starts at false.
  const [isAdopted, setIsAdopted] = useState(false)
  const adopt = useWrite({
    send: postAdoption,
    onDone: onRead,
    onDoneHere: () => setIsAdopted(true),
    refreshes: [inboxQuery(), allPoolItems("bounty")],
    refreshesOnFailure: true,
    // The empty string from postAdoption is falsy and picks the text that mentions no cups.
    done: (cups) => ({ text: cups ? t.awarded(cups) : t.recorded, ms: 2_000 }),
    failed: (error) => backendMsg(error, t.failed, language),
  })
  // A notice with a question goes to askCaptain, with the question's seed and the question itself,
  // and its destination isn't opened. The notice is marked as read before either step.
  const open = () => {
    onRead()
    if (question) askCaptain(question.seed, question)
    else openPage(destination)
  }
  return (
    <>
      {isAdopted && (
        <View style={styles.adopted}>
          <Text variant="caption" tone="dim" bold>
            {t.adopted}
          </Text>
        </View>
      )}
      {adoption && !isAdopted && (
        <NoticeButton
          weight="primary"
          label={adopt.isRunning ? t.adopting : t.adopt[adoption.of]}
          disabled={adopt.isRunning}
          onPress={() => adopt.run(adoption)}
        />
      )}
      <NoticeButton
        weight={adoption || isAdopted ? "secondary" : "primary"}
        label={t.open[leadsTo]}
        onPress={open}
      />
    </>
  )
}

const styles = StyleSheet.create({
  adopted: {
    alignItems: "center",
    justifyContent: "center",
    minHeight: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.paperSoft,
  },
})
