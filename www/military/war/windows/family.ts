import { html } from '../../../core/markup'
import { call, later } from '../../../core/ops'
import { int } from '../../../core/random'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { senderOf } from '../../../officials/offices/sender'
import { goTo } from '../quarter/phase'
import { targetOf, type WarTarget } from '../targets'
import { isAgainstRebels } from '../targets/enemies'

// The enemy's palace has fallen, and his household stands before the army.

const HOUSEHOLD: Readonly<Record<string, string>> = { liao: '敌宫之妃妾、诸幼子', jianzhou: '兴京宫眷、诸幼子' }
const HORSE = '最小的一个不肯上车，要等他的木马。'
const COOK = '问谁是主母，走出来的是厨娘；真的那一位，正在灶下替她看火。'
const CLAN: Readonly<Record<string, string>> = { liao: '叶赫那拉氏', jianzhou: '瓜尔佳氏', beifa: '叶赫那拉氏' }
/** what the censors call her */
const called = (war: string): string => (isAgainstRebels(war) ? '贼眷' : '夷女')

function household(): Scene | undefined {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  if (!target || army.round?.phase !== 'family') return
  const { id, name } = target
  const decided = (answer: Answer): Answer => ({
    ...answer,
    also() {
      answer.also?.()
      goTo('aftermath')
    },
  })
  return {
    tag: '奏凯 · 区处',
    title: '俘眷区处',
    speaker: senderOf('礼部', ''),
    body: html`<p class="read">${HOUSEHOLD[id] ?? '敌廷宫眷、诸幼帝'}俱在军中，逐名具册。${id === 'jianzhou' ? COOK : HORSE}</p>
      <p class="read">礼部言：罪在其父，恤其孤弱，四夷观之。科道言：亡国之眷，不可近宫门一步。册上「安置何处」一栏，军中空着，候陛下亲填。</p>`,
    answers: [
      {
        t: '安置为良 · 散居内地',
        hint: '给田庐生计，编户齐民——外夷观感+2 · 民心+1',
        change: { foreign: 2, people: 1 },
        log: `${name}俘眷安置为良`,
        said: '俘眷给田安插，散居内地为良民——四夷闻之，咸颂天子之仁。',
        ms: 3800,
      },
      {
        t: '遣返归部 · 全其骨肉',
        hint: '放归残部，示以恩义——皇威+1 · 外夷+1',
        change: { authority: 1, foreign: 1 },
        log: `${name}俘眷遣返归部`,
        said: '俘眷遣返归部，全其骨肉——残敌感泣，望阙叩头而去。',
        ms: 3800,
      },
      {
        t: '没入宫中 · 充为侍御',
        hint: `后宫+4 · 纳${called(id)}入侍；然外夷-3、清议哗然——言官交章弹劾，党争+3`,
        change: { harem: 4, foreign: -3, partyHeat: 3 },
        also: () => enterPalace(target),
        log: `${name}俘眷没入宫中，清议哗然`,
        said: `俘眷没入宫中——言官交章论「陛下纳${called(id)}，非圣主所为」，清议哗然。`,
        ms: 4200,
      },
    ].map(decided),
    closed: call('leaveHousehold'),
  }
}
scenes({ 'war-family': household })

/** Nobody has decided: they go wherever the army takes them. */
const operations = { leaveHousehold: () => goTo('aftermath') }
later(operations)

function enterPalace({ id, name }: WarTarget): void {
  S.haremLadies.push({
    id: `hz_cap_${Date.now()}${int(0, 9998)}`,
    name: isAgainstRebels(id) ? '高氏' : (CLAN[id] ?? '番女'),
    title: '常在',
    favor: int(18, 25),
    bio: `${name}破巢俘眷，没入宫中为侍御——${called(id)}入侍，六宫侧目。`,
  })
}

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
