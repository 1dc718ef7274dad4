import type { StreetEvent } from '../../form'
import { all, atWar, hasPledged, inQuarter, liaodongAtWar, rebelsAbout, since } from '../../when'

// 当兵的、送信的、守门的

export const SOLDIERS: readonly StreetEvent[] = [
  // Two old men argue whether the new Liaodong commander's five-year pledge can hold · sit and hear the argument out · drop a remark about the Liaodong snow
  {
    id: 'pk2_cg_01',
    zone: ['chaguan'],
    w: 8,
    when: hasPledged,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 2 }, say: '' },
    ],
  },
  // A soldier who fled Liaodong tells of the snow and the northern horsemen · order another pot and hear him out · urge him to make a new life
  {
    id: 'pk2_cg_08',
    zone: ['chaguan'],
    w: 8,
    when: all(since(1630), liaodongAtWar),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { intel: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // A father weeps for his conscripted son, dead beyond the pass · pay his tea and give him money · take down the son's unit and place of death · sigh and go
  {
    id: 'pk2_cg_14',
    zone: ['chaguan'],
    w: 7,
    when: liaodongAtWar,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old customer recalls a famous general's troops marching through the wheat · ask how those troops were drilled · remark that times have changed
  {
    id: 'pk2_cg_17',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { army: 1 }, page: ['rw_qijiajun'], say: '' },
      { t: '', page: ['rw_qijiajun'], say: '' },
    ],
  },
  // Soldiers of a city gate, three months unpaid, curse over their wine · treat the table to food and wine · ask their unit and the months owed · listen and leave
  {
    id: 'pk2_jg_01',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { army: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A ruined old officer mutters over his bow that he cannot earn a meal · buy him good wine and hear his past · ask whether he would command again · leave money under his jug and go
  {
    id: 'pk2_jg_05',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 2 }, say: '' },
      { t: '', meets: ['wujiang', '老把总'], back: ['wujiang:back', 5], say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // Constables corner a deserter who went home to bury his mother · stand surety and pay his fine · plead for time to finish the funeral · leave him to military law
  {
    id: 'pk2_jg_12',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, army: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A frontier courier rests, softening dry rations in water · buy him a hot meal · ask about the roads
  {
    id: 'pk2_jg_24',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A discharged veteran shows a fine spear drill for scant coins · tip him well · buy him a warming bowl
  {
    id: 'pk2_jg_27',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, army: 1 }, say: '' },
      { t: '', hint: '些许铜钱', fx: { know: 1 }, say: '' },
    ],
  },
  // New Year firecrackers outside the gate; the guards doze in new coats · bring the guards holiday gifts · mingle with the festive crowd
  {
    id: 'pk2_zy_03',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(1),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { army: 1 }, page: ['fw_chunjie'], say: '' },
      { t: '', fx: { qi: 1 }, page: ['fw_chunjie'], say: '' },
    ],
  },
  // A veteran gatekeeper teaches a recruit the unwritten rules of the gate · listen in · ask how long he has kept the gate
  {
    id: 'pk2_zy_13',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A victory proclamation is posted and the onlookers doubt it · listen to the talk · push back out
  {
    id: 'pk2_zy_17',
    zone: ['zhengyang'],
    w: 7,
    when: all(since(1631), atWar),
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A guard who allowed a starving child in is about to be caned by his sergeant · intercede for him · stay out of it
  {
    id: 'pk2_zy_24',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { people: 1, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A veteran gatekeeper teaches a recruit to read · praise his teaching · ask why he teaches
  {
    id: 'pk2_zy_29',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { army: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Dusk drums sound and the gate closes as latecomers hurry in · watch the gate close · plead for an old man who cannot make it in time
  {
    id: 'pk2_zy_30',
    zone: ['zhengyang'],
    w: 8,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { ry: 1, people: 1 }, say: '' },
    ],
  },
  // A notice calls for local militia against roving bandits · listen to the crowd · ask about the recruiting rules
  {
    id: 'pk2_sf_08',
    zone: ['shuntian'],
    w: 7,
    when: all(since(1630), rebelsAbout),
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A soldierly man is barred from visiting a woman from his home town · persuade the madam to admit him · persuade him to give up
  {
    id: 'pk2_bd_13',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
]
