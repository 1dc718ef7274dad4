// The many whom nobody knows by name. A common face is lent to dozens, so each has several paintings: `fac_wen-2` is the
// second of `fac_wen`. How many there are, the game is told in core/reign/portraits.ts. A line is a man:
//   build skin beard age mood dress
import { dress } from '../wardrobe.mjs'

const CIVIL = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((rank) => [rank, dress.minister(rank)]))
const ARMS = {
  red: dress.general('#7a2720', '#35607a'),
  blue: dress.general('#35607a', '#b8862e'),
  plum: dress.general('#4a3f55', '#d8cba8'),
  earth: dress.general('#5a4630', '#35607a'),
  navy: dress.general('#27405a', '#98291f'),
  moss: dress.general('#3b5d4b', '#d8cba8'),
  coat: dress.officer(),
  slate: dress.officer('#3f4a5c', '#98291f'),
  hide: dress.officer('#6a4a2c'),
  olive: dress.officer('#4f5a4a', '#2f3a44'),
  court: dress.commander(3),
  post: dress.commander(6),
}
const PALACE = {
  wine: dress.eunuch('#5d2744'),
  blue: dress.eunuch('#35506a'),
  green: dress.eunuch('#3b5d4b'),
  red: dress.eunuch('#7a2430'),
  dusk: dress.eunuch('#4a3f55'),
  brown: dress.eunuch('#6a4a2c'),
  python: dress.grandEunuch(),
  night: dress.grandEunuch('#27405a'),
  grey: dress.servant(),
  moss: dress.servant('#5a6a50'),
  rust: dress.servant('#7a4a34'),
}
const GUARD = { gold: dress.guard('#a8702c', true), red: dress.guard('#7a2720'), blue: dress.guard('#2c4867', true), green: dress.guard('#3b5d4b') }
const PEERS = { red: dress.noble(), wine: dress.noble('#7a2720'), robe: dress.duke(), dark: dress.duke('#5d2744'), blue: dress.duke('#2c4867') }
const PRINCES = { red: dress.prince(), wine: dress.prince('#5d2744'), blue: dress.prince('#2c4867'), green: dress.prince('#3b5d4b'), brown: dress.prince('#7a2720') }

const rows = {}
function more(name, wardrobe, keys) {
  for (const [key, men] of Object.entries(keys)) {
    men.forEach((man, i) => {
      const [build, skin, beard, age, mood, wears] = man.split(' ')
      const id = `${key}-${i + 2}`
      const worn = beard === 'eunuch' ? { beardless: true } : { beard }
      rows[id] = { name, many: true, build, skin, ...worn, pictures: { [id]: { age: Number(age), mood, ...wardrobe[wears] } } }
    })
  }
}

