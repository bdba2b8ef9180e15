/*
 * Describes the people who come to the gate, together with the variations that the checking of
 * cards needs. Each resident has one full look; a forged photograph and new clothes are stored
 * only as the fields that differ from it. The table's keys give the type of resident names, from
 * which the figure names are built. At load, the last step collects the looks under those figure
 * names, adds a second figure for anyone with new clothes, and puts the captain in disguise beside
 * them. Forged looks are not among these figures; they stay in the resident's entry.
 */
import type { Look } from '../gen/person';

/** A resident of 永兴小区, who shows a card at its gate. */
export interface Resident {
  /**
   * The full appearance, on which the two partial looks below build. All three are based on
   * `Look`, whose fields are optional, so the compiler does not notice when a field is forgotten
   * here. A `wears` list in a partial look is written out whole, not as an addition: the dancer's
   * forged list repeats `earrings` before it adds `moustache`, and an empty list, as for the
   * fishmonger, means that nothing is worn.
   */
  look: Look & { size?: number };
  /** Differences between the look and the photograph on a badly forged card. */
  forged: Look;
  /** Clothes that the resident bought after the photograph was taken. */
  newClothes?: Look;
}

/**
 * Hair of several older residents. This palette repeats the values in the passengers' file without
 * sharing them, so a colour meant to match in both must be changed in both.
 */
const grey = '#b8b0a8';
/**
 * Hair only. The knitter's forged photograph swaps it for `black`, so these two must remain easy
 * to tell apart.
 */
const white = '#ece6dc';
/**
 * Besides hair, this colours the `bottom` of the dancer's outfit. It is also the false hair colour
 * of the knitter and the sleeper, so it must stay clearly different from their real ones, `white`
 * and `#6b4a3a`.
 */
const black = '#2f2a3d';
/**
 * Real hair for the twins, the girl and the beekeeper, but false hair for the photographer, whose
 * own is `#8a98ac`.
 */
const brown = '#5a3326';
/**
 * The lighter of the two `skin` colours set in this file.
 */
const tanned = '#f0b384';
/**
 * The deeper `skin` colour, given to the beekeeper and the gardener.
 */
const dark = '#e0a87a';
/**
 * Used once, in the look that the twins share, so both of them change with it.
 */
const jeans = '#4f6fae';

/**
 * What the twins have in common. `top` is missing on purpose of the spread: each twin adds a
 * colour of their own, `#4f8f6a` for the older and `#c87840` for the younger. Freckles are the
 * other difference, and the forged cards turn on them: the older twin's forgery gains them and the
 * younger's loses them. Adding `wears: ['freckles']` here would give them to the older twin as
 * well, and that forgery would no longer differ from the real face.
 */
const twin: Look = { hairStyle: 'brush', hair: brown, topStyle: 'overalls', under: '#fff3dc', bottom: jeans };

