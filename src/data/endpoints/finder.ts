import { get, post } from './define'

export const finderEndpoints = {
  checkRadiusTorveLoc: post(),
  findNetwork: get(),
  findNetworkDetail: get(),
  findNetworkRidingTest: get(),
  getTorve: get(),
  requestQelCategories: post(),
  requestQelevLocation: post(),
}
