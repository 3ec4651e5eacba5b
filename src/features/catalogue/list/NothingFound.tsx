import { EmptyList } from '@/ui/fallbacks/EmptyList'

const MAGNIFIER = { iconName: 'iconEmptyMagnifierGlass', iconType: 'png' }

export const NothingFound = () => (
  <EmptyList
    {...MAGNIFIER}
    headerTextEmpty="Produk Tidak Ditemukan"
    textEmpty="Silakan coba lagi dengan mengubah filter atau gunakan kata kunci lain."
  />
)

/** Prices differ from place to place: without one there is nothing to show. */
export const NoPlace = ({ onChoose }: { onChoose: () => void }) => (
  <EmptyList
    {...MAGNIFIER}
    headerTextEmpty="Yuk pilih lokasi kamu"
    textEmpty="Untuk melanjutkan proses ini, silahkan pilih lokasi kamu terlebih dahulu yaa!"
    button
    buttonText="Pilih lokasi"
    handleButton={onChoose}
  />
)
