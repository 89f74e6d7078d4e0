/** Whoever is called by another name in films and calls than learners read. */
const KOREAN_NAMES: Record<string, string> = { Vezid: '도민', Zuduz: '민지', Rovizura: '한결' }

/** What stands beside a speaker: the name that learners read, and before it the one they hear. */
export function withKoreanName(name: string): string {
  const names = Object.entries(KOREAN_NAMES).find((both) => both.includes(name))
  return names ? `${names[1]} ${names[0]}` : name
}
