import { change } from '../../../core/effects'
import { html } from '../../../core/markup'
import { chance } from '../../../core/random'
import { portraitSrc } from '../../../core/reign/portraits'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, S } from '../../../core/state'
import { inTurn } from '../../../core/wordings'
import { die } from '../../../officials/register/death'
import { vacateOffice } from '../../../officials/register/leaving'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { jail } from '../../../officials/register/prison'
import { _zhonglieAdd } from '../martyrs'
import { isAgainstRebels } from '../targets/enemies'
import { newsFrom } from '../windows/news'

// After a heavy defeat the commander stays to cover the retreat and is surrounded. He dies there on the emperor's word, or tries
// to break out. Either way somebody else leads what is left.

const NORTHERN = ['liao', 'jianzhou', 'beifa', 'chahar', 'korea', 'mobei']

/** how he stayed behind, and what came out of the ring */
const STAYED = [
  [
    '亲领八百骑断后，让步卒先过了河。桥是自己下令拆的，拆时人在对岸。',
    '死士泅水送出一只空箭囊，里头没有求援的话，只有一本没记完的功劳簿：某队某人斩首几级，逐条写清，末页留着空行。',
  ],
  [
    '把帅旗留在原处，叫各营从旗后头退。旗下总得有人，便自己坐下了。',
    '送信的小校钻出来，怀里是各营的家书，捆得整整齐齐。最上头一封是主帅的，只写了收信人。',
  ],
  [
    '押着伤兵的大车走在最后。车陷在泥里，不肯弃车，退路便断在那几辆车上。',
    '逃出来的车夫说，主帅把亲兵的马都卸给了伤兵。到营的有四十一匹马，马上坐着七十个人。',
  ],
  ['守着隘口，说等后队过完。后队过完了，又说等一等掉队的。', '夜里远远听得见里头点名，点一个，应一声。到后半夜，点名的还在点，应的少了。'],
  [
    '领亲兵占了一处土冈，敌兵都往冈上看，大队从冈下走脱了。',
    '冈上放下一只狗来，颈上系着帅印，用旧布裹了三层。布里另有一张欠条：某营酒钱二两，请代还。',
  ],
] as const

/** False when there is nobody to ask about. */
export const askFate = (official: string, target: string): boolean => raise('war-surrounded', official, target)

function surrounded(id: string, target: string): Scene | undefined {
  const commander = freeOfficial(id)
  if (!commander) return
  const { name } = commander
  const [stayed, sent] = inTurn(STAYED)
  return {
    tag: '军前急报',
    title: '主帅陷围',
    body: html`<p class="read">${name}${stayed}</p>
      <p class="read">围已三重。${sent}</p>`,
    speaker: { src: portraitSrc(id, commander), name, office: '主帅' },
    urgent: true,
    answers: [
      {
        t: '传谕死守 · 马革裹尸',
        hint: '「将在外，君命有所不受」——然此旨一下，其人必死战报国：皇威+2、军心+1、民心+1，入【忠烈录】，荫其一子',
        also: () => standFast(commander),
      },
      {
        t: '许其夺围 · 留身待用',
        hint: '存有用之躯，图后举——六成得脱（归朝待罪，军心-2、皇威-1），四成力竭被擒',
        also: () => (chance(0.6) ? breakOut(commander) : beTaken(commander, target)),
      },
    ],
  }
}
scenes({ 'war-surrounded': surrounded })

function standFast(commander: OfficialRecord): void {
  _zhonglieAdd(commander, '奉旨死守，殁于王事')
  die(commander, '殉国')
  change({ authority: 2, army: 1, people: 1 })
  S.log.push(`${commander.name}奉旨死守，力竭殉国`)
  newsFrom('断后之师', `${commander.name}奉旨死守，战至最后一卒——殉国。诏赠旌恤、荫其一子，入【忠烈录】，皇威+2。`)
}

function breakOut(commander: OfficialRecord): void {
  vacateOffice(commander.id)
  commander.pos = '候任京师'
  loss(commander, 'loyalty', 5)
  change({ army: -2, authority: -1 })
  S.log.push(`${commander.name}弃军夺围，只身得脱——归朝待罪`)
  newsFrom('断后之师', `${commander.name}夺围得脱，星夜归朝，诣阙待罪——军心-2、皇威-1。其人可用、可黜，陛下自裁。`)
}

function beTaken(commander: OfficialRecord, target: string): void {
  jail(commander, '力竭被擒')
  commander.capturedBy = NORTHERN.includes(target) && !isAgainstRebels(target) ? 'qing' : 'kou'
  S.log.push(`${commander.name}夺围不成，力竭被擒`)
  newsFrom('断后之师', `${commander.name}夺围不成，力竭被擒——生死未卜，朝班标以【被俘】；其人志节如何，后事且看来季。`)
}
