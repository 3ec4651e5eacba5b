import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import type { OpenPage, PageToOpen, ParamsFor, RouteName } from '@/data/navigation/params'

/** What a link or a push message may do with a route, and how the route comes in. */
export interface RouteOptions {
  /** Opened only from inside the app: never by a link, a push message, a QR code or an action made by the server. */
  internal?: boolean
  /** Says what has just happened, such as a payment: the backend's messages open it, but no link, which anybody can write. */
  isNews?: boolean
  /** Parameters that only the app itself may give: asked for from outside, the screen opens without them. */
  ownParams?: string[]
  /** What is opened from above it never closes it, nor the pages beneath; only going back or home does. */
  isFloor?: boolean
  /** Slides in from the bottom, over the page beneath. */
  sheet?: boolean
  /** This name is a second one of the route named here, which opens in its place. */
  opens?: string
}

interface Route<Params> extends RouteOptions {
  /** Type carrier only; it never holds a value. */
  accepts?: Params
}

export type RouteTable = Record<string, Route<never>>
// biome-ignore lint/suspicious/noExplicitAny: the modules of a feature's screens are told apart by route name only
export type ScreenModule = Record<string, ComponentType<any>>

export interface Feature<Routes> {
  /** Loads all screens of the feature: on the web, one download. */
  load: () => Promise<ScreenModule>
  routes: Routes
}

/** One route. Its screen is the export of the same name in the feature's `screens/index.ts`. */
export const screen = <Params = undefined>(options: RouteOptions = {}): Route<Params> => options

export const feature = <Routes>(load: () => Promise<unknown>, routes: Routes): Feature<Routes> => ({
  load: load as Feature<Routes>['load'],
  routes,
})

type ParamsOf<R> = R extends Route<infer Params> ? Params : undefined
export type RouteParamsOf<F> =
  F extends Feature<infer Routes> ? { [Name in keyof Routes]: ParamsOf<Routes[Name]> } : never

/** What the navigator hands to every screen. */
export interface ScreenProps<Params = undefined> {
  navigation: ScreenNavigation
  route: {
    key: string
    name: RouteName
    params: Params
    /** Which layer of pages this one belongs to: `@/data/store/layers`. */
    layer?: string
  }
}

type AnyNavigation = NativeStackNavigationProp<Record<string, object | undefined>>
type Opener = 'navigate' | 'push' | 'replace'
export interface ScreenNavigation extends Omit<AnyNavigation, Opener | 'popTo' | 'reset'>, Record<Opener, OpenPage> {
  /** Back to an open page, which keeps its other parameters with `merge`. */
  popTo: <Name extends RouteName>(name: Name, params?: ParamsFor<Name>, options?: { merge?: boolean }) => void
  reset: (state: { index: number; routes: PageToOpen[] }) => void
}
