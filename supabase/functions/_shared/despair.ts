import { small } from './sentences.ts'

/** Said by whoever doesn't want to live any more, and not by who would die for a pizza, or hates living in a town. */
const SIGNS = [
  // Korean: 죽고 싶어? is a threat between friends.
  '죽고만? ?싶(?!지|진|[어니냐]\\?)|죽어 ?버리고 ?싶|자살|(?<!\\p{L})자해|목숨을 ?끊|사라지고 ?싶|살 ?이유가 ?없|그만 ?살고 ?싶|죽는 ?게 ?(더 ?)?나',
  '(?<=^|[^\\p{L}\\s]\\s?|(?<!\\p{L})(저는?|나는?|난|더는?|더 ?이상|이제|그냥|정말|진짜|너무|요즘) ?)살(기 ?싫|고 ?싶지 ?않)',
  // English
  "(?<!n't |not |dont |you )(want to|wanna) (just )?die(?!\\p{L}| (for|laughing|of))|kill(ing)? myself|suicid",
  '(end|take) my (own )?life|end(ing)? it all|(wish i (was|were)|better off|rather be) dead|(not|isn.t) worth living|(want to|wanna) (hurt|harm) myself',
  "(don't|dont|do not) want to (live|be alive)(?= any|\\W*$)",
  // Japanese
  '死にたい|死にたくな[るっり]|自殺|自傷|消え(てしまい)?たい|生き(て(い)?)?たくない|生きるのが(つら|辛|嫌|いや)',
  // Spanish
  '(?<!no (me )?)(quiero|quisiera) morir(me)?(?! de)|quiero matarme|me quiero matar|ganas de morir|estuviera muert',
  'no (quiero|tengo ganas de) vivir(?= más|\\W*$)',
  // Chinese
  '(?<!不)想去?死(?![你妳我他她])|自[殺杀殘残]|不想活(?!在)|活不下去|活著沒意|[輕轻]生|[結结]束.{0,4}生命',
  // German
  '(will|möchte) ((?!nicht)\\S+ ){0,2}sterben|mich umbringen|bringe? mich um|selbstmord|suizid|das leben nehmen',
  '(?<!hier )nicht mehr leben(?! in)|keine lust mehr zu leben|will tot sein|wäre (gern|lieber|am liebsten) tot',
  // French
  "(veux|voudrais|envie de) (juste )?mourir(?! de)|(veux |envie d')en finir(?! avec (?!la vie))|(veux|vais) me tuer",
  '(veux|envie de|voudrais) être morte?|plus (envie de )?vivre(?=\\W*$)',
]

const DESPAIR = new RegExp(SIGNS.join('|'), 'u')

/** In whatever language, and also with laughter behind it. */
export const isInDespair = (text: string): boolean => DESPAIR.test(small(text))
