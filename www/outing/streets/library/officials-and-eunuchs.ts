import { S } from '../../../core/state'
import type { StreetEvent } from '../../form'
import { all, hasChief, known, rebelsAbout, since } from '../../when'

// 做官的、内侍，和议论他们的人

export const OFFICIALS: readonly StreetEvent[] = [
  // A corner table whispers of a coming reckoning between the factions · pretend not to hear · send the table a pot of good tea · loudly praise the gentleman who keeps out of factions
  {
    id: 'pk2_cg_02',
    zone: ['chaguan'],
    w: 7,
    when: () => S.partyHeat >= 55,
    text: '',
    choices: [
      { t: '', say: '' },
      {
        t: '',
        hint: '些许碎银',
        luck: [
          { p: 6, fx: { intel: 2 }, say: '' },
          { p: 4, say: '' },
        ],
      },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A eunuch's adopted son and eight retainers bully the house · quietly note his name and company · step in and take him down a peg · move to a farther table
  {
    id: 'pk2_cg_15',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { people: 1, yl: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Two minor officials of rival camps trade barbed courtesies · listen to the sparring · urge them to keep the peace
  {
    id: 'pk2_cg_16',
    zone: ['chaguan'],
    w: 6,
    when: () => S.partyHeat >= 40,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A man berates the chief grand secretary, partly for others' faults · correct his wrong charges one by one · leave him to his tirade
  {
    id: 'pk2_cg_20',
    zone: ['chaguan'],
    w: 7,
    when: hasChief,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Whispers that a provincial graduate has joined the rebels · ask aloud whose fault that is · note the graduate's name and home
  {
    id: 'pk2_cg_25',
    zone: ['chaguan'],
    w: 7,
    when: all(since(1632), rebelsAbout),
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // Two officials of rival factions overturn a table in a private room · ask the waiter later who they were · go in to make peace
  {
    id: 'pk2_jg_11',
    zone: ['jiuguan'],
    w: 6,
    when: () => S.partyHeat >= 50,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      {
        t: '',
        luck: [
          { p: 5, fx: { know: 1 }, say: '' },
          { p: 5, say: '' },
        ],
      },
    ],
  },
  // A dismissed middle-aged eunuch drinks alone in tears · share a pot and listen · keep clear of palace matters
  {
    id: 'pk2_jg_18',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A new surtax notice at the gate leaves small farmers weeping · listen to the crowd's talk · push back out of the crowd
  {
    id: 'pk2_zy_04',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Colleagues see off an official posted far from the capital, who dreads the post · accompany him a little way · watch the send-off
  {
    id: 'pk2_zy_05',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A newly appointed official enters in great state while an old man sneers · ask the old man what he meant · take note of the official's display
  {
    id: 'pk2_zy_10',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A crowded house upstairs discusses court politics behind watchful servants · get in disguised as a hanger-on · note where the house is · give it a wide berth
  {
    id: 'pk2_bd_07',
    zone: ['badahu'],
    w: 7,
    when: () => S.partyHeat >= 50,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An ailing old eunuch, once a palace favourite, convalesces in a rented courtyard · visit him · send tonics by a servant
  {
    id: 'pk2_bd_11',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A guest with armed retainers has taken over the usual house's upper floor · note the house and the date · go elsewhere
  {
    id: 'pk2_bd_16',
    zone: ['badahu'],
    w: 6,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