/** All residents of 永兴小区, by name. */
const townhouse = {
  dancer: {
    look: { hairStyle: 'curls', hair: '#7a5a52', topStyle: 'hoodie', top: '#e0609a', bottom: black, wrinkles: true, wears: ['earrings'] },
    forged: { wears: ['earrings', 'moustache'] },
  },
  fishmonger: {
    look: {
      hat: 'cap',
      hatColor: '#3f7fa8',
      topStyle: 'apron',
      top: '#4f8fb0',
      under: '#dcecfb',
      bottom: '#5a5a6b',
      skin: tanned,
      wears: ['moustache'],
    },
    forged: { wears: [] },
  },
  nurse: {
    look: { hairStyle: 'bob', hair: black, topStyle: 'coat', top: '#ffffff', under: '#a8d8e0', bottom: '#8fb8c8', glasses: true },
    forged: { hair: '#c87840' },
  },
  accountant: {
    look: { hairStyle: 'side', hair: '#4a3a36', topStyle: 'vest', top: '#6b7a94', under: '#ffffff', bottom: '#4a4a58', glasses: true },
    forged: { glasses: false },
    newClothes: { topStyle: 'hoodie', top: '#ffc53a', bottom: '#58a6a0' },
  },
  twinOld: { look: { ...twin, top: '#4f8f6a' }, forged: { wears: ['freckles'] } },
  twinYoung: { look: { ...twin, top: '#c87840', wears: ['freckles'] }, forged: { wears: [] } },
  knitter: {
    look: {
      hairStyle: 'bun',
      hair: white,
      topStyle: 'coat',
      top: '#c88a9a',
      under: '#fff3dc',
      bottom: '#6b6558',
      wrinkles: true,
      glasses: true,
      wears: ['scarfRed'],
    },
    forged: { hair: black },
  },
  poet: {
    look: {
      hairStyle: 'mane',
      hair: '#6b4a3a',
      hat: 'beret',
      hatColor: '#3f5f5a',
      topStyle: 'gown',
      top: '#9aa88a',
      bottom: '#5a5a4a',
      wears: ['scarfIvory'],
    },
    forged: { beard: true },
  },
  teacher: {
    look: { hairStyle: 'thin', hair: grey, topStyle: 'shirt', top: '#bfd0e0', bottom: '#5a6b84', wrinkles: true, glasses: true },
    forged: { glasses: false, wears: ['goatee'] },
  },
  boxer: {
    look: { hairStyle: 'bald', hair: black, topStyle: 'tee', top: '#33304a', bottom: '#8a3a4a', skin: tanned, wears: ['browsThick'] },
    forged: { beard: true },
    newClothes: { topStyle: 'suit', top: '#f4ead4', under: '#ffb3c4', bottom: '#f4ead4' },
  },
  girl: {
    look: { hairStyle: 'plaits', hair: brown, topStyle: 'tee', top: '#ffd23f', bottom: '#58a6a0', wears: ['satchel'], size: 0.72 },
    forged: { glasses: true },
  },
  father: {
    look: { hairStyle: 'fringe', hair: '#3b2a2a', topStyle: 'hoodie', top: '#8fb8a8', bottom: '#5a6b94' },
    forged: { hair: '#e0b050' },
  },
  landlord: {
    look: {
      hairStyle: 'thin',
      hair: '#3b2a2a',
      topStyle: 'polo',
      top: '#8a5ac0',
      under: '#fff3dc',
      bottom: '#e8dcc8',
      wears: ['chain', 'browsThick'],
    },
    forged: { wears: ['chain', 'moustache'] },
  },
  tenant: {
    look: { hairStyle: 'bowl', hair: '#4a2f2a', topStyle: 'hoodie', top: '#9a9aa8', bottom: '#4a4a68', wears: ['freckles'] },
    forged: { wears: [], glasses: true },
  },
  courier: {
    look: { hat: 'helmet', hatColor: '#4fae7a', topStyle: 'coat', top: '#4fae7a', under: '#fff3dc', bottom: '#3d4a6b', skin: tanned },
    forged: { wears: ['moustache'] },
  },
  opera: {
    look: { hairStyle: 'bun', hair: black, topStyle: 'qipao', top: '#2f7a78', shoes: '#1d5f5c', wrinkles: true, wears: ['jade', 'earrings'] },
    forged: { wears: ['flower'] },
  },
  sleeper: {
    look: { hairStyle: 'long', hair: '#6b4a3a', topStyle: 'shirt', top: '#c8d8f4', bottom: '#c8d8f4', shoes: '#ffb3c4' },
    forged: { hair: black, wears: ['earrings'] },
  },
  lottery: {
    look: {
      hairStyle: 'side',
      hair: grey,
      topStyle: 'vest',
      top: '#b87a3a',
      under: '#e8dcc8',
      bottom: '#5a5a4a',
      wears: ['browsThick'],
      skin: tanned,
    },
    forged: { wears: ['sunglasses'] },
  },
  bride: {
    look: { hairStyle: 'waves', hair: '#8a4a2a', topStyle: 'coat', top: '#f4b8c4', under: '#fffaf4', bottom: '#a0708a', wears: ['earrings'] },
    forged: { wears: ['freckles'] },
    newClothes: { topStyle: 'qipao', top: '#c8304a', shoes: '#c8304a' },
  },
  sailor: {
    look: {
      hairStyle: 'thin',
      hair: white,
      beard: true,
      wrinkles: true,
      hat: 'cap',
      hatColor: '#2f4a80',
      topStyle: 'polo',
      top: '#2f4a80',
      under: '#ffffff',
      bottom: '#e8dcc8',
      skin: tanned,
    },
    forged: { beard: false },
  },
  beekeeper: {
    look: {
      hairStyle: 'tail',
      hair: brown,
      hat: 'straw',
      hatColor: '#f2cc74',
      topStyle: 'shirt',
      top: '#f4b83a',
      bottom: '#8a7a52',
      skin: dark,
      wears: ['freckles'],
    },
    forged: { hat: 'beret', hatColor: '#a0405a' },
  },
  magician: {
    look: { hairStyle: 'side', hair: black, topStyle: 'suit', top: '#4a3a68', under: '#ffffff', bottom: '#33304a', wears: ['moustache', 'tieRed'] },
    forged: { wears: ['tieRed'] },
  },
  umbrella: {
    look: {
      hairStyle: 'bob',
      hair: '#7a5a52',
      topStyle: 'coat',
      top: '#5a86c0',
      under: '#ffe066',
      bottom: '#3d4a6b',
      shoes: '#ffe066',
      wrinkles: true,
    },
    forged: { hairStyle: 'curls' },
  },
  gossip: {
    look: {
      hairStyle: 'waves',
      hair: '#4a2f2a',
      topStyle: 'apron',
      top: '#f08a4a',
      under: '#fff3dc',
      bottom: '#7b6aa8',
      wrinkles: true,
      wears: ['earrings'],
    },
    forged: { glasses: true },
    newClothes: { topStyle: 'dress', top: '#8a3ab0', shoes: '#ffc53a' },
  },
  librarian: {
    look: { hairStyle: 'bun', hair: '#3b2a2a', topStyle: 'shirt', top: '#8a9a7a', bottom: '#6b6558', glasses: true },
    forged: { glasses: false },
  },
  calligrapher: {
    look: { hairStyle: 'side', hair: white, topStyle: 'gown', top: '#4a4a58', bottom: '#33304a', wrinkles: true, wears: ['goatee'] },
    forged: { wears: ['moustache'] },
  },
  plumber: {
    look: {
      hairStyle: 'short',
      hair: '#4a3a36',
      topStyle: 'overalls',
      top: '#4f7fc0',
      under: '#d8533f',
      bottom: '#4f7fc0',
      skin: tanned,
      wears: ['soot'],
    },
    forged: { hairStyle: 'bald' },
  },
  student: {
    look: { hairStyle: 'fringe', hair: black, topStyle: 'uniform', top: '#ffffff', under: '#ffffff', bottom: '#3f5f9a', glasses: true, size: 0.92 },
    forged: { glasses: false },
  },
  baker: {
    look: {
      hairStyle: 'tail',
      hair: '#b06a4a',
      hat: 'kerchief',
      hatColor: '#ffffff',
      topStyle: 'apron',
      top: '#e8d8b8',
      under: '#c88a4a',
      bottom: '#6b4a3a',
    },
    forged: { hatColor: '#d8433a' },
  },
  clown: {
    look: { hairStyle: 'curls', hair: '#e07a24', topStyle: 'overalls', top: '#ffc53a', under: '#7cc0e8', bottom: '#ffc53a', shoes: '#e8492f' },
    forged: { hair: '#4fae7a' },
  },
  birdman: {
    look: {
      hairStyle: 'thin',
      hair: white,
      hat: 'felt',
      hatColor: '#6b7a5a',
      topStyle: 'vest',
      top: '#8a9a6a',
      under: '#f4ead4',
      bottom: '#6b6558',
      wrinkles: true,
      wears: ['whiskers'],
    },
    forged: { wears: [] },
  },
  boy: {
    look: {
      hairStyle: 'bowl',
      hair: '#3b2a2a',
      topStyle: 'polo',
      top: '#4fae7a',
      under: '#ffffff',
      bottom: '#8a7a52',
      wears: ['satchel'],
      size: 0.7,
    },
    forged: { hat: 'cap', hatColor: '#e8a87a' },
  },
  pianist: {
    look: { hairStyle: 'long', hair: black, topStyle: 'dress', top: '#33304a', shoes: '#ffffff', wears: ['earrings'] },
    forged: { hairStyle: 'bob' },
  },
  watchmaker: {
    look: {
      hairStyle: 'side',
      hair: grey,
      topStyle: 'vest',
      top: '#5a4a3a',
      under: '#f4ead4',
      bottom: '#4a4a58',
      wrinkles: true,
      wears: ['loupe', 'moustache'],
    },
    forged: { wears: ['loupe'] },
  },
  fortune: {
    look: { hairStyle: 'mane', hair: grey, topStyle: 'gown', top: '#7a5a8a', bottom: '#4a3a50', wrinkles: true, wears: ['sunglasses', 'goatee'] },
    forged: { wears: ['sunglasses'] },
  },
  photographer: {
    look: { hairStyle: 'undercut', hair: '#8a98ac', topStyle: 'vest', top: '#8a7a52', under: '#33304a', bottom: '#5a5a4a', wears: ['earrings'] },
    forged: { hair: brown },
  },
  husband: {
    look: { hairStyle: 'short', hair: '#3b2a2a', topStyle: 'shirt', top: '#7cc0e8', bottom: '#e8dcc8', wears: ['belt'] },
    forged: { wears: ['belt', 'whiskers'] },
  },
  wife: {
    look: { hairStyle: 'braid', hair: '#3b2a2a', topStyle: 'tee', top: '#ff8a6a', bottom: '#5a6b94', wears: ['flower'] },
    forged: { wears: [], hair: '#c87840' },
  },
  gardener: {
    look: {
      hairStyle: 'side',
      hair: grey,
      hat: 'straw',
      hatColor: '#c8b070',
      topStyle: 'shirt',
      top: '#6f9a4a',
      bottom: '#6b6558',
      wrinkles: true,
      skin: dark,
      wears: ['seeds'],
    },
    forged: { beard: true },
  },
  collector: {
    look: {
      hairStyle: 'curls',
      hair: '#8a7a6a',
      topStyle: 'coat',
      top: '#7a6a5a',
      under: '#b8a878',
      bottom: '#5a5a4a',
      wears: ['scarfChess'],
      wrinkles: true,
    },
    forged: { hairStyle: 'thin' },
  },
  singer: {
    look: { hairStyle: 'tuft', hair: '#c8506a', topStyle: 'coat', top: '#33304a', under: '#ffe066', bottom: '#33304a', wears: ['headset'] },
    forged: { hair: '#3b6ad0' },
  },
} satisfies Record<string, Resident>;
/**
 * Union of the table's exact keys, which survive because the table is checked with `satisfies` and
 * not annotated.
 */
