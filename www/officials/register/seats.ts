import { ops } from '../../core/ops'
import type { BUREAUS } from '../../core/reign/record'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _fuDisp } from '../../realm/map/prefecture-list'
import { loseFromAfar } from './afar'
import { neigeRankOf } from './cabinet'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS, isActive, SLOT_NAME } from './frontier'
import type { OfficialRecord } from './official'
import { filled, mark, register, type Seating, type SeatKind, told } from './seat-kind'
import {
  armyName,
  CENSORS,
  COMMISSIONS,
  campaigns,
  GUARDS,
  INNER_COURT,
  MILITARY_VICEROYS,
  MINISTERS,
  ofTowns,
  onCampaign,
  postOfHis,
  VICE_MINISTERS,
  VICEROYS,
} from './seat-names'

// Every seat in the state: a row for each register of seats, and for each mark on an official's own record. Who sits
// where, whether he can be moved, how he leaves and what the court chart lists, all of it reads these rows. They stand in
// the order in which a release names them.

const anyActive = (towns: readonly string[]): boolean => FRONTIER_TOWNS.some((town) => towns.includes(town.id) && isActive(town))

/** Its head among the officials: nobody until an heir has followed who died. `only` spares everybody else the look through them all. */
function headOfHouse(house: string, only?: string): string | undefined {
  const head = S.nobles?.find(({ id }) => id === house)?.oid
  return head && (only ?? head) === head && S.officials.some(({ id, dead }) => id === head && !dead) ? head : undefined
}
function errandOfHouse(house: string, { jailed }: OfficialRecord): string {
  const { post, chai, campaign } = S.nobles!.find(({ id }) => id === house)!
  if (jailed) return '' // his land waits for him
  const errand = post ? `出镇${plainName(post)}` : chai ? ops.errandName(chai) : campaign ? '从征在外' : ''
  return [S.flags.jingNoble === house && '提督京营', errand].filter(Boolean).join(' · ')
}

