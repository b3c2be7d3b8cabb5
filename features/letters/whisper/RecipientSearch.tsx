/*
 * Lets the member pick whom to write to, by typing into a field above a list of people. The typed
 * text lives in the outer component and is handed down to the list, which filters the loaded
 * directory on the device; typing does not change the query. A press hands the whole member card
 * to the caller.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import { Field } from "@/ui/Field"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { RecipientLine } from "./RecipientLine"
import { canBeWhisperedTo, searchRecipients } from "./whisperRecipients"

type Choosing = { onChoose: (member: MemberCard) => void }

export function RecipientSearch({ onChoose }: Choosing) {
  // The empty start is a state of its own: searchRecipients then offers the first eight people
  // instead of none.
  const [search, setSearch] = useState("")
  return (
    <>
      <Field autoFocus placeholder="搜同学的名字 / 公司 / 方向" value={search} onChangeText={setSearch} />
      <Found search={search} onChoose={onChoose} />
    </>
  )
}

function Found({ search, onChoose }: Choosing & { search: string }) {
  const directory = useMembersQuery()
  if (directory.isPending) return <LoadingLine text="正在加载同学名录…" />
  // Pending and failed reads return before this point is passed, so the code below can count on
  // the data being there.
  if (directory.isError)
    return (
      <LoadFailedNotice compact label="同学名录读取失败 · 没法选收件人" onRetry={() => directory.refetch()} />
    )

  // Filtering comes before searching, so people who can't be written to use up none of the limited
  // places in the result. It also lets the notice below tell an empty directory from a search
  // without a match.
  const offered = directory.data.filter(canBeWhisperedTo)
  const found = searchRecipients(offered, search)
  if (found.length === 0)
    return <Notice text={offered.length === 0 ? "名录里还没有可以发的人" : "没找到 · 换个关键词"} />
  // The dividing line sits on top of each row but the first, where it would double the list's
  // border.
  return (
    <View style={styles.list}>
      {found.map((member, index) => (
        <Pressable key={member.id} onPress={() => onChoose(member)} style={index > 0 && styles.divided}>
          <RecipientLine member={member}>
            <Text aria-hidden variant="body" tone="brass">
              →
            </Text>
          </RecipientLine>
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { borderWidth: 1, borderRadius: 8, borderColor: MARITIME.line, backgroundColor: MARITIME.veil },
  divided: { borderTopWidth: 1, borderTopColor: MARITIME.hairline },
})
