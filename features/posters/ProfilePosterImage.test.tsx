/*
 * Runs the background image through a failed load and a retry, with `File.downloadFileAsync`
 * replaced and the kept files listed from the document folder. The queued replies are used in
 * order: two for the first load, one for the retry.
 */
import { createHash } from "node:crypto"
import { act, render, screen } from "@testing-library/react-native"
import { Directory, File, Paths } from "expo-file-system"
import { ProfilePosterImage } from "./ProfilePosterImage"
import { PROFILE_POSTER_ASSET_ROUTE, profilePosterNativeSource } from "./profilePosterSource"

const PICTURE = "the published picture"
/**
 * Digest and size both come from `PICTURE`. Its upper-case form has the same length, so only the
 * digest can tell the two apart.
 */
const sha256 = createHash("sha256").update(PICTURE).digest("hex")
const source = profilePosterNativeSource({ file: "dim-love-template.png", sha256, bytes: PICTURE.length })

const sends = (content: string) => async (_url: string, to: File | Directory) => {
  const file = new File(to.uri)
  file.write(content)
  return file
}
const keptFiles = () =>
  new Directory(Paths.document, PROFILE_POSTER_ASSET_ROUTE).list().map(({ name }) => name)
/**
 * A timer turn inside `act` lets the pending promises finish and their state updates render.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)))

test("a background that neither origin delivers says so and leaves no file; a retry shows the checked one", async () => {
  jest
    .spyOn(File, "downloadFileAsync")
    .mockImplementationOnce(sends(PICTURE.toUpperCase()))
    .mockRejectedValueOnce(new Error("Unable to download a file: response has status: 404"))
    .mockImplementationOnce(sends(PICTURE))
  render(<ProfilePosterImage source={source} testID="background" />)
  await settle()
  expect(screen.getByText("底图暂不可用 · 稍后重试")).toBeOnTheScreen()
  expect(keptFiles()).toEqual([])

  // The source stays the same object, so the new `retryGeneration` is what sets off another load.
  screen.rerender(<ProfilePosterImage source={source} testID="background" retryGeneration={1} />)
  await settle()
  expect(screen.getByTestId("background").props.source.uri).toMatch(new RegExp(`^file:.*${sha256}.png$`))
  expect(keptFiles()).toEqual([`${sha256}.png`])
})
