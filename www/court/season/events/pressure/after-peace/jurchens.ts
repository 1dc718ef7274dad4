import { change } from '../../../../../core/effects'
import { chance } from '../../../../../core/random'
import { fmtN } from '../../../../../core/reign/figures'
import { provHeld } from '../../../../../core/reign/lands'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, loss, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { CAPITAL } from '../../../../../military/raids/later-jin'
import { turnedOut } from '../turn'
import { fightOnBorder } from './campaign'
import { _pBurn, _pCd, _pK, _pP, becomes, yearsOfPeace } from './record'

// Eight years after the war the sons of the beaten gather again. Left alone they never go away.

/** so many dare a great raid, and so many ride home from it */
const DARING = 12
const AFTER_RAID = 7

export function tryJurchens(): boolean {
  const { nvzhen, nvDone } = _pP()
  if (nvzhen || nvDone || yearsOfPeace() < 8 || !_pCd('nvzhen', 8)) return false
  _pBurn('nvzhen')
  return raise('press-jurchens')
}

const jurchens = (): Scene => ({
  tag: '边报 · 警',
  title: '建州余烬 · 死灰复燃',
  must: true,
  body: '辽东巡抚奏：建州散部奉一新酋，聚众数万，窥我辽西诸堡。其人二十来岁，当年城破时藏在马槽里，活了下来。帐中供着半截旧旗，另外半截，挂在我兵部的库里。',
  answers: [
    {
      t: '遣将捣巢，犁庭扫穴',
      hint: '成败看军心与兵力 · 胜则此部不再来，皇威+4、军心+3；败则折兵一万、皇威-4',
      also() {
        if (fightOnBorder(1)) {
          _pP().nvDone = 1
          change({ authority: 4, army: 3 })
          return turnedOut('我军乘夜破寨，半截旧旗解到京师，与库里的那半截拼上了，严丝合缝。', 5400, '捣建州余烬之巢')
        }
        _pP().nvzhen = 5
        change({ authority: -4 })
        turnedOut('我军入山遇伏，向导是新酋的舅舅。此役之后，投他的人反而更多了。', 5400)
      },
    },
    {
      t: '羁縻笼络，赐爵开市',
      hint: '国库-12 · 五成就抚，五成收了赏赐仍反',
      why: S.treasury < 12 && '太仓不足十二万',
      change: { treasury: -12 },
      also() {
        if (chance(0.5)) {
          _pP().nvDone = 1
          return turnedOut('新酋受爵，遣子入京读书。孩子第一天便问先生，马槽的「槽」字怎么写。', 5000, '羁縻建州余部')
        }
        _pP().nvzhen = 4
        turnedOut('新酋收了赏银，三日后在互市上买铁锅，一口气买了四千口。没有人有那么多饭要煮。', 4800)
      },
    },
    {
      t: '跳梁小丑，不足烦天讨',
      hint: '不费分毫 · 其众日增，岁岁扰边',
      also: becomes({ nvzhen: 3 }),
      said: '诏下，边军松了口气，散部也松了口气。开春点帐，又多出八百顶。',
      ms: 4400,
    },
  ],
})
scenes({ 'press-jurchens': jurchens })

/** the land beside the western forts that is still ours */
const raided = (): string | undefined => ['辽东', CAPITAL].find(provHeld)

const RAIDS = [
  '专抢铁匠，不抢铁。',
  '来去一顿饭的工夫，锅里的饭也带走了。',
  '掠去的马，换好了鞍子才走。',
  '抢了一座磨坊，连磨盘也叫牛拉走了。',
  '先烧烽台，后抢屯子，第二日还回来寻落下的马。',
  '掳去的孩子，拣的都是会说汉话的。',
  '空着手来，驮着走；驮不走的，推进了河里。',
]
export function settleJurchens(report: Report): void {
  const record = _pP()
  if (!record.nvzhen) return
  record.nvzhen = fmtN(record.nvzhen + 0.3 * _pK())
  const land = raided()
  const places = land ? [land] : []
  if (chance(0.4 * _pK())) {
    if (land) harm(land, 3, 2)
    report.line(`边报：建州余部掠辽西，聚众约 ${record.nvzhen.toFixed(1)} 万。${afresh('余部掠边', RAIDS)}`, 'warning', places)
  }
  if (record.nvzhen < DARING) return
  record.nvzhen = AFTER_RAID
  if (land) harm(land, 15, 20)
  loss(S, 'authority', 6)
  report.line(
    '【边患大起】建州余部倾巢而来，辽西诸堡烽火相接（皇威-6）。新酋当年藏在马槽里活命，如今来牵马了。战守之计，请陛下速决！',
    'warning',
    places,
  )
}
export function harm(land: string, unrest: number, ruin: number): void {
  const province = S.provinces[land]!
  gain(province, 'unrest', unrest)
  gain(province, 'ruin', ruin)
}
