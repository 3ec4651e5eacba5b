import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import { handlers, open, refuse } from './define'
import { modelById, motorPicture } from './models'

export const catalogueHandlers = handlers<typeof catalogueEndpoints>({
  getMotorCatalogDetail: open(({ query }) => {
    const model = modelById(query.variant_id)
    if (!model) throw refuse('Motor tidak ditemukan')
    const { id, name, price } = model
    return { id, name, price, image: motorPicture(model, 'red') }
  }),
})
