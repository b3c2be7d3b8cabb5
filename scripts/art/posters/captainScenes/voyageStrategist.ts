import { captain } from "../../motifs/captain"
import { peaks, slope } from "../../motifs/settings"
import { SKIES, sky, snowfall } from "../../motifs/sky"

export const voyageStrategistScene = () => [
  sky(SKIES.violet),
  peaks(
    [
      [620, 400],
      [420, 470],
    ],
    660,
  ),
  slope([640, 660, 640, 670]),
  snowfall(50),
  captain("voyage-strategist", { at: [520, 740] }),
]
