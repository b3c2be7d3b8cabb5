/*
 * Plays the phone's haptic feedback without making the caller wait. Each call drops its promise
 * and swallows a rejection, so a phone that can't give the feedback causes no unhandled error.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from "expo-haptics"
import type { Haptics } from "./types"

const ignore = () => {}

export const haptics: Haptics = {
  lightTap: () => void impactAsync(ImpactFeedbackStyle.Light).catch(ignore),
  mediumTap: () => void impactAsync(ImpactFeedbackStyle.Medium).catch(ignore),
  heavyTap: () => void impactAsync(ImpactFeedbackStyle.Heavy).catch(ignore),
  selectionTick: () => void selectionAsync().catch(ignore),
  success: () => void notificationAsync(NotificationFeedbackType.Success).catch(ignore),
  warning: () => void notificationAsync(NotificationFeedbackType.Warning).catch(ignore),
}
