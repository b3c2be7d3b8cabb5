/*
 * Renders the people in a game's report: a teammate as a pressable row that leads to a chat, a
 * profile or the inbox, and a participant as a plain row with a number. The report rules pick a
 * teammate's target, and the opening call and the icon follow from it. Both rows share one layout
 * for the face, the name and the status.
 */
import { StyleSheet, View } from "react-native"
import { firstCharacters } from "@/core/cutText"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { openPage, openProfile, openThread } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { expeditionReportMateEntry } from "../rules/report"
import { campusTone } from "../rules/vocabulary"
import type { ExpeditionReportMate } from "./expeditionReport"

type RowProps = { mate: ExpeditionReportMate }

/**
 * The first three keys are the targets that the report rules can give; `matched` and `hidden` are
 * for a mate who isn't revealed, with and without a match id.
 */
const WORDS = {
  dm: { action: "进私聊", status: "已互亮 · 点这开私聊" },
  profile: { action: "认识 TA", status: "已亮身份 · 点这认识 TA" },
  reveal: { action: "去揭面台", status: "已亮身份 · 去揭面台开私聊" },
  matched: { action: "去亮身份", status: "双盲候选 · 去处理这位队友的关系" },
  hidden: { action: "去亮身份", status: "双盲候选 · 去亮身份认识 TA" },
}

type Face = { sign: string; tone: string }

const MASK: Face = { sign: "●", tone: MARITIME.dim }

/**
 * The school "zu" takes the tone of the campus "zur", any other school that of "dod", and a
 * missing one the dim tone. A blank name leaves the sign "·".
 */
function faceOf({ name = "", school }: ExpeditionReportMate): Face {
  const tone = school ? campusTone(school === "zu" ? "zur" : "dod") : MARITIME.dim
  return { sign: firstCharacters(name.trim(), 1) || "·", tone }
}

/** A teammate, and the next step towards them. */
export function MateRow({ mate }: RowProps) {
  const { revealed, matchId } = mate
  const entry = expeditionReportMateEntry(mate)
  // `revealed` is asked first, so the target's own words show for a revealed mate only. An
  // unrevealed mate with a match id gets `matched`, whatever the target is.
  const { action, status } = WORDS[revealed ? entry.target : matchId ? "matched" : "hidden"]
  const name = mate.name?.trim() || "同学"

  // What is neither a chat nor a profile ends in the inbox's match tab. `matchId` joins the params
  // only when there is one, since spreading undefined adds no key.
  function onOpen() {
    track("expedition_report_mate_tap", { target: entry.target })
    if (entry.target === "dm") openThread({ id: entry.id, meetupId: null })
    else if (entry.target === "profile") openProfile(entry.id)
    else openPage({ pathname: "/(tabs)/inbox", params: { tab: "match", ...(matchId && { matchId }) } })
  }

  // The name of an unrevealed mate stays out of both the spoken label and the row: the label uses
  // a fixed wording, and the row shows `ref` under the mask.
  return (
    <Pressable aria-label={`${revealed ? name : "双盲队友"} · ${action}`} onPress={onOpen} style={styles.row}>
      <Person face={revealed ? faceOf(mate) : MASK} name={revealed ? name : mate.ref} status={status} />
      <Text variant="caption" tone="brass" bold>
        {action}
      </Text>
      <Icon name={entry.target === "dm" ? "chatbubble" : "chevron-forward"} />
    </Pressable>
  )
}

/** What a host learns of a player: a number, and no way to them. */
export function ParticipantRow({ mate }: RowProps) {
  // The mask and `ref` are used here even for a mate who is revealed or has a name, and the row is
  // a plain view, so it can't be pressed.
  return (
    <View style={styles.row}>
      <Person face={MASK} name={mate.ref} status="现场参与编号 · 身份保持隐藏" />
    </View>
  )
}

function Person({ face, name, status }: { face: Face; name: string; status: string }) {
  return (
    <>
      <View aria-hidden style={[styles.disc, { backgroundColor: face.tone }]}>
        <Text variant="heading" tone="onDark" allowFontScaling={false}>
          {face.sign}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="body" bold numberOfLines={1}>
          {name}
        </Text>
        <Text variant="caption" tone="dim">
          {status}
        </Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  disc: { width: 38, height: 38, alignItems: "center", justifyContent: "center", borderRadius: 19 },
  words: { flex: 1, marginHorizontal: 6 },
})
