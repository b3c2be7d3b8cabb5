/*
 * Warns that the profile on show isn't the member's own and offers two ways on: reading it again,
 * or signing out to log in anew.
 */
import { Button } from "@/ui/Button"
import { ChipRow } from "@/ui/ChipRow"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useMeText } from "../parts/useMeText"
import type { Leave } from "./useLeave"

/** The service sent a sample in place of the member's profile. */
export function FallbackNotice({ onRetry, leave }: { onRetry: () => void; leave: Leave }) {
  const t = useMeText()
  // Spreading `leave` also disables the second button while the sign-out runs; the retry stays
  // open.
  return (
    <Notice tone="warning" text={t("fallback_title")}>
      <Text variant="small" tone="soft">
        {t("fallback_body")}
      </Text>
      <ChipRow>
        <Button size="small" label={t("btn_retry")} description={t("a11y_retry_profile")} onPress={onRetry} />
        <Button
          size="small"
          look="outline"
          label={t("btn_relogin")}
          description={t("a11y_sign_out")}
          {...leave}
        />
      </ChipRow>
    </Notice>
  )
}
