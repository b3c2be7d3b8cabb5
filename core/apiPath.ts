function segment(id: string): string {
  if (id === "" || id === "." || id === "..") throw new Error("invalid_path_segment")
  return encodeURIComponent(id)
}

/** A request path whose ids can't lead it elsewhere: apiPath`/api/dm/${id}/read`. */
export const apiPath = (parts: TemplateStringsArray, ...ids: string[]): string =>
  String.raw({ raw: parts }, ...ids.map(segment))
