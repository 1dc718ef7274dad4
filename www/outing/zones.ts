// Where one can walk in the capital.
export const ZONES = {
  chaguan: { name: '茶 馆', hint: '听说书、听传闻、听人议朝政', picture: 'street_hall' },
  jiuguan: { name: '酒 肆', hint: '醉汉吹牛、江湖人、官场牢骚', picture: 'street_hall' },
  liuli: { name: '琉璃厂', hint: '古董字画、文人、骗局', picture: 'street_lane' },
  tianqiao: { name: '天 桥', hint: '把式卖艺、三教九流、丐头', picture: 'street_market' },
  zhengyang: { name: '正阳门外', hint: '庙会百货、吃食、节令', picture: 'street_market' },
  badahu: { name: '八大胡同', hint: '听曲赋诗、名士风流、世态', picture: 'street_lane' },
  shuntian: { name: '顺天府前', hint: '喊冤告状、官差百态', picture: 'street_yamen' },
} as const

export type Zone = keyof typeof ZONES
export const ALL = Object.keys(ZONES) as readonly Zone[]
export type Hour = 'day' | 'night'
