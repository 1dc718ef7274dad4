import { southernScenario } from '../../core/reign/south'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { courtiers } from '../../officials/register/courtiers'
import { moveLoyalty } from '../../officials/register/hearts'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'

// Who botched what the regular court had handed to him is impeached in writing, as long as the reign has no reforms. Later the
// court speaks of him itself.

const servingAs = (name: string): OfficialRecord | undefined => courtiers().find((official) => official.name === name)

export function impeachBotchers(): void {
  if (southernScenario() || Object.keys(S.tech.picks ?? {}).length) return
  const botched = S.flags._ccImpeachNext ?? []
  delete S.flags._ccImpeachNext
  for (const { target, what } of botched) raise('botcher', target, what)
}

/** what came of it, after what he was told to do */
const BOTCHED: readonly string[] = [
  // 簿子 · 前三页写满，往后是白纸 · 他说正在想
  '办到一半，没有了下文。御史去他衙门查簿子，头三页写得极满，第四页起全是白纸。问他何故，他说正在想。\n臣不知他还要想多久，请旨处分。',
  // 租来的马 · 回回见他正要动身 · 马行来取马
  '催办的人去了五回，回回见他牵着马，正要动身。末一回多站了片刻，有人来取马，说是租的，按天算钱。\n差事一步未动，租马的钱倒已报了上来。请旨处分。',
  // 戏台 · 开办先谢神，唱掉一半经费 · 台上晒萝卜
  '开办那日先谢神，搭台唱了三天戏，经费去了一半。如今戏散了，台子还立着，有人在上头晒萝卜。\n台是好台，事却没有办。请旨处分。',
  // 十一岁 · 差事一层层交下去，末了是门房的儿子 · 只有他着急
  '他交给属官，属官交给书吏，书吏交给看门的。臣寻到末一个人，是看门人的儿子，十一岁，正坐在台阶上发愁。\n满衙门里，只有他着急。请旨处分。',
  // 择日 · 不贪不懒，只是怕错 · 等的人走了
  '他不贪，也不懒，只是怕错。开办要择吉日，择了四十天；择定了，又逢下雨。等着的人等不到，已经散去大半。\n其情可悯，其事已误。请旨处分。',
  // 故人 · 说亲自去看过，还见了某人 · 那人去年已经下葬
  '他奏称亲自去看过三回。臣问他见着了谁，他说了一个名字，还说那人身子硬朗。那人去年冬天便下葬了。\n臣没有再往下问。请旨处分。',
]

scenes({
  botcher(target: string, what: string): Scene | undefined {
    const official = servingAs(target)
    if (!official) return
    const name = nameOf(official)
    return {
      tag: '监察御史',
      title: `弹劾 · ${name}办差不力`,
      body: `${name}奉旨承办「${what}」。${inTurn(BOTCHED)}`,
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
