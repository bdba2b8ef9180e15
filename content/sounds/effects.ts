/*
 * Builds one lookup table from the name of an event to the recipe of its short sound: step, room,
 * loudness and the voices with their notes. Most recipes are written out, while the numbered
 * families are computed from the tone lists and the song when the module loads, then spread into
 * the same object. Their numbers start at 1, so the first bird tone, G4, becomes bird1. A longer
 * list therefore adds names by itself, and a new order changes which tone a number plays. Keys are
 * plain strings, so the compiler accepts a misspelled name, and a spread silently replaces an
 * earlier entry with the same key.
 */
import type { SoundRecipe } from './recipe';

/** The song that 麦麦提 sings at his barbecue, line by line: his voice, and the second one that joins in when all rows of the grill are full. */
export const coalSong = [
  ['E4 A4 C5 B4 A4 - - .', 'C4 E4 A4 G4 E4 - - .'],
  ['A4 C5 E5 D5 C5 - B4 .', 'E4 A4 C5 B4 A4 - G4 .'],
  ['D5 - F5? E5 D5 C5 B4 -', 'B4 - D5? C5 B4 A4 G4 -'],
  ['B4 C5 A4 G#4? A4 - - .', 'G4 A4 E4 E4? C4 - - .'],
] as const;
/** Tones for plates that are stacked: each plate sounds higher than the last one. */
const plateTones = ['C5', 'D5', 'E5', 'G5', 'A5', 'C6', 'D6', 'E6', 'G6', 'A6'] as const;

/** Tones for small things that land in a trolley: the faster they follow each other, the higher. */
const trolleyTones = ['G4', 'A4', 'C5', 'D5', 'E5', 'G5', 'A5', 'C6'] as const;

/** Tones of the birds on the wires, from the left. In any order they are a small melody. */
export const birdTones = ['G4', 'A4', 'C5', 'D5', 'E5', 'G5', 'A5'] as const;

