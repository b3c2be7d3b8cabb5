import { type PictureSource, type PictureStep, type Steps, stepsIn } from "../scene"

export const pictureKeyOf = (source: PictureSource): string =>
  String(typeof source === "object" ? source.uri : source)

export const pictureNameOf = (picture: PictureStep): string => picture.name ?? "background"

export const imageSourceOf = (source: PictureSource) =>
  typeof source === "string" ? { uri: source } : source

/** The steps with each optional picture that is missing replaced by what stands in for it. */
export const withStandIns = (steps: Steps, isMissing: (key: string) => boolean): Steps =>
  stepsIn(steps).flatMap((step) => {
    if (step.kind === "group") return [{ ...step, steps: withStandIns(step.steps, isMissing) }]
    if (step.kind === "picture" && step.otherwise && isMissing(pictureKeyOf(step.source)))
      return withStandIns(step.otherwise, isMissing)
    return [step]
  })
