import { aboardTexts } from "./areas/aboard"
import { beforePlanTexts } from "./areas/beforePlan"
import { codexTexts } from "./areas/codex"
import { commonTexts } from "./areas/common"
import { connectionTexts } from "./areas/connection"
import { edgeTexts } from "./areas/edge"
import { errTexts } from "./areas/err"
import { flowTexts } from "./areas/flow"
import { followupTexts } from "./areas/followup"
import { journeyTexts } from "./areas/journey"
import { mastheadTexts } from "./areas/masthead"
import { milestonesTexts } from "./areas/milestones"
import { mottoTexts } from "./areas/motto"
import { mottoItemTexts } from "./areas/mottoItem"
import { passTexts } from "./areas/pass"
import { personTexts } from "./areas/person"
import { phaseTexts } from "./areas/phase"
import { previewTexts } from "./areas/preview"
import { routesTexts } from "./areas/routes"
import { selfConfirmTexts } from "./areas/selfConfirm"
import { shellTexts } from "./areas/shell"
import { ticketTexts } from "./areas/ticket"
import { wallTexts } from "./areas/wall"
import { wallShortcutTexts } from "./areas/wallShortcut"

/** The texts that load with the page, a file an area. */
export const GALA_AREAS = {
  aboard: aboardTexts,
  beforePlan: beforePlanTexts,
  codex: codexTexts,
  common: commonTexts,
  connection: connectionTexts,
  edge: edgeTexts,
  err: errTexts,
  flow: flowTexts,
  followup: followupTexts,
  journey: journeyTexts,
  loading: ["正在展开 8·28 专场…", "Opening the 8·28 reunion page…"],
  masthead: mastheadTexts,
  milestones: milestonesTexts,
  motto: mottoTexts,
  mottoItem: mottoItemTexts,
  pass: passTexts,
  person: personTexts,
  phase: phaseTexts,
  preview: previewTexts,
  routes: routesTexts,
  selfConfirm: selfConfirmTexts,
  shell: shellTexts,
  ticket: ticketTexts,
  wall: wallTexts,
  wallShortcut: wallShortcutTexts,
} as const
