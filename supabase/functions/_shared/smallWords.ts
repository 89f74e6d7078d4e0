const words = (list: string) => new Set(list.trim().split(/\s+/))

/** Words that stand in sentences about anything: they don't tell which of a few sentences is meant. */
const SMALL_WORDS: Record<string, Set<string>> = {
  en: words(`
    a an the i you it we he she they me my your our this that these those there here
    am are is was be do does did have has had can could will would should want like go get tell
    i'm you're it's that's i'd i'll let's to of in on at for from with and or but so too very now then just
    what how where when who why
    take taking come up some one little about please tonight really`),
  de: words(`
    ich du er sie es wir ihr mir mich dir dich mein meine meinen dein deine deinen ein eine einen der die das den dem
    bin bist ist sind war habe hast hat will möchte kann geht gehen mach machen und oder aber zu zum zur im in am an
    auf mit bei so sehr auch noch schon jetzt dann gut gute was wie wo wann wer warum
    nimm nimmt komm komme da bitte etwas bisschen heute wirklich`),
  fr: words(`
    je tu il elle on nous vous me te moi toi le la les un une des du de mon ma ton ta mes tes ce cette ça
    suis es est ai as a va vas veux peux fais dis et ou mais à au en dans pour avec sur si très aussi plus bien bon
    bonne maintenant alors que quoi comment où quand qui pourquoi j'ai c'est j'en d'un d'une
    prends prend prenez prenons viens allez allons fait peu aujourd'hui vraiment s'il plaît`),
  es: words(`
    yo tú él ella me te mi tu mis tus lo la el los las un una de del a al en con por para y o pero que
    soy es está estoy estás son tengo tienes quiero quieres puedo ir voy muy más también ahora ya bien
    qué cómo dónde cuándo quién
    ve ven va vamos iré toma tome hay hace poco hoy favor`),
  ja: words(`
    今 今日 私 何 ですか ですね ですよ ますか ますね でした ました いです くださ とても どんな がいい から
    乗 行 来 少 ってく てくだ ださい しまし ありま`),
  zh: words(`
    我 你 妳 他 她 的 了 嗎 呢 吧 啊 一 個 有 在 是 這 那 很 太 也 都 就 還 想 要 去 來 會 可 以 能 得 到 多 少 點 好 說 現
    什 麼 怎 樣 哪 裡 為 今 天 們 請 已 經 搭 坐 下 次 真 時 候 給 您 最 把`),
}

export const isSmallWord = (word: string, language: string): boolean =>
  SMALL_WORDS[language.slice(0, 2).toLowerCase()]?.has(word) ?? false
