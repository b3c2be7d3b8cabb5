import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import type { Read } from "@/ui/Loaded"
import { MeSection, MissingEntry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { InviteChainEntry } from "./InviteChainEntry"
import { InviteTools } from "./InviteTools"

export function InviteSection({ read }: { read: Read<InviteCodeRecord> }) {
  const t = useMeText()
  return (
    <MeSection title={t("section_invite")}>
      {read.data ? (
        <InviteTools invite={read.data} />
      ) : (
        <MissingEntry read={read} failed={t("invite_unavailable")} />
      )}
      <InviteChainEntry />
    </MeSection>
  )
}
