import { HAS_CLASSIC_HOME } from '@editions'
import { lazy } from 'react'
import { DashboardLanding } from './DashboardLanding'

/** A build with the newer home page never loads this one. */
const HomeContainer = lazy(async () => ({ default: (await import('../classic/HomeContainer')).HomeContainer }))

export const Landing = HAS_CLASSIC_HOME ? HomeContainer : DashboardLanding
