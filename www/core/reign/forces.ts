import type { Forces } from '../../military/register/army'

const CAPITAL = '京师(北直隶)'

/** The armies as every reign finds them; men in ten-thousands. */
export const FORCES_INIT: Forces = {
  ming: [
    {
      id: 'guanning',
      name: '关宁军',
      kind: 'qi',
      men: 6,
      supply: 56,
      morale: 60,
      prov: CAPITAL,
      note: '辽人守辽土，月饷居诸军之首。饷迟一月，宁远城头先听见骂声，后听见鼓声。',
    },
    {
      id: 'jingying',
      name: '五军营',
      kind: 'bu',
      label: '京营',
      men: 5,
      supply: 45,
      morale: 34,
      prov: CAPITAL,
      note: '三大营之首，步骑主力——额兵虽众，半是老弱；勋贵吃空饷是惯例。',
    },
    {
      id: 'sanqianying',
      name: '三千营',
      kind: 'qi',
      label: '京营',
      men: 1.5,
      supply: 52,
      morale: 46,
      prov: CAPITAL,
      note: '以降夷铁骑为骨，司巡哨、侦探、驰逐——三大营之耳目，兵精而寡。',
    },
    {
      id: 'shenjiying',
      name: '神机营',
      kind: 'pao',
      label: '京营',
      men: 2.5,
      supply: 48,
      morale: 44,
      prov: CAPITAL,
      note: '永乐旧制，专掌火器——神铳、火炮、火箭皆出其营，利器在而操典渐荒。',
    },
    {
      id: 'sanbian',
      name: '三边秦军',
      kind: 'qi',
      men: 6,
      supply: 52,
      morale: 55,
      prov: '陕西',
      note: '延绥、宁夏、甘肃的老边兵，冬衣补了又补，弓弦却是新的。',
    },
    {
      id: 'dongjiang',
      name: '东江军',
      kind: 'shui',
      label: '岛营',
      men: 2.5,
      supply: 36,
      morale: 45,
      prov: '山东',
      note: '据皮岛，带着十几万辽民过活。岛上报来的兵数与米数，从来对不到一处。',
    },
  ],
  qing: {
    name: '后金八旗',
    leader: '皇太极',
    men: 14,
    supply: 72,
    support: 58,
    note: '老汗死后，议事堂上并排设过四把椅子。坐在当中的那位，总嫌挤。',
  },
  rebels: {
    陕西: {
      name: '流民军',
      leader: '王嘉胤',
      men: 1,
      supply: 32,
      support: 56,
      note: '陕北饥民与逃兵合在一处。锄头还没有都换成刀，跟着走的人却一天比一天多。',
    },
  },
}

declare module '../../military/register/army' {
  interface EnemyArmy {
    note?: string
  }
}
