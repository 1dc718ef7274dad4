// Who plays.
//   of             the recordings that make one sound: `program` as in General MIDI, counted from 0, with its `gain` in
//                  decibels, `up` in semitones, `fades` as below; `always` one key, for what has no pitch
//   plays          blown, or struck
//   ring           seconds a string or bell sounds on; without it a note lasts as long as written
//   swells, fades  seconds in which it comes, decibels a second by which it sinks beyond the recording
//   bright, dull   up to how many hertz it sounds when struck, and when fading
//   press          cents of the left hand's quiver in long notes
//   pan, far       -1 left to 1 right; how much of the room one hears

export const INSTRUMENTS = {
  // the long zither: recorded koto for the finger on the string, steel strings for what sings on
  zheng: {
    plays: 'struck',
    of: [
      { program: 107, gain: -2, fades: 16 },
      { program: 25, gain: 1 },
    ],
    ring: 4.5,
    press: 14,
    bright: 14000,
    dull: 1600,
    pan: -0.28,
    far: 0.3,
    gain: 18.5,
  },
  // the scholar's zither: low, dark, near
  qin: { plays: 'struck', of: [{ program: 24 }], ring: 7, oneString: true, fades: 4, press: 8, bright: 2600, dull: 1300, pan: 0.12, far: 0.16, gain: 13 },
  // its harmonics: a finger that only touches the string
  fanyin: {
    plays: 'struck',
    of: [
      { program: 46, gain: -3 },
      { program: 11, gain: -1 },
    ],
    ring: 4,
    pan: 0.2,
    far: 0.55,
    gain: 22,
  },
  // moon lute: round and soft, under the others
  ruan: { plays: 'struck', of: [{ program: 24 }], ring: 1.6, fades: 6, bright: 3000, pan: -0.1, far: 0.3, gain: 11 },
  // hammered dulcimer
  yangqin: { plays: 'struck', of: [{ program: 15 }], ring: 2.5, pan: 0.38, far: 0.35, gain: 15 },
  // the upright bamboo flute
  xiao: { plays: 'blown', of: [{ program: 77 }], pan: 0.05, far: 0.3, gain: -21 },
  // mouth organ
  sheng: { plays: 'struck', of: [{ program: 20 }], swells: 0.4, bright: 1800, pan: -0.4, far: 0.4, gain: 6 },
  // bronze bells and chime stones of the court
  zhong: {
    plays: 'struck',
    of: [
      { program: 11, gain: 0 },
      { program: 14, gain: -9 },
    ],
    ring: 5,
    pan: -0.3,
    far: 0.4,
    gain: 14,
  },
  qing: {
    plays: 'struck',
    of: [
      { program: 8, gain: 0 },
      { program: 13, gain: -3 },
    ],
    ring: 2,
    pan: 0.35,
    far: 0.4,
    gain: 16,
  },
  // the great drum: its depth, and the skin, which a phone can play
  gu: {
    plays: 'struck',
    of: [
      { program: 116, gain: 0 },
      { program: 117, gain: 5 },
      { program: 117, up: 9, gain: -2 },
    ],
    ring: 2,
    unpitched: true,
    pan: 0,
    far: 0.25,
    gain: 9,
  },
  // gong, cymbals, wooden clapper of the watch
  luo: {
    plays: 'struck',
    of: [
      { program: 112, up: -5, gain: 0 },
      { program: 112, up: 1.5, gain: -9 },
      { program: 0, kit: true, always: 52, gain: -7 },
    ],
    ring: 2,
    fades: 6,
    unpitched: true,
    pan: 0.1,
    far: 0.3,
    gain: 13,
  },
  bo: { plays: 'struck', of: [{ program: 58, kit: true, always: 79 }], ring: 1, unpitched: true, pan: -0.1, far: 0.3, gain: 10 },
  bang: { plays: 'struck', of: [{ program: 115, bank: 1, always: 60 }], ring: 1, unpitched: true, pan: 0.2, far: 0.15, gain: 27 },
  // the great bell of the tower
  dazhong: { plays: 'struck', of: [{ program: 14, bank: 8 }], ring: 4.5, fades: 5, pan: 0, far: 0.3, gain: 12 },
  // reed pipe of the steppe
  hujia: { plays: 'blown', of: [{ program: 69 }], pan: 0, far: 0.3, gain: -21 },
}
