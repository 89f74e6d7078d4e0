/** Schemes that a browser can hand on; it can't tell whether another app answers. */
const HANDED_ON = /^(https?|mailto|tel|sms):/i

export const links = {
  canOpen: async (url: string): Promise<boolean> => HANDED_ON.test(url),
  open: async (url: string): Promise<void> => {
    if (!HANDED_ON.test(url)) throw new Error('This kind of link opens only on a phone')
    if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener')
    else window.location.href = url
  },
  /** A browser keeps its settings out of a page's reach. */
  openSettings: async (): Promise<void> => {},
}
