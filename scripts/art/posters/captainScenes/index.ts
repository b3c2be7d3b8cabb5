import { academicDiverScene } from "./academicDiver"
import { aestheticCuratorScene } from "./aestheticCurator"
import { bottleMessengerScene } from "./bottleMessenger"
import { deckCommanderScene } from "./deckCommander"
import { dinnerIntelScene } from "./dinnerIntel"
import { emotionalMedicScene } from "./emotionalMedic"
import { nightWatchScene } from "./nightWatch"
import { voyageStrategistScene } from "./voyageStrategist"

/** Each role's scene, for a result that belongs to no test; in the order of the manifest. */
export const CAPTAIN_SCENES = {
  "dinner-intel": dinnerIntelScene,
  "voyage-strategist": voyageStrategistScene,
  "academic-diver": academicDiverScene,
  "emotional-medic": emotionalMedicScene,
  "bottle-messenger": bottleMessengerScene,
  "night-watch": nightWatchScene,
  "aesthetic-curator": aestheticCuratorScene,
  "deck-commander": deckCommanderScene,
}
