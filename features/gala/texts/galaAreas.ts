import { beforePlanTexts } from "./areas/beforePlan"
import { codexTexts } from "./areas/codex"
import { commonTexts } from "./areas/common"
import { connectionTexts } from "./areas/connection"
import { edgeTexts } from "./areas/edge"
import { errTexts } from "./areas/err"
import { flowTexts } from "./areas/flow"
import { followupTexts } from "./areas/followup"
import { mastheadTexts } from "./areas/masthead"
import { mottoTexts } from "./areas/motto"
import { passTexts } from "./areas/pass"
import { personTexts } from "./areas/person"
import { selfConfirmTexts } from "./areas/selfConfirm"
import { ticketTexts } from "./areas/ticket"
import { wallTexts } from "./areas/wall"

/** The texts that load with the page, a file an area. */
export const GALA_AREAS = {
  beforePlan: beforePlanTexts,
  codex: codexTexts,
  common: commonTexts,
  connection: connectionTexts,
  edge: edgeTexts,
  err: errTexts,
  flow: flowTexts,
  followup: followupTexts,
  loading: ["正在展开 8·28 专场…", "Opening the 8·28 reunion page…"],
  masthead: mastheadTexts,
  motto: mottoTexts,
  pass: passTexts,
  person: personTexts,
  selfConfirm: selfConfirmTexts,
  ticket: ticketTexts,
  wall: wallTexts,
} as const
