/** The prefectures that memorials name, by their province. */
export const PREFECTURES_OF: Readonly<Record<string, readonly string[]>> = {
  '京师(北直隶)': ['真定府', '河间府', '大名府'],
  南直隶: ['应天府', '苏州府', '松江府', '扬州府', '淮安府', '凤阳府'],
  山东: ['济南府', '兖州府'],
  山西: ['太原府', '平阳府', '大同府'],
  河南: ['开封府', '归德府'],
  陕西: ['西安府', '延安府', '平凉府', '临洮府'],
  湖广: ['武昌府', '襄阳府', '长沙府', '郧阳府'],
  江西: ['吉安府', '赣州府'],
  浙江: ['杭州府', '宁波府', '绍兴府'],
  福建: ['福州府', '泉州府', '漳州府'],
  广东: ['广州府', '肇庆府'],
  广西: ['桂林府'],
  四川: ['成都府', '重庆府', '遵义府'],
  云南: ['云南府'],
  贵州: ['贵阳府'],
}
export const PROVINCES = Object.keys(PREFECTURES_OF)
export const PREFECTURES = Object.values(PREFECTURES_OF).flat()
export const FRONTIER = ['辽东', '蓟镇', '宣府', '大同', '延绥', '宁夏', '甘肃', '固原']

export const BY_THE_YELLOW_RIVER = ['大名府', '开封府', '归德府', '兖州府', '怀庆府', '凤阳府', '淮安府', '卫辉府']
export const BY_THE_CANAL = ['杭州府', '苏州府', '松江府', '应天府', '扬州府', '淮安府', '凤阳府', '兖州府', '济南府', '大名府', '河间府']

/** where snow lies, and herds live by grass */
export const THE_NORTH = ['京师(北直隶)', '山东', '山西', '河南', '陕西']
export const WHERE_LOCUSTS_FLY = [...THE_NORTH, '南直隶', '湖广', '江西', '浙江']
export const WHERE_CHIEFTAINS_RULE = ['湖广', '广西', '四川', '云南', '贵州']
export const WHERE_PRINCES_LIVE = ['山东', '山西', '河南', '陕西', '湖广', '江西', '广西', '四川']
