import { captain } from "../../motifs/captain"
import { peaks, slope } from "../../motifs/settings"
import { SKIES, sky, snowfall } from "../../motifs/sky"

export const travelScene = () => [
  sky(SKIES.dusk),
  peaks(
    [
      [620, 400],
      [420, 470],
    ],
    660,
  ),
  slope([640, 660, 640, 670]),
  snowfall(43),
  captain("voyage-strategist", { at: [520, 740] }),
]
