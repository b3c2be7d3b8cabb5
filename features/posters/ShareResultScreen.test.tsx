/*
 * Drives the stance variant of the result screen with a fake device and service, and checks what
 * saving and sharing do besides delivering the picture: the archive gets one request per poster,
 * and the cached album is marked outdated after a success.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { spectrumArchiveQuery } from "@/core/queries/spectrumArchive"
import { type Answer, fakeService, status } from "@/testing/fakeService"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setRouteParams } from "@/ui/navigation"
import { ShareResultScreen } from "./ShareResultScreen"

const ARCHIVE = "POST /api/spectrum/archive"

async function openStancePoster(archiveAnswer: Answer) {
  const device = fakePosterDevice()
  const { queryClient } = await renderScreen(<ShareResultScreen />, {
    answers: { "GET /api/me/invite-code": { code: "LIN123", ownerId: "lin" }, [ARCHIVE]: archiveAnswer },
  })
  const { queryKey } = spectrumArchiveQuery()
  // The album needs an entry in the cache before the archive answers, because `isInvalidated` can
  // be read only from a query that exists.
  queryClient.setQueryData(queryKey, { cards: [] })
  act(() => setRouteParams({ variant: "spectrum", answered: "4" }))
  await pass(100)
  // While the pictures are still loading there must be no save button. Settling them makes the
  // poster ready for the taps that follow.
  expect(screen.queryByLabelText("保存人格海报")).toBeNull()
  settlePosterPictures()
  return { device, isAlbumOutdated: () => queryClient.getQueryState(queryKey)?.isInvalidated }
}

async function tap(label: string) {
  // The buttons are found by their `description`, not by the words printed on them.
  fireEvent.press(screen.getByLabelText(label))
  await pass(0)
}

test("a stance poster that is saved and then shared is archived once, and the album reads anew", async () => {
  const { device, isAlbumOutdated } = await openStancePoster({ ok: true })
  await tap("保存人格海报")
  expect(screen.getByText("海报已保存到相册 ✓")).toBeOnTheScreen()
  await tap("分享人格海报")

  expect(device.capture).toHaveBeenLastCalledWith({ width: 688, height: 1032 })
  expect(device.share.mock.lastCall?.[1]).toMatchObject({ dialogTitle: "分享温柔坚定派" })
  // Save and share both ran, yet the service saw a single request.
  expect(fakeService.bodies(ARCHIVE)).toHaveLength(1)
  expect(isAlbumOutdated()).toBe(true)
})

test("an archive that fails costs neither the picture nor a word, and is not asked again", async () => {
  const { device } = await openStancePoster(status(500, { msg: "卡册暂时打不开" }))
  await tap("保存人格海报")
  await tap("保存人格海报")

  // Both taps still deliver a picture. The pattern below looks for the server's own message as
  // well as any wording with 失败, so neither may surface.
  expect(device.delivered).toHaveLength(2)
  expect(screen.queryByText(/卡册暂时打不开|失败/)).toBeNull()
  expect(fakeService.bodies(ARCHIVE)).toHaveLength(1)
})
