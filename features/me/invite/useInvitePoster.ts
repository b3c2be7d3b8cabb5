/*
 * Runs one export of the invite poster from the press to its end. A press stores the wanted
 * action, which gives `usePoster` something to draw. Once the actions are ready, an effect carries
 * out the stored one, and its completion clears the state again. Both buttons are disabled while
 * an action is stored, so exports do not overlap.
 */
import { useEffect, useEffectEvent, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { usePosterActions } from "@/features/posters/usePosterActions"
import { imageDelivery } from "@/platform/imageDelivery"
import { BRAND } from "@/shell/links/brand"
import { useToast } from "@/ui/ToastProvider"
import { useLocale } from "@/ui/texts/locale"
import { useMeText } from "../parts/useMeText"
import { type InvitePosterWords, invitePosterScene } from "./invitePosterScene"

const surface = "me-invite-qr"
/**
 * The keys define `Export` and must match the method names called on `actions`; the values are
 * what telemetry receives.
 */
const TRACKED_AS = { save: "save", copy: "copy-image" }

type Export = keyof typeof TRACKED_AS
type CopyImage = typeof imageDelivery.copy

/** The branded poster of the link. It exists only from a press until its export has ended: most visits need none. */
export function useInvitePoster(link: string) {
  const t = useMeText()
  const [language] = useLocale()
  const { show } = useToast()
  const [asked, setAsked] = useState<{ action: Export; begunCopy?: CopyImage }>()
  const [pictureToHold, setPictureToHold] = useState<string>()
  // Not a plain space, which SVG drops at the end of a run.
  const space = language === "en" ? "\u00a0" : ""
  const words: InvitePosterWords = {
    tagline: [t("qr_tagline_emerge") + space, t("qr_tagline_your") + space, t("qr_tagline_scarce")],
    cta: t("qr_brand_cta", { brand: BRAND }),
  }

  const poster = usePoster({
    name: "siltpath-invite-qr",
    downloadName: t("qr_filename").replace(/\.png$/, ""),
    draw: asked && (() => invitePosterScene(link, words)),
    // The phone is asked right after mounting the drawing.
    tries: 2,
    onRetry: () => track(events.posterAssetRetry, { surface, asset: "bundle" }),
  })
  const actions = usePosterActions(poster, {
    shareTitle: BRAND,
    begunCopy: asked?.begunCopy,
    onPictureToHold: setPictureToHold,
    toasts: (action) => ({
      saved: t("qr_toast_saved_native"),
      downloaded: t("qr_toast_downloaded"),
      refused: t("qr_toast_permission"),
      copied: t(imageDelivery.savesTo === "photos" ? "qr_toast_copied_native" : "qr_toast_copied_web"),
      copyFailed: t("qr_toast_long_press_save"),
      failed: t(action === "save" ? "qr_toast_save_failed" : "qr_toast_long_press_save"),
    }),
  })

  // As an effect event this sees the latest `actions` without being a dependency, so a new
  // `actions` object alone does not start the export again.
  const deliver = useEffectEvent((action: Export) => actions[action]().then(() => setAsked(undefined)))
  useEffect(() => {
    if (asked && actions.isReady) void deliver(asked.action)
  }, [asked, actions.isReady])

  function ask(action: Export) {
    track(events.posterExportAttempt, { surface, action: TRACKED_AS[action] })
    // `beginCopy` is called within the press and not in the later effect, because browsers can tie
    // clipboard access to a user's gesture. Where the platform has no such function, `begunCopy`
    // stays undefined.
    if (asked) show(t("qr_not_ready"))
    else setAsked({ action, begunCopy: action === "copy" ? imageDelivery.beginCopy?.() : undefined })
  }

  // After a failure the button is no longer busy but both stay disabled, as `asked` is still set.
  // A successful retry of the poster therefore goes on with the same export.
  const buttonFor = (action: Export) => ({
    onPress: () => ask(action),
    disabled: asked !== undefined,
    busy: asked?.action === action && poster.status !== "failed",
  })

  const closePicture = () => setPictureToHold(undefined)

  return { poster, saveButton: buttonFor("save"), copyButton: buttonFor("copy"), pictureToHold, closePicture }
}
