/*
 * Lists the chosen people as links to their profiles, each with at most two tags. It doesn't
 * choose or sort them: the order is the caller's. With nobody to list, `Nobody` looks at the
 * directory's own state to tell why.
 */
import { StyleSheet, View } from "react-native"
import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { DirectoryEmpty, DirectoryNotLoaded } from "../kit/DirectoryStates"
import { Label } from "../kit/Label"
import { MemberAvatar } from "../kit/MemberAvatar"

type RecipientListProps = {
  label: string
  people: readonly MemberCard[]
  /** What a profile is opened for. */
  context: string
}

/** Those to whom an idea or a bounty goes, or why there are none. */
export function RecipientList({ label, people, context }: RecipientListProps) {
  return (
    <View style={styles.list}>
      <Label>{label}</Label>
      {people.length === 0 && <Nobody />}
      {people.map((person) => (
        <Pressable
          key={person.id}
          role="link"
          onPress={() => openProfile(person.id, { q: context })}
          style={styles.row}
        >
          <MemberAvatar member={person} size={32} round />
          <Text variant="body" bold>
            {person.name}
          </Text>
          <Text variant="caption" tone="dim" style={styles.tags}>
            {person.tags.slice(0, 2).join(" · ")}
          </Text>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * An empty list alone doesn't say whether the directory has no members or was never read. With
 * data it is empty; without data the read is handed on, so that the member can try it again.
 */
function Nobody() {
  const read = useMembersQuery()
  return read.data ? <DirectoryEmpty /> : <DirectoryNotLoaded read={read} />
}

const styles = StyleSheet.create({
  list: { gap: 4 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  tags: { flex: 1, textAlign: "right" },
})
