import { shuffle } from '../../core/random'
import { inSouth } from '../../core/reign/south'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { forgetWith, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { clansmen } from '../children/house'
import { ERA_POOL } from './era-names'
import { hisPark } from './retired'
import { EDICT, FIVE_NAMES, UNWRITTEN } from './texts'
import { livesOn } from './verdicts'

// The new emperor circles the name of his years. He is asked until he has; five names are put before him at a time.

const AT_ONCE = 5
/** what he has seen and not taken */
let declined = new Set<string>()
forgetWith(() => {
  declined = new Set()
})

export function eraPickModal(): void {
  const used = new Set(S.lineage.map(({ era }) => era))
  const unused = ERA_POOL.map(([name]) => name).filter((name) => !used.has(name))
  let left = unused.filter((name) => !declined.has(name))
  if (left.length < AT_ONCE) {
    declined = new Set()
    left = unused
  }
  const five = shuffle(left).slice(0, AT_ONCE)
  for (const name of five) declined.add(name)
  raise('new-era', ...five)
}

rewards({ eraPickReroll: { slot: '改元 · 另拟年号', unwatched: '广告未观毕，年号未另拟。' } })

function newEra(...five: string[]): Scene | undefined {
  const names = ERA_POOL.filter(([name]) => five.includes(name))
  if (!S.generation || S.eraName || !names.length) return
  return {
    tag: '改元',
    title: '登 基 改 元',
    must: '年号未定，诏书无从落款——请圈定其一。',
    picture: 'dachao_dian',
    body: FIVE_NAMES(livesOn() ? `太上皇退居${hisPark()}` : '先帝遗命在御'),
    answers: [
      ...names.map(([name, meaning]) => ({ t: `改元「${name}」`, hint: meaning, also: () => eraPickDone(name) })),
      {
        t: '不甚满意 · 看广告命大臣另拟',
        hint: '再呈五则，不限次数——圈定为止',
        ad: 'eraPickReroll',
        also: eraPickModal,
        said: '大臣屏退拟票，另呈五则——陛下再圈。',
        ms: 3000,
      },
    ],
  }
}

function eraPickDone(name: string): void {
  S.eraName = name
  declined = new Set()
  S.log.push(`新君继位，改元${name}`)
  raise('accession')
}

function accession(): Scene | undefined {
  const { eraName, generation = 0 } = S
  if (!generation || !eraName) return
  return {
    tag: '✦ 改元',
    title: `新君嗣服 · 改元${eraName}`,
    body: [
      EDICT(eraName),
      `新朝初政，群臣忠诚+2，党争稍息；皇威不随御座相传，今自 ${S.authority} 起。${S.flags._regency ? '陛下未及亲政之年，票拟暂倚内阁。' : ''}（第 ${generation + 1} 世）`,
      `${whoFollows()}${widows()}东宫虚位，六宫待选。`,
      grandfather(),
      `<span class="note">${UNWRITTEN}</span>`,
    ]
      .filter(Boolean)
      .join('\n'),
    answers: [{ t: '朕继大统，当励精图治', closing: true }],
  }
}
const late = (): string => (livesOn() ? '太上皇' : '先帝')
/** The park has room for one. */
function grandfather(): string {
  const elder = livesOn() && S.flags.taishang?.elder
  return elder ? `${hisPark()}原住着的太上皇${elder}让出正殿，移居南宫，从此谢客，只留一个扫雪的。` : ''
}
function whoFollows(): string {
  const { lineage, princes, emperorName } = S
  if (!lineage[lineage.length - 1]?.heir) return `${late()}无亲嗣存者，内阁奉迎宗室入继大统。`
  const [brother, another] = clansmen().filter(({ relation = '' }) => /[兄弟]/.test(relation))
  const raised = brother ? `${another ? '诸兄弟' : `${brother.relation}${brother.name}`}循例晋封亲王，入宗藩之册；` : ''
  return `新君讳 ${emperorName}——今登大宝。${raised}${princes.length ? `旧有子嗣 ${princes.length} 人，随入皇嗣册；` : ''}`
}
function widows(): string {
  const all = S.flags.taiFei ?? []
  const empress = all.filter(({ title }) => title === '皇太后').length
  const others = all.length - empress
  const raised = [empress && '中宫尊为皇太后', others && `妃嫔 ${others} 位尊为太妃`].filter(Boolean).join('、')
  return raised && `${late()}${raised}，${inSouth() ? '在行宫' : '迁慈宁宫'}奉养；`
}
scenes({ 'new-era': newEra, accession })
