import { ops } from '../../../core/ops'
import { carryOut, type Deed } from '../../../core/shell/deed'
import { TAX_TIERS } from '../tiers'
import { cutClanStipends } from './clan'
import { fineGentry, forgiveArrears, levySouth } from './gentry'
import { buyGrain, buyInHuguang, sellGrain, sendGrain } from './grain'
import { GRANT_DEEDS } from './grants'
import { reformSalt } from './salt'
import { goldenFlowers, imperialEstates, imperialShops } from './sources'
import { taxChange } from './taxes'

const DEEDS: Readonly<Record<string, () => Deed | undefined>> = {
  ...Object.fromEntries(TAX_TIERS.map((_, tier) => [`tax${tier}`, () => taxChange(tier)])),
  ...GRANT_DEEDS,
  huguan: buyInHuguang,
  diliang: buyGrain,
  tiaoliangSell: sellGrain,
  saltReform: reformSalt,
  juanmian: forgiveArrears,
  lizheng: fineGentry,
  queshui: levySouth,
  jinhua: goldenFlowers,
  hz: imperialEstates,
  hd: imperialShops,
  clanCut: cutClanStipends,
}
/** `tiao|陕西` sends grain to that province */
export function deedOf(key: string): Deed | undefined {
  const [deed, province] = key.split('|')
  return deed === 'tiao' && province ? sendGrain(province) : DEEDS[key]?.()
}

/** Whatever is ordered at the revenue ministry, by its key. */
export const treasuryAct = (key: string): void => carryOut(deedOf(key), () => ops.openTreasury())
export const diliang = (): void => treasuryAct('diliang')
export const tiaoliangSell = (): void => treasuryAct('tiaoliangSell')
export const saltReform = (): void => treasuryAct('saltReform')
