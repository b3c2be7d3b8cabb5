/*
 * Reads a course out of unknown data and derives the item key under which it is known elsewhere.
 * The `Course` type follows from the field schema, so a field added there appears in both.
 */
import * as v from "valibot"
import { isRecord } from "@/core/json"
import {
  filledText,
  finiteFigure,
  optionalNumber,
  optionalText,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"

const QuoteSchema = v.object({ text: filledText, attr: optionalText })

const FieldsSchema = v.object({
  id: optionalText,
  name: optionalText,
  tag: optionalText,
  school: optionalText,
  program: optionalText,
  lectures: optionalNumber,
  thesis: optionalText,
  subtitle: optionalText,
  color: orUndefined(v.pipe(v.string(), v.regex(/^#[0-9a-f]{6}$/i))),
  credits: orUndefined(v.union([finiteFigure, v.string()])),
  level: optionalText,
  category: optionalText,
  slots: optionalText,
  teachers: optionalText,
  note: optionalText,
  code: optionalText,
  location: optionalText,
  desc: optionalText,
  quotes: orUndefined(readableList(QuoteSchema)),
})

export type CourseQuote = { text: string; attr?: string }
export type Course = Partial<v.InferOutput<typeof FieldsSchema>>

/**
 * The record check stands first, so the fields are read only from a value that passed it.
 */
export const CourseSchema: v.GenericSchema<unknown, Course> = v.pipe(
  v.unknown(),
  v.check(isRecord),
  FieldsSchema,
)

export const COURSE_ITEM_PREFIX = "vexo:course:"

/**
 * Only trims and prefixes: " law " gives "vexo:course:law". Whether the result is a valid item id
 * is not checked here.
 */
export const courseItemKey = (courseId: string): string => COURSE_ITEM_PREFIX + courseId.trim()

export const isDodCourse = ({ school }: Course): boolean => !!school?.includes("北大")

/**
 * One filled field is enough; empty text or 0 credits doesn't count.
 */
const SCHEDULE_FIELDS = [
  "slots",
  "teachers",
  "credits",
  "level",
  "category",
  "code",
  "location",
  "desc",
  "note",
] as const

/** A line of a timetable, as against a programme's course with its notes. */
export const isScheduleCourse = (course: Course): boolean => SCHEDULE_FIELDS.some((name) => course[name])
