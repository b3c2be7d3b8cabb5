/*
 * Draws one notice: head, body, buttons, and below the panel the report controls. offerOf decides
 * the form, and the form picks the intro, person or link buttons; a bare notice gets a
 * mark-as-read link instead, which goes once it is read. Each of these receives the same markRead,
 * so reading is reported to the parent in one way whichever control is pressed. The language
 * decides between the service's own title and one derived from the kind.
 */
import { memo, useEffect } from "react"
import { StyleSheet, View } from "react-native"
import { inboxQuery } from "@/core/queries/inbox"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { holdsChinese } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { StripedPanel } from "../../lists/StripedPanel"
import type { NoticeProps } from "../noticeProps"
import { IntroActions } from "./IntroActions"
import { LinkActions } from "./LinkActions"
import { NoticeHead } from "./NoticeHead"
import { NoticePersonActions } from "./NoticePersonActions"
import { englishTitleOf } from "./noticeKinds"
import { offerOf, reportTargetsOf, toldBody } from "./noticeOffer"

const UNTRANSLATED_BODY = "You have a new update. Open it for details."

const TEXTS = {
  markRead: ["确认已读", "Mark as read"],
  markReadLabel: [(title: string) => `确认已读：${title}`, (title: string) => `Mark as read: ${title}`],
  markReadHint: ["清除这条通知的未读标记", "Clear the unread state for this notification"],
} as const

/** A notice from the service; only its buttons act. Memoized, so that marking one as read redraws that one alone. */
export const NoticeRow = memo(function NoticeRow(props: NoticeProps) {
  const { item, userKind, onDrawn, onReadOne } = props
  const { id, read } = item
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // onDrawn returns its own cleanup, which the effect passes to React, so the notice stops
  // counting as visible on unmount or when the id changes. The parent must keep onDrawn stable: a
  // new function on each render would end and restart this, and would defeat the memo as well.
  useEffect(() => onDrawn(id), [onDrawn, id])

  // Outside Chinese the title comes from the kind alone, so two notices of one kind share it.
  const title = language === "zh" ? item.title : englishTitleOf(item.kind)
  const offer = offerOf(item, userKind, language)
  // A member's letter, which nobody can pass on unread, and not a text of the service.
  const isLetter = offer.form === "intro"
  // The letter check shields a member's words from being replaced. For a reader of English, "See 你
  // there" from the service becomes the fixed sentence, while the same text in an intro goes
  // through toldBody. A letter is also shown at full length, where other bodies stop at five
  // lines.
  const body =
    language !== "zh" && !isLetter && holdsChinese(item.body) ? UNTRANSLATED_BODY : toldBody(item, language)
  // The buttons of a read notice still work, so the check keeps a later press from reporting it a
  // second time.
  const markRead = () => {
    if (!read) onReadOne(id)
  }
  return (
    <View testID={`inbox-notice-${item.kind}`}>
      <StripedPanel color={MARITIME.brass} unread={!read}>
        <View style={styles.content}>
          <NoticeHead item={item} title={title} offer={offer} />
          {/* Only the service's own title tells whom the letter is for. */}
          {isLetter && title !== item.title && (
            <Text variant="body" bold>
              {item.title}
            </Text>
          )}
          {!!body && (
            <Text variant="body" tone="soft" numberOfLines={isLetter ? undefined : 5} style={styles.body}>
              {body}
            </Text>
          )}
          {offer.form !== "bare" && (
            <View style={styles.actions}>
              {offer.form === "intro" && <IntroActions offer={offer} onRead={markRead} />}
              {offer.form === "person" && <NoticePersonActions offer={offer} onRead={markRead} />}
              {offer.form === "link" && <LinkActions offer={offer} onRead={markRead} />}
            </View>
          )}
        </View>
      </StripedPanel>
      {reportTargetsOf(item, offer).map(({ targetType, targetId }) => (
        <UgcContentActions
          key={targetType}
          targetType={targetType}
          targetId={targetId}
          testIDPrefix={`inbox-${targetType}-${targetId}`}
          refreshes={[inboxQuery()]}
          shownAs={["inbox", id]}
          style={styles.below}
        />
      ))}
      {offer.form === "bare" && !read && (
        <TextLink
          label={t.markRead}
          variant="caption"
          bold
          description={t.markReadLabel(title)}
          accessibilityHint={t.markReadHint}
          onPress={markRead}
          style={[styles.below, styles.markRead]}
        />
      )}
    </View>
  )
})

/**
 * The negative margin of below pulls what follows up by 10, which offsets part of the height that
 * markRead takes for its touch area of 44.
 */
const styles = StyleSheet.create({
  content: { gap: 8, padding: 14, paddingLeft: 18 },
  body: { maxWidth: 760 },
  actions: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
  below: { alignSelf: "flex-end", marginBottom: -10 },
  markRead: { justifyContent: "center", minHeight: 44, paddingHorizontal: 10 },
})
