/*
 * Closes the page with two centred notes: what can be done with a deed, and how many entries are
 * checked or communal, with the tallies taken from the catalogue's constants and not typed into
 * the sentence.
 */
import { StyleSheet, View } from "react-native"
import { DEEDS_COMMUNITY, DEEDS_COMMUNITY_SCENE_REFERENCED, DEEDS_VERIFIED } from "@/core/deeds/catalogue"
import { Text } from "@/ui/Text"

export function DeedsFooter() {
  return (
    <View style={styles.footer}>
      <Text variant="small" tone="soft" centered>
        想找人就生成广播草稿；想自己完成就留一笔回执。两条路都从同一件事出发，结果会同步到今日航迹与我的名片。
      </Text>
      <Text variant="meta" tone="dim" centered>
        {`${DEEDS_VERIFIED} 条来源已核对 · ${DEEDS_COMMUNITY} 条标为共创 · 其中 ${DEEDS_COMMUNITY_SCENE_REFERENCED} 条提供官方场景参考 · 时令、开放、预约与安全要求以当期官方信息为准`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ footer: { gap: 8, marginTop: 28, paddingHorizontal: 8 } })
