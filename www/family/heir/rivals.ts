import { change } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { clansmen, princeOf } from '../children/house'
import { sway } from '../clan/register'
import { beside } from './standing'
import { RIVALS } from './texts'

// Whoever might have been the emperor himself finds fault with the one who is.

/** Called once by every settlement. */
export function zezhengTick(report: Report): void {
  if (S.dead || southernScenario() || !S.generation || !S.flags._zezheng) return
  const rivals = clansmen().filter(({ rival }) => rival)
  if (!rivals.length) S.flags._zezheng = 0
  const atLarge = rivals.filter(({ _quanjin }) => !_quanjin)
  if (!atLarge.length || !chance(0.08 + 0.03 * S.flags._zezheng)) return
  const { id, name } = pick(atLarge)
  report.line(`宗室掣肘：${name}藩邸流言沮格新政——厂卫已录闻。`, 'warning', [id])
  raise('rival-murmurs', id)
}
const calm = (by: number): void => {
  S.flags._zezheng = Math.max(0, (S.flags._zezheng ?? 0) - by)
}

function murmurs(id: string): Scene | undefined {
  const prince = princeOf(id)
  if (!prince) return
  const { name, fiefed } = prince
  return {
    tag: '宗室 · 掣肘',
    title: `新政多沮 · ${name}之议`,
    speaker: beside(prince),
    body: inTurn(RIVALS, id)(name),
    answers: [
      {
        t: `优容礼遇，${fiefed ? '手书' : '亲往'}慰之`,
        hint: '皇威-1、其忠+8——骨肉之谊为表，其焰渐息',
        change: { authority: -1 },
        also() {
          calm(1)
          sway(prince, 8)
        },
        log: fiefed ? `帝手书慰${name}于${fiefed}` : `帝亲慰${name}于藩邸`,
        said: fiefed
          ? `中使捧着手书到${fiefed}，信里不谈国事，只问他膝上的旧伤。${name}读完，把满座宾客都遣了。（其焰渐息）`
          : `陛下车驾亲至${name}府，把臂言欢，赐金帛甚厚——府中宾客闻之，渐渐散去。（其焰渐息）`,
        ms: 4600,
      },
      {
        t: '严旨申饬，裁其岁禄',
        hint: '皇威+2、其忠-10、岁禄减半——一时缄口，然宗室寒心',
        change: { authority: 2 },
        also() {
          calm(1)
          sway(prince, -10)
          prince._luHalf = true
        },
        log: `申饬${name}，裁岁禄`,
        said: `敕使念旨念得慢，府中宾客一个一个从侧门走了。念到岁禄减半，厅上只剩${name}一人跪着。（皇威+2 · 其忠-10）`,
        ms: 4600,
      },
      {
        t: '密令厂卫伺其动静',
        hint: '耳目-3——六成握其把柄以制之；事泄则骨肉成仇，党争+2',
        change: { intel: -3 },
        also() {
          const caught = chance(0.6)
          if (caught) {
            calm(2)
            prince.rival = 0
          } else change({ partyHeat: 2 })
          tip(
            caught
              ? `厂卫罗织半月，得${name}与言官往来私书——${fiefed ? `中使携书至${fiefed}，当面` : '陛下召其人至便殿，出袖中书'}掷于案上。${name}面如死灰，伏地请罪，自此杜门谢客。（异心已折）`
              : `事机不密——${name}得知厂卫窥伺，愤而上疏自辩，反咬「陛下以缇骑伺骨肉」。朝野哗然，兄弟之嫌摆到了明处。（党争+2、异心犹在）`,
            5200,
          )
        },
        log: `厂卫伺${name}`,
      },
    ],
  }
}
scenes({ 'rival-murmurs': murmurs })
