import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { weeklyRecapOf } from "./weeklyRecap"

const router = memberRouter()

router.get("/api/recap/weekly", (c) => c.json(weeklyRecapOf(c.var.community, c.var.member)))

export const recap: Feature = { endpoints: [router] }
