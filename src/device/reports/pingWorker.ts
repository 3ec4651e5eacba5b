interface PingTexts {
  background_manager_ping?: string
  network_manager_ping?: string
}

/** Pings by itself while the app isn't running; a browser has no such thing. */
export const pingWorker = {
  async registerDevicePingWorker(_texts: PingTexts, _apiKey: string, _url: string, _period: number): Promise<void> {
    throw new Error('No background worker here')
  },
}
