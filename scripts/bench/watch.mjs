const FRAME_MS = 1_000 / 60

/** Runs inside the page: collects long tasks and the time between frames from now on. */
function watch() {
  const seen = { tasks: [], frames: [] }
  globalThis.__seen = seen
  if (!globalThis.__isWatching) {
    globalThis.__isWatching = true
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) globalThis.__seen.tasks.push(duration)
    }).observe({ type: "longtask" })
    let last = performance.now()
    const frame = (now) => {
      globalThis.__seen.frames.push(now - last)
      last = now
      requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  }
}

/** How smoothly the page runs while the work goes on. */
export async function watchPage(page, work) {
  await page.evaluate(watch)
  await work()
  const { tasks, frames } = await page.evaluate(() => globalThis.__seen)
  const dropped = frames.reduce((sum, ms) => sum + Math.max(0, Math.round(ms / FRAME_MS) - 1), 0)
  return {
    longestTaskMs: Math.max(0, ...tasks),
    framesOnTime: frames.length / (frames.length + dropped),
  }
}
