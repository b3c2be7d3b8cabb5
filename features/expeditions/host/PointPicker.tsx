/*
 * Lists a campus's points as chips that the host ticks to build a route. The points come from a
 * query keyed by campus, while the chosen ids belong to the caller and change only through
 * `onChange`. A failed read, a read still under way and an empty list each return early with a
 * display of their own, so the chips are drawn only when there are points.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import * as v from "valibot"
import { looseText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { Button } from "@/ui/Button"
import { ChipRow } from "@/ui/ChipRow"
import { Icon } from "@/ui/Icon"
import { Notice } from "@/ui/Notice"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { campusTone, type ExpeditionCampus } from "../rules/vocabulary"

const WhitelistPointSchema = v.object({ id: v.string(), name: looseText, area: looseText })

/**
 * The campus is part of the key, so each campus has its own cached list. A list counts as fresh
 * for 300,000 ms, which is five minutes.
 */
const whitelistQuery = (campus: ExpeditionCampus) =>
  serverQuery({
    key: ["expedition", "points", campus],
    path: `/api/expedition/points?campus=${campus}`,
    schema: v.object({ points: readableList(WhitelistPointSchema) }),
    staleTime: 300_000,
    retry: 1,
    keptOnDevice: true,
  })

type PointPickerProps = {
  campus: ExpeditionCampus
  chosenIds: readonly string[]
  onChange: (ids: string[]) => void
}

/** The campus's reviewed points, of which the host makes a route. */
export function PointPicker({ campus, chosenIds, onChange }: PointPickerProps) {
  const { data, isError, isFetching, refetch } = useQuery(whitelistQuery(campus))
  // This comes before the look at `data`, so a failed read is never shown as an empty library or
  // an endless spinner.
  if (isError) {
    return (
      <Notice tone="danger" text="点位库没读出来 · 这不代表该校区没有点位">
        <Button
          look="link"
          size="small"
          label="重新读取 →"
          busy={isFetching}
          onPress={refetch}
          style={styles.retry}
        />
      </Notice>
    )
  }
  if (!data) return <Spinner style={styles.spinner} />
  if (data.points.length === 0)
    return <Notice text="该校区预审点位库还在补 · 稍后再来，或联系平台加你要用的公共区点位" />

  const tone = campusTone(campus)
  return (
    <ChipRow role="group" aria-label="点位">
      {data.points.map(({ id, name, area }) => {
        // The order of `chosenIds` is the route's, so a new point goes to the end and a removed
        // one leaves the others in place. From a, b, c, pressing b gives a, c; pressing it again
        // gives a, c, b.
        const isChosen = chosenIds.includes(id)
        return (
          <Pressable
            key={id}
            role="checkbox"
            aria-checked={isChosen}
            onPress={() =>
              onChange(isChosen ? chosenIds.filter((other) => other !== id) : [...chosenIds, id])
            }
            style={[styles.chip, isChosen && { borderColor: tone }]}
          >
            <Icon
              name={isChosen ? "checkmark" : "location"}
              size={14}
              color={isChosen ? tone : MARITIME.dim}
            />
            <Text variant="small" bold={isChosen} style={isChosen && { color: tone }}>
              {name}
              {!!area && <Text variant="caption" tone="dim">{` · ${area}`}</Text>}
            </Text>
          </Pressable>
        )
      })}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  retry: { alignSelf: "flex-start" },
  spinner: { paddingVertical: 24 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    maxWidth: "100%",
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
})