export type ResidentName = keyof typeof townhouse;

/** `figureOf` returns the name of a resident's figure, `newFigureOf` that of the figure in new clothes. */
export const figureOf = <N extends ResidentName>(name: N) => `resident_${name}` as const;
/**
 * Accepts every resident, including those without `newClothes`, for whom no such figure is
 * registered: `newFigureOf('boxer')` gives `resident_boxer_new`, which has a look, but
 * `resident_nurse_new` has none. Check `newClothes` before using the result. A resident must not
 * be given a key like `boxer_new` either, since `figureOf` would then return the same name as this
 * does for `boxer`.
 */
export const newFigureOf = <N extends ResidentName>(name: N) => `resident_${name}_new` as const;
/**
 * Widens the entries to `Resident`, so that `newClothes` can be read for any name, even where the
 * entry has none. It has to stand above `residentLooks`, which reads it while the module loads; in
 * the opposite order, loading would fail with a `ReferenceError`.
 */
export const residents: Record<ResidentName, Resident> = townhouse;

/** 邢队, the captain of the guards, on his day off. He believes that nobody recognises him. */
export const undercover: Look & { size?: number } = {
  hairStyle: 'side',
  hat: 'felt',
  hatColor: '#8a7a6a',
  topStyle: 'coat',
  top: '#b8a070',
  under: '#fff3dc',
  bottom: '#6b6558',
  shoes: '#33304a',
  wrinkles: true,
  wears: ['sunglasses'],
};

/** Looks of all people who come to the gate, by the names of their figures. */
export const residentLooks: Record<string, Look & { size?: number }> = {
  captain: undercover,
  ...Object.fromEntries(
    (Object.keys(residents) as ResidentName[]).flatMap((name) => {
      // `newClothes` is `undefined` for most residents. The step then returns a list with one
      // pair, otherwise one with two, and `flatMap` joins these lists into the single list of
      // pairs that `Object.fromEntries` expects.
      const { look, newClothes } = residents[name];
      // The later spread wins, so `newClothes` must come second. The boxer's new figure takes the
      // suit and its colours from there, but keeps the bald head, tanned skin and thick eyebrows
      // of `look`. Fields that the new clothes do not mention remain: the accountant's hoodie
      // still comes with the old `under`, `#ffffff`. The merge makes a new object, so the everyday
      // look is unchanged. The cast is there because TypeScript would infer loose arrays instead
      // of pairs; `size` is absent from its type but still present in the objects.
      return [[figureOf(name), look], ...(newClothes ? [[newFigureOf(name), { ...look, ...newClothes }]] : [])] as [string, Look][];
    }),
  ),
};
