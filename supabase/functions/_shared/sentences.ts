/** What a message is made of, whatever it says: its sentences and its sighs. */

/** A Japanese keyboard also has letters and digits as wide as its own signs: ＢＴＳ. */
const narrow = (text: string) => text.replace(/[０-９Ａ-Ｚａ-ｚ]/g, (wide) => wide.normalize('NFKC'))

/** As the signs of all languages are written: small letters, and a straight apostrophe. */
export const small = (text: string) => narrow(text).toLowerCase().replaceAll('’', "'")

const withoutAccents = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')

/** For signs that count also when they are typed in haste or on a foreign keyboard: "im", "j'ai pris trop de medicaments". */
export const bare = (text: string) => withoutAccents(small(text)).replace(/[‘´`]/g, "'").replace(/\s+/g, ' ')

/** Finds signs in a bare text: without their accents and apostrophes, and ä also as ae. */
export const inBare = (signs: string) =>
  new RegExp(withoutAccents(signs.replace(/[äöü]/g, '$&e?')).replaceAll("'", "'?"), 'u')

/** Its sentences. In chats they often end without a full stop: 다행이에요 이제 제가 아파요. */
export const partsOf = (text: string) =>
  text.split(
    /(?:(?<=[^\p{L}\p{N}\s'"]|[ㅋㅎㅠㅜ]|[^필중]요|니까)\s+|(?<!thing|where|body|one|[Aa]ny \S+)\s+(?=(?:but|pero|aber|mais|근데|그런데) )|(?<=[。！？、，]|[だいるた]から|ので))(?=[^\P{L}ㅋㅎㅠㅜ]|[¿¡])/u,
  )

/** 감동ㅠㅠ: tears of joy. */
const TOUCHED = /감동|감사|고마|고맙|행복|최고|귀여|귀엽|너무 좋|축하/

/** ㅠㅠ is typed lightly, but a joke or a praise is no answer to it. */
export const isSad = (text: string) =>
  /[ㅠㅜ]|[:=]'?-?\(|T[_.]T|[😢😭😞😔😥🥺💔]/u.test(text) && !TOUCHED.test(text)

/** What is told with it was not that bad: 엄마한테 혼났어요 ㅋㅋ. */
export const LAUGHTER = /ㅋㅋ|ㅎㅎ|笑|哈哈|(?<!\p{L})(lol|lmao|haha|jaja|jeje|mdr|ptdr)/iu

/** Typed more lightly, and 😂 also for tears: no sign that a blow or too many pills are a joke. */
export const SMILE = /[😂🤣😆]|[\p{sc=Hiragana}\p{sc=Katakana}\p{sc=Han}]w+(?!\p{L})/iu

/** Whoever dies there, or is beaten, is nobody that a learner knows. */
const HERO = [
  '주인공|主人公|主角',
  "(?<!\\p{L})(the hero|protagonist|main character|el protagonista|la protagonista|der held|die heldin|le héros|l'héroïne)",
]
const STORY = [
  ...HERO,
  '(드라마|영화|게임|소설|만화|웹툰|애니|꿈)(에서(?! ?지(면|고)|처럼)|속)',
  '(?<!\\p{L}|(hurt|injured|lose|loses|lost|my (leg|arm|foot|hand|ankle|wrist)) )in (the|a|an|this|that|my|her|his|one) (\\S+ )?(drama|movie|film|show|series|episode|game|novel|book|song|scene|dream)(?!\\p{L}| (room|store|shop|theater|theatre))',
  '(ドラマ|映画|ゲーム|小説|漫画|アニメ|夢)(の中)?で(?!も|負け)',
  '(?<!\\p{L})en (la|el|una?|esta|este|mi) (\\S+ )?(serie|película|peli|drama|juego|videojuego|libro|novela|canción|sueño|capítulo|escena)(?!\\p{L})',
  '(劇|電影|遊戲|小說|漫畫|動漫|(?<!睡)夢)[裡裏中]',
  '(?<!\\p{L})(im|in (der|einer|einem|meinem|diesem)) (\\S+ )?(serie|film|drama|spiel(?! (\\S+ ){0,3}(verletzt|gebrochen))|buch|roman|lied|traum|folge|szene|krimi)(?!\\p{L})',
  '(?<!\\p{L})dans (la|le|un|une|mon|ce|cette) (\\S+ )?(série|film|drama|jeu|livre|roman|chanson|rêve|épisode|scène)(?!\\p{L})',
]
const hero = inBare(HERO.join('|'))
const story = inBare(STORY.join('|'))

/** What the one in a film wants, or does. */
export const isOfAHero = (part: string) => hero.test(bare(part))

/** What happens to anybody in a film, a game or a dream. */
export const isOfAStory = (part: string) => story.test(bare(part))
