/**
 * Returns null: the path exists, but nothing is drawn for it.
 */
export default function ResultPreviewScreen() {
  return null
}
