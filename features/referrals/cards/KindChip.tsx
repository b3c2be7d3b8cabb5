/*
 * Tags a post as an offer or an introduction; every kind other than broker, seek included, is
 * shown as an offer.
 */
import { filledTag, Tag } from "@/ui/Tag"
import { useOwnTexts } from "@/ui/texts/locale"
import { KIND_ACCENTS } from "../record/presentation"
import type { Referral } from "../record/referral"

const TEXTS = { offer: ["可内推", "Can refer"], broker: ["帮牵线", "Can introduce"] } as const

export function KindChip({ referral }: { referral: Referral }) {
  const t = useOwnTexts(TEXTS)
  const kind = referral.kind === "broker" ? "broker" : "offer"
  return <Tag square bold label={t[kind]} tone={filledTag(KIND_ACCENTS[kind])} />
}
