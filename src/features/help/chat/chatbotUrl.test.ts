import { atob, paramsToObjectUpdate } from '@/helpers/params'
import { chatbotUrl } from './chatbotUrl'

const parseUrl = (url: string) => {
  const { channel, params } = paramsToObjectUpdate(url.split('?')[1])
  return { channel, person: JSON.parse(atob(atob(atob(String(params))))) }
}

it('passes user, place and topic to the chatbot, with placeholders for unknown values', () => {
  const url = chatbotUrl(
    'https://bot.example/chat',
    { id: 7, name: 'Zoë' } as never,
    { citySelected: { city_code: '3171', name: 'Jakarta Pusat' }, faqData: { faq_code: '4.1.1' } },
    'chance',
  )
  expect(url).toMatch(/^https:\/\/bot\.example\/chat\?channel=ce&params=[\w%]+$/)
  expect(parseUrl(url)).toEqual({
    channel: 'ce',
    person: {
      user_id: 7,
      name: 'Zoë',
      phone_number: '-',
      email: '-',
      qiscus_user_id: 'chance',
      province_code: null,
      province_name: null,
      city_code: '3171',
      city_name: 'Jakarta Pusat',
      category_code: null,
      sub_category_code: null,
      faq_code: '4.1.1',
    },
  })
})
