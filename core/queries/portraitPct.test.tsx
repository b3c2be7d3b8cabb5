/*
 * Renders both portrait hooks under one query client and checks what they make of an answer
 * without a percentage.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { renderHook, waitFor } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { fakeService } from "@/testing/fakeService"
import { usePortraitPct, useUserKind } from "./portraitPct"

test("a member whose completeness isn't known is held back from nothing, and keeps their kind", async () => {
  fakeService.answer({ "GET *": { pct: null, kind: "mover" } })
  // An infinite `gcTime` starts no clean-up timer that could outlast the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  )
  const { result } = renderHook(() => [useUserKind(), usePortraitPct()], { wrapper })
  // 100 also stands before the answer; "mover" proves it has come.
  await waitFor(() => expect(result.current).toEqual(["mover", 100]))
})
