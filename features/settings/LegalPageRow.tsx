/*
 * Opens one of the service's legal pages in the browser and records the press first.
 */
import { Linking } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { events, track } from "@/core/telemetry/track"
import { useText } from "@/ui/texts/locale"
import { ActionRow } from "./Section"

/** Pages of the service, each under its own name. */
export const LEGAL_PAGES = ["privacy", "terms", "support"] as const

/**
 * `kind` is both path and text key: "privacy" opens /privacy/ and needs the texts
 * settings.legal.privacy and settings.legal.privacy_hint.
 */
export function LegalPageRow({ kind }: { kind: (typeof LEGAL_PAGES)[number] }) {
  const t = useText()
  const open = () => {
    track(events.legalLinkOpen, { kind })
    Linking.openURL(`${webOrigin()}/${kind}/`).catch(() => {})
  }
  return (
    <ActionRow
      role="link"
      title={t(`settings.legal.${kind}`)}
      hint={t(`settings.legal.${kind}_hint`)}
      onPress={open}
    />
  )
}
