/*
 * Draws a fixed notice that tells the member how confirmed records, place names and attribution
 * choices are used; it takes no props.
 */
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { EdgedCard } from "./EdgedCard"

export function RecordRulesPanel() {
  return (
    <EdgedCard accent={MARITIME.red}>
      <Text variant="kicker" tone="danger">
        记录规则 · YOUR CONTEXT
      </Text>
      <Text variant="small" tone="soft">
        你确认的内容才进入画像；点位只记录名称，不采集实时位置。心得与 tip 按你选择的署名档回流。
      </Text>
    </EdgedCard>
  )
}
