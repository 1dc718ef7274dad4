import { type QuarterStamp, stampNow } from '../../core/calendar'
import { call, later, ops } from '../../core/ops'
import { memorial } from '../../core/shell/decision'
import { S } from '../../core/state'

// In the first three quarters an old servant has a word with the new emperor before he takes his seat.

const PAGES: readonly { title: string; counsel: readonly string[] }[] = [
  {
    title: '登基首季 · 帝业初基',
    counsel: [
      '<b>其一，先坐朝，再翻日子。</b>这一季一件事没议过，【季末结算】点穿了也不动。先帝有一阵不来，殿角的铜鹤里住进了一窝雀。',
      '<b>其二，顶上那个「国库」，点开就是户部。</b>国库、内帑、漕粮，三本账，各还各的债。往后谁劝「先挪一挪」，先问挪哪一本。',
      '<b>其三，税分五档。</b>往重里拨，银子来得快，骂声也快。老奴家里交过最重的那一档，交完，门板还在，门没有了。',
      '<b>其四，看官看三样：才、忠、墨。</b>才是办不办得成，忠是肯不肯办，墨是办完还剩多少。椅子空着，三样一样也没有。',
      '<b>其五，三年开一科。</b>新人进殿，个个说要死谏。皇爷把名字记下，十年后再看谁还在说。',
    ],
  },
  {
    title: '登基二季 · 兵者凶器',
    counsel: [
      '<b>其一，先看【军务▾·兵马】。</b>册上人数最不要紧，看补给与士气。有一样落到六十以下，一万人打不出一万人的仗。',
      '<b>其二，出征走【军务▾·军务】。</b>甲仗、火器、战马，先问哪样最短。老奴的哥哥随过征，三个人合一副甲，天不亮起来抓阄。',
      '<b>其三，军械发到哪一营，便随哪一营走；仗打赢了，赏也要走到那一营。</b>捷报送到宫里只要三天，赏银往回走，常常要三个月。',
      '<b>其四，【军务▾·九边】，别叫关口空着。</b>北兵认路，认的就是哪一处夜里没有灯。',
    ],
  },
  {
    title: '登基三季 · 帝王心术',
    counsel: [
      '<b>其一，厂卫是皇爷在宫外的眼睛，入冬才睁开。</b>养得亮，折子里的假话就短些。只一样：眼睛也爱看主子爱看的。',
      '<b>其二，朝上吵架，有争事的，有争人的。</b>争事的听完再断；争人的，看「党争烈度」，过了六十便要劝。忠心已经薄了的，别放远。在跟前骂，皇爷还听得见。',
      '<b>其三，一世有一世的收场。</b>走过的几朝记在【起居▾·宗庙】，换来的天赋种在标题页的「天赋树」，下一世还在。',
      '<b>其四，【存档】里多抄一份，云上也留一份。</b>哪天宫门推不开，去标题页，把右下角的版号连点五下，单子抄给修门的人。修门的人，老奴见过，不凶。',
    ],
  },
]

/** False when nothing is left to say: then the court opens at once. */
export function askIntroduction(): boolean {
  const page = PAGES[S.quarter - 1]
  if (S.year !== 1627 || !page || S.flags.tutOff || S.flags._tutQ === stampNow()) return false
  S.flags._tutQ = stampNow()
  memorial({
    tag: '老奴 · 顿首',
    title: page.title,
    look: 'audience',
    body: page.counsel.join('\n'),
    choices: [
      { t: '朕知道了', act: call('openCourt') },
      { t: '朕已谙熟，不必再教', hint: '引导永闭——此后再不叨扰（老手点这个）', act: call('endIntroductions') },
    ],
  })
  return true
}
function endIntroductions(): void {
  S.flags.tutOff = 1
  ops.openCourt()
}

const kept = { endIntroductions }
later(kept)
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Kept {}
}
declare module '../../core/state' {
  interface Flags {
    /** the quarter whose page was shown */
    _tutQ: QuarterStamp
    tutOff: 1
  }
}
