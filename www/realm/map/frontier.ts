/** Prefectures that face an enemy land. Their border pulses while they are held and that enemy stands. */
export const FU_FRONTIER: Readonly<Record<string, readonly string[]>> = {
  广宁: ['察哈尔部'],
  沈阳中卫: ['后金', '察哈尔部'],
  义州: ['察哈尔部'],
  延庆州: ['察哈尔部'],
  顺天府: ['察哈尔部'],
  永平府: ['察哈尔部'],
  镇江·九连城: ['后金'],
  杏山·塔山: ['察哈尔部'],
  保安州: ['察哈尔部'],
  '皮岛（东江）': ['后金'],
  松山: ['察哈尔部'],
}
