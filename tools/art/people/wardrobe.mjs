// Whole outfits by rank and calling, for the table: `...dress.minister(4)`. A row may change any part of one afterwards.
// What each part is called, and who wears it, stands in ../README.md.

const RED = '#982d23'
const BLUE = '#2c4867'
const GREEN = '#3b5d4b'
const NAVY = '#27405a'
const MAROON = '#6f2a26'

/** The nine civil ranks: red, blue, green, and a bird for each. */
const RANKS = [
  [RED, 'crane', NAVY, 'clouds'],
  [RED, 'pheasant', NAVY, 'lotus'],
  [RED, 'peacock', '#3a2c4a', 'medallions'],
  [RED, 'goose', '#2f4a48', 'clouds'],
  [BLUE, 'silver', MAROON, 'waves'],
  [BLUE, 'egret', MAROON, 'lotus'],
  [BLUE, 'duck', '#5a3a22', 'clouds'],
  [GREEN, 'quail', NAVY, 'plum'],
  [GREEN, 'quail', MAROON, 'clouds'],
]
/** Officers wear beasts, two ranks to one. */
const BEASTS = ['lion', 'lion', 'tiger', 'tiger', 'bear', 'bear', 'bear', 'bear', 'bear']

const grade = (rank) => ({ red: 1, blue: 5, green: 9 })[rank] ?? rank

