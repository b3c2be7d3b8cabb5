import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"

/** For whoever joined by e-mail or photo: search leaves out the nameless, whatever tags they have. */
export function NameWanted() {
  return (
    <>
      <Text variant="heading">写上名字，你才会出现在别人的搜索里</Text>
      <Text variant="meta" tone="dim">
        船长搜人时，搜不到还没写名字的人。
      </Text>
      <Button look="outline" label="去写名字 →" onPress={() => openPage("/card-edit?section=basics")} />
    </>
  )
}
