/*
 * Shows the class poster in a frame that answers a long press, with the panel of actions beside it
 * on a wide screen and below it on a narrow one. The invitation becomes a model of shortened
 * texts, the `draw` callback turns that model into a scene, and the resulting poster feeds both
 * the preview and the actions. Frame and panel share one set of actions, and with it one busy
 * state.
 */
import { Platform, StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { PosterPreview } from "@/features/posters/PosterPreview"
import { usePoster } from "@/features/posters/usePoster"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import {
  buildFleetInvitePosterModel,
  fleetInviteDownloadName,
  fleetInviteLink,
  fleetInviteShareText,
} from "./fleetInvitation"
import { fleetInvitePosterScene } from "./fleetInvitePosterScene"
import { InviteSidePanel } from "./InviteSidePanel"
import type { FleetInvitation } from "./useFleetInvitation"
import { FLEET_INVITE_SURFACE, useInviteActions } from "./useInviteActions"

/**
 * `poster` closes the picture's label, after the school and the class line. `groundFailure` serves
 * for every state other than a failed QR code, so it is also what the preview holds before
 * anything has failed.
 */
const TEXTS = {
  frame: ["班级集合邀请海报，长按保存", "The class poster; press and hold to save it"],
  poster: ["班级集合邀请海报", "class invitation poster"],
  writing: ["正在写入班级信息与二维码…", "Writing in the class and the QR code…"],
  fetching: ["正在装载 Image2 船队底图…", "Loading the fleet's picture…"],
  reload: ["海报素材未出现？ · 重新装载", "No poster yet? · Reload"],
  groundFailure: {
    failed: ["Image2 底图装载失败", "The fleet's picture did not load"],
    retry: ["重新装载", "Reload"],
  },
  qrFailure: {
    failed: ["二维码装载失败", "The QR code did not load"],
    retry: ["二维码未出现？重新生成", "No QR code? Make it again"],
  },
} as const

/**
 * In the scene's proportions of 810 by 1080, a width of 510 goes with a height of 680, and 430
 * with about 573.
 */
const WIDE_POSTER = 510
const NARROW_POSTER = 430

/** The poster, with the ways to pass it on beside or below it. */
export function InviteStation({ invitation, isWide }: { invitation: FleetInvitation; isWide: boolean }) {
  const t = useOwnTexts(TEXTS)
  const { identity, code, cohort, inviter } = invitation
  // A missing cohort gives two fixed plates in place of three figures, and a missing inviter an
  // anonymous line, so class and code are enough for a poster.
  const model = buildFleetInvitePosterModel(identity, cohort, inviter)
  const poster = usePoster({
    name: "siltpath-fleet-invite",
    downloadName: fleetInviteDownloadName(identity.className),
    draw: (target) => fleetInvitePosterScene(model, fleetInviteLink(code), target),
    // Any failure other than that of the QR code is counted as "bundle".
    onRetry: (failure) =>
      track(events.posterAssetRetry, {
        surface: FLEET_INVITE_SURFACE,
        asset: failure === "qr" ? "qr" : "bundle",
      }),
  })
  // The shared text names school, programme and class without the poster's cuts.
  const actions = useInviteActions(poster, fleetInviteShareText(code, identity))
  const width = isWide ? WIDE_POSTER : NARROW_POSTER

  // `aria-busy` follows `canExport`, so it is set while the poster is not ready as well as during
  // an export. The long press is not held back by it: an export that answers "notReady" ends in a
  // toast.
  return (
    <View style={[styles.station, isWide && styles.wide]}>
      <Pressable
        role="group"
        aria-label={t.frame}
        aria-busy={!actions.canExport}
        // As one element it would hide the preview's retry from a phone's screen reader.
        accessible={poster.status === "ready"}
        // There the browser's own menu answers a long press, which a handler of ours would suppress.
        onLongPress={isTouchBrowser() ? undefined : () => actions.exportPoster("save")}
        style={[styles.frame, { width }]}
      >
        <PosterPreview
          poster={poster}
          width={width}
          label={`${model.school} ${model.classLine} ${t.poster}`}
          texts={{
            // Only a browser has to fetch the picture.
            loading: Platform.OS === "web" ? t.fetching : t.writing,
            reload: t.reload,
            ...(poster.failure === "qr" ? t.qrFailure : t.groundFailure),
          }}
          style={styles.poster}
        />
      </Pressable>
      <InviteSidePanel invitation={invitation} actions={actions} isWide={isWide} />
    </View>
  )
}

const styles = StyleSheet.create({
  station: { alignItems: "center", gap: 18 },
  wide: { flexDirection: "row", justifyContent: "center", gap: 32 },
  frame: { maxWidth: "100%", borderRadius: 6, backgroundColor: MARITIME.paperSoft, ...maritimeShadow(0.24) },
  poster: { borderRadius: 6 },
})
