// Builds the web pages of a release into release/.
import { buildRelease, installPackages } from "./tools.mjs"

await installPackages()
await buildRelease()