/** Short sounds for events. They are soft and never beep. Sounds for good news rise in pitch. */
export const effects: Record<string, SoundRecipe> = {
  // The interface
  button: {
    step: 0.05,
    room: 0.1,
    loudness: 0.55,
    voices: [
      { with: 'marimba', notes: 'G5?' },
      { with: 'wood', notes: 'C6?', gain: 0.3 },
    ],
  },
  dialogOpen: { step: 0.07, loudness: 0.5, voices: [{ with: 'marimba', notes: 'C5? G5' }] },
  dialogClose: { step: 0.07, loudness: 0.4, voices: [{ with: 'marimba', notes: 'G5? C5?' }] },
  tip: { step: 0.09, loudness: 0.5, voices: [{ with: 'bell', notes: 'E5 A5?' }] },
  coins: {
    step: 0.055,
    loudness: 0.7,
    voices: [
      { with: 'bell', notes: 'B5 E6! . G6? B6?' },
      { with: 'wood', notes: 'E6? . G6?', gain: 0.25 },
    ],
  },
  // Offers of a price, each higher than the last one, and eating
  offer1: {
    step: 0.07,
    loudness: 0.6,
    voices: [
      { with: 'marimba', notes: 'C5 E5' },
      { with: 'wood', notes: 'G5?', gain: 0.4 },
    ],
  },
  offer2: {
    step: 0.07,
    loudness: 0.65,
    voices: [
      { with: 'marimba', notes: 'E5 G5' },
      { with: 'wood', notes: 'B5?', gain: 0.4 },
    ],
  },
  offer3: {
    step: 0.07,
    loudness: 0.7,
    voices: [
      { with: 'marimba', notes: 'G5 C6!' },
      { with: 'bell', notes: '. E6?', gain: 0.5 },
    ],
  },
  munch: {
    step: 0.11,
    room: 0.05,
    loudness: 0.6,
    voices: [
      { with: 'brush', notes: 'C5! . E5? C5! . E5?' },
      { with: 'wood', notes: 'G3? . . A3? . .', gain: 0.4 },
    ],
  },
  // Driving: an engine that turns faster as the car does, and a steering wheel
  engine: {
    step: 0.05,
    room: 0.02,
    loudness: 0.34,
    loop: true,
    voices: [
      { with: 'bass', notes: 'C2! C2? C2 C2? D2 C2? C2 C2? C2! C2? C2 C2? D2 C2? C2 C2?' },
      { with: 'brush', notes: 'C3? . D3? . C3? . D3? . C3? . D3? . C3? . D3? .', gain: 0.3 },
      { with: 'air', notes: 'C4? - - - - - - - C4? - - - - - - -', gain: 0.2 },
    ],
  },
  wheelTick: { step: 0.04, room: 0.05, loudness: 0.3, voices: [{ with: 'wood', notes: 'E5?' }] },
  belt: { step: 0.05, room: 0.05, loudness: 0.6, voices: [{ with: 'wood', notes: 'C5 G5!' }] },
  carHorn: { step: 0.11, room: 0.2, loudness: 0.5, voices: [{ with: 'voice', notes: 'A4+C5 . A4+C5 -' }] },
  wrenchClang: {
    step: 0.07,
    room: 0.3,
    loudness: 0.7,
    voices: [
      { with: 'bell', notes: 'C5! G5 E6? .' },
      { with: 'wood', notes: 'C3! . G3?' },
    ],
  },
  partFlies: { step: 0.08, room: 0.3, loudness: 0.6, voices: [{ with: 'pluck', notes: 'G4 E4 C4 G3! .', slide: -3 }] },
  carDoor: {
    step: 0.08,
    room: 0.2,
    loudness: 0.7,
    voices: [
      { with: 'bass', notes: 'E2! .' },
      { with: 'brush', notes: 'C4! A3?' },
    ],
  },
  lineHum: { step: 0.07, room: 0.05, loudness: 0.5, voices: [{ with: 'brush', notes: 'G4! G4 G4! G4 G4?' }] },
  spill: {
    step: 0.07,
    room: 0.2,
    loudness: 0.6,
    voices: [
      { with: 'marimba', notes: 'A5 E5 C5?' },
      { with: 'air', notes: 'C6! A5?' },
    ],
  },
  // The restaurant: a clock that hurries, towers of plates
  tick: { step: 0.05, room: 0.1, loudness: 0.55, voices: [{ with: 'wood', notes: 'C6! G5?' }] },
  ...Object.fromEntries(
    birdTones.map((note, i): [string, SoundRecipe] => [
      `bird${i + 1}`,
      {
        step: 0.2,
        room: 0.2,
        loudness: 0.6,
        voices: [
          { with: 'voice', notes: `${note} -` },
          { with: 'marimba', notes: `${note}?`, gain: 0.6 },
        ],
      },
    ]),
  ),
  ...Object.fromEntries(
    plateTones.map((note, i): [string, SoundRecipe] => [
      `plate${i + 1}`,
      { step: 0.06, room: 0.15, loudness: 0.45, voices: [{ with: 'bell', notes: `${note}?` }] },
    ]),
  ),
  ...Object.fromEntries(
    trolleyTones.map((note, i): [string, SoundRecipe] => [
      `trolley${i + 1}`,
      {
        step: 0.05,
        room: 0.08,
        loudness: 0.5,
        voices: [
          { with: 'marimba', notes: `${note}?` },
          { with: 'wood', notes: 'C5?', gain: 0.35 },
        ],
      },
    ]),
  ),
  gong: {
    step: 0.12,
    room: 0.35,
    loudness: 0.6,
    voices: [
      { with: 'bell', notes: 'G3! .' },
      { with: 'brush', notes: 'C4?', gain: 0.4 },
    ],
  },
  // The boat's sonar: a ping, a bite, a splash on deck, and a fish that escapes
  seaPing: { step: 0.16, room: 0.5, loudness: 0.4, voices: [{ with: 'bell', notes: 'E5? . B5?' }] },
  seaBite: { step: 0.06, loudness: 0.6, voices: [{ with: 'wood', notes: 'C5! G5 C6!' }] },
  seaLanded: {
    step: 0.08,
    room: 0.2,
    loudness: 0.6,
    voices: [
      { with: 'marimba', notes: 'C5 E5 G5!' },
      { with: 'brush', notes: 'C5 .', gain: 0.5 },
    ],
  },
  seaAway: { step: 0.09, room: 0.3, loudness: 0.5, voices: [{ with: 'marimba', notes: 'G4 E4? C4?' }] },
  // A trolley that gets one more layer of goods, and plates
  trolleySqueak: { step: 0.09, room: 0.1, loudness: 0.4, voices: [{ with: 'bell', notes: 'D#7? E7? .' }] },
  platesFull: {
    step: 0.07,
    room: 0.3,
    loudness: 0.7,
    voices: [
      { with: 'bell', notes: 'C6+E6+G6! .' },
      { with: 'marimba', notes: 'C5 G5+C6', gain: 0.6 },
    ],
  },
  // The barbecue: a drop of fat, a stroke of oil, a pinch of spice, meat that is done, and meat that burns
  grillLay: {
    step: 0.09,
    room: 0.1,
    loudness: 0.55,
    voices: [
      { with: 'air', notes: 'C7! A6? G6?' },
      { with: 'wood', notes: 'G4?', gain: 0.4 },
    ],
  },
  grillOil: {
    step: 0.1,
    room: 0.1,
    loudness: 0.7,
    voices: [
      { with: 'brush', notes: 'C5 E5 G5 A5 G5? E5?' },
      { with: 'air', notes: 'G6! - A6! - G6? -', gain: 0.8 },
    ],
  },
  grillSpice: { step: 0.07, room: 0.05, loudness: 0.5, voices: [{ with: 'brush', notes: 'C6! . C6 . C6?' }] },
  grillDone: {
    step: 0.07,
    room: 0.3,
    loudness: 0.7,
    voices: [
      { with: 'bell', notes: 'G5 C6!' },
      { with: 'marimba', notes: 'E5 G5', gain: 0.5 },
    ],
  },
  ...Object.fromEntries(
    coalSong.flatMap(([first, second], i): [string, SoundRecipe][] => {
      // The plucked figure is the same for all four lines of the song and has eight places,
      // counting notes, dashes and dots, just like each sung line. A sung line with more or fewer
      // places would no longer match it, so change both together. The figure is also the reason
      // why the recipe is built here and not stored with the song: only the melody differs from
      // line to line.
      const alone: SoundRecipe = {
        step: 0.2,
        room: 0.35,
        loudness: 0.4,
        voices: [
          { with: 'voice', notes: first, gain: 0.7 },
          { with: 'pluck', notes: 'A3 . E4? . A3 . E4? .', gain: 0.4 },
        ],
      };
      // Each line of the song yields two entries, which is why flatMap is used: it flattens the
      // pairs into one list for Object.fromEntries. With i = 0 the keys are coalSong1 and
      // coalChoir1, and four lines give eight keys. The choir keeps the step, room and loudness of
      // the solo, but voices has to come after the spread, or the solo's list would replace it. It
      // is a new array, so the solo keeps two voices while the choir has three, with gains 0.7,
      // 0.4 and 0.5. The first two voice objects are shared by both recipes, so changing one in
      // place would alter both.
      return [
        [`coalSong${i + 1}`, alone],
        [`coalChoir${i + 1}`, { ...alone, voices: [...alone.voices, { with: 'voice', notes: second, gain: 0.5 }] }],
      ];
    }),
  ),
  grillBurnt: {
    step: 0.14,
    room: 0.2,
    loudness: 0.7,
    voices: [
      { with: 'air', notes: 'A5! F5 D5 B4?' },
      { with: 'bass', notes: 'D3 - C#3? -', gain: 0.5 },
    ],
  },
  // The fields: turned earth, seeds, water, and roots that hold on and then let go
  earth: {
    step: 0.06,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'brush', notes: 'G3! . C4 . A3?' },
      { with: 'wood', notes: 'C4 . . .', gain: 0.5 },
    ],
  },
  seeds: { step: 0.06, room: 0.05, loudness: 0.5, voices: [{ with: 'brush', notes: 'E6? G6? D6? . C5 E5?' }] },
  pour: {
    step: 0.07,
    room: 0.15,
    loudness: 0.55,
    voices: [
      { with: 'air', notes: 'C6 - E6? - D6? - - -', gain: 0.8 },
      { with: 'marimba', notes: '. G6? . E6? . A6? . C7?', gain: 0.3 },
    ],
  },
  rootTug: {
    step: 0.07,
    room: 0.05,
    loudness: 0.6,
    voices: [
      { with: 'voice', notes: 'E4! - -', slide: 4, gain: 0.4 },
      { with: 'wood', notes: 'A3? C4? D4?', gain: 0.6 },
    ],
  },
  rootPlop: {
    step: 0.06,
    room: 0.25,
    loudness: 0.8,
    voices: [
      { with: 'voice', notes: 'G4! - .', slide: 12, gain: 0.6 },
      { with: 'marimba', notes: '. . C6! E6 G6?' },
      { with: 'brush', notes: '. A4! . F4? .', gain: 0.5 },
    ],
  },
  // A house that the player lifts and sets down
  houseLift: {
    step: 0.06,
    room: 0.2,
    loudness: 0.6,
    voices: [
      { with: 'wood', notes: 'C4? E4 G4? C5' },
      { with: 'brush', notes: 'E4? . .', gain: 0.4 },
    ],
  },
  houseDown: {
    step: 0.07,
    room: 0.35,
    loudness: 0.85,
    voices: [
      { with: 'bass', notes: 'A2! . E2?' },
      { with: 'wood', notes: 'E3! A3? . . E5? A5?', gain: 0.6 },
      { with: 'brush', notes: 'C4', gain: 0.5 },
    ],
  },
  // Sounds of the park: a tickled tree, its fruit, and flags. Then furniture that is moved over a wooden floor.
  treeGiggle: {
    step: 0.1,
    room: 0.25,
    loudness: 0.7,
    voices: [
      { with: 'voice', notes: 'C4? E4 G4? B4 D5? F5' },
      { with: 'brush', notes: 'C5! E5? C5! E5? C5! E5?', gain: 0.5 },
      { with: 'wood', notes: 'C4? . G4? . D5? .', gain: 0.3 },
    ],
  },
  fruitLands: {
    step: 0.05,
    room: 0.15,
    loudness: 0.5,
    voices: [
      { with: 'bell', notes: '. E6? B6?' },
      { with: 'wood', notes: 'A3!', gain: 0.6 },
    ],
  },
  flags1: { step: 0.06, room: 0.2, loudness: 0.55, voices: [{ with: 'marimba', notes: 'G4? C5 E5' }] },
  flags2: { step: 0.06, room: 0.2, loudness: 0.6, voices: [{ with: 'marimba', notes: 'C5? E5 G5' }] },
  flags3: {
    step: 0.06,
    room: 0.25,
    loudness: 0.65,
    voices: [
      { with: 'marimba', notes: 'E5? G5 C6!' },
      { with: 'bell', notes: '. . E6?', gain: 0.4 },
    ],
  },
  flagsDrop: { step: 0.09, room: 0.15, loudness: 0.5, voices: [{ with: 'wood', notes: 'E4? C4 A3?' }] },
  furnitureStep: { step: 0.05, room: 0.1, loudness: 0.4, voices: [{ with: 'wood', notes: 'E4? A4?' }] },
  furnitureDown: {
    step: 0.07,
    room: 0.25,
    loudness: 0.75,
    voices: [
      { with: 'bass', notes: 'C3! . G2?' },
      { with: 'wood', notes: 'G3! C3? . E4?', gain: 0.7 },
    ],
  },
  furnitureNo: { step: 0.09, room: 0.1, loudness: 0.55, voices: [{ with: 'wood', notes: 'E3! . D#3' }] },
  // On the griddle
  sizzle: {
    step: 0.045,
    room: 0.05,
    loudness: 0.5,
    voices: [{ with: 'brush', notes: 'E5! C6 A5 D6 B5 C6? A5 D6? B5? C6? A5? . B5? . C6? . . A5?' }],
  },
  eggCrack: {
    step: 0.05,
    room: 0.05,
    loudness: 0.65,
    voices: [
      { with: 'wood', notes: 'C6! . E5 . . .' },
      { with: 'brush', notes: '. . G5? . C6? A5? . B5? C6? . A5?', gain: 0.7 },
    ],
  },
  sprinkle: { step: 0.05, room: 0.05, loudness: 0.45, voices: [{ with: 'brush', notes: 'C7? A6? C7? G6? A6?' }] },
  rollUp: {
    step: 0.08,
    room: 0.05,
    loudness: 0.6,
    voices: [
      { with: 'brush', notes: 'E4 G4 C5 E5? .' },
      { with: 'wood', notes: '. . . . G4', gain: 0.6 },
    ],
  },
  golden: {
    step: 0.08,
    loudness: 0.7,
    voices: [
      { with: 'bell', notes: 'G5? C6 E6! G6?' },
      { with: 'marimba', notes: 'C5 . . E5+G5', gain: 0.6 },
    ],
  },
  burnt: {
    step: 0.14,
    room: 0.1,
    loudness: 0.7,
    voices: [
      { with: 'brush', notes: 'A3! . G3 . . .', gain: 0.8 },
      { with: 'voice', notes: '. . C4 - - -', slide: -9, gain: 0.6 },
    ],
  },
  // In the pan: each ingredient adds a voice of its own
  pan1: { step: 0.05, room: 0.05, loudness: 0.5, voices: [{ with: 'brush', notes: 'C5! G5 C6? G5? A5? . G5? . C6? . G5?' }] },
  pan2: {
    step: 0.05,
    room: 0.05,
    loudness: 0.55,
    voices: [
      { with: 'brush', notes: 'E5! A5 D6? A5 C6? A5? . C6? . A5? . C6? . A5?' },
      { with: 'air', notes: 'G6? - - E6? - -', gain: 0.4 },
    ],
  },
  pan3: {
    step: 0.05,
    room: 0.08,
    loudness: 0.6,
    voices: [
      { with: 'brush', notes: 'G5! B5 E6 B5 D6? B5 C6? B5? D6? . B5? C6? . B5? . D6?' },
      { with: 'air', notes: 'A6? - - G6? - - E6? - -', gain: 0.5 },
      { with: 'bass', notes: 'C3? - - - - - - - - -', gain: 0.25 },
    ],
  },
  pan4: {
    step: 0.05,
    room: 0.1,
    loudness: 0.65,
    voices: [
      { with: 'brush', notes: 'C6! E6 C6 G6 D6 B5 E6? C6 D6? B5? E6? C6? . D6? B5? . C6? . D6?' },
      { with: 'air', notes: 'C7? - - A6? - - G6? - - E6? - - -', gain: 0.6 },
      { with: 'bass', notes: 'C3? - - - G3? - - - C3? - - -', gain: 0.3 },
    ],
  },
  heatTick: { step: 0.04, room: 0.05, loudness: 0.22, voices: [{ with: 'wood', notes: 'G5?' }] },
  ladleMiss: {
    step: 0.07,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'wood', notes: 'A4! . D4?' },
      { with: 'bell', notes: 'D#4? . .', gain: 0.3 },
    ],
  },
  fireOut: { step: 0.1, room: 0.1, loudness: 0.5, voices: [{ with: 'air', notes: 'E6! C6 A5? F5?' }] },
  fireUp: {
    step: 0.08,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'air', notes: 'A4? D5 G5! D6 G5? D5?' },
      { with: 'bass', notes: 'C2 - - - - -', gain: 0.5 },
    ],
  },
  plateSlap: {
    step: 0.06,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'wood', notes: 'E4! . .' },
      { with: 'marimba', notes: '. C5 G5', gain: 0.5 },
    ],
  },
  steamerLid: {
    step: 0.07,
    room: 0.05,
    loudness: 0.5,
    voices: [
      { with: 'wood', notes: 'E4 G4?' },
      { with: 'air', notes: '. C6? - -', gain: 0.5 },
    ],
  },
  success: {
    step: 0.11,
    loudness: 0.9,
    voices: [
      { with: 'marimba', notes: 'C5 E5 G5 C6!' },
      { with: 'bell', notes: '. . . C6+E6', gain: 0.5 },
    ],
  },
  failure: {
    step: 0.2,
    loudness: 0.8,
    voices: [
      { with: 'marimba', notes: 'G4 E4 C4' },
      { with: 'bass', notes: '. . C3 -', gain: 0.5 },
    ],
  },
  right: { step: 0.08, loudness: 0.7, voices: [{ with: 'marimba', notes: 'G5 C6' }] },
  wrong: {
    step: 0.12,
    loudness: 0.7,
    voices: [
      { with: 'wood', notes: 'E4 C4' },
      { with: 'marimba', notes: 'D#4? C4', gain: 0.5 },
    ],
  },
  levelUp: {
    step: 0.12,
    voices: [
      { with: 'marimba', notes: 'C5 G4 C5 E5 G5! - C6! -' },
      { with: 'bell', notes: '. . . . G5+C6 - E6+G6 - -', gain: 0.5 },
      { with: 'pad', notes: 'C4+E4+G4 - - - - - - -', gain: 0.35 },
    ],
  },

  // The day
  morning: {
    step: 0.22,
    room: 0.35,
    voices: [
      { with: 'bell', notes: 'G4 C5 E5 G5 - C6? -' },
      { with: 'pad', notes: 'C4+G4+E5 - - - - - -', gain: 0.4 },
      // Two sparrows.
      { with: 'voice', notes: '. . . . A6? . C7? A6?', step: 0.16, slide: -5, gain: 0.08 },
    ],
  },
  night: {
    step: 0.34,
    room: 0.4,
    voices: [
      { with: 'bell', notes: 'C5 A4 F4 - C4? -' },
      { with: 'pad', notes: 'F3+C4+A4 - - - - -', gain: 0.5 },
    ],
  },
  phoneRing: {
    step: 0.13,
    loudness: 0.8,
    voices: [{ with: 'marimba', notes: 'E5 G5 C6 G5 E5 G5 D6! - . . . . . . . .' }],
  },
  /** The bell of a tricycle whose owner buys old things. */
  cartBell: { step: 0.07, room: 0.25, loudness: 0.6, voices: [{ with: 'bell', notes: 'E6! E6 E6? . . A5! A5 A5?' }] },
  deskBell: { step: 0.16, room: 0.3, loudness: 0.8, voices: [{ with: 'bell', notes: 'E6! . .' }] },
  shiftBell: { step: 0.4, room: 0.3, voices: [{ with: 'bell', notes: 'C5+G5! - C5+E5 - -' }] },

  // Hands at work
  step: {
    step: 0.07,
    room: 0,
    loudness: 0.3,
    voices: [
      { with: 'brush', notes: 'C5?' },
      { with: 'wood', notes: 'G2?', gain: 0.5 },
    ],
  },
  typing: {
    step: 0.07,
    room: 0,
    loudness: 0.35,
    voices: [
      { with: 'wood', notes: 'A5? F5? C6?' },
      { with: 'brush', notes: 'A5? G5? A5?', gain: 0.5 },
    ],
  },
  brick: {
    step: 0.08,
    room: 0.1,
    loudness: 0.8,
    voices: [
      { with: 'wood', notes: 'D3! A3?' },
      { with: 'brush', notes: 'G4 C5?', gain: 0.8 },
    ],
  },
  hammer: {
    step: 0.1,
    loudness: 0.9,
    voices: [
      { with: 'wood', notes: 'A2! D3?' },
      { with: 'bell', notes: 'D5?', gain: 0.15 },
    ],
  },
  rub: { step: 0.16, room: 0.1, loudness: 0.4, voices: [{ with: 'brush', notes: 'A4 E4?' }] },
  crash: {
    step: 0.07,
    loudness: 0.9,
    voices: [
      { with: 'wood', notes: 'C3! G2 D3? A2?' },
      { with: 'brush', notes: 'A4! D5 G4 C4?', gain: 1.2 },
    ],
  },
  piece: { step: 0.08, room: 0.15, loudness: 0.7, voices: [{ with: 'wood', notes: 'G4!' }] },
  capture: { step: 0.07, room: 0.15, loudness: 0.9, voices: [{ with: 'wood', notes: 'D4! A4!' }] },
  // Cards on a stone table, a knock for passing, and the special combinations
  cardRise: { step: 0.04, room: 0.05, loudness: 0.3, voices: [{ with: 'brush', notes: 'E6? A6?' }] },
  cardSlap: {
    step: 0.05,
    room: 0.15,
    loudness: 0.7,
    voices: [
      { with: 'brush', notes: 'C6! E5?' },
      { with: 'wood', notes: '. D4!' },
    ],
  },
  cardPass: { step: 0.13, room: 0.2, loudness: 0.6, voices: [{ with: 'wood', notes: 'C4! C4?' }] },
  cardMarch: { step: 0.08, room: 0.1, loudness: 0.6, voices: [{ with: 'wood', notes: 'C4 E4 G4 A4 C5!' }] },
  cardPlane: {
    step: 0.09,
    room: 0.2,
    loudness: 0.6,
    voices: [
      { with: 'brush', notes: 'C4 D4! E4 F4! G4 A4! B4 C5? D5?' },
      { with: 'air', notes: 'C4! - - - G4 - - C5? -', slide: 7 },
    ],
  },
  cardBomb: {
    step: 0.08,
    room: 0.4,
    loudness: 0.95,
    voices: [
      { with: 'bass', notes: 'C2! - C2 - . .' },
      { with: 'brush', notes: 'C4! G3! E3 C3? A2? .', gain: 1.2 },
    ],
  },
  cardRocket: {
    step: 0.09,
    room: 0.3,
    loudness: 0.7,
    voices: [
      { with: 'air', notes: 'C3! - - G4! - - C6? - -', slide: 12 },
      { with: 'bell', notes: '. . . . . . G5? C6 E6!' },
    ],
  },

  // The steelworks: a wheel that turns pipes, steel that flows, two furnaces that join
  wheelClack: {
    step: 0.05,
    room: 0.2,
    loudness: 0.75,
    voices: [
      { with: 'wood', notes: 'E3! . A3 . C4?' },
      { with: 'bell', notes: '. . G4? . .', gain: 0.25 },
    ],
  },
  steelPour: {
    step: 0.12,
    room: 0.35,
    loudness: 0.7,
    voices: [
      { with: 'bass', notes: 'C2! - - - D2 - .' },
      { with: 'air', notes: 'C5! E5 G5 E5? C5? . .', gain: 0.8 },
      { with: 'brush', notes: 'G5? . A5? . B5? . C6?', gain: 0.5 },
    ],
  },
  furnacesJoin: {
    step: 0.13,
    room: 0.45,
    loudness: 0.8,
    voices: [
      { with: 'pad', notes: 'C3+G3! - - E3+C4 - - -', slide: 1 },
      { with: 'bell', notes: 'C5 E5 G5! - C6 - -', gain: 0.6 },
    ],
  },
  mouldFull: {
    step: 0.08,
    room: 0.3,
    loudness: 0.65,
    voices: [
      { with: 'bell', notes: 'G5 D6!' },
      { with: 'air', notes: 'C6! A5? . .', gain: 0.7 },
    ],
  },
  // The sawmill: the saw in air and in wood, a knot that flies out, a fine cut
  sawAir: {
    step: 0.1,
    room: 0.1,
    loudness: 0.5,
    voices: [
      { with: 'voice', notes: 'A5? - - -', slide: 3, gain: 0.4 },
      { with: 'air', notes: 'A5 A5 A5? A5?' },
    ],
  },
  sawWood: {
    step: 0.07,
    room: 0.1,
    loudness: 0.8,
    voices: [
      { with: 'brush', notes: 'E4! G4 E4! G4 E4! G4 E4! G4 E4! G4 D4! F4 D4 .' },
      { with: 'voice', notes: 'A3 - - - - - - - - - G3 - - .', slide: -3, gain: 0.35 },
      { with: 'wood', notes: '. . . . . . . . . . . . . D3!', gain: 0.8 },
    ],
  },
  knotFlies: {
    step: 0.07,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'voice', notes: 'E5! - C5 - G4 - .', slide: -5, gain: 0.6 },
      { with: 'wood', notes: '. . . . . . C3!' },
    ],
  },
  fineCut: {
    step: 0.07,
    room: 0.3,
    loudness: 0.75,
    voices: [
      { with: 'marimba', notes: 'C5 E5 G5 C6!' },
      { with: 'bell', notes: '. . . G6?', gain: 0.5 },
    ],
  },
  // Raw stones: a saw that sounds lower the deeper it cuts, jade, an empty stone, the badge
  stoneSaw: {
    step: 0.1,
    room: 0.15,
    loudness: 0.75,
    voices: [
      { with: 'air', notes: 'A5? C6 C6 B5! A5 A5 G5! G5 F5 F5! E5 E5 D5! D5 C5 C5! B4 A4 G4 .' },
      { with: 'brush', notes: '. . . . E4! G4 E4! G4 D4! F4 D4! F4 C4! E4 C4! E4 B3! D4 B3 .', gain: 0.9 },
      { with: 'voice', notes: '. . . . E3 - - - D3 - - - C3 - - - A2 - - .', slide: -2, gain: 0.4 },
    ],
  },
  stoneJade: {
    step: 0.09,
    room: 0.45,
    loudness: 0.8,
    voices: [
      { with: 'wood', notes: 'C4! . . . . . . .' },
      { with: 'bell', notes: '. G5 B5 D6 G6! - - -', gain: 0.8 },
      { with: 'pad', notes: '. G3+D4 - - - - - -', gain: 0.7 },
    ],
  },
  stoneEmpty: {
    step: 0.12,
    room: 0.2,
    loudness: 0.75,
    voices: [
      { with: 'wood', notes: 'C3! . A2! . .' },
      { with: 'marimba', notes: '. . . E4? C4?', gain: 0.6 },
    ],
  },
  stoneBadge: {
    step: 0.08,
    room: 0.2,
    loudness: 0.8,
    voices: [
      { with: 'wood', notes: 'G2! . .' },
      { with: 'brush', notes: 'C4! . .', gain: 0.7 },
    ],
  },
  // Tiles: the inspector's three stamps, broken tiles, a lever
  stampBest: {
    step: 0.09,
    room: 0.3,
    loudness: 0.85,
    voices: [
      { with: 'wood', notes: 'C3! . . .' },
      { with: 'bell', notes: '. E5 G5 C6!', gain: 0.7 },
    ],
  },
  stampGood: {
    step: 0.09,
    room: 0.2,
    loudness: 0.75,
    voices: [
      { with: 'wood', notes: 'C3! . .' },
      { with: 'marimba', notes: '. E5 G5', gain: 0.7 },
    ],
  },
  stampBad: {
    step: 0.12,
    room: 0.2,
    loudness: 0.75,
    voices: [
      { with: 'wood', notes: 'A2! . .' },
      { with: 'marimba', notes: '. D#4 C4', gain: 0.8 },
    ],
  },
  tileSmash: {
    step: 0.05,
    room: 0.2,
    loudness: 0.9,
    voices: [
      { with: 'wood', notes: 'G2! . . . . .' },
      { with: 'bell', notes: '. C7 G6? E7? . B6?', gain: 0.45 },
      { with: 'brush', notes: 'C6! A5 . G5? . E5?' },
    ],
  },
  lever: {
    step: 0.06,
    room: 0.1,
    loudness: 0.65,
    voices: [
      { with: 'wood', notes: 'A3! . E4' },
      { with: 'air', notes: '. . C6? G5? .', gain: 0.5 },
    ],
  },

  // The town
  rain: {
    step: 0.5,
    room: 0,
    loop: true,
    loudness: 0.5,
    voices: [
      { with: 'air', notes: `G5${' -'.repeat(15)}`, gain: 1 },
      { with: 'air', notes: `C5${' -'.repeat(15)}`, gain: 0.7 },
      { with: 'wood', notes: 'E5? . C6? . . A5? . G5? . . . D6? A5? . . C6? . . E5? . G6? . . A5? . . C5? . . D6? . .', step: 0.25, gain: 0.06 },
    ],
  },
  // A fly round the player's ear, and the sea: a small wave that sinks into the sand, and a big one that builds up first
  flyHums: {
    step: 0.11,
    room: 0.2,
    loudness: 0.3,
    voices: [
      { with: 'voice', notes: 'A3? A#3? A3? B3? A#3? A3? G#3? A3?', slide: 1, gain: 0.7 },
      { with: 'brush', notes: 'A5? A5? B5? A5? A5? G5? A5? A5?', gain: 0.25 },
    ],
  },
  surf: {
    step: 0.2,
    room: 0.3,
    loudness: 0.5,
    voices: [
      { with: 'air', notes: 'A4? - C5 - - A4? - - - -', slide: -5, gain: 0.9 },
      { with: 'wood', notes: '. . . . G6? . E6? . A6? .', gain: 0.12 },
    ],
  },
  bigSurf: {
    step: 0.2,
    room: 0.4,
    loudness: 0.95,
    voices: [
      { with: 'air', notes: 'C4! - - A3! - - - - - - F3? - - -', slide: -9 },
      { with: 'air', notes: '. G4! - - E4 - - - C4? - - - - -', slide: -7, gain: 0.8 },
      { with: 'bass', notes: '. C2! - - - . . . . . . . . .', gain: 0.8 },
    ],
  },
  intoBucket: {
    step: 0.06,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'wood', notes: 'E4! . A4?', gain: 0.9 },
      { with: 'marimba', notes: '. C5 G5?', gain: 0.5 },
    ],
  },
  splash: {
    step: 0.14,
    room: 0.2,
    loudness: 0.7,
    voices: [
      { with: 'air', notes: 'A4! C6 C6?' },
      { with: 'wood', notes: 'G3 . D4? G4?', slide: 9, gain: 0.5 },
    ],
  },
  // The goods train: steam, a joint in the rails, brakes. Then horns and animals
  trainWhistle: {
    step: 0.13,
    room: 0.35,
    loudness: 0.55,
    voices: [
      { with: 'voice', notes: 'D5+F#5 . D5+F#5 - - - .', slide: -0.4 },
      { with: 'air', notes: 'C6! . C6! C6 C6 C6? C6?', gain: 0.6 },
    ],
  },
  railJoint: { step: 0.09, room: 0.1, loudness: 0.22, voices: [{ with: 'wood', notes: 'C4! C4? . .' }] },
  railJoints: { step: 0.07, room: 0.1, loudness: 0.22, voices: [{ with: 'wood', notes: 'D4! D4? . . . . D4! D4?' }] },
  trainStops: {
    step: 0.12,
    room: 0.3,
    loudness: 0.6,
    voices: [
      { with: 'air', notes: 'G6? E6 C6 A5 F5? .' },
      { with: 'bell', notes: '. . . . G5! D5', gain: 0.8 },
    ],
  },
  foghorn: {
    step: 0.5,
    room: 0.6,
    loudness: 0.7,
    voices: [
      { with: 'voice', notes: 'D3! - - .', slide: -1 },
      { with: 'bass', notes: 'D2 - - .', gain: 0.7 },
    ],
  },
  horn: { step: 0.18, room: 0.2, loudness: 0.6, voices: [{ with: 'voice', notes: 'F4+A4 - . F4+A4 -' }] },
  bark: { step: 0.1, room: 0.2, loudness: 0.6, voices: [{ with: 'voice', notes: 'A3! . . G3!', slide: -7 }] },
  meow: {
    step: 0.4,
    room: 0.2,
    loudness: 0.5,
    voices: [
      { with: 'voice', notes: 'G5', slide: -6 },
      { with: 'voice', notes: 'G4', slide: -5, gain: 0.4 },
    ],
  },
  moo: {
    step: 0.34,
    room: 0.25,
    loudness: 0.6,
    voices: [
      { with: 'voice', notes: 'D3! - C#3?', slide: 3 },
      { with: 'voice', notes: 'D2 - C#2?', slide: 3, gain: 0.6 },
    ],
  },
  baa: {
    step: 0.07,
    room: 0.2,
    loudness: 0.5,
    voices: [{ with: 'voice', notes: 'A4! G#4 A4 G#4 A4? G#4? G4?', slide: -1 }],
  },
  cluck: {
    step: 0.09,
    room: 0.1,
    loudness: 0.5,
    voices: [
      { with: 'voice', notes: 'D5? . D5? . D5 A5! - F5?', slide: 2 },
      { with: 'wood', notes: 'A4? . A4? . A4 D5', gain: 0.4 },
    ],
  },
  // Milk that sounds higher as the bucket fills, and wool that comes off in one piece
  milking: {
    step: 0.16,
    room: 0.1,
    loudness: 0.55,
    voices: [
      { with: 'air', notes: 'C4! E4 G4! B4 D5!' },
      { with: 'wood', notes: 'C3? E3 G3? B3 D4', slide: 6, gain: 0.5 },
    ],
  },
  shearing: {
    step: 0.06,
    room: 0.1,
    loudness: 0.5,
    voices: [{ with: 'brush', notes: 'A5! E5 A5! E5 A5! E5 . C5! A4! F4?' }],
  },
  herdBell: { step: 0.14, room: 0.35, loudness: 0.7, voices: [{ with: 'bell', notes: 'E5! B4 E5! B4 E5? .' }] },
  // Three variants, so that a herd doesn't sound like one pig with an echo. Then a gong for their dinner, and hoofs
  oink1: {
    step: 0.09,
    room: 0.1,
    loudness: 0.55,
    voices: [
      { with: 'voice', notes: 'E3! . C3', slide: -3 },
      { with: 'brush', notes: 'E3 . C3', gain: 0.7 },
    ],
  },
  oink2: {
    step: 0.08,
    room: 0.1,
    loudness: 0.55,
    voices: [
      { with: 'voice', notes: 'A3 C4! . A3?', slide: -4 },
      { with: 'brush', notes: 'A3 C4 . A3', gain: 0.6 },
    ],
  },
  oink3: {
    step: 0.13,
    room: 0.1,
    loudness: 0.6,
    voices: [
      { with: 'voice', notes: 'A2! . E2', slide: -5 },
      { with: 'brush', notes: 'A2 . E2', gain: 0.8 },
    ],
  },
  squeal: { step: 0.16, room: 0.15, loudness: 0.4, voices: [{ with: 'voice', notes: 'E5! - D5?', slide: 7 }] },
  dinnerGong: {
    step: 0.16,
    room: 0.45,
    loudness: 0.9,
    voices: [
      { with: 'bell', notes: 'D3! - - D3! - - -' },
      { with: 'bass', notes: 'D2! . . D2!', gain: 0.7 },
      { with: 'brush', notes: 'A5 . . A5', gain: 0.4 },
    ],
  },
  stampede: {
    step: 0.055,
    room: 0.15,
    loudness: 0.7,
    voices: [
      { with: 'brush', notes: 'C4! A3 . C4 . A3 C4 . A3! . C4 A3 . C4? A3?' },
      { with: 'wood', notes: 'G2 . C3 . G2 C3 . G2 . C3 G2 . C3? . G2?', gain: 0.8 },
    ],
  },
  slopPours: {
    step: 0.09,
    room: 0.1,
    loudness: 0.65,
    voices: [
      { with: 'air', notes: 'A4! C5 E5 C5? A4?' },
      { with: 'wood', notes: 'C3 E3? G3 C4? E4?', slide: 7, gain: 0.7 },
    ],
  },
  pigWhistle: {
    step: 0.07,
    room: 0.25,
    loudness: 0.55,
    voices: [
      { with: 'voice', notes: 'A6! B6 A6 B6 A6 B6?', gain: 0.5 },
      { with: 'air', notes: 'C7 C7 C7 C7 C7 C7?', gain: 0.4 },
    ],
  },
  gateClacks: { step: 0.05, room: 0.1, loudness: 0.7, voices: [{ with: 'wood', notes: 'G3! D4' }] },
  boards: {
    step: 0.07,
    room: 0.1,
    loudness: 0.7,
    voices: [
      { with: 'wood', notes: 'C3! . E3?' },
      { with: 'marimba', notes: '. G4 C5', gain: 0.6 },
    ],
  },
  thump: {
    step: 0.05,
    room: 0.05,
    loudness: 0.7,
    voices: [
      { with: 'bass', notes: 'E3!' },
      { with: 'brush', notes: 'E4', gain: 0.6 },
    ],
  },
  crow: {
    step: 0.17,
    room: 0.3,
    loudness: 0.6,
    voices: [
      { with: 'voice', notes: 'D4! . D4 . C4', slide: -4 },
      { with: 'air', notes: 'C6 . C6 . B5', gain: 0.4 },
    ],
  },
  firework: {
    step: 0.1,
    room: 0.45,
    voices: [
      { with: 'voice', notes: 'C5 - - - - -', slide: 16, gain: 0.12 },
      { with: 'wood', notes: '. . . . . . . C2!', gain: 1.2 },
      { with: 'brush', notes: '. . . . . . . A3! C6 . G6? . C7? . A6? C7?', gain: 1 },
    ],
  },

  // Parcels that sound like their contents. All tones belong to one scale, so that a quick row of them is a tune.
  parcelCarton: { step: 0.08, room: 0.1, loudness: 0.7, voices: [{ with: 'wood', notes: 'C4! G4?' }] },
  parcelSmall: { step: 0.08, room: 0.1, loudness: 0.65, voices: [{ with: 'wood', notes: 'G5! C6?' }] },
  parcelRed: { step: 0.08, room: 0.1, loudness: 0.7, voices: [{ with: 'wood', notes: 'D4! A4?' }] },
  parcelBlue: { step: 0.08, room: 0.1, loudness: 0.7, voices: [{ with: 'wood', notes: 'E4! G4?' }] },
  parcelCool: {
    step: 0.07,
    room: 0.2,
    loudness: 0.6,
    voices: [
      { with: 'air', notes: 'C6 - .' },
      { with: 'bell', notes: '. G6? E6?', gain: 0.5 },
    ],
  },
  parcelBag: { step: 0.09, room: 0.05, loudness: 0.7, voices: [{ with: 'brush', notes: 'E4 G4? C5?' }] },
  parcelPan: { step: 0.12, room: 0.3, loudness: 0.75, voices: [{ with: 'bell', notes: 'G4! - - G4?' }] },
  parcelFish: {
    step: 0.08,
    room: 0.05,
    loudness: 0.8,
    voices: [
      { with: 'brush', notes: 'A3! . C4' },
      { with: 'wood', notes: 'A3 . D4?', gain: 0.5, slide: -4 },
    ],
  },
  parcelGuitar: { step: 0.06, room: 0.3, loudness: 0.8, voices: [{ with: 'pluck', notes: 'C4 G4 C5 E5 - -' }] },
  parcelLamp: { step: 0.1, room: 0.15, loudness: 0.6, voices: [{ with: 'bell', notes: 'A5 E5?' }] },
  parcelMelon: { step: 0.12, room: 0.15, loudness: 0.9, voices: [{ with: 'bass', notes: 'C3! G2?' }] },
  parcelVase: { step: 0.09, room: 0.3, loudness: 0.6, voices: [{ with: 'bell', notes: 'E6! C7?' }] },
  parcelQuilt: { step: 0.12, room: 0.05, loudness: 0.6, voices: [{ with: 'pad', notes: 'C4+E4 G4?' }] },
  // The gala: a deep drum, and the audience
  galaDrum: {
    step: 0.07,
    room: 0.25,
    loudness: 0.95,
    voices: [
      { with: 'bass', notes: 'C3! G2?', slide: -5 },
      { with: 'wood', notes: 'C3! .', gain: 0.8 },
    ],
  },
  galaClap: {
    step: 0.06,
    room: 0.35,
    loudness: 0.5,
    voices: [
      { with: 'brush', notes: 'C5 E5! C5 F5 D5! E5 C5! F5 D5 E5! C5 D5! F5 C5 E5! D5 C5? E5 D5? C5? E5? D5?' },
      { with: 'wood', notes: 'G4? . A4 . G4? A4 . G4 A4? . G4 . A4? G4 . A4? . G4? . .', gain: 0.4 },
    ],
  },
  galaLaugh: {
    step: 0.09,
    room: 0.3,
    loudness: 0.45,
    voices: [
      { with: 'voice', notes: 'E4! D4 C4 . D4! C4 B3? .' },
      { with: 'voice', notes: '. A4 G4 E4 . G4 E4? D4?', gain: 0.6 },
    ],
  },
  galaWow: { step: 0.3, room: 0.35, loudness: 0.45, voices: [{ with: 'voice', notes: 'C4+E4 G4+C5 -', slide: 5 }] },
};
