const KIND_LABELS = new Map([
  ["deed_campus_entry", "搭手进校"],
  ["deed_meal", "带饭"],
  ["deed_coffee", "赴约咖啡"],
  ["deed_find", "帮着找人"],
  ["deed_custom", "接住喊话"],
  ["deed_idea", "回应想法"],
  ["deed_bounty", "解开悬赏"],
  ["deed_bottle", "回了漂流瓶"],
  ["deed_meetup", "见过面"],
])

/** What a shared-memory badge was earned for; a kind that the app doesn't know yet stands as it is. */
export const badgeKindLabel = (kind: string): string => KIND_LABELS.get(kind) ?? kind
