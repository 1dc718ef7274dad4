/** also the title's foot line */
export const HEALTHY_GAMING = '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'

/** set for each build: whoever publishes it may have a line of their own */
const RIGHTS = '本游戏的程序、文字、图像与声音，著作权归各自的权利人所有。未经许可，请勿转载、改编或用于商业用途。'

// What leaves the device is told here. Whoever sends out more must say so in the same lines.
export const NOTICE_ITEMS: readonly string[] = [
  '存档、图鉴、天赋点等游戏数据，都存在这台设备上；卸载游戏，它们便一并消失，请先备份。游戏不收集姓名、电话、位置等个人信息。',
  '云存档与看广告都不是必需的，不用也能玩到结局。平台支持云存档时，进度会随您的账号备份；看广告时，广告平台会收到一个随机编号，用来确认您看完了。',
  '这是架空历史的游戏。人物与事件多有演绎，请勿当作信史。',
  RIGHTS,
  HEALTHY_GAMING,
]

export const REFUSED: readonly string[] = ['未同意《玩家须知》，游戏已退出。', '再次进入可重新阅读并同意。']
