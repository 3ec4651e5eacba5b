/** Scales a design to another width and keeps its proportions. `newWidth` and `width` are the same. */
export function sizeToScreenRatio(designWidth: number, designHeight: number, width: number) {
  return { width, newWidth: width, height: designWidth > 0 ? (designHeight * width) / designWidth : 0 }
}