more('young official', CIVIL, {
  fac_wen_y: [
    'owl sallow tuft 29 calm 7', 'square tan shaven 27 grave 8', 'small pale none 24 worried 9', 'stout dark trim 23 sly 7',
    'sharp fair lip 22 worried 8', 'owl ruddy lip 22 calm 9', 'lean pale stubble 24 stern 7', 'hawk fair trim 22 stern 6',
  ],
  gen_wen_y1: [
    'lean plain lip 30 keen 6', 'broad ruddy none 26 gentle 8', 'sharp light wisps 28 proud 7', 'round ruddy tuft 22 gentle 8',
    'dome pale trim 24 proud 9', 'heart light none 22 calm 6', 'bull dark lip 26 calm 8', 'heart dark lip 28 merry 6',
  ],
  gen_wen_y2: [
    'pear fair none 25 dreamy 9', 'hawk tan lip 31 calm 7', 'dome sallow shaven 29 weary 8', 'gaunt dark none 27 stern 6',
    'plain fair lip 24 grave 6', 'lean dark none 23 calm 9', 'round sallow stubble 25 grave 6', 'pear dark tuft 22 gentle 6',
  ],
})
more('official', CIVIL, {
  fac_wen_m: [
    'long tan five 46 calm 4', 'stout ruddy round 43 amused 5', 'lean sallow wisps 39 worried 5', 'dome light tuft 50 grave 3',
    'lean fair round 53 gentle 6', 'bull tan fork 48 amused 6', 'plain fair five 45 keen 4', 'small plain five 48 keen 9',
    'small ruddy horns 54 calm 4', 'round fair trim 47 calm 3', 'prow dark five 49 worried 4', 'plain light droop 44 merry 9',
    'sharp dark locks 37 worried 5', 'heart tan round 45 grave 3',
  ],
  gen_wen_m1: [
    'square dark full 47 stern 4', 'sharp pale goat 41 sly 5', 'owl plain trim 37 keen 6', 'pear tan locks 51 weary 4',
    'round tan round 53 calm 7', 'plain pale full 46 weary 5', 'prow red droop 45 dreamy 8', 'square ruddy horns 33 worried 4',
    'pear dark none 47 sly 9', 'long light droop 33 keen 9', 'noble light trim 33 calm 8', 'craggy sallow brush 46 calm 5',
    'owl dark shaven 34 proud 7', 'craggy ruddy none 53 dreamy 5',
  ],
  gen_wen_m2: [
    'hawk light locks 44 proud 3', 'small sallow lip 36 gentle 6', 'craggy ruddy spade 49 grave 4', 'round fair fork 40 merry 5',
    'pear fair tuft 44 amused 7', 'stout plain shaven 44 bitter 9', 'long fair sage 35 calm 7', 'hawk red trim 46 calm 5',
    'round plain round 36 keen 3', 'soft sallow shaven 33 amused 5', 'flat fair sage 52 merry 5', 'owl pale spade 54 proud 3',
    'soft red full 52 calm 9', 'prow dark trim 40 grave 7',
  ],
})
more('old official', CIVIL, {
  fac_wen: ['gaunt pale goat 66 bitter 2', 'square tan five 59 stern 3', 'small light sage 71 gentle 2'],
  gen_wen_o1: ['round ruddy full 63 amused 2', 'lean sallow locks 60 grave 3', 'craggy dark spade 58 weary 3'],
  gen_wen_o2: ['long light fork 69 dreamy 1', 'stout tan round 57 proud 2', 'dome fair wisps 74 calm 2'],
})
more('young officer', ARMS, {
  fac_wu_y: ['square tan stubble 27 stern moss', 'small light none 22 worried slate', 'prow dark lip 29 calm navy'],
  gen_wu_y1: ['long ruddy wisps 26 proud red', 'flat brown none 24 calm hide', 'plain tan tuft 28 gentle post'],
  gen_wu_y2: ['hawk plain shaven 25 keen plum', 'round red none 23 merry olive', 'craggy dark stubble 29 grave coat'],
})
more('officer', ARMS, {
  fac_wu: ['lean dark droop 45 weary earth', 'bull red wild 41 fierce coat', 'noble light trim 37 proud blue', 'flat tan steppe 43 calm hide'],
  gen_wu_m1: ['prow brown round 48 stern navy', 'long sallow locks 46 grave court', 'broad tan stubble 36 amused olive', 'gaunt plain tuft 42 bitter slate'],
  gen_wu_m2: ['craggy ruddy spade 49 calm moss', 'pear light brush 44 gentle post', 'sharp tan goat 39 sly red', 'square red fork 47 keen plum', 'stout dark wild 43 merry hide', 'noble sallow trim 38 grave navy', 'long red stubble 50 weary slate'],
})
more('old officer', ARMS, {
  fac_wu_o: ['prow tan brush 57 stern navy', 'long dark five 61 weary hide', 'stout red round 55 amused court'],
  gen_wu_o1: ['bull brown wild 56 grave earth', 'lean ruddy goat 64 bitter slate', 'noble plain locks 58 proud blue'],
  gen_wu_o2: ['flat tan steppe 59 calm olive', 'square light full 63 gentle red', 'hawk dark horns 54 keen moss'],
})
// Small officials also take the names of famous men's pictures, but never the pictures: these stand there instead.
more('official', CIVIL, {
  sun: [
    'plain light locks 38 calm 5', 'hawk ruddy five 41 worried 6', 'craggy dark spade 39 calm 6', 'long sallow goat 50 dreamy 5',
    'bull ruddy sage 31 worried 8', 'sharp dark brush 32 calm 3', 'stout dark lip 41 dreamy 9', 'bull fair full 30 worried 4',
    'gaunt tan trim 30 calm 8', 'bull fair brush 47 dreamy 6', 'craggy fair round 34 weary 5', 'broad light horns 39 calm 3',
    'broad pale droop 30 gentle 5', 'flat red stubble 54 amused 7', 'heart dark locks 29 worried 4', 'dome dark locks 35 calm 8',
    'lean red fork 31 gentle 5',
  ],
  yuan: [
    'broad pale round 48 gentle 8', 'dome tan fork 46 proud 8', 'round plain wisps 43 calm 5', 'noble light none 35 grave 4',
    'square dark round 29 sly 7', 'round fair horns 53 calm 8', 'plain ruddy brush 48 dreamy 8', 'owl fair stubble 53 calm 6',
    'hawk plain none 54 calm 8', 'pear dark sage 47 calm 5', 'plain fair goat 52 stern 9', 'dome dark droop 37 stern 4',
    'soft dark horns 53 proud 7', 'lean fair five 29 dreamy 8', 'soft ruddy droop 32 stern 8', 'broad plain five 36 calm 9',
    'noble sallow spade 53 weary 8',
  ],
  hong: [
    'flat ruddy lip 33 keen 7', 'lean dark tuft 36 amused 6', 'small sallow shaven 44 sly 4', 'sharp pale trim 52 calm 7',
    'broad red tuft 53 stern 4', 'bull dark locks 53 grave 5', 'long red full 29 calm 8', 'craggy fair locks 49 dreamy 9',
    'noble ruddy tuft 45 worried 8', 'pear red shaven 29 merry 5', 'small dark droop 31 calm 6', 'craggy light droop 40 calm 4',
    'noble plain brush 53 merry 3', 'prow dark wisps 54 calm 9', 'stout fair tuft 29 calm 9', 'gaunt red round 33 calm 5',
    'craggy pale shaven 29 grave 4',
  ],
  lu: [
    'square tan droop 55 weary 9', 'stout plain locks 38 bitter 5', 'prow light five 41 calm 6', 'heart ruddy spade 39 calm 6',
    'broad dark five 32 sly 5', 'heart red trim 50 merry 9', 'bull plain stubble 40 calm 6', 'lean red sage 52 worried 8',
    'round dark trim 31 amused 3', 'heart dark none 46 gentle 5', 'craggy dark horns 41 keen 5', 'soft pale shaven 48 stern 8',
    'hawk fair droop 36 calm 8', 'soft dark round 39 dreamy 4', 'flat dark goat 29 amused 8', 'noble dark trim 46 merry 4',
    'hawk fair stubble 40 stern 5',
  ],
  bi: [
    'gaunt dark goat 50 stern 5', 'owl sallow round 48 calm 8', 'pear pale fork 46 worried 8', 'soft tan wisps 43 calm 5',
    'dome light sage 29 gentle 5', 'gaunt sallow full 54 worried 6', 'square fair lip 37 stern 9', 'flat light round 31 gentle 8',
    'long pale locks 29 calm 9', 'square fair trim 29 calm 3', 'small red tuft 30 calm 4', 'noble dark fork 35 calm 3',
    'broad red lip 47 amused 7', 'round red stubble 46 calm 9', 'prow fair trim 48 dreamy 8', 'flat red full 41 gentle 9',
    'round pale five 30 proud 7',
  ],
  xu: [
    'plain plain none 35 dreamy 4', 'hawk light lip 33 gentle 7', 'craggy ruddy tuft 36 proud 6', 'long dark shaven 44 calm 4',
    'sharp red none 53 dreamy 3', 'heart fair sage 41 sly 9', 'pear sallow brush 29 calm 8', 'small fair spade 53 calm 6',
    'flat plain locks 53 proud 9', 'prow tan locks 30 dreamy 9', 'prow plain shaven 51 worried 6', 'craggy sallow trim 44 gentle 8',
    'plain pale round 30 calm 3', 'plain red droop 52 keen 3', 'small light goat 42 gentle 8', 'bull plain horns 36 weary 4',
    'bull dark round 43 keen 7',
  ],
  shi: [
    'broad sallow trim 52 grave 7', 'dome pale droop 55 keen 9', 'round tan locks 38 amused 5', 'noble plain five 41 sly 6',
    'owl light full 38 weary 8', 'long red droop 41 stern 7', 'plain dark trim 40 dreamy 9', 'soft fair brush 32 grave 4',
    'soft light round 50 calm 5', 'hawk plain tuft 29 keen 9', 'hawk dark stubble 29 bitter 9', 'bull dark goat 41 calm 3',
    'square fair none 54 stern 3', 'gaunt fair spade 29 gentle 5', 'bull red trim 32 dreamy 6', 'soft tan five 29 gentle 5',
    'flat fair droop 30 calm 3',
  ],
  huang: [
    'flat light spade 39 calm 6', 'lean ruddy goat 50 weary 5', 'small dark round 48 bitter 8', 'sharp sallow fork 46 calm 8',
    'owl tan shaven 53 weary 8', 'plain red spade 29 merry 3', 'gaunt red horns 53 worried 8', 'craggy red lip 29 merry 3',
    'hawk dark round 54 amused 7', 'noble dark droop 52 dreamy 5', 'dome dark full 30 amused 6', 'soft plain full 31 merry 4',
    'flat dark lip 52 gentle 3', 'sharp light stubble 33 calm 8', 'flat plain five 29 keen 3', 'long ruddy spade 53 gentle 6',
    'soft sallow lip 54 amused 9',
  ],
  liu: [
    'square pale wisps 43 calm 5', 'stout tan none 35 stern 4', 'prow dark fork 33 calm 7', 'heart light tuft 36 worried 6',
    'sharp fair sage 29 calm 3', 'gaunt pale droop 49 stern 7', 'owl pale horns 30 grave 6', 'dome tan brush 53 stern 5',
    'small dark sage 39 proud 3', 'stout light lip 53 merry 6', 'sharp red five 51 sly 6', 'craggy red five 35 merry 9',
    'lean tan round 31 bitter 4', 'soft plain sage 43 grave 8', 'sharp fair round 49 worried 3', 'stout ruddy droop 30 dreamy 6',
    'dome fair spade 39 calm 9',
  ],
  fan: [
    'gaunt ruddy shaven 44 calm 4', 'owl dark trim 52 dreamy 7', 'pear sallow droop 55 gentle 9', 'soft pale locks 38 proud 5',
    'square dark brush 43 keen 5', 'long pale brush 47 sly 8', 'broad pale none 46 weary 7', 'broad ruddy locks 33 calm 4',
    'noble dark shaven 39 worried 8', 'stout sallow trim 53 sly 3', 'noble ruddy locks 52 gentle 5', 'gaunt dark sage 38 bitter 8',
    'pear tan round 35 stern 9', 'round plain droop 50 grave 4', 'sharp red tuft 38 keen 8', 'pear fair horns 53 keen 3',
    'heart plain full 53 dreamy 3',
  ],
  ni: [
    'plain tan five 41 calm 6', 'hawk plain spade 39 grave 6', 'craggy light goat 50 keen 5', 'long ruddy round 48 amused 8',
    'small tan spade 33 amused 8', 'bull light sage 45 calm 3', 'hawk fair goat 54 calm 6', 'gaunt light round 40 dreamy 4',
    'noble pale sage 53 calm 9', 'noble pale tuft 29 bitter 5', 'prow dark stubble 32 amused 3', 'lean light full 53 worried 9',
    'heart plain horns 39 merry 8', 'prow light tuft 29 amused 4', 'owl dark locks 46 merry 8', 'sharp dark spade 30 bitter 8',
    'square pale shaven 31 bitter 6',
  ],
  chen: [
    'broad dark fork 46 sly 8', 'dome sallow wisps 43 calm 5', 'round pale none 35 weary 4', 'noble tan lip 33 bitter 7',
    'prow pale spade 32 grave 8', 'dome pale locks 52 worried 5', 'craggy dark brush 54 keen 8', 'bull sallow wisps 50 sly 9',
    'lean fair goat 33 gentle 3', 'broad fair fork 52 calm 4', 'round tan horns 34 sly 8', 'flat pale wisps 45 merry 8',
    'stout pale spade 36 dreamy 3', 'stout red goat 54 dreamy 8', 'owl dark horns 42 sly 4', 'long dark goat 45 bitter 9',
    'gaunt light tuft 51 weary 8',
  ],
  cao: [
    'flat plain tuft 36 calm 6', 'lean light shaven 44 calm 4', 'small ruddy trim 52 stern 7', 'sharp dark droop 55 calm 9',
    'pear ruddy horns 49 weary 7', 'sharp plain droop 34 calm 7', 'hawk ruddy wisps 54 grave 3', 'gaunt fair shaven 34 proud 9',
    'square light sage 31 merry 8', 'broad light fork 40 bitter 6', 'pear red full 34 weary 3', 'lean plain trim 29 calm 4',
    'soft red trim 53 bitter 3', 'flat sallow none 39 worried 9', 'owl ruddy droop 52 calm 7', 'heart pale stubble 52 grave 9',
    'owl sallow none 46 bitter 4',
  ],
  wang: [
    'square sallow locks 38 worried 5', 'stout pale five 41 calm 6', 'prow tan spade 39 dreamy 6', 'heart plain goat 50 gentle 5',
    'square ruddy goat 29 dreamy 7', 'dome pale lip 39 grave 4', 'craggy pale horns 30 calm 9', 'flat dark five 48 weary 8',
    'round dark full 50 bitter 5', 'plain dark wisps 29 calm 5', 'long light none 54 worried 5', 'stout light trim 44 grave 6',
    'small dark locks 54 bitter 4', 'owl red wisps 30 worried 9', 'long fair wisps 42 amused 4', 'broad dark horns 31 merry 9',
    'pear light sage 33 dreamy 4',
  ],
})
more('officer', ARMS, {
  man: ['square tan brush 36 calm coat', 'craggy brown droop 50 gentle red', 'gaunt red round 34 keen hide'],
  wu: ['lean plain goat 33 weary earth', 'hawk dark tuft 44 stern navy', 'prow ruddy none 48 dreamy slate'],
  mao: ['bull tan lip 39 grave plum', 'flat brown horns 53 calm blue', 'round red stubble 42 calm olive'],
  he: ['long plain wild 31 calm moss', 'broad dark spade 41 calm post', 'square ruddy full 46 sly coat'],
  wux: ['craggy tan trim 37 calm red', 'gaunt brown brush 36 worried hide', 'lean red droop 50 proud earth'],
  zud: ['hawk plain round 34 amused navy', 'pear pale goat 52 amused slate', 'bull ruddy tuft 44 calm plum'],
  zuo: ['flat tan none 48 gentle blue', 'round brown lip 39 keen olive', 'long red horns 53 weary moss'],
})
more('young eunuch', PALACE, {
  fac_huan_y: ['small pale eunuch 19 worried grey', 'long sallow eunuch 28 calm green', 'owl light eunuch 23 keen moss', 'broad tan eunuch 31 gentle brown'],
  gen_huan_y1: ['lean plain eunuch 26 grave blue', 'pear fair eunuch 21 dreamy rust', 'hawk light eunuch 32 proud wine', 'square ruddy eunuch 29 calm dusk'],
  gen_huan_y2: ['dome sallow eunuch 27 weary grey', 'soft fair eunuch 20 gentle red', 'flat tan eunuch 30 stern moss', 'stout light eunuch 33 amused green'],
})
more('old eunuch', PALACE, {
  fac_huan: ['long pale eunuch 52 sly wine', 'round ruddy eunuch 47 merry brown', 'craggy tan eunuch 61 weary grey', 'hawk sallow eunuch 44 proud python', 'small plain eunuch 58 worried rust', 'dome fair eunuch 66 calm blue'],
  gen_huan_o1: ['broad dark eunuch 50 stern dusk', 'soft fair eunuch 42 gentle green', 'sharp light eunuch 55 keen night', 'pear ruddy eunuch 63 amused moss', 'lean tan eunuch 46 bitter red', 'owl pale eunuch 69 dreamy grey', 'dome dark eunuch 63 grave grey', 'plain sallow eunuch 59 sly wine', 'small dark eunuch 51 calm rust'],
  gen_huan_o2: ['square plain eunuch 45 grave red', 'gaunt light eunuch 57 worried green', 'flat tan eunuch 40 calm blue', 'prow ruddy eunuch 53 proud python', 'heart pale eunuch 38 sly dusk', 'noble sallow eunuch 60 stern night', 'craggy ruddy eunuch 64 weary moss', 'round fair eunuch 43 merry grey'],
})
more('guard', GUARD, {
  fac_jinyi: ['lean dark horns 38 keen red', 'bull ruddy stubble 33 stern blue', 'noble light none 27 proud green'],
  gen_jinyi_1: ['craggy tan brush 45 grave gold', 'sharp sallow lip 36 sly blue', 'long plain goat 42 calm red'],
  gen_jinyi_2: ['broad red round 40 fierce green', 'gaunt pale tuft 35 bitter gold', 'square tan shaven 30 calm red'],
})
more('young noble', PEERS, {
  fac_xun_y: ['round ruddy none 21 merry robe', 'long pale wisps 28 weary blue', 'square light lip 27 proud wine'],
  gen_xun_y1: ['soft fair none 20 dreamy red', 'hawk tan lip 29 keen dark', 'pear sallow none 24 worried robe'],
})
more('noble', PEERS, {
  fac_xun: ['pear light locks 47 amused dark', 'hawk sallow trim 42 proud red', 'gaunt plain sage 63 bitter blue'],
  gen_xun_m1: ['square tan spade 51 stern robe', 'round fair lip 39 merry wine', 'lean dark fork 55 grave red'],
  gen_xun_m2: ['prow ruddy full 49 calm blue', 'small pale wisps 58 worried robe', 'noble light five 45 gentle wine', 'hawk tan spade 52 stern dark', 'dome fair tuft 66 dreamy red'],
})
more('prince', PRINCES, {
  gen_wang_y1: ['small pale none 20 worried red', 'round ruddy none 26 amused green'],
  gen_wang_m1: ['pear light droop 45 gentle wine', 'bull tan round 39 proud brown'],
  gen_wang_m2: ['long sallow goat 42 bitter blue', 'dome fair trim 36 dreamy red'],
  gen_wang_m3: ['hawk plain locks 49 stern green', 'broad ruddy brush 43 calm wine'],
  gen_wang_o1: ['craggy tan full 64 grave blue', 'small light wisps 73 weary green'],
  gen_wang_o2: ['lean sallow five 60 calm red', 'stout fair tuft 66 merry brown'],
})

