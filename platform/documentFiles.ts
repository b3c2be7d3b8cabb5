import { CryptoDigestAlgorithm, digest } from "expo-crypto"
import { Directory, File, Paths } from "expo-file-system"
import type { DocumentFiles } from "./types"

const fileAt = (path: string) => new File(Paths.document, path)

/** Expo tells the status of a refused download only within the message of its error. */
const REFUSED_STATUS = /status:? (\d{3})/

/** The phone's alone: a page leaves its pictures to the browser's own cache. */
export const documentFiles: DocumentFiles = {
  uriOf: (path) => (Paths.document.uri ? fileAt(path).uri : undefined),
  makeFolder: async (path) =>
    new Directory(Paths.document, path).create({ intermediates: true, idempotent: true }),
  sizeOf: async (path) => {
    const file = fileAt(path)
    return file.exists ? file.size : undefined
  },
  sha256Of: async (path) => {
    const hash = await digest(CryptoDigestAlgorithm.SHA256, await fileAt(path).bytes())
    return Array.from(new Uint8Array(hash), (byte) => byte.toString(16).padStart(2, "0")).join("")
  },
  download: async (url, path, options) => {
    try {
      await File.downloadFileAsync(url, fileAt(path), options)
      return 200
    } catch (error) {
      const [, status] = REFUSED_STATUS.exec(String(error)) ?? []
      if (!status) throw error
      return Number(status)
    }
  },
  move: (from, to) => fileAt(from).move(fileAt(to)),
  remove: async (path) => {
    const file = fileAt(path)
    if (file.exists) file.delete()
  },
}
