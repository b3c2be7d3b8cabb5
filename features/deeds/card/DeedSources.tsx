/*
 * Tells the reader how far a deed can be relied on. A verified deed gets a quiet source line with
 * a link if there is an address, and an unverified one gets a warning in the danger tone without a
 * link. References to real scenes follow in a separate block with its own disclaimer, whichever
 * form the source line took.
 */
import { StyleSheet, View } from "react-native"
import { COMMUNITY_SOURCE, type Deed } from "@/core/deeds/deed"
import { Button } from "@/ui/Button"
import { openOutside } from "@/ui/openOutside"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** What stands behind a deed: an official page, or only a member's proposal. */
export function DeedSources({ deed }: { deed: Deed }) {
  // The defaults step in only for undefined, not for null or an empty string. A deed that names no
  // source is shown with COMMUNITY_SOURCE.
  const { id, title, verified, source = COMMUNITY_SOURCE, sourceUrl, sceneReferences = [] } = deed
  return (
    <>
      {verified && source ? (
        <View style={styles.line}>
          <Text variant="caption" tone="dim">
            来源 · {source}
          </Text>
          {!!sourceUrl && (
            <PageLink
              testID={`deed-source-link-${id}`}
              label="来源页面"
              description={`打开 ${title} 的来源页面`}
              url={sourceUrl}
            />
          )}
        </View>
      ) : (
        <Text variant="caption" tone="danger">
          来源 · {source}（非校方事实）· 发起前请自行确认开放、许可与同行安全。
        </Text>
      )}
      {sceneReferences.length > 0 && (
        <View testID={`deed-scene-references-${id}`} style={styles.references}>
          <Text variant="caption" tone="dim">
            真实场景参考 · 只证明空间、服务或活动入口存在，不代表校方发起、许可或背书这项共创。
          </Text>
          <View style={styles.line}>
            {sceneReferences.map((reference) => (
              <PageLink
                key={reference.label}
                testID={`deed-scene-reference-${id}-${reference.label}`}
                label={reference.label}
                description={`打开场景参考：${reference.source}`}
                url={reference.sourceUrl}
              />
            ))}
          </View>
        </View>
      )}
    </>
  )
}

/**
 * The label is what is seen and the description tells which page opens. For scene references the
 * label is also part of the key and the test id, so it must be unique within a deed.
 */
type PageLinkProps = { label: string; description: string; url: string; testID: string }

/**
 * The remaining props, description and testID, are spread first, so the fixed role, look and size
 * would win over them. The arrow is added here: "来源页面" appears as "来源页面 →".
 */
function PageLink({ label, url, ...props }: PageLinkProps) {
  return (
    <Button
      {...props}
      role="link"
      look="link"
      size="small"
      label={`${label} →`}
      onPress={() => openOutside(url)}
    />
  )
}

/**
 * Only columns have a gap, so wrapped links add no extra space between their rows.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 14 },
  references: { paddingLeft: 10, borderLeftWidth: 2, borderLeftColor: MARITIME.brass },
})
