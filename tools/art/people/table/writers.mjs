// Who writes to the throne from an office that nobody in the registers holds. The game lends these faces to no one else;
// how many there are of a kind, it is told in core/reign/portraits.ts. A line is a man:
//   build skin beard age mood dress
import { dress } from '../wardrobe.mjs'

/**
 * Object keys are strings, so the "7" read from a line finds rank 7 as it stands.
 */
const CIVIL = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((rank) => [rank, dress.minister(rank)]))
/**
 * Extra details go into the thing held, not the dress: holding(4, 'memorial', { rolled: true })
 * gives holds: { thing: 'memorial', rolled: true }. It passes only a rank to the minister's dress,
 * so a 'xiezhi' dress with something in hand is written out in full.
 */
const holding = (rank, thing, more = {}) => ({ ...dress.minister(rank), holds: { thing, ...more } })

const rows = {}
/**
 * The kind makes both the id and the name. A second call with the same kind would count from 1
 * again and overwrite the first men, so each kind keeps to one list.
 */
function enter(kind, wardrobe, men) {
  // A man's place in the list is his number. Putting a line in the middle renumbers everyone below
  // and gives them other faces; add new men at the end.
  men.trim().split('\n').forEach((line, i) => {
    // Only six columns, with no id, name or marks; further words are dropped.
    const [build, skin, beard, age, mood, wears] = line.trim().split(' ')
    // Counting starts at 1, so the first censor, with i = 0, is from_censor_1.
    const id = `from_${kind}_${i + 1}`
    // As a beard, eunuch means none at all and is turned into a flag.
    const worn = beard === 'eunuch' ? { beardless: true } : { beard }
    // Men of one kind share its name and are marked many; only the id tells them apart.
    rows[id] = { name: kind, many: true, build, skin, ...worn, pictures: { [id]: { age: Number(age), mood, ...wardrobe[wears] } } }
  })
}

// Goat is a beard in the third column but a rank 7 'xiezhi' dress in the last: "long pale goat 47
// grave tablet" has only the beard.
enter(
  'censor',
  { ...CIVIL, goat: dress.minister(7, 'xiezhi'), tablet: { ...dress.minister(7, 'xiezhi'), holds: { thing: 'tablet' } }, memorial: holding(7, 'memorial') },
  `
  craggy light lip 34 stern memorial
  hawk tan wisps 41 keen goat
  long pale goat 47 grave tablet
  square plain stubble 36 proud 7
  gaunt light tuft 38 keen goat
  broad sallow droop 44 stern 7
  sharp fair none 31 proud 7
  prow ruddy trim 40 bitter goat
  dome plain locks 49 grave 7
  lean dark horns 35 stern goat`,
)
// Old and book both hold a book, but old is rank 4 and book is rank 5.
enter(
  'scholar',
  { ...CIVIL, brush: holding(6, 'brush'), book: holding(5, 'book'), old: { ...dress.minister(4), holds: { thing: 'book' } } },
  `
  noble fair wisps 35 calm brush
  dome light sage 61 gentle old
  soft pale lip 33 dreamy 6
  lean sallow five 52 grave book
  small light tuft 39 gentle 6
  round plain locks 57 amused 4`,
)
enter(
  'clerk',
  { ...CIVIL, memorial: holding(4, 'memorial', { rolled: true }), abacus: holding(5, 'abacus') },
  `
  pear light trim 46 calm memorial
  lean tan droop 43 worried abacus
  square fair five 50 grave 3
  owl plain wisps 37 keen 5
  stout ruddy goat 54 gentle 4
  long light spade 45 calm 5
  heart sallow lip 34 calm 6
  craggy plain fork 56 weary 3
  flat light brush 41 calm 5
  hawk pale sage 58 stern 4
  small tan round 40 worried 6
  prow light locks 48 proud 4`,
)
enter(
  'eunuch',
  { wine: dress.eunuch('#5d2744'), moss: dress.servant('#5a6a50'), blue: dress.eunuch('#35506a'), rust: dress.servant('#7a4a34') },
  `
  round light eunuch 45 gentle moss
  lean fair eunuch 52 worried wine
  owl sallow eunuch 36 keen rust
  prow plain eunuch 58 grave blue`,
)
// Court is commander(6) here but commander(2) among the officers, as each list has its own
// wardrobe.
enter(
  'guard',
  { red: dress.guard('#7a2720'), blue: dress.guard('#2c4867', true), court: dress.commander(6), gold: dress.guard('#a8702c') },
  `
  hawk light lip 37 keen blue
  broad tan brush 43 calm court
  lean plain trim 34 stern red
  square sallow goat 48 grave gold`,
)
// The felt hat follows the spread so that it replaces the officer's own.
enter(
  'officer',
  { coat: dress.officer('#4a4038', '#7a2720'), slate: dress.officer('#3f4a5c', '#98291f'), navy: dress.general('#27405a', '#98291f'), court: dress.commander(2), felt: { ...dress.officer('#6a4a2c'), hat: { kind: 'felt' } }, moss: dress.general('#3b5d4b', '#d8cba8') },
  `
  craggy tan stubble 38 worried coat
  round plain round 45 calm court
  lean light wisps 31 keen slate
  bull dark full 47 grave navy
  long ruddy droop 42 weary felt
  flat tan trim 35 stern moss`,
)
enter(
  'seer',
  { globe: holding(5, 'globe'), 8: dress.minister(8) },
  `
  gaunt fair sage 59 dreamy globe
  dome tan wisps 48 worried globe`,
)
// Slate is a scholar's dress here, not an officer's as in the list of officers.
enter(
  'elder',
  { moss: dress.retired('#4a5a44'), slate: dress.scholar(), coins: dress.merchant(), staff: { ...dress.retired('#5c4632'), holds: { thing: 'staff' } } },
  `
  pear tan full 66 worried staff
  noble light locks 51 grave slate
  stout plain goat 47 keen coins
  lean fair five 58 stern moss`,
)
enter(
  'peer',
  { robe: dress.duke(), blue: dress.duke('#2c4867') },
  `
  bull light spade 52 calm robe
  long plain horns 39 proud blue`,
)
/**
 * Every list must be entered above this line's end of the module, since nothing fills the rows
 * later.
 */
export default rows
