/*
 * Shows one post with its answers, or explains why it can't. A post that is gone gets a way back
 * to the wall, while other failures go to `NotLoaded`, because the post may still exist.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"
import { StyleSheet } from "react-native"
import { ApiError } from "@/core/api/errors"
import { echoDigestQuery } from "@/core/queries/echo"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { EmptyState } from "@/ui/EmptyState"
import { NotLoaded } from "@/ui/Loaded"
import { goBack } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { refreshAll } from "@/ui/useWrite"
import { PostWithAnswers } from "./post/PostWithAnswers"
import { postQuery } from "./record/undertowPost"

/**
 * These answers count as final for the reader, so the screen offers no retry for them.
 */
const GONE_STATUSES = [403, 404, 410]

/** One post of the wall with its answers. */
export function UndertowPostScreen({ id }: { id: string }) {
  // The key mounts `Post` anew for another id. Its cleanup therefore refreshes the echo digest for
  // each post that is left, not just when the screen closes.
  return (
    <Page title="潮下" textureOpacity={0.2} membersOnly>
      <Post key={id} id={id} />
    </Page>
  )
}

function Post({ id }: { id: string }) {
  const read = useQuery(postQuery(id))
  const { data: post, error } = read
  const cache = useQueryClient()
  // The answers that were read here are no longer new on the home.
  useEffect(() => () => refreshAll(cache, [echoDigestQuery()]), [cache])
  // An empty id counts as gone whatever the read says. The query may hold both old data and a new
  // error: after a 404 the old post is hidden, but after a 500 it stays on the screen.
  const isGone = id === "" || (error instanceof ApiError && GONE_STATUSES.includes(error.statusCode))
  // Also one that was read before it was taken away.
  if (post && !isGone) return <PostWithAnswers post={post} read={read} />

  return (
    <Column style={styles.instead}>
      {isGone ? (
        <EmptyState bare title="这条已经沉下去了 · 或已被隐藏复审">
          <Button look="link" label="‹ 回潮下" onPress={() => goBack()} />
        </EmptyState>
      ) : (
        <NotLoaded read={read} failed={{ title: "这条帖子没读出来", note: "它可能还在" }} />
      )}
    </Column>
  )
}

const styles = StyleSheet.create({ instead: { paddingTop: 12 } })
