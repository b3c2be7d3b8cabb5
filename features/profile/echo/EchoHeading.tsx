/*
 * Builds the top of the echo list: a hero, a row that leads to the visitors, a row for new
 * resonance if there is some, and the title over the touches. Both rows share one component that
 * records the tap and then opens the page. It works without an echo, so it can stand while the
 * read is pending or has failed.
 */
import type { ReactNode } from "react"
import type { EchoSummary } from "@/core/queries/echo"
import { track } from "@/core/telemetry/track"
import { Icon, type IconName } from "@/ui/Icon"
import { type Href, openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { ListHero } from "@/ui/panels/ListHero"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { Text } from "@/ui/Text"
import { RoundBadge, RowLine, RowPanel } from "../lists/RowParts"

/** What stands above the touches, also while they are missing. */
export function EchoHeading({ echo, refreshButton }: { echo?: EchoSummary; refreshButton: ReactNode }) {
  // Without an echo this is 0, and the row invites a look instead of naming a number.
  const newVisitors = echo?.visitors.unseen ?? 0
  // A missing echo gives a resonance of 0 and hides the row. With 5 and a post, the value reads +5
  // and quotes the snippet; without a post the quote is dropped.
  const { unseen: resonance = 0, post } = echo?.echoes ?? {}
  return (
    <>
      <ListHero
        plate="回声 · ECHO"
        title="你不在的时候"
        line="这些都是真实指向你的信号 · 谁戳了你、谁看过你、你的话有多少人共鸣"
        refreshButton={refreshButton}
      />
      <SummaryRow
        icon="eye"
        label={newVisitors > 0 ? "有人看过你的画像" : "谁看过你的画像"}
        value={newVisitors > 0 ? `${newVisitors} 位新访客` : "去看谁来过"}
        event="echo_to_visitors"
        href="/visitors"
      />
      {resonance > 0 && (
        <SummaryRow
          icon="water"
          label="你的潮下帖有了新共鸣"
          value={`+${resonance} 共鸣${post ? ` ·「${post.snippet}…」` : ""}`}
          event="echo_to_undertow"
          href="/undertow"
        />
      )}
      {!!echo?.touches.items.length && <MaritimeSectionLabel title="谁轻触了你" />}
    </>
  )
}

type SummaryRowProps = { icon: IconName; label: string; value: string; event: string; href: Href }

/**
 * The event and href are passed as a pair and must match, or the tap is recorded under the wrong
 * page.
 */
function SummaryRow({ icon, label, value, event, href }: SummaryRowProps) {
  function open(): void {
    track(event, {})
    openPage(href)
  }
  return (
    <Pressable onPress={open}>
      <RowPanel>
        <RowLine badge={<RoundBadge look="dark" icon={icon} />} end={<Icon name="chevron-forward" />}>
          <Text variant="caption" tone="dim">
            {label}
          </Text>
          <Text variant="heading">{value}</Text>
        </RowLine>
      </RowPanel>
    </Pressable>
  )
}
