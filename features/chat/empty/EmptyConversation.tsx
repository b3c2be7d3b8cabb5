/*
 * Lays out the chat's home as one scrolling page: the given header, the lazily loaded `Hero`, and
 * a single line from the captain. A section named by `focus` is scrolled to when it is set and
 * again whenever the content changes its height. The first touch, wheel turn or key press calls
 * `end`, after which the page no longer moves by itself.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from "react"
import { StyleSheet, View } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import type { HomeSection } from "@/features/home/Hero"
import type { AskText } from "@/shell/handOffs"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { useScrollToSection } from "@/ui/useScrollToSection"
import { emptyLineKeys } from "./suggestions"
import type { HomeFocus } from "./useHomeFocus"

const Hero = loadOnDemand(async () => (await import("@/features/home/Hero")).Hero, {
  placeholder: <View style={{ flex: 1 }} />,
})

export const preloadHome = Hero.preload

type EmptyConversationProps = {
  header: ReactNode
  portrait: PortraitPct | undefined
  focus: HomeFocus
  onAsk: AskText
}

/** The home, and below it the captain's first words: one line drawn for each stay, from the set that fits the member. */
export function EmptyConversation({ header, portrait, focus, onAsk }: EmptyConversationProps) {
  const t = useText()
  const { scrollRef, sectionRef, scrollToSection } = useScrollToSection<HomeSection>()
  // Keeps the random fraction instead of an index, since the list can change once the portrait
  // arrives. A draw of 0.5 takes index 2 of five lines and index 1 of three. React calls
  // `Math.random` once, on mounting, so rendering again doesn't change the line.
  const [draw] = useState(Math.random)
  const keys = emptyLineKeys(portrait)
  const key = keys[Math.floor(draw * keys.length)]

  // Sections and cards arrive late and push the one asked for down: the home follows it until the member takes over.
  const { section, end } = focus
  const follow = () => section && scrollToSection(section)
  const takeOver = section && { onTouchStart: end, onPointerDown: end, onWheel: end, onKeyDown: end }
  // Lets the effect below call the latest `follow` without depending on it, as `follow` is a new
  // function on each render.
  const onFocusAsked = useEffectEvent(follow)
  useEffect(() => {
    if (section) onFocusAsked()
  }, [section])

  return (
    <PageScroll
      ref={scrollRef}
      testID="chat-home"
      onContentSizeChange={follow}
      {...takeOver}
      contentContainerStyle={styles.content}
    >
      {header}
      <Hero onAsk={onAsk} sectionRef={sectionRef} onScrollTo={scrollToSection} askedSection={section} />
      {key && (
        <Text variant="heading" tone="brass" centered style={styles.line}>
          {t(key)}
        </Text>
      )}
    </PageScroll>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 18, paddingBottom: 28 },
  line: { paddingHorizontal: 16, lineHeight: 28, fontWeight: "400" },
})
