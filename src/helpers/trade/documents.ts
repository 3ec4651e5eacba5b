/** Texts of the pages where the validity of a driving licence or a registration document is given. */
export function simStnkData() {
  return {
    expired: {
      title: 'Masa Berlaku Habis',
      simTitle: 'Yuk perpanjang SIMmu',
      simText: 'Agar berkendara dengan \n tenang dan nyaman',
      stnkTitle: 'Yuk perpanjang STNKmu',
      stnkText: 'Agar berkendara dengan \n tenang dan nyaman',
      text: 'Apakah kamu yakin mau \n melanjutkan update data?',
      textSIM: 'Apakah kamu yakin mau \n melanjutkan update data SIM?',
      textSTNK: 'Apakah kamu yakin mau \n melanjutkan update data STNK?',
      iconName: 'img-attention',
      buttonYes: 'Lanjut',
      buttonNo: 'Perbaiki',
    },
    info: {
      buttonText: 'Mengerti',
      sim: [
        {
          title: 'SIM sesudah September 2019',
          img: 'simTop',
          description: 'Masa berlaku berada dibawah foto',
        },
        {
          title: 'SIM sebelum September 2019',
          img: 'simBottom',
          description: 'Masa berlaku berada dibawah no. SIM',
        },
      ],
      stnk: [{ img: 'stnkInfo', description: 'Masa berlaku kendaraan tertera \n pada bagian bawah STNK' }],
    },
    input: {
      format: 'YYYY-MM-DD',
      formatValue: 'dddd, DD MMMM YYYY',
      rightIcon: 'iconAskRed',
      sim: { label: 'Masa Berlaku SIM', placeholder: 'Masa Berlaku SIM' },
      stnk: { label: 'Masa Berlaku STNK', placeholder: 'Masa Berlaku STNK' },
    },
  }
}
