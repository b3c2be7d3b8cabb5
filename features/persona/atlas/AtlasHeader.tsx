/*
 * Draws the atlas's title bar: emblem and action pass straight through to the shared header bar,
 * and the line below the title takes its number of reports from the test list.
 */
import type { ReactNode } from "react"
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { BrandWordmark } from "@/ui/BrandWordmark"
import { HEADER_LOOKS } from "@/ui/headers/headerLooks"
import { Text } from "@/ui/Text"
import { HeaderBar } from "../parts/HeaderBar"
import { TOTAL_TESTS } from "../personaTests"

export function AtlasHeader(props: { emblem?: ReactNode; action?: ReactNode }) {
  return (
    <HeaderBar {...props}>
      <Text role="heading" style={HEADER_LOOKS.title}>
        清北人格测评航图
      </Text>
      <BrandWordmark variant="caption" suffix={` · ${BRAND_TAGLINE} · ${TOTAL_TESTS} 套人格报告`} />
    </HeaderBar>
  )
}
