import { southernScenario } from '../../core/reign/south'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { moveLoyalty } from '../../officials/register/hearts'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'

// Who botched what the regular court had handed to him is impeached in writing, as long as the reign has no reforms. Later the
// court speaks of him itself.

const servingAs = (name: string): OfficialRecord | undefined => S.officials.find((official) => official.name === name && isFree(official))

export function impeachBotchers(): void {
  if (southernScenario() || Object.keys(S.tech.picks ?? {}).length) return
  const botched = S.flags._ccImpeachNext ?? []
  delete S.flags._ccImpeachNext
  for (const { target, what } of botched) raise('botcher', target, what)
}

scenes({
  botcher(target: string, what: string): Scene | undefined {
    const official = servingAs(target)
    if (!official) return
    const name = nameOf(official)
    return {
      tag: '监察御史',
      title: `弹劾 · ${name}办差不力`,
      body: `${name}奉旨承办「${what}」，办到一半，没有了下文。御史去他衙门查簿子，头三页写得极满，第四页起全是白纸。问他何故，他说正在想。\n臣不知他还要想多久，请旨处分。`,
      answers: [
        {
          t: '下旨申饬',
          hint: '其人忠-5、皇威+1',
          change: { authority: 1 },
          also: () => void moveLoyalty(official, -5),
          said: `申饬 ${name}——其人悚然。`,
        },
        { t: '留中不问', hint: '清议或讥', closing: true, change: { wenguan: -1 }, said: '弹章留中——御史衔之。' },
      ],
    }
  },
})
