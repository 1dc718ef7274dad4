import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { rivalLands, rivalName, rivalStands } from '../clock/rival/mind'
import { headline, legitimacy } from '../clock/telling'

/** The other court is gone once it holds no province any more. Won by us, its name comes over to ours. */
export function nmRivalFallCheck(report: Report, byConquest: boolean): void {
  if (!southernScenario() || !rivalStands() || rivalLands().length) return
  const name = rivalName()
  S.flags.nm_rivalDead = 1
  S.log.push(`${name}亡 · 南明归一`)
  legitimacy(byConquest ? 15 : 8)
  if (byConquest) {
    change({ authority: 8 })
    const text = `${name}文武奉表归命，其主敛旆称藩——自是${S.nmRegime === 'yongli' ? '五岭内外' : '两浙八闽'}，诏书出于一途，正朔定于一尊。天下保明之士，自此不再无所适从。正统+15，皇威+8。`
    headline(report, '南明归一', text)
  } else {
    const text = '其地尽失，行朝星散——或殉或降，舟焚于海。天下保明之士，自此惟行在一脉是瞻。正统+8；然清廷再无旁骛，自此专意南向矣。'
    headline(report, `${name}已覆`, text, [], 'warning')
  }
  ops.sgUnlock('sg_guiyi', report)
}
