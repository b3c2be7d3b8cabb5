/*
 * Lists the brokers who can be approached now and lets the member join or leave them. One query
 * gives both: the service lists the member too while they are online, so the card takes their own
 * entry out and reads their state from whether it was there. Each other broker gets an entry that
 * leads to the profile and to a follow-up, and OwnSwitch closes the card once there is data. A
 * switch refreshes the query, and the new list then changes the card.
 */
import { useQuery } from "@tanstack/react-query"
import { Fragment } from "react"
import { StyleSheet } from "react-native"
import { useUserKind } from "@/core/queries/portraitPct"
import { useUser } from "@/core/session/InviteAuthProvider"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"
import { type Broker, brokersOnlineQuery, switchBroker } from "./brokersQuery"

const TEXTS = {
  label: ["✦ 摆渡者 · 此刻愿意被找", "✦ BROKERS · HAPPY TO BE ASKED NOW"],
  loadFailed: ["摆渡者名单没加载出来", "The brokers could not be loaded"],
  nobody: ['暂无摆渡者上线 · 你也可以挂"我能给"。', 'No broker is online · you can put up "I can give" too.'],
  nobodyForCurator: [
    '没有摆渡者上线 · 你最适合挂"我能给"——你认识的人多，上线的价值最大。',
    'No broker is online · you know the most people, so your "I can give" is worth the most.',
  ],
  goOnline: ["我来上线", "Go online"],
  goOnlineAsCurator: ["我来做摆渡者", "Be the broker"],
  online: ["已上线", "You are online"],
  alone: ["你已上线 · 此刻没有别的摆渡者", "You are online · no other broker is just now"],
  amongThem: ["你也在线 · 别人能在这里找到你", "You are online too · others find you here"],
  goOffline: ["我先下线", "Go offline"],
  offline: ["已下线", "You are offline"],
  failed: ["操作失败", "That did not work"],
  thinkFirst: ["联系前请先想清楚你要谈什么", "Know what you want to talk about before you write"],
  opener: ["⚡ 起开场白", "⚡ Draft an opener"],
} as const

/** Who is willing to be approached right now. */
export function BrokerOnlineCardImpl() {
  const t = useOwnTexts(TEXTS)
  const read = useQuery(brokersOnlineQuery())
  const { data } = read
  const ownId = useUser().user?.id
  // Its length against the whole list tells whether the member is online: three listed and two
  // others means yes. If the member is the sole entry, nobody is left here, which makes them
  // online and alone at once.
  const others = data?.list.filter(({ userId }) => userId !== ownId) ?? []
  return (
    <Card>
      <Label>{t.label}</Label>
      {!data && <CardNotLoaded read={read} failed={t.loadFailed} />}
      {data && others.length > 0 && (
        <Text variant="caption" tone="dim">
          {data.hint || t.thinkFirst}
        </Text>
      )}
      {others.map((broker) => (
        <BrokerEntry key={broker.userId} broker={broker} />
      ))}
      {data && (
        <OwnSwitch
          isOnline={others.length < data.list.length}
          isAlone={others.length === 0}
          hint={data.hint}
        />
      )}
    </Card>
  )
}

/**
 * The two flags give four cases. Online, the text says whether others are there too; offline and
 * alone, it explains the empty list and the button becomes primary; offline among others, the
 * button stands without a text.
 */
type OwnSwitchProps = {
  isOnline: boolean
  /** Nobody else is online. */
  isAlone: boolean
  /**
   * The card shows the same hint above the entries when there are others; here it serves for an
   * empty list.
   */
  hint: string
}

/** Puts the member among the brokers, and takes them out again. */
function OwnSwitch({ isOnline, isAlone, hint }: OwnSwitchProps) {
  const t = useOwnTexts(TEXTS)
  // False while the kind is still unknown, which gives the general wording.
  const isCurator = useUserKind() === "curator"
  // The state is not kept here: run gets the wanted value, and the button turns round when the
  // list has been read again. That also happens after a failure, because a request that failed on
  // this side may still have taken effect on the service.
  const change = useCardWrite("switch", {
    send: switchBroker,
    refreshes: [brokersOnlineQuery()],
    refreshesOnFailure: true,
    // The service's words come first; without them the value that was sent, not the list, decides
    // between the two texts.
    done: (words, available) => words ?? (available ? t.online : t.offline),
    failed: () => t.failed,
  })
  // A curator gets a text of their own even when the service sends a hint. For the others an empty
  // hint falls through to the card's text, which is why this is || and not ??.
  const nobody = isCurator ? t.nobodyForCurator : hint || t.nobody
  // Below other brokers the switch is wrapped like one more entry; with none above it, the
  // Fragment adds nothing.
  const Part = isAlone ? Fragment : Ruled
  return (
    <Part>
      {isOnline ? (
        <Text variant="body">{isAlone ? t.alone : t.amongThem}</Text>
      ) : (
        isAlone && <Text variant="body">{nobody}</Text>
      )}
      <Btn
        primary={isAlone && !isOnline}
        label={isOnline ? t.goOffline : isCurator ? t.goOnlineAsCurator : t.goOnline}
        onPress={() => change.run(!isOnline)}
      />
    </Part>
  )
}

/**
 * The follow-up button lies outside the Pressable, so pressing it doesn't open the profile. An
 * empty school or role maps to itself and vanishes in the join: "" and "产品" give " · 产品", with no
 * stray dot.
 */
function BrokerEntry({ broker: { userId, name, school, role, bio } }: { broker: Broker }) {
  const t = useOwnTexts(TEXTS)
  // Names the broker because the opener card looks for a name in the directory. The question is
  // passed for the "mover" kind alone.
  const seed = `帮我给 ${name} 写一句 30 字以内开场白，我想通过摆渡者渠道联系 TA，第一句带上我的诉求`
  return (
    <Ruled>
      <Pressable onPress={() => openProfile(userId)} style={styles.words}>
        <Text variant="caption" tone="dim">
          <Text variant="body" bold>
            {name}
          </Text>
          {[school, role].map((fact) => fact && ` · ${fact}`).join("")}
        </Text>
        {bio !== "" && (
          <Text variant="small" tone="soft">
            {bio}
          </Text>
        )}
      </Pressable>
      <FollowUpButton personId={userId} byKind={{ mover: { label: t.opener, seed, card: "opener" } }} />
    </Ruled>
  )
}

const styles = StyleSheet.create({
  words: { justifyContent: "center", gap: 2 },
})
