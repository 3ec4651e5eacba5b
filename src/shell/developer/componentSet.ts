import type { ComponentType } from 'react'

type Module = Record<string, ComponentType<object> | undefined>

/** Every shared component, each in a download of its own. */
const modules = require.context('../../ui', true, /\/[A-Z]\w+\.tsx$/, 'lazy')
const fileByName = new Map(modules.keys().map((file) => [file.slice(file.lastIndexOf('/') + 1, -4), file]))

export const componentNames = [...fileByName.keys()].sort()

export async function loadComponent(name: string): Promise<ComponentType<object> | undefined> {
  const file = fileByName.get(name)
  const module: Module = file ? await modules(file) : {}
  return module[name]
}
