import { appColors } from '@/ui/theme'

const { collection } = appColors

/** The colours of the chat. */
export const CONFIG = {
  backgroundChat: '#f5f4f9',
  backgroundBubbleLeft: '#ffffff',
  backgroundBubbleRight: collection.main,
  colorMyText: '#ffffff',
  colorOpponentText: '#444444',
  backgroundBubble: '#EDF2F7',
  backgroundPreview: '#d9dee3',
  colorTimer: '#A0AEC0',
  colorPrimary: collection.main,
}

export const COLORS = {
  greyTextLight: '#c4c6c3',
  yellow: '#f9d14e',
  white: '#fff',
  link: '#2980b9',
}
