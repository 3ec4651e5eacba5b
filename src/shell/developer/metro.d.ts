/** What the bundler adds to Node's `require`: all modules of a folder, here each loaded on demand. */
declare namespace NodeJS {
  interface Require {
    context: (
      folder: string,
      deep: boolean,
      files: RegExp,
      mode: 'lazy',
    ) => ((file: string) => Promise<Record<string, never>>) & { keys: () => string[] }
  }
}
