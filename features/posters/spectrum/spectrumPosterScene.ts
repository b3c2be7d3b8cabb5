/*
 * Puts the stance poster together as a list of steps: the template's picture over the whole plane,
 * then the brand block, then what the layout makes of the model, link and target. Picture and
 * layout are both looked up by the model's template id, so they belong together.
 */
import { PROFILE_POSTER_EXPORT_SCALE, PROFILE_POSTER_WIDTH } from "../profilePosterLayout"
import type { PosterTarget, Scene } from "../scene"
import {
  SPECTRUM_POSTER_HEIGHT,
  type SpectrumPosterModel,
  type SpectrumTemplateId,
} from "../spectrumPosterModel"
import { SPECTRUM_LAYOUTS } from "./spectrumLayouts"
import { BRAND_BLOCK } from "./spectrumParts"

/**
 * The bundler resolves these paths when it builds, so each `require` needs a literal string. The
 * record type demands a picture for every template id.
 */
const TEMPLATE_PICTURES: Readonly<Record<SpectrumTemplateId, number>> = {
  "compass-scroll": require("@/assets/result-templates/spectrum-compass-scroll-template.png"),
  "lantern-ticket": require("@/assets/result-templates/spectrum-lantern-ticket-template.png"),
  "bridge-flags": require("@/assets/result-templates/spectrum-bridge-flags-template.png"),
  "frequency-invite": require("@/assets/result-templates/spectrum-frequency-invite-template.png"),
}

/**
 * Shared by the scene and its picture, so that the picture covers it exactly.
 */
const PLANE = { width: PROFILE_POSTER_WIDTH, height: SPECTRUM_POSTER_HEIGHT }

export const spectrumPosterTemplateSource = (templateId: SpectrumTemplateId) => TEMPLATE_PICTURES[templateId]

/** The stance poster. `link` goes into its QR code. */
export const spectrumPosterScene = (
  model: SpectrumPosterModel,
  link: string | undefined,
  target: PosterTarget,
): Scene => ({
  ...PLANE,
  exportScale: PROFILE_POSTER_EXPORT_SCALE,
  steps: [
    { kind: "picture", source: spectrumPosterTemplateSource(model.templateId), x: 0, y: 0, ...PLANE },
    ...BRAND_BLOCK,
    ...SPECTRUM_LAYOUTS[model.templateId](model, link, target),
  ],
})
