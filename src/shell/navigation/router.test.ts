import { CommonActions, type NavigationAction, StackActions, StackRouter } from '@react-navigation/native'
import { openingRules } from '@/shell/navigation/router'

const options = {
  routeNames: ['Dashboard', 'MyMotor', 'Motor_Detail', 'Motor_SearchEngine', 'Community', 'CommunityDetail'],
  routeParamList: {},
  routeGetIdList: {},
}
const original = StackRouter({})
const router = { ...original, ...openingRules(original as never) } as typeof original

const after = (...actions: NavigationAction[]) => {
  let state = router.getInitialState(options)
  for (const action of actions) {
    const next = router.getStateForAction(state, action as never, options)
    if (!next) throw new Error(`${action.type} was not handled`)
    state = router.getRehydratedState(next, options)
  }
  return state.routes.map(({ name, params }) => (params ? [name, params] : name))
}
const open = (name: string, params?: object) => CommonActions.navigate(name, params)

test.each<[string, NavigationAction[], unknown[]]>([
  [
    'a screen that is open is returned to, with its new parameters',
    [open('Motor_Detail', { id: 1 }), open('MyMotor'), open('Motor_Detail', { id: 2 })],
    ['Dashboard', ['Motor_Detail', { id: 2 }]],
  ],
  [
    'a screen that is returned to without parameters keeps its own',
    [open('Motor_Detail', { id: 1 }), open('MyMotor'), open('Motor_Detail')],
    ['Dashboard', ['Motor_Detail', { id: 1 }]],
  ],
  [
    'a tab is opened by its bare name, over whatever is open',
    [open('MyMotor'), open('Activity', { tabIndex: 2 })],
    [['Dashboard', { screen: 'Activity', params: { tabIndex: 2 } }]],
  ],
  [
    'a tab can replace the stack',
    [open('MyMotor'), CommonActions.reset({ index: 0, routes: [{ name: 'Profile' }] })],
    [['Dashboard', { screen: 'Profile', params: undefined }]],
  ],
  [
    'there is never a second dashboard',
    [open('MyMotor'), StackActions.replace('Dashboard'), StackActions.push('Find')],
    [['Dashboard', { screen: 'Find', params: undefined }]],
  ],
  ['a second name opens the first', [open('MotorSearchEngine')], ['Dashboard', 'Motor_SearchEngine']],
  [
    'a group of screens opens at the one that is named',
    [open('CommunityScreens', { screen: 'CommunityDetail', params: { communityId: 3 } })],
    ['Dashboard', ['CommunityDetail', { communityId: 3 }]],
  ],
  [
    'unknown names do nothing, whatever way they come',
    [
      open('Nowhere'),
      StackActions.push('Nowhere'),
      StackActions.replace('Nowhere'),
      CommonActions.reset({ index: 0, routes: [{ name: 'Nowhere' }] }),
    ],
    ['Dashboard'],
  ],
])('%s', (_name, actions, expected) => {
  expect(after(...actions)).toEqual(expected)
})
