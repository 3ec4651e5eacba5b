import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { ProgressBar } from '@/ui/progress/ProgressBar'

const TICK = 1000

/** A demonstration of the progress bar, which fills by a tenth each second. */
export function Progressable() {
  const [run, setRun] = useState(0)
  const [progress, setProgress] = useState(0)
  const [visible, setVisible] = useState(true)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new run restarts the timer
  useEffect(() => {
    let tenths = 0
    const timer = setInterval(() => {
      setProgress(tenths / 10)
      tenths += 1
      if (tenths > 10) clearInterval(timer)
    }, TICK)
    return () => clearInterval(timer)
  }, [run])

  const reset = () => {
    setProgress(0)
    setRun(run + 1)
  }

  return (
    <View testID="progressable_id_m5y1vd8q" style={styles.screen}>
      {visible && <ProgressBar progress={progress} style={styles.bar} />}
      <Button text="RESET" onPress={reset} />
      <Button transparent text="TOGGLE VISIBILITY" onPress={() => setVisible(!visible)} />
    </View>
  )
}

Progressable.navigationOptions = { title: 'ProgressBar Example' }

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: '#F5FCFF' },
  bar: { margin: 20 },
})
