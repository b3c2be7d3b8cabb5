import { File, Paths } from "expo-file-system"

type Content = { name: string; data: string; encoding?: "utf8" | "base64" }

/** Writes a file to the phone's cache for as long as the work takes. */
export async function withTemporaryFile<Result>(
  { name, data, encoding = "utf8" }: Content,
  work: (uri: string) => Promise<Result>,
): Promise<Result> {
  const file = new File(Paths.cache, name)
  try {
    file.create({ overwrite: true })
    file.write(data, { encoding })
    return await work(file.uri)
  } finally {
    try {
      if (file.exists) file.delete()
    } catch {
      // The work is done all the same, and the system empties the cache in time.
    }
  }
}
