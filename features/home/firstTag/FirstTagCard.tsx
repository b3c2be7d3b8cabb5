/*
 * Decides whether a member sees the card at all, and takes it from the offer of tags to what the
 * pick has brought. The picked tag is held in local state while one write sends it. The tag choice
 * reports a tap, and the payoff reads the same write, can run it again and ends the card. The
 * write also renews the member's own profile, so the conditions for showing the card can change
 * while it is open.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { meQuery } from "@/core/queries/me"
import { ownProfileQuery, type ProfileView } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { events, track } from "@/core/telemetry/track"
import { haptics } from "@/platform/haptics"
import { openPage } from "@/ui/navigation"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { hasUsableName, isFoundBySearch, isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { useWrite } from "@/ui/useWrite"
import { addTag, TAG_EDITOR } from "./firstTag"
import { NameWanted } from "./NameWanted"
import { Payoff } from "./Payoff"
import { TagChoice } from "./TagChoice"

/**
 * Asks a member whom search can't find for their name, or offers a first tag. What a pick has brought stays until it is
 * dismissed.
 */
export function FirstTagCard({ profile }: { profile: ProfileView }) {
  const [picked, setPicked] = useState<string>()
  const [isDone, setIsDone] = useState(false)
  const save = useWrite({
    send: (tag: string, { identity }) => addTag(tag, identity),
    refreshes: [ownProfileQuery(), meQuery(), portraitPctQuery()],
    // The payoff says whether the member is found now.
    waitsForRefresh: true,
    failed: () => "网络没通，再试一次就行。",
    showsFailure: "inline",
    // "there" and "full" have changed nothing on the card, so only "added" counts as a new tag.
    onDone(outcome, tag) {
      if (outcome === "added") track(events.tagAdd, { source: "first_tag_card", tag })
    },
    // A full card has taken no tag. Dropping the pick brings the offer back in place of a payoff
    // for a tag that was never saved, while the tag editor opens.
    onDoneHere: (outcome) => outcome === "full" && setPicked(undefined),
    opensPage: (outcome) => outcome === "full" && openPage(TAG_EDITOR),
  })

  // The test for a pick keeps the payoff up: a saved tag can make the refreshed profile
  // discoverable, and without that test the card would vanish just as it succeeds.
  if (isDone || (picked === undefined && isSelfDiscoverable(profile))) return null

  function pick(tag: string): void {
    haptics.selectionTick()
    // Of two taps in one frame only the first is saved.
    setPicked((first) => first ?? tag)
    save.run(tag)
  }

  const offer = hasUsableName(profile.name) ? (
    <TagChoice ownTags={profile.tags} onPick={pick} />
  ) : (
    <NameWanted />
  )
  return (
    <PaperPanel textureOpacity={0.1}>
      <View testID="first-tag-card" style={styles.content}>
        {picked === undefined ? (
          offer
        ) : (
          <Payoff
            tag={picked}
            save={save}
            isFound={isFoundBySearch(profile)}
            onDone={() => setIsDone(true)}
          />
        )}
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({ content: { gap: 10, padding: 16 } })
