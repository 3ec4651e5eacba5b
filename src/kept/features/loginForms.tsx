import { type LoginFormProps, Password, Submit } from '@/features/account/signin/FormLogin'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { Form, type FormState } from '@/ui/fields/Form'
import { InputField } from '@/ui/fields/InputField'

/** For a road that wants the e-mail address. */
export const FormLoginEmail = ({ form, forgetPassword }: LoginFormProps) => (
  <Form form={form}>
    <form.Field
      name="username"
      component={InputField}
      label="Email"
      keyboardType="email-address"
      autoCapitalize="none"
      maxLength={50}
    />
    <Password form={form} forgetPassword={forgetPassword} />
    <Submit form={form} />
  </Form>
)

/** For a road that goes on with a code instead of a password. */
export const FormLoginPhone = ({ form }: { form: FormState<{ handphone: string }> }) => (
  <Form form={form}>
    <form.Field
      name="handphone"
      component={InputField}
      label="Nomor Handphone"
      validate={FORMIKVALIDATION.validatePhoneNumber}
      keyboardType="phone-pad"
      maxLength={15}
    />
    <Submit form={form} />
  </Form>
)
