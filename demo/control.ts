import { Hono } from 'hono'
import { phone, text } from './checks'
import { receiveSms } from './codes'
import { openSession, PEOPLE, type PersonName, personById } from './people'
import { allScenarios, reset, state } from './state'

/** What stands beside the backend proper: the demo page and what it and the tests use. */
export const control = new Hono()

control.get('/outbox', (c) => c.json(state.outbox))

control.post('/reset/:scenario?', (c) => {
  const name = c.req.param('scenario')
  return reset(name)
    ? c.json({ status: 1, scenario: state.scenario })
    : c.json(
        {
          status: 0,
          msg: `Known scenarios: ${allScenarios()
            .map((known) => known.name)
            .join(', ')}`,
        },
        404,
      )
})

/** Signs a seeded person in without the login page. */
control.post('/session/:person', (c) => {
  const person = personById(PEOPLE[c.req.param('person') as PersonName])
  if (!person) return c.json({ status: 0, msg: `Known people: ${Object.keys(PEOPLE).join(', ')}` }, 404)
  return c.json({ token: openSession(person) })
})

/** An SMS from somebody's phone, for the codes that people have to send themselves. */
control.post('/sms', async (c) => {
  const body = await c.req.json().catch(() => ({}))
  return c.json({ status: receiveSms(phone(body.from), text(body.text)) ? 1 : 0 })
})
