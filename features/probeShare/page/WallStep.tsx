/*
 * Closes the visit in one of two ways, decided by returnTo: undefined gives a member one button to
 * the chat, and an address gives a visitor the ways to sign in. Those buttons share signIn, which
 * passes on the wanted tab and the address to return to. Above them stands what the visitor
 * already had for free.
 */
import { Fragment } from "react"
import { StyleSheet, View } from "react-native"
import { type AuthTab, setPendingAuthTab } from "@/features/signin/authTab"
import { Button } from "@/ui/Button"
import { openChat, openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { BUTTONS, probeTextStyles } from "./look"
import { Cartouche, Fleuron, IconLine } from "./ornaments"

/**
 * The order here is the order on screen, and the tab is the key of its link, so no tab may be
 * listed twice.
 */
const WAYS_IN: { tab: AuthTab; label: string }[] = [
  { tab: "edu", label: "在校生 清北邮箱" },
  { tab: "roster", label: "新生 考生号" },
  { tab: "alumni", label: "校友 证件" },
]

type WallStepProps = {
  /**
   * Also false for a member who starts at the wall, since no card was made in that visit; the
   * card's line is then left out.
   */
  hasCard: boolean
  /** This page, for a visitor to come back to as a member; undefined for a member. */
  returnTo: string | undefined
}

/** The one thing that needs an account: reaching those on the same side. A member does so on the home. */
export function WallStep({ hasCard, returnTo }: WallStepProps) {
  return (
    <>
      <Text role="heading" style={probeTextStyles.headline}>
        想看看是哪些清北和你同岸、{"\n"}
        <Text style={probeTextStyles.red}>并和他们说上话？</Text>
      </Text>
      <View style={styles.ticks}>
        <IconLine icon="checkmark" text="题目 · 已免费看见" />
        <IconLine icon="checkmark" text="同岸揭晓 · 已免费揭开" />
        {hasCard && <IconLine icon="checkmark" text="你的立场卡 · 已免费生成" />}
      </View>
      {returnTo === undefined ? (
        <Button
          look={BUTTONS.main}
          label="去今日一问 · 连接同岸的清北人"
          onPress={() => openChat({ focus: "probe" })}
        />
      ) : (
        <WaysIn returnTo={returnTo} />
      )}
    </>
  )
}

function WaysIn({ returnTo }: { returnTo: string }) {
  // The tab goes two ways, as the pending tab and as a page parameter. The pending one is set
  // first, so it is in place before the sign-in page opens.
  function signIn(tab: AuthTab) {
    setPendingAuthTab(tab)
    openPage({ pathname: "/(auth)/sign-in", params: { tab, returnTo } })
  }

  // The main button takes the edu tab, the same as the first link under it, so a visitor who
  // passes over the links still arrives at a definite tab. A bar is drawn where place is above 0,
  // which gives two bars for three links, and it is hidden from screen readers.
  return (
    <>
      <Fleuron>
        <Text style={probeTextStyles.note}>唯一的门 —— 连接同岸的清北人</Text>
      </Fleuron>
      <Cartouche>
        <Button
          look={BUTTONS.main}
          icon="lock-closed"
          label="清北身份 · 进入连接"
          onPress={() => signIn("edu")}
        />
        <View style={styles.ways}>
          {WAYS_IN.map(({ tab, label }, place) => (
            <Fragment key={tab}>
              {place > 0 && (
                <Text aria-hidden style={[probeTextStyles.note, styles.bar]}>
                  ｜
                </Text>
              )}
              <Button
                role="link"
                look={BUTTONS.link}
                label={label}
                description={`以${label}身份进入`}
                onPress={() => signIn(tab)}
              />
            </Fragment>
          ))}
        </View>
      </Cartouche>
      <Text style={probeTextStyles.note}>只锁「连接」，从不锁内容。</Text>
    </>
  )
}

/**
 * The ticks share a left edge while their block as a whole is centred; the ways may wrap on a
 * narrow screen.
 */
const styles = StyleSheet.create({
  ticks: { alignSelf: "center", alignItems: "flex-start", gap: 8 },
  ways: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "center" },
  bar: { marginHorizontal: 8 },
})
