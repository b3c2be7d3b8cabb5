/*
 * Shows the invite tools once a code has been read and an entry for the missing code otherwise,
 * with the invite chain below either, which reads its own data.
 */
import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import type { Read } from "@/ui/Loaded"
import { MeSection, MissingEntry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { InviteChainEntry } from "./InviteChainEntry"
import { InviteTools } from "./InviteTools"

export function InviteSection({ read }: { read: Read<InviteCodeRecord> }) {
  const t = useMeText()
  // A member may be without a code of their own.
  const missing = { ...read, isError: read.isError || read.data !== undefined }
  // Data without a code is passed on as an error, so `MissingEntry` gets a settled failure. An
  // empty code counts as none too.
  return (
    <MeSection title={t("section_invite")}>
      {read.data?.code ? (
        <InviteTools invite={read.data} />
      ) : (
        <MissingEntry read={missing} failed={t("invite_unavailable")} />
      )}
      <InviteChainEntry />
    </MeSection>
  )
}
