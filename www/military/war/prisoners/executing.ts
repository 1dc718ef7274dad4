import { change } from '../../../core/effects'
import { html } from '../../../core/markup'
import { call, later, ops } from '../../../core/ops'
import { northernTowns } from '../../../core/reign/south'
import { type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { senderOf } from '../../../officials/offices/sender'
import { PERSONAE_ALL, personaKill } from '../../../officials/personae/ledger'
import { isTurncoat, letGo, type PrisonerRecord, prisonerNamed } from './record'

// A prisoner dies in the market. His comrades hear of it, and surrender no more.

function execution(name: string): Scene | undefined {
  const prisoner = prisonerNamed(name)
  if (!prisoner) return
  return {
    tag: '战俘 · 典刑',
    title: '明正典刑',
    speaker: senderOf('刑部', ''),
    body: html`${verdict(prisoner)}
      <p class="read">都人称快。首级传到边上，敌将便知降也是死，此后愈肯死战。</p>`,
    answers: [{ t: '准奏，明正典刑', fx: '皇威+2 · 敌气焰+2', also: () => execute(prisoner) }],
    closed: call('spareCaptive'),
  }
}
scenes({ 'execute-captive': execution })

const verdict = (prisoner: PrisonerRecord) => {
  const { name } = prisoner
  return prisoner.chief && !isTurncoat(prisoner)
    ? html`<p class="read">制曰：${name}据险抗命，劳师始擒。斩于西市，传首${northernTowns()}。</p>
        <p class="read">旨意念了两遍。他听完，只问传首的路，经不经过他家乡。</p>`
    : html`<p class="read">制曰：${name}世受国恩，导敌入塞，罪在不赦。磔于西市，传首${northernTowns()}。</p>
        <p class="read">监斩官验名，他报的是从前在大明的旧衔。台下有个老卒应了一声，当年在他帐下点卯，应惯了。</p>`
}

function execute(prisoner: PrisonerRecord): void {
  const { name } = prisoner
  letGo(prisoner)
  S.flags._deadFoes = { ...S.flags._deadFoes, [name]: 1 }
  const persona = PERSONAE_ALL.find((one) => one.name === name)
  if (persona) personaKill(persona.id)
  change({ authority: 2 })
  gain(S, 'enemyRate', 0.02, 0.95)
  S.log.push(`斩敌将 ${name} 于西市，传首${northernTowns()}`)
  ops.showWar('captives')
}

const operations = { spareCaptive: () => void ops.showWar('captives') }
later(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
