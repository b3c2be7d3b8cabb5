import { captain } from "../../motifs/captain"
import { peaks, slope } from "../../motifs/settings"
import { SKIES, sky, snowfall } from "../../motifs/sky"

export const leisureScene = () => [
  sky(SKIES.night),
  peaks(
    [
      [620, 400],
      [420, 470],
    ],
    660,
  ),
  slope([640, 660, 640, 670]),
  snowfall(41),
  captain("aesthetic-curator", { at: [520, 740] }),
]
