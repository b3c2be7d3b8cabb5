/*
 * Shows the sheet in which a member rates a canteen on each dimension, adds a comment and chooses
 * who sees it. What is shown is merged at each render from the stored review, or a blank one, and
 * the member's unsent changes. Controls write only to those changes; submitting builds a complete
 * review and hands it to useSaveReview. That hook posts it, puts it into the cached list of the
 * member's reviews, asks for a refresh of the review queries and closes the sheet.
 */
import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { portraitFailureText } from "@/core/portraitFailureText"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { UnsentForm } from "@/core/writes/unsentForms"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { GuideButton } from "../../guide/GuideButton"
import { useGuide } from "../../guide/useGuide"
import { spotKey } from "../directory/spotKey"
import type { SpotItem } from "../list/spotList"
import { ALL_SPOT_REVIEWS, MY_REVIEWS_PATH, type MySpotReview, mySpotReviewsQuery } from "../spotRecords"
import { RatingDots } from "./RatingDots"
import { ReviewVisibilityChoice } from "./ReviewVisibilityChoice"
import { byDimension, COMMENT_LIMIT, REVIEW_DIMENSIONS } from "./reviewRules"
import { useMyReviews } from "./useMyReviews"

/**
 * The 0 ratings mark dimensions not rated yet, and they keep the submit button disabled until each
 * has been given.
 */
const BLANK = { ...byDimension(() => 0 as const), comment: "", visibility: "anon" } as const

/**
 * Kept outside the component so that each render passes the same object.
 */
const UNCHANGED = {}

function useSaveReview(form: UnsentForm<Partial<MySpotReview>>, onSaved: () => void) {
  const query = mySpotReviewsQuery()
  const cache = useQueryClient()

  /** Told of a failure, the member would find these words again later, over what another device has saved since. */
  async function findSaved(sent: MySpotReview): Promise<MySpotReview | undefined> {
    // A staleTime of 0 makes this ask the server even when the cached list is fresh, and without
    // retries the answer comes after one attempt.
    const { reviews } = await cache.fetchQuery({ ...query, staleTime: 0, retry: false })
    const keys = Object.keys(sent) as (keyof MySpotReview)[]
    // Every sent field must match, not just the place: an earlier review of the same canteen with
    // another rating or comment doesn't prove that this one was saved.
    return reviews.find((stored) => keys.every((key) => stored[key] === sent[key]))
  }

  // onDone drops a cached review with the same spot key before adding the saved one, so a canteen
  // never appears twice. If no list is cached, the updater returns undefined and the cache is left
  // as it is.
  return useWrite({
    form,
    send: (review: MySpotReview) =>
      sendOrFind<unknown>(
        () => postAction(MY_REVIEWS_PATH, review),
        () => findSaved(review),
      ),
    // Opened again before the refresh, the sheet would offer the earlier review.
    onDone: (_answer, saved, cache) =>
      cache.setQueryData(
        query.queryKey,
        (own) => own && { reviews: [...own.reviews.filter((one) => spotKey(one) !== spotKey(saved)), saved] },
      ),
    refreshes: [ALL_SPOT_REVIEWS, query],
    done: "评价已保存",
    failed: (error) => portraitFailureText(error, "评价保存失败 · 稍后再试"),
    onDoneHere: onSaved,
  })
}

/** Writes the member's review of a canteen, or replaces it. */
export function SpotReviewSheet({ item, onClose }: { item: SpotItem; onClose: () => void }) {
  const { accent } = useGuide()
  const { myReviews, isUnread, refetch } = useMyReviews()
  // The stored review shows through wherever the member has changed nothing, however late it arrives.
  const [changes, form] = useUnsent<Partial<MySpotReview>>(`spot review ${item.key}`, UNCHANGED)
  // Gets onClose itself, not the guarded close below, so a finished save can close the sheet
  // whatever isRunning says at that moment.
  const save = useSaveReview(form, onClose)
  const existing = myReviews.get(item.key)
  const { school, kind, name } = item
  // Later parts win. With a stored taste of 4 and a change to 5 the sheet shows 5, and the other
  // fields stay as stored. The place comes last, so neither a stored review nor leftover changes
  // can point the review at another canteen.
  const review: MySpotReview = { ...(existing ?? BLANK), ...changes, school, kind, name }
  const { change } = form
  // A stored rating that couldn't be read arrives as 0 and has to be given again as well.
  const isRated = REVIEW_DIMENSIONS.every(({ key }) => review[key] > 0)
  // The sheet can't be dismissed while a save is running.
  const close = () => !save.isRunning && onClose()
  const controls = { accent, disabled: save.isRunning }

  // Names each field instead of sending the merged object, so that nothing else slips into the
  // request. The trimmed comment is also the one that findSaved compares and the cache receives.
  function submit(): void {
    const { comment, visibility } = review
    save.run({
      school,
      kind,
      name,
      ...byDimension((key) => review[key]),
      comment: comment.trim(),
      visibility,
    })
  }

  // Depends on the stored review alone, so the wording changes if that review arrives while the
  // sheet is open.
  const submitLabel = existing ? "更新评价" : "匿名提交评价"
  const footer = (
    <>
      <GuideButton
        size="large"
        label={save.isRunning ? "正在保存…" : submitLabel}
        description="提交学生评价"
        disabled={!isRated}
        busy={save.isRunning}
        onPress={submit}
      />
      {!isRated && (
        <Text variant="caption" tone="dim" centered>
          请先完成四项评价
        </Text>
      )}
    </>
  )

  return (
    <Sheet label={`评价 ${item.name}`} onClose={close}>
      <SheetContent
        kicker={existing ? "更新我的评价" : "写一条学生评价"}
        title={item.name}
        onClose={close}
        closeDescription="关闭评价"
        footer={footer}
      >
        <Text variant="small" tone="dim">
          四项都评一下，再留一条真正能帮同学做决定的经验。
        </Text>
        {isUnread && (
          <Notice tone="warning" text="你之前的评价没读到 · 如果写过，现在保存会替换它" style={styles.unread}>
            <GuideButton look="text" label="重试 →" onPress={refetch} />
          </Notice>
        )}
        {REVIEW_DIMENSIONS.map(({ key, label, low, high }) => (
          <View key={key} style={styles.dimension}>
            <View>
              <Text variant="body" bold>
                {label}
              </Text>
              <Text variant="caption" tone="dim">
                {low} → {high}
              </Text>
            </View>
            <RatingDots
              {...controls}
              label={label}
              value={review[key]}
              onChange={(rating) => change({ [key]: rating })}
            />
          </View>
        ))}
        <Field
          label="补充一句经验"
          aria-label="评价补充"
          placeholder="比如：哪层更适合聊天、几点排队最短、第一次去容易找错什么……"
          lines={3}
          limit={COMMENT_LIMIT}
          counts
          readOnly={save.isRunning}
          value={review.comment}
          onChangeText={(comment) => change({ comment })}
        />
        <ReviewVisibilityChoice
          {...controls}
          value={review.visibility}
          onChange={(visibility) => change({ visibility })}
        />
      </SheetContent>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  unread: { alignItems: "flex-start", gap: 0, paddingBottom: 0 },
  dimension: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
  },
})
