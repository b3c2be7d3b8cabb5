import type { MemberCard } from "@/core/queries/members"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"

type MemberAvatarProps = { member: MemberCard; size?: number; round?: boolean }

/** A member's picture in a card, or their initial on their school's colour. */
export function MemberAvatar({ member, size = 40, round }: MemberAvatarProps) {
  const avatar = resolveAvatar(member.avatarUrl, member.name, member.school, member.grade)
  return <Avatar avatar={avatar} size={size} radius={round ? size / 2 : undefined} />
}
