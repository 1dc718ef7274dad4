import { _q4Now } from '../../../core/calendar'
import { S } from '../../../core/state'

/** What he remembers of each year of his former life, and the quarter in which it was over. This reign may have gone another way. */
const ANNALS: Readonly<Record<number, readonly [over: number, told: string]>> = {
  1627: [4, '八月，哥哥崩，你入宫。头一夜不食宫中之食，袖里自带麦饼。十一月，魏忠贤走到阜城，自缢。'],
  1628: [4, '陕西不雨。民食蓬草，蓬尽食树皮，皮尽掘山石为粉，食者数日腹坠而死。府谷王嘉胤聚众起。廷臣请裁驿，你准了，驿卒无所归。'],
  1629: [4, '十月，后金兵毁大安口边墙而入，遂薄京城。十二月朔，你召袁崇焕于平台，满桂解衣示创；袁崇焕下了诏狱。'],
  1630: [3, '五月，复永平、遵化等四城。八月，磔袁崇焕于市，旨是你下的，都人争买其肉。秦中饥民渡河入晋。'],
  1631: [4, '八月，后金围祖大寿于大凌河，城中食马，马尽食人。闰十一月，援辽之兵行至吴桥，因争一鸡而变，还攻登州。'],
  1632: [1, '正月，叛兵入登州，城中红夷炮二十余位尽为所有。秦地诸部渡河，连破大宁、泽州。'],
  1633: [4, '十一月，诸部困于河北，向京营乞降，你准了。受降未定，一夜河冰合，皆自毛家寨踏冰南去，中原自此无宁岁。'],
  1634: [3, '诸部困于车箱峡，弓脱胶，马无草，贿而乞降，你又准了；出峡，尽杀安抚官。七月，后金兵掠宣大。察哈尔林丹汗病痘，卒于大草滩。'],
  1635: [1, '正月元夕，凤阳张灯，流寇忽至，焚皇陵享殿，燔松三十万株。你素服避殿，哭于太庙。'],
  1636: [2, '四月，后金改号曰清。六月入塞，下畿内十二城。归时斫塞上之木，书四字：「各官免送」。'],
  1637: [1, '正月，朝鲜国王出南汉山城，降清于三田渡。杨嗣昌请增兵十二万，张「十面之网」，网未成，你先加了二百八十万饷。'],
  1638: [4, '九月，清兵分两路入塞。十二月，卢象升战没于巨鹿贾庄，援兵在五十里外。收尸者认得他：甲下犹着麻衣，父丧未除。'],
  1639: [2, '五月，张献忠复起于谷城。临行书壁，列上官姓名与所受银数，末云：不受钱者，王瑞旃一人耳。'],
  1640: [4, '河南大旱，蝗食禾尽，人相食。冬，李自成以五十骑入豫；饥民从之，旬月数万。'],
  1641: [3, '正月，李自成破洛阳，开福王府仓，担粟者竟日不绝。二月，张献忠破襄阳。八月，洪承畴十三万众溃于松山。'],
  1642: [3, '二月，松山陷；三月，锦州降。九月，河决，水入开封北门，满城数十万人，得出者不满二万。'],
  1643: [4, '正月，李自成据襄阳，改名襄京。八月，清主皇太极端坐而崩。十月，潼关破，孙传庭死。从那天起，你手里再没有一支能打的兵。'],
  1644: [1, '三月十九，天将明，你上了煤山。跟着的，只有王承恩。'],
}
export const _shizaiOf = (year: number): string | undefined => ANNALS[year]?.[1]

/** The latest year that is worth a line now: what he remembers of it would be over, for less than a year, and has not been told. */
export function annalsNow(): number | undefined {
  const over = (year: number): number => year * 4 + (ANNALS[year]?.[0] ?? Number.POSITIVE_INFINITY)
  return [S.year, S.year - 1].find((year) => _q4Now() > over(year) && _q4Now() - over(year) <= 4 && year > (S.flags._shizaiY ?? 0))
}

declare module '../../../core/state' {
  interface Flags {
    /** the last year of which the gazette has told what he remembers */
    _shizaiY: number
  }
}
