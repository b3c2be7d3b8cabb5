import { availableParallelism } from "node:os"
import { defineConfig } from "@playwright/test"
import { installedChromium } from "./scripts/chromium.cjs"

export default defineConfig({
  testDir: "e2e",
  fullyParallel: true,
  // A worker keeps about two cores busy: its service and a browser, or two.
  workers: Math.min(8, Math.ceil(availableParallelism() / 2)),
  // `npm test` and `npm run check` set CI, and name a test that passes only then: it has a race to be mended.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  // On a busy machine a page takes ten seconds to start, and some records are polled every twelve.
  expect: { timeout: 20_000 },
  reporter: [["list"], ["json", { outputFile: "test-results/results.json" }]],
  use: {
    viewport: { width: 390, height: 844 },
    locale: "zh-CN",
    timezoneId: "Asia/Shanghai",
    screenshot: "only-on-failure",
    launchOptions: {
      executablePath: installedChromium(),
      args: ["--disable-background-networking", "--disable-component-update", "--disable-sync"],
    },
  },
})
