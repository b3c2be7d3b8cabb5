/*
 * A filled-in application still in the draft state, typed as `FleetApplication` so that a change
 * of that shape shows up here in type checking.
 */
import type { FleetApplication } from "../application/fleetApplication"

export const SAVED_DRAFT: FleetApplication = {
  status: "draft",
  school: "zu大学",
  program: "MBA",
  className: "P4 班",
  mascotName: "阿稳",
  mascotStory: "走得不好看，但一直往前。",
  mascotImageUrl: "https://pictures.example/penguin.webp",
  createdAt: "2026-09-01T08:00:00Z",
  updatedAt: "2026-09-02T08:00:00Z",
}
