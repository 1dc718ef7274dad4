import { S } from '../../../core/state'
import type { StreetEvent } from '../../form'
import { awaited } from '../../when'

// 告状的、断案的、看牢的

export const PRISON: readonly StreetEvent[] = [
  // An old woman kneels bleeding at the yamen gate with her stack of petitions · stop and read her petition · walk away · then: her story of a son killed by a rich man's son and a bought verdict · take the petition and promise to pass it up · tell her that petitioning like this is useless
  {
    id: 'pk2_sf_01',
    zone: ['shuntian'],
    w: 8,
    text: '',
    choices: [
      { t: '', next: 'sf01b', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      sf01b: {
        text: '',
        choices: [
          { t: '', fx: { ry: 2, people: 2 }, meets: ['laofuren', '喊冤的老妇人'], back: ['yuanan:furen', 5], say: '' },
          { t: '', fx: { ry: 1 }, say: '' },
        ],
      },
    },
  },
  // A pettifogger guarantees a farmer victory in exchange for all his savings · warn the farmer · watch the pitch
  {
    id: 'pk2_sf_02',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // An old constable dreads a deadline on a case whose thief has fled · buy him tea and hear his grievances · ask about the clues
  {
    id: 'pk2_sf_03',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A clerk boasts that the household registers can be altered for money · note his name · show nothing
  {
    id: 'pk2_sf_04',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A coroner knows a death was poisoning but fears the gentry household · promise to back him if he writes the truth · advise him to protect himself
  {
    id: 'pk2_sf_05',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, intel: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A jailer says half the prisoners' grain allowance is embezzled · note the matter · pay for an extra meal of gruel
  {
    id: 'pk2_sf_06',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // An old yamen servant polishes the stone lions, recalling fifty years of prefects · talk about the yamen · ask which prefect he admired most
  {
    id: 'pk2_sf_07',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old farmer who won a five-year lawsuit weeps, ruined by it · help him up · ask what the suit was about
  {
    id: 'pk2_sf_09',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, people: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old legal secretary teaches petition writing in a teahouse · have him write a petition · ask about the hardest petition he wrote
  {
    id: 'pk2_sf_10',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old archivist hunts a twenty-year-old file that can save a life · help him search · ask about the case
  {
    id: 'pk2_sf_11',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A petitioner who walked ten days from another prefecture eats by the gate · buy him a meal and hear his case · explain the petitioning procedure
  {
    id: 'pk2_sf_12',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, people: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old runner boasts of drugging a master thief · hear the story out · ask about his most dangerous case
  {
    id: 'pk2_sf_13',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A farmer who found a stray ox is charged with stealing it · speak up for him · advise him to buy his way out
  {
    id: 'pk2_sf_14',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old jailer carries water to prisoners, most of them poor · ask about conditions in the jail · pay for more water
  {
    id: 'pk2_sf_15',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // The deputy prefect, himself incognito, thinks he knows the emperor's face · laugh it off as a small trader · calmly give a false name
  {
    id: 'pk2_sf_16',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      {
        t: '',
        luck: [
          { p: 7, fx: { know: 1 }, say: '' },
          { p: 3, fx: { know: -2 }, say: '' },
        ],
      },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old man cut down from a noose at the gate after ten years of petitioning · pay for his lodging and urge him to live · rally the onlookers to help him
  {
    id: 'pk2_sf_17',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1, people: 1 }, say: '' },
    ],
  },
  // An old legal secretary says wrongful verdicts do more harm than bandits · ask about the worst case he saw · ask what can be done
  {
    id: 'pk2_sf_18',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old coroner teaches his apprentice to read wounds · hear his craft explained · ask whether he is afraid
  {
    id: 'pk2_sf_19',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', page: ['rw_xiyuan'], say: '' },
      { t: '', fx: { know: 1 }, page: ['rw_xiyuan'], say: '' },
    ],
  },
  // A clerk dismissed for refusing to falsify accounts paces before the yamen · note his name · tell him to accept it
  {
    id: 'pk2_sf_20',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, meets: ['shuli', '被革的书吏'], say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // Partisans of two court factions brawl over one case until the runners disperse them · ask a runner what happened · shake your head and leave
  {
    id: 'pk2_sf_21',
    zone: ['shuntian'],
    w: 6,
    when: () => S.partyHeat >= 60,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // The petitioning mother meets the emperor again: her son's case has been reopened · raise her up and ask how she is · decline her thanks
  {
    id: 'pk2_sf_22',
    zone: ['shuntian'],
    w: 7,
    know: 2,
    when: awaited('yuanan:furen'),
    text: '',
    choices: [
      { t: '', fx: { ry: 2, people: 2, know: 2 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // A prisoner cart passes; one captive cries that they are starving refugees · ask the escorting runners who the prisoners are · step out of the way
  {
    id: 'pk2_zy_20',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
