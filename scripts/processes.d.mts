import type { ChildProcess, SpawnOptions } from 'node:child_process'

export function start(command: string, args: string[], options?: SpawnOptions): ChildProcess
export function stop(child: ChildProcess): void
export function stopAll(): void
export function freePort(preferred: number): Promise<number>
export function waitFor(url: string, seconds: number, child?: ChildProcess): Promise<boolean>
