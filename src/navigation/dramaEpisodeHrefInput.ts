/** What names a drama, or one of its episodes when `episodeId` is given. */
export type DramaEpisodeHrefInput = {
  dramaId: string
  episodeId?: string
  entryNonce?: string | number
  locale?: string
  backTarget?: string
  /** The tab whose stack shows it; the story tab when left out. */
  tab?: 'home' | 'library' | 'story'
  hideExitButtonOnOnboarding?: boolean
}
