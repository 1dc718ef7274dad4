import { prefecturesOf } from './prefecture'

export const CHAHAR = prefecturesOf('察哈尔部', '漠南蒙古', {
  察哈尔: { modern: '今内蒙古赤峰、锡林郭勒一带', note: '林丹汗说传国玺在他帐中，见过印文的人不多。' },
  喀喇沁·东土默特: { modern: '今河北承德、辽宁朝阳一带', note: '秋天到蓟镇领赏布，每匹都当面抖开，怕短了尺。' },
})

export const TUMED = prefecturesOf('土默特部', '漠南蒙古', {
  土默特: { modern: '今内蒙古呼和浩特一带', note: '三娘子守了三十年和约，归化城至今叫三娘子城。' },
  鄂尔多斯: { modern: '今内蒙古鄂尔多斯', note: '八座白帐供着成吉思汗，守灵的人户世代免差。' },
})

export const KHALKHA = prefecturesOf('喀尔喀蒙古', '喀尔喀蒙古', {
  车臣汗部: { modern: '今蒙古国东部' },
  土谢图汗部: { modern: '今蒙古国中部', note: '额尔德尼召的墙基，用的是和林旧都的石头。' },
  札萨克图汗部: { modern: '今蒙古国西部', note: '俄国人来打听去北京的路，借走几匹马。' },
})

export const OIRATS = prefecturesOf('卫拉特蒙古', '卫拉特四部', {
  准噶尔: { modern: '今新疆塔城、阿勒泰一带' },
  和硕特: { modern: '今新疆乌鲁木齐一带' },
  土尔扈特: { modern: '今新疆塔城以西', note: '首领和鄂尔勒克打算西迁，派人先去探一条大河。' },
  杜尔伯特: { modern: '今额尔齐斯河上游' },
})

export const EASTERN_JURCHENS = prefecturesOf('东海女真', '东海女真', {
  宁古塔: { modern: '今黑龙江宁安', note: '宁古塔是六个的意思，据说有六兄弟在此分家。' },
  瓦尔喀: { modern: '今图们江、乌苏里江一带', note: '后金来一趟，便有几个屯子空了，灶灰还温着。' },
  窝集部: { modern: '今牡丹江以东山林', note: '窝集就是老林子，进山的人在树上砍口子认路。' },
})

export const WILD_JURCHENS = prefecturesOf('野人女真', '野人女真', {
  瑷珲: { modern: '今黑龙江黑河' },
  雅克萨: { modern: '今黑龙江漠河对岸', note: '达斡尔人在江边立木城，城外种荞麦。' },
  牛满江: { modern: '今俄罗斯布列亚河一带', note: '大马哈鱼的皮剥下捶软，缝成衣裳，下雨不湿。' },
})