export const dress = {
  /** @param {number | 'red' | 'blue' | 'green'} rank 1 to 9 @param {string} [badge] other than the rank's own: 'xiezhi' for censors */
  minister(rank = 1, badge) {
    const [colour, bird, ground, pattern] = RANKS[grade(rank) - 1]
    return { robe: { cut: 'round', colour, badge: badge ?? bird, ground, pattern }, hat: { kind: 'wusha' } }
  },
  /** an official at home */
  retired: (colour = '#3f4a5c') => ({ robe: { cut: 'crossed', colour, pattern: 'clouds', guard: '#eee6d4', trim: '#22242c' }, hat: { kind: 'zhongjing' } }),
  scholar: (colour = '#5c6f7c', trim = '#23262b') => ({ robe: { cut: 'crossed', colour, trim }, hat: { kind: 'square' } }),
  poet: (colour = '#3f5a66', pattern = 'bamboo') => ({ robe: { cut: 'coat', colour, pattern }, hat: { kind: 'drift' } }),
  /** who has left the world because the dynasty fell */
  hermit: (colour = '#cfc6b2') => ({ robe: { cut: 'crossed', colour, trim: '#26262b', wide: 34, gloss: 0 }, hat: { kind: 'hood' } }),
  merchant: (colour = '#6a4a2c') => ({ robe: { cut: 'coat', colour, pattern: 'coins' }, hat: { kind: 'melon' } }),
  monk: (mantle = '#a85a2c') => ({ robe: { cut: 'kasaya', mantle }, hat: { kind: 'monk', bare: true }, hair: 'shaven' }),
  taoist: (colour = '#4f6470') => ({ robe: { cut: 'crossed', colour, trim: '#1f2126', wide: 32, pattern: 'cranes' }, hat: { kind: 'lotus' } }),

  /** a general who looks after his iron */
  general: (colour = '#7a2720', scarf = '#35607a') => ({ robe: { cut: 'armour', colour, scarf }, hat: { kind: 'helmet', lining: colour } }),
  /** one who knows that he is looked at */
  marshal: (colour = '#35506a', cape = '#a8352a') => ({ robe: { cut: 'armour', colour, plate: '#a8843e', mirrors: 2, cape, scarf: '#d8cba8' }, hat: { kind: 'helmet', iron: '#8a6a34', lining: colour, guard: 'scales', winged: true } }),
  officer: (colour = '#5f3a30', trim = '#23262b') => ({ robe: { cut: 'brigandine', colour, trim }, hat: { kind: 'pot', lining: colour } }),
  /** an officer at court: a robe with his beast */
  commander: (rank = 1, colour = rank < 5 ? RED : BLUE) => ({ robe: { cut: 'round', colour, badge: BEASTS[rank - 1], ground: rank < 5 ? NAVY : MAROON, pattern: 'tortoise' }, hat: { kind: 'wusha' } }),

  /** dukes, marquises, earls: in the dress of great ceremonies */
  noble: (colour = RED) => ({ robe: { cut: 'crossed', colour, trim: '#24303f', wide: 30, pattern: 'clouds' }, hat: { kind: 'beamed', cage: true } }),
  /** the same on other days */
  duke: (colour = RED) => ({ robe: { cut: 'round', colour, badge: 'qilin', ground: NAVY, pattern: 'lotus' }, hat: { kind: 'wusha' } }),
  /** the Embroidered Guard; `duty`: in the hat with the beads */
  guard: (colour = '#a8702c', duty = false) => ({ robe: { cut: 'round', colour, front: 'flyingfish' }, hat: { kind: duty ? 'broad' : 'wusha' } }),

  /** a eunuch in office */
  eunuch: (colour = '#5d2744', badge = '') => ({ robe: { cut: 'round', colour, badge }, hat: { kind: 'sanshan' } }),
  /** whom the emperor has given the python */
  grandEunuch: (colour = '#7a2430') => ({ robe: { cut: 'round', colour, front: 'python' }, hat: { kind: 'sanshan' } }),
  servant: (colour = '#3f4f5c') => ({ robe: { cut: 'round', colour, gloss: 0.4 }, hat: { kind: 'round' } }),

  emperor: () => ({ robe: { cut: 'round', colour: '#c2922f', roundels: 'dragon' }, hat: { kind: 'yishan', gold: true } }),
  /** the emperors of the south: cotton, and no gold left */
  exile: (colour = '#b3934e') => ({ robe: { cut: 'round', colour, pattern: 'homespun', strength: 0.1, gloss: 0, badge: 'dragon', ground: '#4a3a2a' }, hat: { kind: 'yishan', trim: '' } }),
  prince: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon' }, hat: { kind: 'yishan' } }),
  /** a prince of ten to fifteen */
  boy: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon' }, hat: { kind: 'tufts' } }),
  child: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon' }, hat: { kind: 'tufts' } }),

  /** rank 1 to 3: the phoenix crown grows */
  consort: (rank = 2, colour = '#a02c22') => ({ robe: { cut: 'stole', colour, ...(rank > 2 ? { front: 'python' } : {}) }, hat: { kind: 'phoenix', rank } }),
  lady: (colour = '#b7bfae', over = '') => ({ robe: { cut: 'standing', colour, over }, hat: { kind: 'parted' } }),
  /** a married lady of rank */
  matron: (colour = '#dccfb4', over = '#4f5f3a') => ({ robe: { cut: 'standing', colour, over, pattern: 'medallions' }, hat: { kind: 'netted' } }),
  /** a widow who rules the house */
  dowager: (over = '#4f3a4c') => ({ robe: { cut: 'standing', colour: '#cfc0a4', over, pattern: 'tortoise' }, hat: { kind: 'parted', band: {}, ears: 'gourd' }, paint: 'none' }),
  maid: (over = '#7f9f92') => ({ robe: { cut: 'standing', colour: '#e0d5bf', over, sleeveless: true, pattern: 'plum' }, hat: { kind: 'parted', hairdo: 'twin', ears: 'studs' }, paint: 'none' }),
  nun: (colour = '#8a8272') => ({ robe: { cut: 'kasaya', colour, mantle: '' }, hat: { kind: 'veil' }, paint: 'none' }),

  khan: (colour = '#7a4a22') => ({ robe: { cut: 'deel', colour }, hat: { kind: 'fur', flaps: true, pelt: '#a8662e', peak: 118 } }),
  /** princes of the Manchu: python and broad collar */
  beile: (colour = BLUE, shoulders = '#2a2c3a') => ({ robe: { cut: 'manchu', colour, front: 'python', shoulders }, hat: { kind: 'fur', tassel: '#b23a2a', pelt: '#4a3426' }, hair: 'shaven' }),
  /** who serves them, born there or gone over */
  bannerman: (colour = '#3f4f66') => ({ robe: { cut: 'manchu', colour, fur: '#5a3c28' }, hat: { kind: 'fur', tassel: '#b23a2a', knob: '#d8c8a0' }, hair: 'shaven' }),
  /** the same in summer */
  bannerSummer: (colour = '#4a5a6a') => ({ robe: { cut: 'manchu', colour }, hat: { kind: 'summer' }, hair: 'shaven' }),
  /** in the field; the banners differ by colour and border */
  bannerArmour: (colour = '#d8cdb4', trim = '#98291f') => ({ robe: { cut: 'brigandine', colour, trim, scarf: '' }, hat: { kind: 'helmet', iron: '#3a3638', lining: colour, plume: '#98291f', spiked: true }, hair: 'shaven' }),

  rebel: (colour = '#6a5a46', hat = 'felt') => ({ robe: { cut: 'crossed', colour, gloss: 0, pattern: 'homespun', strength: 0.1 }, hat: { kind: hat } }),
  /** who has plundered an armoury */
  rebelLord: (colour = '#3f4a66') => ({ robe: { cut: 'armour', colour, plate: '#5f5c58', mirrors: 0, scarf: '#a8352a' }, hat: { kind: 'felt', colour: '#cfc4aa' } }),
  /** masters of ships */
  seaLord: (colour = '#274a5c') => ({ robe: { cut: 'coat', colour, pattern: 'waves', thread: '#d8b25a', strength: 0.5, under: '#98291f' }, hat: { kind: 'turban', colour: '#2a3444' } }),

  king: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon', pattern: 'clouds' }, hat: { kind: 'yishan', trim: '' } }),
  ryukyu: (colour = '#98291f') => ({ robe: { cut: 'crossed', colour, trim: '#23262b', wide: 30, pattern: 'clouds', shirt: '#f0e8d8' }, hat: { kind: 'jewelled' } }),
  shogun: (colour = '#26242c') => ({ robe: { cut: 'round', colour, pattern: 'medallions', strength: 0.34, gloss: 0.8 }, hat: { kind: 'kanmuri' } }),
  samurai: (wings = '#2a3444', crest = 'hollyhock') => ({ robe: { cut: 'samurai', wings, crest }, hat: { kind: 'chonmage' } }),
  burmese: (colour = '#8a2f26') => ({ robe: { cut: 'stole', colour, stole: '#9a6f2a', pattern: 'lotus', strength: 0.5, thread: '#e0b45a' }, hat: { kind: 'spire' } }),
  dutchman: (colour = '#2a2a30') => ({ robe: { cut: 'ruff', colour }, hat: { kind: 'dutch' }, hair: 'loose' }),
  portuguese: (sash = '#a8352a') => ({ robe: { cut: 'ruff', collar: 'lace', steel: '#77756f', sash }, hat: { kind: 'morion' }, hair: 'loose' }),
  priest: (colour = '#2a282c') => ({ robe: { cut: 'ruff', collar: 'band', cape: '#232126', colour }, hat: { kind: 'biretta' }, hair: 'loose' }),
}
