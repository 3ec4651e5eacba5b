/** On a phone everything comes with the installation. */
export const restartIfOutdated = async (): Promise<void> => {}
