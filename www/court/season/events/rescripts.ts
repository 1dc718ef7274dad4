import { change } from '../../../core/effects'
import { type Answer, raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain } from '../../../core/state'
import { afresh, inTurn } from '../../../core/wordings'
import { membersOf } from '../../../officials/factions/dealing'
import { partyEnemyOf } from '../../../officials/offices/parties'
import { moveLoyalty } from '../../../officials/register/hearts'

// The cabinet proposes what the strongest party wants, and the emperor signs it or sends it back.

interface Way {
  hint: (party: string, rival: string) => string
  does: (party: string, rival: string) => void
}
interface Petition {
  /** several cases of it */
  asks: readonly ((party: string, rival: string) => string)[]
  approved: Way
  refused: Way
}
function sway(party: string, by: number): void {
  for (const official of membersOf(party)) moveLoyalty(official, by)
}

const PETITIONS: readonly Petition[] = [
  {
    asks: [
      (party) =>
        `<b>请擢党人</b>：今晨奏匣一开，最上头又是${party}的，请不次擢用同门三人：荐语写了六行，履历半行。内阁的票拟已经贴好：「允宜破格。」三个人里，有一个姓名还空着。`,
      // 候缺 · 六员里五员是他们的 · 余下一员候得最久，票拟：资浅
      (party) =>
        `<b>请擢党人</b>：部推升转六员，${party}占了五员，票拟俱准。余下一员别无门户，候缺十一年，是六人里最久的。他那一行批着：「资浅，再候。」`,
      // 荐语 · 八篇都夸他孝 · 没有一篇说他做过什么
      (party) =>
        `<b>请擢党人</b>：${party}八人合荐一人为京堂，八篇荐语都夸他孝，没有一篇说他做过什么官。票拟：「孝者必忠，准。」他父亲也在这八人里。`,
    ],
    approved: {
      hint: () => '其党弹冠：党人忠心+4、功勋暗长；清议侧目（文官-1）',
      does(party) {
        sway(party, 4)
        for (const official of membersOf(party)) gain(official, 'merit', 3)
        change({ wenguan: -1 })
      },
    },
    refused: {
      hint: () => '驳回其荐：其党衔怨（忠-3）、烈度+2、皇威+1',
      does(party) {
        sway(party, -3)
        change({ partyHeat: 2, authority: 1 })
      },
    },
  },
  {
    asks: [
      (party, rival) =>
        `<b>劾奏异党</b>：${party}的本子压着六百里军报先呈上来，劾${rival}诸臣，请尽数罢斥。罪状说「另具清单」，清单没有附来；内阁的票拟倒先到了：「依议。」`,
      // 门簿 · 劾人夜夜有客 · 客人一半是他们自己的
      (party, rival) =>
        `<b>劾奏异党</b>：${party}劾${rival}某官交结匪人，家中夜夜有客。取他的门簿来查，客人倒有一半是${party}的。内阁票拟：「罢之。」门簿留中。`,
      // 丁忧 · 老家到京驿马走十五日 · 劾章说他匿丧十日
      (party, rival) =>
        `<b>劾奏异党</b>：${party}劾${rival}某官匿丧十日不报。他老家到京，驿马要走十五日：他看见劾章，才知道母亲没了。内阁票拟：「革职。」`,
    ],
    approved: {
      hint: (_, rival) => `准其劾：${rival}诸臣忠-4——以党攻党，朝局益纷`,
      does: (_, rival) => sway(rival, -4),
    },
    refused: {
      hint: (party) => `两存之：${party}衔怨（忠-3）、烈度+3`,
      does(party) {
        sway(party, -3)
        change({ partyHeat: 3 })
      },
    },
  },
  {
    asks: [
      (party) =>
        `<b>请蠲其乡</b>：居首一本出自${party}，请蠲同党桑梓一年钱粮，计银八万，说是颗粒无收。内阁票拟：「可。」压在底下的是同一个县的贺表，贺的是一茎三穗。`,
      // 积欠 · 欠得最多的六户都同姓 · 体恤老臣
      (party) => `<b>请蠲其乡</b>：${party}一位老臣请蠲本县积欠八万两。户部查过，欠得最多的六户，都与他同姓。内阁票拟：「体恤老臣，准。」`,
      // 赈饥 · 请留八万两赈本府 · 本府的米船停在码头等价
      (party) =>
        `<b>请蠲其乡</b>：${party}诸公请免本府钱粮八万两，留着赈饥。折子递上来那日，本府的米船正停在码头上，等着起个好价。内阁票拟：「可。」`,
    ],
    approved: {
      hint: () => '准蠲：国库-8 · 其党归心（忠+3）——乡梓感其党，不感朝廷',
      does(party) {
        change({ treasury: -8 })
        sway(party, 3)
      },
    },
    refused: { hint: () => '不允：其党怏怏（忠-2）', does: (party) => sway(party, -2) },
  },
]

