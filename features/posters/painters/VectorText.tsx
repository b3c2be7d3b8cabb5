/*
 * Draws a line of text as one svg Text with a span for each run, and a copy in the shadow's colour
 * beneath it if the line has a shadow. Gradients are defined first, by run index.
 */
import { Platform } from "react-native"
import { G, Text, TSpan } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import type { TextStep } from "../scene"
import { fontStackOf, runsOf, type SetRun } from "./geometry"
import { paintValue, VectorPaint } from "./VectorPaint"

const fontOf = ({ face, size, weight, italic, spacing }: SetRun) =>
  ({
    fontFamily: Platform.OS === "web" ? fontStackOf(face) : FONT[face],
    fontSize: size,
    fontWeight: String(weight),
    fontStyle: italic ? "italic" : "normal",
    letterSpacing: spacing,
  }) as const

export function VectorText({ line, id }: { line: TextStep; id: string }) {
  const { x, y, anchor, shadow, opacity } = line
  const runs = runsOf(line)
  // `dy` moves the pen for the rest of the line, so each run takes back the drop of the one
  // before. On a middle baseline, sizes 20 and 10 drop by 7.4 and 3.7, which gives a `dy` of 7.4
  // and then -3.7.
  const spans = (color?: string) =>
    runs.map((run, index) => (
      <TSpan
        key={index}
        {...fontOf(run)}
        dx={run.gap}
        dy={run.drop - (runs[index - 1]?.drop ?? 0)}
        fill={color ?? paintValue(run.color, `${id}-${index}`)}
      >
        {run.text}
      </TSpan>
    ))
  return (
    <G opacity={opacity}>
      {runs.map((run, index) => (
        <VectorPaint key={index} paint={run.color} id={`${id}-${index}`} />
      ))}
      {shadow && (
        <Text x={x + (shadow.dx ?? 0)} y={y + (shadow.dy ?? 0)} textAnchor={anchor}>
          {spans(shadow.color)}
        </Text>
      )}
      <Text x={x} y={y} textAnchor={anchor}>
        {spans()}
      </Text>
    </G>
  )
}
