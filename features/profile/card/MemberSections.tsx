/*
 * Lays out another member's profile from top to bottom: the reason for recommending them in a box
 * of its own, then one sheet with background, persona cards, tags, shared memories, notes and help
 * given. It holds no state and fetches nothing; what appears depends on the profile alone.
 */
import { StyleSheet, View } from "react-native"
import { fmtYM } from "@/core/localTime"
import type { ProfileView } from "@/core/queries/ownProfile"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { PersonaStrip } from "./PersonaStrip"
import { ProfileSection, SectionPanel, Tags } from "./ProfileSection"
import { SharedBadges } from "./SharedBadges"

/** What there is to know of another member; but for the bio, a section without content is left out. */
export function MemberSections({ profile }: { profile: ProfileView }) {
  // The conditions below are turned into booleans on purpose: in React Native, an empty string or
  // a 0 left over from && would be rendered outside a Text and throw. The coffee tag stands inside
  // the helped section, so it needs a total above 0 as well: a total of 3 with 0 coffees shows the
  // phrases alone.
  const { bio, litDims, dimKeys, tags, myMemo, helped, sharedBadges, latestMemo } = profile
  // An empty recommendReason falls through to reason, which ?? would not do. If both are empty,
  // the whole quote section goes.
  const reason = profile.recommendReason || profile.reason
  // A profile without shared data counts as having no memories, so the length test below needs no
  // further check.
  const memories = profile.shared?.memories ?? []
  return (
    <>
      {!!reason && (
        <ProfileSection label="✦ AI 推荐理由" boxed>
          <View style={styles.quote}>
            <Text aria-hidden allowFontScaling={false} style={styles.quoteMark}>
              “
            </Text>
            <Text variant="reading" style={styles.reason}>
              {reason}
            </Text>
          </View>
        </ProfileSection>
      )}
      <SectionPanel>
        <ProfileSection label="● 背景">
          <Text variant="reading" tone={bio ? "ink" : "dim"}>
            {bio || "—"}
          </Text>
        </ProfileSection>
        {litDims.length > 0 && <PersonaStrip litDims={litDims} dimKeys={dimKeys} />}
        {tags.length > 0 && (
          <ProfileSection label="● 标签">
            <Tags words={tags} />
          </ProfileSection>
        )}
        {memories.length > 0 && (
          <ProfileSection label="✦ 我们共同">
            <Tags words={memories} />
          </ProfileSection>
        )}
        {!!myMemo && (
          <ProfileSection label="我上次记过" boxed>
            <Text variant="body">{myMemo}</Text>
          </ProfileSection>
        )}
        {helped.total > 0 && (
          <ProfileSection label="🤝 帮过别人 · HELPED">
            <Tags words={helped.byKind.map(({ phrase }) => phrase)}>
              {helped.coffee > 0 && (
                <Tag
                  label={`收到过 ${helped.coffee} ☕`}
                  description={`收到过 ${helped.coffee} 杯咖啡的悬赏答谢`}
                />
              )}
            </Tags>
          </ProfileSection>
        )}
        {sharedBadges.length > 0 && <SharedBadges badges={sharedBadges} />}
        {latestMemo && (
          <ProfileSection label="🔖 我上次记过 · PRIVATE" boxed>
            <Text variant="meta" tone="brass">
              {fmtYM(latestMemo.createdAt)} · 只有你能看
            </Text>
            <Text variant="body" numberOfLines={4}>
              {latestMemo.text}
            </Text>
          </ProfileSection>
        )}
      </SectionPanel>
    </>
  )
}

/**
 * The quote mark has a fixed size and is hidden from screen readers, being mere ornament. The
 * reason takes the width that the mark leaves, so long text wraps beside it.
 */
const styles = StyleSheet.create({
  quote: { flexDirection: "row", gap: 8 },
  quoteMark: {
    color: MARITIME.brass,
    fontFamily: FONT.serif,
    fontSize: 34,
    lineHeight: 36,
    fontWeight: "900",
  },
  reason: { flex: 1, fontStyle: "italic" },
})
