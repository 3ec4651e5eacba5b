import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { CreateStack } from '@/shell/navigation/stack.types'

export const createStack = createNativeStackNavigator as unknown as CreateStack
