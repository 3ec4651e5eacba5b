import type { MdConfig } from '@/data/records/config'
import type { PictureName } from '@/ui/pictures/generated/names'

export type { MdConfig }

/** These codes name pictures. A new one joins `DEALERS` in scripts/pictures/specials.mjs: `build.mjs` draws it. */
type MainDealer<Name = PictureName> = Name extends `FABChatBot_${infer Code}` ? Code : never

/** Everything in which one dealer's app differs from another's. */
export interface Edition {
  AppName: string
  /** The name alone, as in the word mark and on the signs of its dealers. */
  brandName: string
  /** The dealer's colour, dark enough for white letters. Every other shade, also in the pictures, follows from it. */
  mainColor: string
  /** Short lower-case name: chooses the form of authenticity codes, and travels with insurance requests. */
  uniqueName: string
  /** Android's application id. The keys for the backend's answers are made of it, so the backend must know it. */
  ApplicationId: string
  /** The main dealer's code and id. By the id the backend tells whose app is asking. */
  MDCode: MainDealer
  MDID: string

  mainVersion: string
  versionName: string
  /** Compared with the version in the store. */
  versionCode: number
  userVersion: string

  /** How many vouchers one service booking may have, unless the configuration says otherwise. */
  voucherStacking: number

  /** What the dealer offers; the backend's configuration may replace any top-level key. */
  mdConfig: MdConfig

  /** Base addresses and keys of outside services. A service without its key stays off. */
  GooleMapBaseUrl: string
  GoogleMapsApiKey: string
  GoogleWebClientId: string
  QiscusAppID: string
  /** Where the agents' service begins a chat, and where its messages go. */
  chat: { startUrl: string; url: string }
  AppInsightsInstrumentationKey: string
  AppInsightsUrl: string
  facebook: { appId: string; clientToken: string }
  /** The installation tracker: its key has 16, 24 or 32 characters, its vector 16. */
  brisaTrackerEnable: boolean
  brisaTracker: { sdkApiBaseUrl: string; sdkApiKey: string; aesSecret: string; aesIV: string }
  orvelpay: { url: string; sdkToken: string }

  ios: { appleAppId: string; PRODUCT_BUNDLE_IDENTIFIER: string }
  hide: { iosSocmedLogin: boolean }
  /** Opens the developer pages: a key, and the e-mail addresses (or "@domain") that may use them. Empty: closed. */
  developer: { key: string; emails: string[] }
  /** Folder of the pictures of promo programmes and their bonuses. */
  promoPicturesUrl: string
  /** Where the backend's staff uploads them: an address there stands for the picture of that name in the folder. */
  uploadHost: string
  /** Address that shared links start with, unless the backend names another. */
  shareUrl: string
  /** Web page that shared links lead to where the app isn't installed. */
  shareTarget: string
  /** Address of the authenticity codes on motorcycles, in the editions that have one. */
  qtrustUrl: string
  /** Begins the short links on the labels of genuine oil and parts, without "https://". */
  labelLinkPrefix: string
  /** Where the partner's registration form for events leads once it is done. */
  eventRegisteredUrl: string
  /** What the maker offers its customers after the sale. */
  afterSalesUrl: string
  /** The homecoming programme's own page, on which its trucks can be followed. */
  homecomingUrl: string
  TermsUrl: string
  FaqUrl: string
  TermsImage: string
}
