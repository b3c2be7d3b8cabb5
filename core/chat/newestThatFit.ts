/** Writes the turns as a text, without the oldest ones where it would grow too long. The last turn always stays. */
export function writeNewestThatFit<Turn>(
  turns: readonly Turn[],
  maxLength: number,
  write: (turns: readonly Turn[]) => string,
): string {
  let text = write(turns)
  for (let first = 1; text.length > maxLength && first < turns.length; first++) {
    text = write(turns.slice(first))
  }
  return text
}
