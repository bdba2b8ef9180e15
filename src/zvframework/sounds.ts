import { clamp } from './tools/data';

declare const known: unique symbol;
/** The id of a row of `sound_db`. */
export type SoundId = number & { readonly [known]: true };

type Ids<Sounds> = { readonly [Word in keyof Sounds]: Sounds[Word] extends number ? SoundId : readonly SoundId[] };
/** Turns numbers into sound ids. `[first, count]` stands for several sounds whose ids follow each other. */
function ids<const Sounds extends Record<string, number | readonly [first: number, count: number]>>(sounds: Sounds) {
  const all = Object.entries(sounds).map(([word, id]) => [word, typeof id === 'number' ? id : Array.from({ length: id[1] }, (_, i) => id[0] + i)]);
  return Object.fromEntries(all) as Ids<Sounds>;
}

/**
 * The ids of all sounds, by the names that code uses. A new sound gets its name here and its row in `sound_db`.
 * @piece stage
 */
export const SOUND = ids({
  titleMusic: 1,
  townMusic: 4,
  parkMusic: 8,
  tideMusic: 726_001_000,
  homeMusic: 114,
  newYearMusic: 729_001_000,

  // The interface
  button: 101,
  phoneRing: 113,
  morning: 121,
  night: 122,
  coins: 208,
  arrived: 209,
  munch: 704_004_001,

  // Work
  shiftBell: 211,
  right: 212,
  wrong: 213,
  crash: 214,
  levelUp: 215,
  workBegins: 216,
  brick: 217,
  alarm: 346,
  hammer: 362,
  deskBell: 734_001_001,

  // `tick`: the last seconds of a shift. `plates`: each plate in the waiter's hands sounds a tone higher, until they are full.
  tick: 710_001_000,
  plates: [710_001_001, 10],
  platesFull: 710_001_020,

  // Parcels that fall into the trolley
  trolley: [716_108_001, 8],
  trolleySqueak: 716_108_010,
  gong: 716_108_011,

  // Out at sea by night
  seaPing: 716_222_001,
  seaBite: 716_222_003,
  seaLanded: 716_222_004,
  seaAway: 716_222_005,

  // The grill
  grillLay: 710_004_001,
  grillOil: 710_004_002,
  grillSpice: 710_004_003,
  grillDone: 710_004_004,
  grillBurnt: 710_004_005,
  coalSong: [710_004_011, 4],
  coalChoir: [710_004_021, 4],

  // Flying parcels, in the order of the parcel station's table
  parcels: [709_008_001, 13],

  // The fields: a root that holds on, and lets go; earth, seeds, water
  rootTug: 711_005_001,
  rootPlop: 711_005_002,
  earth: 711_005_003,
  seeds: 711_005_004,
  pour: 711_005_005,

  // Breakfast: batter on iron, an egg, what is strewn over it, and how it ends
  sizzle: 710_014_001,
  eggCrack: 710_014_002,
  sprinkle: 710_014_003,
  rollUp: 710_014_004,
  golden: 710_014_005,
  burnt: 710_014_006,
  steamerLid: 710_014_007,

  // The pan: what goes in first, second, third and fourth, and how it ends
  pan: [710_002_001, 4],
  ladleMiss: 710_002_005,
  fireOut: 710_002_006,
  fireUp: 710_002_007,
  plateSlap: 710_002_008,
  heatTick: 710_002_009,

  // Cars
  engine: 718_001_001,
  wheelTick: 718_001_002,
  belt: 718_001_003,
  carDoor: 718_001_004,
  lineHum: 718_001_005,
  spill: 718_001_006,
  carHorn: 718_001_007,
  wrenchClang: 718_001_008,
  partFlies: 718_001_009,

  // The stall: each price that is offered sounds a tone higher
  offers: [712_002_001, 3],

  // Furniture: carried a step, put down, and without room
  furnitureStep: 713_007_001,
  furnitureDown: 713_007_002,
  furnitureNo: 713_007_003,

  // The shop that can be moved; pleased neighbours, each a tone higher than the last; and an angry one
  houseLift: 715_001_001,
  houseDown: 715_001_002,
  flags: [715_001_011, 3],
  flagsDrop: 715_001_014,
  treeGiggle: 715_005_001,
  fruitLands: 715_005_002,
  flyHums: 727_090_001,

  // Low tide: a wave, a large wave, and an item that falls into the bucket
  surf: 726_001_001,
  bigSurf: 726_001_002,
  intoBucket: 726_001_003,

  // Massage: the hands, the jars, the oil
  rubHead: 218,
  rubNormal: 219,
  rubSlight: 220,
  rubHard: 221,
  cuppingFire: 222,
  cuppingJar: 223,
  cuppingOff: 224,
  oil: 227,
  welcome: 201,
  comeIn: 204,
  layDown: 206,

  // Games
  capture: 225,
  piece: 226,
  wrongNote: 360,
  birds: [732_123_001, 7],
  cardRise: 717_013_001,
  cardSlap: 717_013_002,
  cardPass: 717_013_003,
  cardMarch: 717_013_004,
  cardPlane: 717_013_005,
  cardBomb: 717_013_006,
  cardRocket: 717_013_007,

  // The materials factory
  wheelClack: 720_001_001,
  steelPour: 720_001_002,
  furnacesJoin: 720_001_003,
  mouldFull: 720_001_004,
  sawAir: 720_001_011,
  sawWood: 720_001_012,
  knotFlies: 720_001_013,
  fineCut: 720_001_014,
  stampBest: 720_001_021,
  stampGood: 720_001_022,
  stampBad: 720_001_023,
  tileSmash: 720_001_024,
  lever: 720_001_025,

  // Raw stones under the saw
  stoneSaw: 727_104_001,
  stoneJade: 727_104_002,
  stoneEmpty: 727_104_003,
  stoneBadge: 727_104_004,

  // Meadows and the pig village
  moo: 719_001_001,
  baa: 719_001_002,
  cluck: 719_001_003,
  milking: 719_001_004,
  shearing: 719_001_005,
  herdBell: 719_001_006,
  oinks: [719_040_001, 3],
  squeal: 719_040_004,
  dinnerGong: 719_040_005,
  stampede: 719_040_006,
  slopPours: 719_040_007,
  gateClacks: 719_040_008,
  boards: 719_040_009,
  thump: 719_040_010,
  pigWhistle: 719_040_011,
  horn: 719_040_012,

  // The goods train
  trainWhistle: 722_110_001,
  railJoint: 722_110_002,
  railJoints: 722_110_003,
  trainStops: 722_110_004,
  foghorn: 722_110_005,

  // The New Year's gala
  galaDrum: 729_111_001,
  galaClap: 729_111_002,
  galaLaugh: 729_111_003,
  galaWow: 729_111_004,

  // The town
  wind: 210,
  cartBell: 334,
  splash: 335,
  bark: 336,
  meow: 337,
  crow: 338,
  firework: 361,
});

/** Returns number `n` of a row of rising tones, counted from 0. Beyond the end of the row it is the last tone. */
export const tone = (sounds: readonly SoundId[], n: number): SoundId => sounds[clamp(n, 0, sounds.length - 1)]!;
