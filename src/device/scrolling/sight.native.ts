/** Android doesn't tell what is scrolled away: there everything on the page counts as seen. */
export const watchSight = (_part: unknown, _tell: (isInSight: boolean) => void) => () => {}
