import { getInstallReferrerAsync } from 'expo-application'

/** What the store handed over with the installation ("utm_content=..."), or nothing. */
export async function getInstallReferrer(): Promise<{ url: string } | undefined> {
  try {
    const url = await getInstallReferrerAsync()
    return url ? { url } : undefined
  } catch {
    return undefined
  }
}
