import { fmtN } from '../../../core/reign/figures'
import { heldProvinces } from '../../../core/reign/lands'
import { hungry } from '../../../core/reign/reported'
import { guards, inSouth, southernScenario } from '../../../core/reign/south'
import type { Deed } from '../../../core/shell/deed'
import { gain, loss, S } from '../../../core/state'
import { moveLoyalty } from '../../../officials/register/hearts'
import { isFree } from '../../../officials/register/out-of-office'
import { countRelief } from '../../provinces/land/relieved'
import { _tcDone, _tcMark } from '../once-a-quarter'
import { noted } from './noted'

// What the emperor gives from his own purse, and what he moves between the two vaults: each once a quarter.

interface Grant {
  name: string
  cost: number
  hint: string
  /** said to whoever wants to give it twice */
  again: string
  give: () => void
  said: string
}
const GRANTS = {
  jixiang: {
    name: '内帑济饷',
    cost: 10,
    hint: '补太仓亏空：国库+10、军心+1。陛下以体己济边饷，臣工感念',
    again: '本季已发内帑济饷——恩施有节，新季再颁。',
    give() {
      S.treasury += 10
      gain(S, 'army', 1)
    },
    said: '内帑出银十万两补太仓。户部捧旨涕零：陛下以体己济边饷，臣等敢不尽心。',
  },
  kaojun: {
    name: '内帑犒军',
    cost: 15,
    hint: '军心+6。内府出银亲犒三军，将士用命——军心比国库发的饷更暖',
    again: '本季已犒军——赏赐频则将士恃恩，新季再行。',
    give: () => gain(S, 'army', 6),
    get said() {
      const [where, heard] = inSouth() ? ['城外', '城里听得见'] : ['安定门外', '声震九门']
      return `内府出银十五万，遣中使犒军于${where}。将士呼万岁，${heard}。`
    },
  },
  zhenzai: {
    name: '内帑赈灾',
    cost: 20,
    get hint() {
      return `民心+10${southernScenario() ? '' : '、陕乱−1'}。发内帑赈饥民，胜造七级浮屠`
    },
    again: '本季已发内帑赈灾——赈有常制，新季再发。',
    give() {
      gain(S, 'people', 10)
      loss(S, 'shaanxi', 1)
      countRelief(heldProvinces().flatMap(([name]) => (hungry(name) ? name : [])))
    },
    said: '发内帑二十万两，分赈各省饥民。活人无算，道上颂声作。',
  },
  shanglai: {
    name: '赏赉百官',
    cost: 8,
    hint: '在朝官员忠诚+2、文官+1。金银出自内府，人人念着陛下的好',
    again: '本季已颁赏赉——恩不可滥，新季再颁。',
    give() {
      gain(S, 'wenguan', 1)
      for (const official of S.officials.filter(isFree)) moveLoyalty(official, 2)
    },
    said: '内府颁赏赉，大小臣工皆有份。人人念着陛下的好。',
  },
  xunlai: {
    name: '宴赉勋戚',
    cost: 10,
    get hint() {
      return `勋贵+5、军心+2。五军府、公侯伯皆与国同休——只砍不赏，勋戚离心，${guards()}终不可恃`
    },
    again: '本季已宴勋戚——宴不可数，新季再设。',
    give() {
      gain(S, 'xungui', 5)
      gain(S, 'army', 2)
    },
    said: '内府设宴武定门，公侯伯、五军都督咸与——御酒三巡，勋戚感泣：朝廷终未忘与世同休之旧。',
  },
} satisfies Record<string, Grant>

function grant(key: keyof typeof GRANTS): () => Deed {
  const { name, cost, again, give } = GRANTS[key]
  return () => {
    const done = _tcDone(key)
    return {
      name,
      price: { neichu: cost },
      hint: GRANTS[key].hint,
      done,
      whyNot: done && again,
      act() {
        _tcMark(key)
        give()
        return noted(GRANTS[key].said)
      },
    }
  }
}

/** All of the purse into the treasury; less than one ten-thousand stays. */
function emptyPurse(): Deed {
  const done = _tcDone('jixiangAll')
  return {
    name: '尽发内帑入太仓',
    terms: '内帑全数',
    hint: `内帑全数拨入国库、军心+2——一口气拨完，不必一下下点（每季一发）`,
    done,
    whyNot: (done && '本季已尽发内帑——罄体己以济国，一岁数发则恩滥，新季再颁。') || (S.neichu < 1 && '内帑已空。'),
    act() {
      _tcMark('jixiangAll')
      const given = Math.floor(S.neichu)
      S.neichu = fmtN(S.neichu - given)
      S.treasury += given
      gain(S, 'army', 2)
      return noted(`内帑尽发 ${given} 万两入太仓。户部捧旨涕零：陛下以体己罄济国用，臣工敢不尽心。`)
    },
  }
}

const TAKEN = 15
function fillFromTreasury(): Deed {
  const done = _tcDone('napo')
  return {
    name: '挪太仓入内帑',
    price: { treasury: TAKEN },
    hint: `内帑+15，文官−3、民心−2。只是挪库，不能生银——与「内帑济饷」对倒一轮，合计仍亏国库（每季一挪）`,
    done,
    danger: true,
    whyNot: done && '本季已挪库入内帑——太仓储粮，取之有节，新季再挪。',
    act() {
      _tcMark('napo')
      S.neichu += TAKEN
      loss(S, 'wenguan', 3)
      loss(S, 'people', 2)
      return noted('命户部拨太仓银十五万入内帑。言官交章论劾，史官直笔书之——陛下权且记下。')
    },
  }
}

export const GRANT_DEEDS = {
  jixiangAll: emptyPurse,
  jixiang: grant('jixiang'),
  kaojun: grant('kaojun'),
  zhenzai: grant('zhenzai'),
  shanglai: grant('shanglai'),
  xunlai: grant('xunlai'),
  napo: fillFromTreasury,
}
