/*
 * Draws the loaded records as a poster and puts the preview, the highlight controls and the export
 * buttons around it. The one poster feeds both the preview and the actions, so a long press and
 * the save button deliver the same picture. The highlight controls take no props, as what they
 * change comes back through `records`.
 */
import { StyleSheet } from "react-native"
import { PosterActionRow } from "@/features/posters/PosterActionRow"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardPreview } from "./CardPreview"
import { HighlightControls } from "./HighlightControls"
import { SHARE_CARD_TEXTS } from "./texts"
import { useCardPoster } from "./useCardPoster"
import type { OwnCardRecords } from "./useCardRecords"
import { useNamecardActions } from "./useNamecardActions"

/** The card with all that can be done with it. */
export function OwnCard({ records }: { records: OwnCardRecords }) {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  // `giveUpAvatar` is undefined when no picture is shown, which also hides its button in the
  // preview.
  const { poster, giveUpAvatar } = useCardPoster(records)
  const actions = useNamecardActions(poster, records.invite)
  return (
    <>
      <CardPreview poster={poster} onLongPress={actions.saveByLongPress} onGiveUpAvatar={giveUpAvatar} />
      <HighlightControls />
      <PosterActionRow
        actions={actions}
        style={styles.narrow}
        buttons={[
          { ...t.save, action: "save", look: "primary" },
          { ...t.copy, action: "copy" },
          { ...t.copyLink, onPress: actions.copyLink },
          { ...t.share, action: "share" },
        ]}
      />
      <Text variant="caption" tone="dim" centered style={styles.narrow}>
        {t.note}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({ narrow: { maxWidth: 300, alignSelf: "center" } })
