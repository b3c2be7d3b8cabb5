/*
 * Checks that every layer of the map goes through the same change of frame and the same crop, by
 * comparing rendered positions as whole percentages of the box.
 */
import { render, screen } from "@testing-library/react-native"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { CampusMap, MapArea, MapMarker } from "./CampusMap"

test("art, landmarks, areas and markers follow the variant and the viewport together", () => {
  // On the illustrated art, the old library at (46, 26.5) lies at (40, 23.3): the middle of this viewport.
  const viewport = { x: 15, y: 7.8, width: 50, height: 31 }
  render(
    <CampusMap
      campus="ZUR"
      variant="illustrated"
      viewport={viewport}
      landmarks
      namedPoints={[{ x: 37.75, y: 34 }]}
    >
      <MapArea testID="area" area={{ x: 46, y: 26.5, width: 10, height: 15.5 }} />
      <MapMarker testID="marker" point={{ x: 46, y: 26.5 }} size={28} />
    </CampusMap>,
  )
  const percent = (element: { props: { style?: StyleProp<ViewStyle> } }, ...sides: (keyof ViewStyle)[]) =>
    sides.map((side) => Math.round(Number.parseFloat(String(StyleSheet.flatten(element.props.style)[side]))))

  // The viewport shows half of the art each way, hence 200%. Its corner shifts the art by -15/50,
  // or -30%, and -7.8/31, about -25%.
  expect(
    percent(screen.getByLabelText("zu大学北京本部校园导览地图"), "left", "top", "width", "height"),
  ).toEqual([-30, -25, 200, 200])
  expect(percent(screen.getByTestId("campus-landmark-图书馆老馆"), "left", "top")).toEqual([50, 50])
  // The second gate, which the map names itself.
  expect(screen.queryByTestId("campus-landmark-二校门")).toBeNull()
  // The area is 10 wide in the official frame, which would be 20% unconverted; 25% shows that its
  // far corner is converted too.
  expect(percent(screen.getByTestId("area"), "left", "top", "width", "height")).toEqual([50, 50, 25, 50])
  expect(percent(screen.getByTestId("marker"), "left", "top")).toEqual([50, 50])
})
