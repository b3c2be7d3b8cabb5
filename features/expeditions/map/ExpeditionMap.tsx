/*
 * Draws the hunt's points, the member and the teammates over a campus picture that can be zoomed
 * and moved. Positions go through `onMap` first, and markers, lines and focusing work on the
 * mapped points. This component owns the zoom and the measured width; from them comes the canvas
 * size, which the viewport, the picture and the tag layout share. The controls send back a new
 * zoom or call `centre`, and `useMapFocus` gets that same function.
 */
import { useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { SCHOOL_LABEL } from "@/core/campuses"
import { CampusMap } from "@/features/campusMap/CampusMap"
import { campusMapSourceNote } from "@/features/campusMap/campusArt"
import { type CampusMapPoint, campusMapAspect } from "@/features/campusMap/mapSpace"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import type { ExpeditionPoint } from "../records/detail"
import type { LiveTeammate } from "../records/presence"
import type { Fix } from "../rules/gates"
import { campusTone } from "../rules/vocabulary"
import { MapControls } from "./MapControls"
import { MapLines } from "./MapLines"
import { PointMarker, SelfMarker, TeammateMarker } from "./MapMarkers"
import { MapStatus } from "./MapStatus"
import { MapViewport, type MapViewportHandle } from "./MapViewport"
import { canvasSize, heldZoom, onMap, tagLines } from "./mapModel"
import { useMapFocus } from "./useMapFocus"

type ExpeditionMapProps = {
  points: readonly ExpeditionPoint[]
  myPos?: Fix
  teammates?: readonly LiveTeammate[]
  /** The teammates' positions have been read. */
  presenceReady?: boolean
  /** Within it the member counts as at the target. */
  radiusM: number
  campus: string
  stageHeight: number
  /** Until the frame has been measured. */
  stageWidthHint: number
  /** For another one to take effect, give the map another key. */
  initialZoom?: number
}

/** The map of a running hunt. It draws current positions only, and keeps no track. */
export function ExpeditionMap(props: ExpeditionMapProps) {
  const { points, myPos, teammates = [], presenceReady, radiusM, campus, initialZoom = 1 } = props
  // The hint holds until `MapViewport` reports a width that differs from it by more than one unit.
  const [frameWidth, setFrameWidth] = useState(props.stageWidthHint)
  const [zoom, setZoom] = useState(heldZoom(initialZoom))
  const viewport = useRef<MapViewportHandle>(null)

  // Any campus but `dod` is drawn on the ZUR map.
  const school = campus === "dod" ? "DOD" : "ZUR"
  const tone = campusTone(campus)
  const frame = { width: frameWidth, height: props.stageHeight }
  const canvas = canvasSize(frame, campusMapAspect(school), zoom)
  // The order matters twice: the line joins the points as listed, and the target is the first
  // unchecked one. Given seq 2, 0, 1 with 0 checked, the route is 0, 1, 2 and the target is seq 1.
  const route = onMap(school, points).sort((a, b) => a.seq - b.seq)
  const target = route.find(({ checked }) => !checked)
  // `onMap` takes a list, so the one fix is wrapped; without a fix `self` is undefined, and its
  // marker, pointer and button are left out.
  const [self] = onMap(school, myPos ? [myPos] : [])
  const team = onMap(school, teammates)
  // The member's tag takes part in the layout, then its line is dropped so that `lines[i]` belongs
  // to `team[i]`. With the member and two teammates, the first of three lines goes and two are
  // kept.
  const lines = tagLines(self ? [self, ...team] : team, canvas).slice(self ? 1 : 0)

  const centre = (point: CampusMapPoint) => viewport.current?.centre(point)
  // The target goes before the member. Its key changes with the target's id, while `self` stays
  // the same key as the member moves.
  const focus = target ? { key: `target:${target.id}`, point: target } : self && { key: "self", point: self }
  // Joined into a string, equal sizes compare equal across renders; a new array would differ each
  // time.
  useMapFocus(focus, [canvas.width, frame.width, frame.height].join(), centre)

  return (
    <View style={styles.map}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text role="heading" variant="heading">
            校园实时任务图 · 约 5 秒更新
          </Text>
          <Text variant="caption" tone="dim">
            {campusMapSourceNote(school)}
          </Text>
        </View>
        <Tag tone="success" label="只显示当前点 · 不画轨迹" />
      </View>
      <MapViewport ref={viewport} frame={frame} canvas={canvas} onWidth={setFrameWidth}>
        <CampusMap
          campus={school}
          highResolution
          landmarks
          decorativeArt
          role="group"
          aria-label={`${SCHOOL_LABEL[school]}真实校园任务地图，可缩放拖动，显示本人和同队成员匿名当前定位`}
          style={canvas}
        >
          <MapLines route={route} self={self} target={target} />
          {route.map((point) => (
            <PointMarker
              key={point.id}
              point={point}
              isTarget={point === target}
              tone={tone}
              onPress={() => centre(point)}
            />
          ))}
          {team.map((teammate, index) => (
            <TeammateMarker key={teammate.ref} teammate={teammate} tagLine={lines[index]} />
          ))}
          {self && <SelfMarker self={self} />}
        </CampusMap>
      </MapViewport>
      <MapControls
        zoom={zoom}
        onZoom={setZoom}
        tone={tone}
        onFocusTarget={target && (() => centre(target))}
        onFocusSelf={self && (() => centre(self))}
      />
      <MapStatus
        myPos={myPos}
        target={target}
        radiusM={radiusM}
        teammatesOnline={presenceReady ? teammates.length : undefined}
        lockedPoints={points.filter(({ locked }) => locked).length}
      />
      <Text variant="caption" tone="dim">
        铜色折线只表示已下发任务点的关卡顺序，蓝色虚线只指向当前目标；均非道路导航。地图可缩放、横纵拖动；位置只在本局前台授权后更新，不记录后台轨迹。
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  map: { gap: 10 },
  header: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", gap: 6 },
  titles: { flexGrow: 1, flexShrink: 1 },
})
