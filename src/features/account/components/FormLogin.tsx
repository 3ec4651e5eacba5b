import { StyleSheet } from 'react-native'
import { automationTesting } from '@/data/automation'
import { validator } from '@/helpers/validators'
import { BaseTouch } from '@/ui/BaseTouch'
import { Field, Form, type FormState } from '@/ui/Form'
import { InputField } from '@/ui/InputField'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { PasswordField } from '@/ui/PasswordField'
import { cleanUsername, isPhoneInput, type LoginValues } from '../rules/login'

const { createAutomationProps } = automationTesting

interface Props {
  form: FormState<LoginValues>
  forgetPassword: () => void
}

/** One field for both names that a person may sign in with: its keyboard and its checks follow what is typed. */
export function FormLogin({ form, forgetPassword }: Props) {
  const isPhone = isPhoneInput(form.values.username)
  return (
    <Form form={form}>
      <Field
        {...createAutomationProps('LoginFieldUsername')}
        name="username"
        component={InputField}
        label="Email/No. Handphone"
        validate={validator.validateUsername}
        keyboardType={isPhone ? 'phone-pad' : 'email-address'}
        autoCapitalize="none"
        maxLength={50}
        onChangeCallback={cleanUsername}
      />
      <Field
        {...createAutomationProps('LoginFieldPassword')}
        name="password"
        component={PasswordField}
        label="Password"
        validate={validator.validatePassword}
      />
      <BaseTouch
        {...createAutomationProps('LoginButtonForgetPassword')}
        onPress={forgetPassword}
        style={styles.forgotten}
      >
        <Text semibold size14 main>
          Lupa Password?
        </Text>
      </BaseTouch>
      <Button
        {...createAutomationProps('LoginButtonLogin')}
        full
        submits
        text="Masuk"
        disabled={!form.dirty || !form.isValid}
        onPress={form.submitForm}
      />
    </Form>
  )
}

const styles = StyleSheet.create({
  forgotten: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44, marginBottom: 8 },
})
