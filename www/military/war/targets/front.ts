import type { WarFront } from '../../../realm/foreign/captures'

/** Which prefectures each battle wins, and whose others submit with the last one. */
export const WAR_STAGE_FU: Readonly<Record<string, WarFront>> = {
  liao: { stages: [['广宁', '义州'], ['锦州', '杏山·塔山'], ['松山'], ['辽阳', '海州', '盖州'], ['沈阳中卫']], xiParents: ['辽东'] },
  jianzhou: { stages: [['抚顺'], ['兴京（赫图阿拉）']], xiParents: ['后金'] },
  korea: { stages: [['平安道'], ['黄海道'], ['京畿道']], xiParents: ['朝鲜'] },
  chahar: { stages: [['喀喇沁·东土默特'], ['察哈尔']], xiParents: ['察哈尔部'] },
  nihon: {
    stages: [['九州·筑肥'], ['九州·肥萨'], ['山阳', '山阴', '四国'], ['畿内', '东海', '甲信', '北陆', '关东', '奥羽', '松前']],
    xiParents: ['日本'],
  },
  annamw: { stages: [['高平'], ['昇龙']], xiParents: ['安南'] },
  miandianw: { stages: [['掸邦诸土司'], ['阿瓦']], xiParents: ['缅甸'] },
  khalkhaw: { stages: [['车臣汗部'], ['土谢图汗部', '札萨克图汗部']], xiParents: ['喀尔喀蒙古'] },
  beifa: { stages: [['济南府'], ['顺天府'], []], xiParents: [] },
  taiwanw: { stages: [[], []], xiParents: ['台湾'] },
  mobei: { stages: [[], [], []], xiParents: ['东海女真', '野人女真'] },
}
