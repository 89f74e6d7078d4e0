import { recorded } from '@/platform/crash/fake'
import { CourseRowSchema, StreakDataRowSchema, UserProfileSchema } from './recordSchemas'
import { parseArrayResponse, parseResponse, ValidationError } from './responseValidation'

jest.mock('@/platform/crash', () => require('@/platform/crash/fake'))
beforeEach(() => {
  recorded.breadcrumbs = []
})

const profile = { id: 'u1', native_language: 'en', korean_level: 'advanced' }
const course = { id: 'c', title: 'T', display_order: 1, created_at: 'x', updated_at: 'y', character_id: null }

test.each([
  [true, 'streak as a number', UserProfileSchema, { ...profile, streak: 5 }],
  [
    false,
    'streak without its last day',
    UserProfileSchema,
    { ...profile, streak: { current: 3, longest: 7 } },
  ],
  [
    true,
    'streak with an empty last day',
    UserProfileSchema,
    { ...profile, streak: { current: 3, longest: 7, lastPracticeDate: null } },
  ],
  [false, 'unknown level', UserProfileSchema, { ...profile, korean_level: 'native' }],
  [false, 'no level', UserProfileSchema, { ...profile, korean_level: null }],
  [
    false,
    'a wrong day deep inside',
    UserProfileSchema,
    {
      ...profile,
      notification_schedule: {
        enabled: true,
        frequency: 'daily',
        days_of_week: [],
        times: [{ day: 'someday', time: '09:00', enabled: true }],
      },
    },
  ],
  [true, 'a course for everybody', CourseRowSchema, course],
  [false, 'a course without the character column', CourseRowSchema, { ...course, character_id: undefined }],
  [false, 'items that are null', CourseRowSchema, { ...course, course_items: null }],
  [
    false,
    'an embedded category without its name',
    CourseRowSchema,
    { ...course, course_categories: { id: 'a' } },
  ],
  [false, 'a number sent as text', StreakDataRowSchema, { current_streak: '3' }],
  [true, 'an empty streak', StreakDataRowSchema, {}],
])('valid: %s — %s', (isValid, _name, schema, value) => {
  expect(schema.safeParse(value).success).toBe(isValid)
})

test('a mismatch names the call and the field, not the value, and keeps columns it does not know', () => {
  expect(parseResponse(UserProfileSchema, { ...profile, later_column: 1 }, 'A.b')).toHaveProperty(
    'later_column',
    1,
  )

  const secret = { ...profile, display_name: { private: 'Ada' } }
  const failure = (() => {
    try {
      parseResponse(UserProfileSchema, secret, 'SupabaseService.getUserProfile')
    } catch (error) {
      return error
    }
  })()
  expect(failure).toBeInstanceOf(ValidationError)
  expect((failure as Error).message).toMatch(
    /^Validation failed in SupabaseService\.getUserProfile: display_name/,
  )
  expect(JSON.stringify(recorded.breadcrumbs)).not.toContain('Ada')
})

test('a list stops at its first bad row and names it', () => {
  const rows = [course, { ...course, id: 3 }, { ...course, id: 4 }]
  expect(() => parseArrayResponse(CourseRowSchema, rows, 'CourseService.getCourses')).toThrow(
    /getCourses\[1\]/,
  )
  expect(recorded.breadcrumbs).toHaveLength(1)
  expect(parseArrayResponse(CourseRowSchema, [], 'x')).toEqual([])
})
