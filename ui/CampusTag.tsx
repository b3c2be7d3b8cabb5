import { outlinedTag, Tag } from "./Tag"

/** The campus that a shout is about, in its school's colour. */
export function CampusTag({ name, color }: { name: string; color: string }) {
  return <Tag square bold variant="meta" label={name} tone={outlinedTag(color)} />
}
