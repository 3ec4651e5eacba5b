import { hex } from '@scure/base'
import { randomBytes } from '@/device/storage/keyValueStore'

const ENDPOINT = 'https://dc.services.visualstudio.com/v2/track'

const asText = (value: unknown) => (typeof value === 'string' ? value : (JSON.stringify(value) ?? ''))

/** Sends single events in the form that Azure Application Insights takes. */
export class TelemetryClient {
  private readonly session = hex.encode(randomBytes(8))

  constructor(
    private readonly key: string,
    private readonly endpoint = ENDPOINT,
  ) {}

  async trackEvent(name: string, properties: Record<string, unknown>): Promise<void> {
    const texts = Object.entries(properties).map(([property, value]) => [property, asText(value)])
    const event = {
      name: `Microsoft.ApplicationInsights.${this.key.replace(/-/g, '')}.Event`,
      time: new Date().toISOString(),
      iKey: this.key,
      tags: { 'ai.session.id': this.session },
      data: { baseType: 'EventData', baseData: { ver: 2, name, properties: Object.fromEntries(texts) } },
    }
    await fetch(this.endpoint, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify([event]),
    })
  }
}
