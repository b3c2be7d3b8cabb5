/*
 * Tells the member that a cohort query failed, announced as an alert and worded so it is not
 * mistaken for an empty list, with a button that calls onRetry.
 */
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"

export function CohortQueryError({ title, onRetry }: { title: string; onRetry: () => void }) {
  return (
    <EmptyState
      role="alert"
      picture={<Icon name="cloud-offline" size={32} color={MARITIME.danger} />}
      title={title}
      note="这不是空名单 · 检查网络后再试"
    >
      <Button label="重新加载 →" description="重新加载同学名单" onPress={onRetry} />
    </EmptyState>
  )
}
