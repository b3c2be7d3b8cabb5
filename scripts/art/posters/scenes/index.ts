import { actionScene } from "./action"
import { aestheticScene } from "./aesthetic"
import { anchorScene } from "./anchor"
import { batteryScene } from "./battery"
import { bodyScene } from "./body"
import { breadthScene } from "./breadth"
import { chronoScene } from "./chrono"
import { cityScene } from "./city"
import { commScene } from "./comm"
import { conflictScene } from "./conflict"
import { contentScene } from "./content"
import { curiosityScene } from "./curiosity"
import { decideScene } from "./decide"
import { dinnerScene } from "./dinner"
import { emoexprScene } from "./emoexpr"
import { emotionScene } from "./emotion"
import { empathyScene } from "./empathy"
import { ethicsScene } from "./ethics"
import { expressScene } from "./express"
import { friendshipScene } from "./friendship"
import { futurefearScene } from "./futurefear"
import { humorScene } from "./humor"
import { hustleScene } from "./hustle"
import { idolScene } from "./idol"
import { innervoiceScene } from "./innervoice"
import { intakeScene } from "./intake"
import { labelScene } from "./label"
import { learnScene } from "./learn"
import { leisureScene } from "./leisure"
import { loveScene } from "./love"
import { moneyScene } from "./money"
import { motivScene } from "./motiv"
import { optimismScene } from "./optimism"
import { resilienceScene } from "./resilience"
import { reviewScene } from "./review"
import { riskScene } from "./risk"
import { ritualScene } from "./ritual"
import { securityScene } from "./security"
import { socialScene } from "./social"
import { teamScene } from "./team"
import { travelScene } from "./travel"
import { trustScene } from "./trust"
import { valuesScene } from "./values"
import { vulnScene } from "./vuln"

/** Each test's scene, as its layers from back to front; in the order of the manifest. */
export const TEST_SCENES = {
  social: socialScene,
  dinner: dinnerScene,
  decide: decideScene,
  hustle: hustleScene,
  learn: learnScene,
  anchor: anchorScene,
  love: loveScene,
  battery: batteryScene,
  conflict: conflictScene,
  friendship: friendshipScene,
  comm: commScene,
  trust: trustScene,
  intake: intakeScene,
  breadth: breadthScene,
  curiosity: curiosityScene,
  express: expressScene,
  review: reviewScene,
  chrono: chronoScene,
  risk: riskScene,
  motiv: motivScene,
  resilience: resilienceScene,
  team: teamScene,
  action: actionScene,
  emotion: emotionScene,
  emoexpr: emoexprScene,
  innervoice: innervoiceScene,
  security: securityScene,
  vuln: vulnScene,
  empathy: empathyScene,
  values: valuesScene,
  ethics: ethicsScene,
  optimism: optimismScene,
  futurefear: futurefearScene,
  idol: idolScene,
  humor: humorScene,
  label: labelScene,
  money: moneyScene,
  aesthetic: aestheticScene,
  city: cityScene,
  body: bodyScene,
  leisure: leisureScene,
  content: contentScene,
  travel: travelScene,
  ritual: ritualScene,
}
