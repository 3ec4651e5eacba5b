/** Does nothing: Android doesn't report what is scrolled out of view, so everything on the page counts as visible. */
export const watchVisibility = (_element: unknown, _onChange: (isVisible: boolean) => void) => () => {}
