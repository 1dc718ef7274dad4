import { appendFileSync } from 'node:fs'
import { test } from 'vitest'
import { reign } from './player'
import { EMPERORS, playReign } from './reigns'

const SEEDS = (process.env.SEEDS ?? '1').split(',').map(Number)
const OUT = process.env.OUT!
const LEVEL = (process.env.LEVEL ?? 'normal') as 'normal'
const steady = process.env.WHO === 'steady'
const WHO = (steady ? 'decides by chance' : (process.env.WHO ?? 'decides by chance')) as keyof typeof EMPERORS
test.each(SEEDS)('probe %s', async (seed) => {
  const emperor = EMPERORS[WHO] as { act: (d: never) => void; between?: (d: never) => void }
  let told: unknown
  const tell = (mark: string): void => {
    const s = reign()
    if (!s.officials) return appendFileSync(OUT, `${seed} ${mark} title\n`)
    const exams = Object.keys(s.flags).filter((k) => /^keju\d/.test(k)).map((k) => k.slice(4)).join(',')
    const seated = [s.neigeId, ...s.neigeYuan, ...Object.values(s.liubu), ...Object.values(s.liubuShi), ...Object.values(s.viceroys), ...Object.values(s.govGen)]
    for (const id of seated) {
      const o = s.officials.find((one) => one.id === id)
      if (id && (!o || o.dead || o.jailed || /革职|闲住|致仕|流戍|逆案|归田|还乡|归隐|逃禅/.test(o.pos))) appendFileSync(OUT, `${seed} SEATED ${s.year}/${s.quarter} ${id} ${o?.name} ${o?.pos}\n`)
    }
    const rebels = Object.entries(s.forces?.rebels ?? {}).map(([k, v]) => k + Math.round((v as { men: number }).men)).join(' ')
    appendFileSync(
      OUT,
      `${seed} ${mark} ${s.year}/${s.quarter} exams[${exams}] keju=${s.keju ? `${s.keju.name}${s.keju.year}@${s.keju.at}/${s.keju.cands.length}/why ${s.keju.why ?? ''}` : '-'} pend=${s.flags._kejuPend ?? ''} enke=${s.flags._enkeNow ?? ''} troops=${s.troops} units=${s.forces.ming.length} qing=${s.forces.qing.men} rebels=${rebels} jiashen=${s.flags.jiashen ?? ''} shaanxi=${s.shaanxi} army=${s.army} jingying=${s.forces.ming.find(({ id }) => id === 'jingying')?.men} people=${s.people} tre=${Math.round(s.treasury)} auth=${s.authority} energy=${s.energy} dead=${s.dead ? `${(s as never as { deadEid: string }).deadEid} ${(s as never as { deadWhy: string }).deadWhy}` : ''}\n`,
    )
  }
  try {
    await playReign({
      seed,
      difficulty: LEVEL,
      until: Number(process.env.UNTIL ?? 1650),
      emperor: {
        act(dice: never) {
          if (reign().dead && told !== reign().deadEid) {
            told = reign().deadEid
            tell('DEAD')
          }
          emperor.act(dice)
        },
        between(dice: never) {
          tell('q')
          if (steady) {
            const s = reign() as never as Record<string, number>
            for (const k of ['people', 'wenguan', 'eunuch', 'xungui', 'gentry', 'harem', 'guoben', 'foreign', 'energy', 'authority']) s[k] = Math.max(s[k]!, 30)
          } else emperor.between?.(dice)
        },
      } as never,
    })
  } catch (error) {
    appendFileSync(OUT, `${seed} ERROR ${String((error as Error).message).slice(0, 700)}\n`)
  }
  tell('end')
}, 900000)
