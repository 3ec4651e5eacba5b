import { LinkType, parseEnum, SurveyStatus } from './enums'

test.each([
  [SurveyStatus, 'ON PROGRESS', 'on_progress'],
  [SurveyStatus, 'on-progress', 'on_progress'],
  [SurveyStatus, 'Finished', 'finished'],
  [LinkType, 'INT', 'int'],
  [LinkType, 'internal', undefined],
  [LinkType, undefined, undefined],
])('in the enum %j, %p means %p', (values, rawValue, value) => {
  expect(parseEnum(values, rawValue)).toBe(value)
})
