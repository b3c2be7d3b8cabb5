import { aboardTexts } from "./areas/aboard"
import { affinityTexts } from "./areas/affinity"
import { beforePlanTexts } from "./areas/beforePlan"
import { bioEditTexts } from "./areas/bioEdit"
import { capsuleTexts } from "./areas/capsule"
import { codexTexts } from "./areas/codex"
import { commonTexts } from "./areas/common"
import { connectionTexts } from "./areas/connection"
import { edgeTexts } from "./areas/edge"
import { errTexts } from "./areas/err"
import { flowTexts } from "./areas/flow"
import { followupTexts } from "./areas/followup"
import { journeyTexts } from "./areas/journey"
import { mastheadTexts } from "./areas/masthead"
import { matchTexts } from "./areas/match"
import { matchReasonTexts } from "./areas/matchReason"
import { matchWithTexts } from "./areas/matchWith"
import { milestonesTexts } from "./areas/milestones"
import { mottoTexts } from "./areas/motto"
import { mottoItemTexts } from "./areas/mottoItem"
import { openerTexts } from "./areas/opener"
import { passTexts } from "./areas/pass"
import { personTexts } from "./areas/person"
import { phaseTexts } from "./areas/phase"
import { previewTexts } from "./areas/preview"
import { routesTexts } from "./areas/routes"
import { selfConfirmTexts } from "./areas/selfConfirm"
import { shellTexts } from "./areas/shell"
import { stanceTexts } from "./areas/stance"
import { ticketTexts } from "./areas/ticket"
import { tribeTexts } from "./areas/tribe"
import { wallTexts } from "./areas/wall"
import { wallShortcutTexts } from "./areas/wallShortcut"

/** The texts that load with the page, a file an area. */
export const GALA_AREAS = {
  aboard: aboardTexts,
  affinity: affinityTexts,
  beforePlan: beforePlanTexts,
  bioEdit: bioEditTexts,
  capsule: capsuleTexts,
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
  match: matchTexts,
  matchReason: matchReasonTexts,
  matchWith: matchWithTexts,
  milestones: milestonesTexts,
  motto: mottoTexts,
  mottoItem: mottoItemTexts,
  opener: openerTexts,
  pass: passTexts,
  person: personTexts,
  phase: phaseTexts,
  preview: previewTexts,
  routes: routesTexts,
  selfConfirm: selfConfirmTexts,
  shell: shellTexts,
  stance: stanceTexts,
  ticket: ticketTexts,
  tribe: tribeTexts,
  wall: wallTexts,
  wallShortcut: wallShortcutTexts,
} as const
