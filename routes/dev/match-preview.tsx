/**
 * Returns null, so this path has no content of its own.
 */
export default function MatchPreview() {
  return null
}
