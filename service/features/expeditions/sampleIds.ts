/** The games of the scenes, for tests that open one by its address. */
export const SAMPLE_GAMES = {
  /** Scene `expeditions`: Lin has signed up. */
  oldCampus: "3f6c1d52-8a47-4e0b-9c35-71d2e8a4b601",
  /** Scene `expeditions`: open to Lin. */
  lakeside: "b19e7a04-52cd-4f68-8e21-0c9a6d3f7e02",
  /** Scene `expeditions`. */
  full: "7d40c9e8-16b3-4a95-b7f4-e53a2c81d903",
  /** Scene `landmarks`: Lin came first, with Xu as teammate; Su hosted without playing. */
  settled: "e8a25b37-c409-4d71-a6e0-94f1b7c5d804",
  /** Scene `running-expedition`: Lin hosts and plays with Xu, against Han and Su. */
  running: "52c7f0a9-3e81-4b26-8d5c-a60e19f4c705",
}
