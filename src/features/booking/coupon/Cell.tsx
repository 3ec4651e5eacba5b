import { StyleSheet } from 'react-native'
import { LabelledValue } from '../components/LabelledValue'

interface Props {
  label: string
  value?: string | number | null
  /** As wide as the page: for what is long. */
  wide?: boolean
}

/** One fact; half as wide as the page, so that two short ones stand side by side. */
export const Cell = ({ label, value, wide }: Props) => (
  <LabelledValue label={label} value={value || '-'} style={wide ? styles.wide : styles.cell} />
)

export const cellStyles = StyleSheet.create({ row: { flexDirection: 'row' } })

const styles = StyleSheet.create({ cell: { width: '50%', marginBottom: 0 }, wide: { marginBottom: 0 } })
