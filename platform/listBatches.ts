/** A phone draws a long list's next rows in time by itself. */
export function drawListBatchesPromptly(): void {}