// ---- ladies of the palace: build paint age mood hairdo jacket
const LADIES = {
  gen_lady_1: ['swan rose 24 calm fallen pearl-grey', 'melon plum 21 proud rings jade'],
  gen_lady_2: ['strong court 23 grave knot wine', 'moon coral 19 merry twin apricot'],
  gen_lady_3: ['tall court 26 keen nape indigo', 'dove plum 22 dreamy snake moss'],
  gen_lady_5: ['doll rose 17 worried loops apricot', 'oval court 20 gentle knot jade'],
  gen_lady_7: ['frail pale 23 sorrowful nape pearl-grey', 'fox coral 25 amused fallen wine'],
  gen_lady_8: ['melon court 20 calm rings indigo', 'farm none 24 stern knot moss'],
  gen_lady_9: ['moon rose 18 dreamy twin jade', 'swan pale 19 gentle snake apricot'],
  gen_lady_10: ['dove court 27 grave peony wine', 'tall plum 24 proud peony indigo'],
}
const JACKETS = {
  'pearl-grey': { colour: '#d6d2c6', over: '#6f7f8a', pattern: 'plum' },
  jade: { colour: '#e0d8c4', over: '#5f8a78', sleeveless: true, pattern: 'lotus' },
  wine: { colour: '#dcc8ae', over: '#7a2f3c', pattern: 'medallions' },
  apricot: { colour: '#d09a6a', pattern: 'clouds' },
  indigo: { colour: '#3f5478', pattern: 'cranes', strength: 0.3 },
  moss: { colour: '#d8cdb0', over: '#5f6a3a', sleeveless: true, pattern: 'bamboo' },
}
const JEWELS = ['plum temple', 'kingfisher far', 'velvet brow #a8302a', 'jade aside', 'pin temple', 'chrysanthemum far', 'comb crown', 'blossoms brow']
const LINES = ['round', 'peak', 'straight', 'low']
let at = 0
for (const [key, ladies] of Object.entries(LADIES)) {
  ladies.forEach((lady, i) => {
    const [build, paint, age, mood, hairdo, jacket] = lady.split(' ')
    const hat = { kind: 'parted', hairdo, jewels: [JEWELS[at % JEWELS.length]], line: LINES[at % LINES.length] }
    const id = `${key}-${i + 2}`
    rows[id] = { name: '宫人', many: true, build, woman: true, paint, pictures: { [id]: { age: Number(age), mood, turn: at % 2 ? 0.7 : -0.6, robe: { cut: 'standing', ...JACKETS[jacket] }, hat } } }
    at++
  })
}
export default rows
