/*
 * Heads the wall with a count, a title and whatever the guest can do next. The phase chooses the
 * count's wording, and together with `canClaim` it chooses title and sub-heading. The lines below
 * depend on the guest: a sign-in button for those who aren't signed in, a pointer to the names for
 * those who can claim one, and a tally for ticket holders with at least one edge.
 */
import { StyleSheet, View } from "react-native"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { type GalaState, useGala, useGalaActions } from "../page/GalaContext"
import { useGalaText } from "../texts/galaText"

/** Which title and sub-heading the wall has. While the member's record is missing it invites nobody to claim a name. */
function wordingOf({ phase, canClaim }: GalaState) {
  // One wording for everybody, whether or not they can claim a name.
  if (phase === "before") return "Before"
  // Gives "LiveNoTicket", "LiveMine", "AfterNoTicket" or "AfterMine". `as const` keeps these as
  // literal types instead of a plain string, so the keys built from them stay exact; a new ending
  // needs both a title and a sub text.
  return `${phase === "live" ? "Live" : "After"}${canClaim ? "NoTicket" : "Mine"}` as const
}

export function WallHead() {
  const t = useGalaText()
  const gala = useGala()
  const { signIn } = useGalaActions()
  const { phase, authed, canClaim, hasTicket, me } = gala
  const { lit, total } = gala.wall
  const wording = wordingOf(gala)
  // Where it is used, false means "after": the count and the tally both deal with "before" on
  // their own. The pointer to the names splits differently, with "before" and "live" sharing one
  // text.
  const isLive = phase === "live"
  // An empty roster gives 0 instead of NaN. Otherwise it is rounded to whole percent: 45 of 180 is
  // 25, and 1 of 300 shows as 0.
  const pct = total > 0 ? Math.round((lit / total) * 100) : 0
  // Looked up ahead because the text may be empty; then the line is left out, and with it the gap
  // it would leave in the column.
  const doorHint = t("gala.wall.signInDoorHint")
  return (
    <View style={styles.head}>
      <GalaCopy variant="meta" tone="gold" bold>
        {phase === "before"
          ? t("gala.flow.before.communityStatus", { lit })
          : t(isLive ? "gala.wall.tonightCheckin" : "gala.wall.lastNight", { lit, total, pct })}
      </GalaCopy>
      <GalaCopy role="heading" aria-level={2} variant="title" tone="deep">
        {t(`gala.wall.title${wording}`)}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {t(`gala.wall.sub${wording}`)}
      </GalaCopy>
      {!authed && (
        <GalaBtn tone="solid" label={t("gala.wall.signIn")} onPress={() => signIn()} style={styles.signIn} />
      )}
      {!authed && !!doorHint && (
        <GalaCopy variant="caption" tone="dim">
          {doorHint}
        </GalaCopy>
      )}
      {canClaim && (
        <GalaCopy variant="small" tone="blue" bold>
          {t(phase === "after" ? "gala.wall.scrollAfter" : "gala.wall.scrollBefore")}
        </GalaCopy>
      )}
      {hasTicket && phase !== "before" && me.edges.length > 0 && (
        <View style={styles.tally}>
          <GalaCopy variant="small" tone="blue" bold>
            {t(isLive ? "gala.wall.myLivePetals" : "gala.wall.myLit", { n: me.edges.length })}
          </GalaCopy>
          <GalaCopy variant="caption" tone="dim">
            {t("gala.wall.undo")}
          </GalaCopy>
        </View>
      )}
    </View>
  )
}

/**
 * `alignSelf` keeps the sign-in button as wide as its label; a column would otherwise stretch it.
 * The tally wraps, so its hint drops below the number on a narrow screen.
 */
const styles = StyleSheet.create({
  head: { gap: 6, paddingHorizontal: 4 },
  signIn: { alignSelf: "flex-start", marginVertical: 4 },
  tally: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
})
