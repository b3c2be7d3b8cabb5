import { BODY_LENGTH, POLL_OPTIONS, type UndertowKind, type UndertowTopic } from "../record/vocabulary"

export type PostDraft = {
  kind: UndertowKind
  topic: UndertowTopic
  body: string
  anonymous: boolean
  /** Kept while another kind is chosen. */
  pollOptions: string[]
}

export type NewPost = Omit<PostDraft, "pollOptions"> & { pollOptions?: string[] }

export const blankDraft = (topic: UndertowTopic = "offer"): PostDraft => ({
  kind: "ask",
  topic,
  body: "",
  anonymous: true,
  pollOptions: ["", ""],
})

/** A post without words takes its choices along: the next one begins unsigned. */
export const unlessBlank = (draft: PostDraft): PostDraft | undefined =>
  draft.body || draft.pollOptions.some(Boolean) ? draft : undefined

/** What is sent for a draft; undefined while it lacks its text or a poll's options. */
export function postOf({ kind, topic, body, anonymous, pollOptions }: PostDraft): NewPost | undefined {
  const post = { kind, topic, body: body.trim(), anonymous }
  if (post.body.length < BODY_LENGTH.least) return undefined
  if (kind !== "poll") return post
  const filled = pollOptions.map((option) => option.trim()).filter(Boolean)
  return filled.length < POLL_OPTIONS.least ? undefined : { ...post, pollOptions: filled }
}
