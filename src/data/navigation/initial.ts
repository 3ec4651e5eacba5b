/** Where the app opens for this person. */
export const getInitialRoute = ({ Intro, Token }: { Intro?: unknown; Token?: unknown }) => {
  if (Token) return 'Dashboard'
  return Intro ? 'UserLogin' : 'OnBoarding'
}
