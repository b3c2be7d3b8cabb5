/*
 * One shared way out, used by the cancel button and after saves.
 */
import { goBack } from "@/ui/navigation"

export const closeEditor = (): void => goBack("/(tabs)/me")
