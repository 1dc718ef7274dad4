import { S } from '../../../core/state'
import type { StreetEvent } from '../../form'
import { all, inCold, known, rebelsAbout, since } from '../../when'

// 字画、古董，真的和假的

export const PAINTINGS: readonly StreetEvent[] = [
  // A ruined heir is told his heirloom painting is a copy · look closely at the painting · walk on · then: the heir proves to descend from a meritorious official of the dynasty's founding and sells heirlooms to pay for his mother's cure · buy it at a copy's price, telling him it is a copy · urge him to keep his heirlooms
  {
    id: 'pk2_ll_01',
    zone: ['liuli'],
    w: 8,
    text: '',
    choices: [
      { t: '', next: 'll01b', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      ll01b: {
        text: '',
        choices: [
          { t: '', price: 1, poor: '画轴在你手里转了半圈，荷包太轻，又放了回去。', fx: { ry: 2, know: 1 }, meets: ['shijia', '功臣后人'], say: '' },
          { t: '', fx: { ry: 1 }, say: '' },
        ],
      },
    },
  },
  // Two literati dispute whether a calligraphy is genuine · judge it · stay out
  {
    id: 'pk2_ll_03',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A master remounter lifts an old painting layer by layer · watch him finish · ask how much leaves the palace
  {
    id: 'pk2_ll_04',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', page: ['rw_jiebiao2'], say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A dealer cringes before the dreaded visitor · browse and spare him · hint that his goods are stolen
  {
    id: 'pk2_ll_06',
    zone: ['liuli'],
    w: 7,
    when: () => S.mifu.yanluo >= 20,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { intel: 2, yl: 1 }, say: '' },
    ],
  },
  // An old forger is found copying an imperial painting · watch him finish · ask where the genuine pieces went
  {
    id: 'pk2_ll_08',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A southerner and the dealers cannot agree a price for a fine inkstone · buy it · watch the haggling
  {
    id: 'pk2_ll_09',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', price: 1, poor: '你问了价，摸了摸荷包，作罢。', curio: { kind: '杂物', name: '老坑端砚' }, say: '' },
      { t: '', page: ['rw_duanyan'], say: '' },
    ],
  },
  // A eunuch-like man pawns a bundle in the back room · wait outside and sound out the clerk · leave it
  {
    id: 'pk2_ll_10',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A painting shop closes, its southern supply cut off · buy his old stock to tide him over · ask where he will go
  {
    id: 'pk2_ll_14',
    zone: ['liuli'],
    w: 7,
    when: all(since(1633), rebelsAbout),
    text: '',
    choices: [
      { t: '', price: 2, poor: '你问了价，摸了摸荷包，作罢。', curio: { kind: '书画', name: '铺底旧藏书画一匣', odds: 0.7 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A familiar pawnbroker asks whether to take suspiciously fine palace goods · tell him to refuse and note the seller · tell him to take them cheaply
  {
    id: 'pk2_ll_17',
    zone: ['liuli'],
    w: 7,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { intel: 2, know: 1 }, say: '' },
      { t: '', price: 1, poor: '掌柜伸出手来，你袖里没有这许多。', fx: { yl: 1 }, curio: { kind: '瓷器', name: '宫里流出的瓷瓶' }, say: '' },
    ],
  },
  // A rag-and-bone man takes an old sealed painting for lamp oil · stop the swap and pay the woman a fair price · stay out of his trade
  {
    id: 'pk2_ll_19',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An apprentice sells his practice copy to bury his master · buy it and pay extra · point out its faults
  {
    id: 'pk2_ll_20',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Dealers greet the regular with stock held back for him · go through the shops one by one · wave them off and stroll
  {
    id: 'pk2_ll_21',
    zone: ['liuli'],
    w: 6,
    when: known(30),
    text: '',
    choices: [
      {
        t: '',
        fx: { know: 1 },
        luck: [
          { p: 4, curio: { kind: '书画', name: '捡漏所得旧画' }, say: '' },
          { p: 6, say: '' },
        ],
      },
      { t: '', say: '' },
    ],
  },
  // A dealer passes off a new bowl as a famous old kiln's ware · name its three flaws on the spot · see through it in silence
  {
    id: 'pk2_ll_22',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      {
        t: '',
        luck: [
          { p: 5, fx: { know: 1 }, say: '' },
          { p: 5, say: '' },
        ],
      },
      { t: '', say: '' },
    ],
  },
  // A provincial upstart buys antiques by the cartload, asking only prices · warn him · watch
  {
    id: 'pk2_ll_24',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A familiar dealer is offered grave goods by a man boasting secret-police friends · have the dealer stall him while you inspect · advise reporting it to the prefecture · keep well away
  {
    id: 'pk2_ll_26',
    zone: ['liuli'],
    w: 7,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A seller of fake antiques offers a glazed horse as freshly dug · mock his story · ask the price
  {
    id: 'pk2_tq_24',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A seller of New Year prints finds few buyers · buy prints so he has a good new year · ask about the craft
  {
    id: 'pk2_tq_31',
    zone: ['tianqiao'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, page: ['fw_nianhua'], say: '' },
      { t: '', page: ['fw_nianhua'], say: '' },
    ],
  },
]
