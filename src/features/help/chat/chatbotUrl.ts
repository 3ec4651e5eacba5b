import type { ProfileRecord } from '@/data/records/profile/profile'
import { encryptBase64, objectToParams } from '@/helpers/params'
import type { HelpContext } from '../context'

/**
 * Returns the URL of the chatbot's page, with the user, their place and the topic. It contains personal data: never log
 * it.
 */
export function chatbotUrl(page: string, profile: ProfileRecord | null, help: HelpContext, userId: string): string {
  const { provinceSelected, citySelected, faqData } = help
  const params = {
    user_id: profile?.id,
    name: profile?.name || '-',
    phone_number: profile?.phone_number || '-',
    email: profile?.email || '-',
    qiscus_user_id: userId,
    province_code: provinceSelected?.province_code ?? provinceSelected?.code ?? null,
    province_name: provinceSelected?.name ?? null,
    city_code: citySelected?.city_code ?? citySelected?.code ?? null,
    city_name: citySelected?.name ?? null,
    category_code: faqData?.category_code ?? null,
    sub_category_code: faqData?.sub_category_code ?? null,
    faq_code: faqData?.faq_code ?? null,
  }
  return page + objectToParams({ channel: 'ce', params: encryptBase64(JSON.stringify(params), 3) })
}
