import { BEIZHILI } from './beizhili'
import { FUJIAN } from './fujian'
import { GUANGDONG, QIONGZHOU } from './guangdong'
import { GUANGXI } from './guangxi'
import { GUIZHOU } from './guizhou'
import { HENAN } from './henan'
import { HUGUANG } from './huguang'
import { JIANGXI } from './jiangxi'
import { JAPAN, KOREA } from './korea-and-japan'
import { LATER_JIN, LIAODONG } from './liaodong'
import { NANZHILI } from './nanzhili'
import type { Prefecture } from './prefecture'
import { SHAANXI } from './shaanxi'
import { SHANDONG } from './shandong'
import { SHANXI } from './shanxi'
import { SICHUAN } from './sichuan'
import { ANNAM, BURMA, JAVA, LUZON, MALACCA, SIAM, SUMATRA } from './southern-lands'
import { CHAHAR, EASTERN_JURCHENS, KHALKHA, OIRATS, TUMED, WILD_JURCHENS } from './steppe-and-forest'
import { MUGHALS, OTTOMANS, PERSIA, RUSSIA } from './western-lands'
import { YUNNAN } from './yunnan'
import { ZHEJIANG } from './zhejiang'

export type { Prefecture }

/** All places that can be held, by the key that saves know them by. Lists of a province's prefectures keep this order. */
export const FU_META: Readonly<Record<string, Prefecture>> = {
  ...BEIZHILI,
  ...NANZHILI,
  ...SHANDONG,
  ...SHANXI,
  ...HENAN,
  ...SHAANXI,
  ...ZHEJIANG,
  ...JIANGXI,
  ...HUGUANG,
  ...SICHUAN,
  ...FUJIAN,
  ...GUANGDONG,
  ...QIONGZHOU,
  ...GUANGXI,
  ...YUNNAN,
  ...GUIZHOU,
  ...LIAODONG,
  ...LATER_JIN,
  ...KOREA,
  ...JAPAN,
  ...ANNAM,
  ...SIAM,
  ...BURMA,
  ...MUGHALS,
  ...OTTOMANS,
  ...PERSIA,
  ...RUSSIA,
  ...LUZON,
  ...MALACCA,
  ...JAVA,
  ...SUMATRA,
  ...CHAHAR,
  ...TUMED,
  ...KHALKHA,
  ...OIRATS,
  ...EASTERN_JURCHENS,
  ...WILD_JURCHENS,
}
