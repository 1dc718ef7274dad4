// Whole outfits by rank, for the table: `...dress.minister('blue')`. A row may change any part of one afterwards.

const OFFICE = { red: '#982d23', blue: '#2c4867', green: '#3b5d4b' }

export const dress = {
  /** Civil officials: red to the fourth rank, then blue, then green. */
  minister: (rank = 'red', badge = 'crane') => ({ robe: { cut: 'round', colour: OFFICE[rank], badge, ground: rank === 'blue' ? '#6f2a26' : '#27405a' }, hat: { kind: 'wusha' } }),
  general: (colour = '#7a2720', scarf = '#35607a') => ({ robe: { cut: 'armour', colour, scarf }, hat: { kind: 'helmet', lining: colour } }),
  eunuch: (colour = '#5d2744', badge = 'crane') => ({ robe: { cut: 'round', colour, badge }, hat: { kind: 'sanshan' } }),
  scholar: (colour = '#5c6f7c', trim = '#23262b') => ({ robe: { cut: 'crossed', colour, trim }, hat: { kind: 'square' } }),
  prince: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon' }, hat: { kind: 'yishan' } }),
  emperor: () => ({ robe: { cut: 'round', colour: '#c2922f', roundels: 'dragon' }, hat: { kind: 'yishan', gold: true } }),
  child: (colour = '#98291f') => ({ robe: { cut: 'round', colour, roundels: 'dragon' }, hat: { kind: 'tufts' } }),
  /** rank 1 to 3: the phoenix crown grows */
  consort: (rank = 2, colour = '#a02c22') => ({ robe: { cut: 'crossed', colour, trim: '#c99a45', pattern: 'clouds' }, hat: { kind: 'phoenix', rank } }),
  lady: (colour = '#b7bfae', trim = '#3d5a6a') => ({ robe: { cut: 'crossed', colour, trim }, hat: { kind: 'parted' } }),
  khan: (colour = '#7a4a22') => ({ robe: { cut: 'crossed', colour, trim: '#5a3a26', pattern: 'clouds' }, hat: { kind: 'fur', flaps: true } }),
}
