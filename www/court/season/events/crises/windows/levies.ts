import { provHeld } from '../../../../../core/reign/lands'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { isBehind } from '../../../../../realm/map/spoken-of'
import { bothLevies, levies, restLevies } from '../../../../../realm/treasury/acts/levies'
import { _czOn, noteWindow, rested, stir } from '../signs'

/** Every other winter the ministry of revenue asks what the wars may cost. */
export function debateLevies(): boolean {
  if (!_czOn('N1') || S.year < 1638 || S.quarter !== 4 || S.flags._czStopForever || !rested('sanxiang')) return false
  noteWindow('sanxiang')
  return _sanxiangYi()
}
const _sanxiangYi = (): boolean => raise('crisis-levies')

const TAXED_DRY = ['陕西', '河南', '山西']

const ACCOUNTS = [
  '河南解到的一鞘银里夹着半副镯子，是催科时当场从腕上褪下来的。\n言官请停。兵部只回了一行字：停了容易，再派便难。',
  '山西有一县，在册八百户，纳饷的三百户，其余五百户名下的，由这三百户代纳。\n言官请停，怕明年只剩一百户；兵部不肯，怕明年前敌无兵。两边都算到了明年。',
  '解银途中的脚价又另派一笔，名目叫「补平」。乡里有谚：皇粮一石，路费八斗。\n言官请停。兵部抬来一只空饷鞘，放在堂上，不置一词。',
  // 棺木 · 估价抵饷 · 老人躺在里头不肯出来
  '某县征饷，连寿木也估了价。老人躺进去不肯出来，说连人带木头一并折银，看够不够三两。\n言官请停。兵部递上前敌的花名册，三千个名字，一半后头注着「夜逃」。',
  // 差役 · 自己家里也欠着 · 白天催人，夜里躲人
  '催饷的差役家里也欠着饷，白天催别人，夜里躲别的差役。\n言官请停。兵部说，停一季，前敌的兵也要学他夜里出门。',
  // 庙墙上的催单 · 共七项 · 有人添了第八项
  '里长把催单贴在土地庙，写明今年共七项。第二日有人在后头添了一项：命。\n言官把那张催单揭来呈上。兵部看了，说前敌将士，交的也是这一项。',
]
const accounts = (): readonly string[] => ACCOUNTS.filter((told) => !isBehind(told))
const taxedDry = (): string[] => TAXED_DRY.filter(provHeld)
const levyDebate = (): Scene => ({
  tag: '户部 · 岁议',
  title: `${S.year < 1639 ? '两' : '三'}饷之议 · 加派与节饷`,
  must: true,
  body: `岁终奏销：${levies()}，派单到了乡里，民间指名而骂。${inTurn(accounts())}\n三策并呈，伏候圣裁。日后若再议停派，户部随时可奏。`,
  answers: [
    {
      t: '再加派以济军兴',
      hint: `太仓+50；民心-4、士绅-3${taxedDry().length ? `，${taxedDry().join('、')}动乱+3` : ''}`,
      change: { treasury: 50, people: -4, gentry: -3 },
      also() {
        for (const name of taxedDry()) stir(name, 3)
      },
      log: '加派济饷，民怨沸腾',
      said: '加派之旨到县，县令先问：去年的，还收不收？太仓得银五十万，乡里又添了逃户。',
      ms: 4200,
    },
    {
      t: `暂停${bothLevies()}一年，以苏民困`,
      hint: '自今冬停至明年岁终；民心+3、文官+2、军心-6',
      change: { people: 3, wenguan: 2, army: -6 },
      also: restLevies,
      log: `诏停${bothLevies()}一年`,
      said: '停派之诏贴到乡里，有人抄了一份压在米缸底下，怕明年不认。前敌诸军，则各自少领一季。',
      ms: 4200,
    },
    {
      t: '照旧因循，两不得罪',
      hint: S.year < 1639 ? '诸项照旧，练饷明春起征' : '诸项照旧，不增不减',
      said: '批了「知道了」。户部照旧催，百姓照旧骂，兵部照旧说不够。',
      ms: 3600,
    },
  ],
})
scenes({ 'crisis-levies': levyDebate })
