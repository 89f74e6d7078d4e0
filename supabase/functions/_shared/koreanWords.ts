/**
 * What the sound rules cannot know from the letters. Each entry respells a word, wherever it occurs, just far
 * enough for the rules to do the rest, and keeps its number of syllables.
 */

const pairs = (list: string) =>
  list
    .trim()
    .split(/,\s*/)
    .map((pair) => pair.split('→') as [written: string, respelled: string])

/**
 * Compounds, and pairs said in one breath, whose seam is heard: an inserted ㄴ, which is ㄹ after ㄹ, or a first part
 * that ends as it would alone. Romanized too.
 */
export const SEAMS = pairs(`
  담요→담뇨, 깻잎→깻닢, 꽃잎→꽃닢, 나뭇잎→나뭇닢, 솔잎→솔닢, 단풍잎→단풍닢, 색연필→색년필, 한여름→한녀름,
  십육→십뉵, 백육→백뉵, 천육→천뉵, 두통약→두통냑, 알약→알냑, 물약→물냑,
  식용유→식용뉴, 휘발유→휘발뉴, 배낭여행→배낭녀행, 신혼여행→신혼녀행,
  집안일→집안닐, 볼일→볼닐, 별일→별닐, 웬일→웬닐, 무슨 일→무슨 닐, 무슨 이야기→무슨 니야기, 무슨 요일→무슨 뇨일,
  이런 일이→이런 닐이, 이런 일은→이런 닐은, 한 일이→한 닐이, 한 일은→한 닐은, 할 일이→할 릴이, 할 일은→할 릴은,
  일 년→일 련, 칠 년→칠 련, 팔 년→팔 련, 한 입→한 닙, 옷 입→옷 닙, 잘 입→잘 립,
  서울역→서울녁, 부산역→부산녁, 강남역→강남녁, 시청역→시청녁, 명동역→명동녁, 경복궁역→경복궁녁,
  전철역→전철녁, 지하철역→지하철녁,
  맛없→맏없, 멋없→먿없, 첫인상→처딘상, 겉옷→걷옷, 웃어른→욷어른, 값어치→갑어치, 끝없→끋없,
  팬레터→팬네터, 등산로→등산노, 의견란→의견난, 생산량→생산냥, 음운론→음운논
`)

/** Words with a tense consonant that no rule predicts. Only heard: romanization does not write tensing. */
export const TENSED = pairs(`
  물고기→물꼬기, 비빔밥→비빔빱, 아침밥→아침빱, 점심밥→점심빱, 눈사람→눈싸람, 물병→물뼝, 발소리→발쏘리,
  빵집→빵찝, 술집→술찝, 피자집→피자찝, 치킨집→치킨찝, 밤길→밤낄, 밤공기→밤꽁기,
  손가락→손까락, 발가락→발까락, 길거리→길꺼리, 강가→강까, 창가→창까, 용돈→용똔, 거스름돈→거스름똔, 열쇠→열쐬,
  여권→여꿘, 태권도→태꿘도, 입장권→입장꿘, 승차권→승차꿘, 신분증→신분쯩, 학생증→학생쯩, 사원증→사원쯩,
  달빛→달삧, 불빛→불삧, 별빛→별삧, 출근길→출근낄, 퇴근길→퇴근낄, 일자리→일짜리, 된장국→된장꾹, 방값→방깞,
  차별점→차별쩜,
  문자→문짜, 글자→글짜, 한자→한짜, 인기→인끼, 조건→조껀, 사건→사껀, 치과→치꽈, 내과→내꽈, 장점→장쩜, 단점→단쩜,
  일주일→일쭈일, 일단→일딴, 일정→일쩡, 일등→일뜽, 절대→절때, 실수→실쑤, 열심→열씸, 결정→결쩡, 결제→결쩨,
  출장→출짱, 발전→발쩐, 칠십→칠씹, 팔십→팔씹, 열정→열쩡, 신다→신따,
  오늘 밤→오늘 빰, 이번 주→이번 쭈, 다음 주→다음 쭈, 이번 달→이번 딸, 다음 달→다음 딸,
  열 시→열 씨, 열 개→열 깨, 열 장→열 짱, 여덟 시→여덟 씨, 여덟 개→여덟 깨
`)
