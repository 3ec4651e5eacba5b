import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import AnimatedProps from 'react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps'

/**
 * Takes the place of the class it extends (docs/web.md), which draws a component anew for each frame of a movement.
 * This one moves what the browser has drawn already.
 */
export default class DirectProps extends AnimatedProps {
  #rest?: ReturnType<typeof setTimeout>

  update() {
    const { style, ...others } = this.__getAnimatedValue()
    const element = this._animatedView
    if (!(element instanceof HTMLElement) || Object.keys(others).length) return super.update()
    // While it moves it lies on a layer of its own: else the browser would put the whole page together anew each time.
    Object.assign(element.style, StyleSheet(style)[1], { willChange: 'opacity, transform' })
    clearTimeout(this.#rest)
    this.#rest = setTimeout(() => Object.assign(element.style, { willChange: '' }), 100)
  }
}
