/** Takes parameters out of the address that the page was loaded with. */
export function dropPageParameters(names: readonly string[]): void {
  const url = new URL(window.location.href)
  if (!names.some((name) => url.searchParams.has(name))) return
  for (const name of names) url.searchParams.delete(name)
  window.history.replaceState(window.history.state, "", url)
}
