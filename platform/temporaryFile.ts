import { Directory, File, Paths } from "expo-file-system"

type Content = { name: string; data: string; encoding?: "utf8" | "base64" }

function writeFile(folder: Directory, { name, data, encoding = "utf8" }: Content): File {
  const file = new File(folder, name)
  file.create({ overwrite: true })
  file.write(data, { encoding })
  return file
}

function remove(entry: Directory | File): void {
  try {
    if (entry.exists) entry.delete()
  } catch {
    // The work is done all the same, and the system empties the cache in time.
  }
}

/** Writes a file to the phone's cache for as long as the work takes. */
export async function withTemporaryFile<Result>(
  content: Content,
  work: (uri: string) => Promise<Result>,
): Promise<Result> {
  try {
    return await work(writeFile(Paths.cache, content).uri)
  } finally {
    remove(new File(Paths.cache, content.name))
  }
}

/** Holds what was shared last. */
export const sharedFolder = () => new Directory(Paths.cache, "shared")

/**
 * Writes a file for the share sheet, in place of the one before. It outlives the sheet: the app that the member has
 * chosen may only then begin to read it.
 */
export async function withSharedFile(content: Content, share: (uri: string) => Promise<void>): Promise<void> {
  const folder = sharedFolder()
  remove(folder)
  try {
    folder.create()
    await share(writeFile(folder, content).uri)
  } catch (error) {
    remove(folder)
    throw error
  }
}
