import { hex } from '@scure/base'
import { randomBytes } from '@/device/storage/keyValueStore'
import { generateRandomUserID } from '@/helpers/texts'

/** Whoever knows a chat user's id can read their chats: it is nothing but chance. */
export const newChatUserId = () => generateRandomUserID(null, null, hex.encode(randomBytes(16)))