/** One of each kind, then the next case of each. */
const CASES = [...PETITIONS.flatMap(({ asks }) => asks).keys()]

export function _qsJieMemorial(party: string, share: number): void {
  if (membersOf(party).length) raise('party-rescript', party, share, afresh('票拟被劫', CASES))
}

const SIGNED: readonly ((party: string) => string)[] = [
  (party) => `陛下提笔，依了票拟。${party}诸臣相视而笑——票拟之柄，渐成故事。`,
  (party) => `陛下依了票拟。当晚${party}几家的门房多点了两盏灯，来道喜的排到巷口。`,
  () => '朱笔所批，与票拟一字不差。阁中的书办说，往后可以少誊一份。',
  (party) => `票拟照准。次日廊下让座，都先让${party}的人。`,
  () => '朱批还没有干，下一件的票拟已经送到了门口。',
  (party) => `批红发下，${party}有人请客，席上先把下一任的缺也分了。`,
]
const SENT_BACK: readonly ((party: string) => string)[] = [
  (party) => `陛下掷还其折，命内阁另拟——${party}诸臣失色。外廷私语：「上犹能自振！」`,
  (party) => `票签揭下来，退回内阁。${party}的人在阁门外等到掌灯，等来一张白纸。`,
  () => '陛下命重拟。阁中磨墨的又添了一回水，这回没有人替他们先写好。',
  (party) => `折子驳下去了。${party}当日散得早，有人在廊下小声说：原来皇上每本都看。`,
  (party) => `驳还的折子送到内阁，${party}的人正等着道贺，把拱起的手放了下来。`,
  () => '折子退回，票签上多了一个朱点。阁中诸公传看了一遍，猜那是句读，还是落笔又收了。',
]

function partyRescript(party: string, share: number, which: number): Scene | undefined {
  const petition = PETITIONS[which % PETITIONS.length]
  const ask = petition?.asks[Math.floor(which / PETITIONS.length)]
  if (!petition || !ask) return
  const rival = partyEnemyOf(party)
  const answer = ({ hint, does }: Way, rest: Pick<Answer, 't' | 'said' | 'ms'>): Answer => ({
    ...rest,
    hint: hint(party, rival),
    also: () => does(party, rival),
  })
  return {
    tag: '权势 · 票拟',
    title: `票拟渐被劫 · ${party}`,
    body: [
      `近来${party}权势日盛（权势占比 ${share}%）——六部章奏之先后、票拟之轻重，渐出其门。`,
      ask(party, rival),
      '<span class="note">权势按官职计：尚书十分，侍郎五，巡抚三，知府二，知县半分；中立略轻，数党略重，气节名臣不计。要分其势，可扶植异己，可借京察，可行廷杖。</span>',
    ].join('\n'),
    answers: [
      answer(petition.approved, {
        t: '依票拟行（顺水推舟）',
        said: inTurn(SIGNED)(party),
        ms: 4400,
      }),
      answer(petition.refused, {
        t: '驳还内阁，另行票拟',
        said: inTurn(SENT_BACK)(party),
        ms: 4600,
      }),
    ],
  }
}
scenes({ 'party-rescript': partyRescript })
