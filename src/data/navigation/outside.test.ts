import { outsideTarget, setKnownRoutes } from '@/data/navigation/outside'

setKnownRoutes([
  { name: 'DetailEvent' },
  { name: 'PopupPage', ownParams: ['policyContent'] },
  { name: 'KiravaPin', internal: true },
  { name: 'Community' },
  { name: 'FilterCommunity', internal: true },
  { name: 'CommunityScreens', opens: 'Community' },
])

const circle: Record<string, unknown> = {}
circle.self = circle
let deep: unknown = 1
for (let level = 0; level < 50; level++) deep = { deep }

test.each<[string, unknown, unknown, unknown]>([
  [
    'an object',
    'DetailEvent',
    { id: 5, note: 'Besok: jam 9' },
    { name: 'DetailEvent', params: { id: 5, note: 'Besok: jam 9' } },
  ],
  ['JSON text', 'DetailEvent', '{"id":5}', { name: 'DetailEvent', params: { id: 5 } }],
  [
    'a web address',
    'DetailEvent',
    { url: 'https://a.id/x' },
    { name: 'DetailEvent', params: { url: 'https://a.id/x' } },
  ],
  ['a text that is no JSON', 'DetailEvent', 'id=5', { name: 'DetailEvent', params: undefined }],
  ['a list', 'DetailEvent', [1, 2], { name: 'DetailEvent', params: undefined }],
  [
    'a text with a colon',
    'DetailEvent',
    { body: 'Data: 3 motor' },
    { name: 'DetailEvent', params: { body: 'Data: 3 motor' } },
  ],
  ['functions', 'DetailEvent', { id: 5, onPress: () => {} }, { name: 'DetailEvent', params: { id: 5 } }],
  ['a prototype', 'DetailEvent', '{"id":5,"__proto__":{"admin":1}}', { name: 'DetailEvent', params: { id: 5 } }],
  [
    'a parameter that only the app may give',
    'PopupPage',
    { type: 'privacy-policy', policyContent: {} },
    { name: 'PopupPage', params: { type: 'privacy-policy' } },
  ],
  [
    'a record in the place of a text',
    'DetailEvent',
    { id: 5, title: { text: 'Halo' }, description: 'Besok' },
    { name: 'DetailEvent', params: { id: 5, description: 'Besok' } },
  ],
  ['a tab', 'Activity', { tabIndex: 2 }, { name: 'Activity', params: { tabIndex: 2 } }],
  [
    'a tab inside the dashboard',
    'Dashboard',
    { screen: 'Activity', params: { tabIndex: 2 } },
    { name: 'Activity', params: { tabIndex: 2 } },
  ],
  ['a page that is no tab', 'Dashboard', { screen: 'KiravaPin' }, { name: 'Dashboard' }],
])('opens a route with %s', (_name, navigate, params, expected) => {
  expect(outsideTarget(navigate, params)).toEqual(expected)
})

test.each<[string, unknown, unknown]>([
  ['an unknown route', 'Nowhere', {}],
  ['a name that every object has', 'constructor', {}],
  ['no text as name', { name: 'DetailEvent' }, {}],
  ['an internal route', 'KiravaPin', {}],
  ['an internal route of a group', 'CommunityScreens', { screen: 'FilterCommunity' }],
  ['a script', 'DetailEvent', { url: ' java\nscript:alert(1)' }],
  ['a file, deep inside', 'DetailEvent', { data: [{ pictures: ['file:///etc/passwd'] }] }],
  ['a picture that is none', 'DetailEvent', { image: 'data:text/html,<script>' }],
  ['another app', 'DetailEvent', '{"url":"intent://scan/#Intent;end"}'],
  ['100 KB of parameters', 'DetailEvent', { text: 'x'.repeat(100_000) }],
  ['parameters without an end', 'DetailEvent', circle],
  ['parameters without a bottom', 'DetailEvent', deep],
])('refuses %s', (_name, navigate, params) => {
  expect(outsideTarget(navigate, params)).toBeUndefined()
})
