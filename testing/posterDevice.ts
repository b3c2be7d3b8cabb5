import { fireEvent, screen } from "@testing-library/react-native"
import { requireOptionalNativeModule } from "expo"
import { setImageAsync } from "expo-clipboard"
import { File, Paths } from "expo-file-system"
import { requestPermissionsAsync, saveToLibraryAsync } from "expo-media-library/legacy"
import { cacheFolder } from "@/platform/cacheFolder"

/** What the phone's painter answers: "PNG" as base64. */
export const CAPTURED_PNG = "UE5H"

const capture = jest.fn<Promise<string>, [size: object]>()

jest.doMock("react-native-svg/lib/commonjs/fabric/NativeSvgViewModule", () => ({
  __esModule: true,
  default: {
    toDataURL: (_view: unknown, size: object, answer: (base64: string) => void) => capture(size).then(answer),
  },
}))

/** Reports the load, or the failure, of every picture of the posters that are mounted. */
export function settlePosterPictures(event: "load" | "error" = "load"): void {
  for (const probe of screen.queryAllByTestId("poster-picture-probe", { includeHiddenElements: true }))
    fireEvent(probe, event)
}

/** The phone's steps of an export, afresh. Each succeeds at once until the test says otherwise. */
export function fakePosterDevice({ hasShareSheet = true } = {}) {
  void cacheFolder.clearShared()
  /** What has reached the photo library or the share sheet. */
  const delivered: { name: string; content: string }[] = []
  const deliver = async (uri: string) => {
    const file = new File(uri)
    delivered.push({ name: file.name, content: file.textSync() })
  }
  const share = jest.fn<Promise<void>, [uri: string, options: object]>(deliver)
  const { requireOptionalNativeModule: findModule } = jest.requireActual("expo")
  jest.mocked(requireOptionalNativeModule).mockImplementation((name) => {
    if (name !== "ExpoSharing") return findModule(name)
    return hasShareSheet ? { shareAsync: share } : null
  })
  return {
    capture: capture.mockReset().mockResolvedValue(CAPTURED_PNG),
    permission: (requestPermissionsAsync as jest.Mock).mockReset().mockResolvedValue({ status: "granted" }),
    save: jest.mocked(saveToLibraryAsync).mockReset().mockImplementation(deliver),
    copy: jest.mocked(setImageAsync).mockReset().mockResolvedValue(),
    share,
    delivered,
    filesLeft: () => Paths.cache.list().map(({ name }) => name),
  }
}
