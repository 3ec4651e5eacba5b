import { getAsyncResourceParams, getProfileFormValidations, getProfileInputFieldDisabled } from './fields'

const validate = (field_code: string, value: unknown, is_mandatory = true, isRequireEmail = false) =>
  getProfileFormValidations(
    { field_code, label: 'Jawaban', is_mandatory },
    { editProfile: { isRequireEmail } },
  )?.(value)

test.each<[string, unknown, string | undefined]>([
  ['address', '', 'Masukkan Jawaban'],
  ['gender', undefined, 'Masukkan Jawaban'],
  ['gender', { label: 'Laki-laki', value: 0 }, undefined],
  ['hobby', [], 'Masukkan Jawaban'],
  ['wa_number', '', undefined],
  ['wa_number', '0812', 'Format nomor handphone tidak valid'],
  ['email', '', undefined],
  ['id_number', '12', 'Pastikan nomor KTP sudah benar'],
  ['postal_code', '12a', 'Hanya boleh angka'],
  ['constructor', '', 'Masukkan Jawaban'],
])('required %s with %j: %s', (code, value, message) => {
  expect(validate(code, value)).toBe(message)
})

test('what need not be answered may stay empty; the e-mail address by the dealer’s word', () => {
  expect(validate('address', '', false)).toBeUndefined()
  expect(validate('email', '', false, true)).toBe('Masukkan Email')
})

test('a region waits for the one it lies in, and is looked up there', () => {
  expect(getProfileInputFieldDisabled('phone_number', {})).toBe(true)
  expect(getProfileInputFieldDisabled('province_code', {})).toBe(false)
  expect(getProfileInputFieldDisabled('city_code', {})).toBe(true)
  expect(getProfileInputFieldDisabled('city_code', { province_code: { value: '31' } })).toBe(false)
  expect(getAsyncResourceParams('city_code', { province_code: { value: '31' } })).toEqual({ province_code: '31' })
  expect(getAsyncResourceParams('village_code', { subdistrict_code: { value: 'x', id: 7 } })).toEqual({ path: 7 })
})