export const SEATS: readonly SeatKind[] = [
  {
    ...register('liubu', MINISTERS),
    clear(board, official) {
      delete S.liubu[board as (typeof BUREAUS)[number]]
      loseFromAfar(official, MINISTERS[board]!)
    },
    chart: ['六部', 'showLiubu'],
  },
  {
    ...register('liubuShi', VICE_MINISTERS),
    clear(board, official) {
      delete S.liubuShi[board as (typeof BUREAUS)[number]]
      loseFromAfar(official, VICE_MINISTERS[board]!)
    },
    chart: ['六部'],
  },
  {
    name: 'neigeId',
    titles: { chief: '内阁首辅' },
    taken: () => filled({ chief: S.neigeId }),
    clear(_, official) {
      delete S.neigeId
      loseFromAfar(official, '首辅')
    },
    shown: (_, { id }) => neigeRankOf(id),
    left: '内阁首辅',
    chart: ['内阁', 'showNeige'],
  },
  {
    name: 'neigeYuan',
    taken: () => filled(S.neigeYuan),
    clear(_, official) {
      S.neigeYuan = S.neigeYuan.filter((id) => id !== official.id)
      loseFromAfar(official, '阁臣')
    },
    shown: (_, { id }) => neigeRankOf(id),
    left: '阁臣',
    chart: ['内阁'],
  },
  {
    ...mark('jingShuai'),
    titles: { true: '提督京营' },
    shown: '提督京营',
    chart: ['京营 · 亲军卫', 'showForces'],
  },
  {
    name: 'garrisons',
    titles: ofTowns((town, slot) => `${town}·${SLOT_NAME[slot]}`),
    taken: () => Object.entries(S.garrisons).flatMap(([town, slots]) => filled(slots).map(([slot, id]): Seating => [`${town} ${slot}`, id])),
    closed: (key) => !anyActive([key.split(' ')[0]!]),
    clear(key) {
      const [town, slot] = key.split(' ') as [string, 'zb']
      delete S.garrisons[town]![slot]
    },
    fill(key, id) {
      const [town, slot] = key.split(' ') as [string, string]
      S.garrisons[town] = { ...S.garrisons[town], [slot]: id }
    },
    shown: ofTowns((town, slot) => `${town}·${SLOT_NAME[slot]}`),
    left: ofTowns((_town, _slot, short) => `边镇${short}`),
  },
  {
    name: 'zhenshou',
    taken: () => told(S.zhenshou, 'id'),
    clear(province) {
      delete S.zhenshou![province]
    },
    left: (province) => `${province}镇守太监`,
  },
  {
    name: 'armyMonitors',
    // a noble counts if he stands among the officials too; some houses bear an official's id
    taken: (only) =>
      filled(Object.fromEntries(Object.entries(S.armyMonitors ?? {}).map(([army, { k, id }]) => [army, k === 'nb' ? headOfHouse(id, only) : id]))),
    clear(army) {
      delete S.armyMonitors![army]
    },
    shown: (army, { pos }) => (pos.includes('监军') ? '' : `监军·${armyName(army)}`), // a eunuch's title says it
    left: '随营监军',
  },
  { ...register('ducha', CENSORS), chart: ['都察院', 'showDucha'] },
  { ...register('jingPosts', { xieli: '协理京营戎政', jianqiang: '监枪内臣' }), loose: 'kept' },
  {
    ...register('viceroys', MILITARY_VICEROYS),
    closed: (key) => !anyActive(FRONTIER_VICEROYS.find(({ id }) => id === key)!.towns),
    left: '九边督师',
    chart: ['九边军督', 'showFrontier'],
  },
  { ...register('govGen', VICEROYS), left: '总督', chart: ['诸总督（文督）', 'showDufu'] },
  { ...register('neiting', INNER_COURT), left: '内廷职', chart: ['内廷', 'showNeiting'] },
  {
    ...mark('genProv'),
    clear(province, official) {
      delete official.genProv
      const { general } = S.provinces[province] ?? {}
      if (general?.name === official.name) S.provinces[province]!.general = null
    },
    left: '总兵',
  },
  {
    ...mark('genDom'),
    clear(land, official) {
      delete official.genDom
      const { general } = S.dominions[land] ?? {}
      if (general?.name === official.name) S.dominions[land]!.general = null
    },
    shown: (land) => `镇守·${land}`,
    left: '镇守',
  },
  {
    name: 'governor',
    taken: () => Object.entries(S.dominions).flatMap(([land, { governor }]) => filled({ [land]: governor?.id })),
    clear(land) {
      S.dominions[land]!.governor = null
    },
    left: (land) => `${land}主官`,
  },
  {
    name: 'magistrate',
    taken: () => Object.entries(S.dominions).flatMap(([land, { magistrate }]) => filled({ [land]: magistrate?.oid })),
    clear(land) {
      S.dominions[land]!.magistrate = null
    },
    left: (land) => `${land}县令`,
  },
  { ...mark('xianDom'), shown: (land) => `${land}·县令`, left: '' },
  {
    ...mark('ledArmy'),
    shown: (army) => armyName(army) && `统军·${armyName(army)}`,
    left: (army) => (armyName(army) ? `统军·${armyName(army)}` : '统军'),
  },
  {
    ...mark('shoubeiFu'),
    clear(prefecture, official) {
      delete official.shoubeiFu
      const guarded = S.fuData[prefecture]
      if (guarded?.shoubei?.oid === official.id) delete guarded.shoubei
    },
    shown: (prefecture) => `分守·${_fuDisp(prefecture)}`,
  },
  {
    ...mark('post'),
    clear(_, official) {
      official.post = null
      official.postRole = null
      // an acting term ends with the post that it was given for
      for (const term of ['_quanshe', '_quansheN', '_quanshePin', '_shuli'] as const) delete official[term]
    },
    shown: postOfHis,
    left: (post, { postRole }) => (postRole ? `${post}·${postRole}` : post),
  },
  {
    // most prefects stand in no other register; one who does leaves his prefecture however he leaves
    name: 'fuOff',
    taken: () => told(S.fuOff, 'oid'),
    clear(prefecture) {
      S.fuOff![prefecture] = { vacant: 1 }
    },
    loose: 'free', // his post binds him
  },
  {
    ...mark('_caoyun'),
    clear(_, official) {
      delete official._caoyun
      if (S.caoyun?.gov === official.id) S.caoyun.gov = null
    },
    shown: '漕运总督',
  },
  {
    name: 'daliQing',
    titles: { qing: '大理寺卿' },
    taken: () => filled({ qing: S.flags.daliQing }),
    clear() {
      delete S.flags.daliQing
    },
    fill(_, id) {
      S.flags.daliQing = id
    },
    shown: '大理寺卿',
  },
  {
    name: 'daliShao',
    titles: { 0: '大理寺少卿', 1: '大理寺少卿' },
    taken: () => filled(S.flags.daliShao),
    clear(place) {
      S.flags.daliShao![Number(place)] = null
    },
    fill(place, id) {
      S.flags.daliShao = Object.assign([null, null], S.flags.daliShao, { [place]: id })
    },
    shown: '大理寺少卿',
  },
  { ...register('qinjunPosts', GUARDS), shown: undefined, left: GUARDS, loose: 'kept', chart: ['京营 · 亲军卫', 'showWujun'] },
  {
    name: 'tutorId',
    taken: () => filled(S.princes.map(({ tutorId }) => tutorId)),
    clear(place) {
      S.princes[Number(place)]!.tutorId = null
    },
    left: (place) => `${S.princes[Number(place)]?.name || '皇子'}之傅`,
    loose: 'free',
  },
  {
    // a noble house sits there under its own id
    name: 'fuPosts',
    taken: () => filled(S.fuPosts).flatMap(([seat, id]): Seating[] => (id.startsWith('of_') ? [[seat, id.slice(3)]] : [])),
    clear(seat) {
      delete S.fuPosts![seat]
    },
    left: (seat) => `${COMMISSIONS[seat.split('_')[0]!] ?? '五军府'}署理`,
    loose: 'free',
  },
  {
    // the head of a noble house who stands among the officials too, while his house sends him somewhere
    name: 'nobles',
    taken: (only) =>
      (S.nobles ?? []).flatMap(({ id, post, chai, campaign }): Seating[] => {
        const head = (post || chai || campaign || S.flags.jingNoble === id) && headOfHouse(id, only)
        return head ? [[id, head]] : []
      }),
    clear(house) {
      if (S.flags.jingNoble === house) delete S.flags.jingNoble
      Object.assign(S.nobles!.find(({ id }) => id === house)!, { post: null, chai: null, campaign: null })
      ops.leaveCampaign(`nb_${house}`)
    },
    shown: errandOfHouse,
    left: (house) => (S.flags.jingNoble === house ? '提督京营' : '世臣差遣'),
  },
  {
    name: 'liang',
    taken: () => filled(campaigns().map((campaign) => campaign?.liang?.id)),
    clear(place) {
      delete campaigns()[Number(place)]!.liang
    },
    left: '随军督粮官',
  },
  {
    name: 'shiboId',
    titles: { shibo: '市舶提举' },
    taken: () => filled({ shibo: S.shiboId }),
    clear() {
      delete S.shiboId
    },
    fill(_, id) {
      S.shiboId = id
    },
    shown: '市舶提举',
  },
  {
    name: 'coaches',
    taken: () => filled(S.coaches?.map(({ id }) => id)),
    clear(_, official) {
      S.coaches = S.coaches!.filter(({ id }) => id !== official.id)
    },
    shown: '西洋教习',
  },
  { ...mark('nanjing'), shown: '南京闲曹' },
  {
    ...mark('campaign'),
    clear(_, official) {
      delete official.campaign
      ops.leaveCampaign(official.id)
    },
    shown: onCampaign,
    left: '',
  },
]
