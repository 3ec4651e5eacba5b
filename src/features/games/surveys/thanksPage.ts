/** The texts of the last page of every survey. */
export const thanksPage = {
  title: 'Survei telah selesai',
  description:
    'Wah terima kasih telah menyelesaikan survei ini. Kritik dan saran kamu sungguh berarti untuk membantu kami menjadi lebih baik kedepannya',
  imgName: 'thumbFiveStars',
  isImageLarge: true,
  buttonName: 'Selesai',
}
