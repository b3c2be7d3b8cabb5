/*
 * A button that starts a conversation with the publisher of a referral; while `reach` runs, it is
 * busy and its label says so.
 */
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Referral } from "../record/referral"
import { useReach } from "../writes/useReach"

const TEXTS = {
  offer: ["私信发布者 · 问内推", "Message the publisher about the referral"],
  broker: ["私信发布者 · 问这个机会", "Message the publisher about this opening"],
  opening: ["正在打开私信…", "Opening the conversation…"],
} as const

export function ReachButton({ referral }: { referral: Referral }) {
  const t = useOwnTexts(TEXTS)
  const reach = useReach()
  // Whatever isn't "broker" gets the wording of an offer, a missing kind too.
  const label = referral.kind === "broker" ? t.broker : t.offer
  return (
    <Button
      size="large"
      icon="chatbubble"
      label={reach.isRunning ? t.opening : label}
      busy={reach.isRunning}
      onPress={() => reach.run({ referral })}
    />
  )
}
