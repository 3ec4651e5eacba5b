import { View } from 'react-native'
import { CardPromo } from '@/ui/cards/CardPromo'
import { CardVoucher } from '@/ui/cards/CardVoucher'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'
import { LONG, LONG_TITLE, picture } from './texts'

const GAP = { gap: 16 }
const noop = () => {}
const offer = {
  title: 'Gratis Oli Mesin 0,8 L',
  imgPromo: picture('voucher-oil'),
  vendor: picture('logo-torve'),
  expiryDate: '28 Des 2026',
  actionCard: noop,
  btnAction: noop,
}

const Vouchers = () => (
  <View style={GAP}>
    <CardVoucher />
    <CardVoucher border shadow={false} icon="iconVoucherYellow" righIcon="iconRightArrow" title="5 Voucher Tersedia" />
    <CardVoucher border shadow={false} icon="iconVoucherYellow" selected title={LONG_TITLE} description={LONG} />
    <CardVoucher border shadow={false} icon="iconVoucherYellow" iconDisabled="iconVoucherGray" disable btnDisabled />
    <CardVoucher border shadow={false} iconDisabled="iconVoucherGray" selected disable btnDisabled title="Gratis Oli" />
  </View>
)

const Promos = () => (
  <View style={GAP}>
    <CardPromo {...offer} point={1500} btnText="Beli" />
    <CardPromo {...offer} btnText="Lihat Detail" disable ribbon ribbonText="Hangus" ribbonColor="#ffaa00" />
    <CardPromo {...offer} title={LONG_TITLE} btnText="AMBIL" isSearchMode saveBtnAction={noop} imgPromo="" />
    <CardPromo
      {...offer}
      ribbonKPB
      ribbonKPBText="Servis Gratis 3 (KPB 3)"
      btnText="Batalkan"
      btnBordered
      isSelected
      leftMessage="Terpasang"
      messageStyle={{ color: appColors.collection.green_v3 }}
      messageIcon="verifiedIcon"
    />
    <CardPromo {...offer} withCheckbox isChecked btnBordered onPressCheck={noop} />
    <CardPromo
      {...offer}
      withCheckbox
      isNotEligible
      showStickerInfo
      stickerInfoText="Min. Biaya Servis Rp 100.000"
      additionalInfo={LONG}
      additionalInfoType="error"
      onPressCheck={noop}
    />
  </View>
)

const Packages = () => (
  <View style={{ gap: 16, marginHorizontal: -16 }}>
    <CardPromo
      cardType="contractService"
      contentType="listContractService"
      title="Paket Servis Setahun"
      packageDetail={[{ package_name: 'Servis lengkap 4 kali' }, { name: 'Oli mesin 4 botol' }, {}]}
      price={480_000}
      promoPrice={399_000}
      imgPromo={picture('package-plus')}
      vendor={picture('logo-torve')}
      ribbon
      ribbonText="Promo"
      btnText="Beli"
    />
    <CardPromo cardType="contractService" title="" imgPromo="" vendor={picture('logo-velmo')} />
  </View>
)

export const offers: Samples = { CardVoucher: Vouchers, CardPromo: Promos, ContractServiceCard: Packages }
