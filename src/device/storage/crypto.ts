import { cbc } from '@noble/ciphers/aes.js'
import { base64, hex, utf8 } from '@scure/base'
import { keystore, randomBytes } from '@/device/storage/keyValueStore'
import { buildConfig } from '@/device/system/build'
import { DEVICEINFO } from '@/device/system/deviceInfo'
import { createKey, open, seal } from '@/helpers/envelope'

/** The cipher of the backend's answers. Opening never throws: what can't be opened gives an empty text. */
export class AES {
  createKey(seed: string): string {
    return createKey(seed)
  }

  decrypt(text: string, key: string): string {
    return typeof text === 'string' ? open(text, key) : ''
  }

  /** Protects what the developer tools keep in the build. */
  secretConfigKey(): string {
    return createKey(`${buildConfig.ApplicationId}/tools`)
  }
}

const answerKey = createKey(buildConfig.ApplicationId)

export const crypto = {
  decrypt: (text: string): string => new AES().decrypt(text, answerKey),

  /** The body of a secure request: the payload and what the backend wants to know of the device. */
  encryptWithDeviceInfo: async (payload: Record<string, unknown>, key: string): Promise<string> => {
    const { uniqueId, model, brand, systemName, systemVersion, version } = DEVICEINFO
    const device = { uniqueId, model, brand, systemName, systemVersion, version }
    return seal(JSON.stringify({ ...payload, device }), key, randomBytes)
  },
}

const DEVICE_KEY = 'device-key'
let deviceKey: string | undefined

/** One random key an installation. When it can't be kept, what it protected reads as absent after the next start. */
function storageKey(): string {
  deviceKey ??= keystore.read(DEVICE_KEY)
  if (!deviceKey) {
    deviceKey = hex.encode(randomBytes(32))
    keystore.write(DEVICE_KEY, deviceKey)
  }
  return deviceKey
}

export const rodanaEncrypt = (text: string): string => seal(text, storageKey(), randomBytes)

/** An empty text when the value was not written by this installation. */
export const rodanaDecrypt = (text: string): string => open(text, storageKey())

/** Tells a text from others without telling what it says; every installation has prints of its own. */
export const rodanaPrint = (text: string): string => createKey(`${storageKey()}/${text}`)

/** AES-CBC as the tracking server reads it: a key of 16, 24 or 32 characters, a vector of 16, the result as Base64. */
export async function trackerEncrypt(key: string, iv: string, text: string): Promise<string> {
  return base64.encode(cbc(utf8.decode(key), utf8.decode(iv)).encrypt(utf8.decode(text)))
}

export const ENC = {
  encrypt: (text: string): string => seal(text, answerKey, randomBytes),
}
