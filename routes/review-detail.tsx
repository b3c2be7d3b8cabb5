/*
 * Passes the link's data parameter to a lazily imported screen, neither parsed nor checked on the
 * way.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ReviewDetail = lazyScreen(async () => (await import("@/features/courses/ReviewDetail")).ReviewDetail)

export default function ReviewDetailRoute() {
  const { data } = useRouteParams("data")
  return <ReviewDetail data={data} />
}
