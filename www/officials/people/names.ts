// What the identity of a newcomer is made from. No given name here is that of a man whom history kills under a surname
// and one character: deaths go by name.

export const REN_XING = '沈钱陆顾蒋韩秦许吕施严陶姜邹喻柏窦章潘葛范彭鲁韦苗俞任柳鲍费廉岑薛贺倪汤殷罗毕郝邬常卞齐康伍孟穆萧尹'
export const REN_MING = '烨璨濂霖谧栩珩瑗琚淦湜滉泓煊燧焘桢珂樾榘镕锷镛堉嶷翊翮谟谌憬骞骐稷晖暹绂绶璇岷晏荃蘅芾菘笏筠箴竑'
export const REN_ZI_A = '伯仲叔季子元幼景彦公'
export const REN_ZI_B = '衡卿甫修和明远直实述逸谦敬简厚瑞宣纯润礼'
export const REN_ORIGIN = ['农家寒门', '书香世族', '商贾之家', '将门之后', '小吏出身', '县学诸生', '山中隐士', '太学肄业'] as const
export const REN_MOTE = [
  '少有大志，以经济自期',
  '家贫力学，尝映雪读书',
  '不喜空谈，遇事先问数',
  '乡里争田，多请其执绳',
  '善记旧牍，能背其页次',
  '好步行，所过必问米价',
] as const
