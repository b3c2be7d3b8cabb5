/*
 * Reveals the viewer's role on a card that fades in and grows to full size when it mounts. One
 * animated value drives both opacity and scale, so the two stay in step.
 */
import { useEffect, useState } from "react"
import { Animated, Platform, StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useReducedMotion } from "@/ui/useReducedMotion"
import type { ExpeditionParticipation } from "../records/detail"

/**
 * Opacity and transform are both properties the native driver can animate; on the web, which has
 * no such driver, the animation runs in JavaScript.
 */
const SPRING = { toValue: 1, friction: 6, tension: 80, delay: 120, useNativeDriver: Platform.OS !== "web" }

type RoleCardProps = { me: ExpeditionParticipation; tone: string; teamLabel: string }

export function RoleCard({ me, tone, teamLabel }: RoleCardProps) {
  const isStill = useReducedMotion()
  // Created once in lazy state, so a new render does not restart the entrance. With reduced motion
  // it begins at 1, which is also the spring's target, so nothing visibly moves.
  const [shown] = useState(() => new Animated.Value(isStill ? 1 : 0))
  useEffect(() => {
    const entrance = Animated.spring(shown, SPRING)
    entrance.start()
    // Stops a spring still running when the card unmounts.
    return () => entrance.stop()
  }, [shown])

  // Halfway, at 0.5, the scale is 0.94.
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [0.88, 1] })
  // The given label wins over the number. Testing for undefined rather than falsiness keeps a team
  // number of 0.
  const team = teamLabel || (me.teamNo === undefined ? "" : `第 ${me.teamNo} 队`)
  return (
    <Animated.View style={{ opacity: shown, transform: [{ scale }] }}>
      <PaperPanel style={{ borderColor: tone }} contentStyle={styles.content}>
        <Text variant="kicker" style={{ color: tone }}>
          ◆ 你的角色揭晓 ◆
        </Text>
        <View style={[styles.square, { borderColor: tone, backgroundColor: withAlpha(tone, 0.08) }]}>
          <Icon name="person" size={28} color={tone} />
        </View>
        <Text variant="display" centered>
          {me.roleLabel}
        </Text>
        {!!team && (
          <Text variant="small" tone="dim">
            {team}
          </Text>
        )}
      </PaperPanel>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 8, padding: 20 },
  square: {
    width: 54,
    height: 54,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 12,
  },
})
