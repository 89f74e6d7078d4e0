import { asHeard, romanize } from './koreanSounds.ts'

/** Written, heard, romanized. */
const WORDS = `
  한국인 한구긴 hangugin | 일요일 이료일 iryoil | 독일 도길 dogil | 필요해요 피료해요 piryohaeyo | 확인 화긴 hwagin
  생일이 생이리 saengiri | 금요일 그묘일 geumyoil | 편의점 펴늬점 pyeonuijeom | 옷이 오시 osi | 밖에 바께 bakke
  담요 담뇨 damnyo | 조금요 조금뇨 jogeumnyo | 아직요 아징뇨 ajingnyo | 서울역에 서울려게 seoullyeoge | 깻잎 깬닙 kkaennip | 십육 심뉵 simnyuk | 무슨_일 무슨_닐 museun_nil
  잠깐만요 잠깐만뇨 jamkkanmannyo | 거든요? 거든뇨? geodeunnyo? | 정말요 정말료 jeongmallyo | 우산은요 우사는뇨 usaneunnyo | 뭐요 뭐요 mwoyo | 필요 피료 piryo
  스물여섯 스물려섣 seumullyeoseot | 열여덟_시 열려덜_씨 yeollyeodeol_si | 한여름 한녀름 hannyeoreum | 꽃잎 꼰닙 kkonnip | 한_입만 한_님만 han_nimman
  일_년 일_련 il_lyeon | 삼_년 삼_년 sam_nyeon | 할_일이 할_리리 hal_liri | 서울_라면 서울_라면 seoul_ramyeon | 삼_일 삼_일 sam_il
  못_일어나요 몬_니러나요 mon_nireonayo | 못_열어요 몬_녀러요 mon_nyeoreoyo | 못_와요 모_돠요 mo_dwayo
  큰일이에요 크니리에요 keunirieyo | 맛없어요 마덥써요 madeopseoyo | 맛있어요 마시써요 masisseoyo | 첫인상 처딘상 cheodinsang
  갈게요 갈께요 galgeyo | 할게 할께 halge | 할_거야 할_꺼야 hal_geoya | 갈_수_있어요 갈_쑤_이써요 gal_su_isseoyo
  길게 길게 gilge | 알게_됐어요 알게_돼써요 alge_dwaesseoyo | 내일_거기 내일_거기 naeil_geogi | 제_거예요 제_거예요 je_geoyeyo
  물_줄_수 물_줄_쑤 mul_jul_su | 주말_수업 주말_수업 jumal_sueop
  못_해요 모_태요 mo_taeyo | 몇_명 면_명 myeon_myeong | 못_먹어요 몬_머거요 mon_meogeoyo | 몇_월 며_둴 myeo_dwol
  몇_시 멷_씨 myeot_si | 밥_먹어요 밤_머거요 bam_meogeoyo | 밥,_먹어요 밥,_머거요 bap,_meogeoyo
  학교 학꾜 hakgyo | 식당 식땅 sikdang | 여권 여꿘 yeogwon | 비빔밥을 비빔빠블 bibimbabeul | 발소리가 발쏘리가 balsoriga | 밤길은 밤끼른 bamgireun | 앉다 안따 anda | 젊다 점따 jeomda
  감사합니다 감사함니다 gamsahamnida | 작년 장년 jangnyeon | 끝나요 끈나요 kkeunnayo | 정류장 정뉴장 jeongnyujang
  협력 혐녁 hyeomnyeok | 신라 실라 silla | 설날 설랄 seollal | 연락 열락 yeollak | 등산로 등산노 deungsanno
  같이 가치 gachi | 굳이 구지 guji | 닫혀요 다쳐요 dachyeoyo | 끝을 끄틀 kkeuteul
  좋다 조타 jota | 좋아요 조아요 joayo | 좋네요 존네요 jonneyo | 좋습니다 조씀니다 joseumnida | 축하 추카 chuka
  따뜻해요 따뜨태요 ttatteutaeyo | 많이 마니 mani | 싫어요 시러요 sireoyo | 끓는 끌른 kkeulleun | 은행 은행 eunhaeng
  읽어요 일거요 ilgeoyo | 읽고 일꼬 ilgo | 닭고기 닥꼬기 dakgogi | 없어요 업써요 eopseoyo | 여덟 여덜 yeodeol | 밟다 밥따 bapda
`
  .trim()
  .split(/\s*[|\n]\s*/)
  .map((row) => row.split(' ').map((cell) => cell.replaceAll('_', ' ')) as [string, string, string])

test.each(WORDS)('%s is heard as %s and written %s', (written, heard, roman) => {
  expect([asHeard(written), romanize(written)]).toEqual([heard, roman])
})

test('what is no syllable stays, and syllables can be set apart', () => {
  expect(romanize('3시에 K팝 들을래요? 😀', '-')).toBe('3si-e Kpap deu-reul-lae-yo? 😀')
})
