/*
 * Shows the poster's preview and offers sharing, saving and copying as each becomes possible. The
 * hook holds the state and the actions, and the component only chooses what to show by them. While
 * the invite code is pending there are no buttons, because the link to pass on carries that code.
 * After that the link can be copied at once, while sharing and saving also wait until the poster's
 * actions are ready.
 */
import { StyleSheet } from "react-native"
import { CampaignCodeNote } from "@/features/posters/CampaignCodeNote"
import { PosterActionRow } from "@/features/posters/PosterActionRow"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { BoostedShout } from "./boostedShout"
import { BOOST_TEXTS } from "./boostTexts"
import { useShoutBoost } from "./useShoutBoost"

const PREVIEW_WIDTH = 190

/** The poster, and below it whatever can be done with it so far. */
export function ShoutBoost({ shout }: { shout: BoostedShout }) {
  const t = useOwnTexts(BOOST_TEXTS)
  const { invite, poster, actions, copyLink, uncopiedLink } = useShoutBoost(shout)
  // The poster's loading and the pending invite are separate states, so both notes can stand here
  // together. An action that isn't ready leaves `false` in the list of buttons. The link appears
  // as selectable text after a failed copy, so that it can still be taken by hand.
  return (
    <>
      <PosterPreview
        poster={poster}
        label={t.preview}
        texts={{ waiting: t.preparingLink, loading: t.generating }}
        width={PREVIEW_WIDTH}
        style={styles.preview}
      />
      {poster.status === "loading" && (
        <Note testID="shout-boost-poster-assets-pending" text={t.assetsPending} />
      )}
      {invite.kind === "pending" ? (
        <Note testID="shout-boost-invite-pending" text={t.invitePending} />
      ) : (
        <PosterActionRow
          actions={actions}
          buttons={[
            actions.isReady && {
              action: "share",
              look: "primary",
              label: t.share,
              description: t.shareDescription,
              testID: "shout-boost-share-poster-native",
            },
            actions.isReady && {
              action: "save",
              label: t.save,
              description: t.saveDescription,
              testID: "shout-boost-save-poster-native",
            },
            { label: t.copyLink, onPress: copyLink, testID: "shout-boost-copy" },
          ]}
        />
      )}
      {uncopiedLink && (
        <Text selectable variant="small" centered>
          {uncopiedLink}
        </Text>
      )}
      <CampaignCodeNote invite={invite} testID="shout-boost-invite-fallback" />
      <Note text={t.privacy} />
    </>
  )
}

/**
 * The testID is there for notes that come and go; the privacy line, which is always shown, has
 * none.
 */
function Note({ text, testID }: { text: string; testID?: string }) {
  return (
    <Text testID={testID} variant="caption" tone="dim" centered>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  preview: { borderRadius: 8, borderWidth: 1, borderColor: MARITIME.brass },
})
