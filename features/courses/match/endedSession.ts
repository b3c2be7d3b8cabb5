/*
 * Recognises an API error with status 401; other thrown values give false.
 */
import { ApiError } from "@/core/api/errors"

export const isUnauthorized = (error: unknown): boolean =>
  error instanceof ApiError && error.statusCode === 401
