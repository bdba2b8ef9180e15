/*
 * Keeps the cast of passengers as plain data: how each one looks, what lies in the bag and whether
 * its first thing is banned. One checked table is the source for the rest: its keys become the
 * type of valid names, a wider view of it serves lookups by name, and a last step files the looks
 * under figure names with the prefix `passenger_`. So a new passenger needs just one new entry in
 * the table. Everything is built once while the module loads, and the views share the table's
 * objects instead of copying them. The only import is a type, so no drawing code is loaded from
 * here.
 */
import type { Look } from '../gen/person';

/** Materials by their colour under X-rays. `iron`: blue. `soft`: orange, for things that once lived. `hard`: green, for all others. */
type Matter = 'iron' | 'soft' | 'hard';
/** A passenger of the underground, whose bag the player checks. `holds`: things in the bag, each with its material; the first one is drawn large. */
export interface Passenger {
  /**
   * `size` is added to `Look` here because it belongs to the whole body. It may be left out, as
   * for most grown-ups; `photo` takes the same shape and reads a missing size as 1. Smaller people
   * have a fraction: 0.92 for the swordsman, 0.62 for the dinosaur.
   */
  look: Look & { size?: number };
  /**
   * The tuple type demands at least one thing, so `holds[0]` exists for every passenger and an
   * empty bag does not compile. Order matters, because `bBanned` speaks of the first thing alone:
   * moving another thing to the front means checking that flag again. The compiler checks the
   * material before the slash but not the rest: `wood/violin` is an error, while a misspelt
   * `soft/voilin` passes. Things may repeat, and each repeat is a thing of its own: the crabber
   * carries three crabs, and the clockman has an alarm clock on either side of a watch.
   */
  holds: readonly [`${Matter}/${string}`, ...`${Matter}/${string}`[]];
  /** Whether the first thing in the bag is forbidden on trains. */
  bBanned?: true;
}

/**
 * Hair colour shared by several passengers. The residents' file has its own constants with the
 * same names and values, and neither file exports them, so a change here leaves the residents as
 * they are.
 */
const grey = '#b8b0a8';
/**
 * A warm off-white for old people's hair. White clothes use a plain `#ffffff` instead, so this can
 * be changed without touching a garment.
 */
const white = '#ece6dc';
/**
 * Mostly hair, but also the `bottom` of the conjurer's suit, which changes along with it.
 */
const black = '#2f2a3d';
/**
 * Used for hair only. Other brown shades, such as the dentist's `#6b3b2a`, are written out in
 * their entries and do not follow this one.
 */
const brown = '#5a3326';
/**
 * Goes into `skin`. Looks without that field leave the skin colour to the code that draws the
 * person.
 */
const tanned = '#f0b384';

/**
 * `satisfies` checks every entry against `Passenger` and still keeps the exact keys. With an
 * annotation such as `Record<string, Passenger>` instead, `keyof` would yield plain `string`, and
 * misspelt names would compile. Keys are more than labels: they end up in figure names, so
 * renaming `cook` also renames the figure `passenger_cook`. For `bBanned`, the type allows `true`
 * or no field at all; writing `false` is an error.
 */
const townhouse = {
  violinist: {
    look: { hairStyle: 'long', hair: brown, topStyle: 'dress', top: '#5a3a6b', shoes: '#33304a', wears: ['flower'] },
    holds: ['soft/violin', 'soft/sandwich'],
  },
  cook: {
    look: { hat: 'chef', hatColor: '#ffffff', topStyle: 'coat', top: '#ffffff', under: '#e8492f', bottom: '#5a5a6b', wears: ['moustache'] },
    holds: ['iron/kitchen-knife', 'soft/leafy-green', 'soft/carrot'],
    bBanned: true,
  },
  gooseman: {
    look: { hat: 'straw', hatColor: '#e0c070', topStyle: 'suit', top: '#3f5487', under: '#ffffff', bottom: '#33446f', glasses: true, skin: tanned },
    holds: ['soft/goose', 'hard/toothbrush'],
    bBanned: true,
  },
  clockman: {
    look: { hairStyle: 'thin', hair: grey, topStyle: 'vest', top: '#2f7a78', under: '#fff3dc', bottom: '#4a4a58', glasses: true, wears: ['bowBlue'] },
    holds: ['iron/alarm-clock', 'iron/watch', 'iron/alarm-clock'],
  },
  pickler: {
    look: { hairStyle: 'bun', hair: white, hat: 'kerchief', hatColor: '#c84a5a', topStyle: 'coat', top: '#6f8f5a', under: '#fff3dc', wrinkles: true },
    holds: ['hard/jar', 'soft/leafy-green', 'soft/garlic'],
  },
  conjurer: {
    look: { hairStyle: 'side', hair: black, topStyle: 'suit', top: '#7a2f4a', under: '#ffffff', bottom: black, wears: ['goatee', 'bowBlue'] },
    holds: ['soft/rabbit', 'hard/top-hat'],
    bBanned: true,
  },
  carpenter: {
    look: { hairStyle: 'brush', hair: brown, hat: 'cap', hatColor: '#c87840', topStyle: 'overalls', top: '#b87a3a', under: '#fff3dc', skin: tanned },
    holds: ['iron/carpentry-saw', 'soft/pencil'],
    bBanned: true,
  },
  swordsman: {
    look: { hairStyle: 'tail', hair: black, topStyle: 'gown', top: '#dcecfb', bottom: '#8fb4d8', wears: ['browsThick'], size: 0.92 },
    holds: ['iron/dagger', 'soft/watermelon'],
    bBanned: true,
  },
  beetler: {
    look: { hairStyle: 'bowl', hair: brown, topStyle: 'tee', top: '#8fcf5a', bottom: '#8a7a52', glasses: true, wears: ['satchel'], size: 0.72 },
    holds: ['soft/beetle', 'soft/pencil', 'soft/leafy-green'],
  },
  groom: {
    look: { hairStyle: 'side', hair: '#3b2a2a', topStyle: 'suit', top: '#33304a', under: '#ffffff', bottom: '#33304a', wears: ['tieRed'] },
    holds: ['soft/bouquet', 'iron/ring', 'hard/flat-shoe'],
  },
  archer: {
    look: {
      hairStyle: 'brush',
      hat: 'band',
      hatColor: '#ffc53a',
      topStyle: 'polo',
      top: '#2f9c80',
      under: '#ffffff',
      bottom: '#33446f',
      skin: tanned,
    },
    holds: ['soft/bow-and-arrow', 'iron/sports-medal'],
    bBanned: true,
  },
  cracker: {
    look: {
      hairStyle: 'curls',
      hair: '#8a3a3a',
      topStyle: 'coat',
      top: '#c8304a',
      under: '#ffe066',
      bottom: '#5a3a4a',
      wrinkles: true,
      wears: ['earrings'],
    },
    holds: ['hard/firecracker', 'soft/candy', 'hard/firecracker'],
    bBanned: true,
  },
  salesman: {
    look: { hairStyle: 'fringe', hair: black, topStyle: 'suit', top: '#8fb8d8', under: '#ffffff', bottom: '#5a7a9a', wears: ['tieRed', 'freckles'] },
    holds: ['hard/toilet', 'soft/plunger'],
  },
  dentist: {
    look: { hairStyle: 'bob', hair: '#6b3b2a', topStyle: 'coat', top: '#dff4f0', under: '#4fae9a', bottom: '#8fb8b0', wears: ['mask'] },
    holds: ['soft/tooth', 'hard/toothbrush', 'soft/lollipop'],
  },
  stoneman: {
    look: { hairStyle: 'bald', hair: grey, topStyle: 'vest', top: '#8a8a94', under: '#c8b8a0', bottom: '#5a5a5a', beard: true, skin: tanned },
    holds: ['hard/moai', 'hard/rock'],
  },
  trumpeter: {
    look: {
      hairStyle: 'tuft',
      hair: brown,
      hat: 'beret',
      hatColor: '#e08a3a',
      topStyle: 'shirt',
      top: '#ffe2b8',
      bottom: '#6b4a3a',
      wears: ['whiskers'],
    },
    holds: ['iron/trumpet', 'soft/socks'],
  },
  woodsman: {
    look: { hat: 'flaps', hatColor: '#8a5a3c', topStyle: 'shirt', top: '#b8433a', bottom: '#4a4a3a', beard: true, skin: tanned, wears: ['belt'] },
    holds: ['iron/axe', 'soft/chestnut'],
    bBanned: true,
  },
  crabber: {
    look: {
      hairStyle: 'short',
      hair: grey,
      hat: 'cap',
      hatColor: '#e8492f',
      topStyle: 'tee',
      top: '#ffffff',
      bottom: '#3f7fa8',
      skin: tanned,
      wears: ['chain'],
    },
    holds: ['soft/crab', 'soft/crab', 'soft/crab'],
    bBanned: true,
  },
  pupil: {
    look: { hairStyle: 'tail', hair: black, topStyle: 'uniform', top: '#ffffff', under: '#ffffff', bottom: '#8a3a4a', glasses: true, size: 0.9 },
    holds: ['soft/books', 'soft/books', 'soft/hundred-points'],
  },
  clerk: {
    look: { hairStyle: 'mane', hair: black, topStyle: 'shirt', top: '#dcecfb', bottom: '#4a4a68', glasses: true, wears: ['tieRed'] },
    holds: ['soft/bed', 'soft/steaming-bowl', 'hard/toothbrush'],
  },
  kiteman: {
    look: { hairStyle: 'thin', hair: white, topStyle: 'gown', top: '#7cc0e8', bottom: '#5a6b84', wrinkles: true, wears: ['whiskers'] },
    holds: ['soft/kite', 'hard/yo-yo'],
  },
  camper: {
    look: {
      hairStyle: 'undercut',
      hair: '#8a5a3c',
      hat: 'pith',
      hatColor: '#c8b878',
      topStyle: 'vest',
      top: '#6f9a4a',
      under: '#ffe2b8',
      bottom: '#8a7a52',
    },
    holds: ['iron/oil-drum', 'soft/tent'],
    bBanned: true,
  },
  dollmaker: {
    look: { hairStyle: 'braid', hair: '#e0a050', hat: 'kerchief', hatColor: '#3b6ad0', topStyle: 'dress', top: '#e8492f', shoes: '#33304a' },
    holds: ['soft/nesting-dolls', 'soft/nesting-dolls'],
  },
  cactusgirl: {
    look: { hairStyle: 'bob', hair: '#4fae7a', topStyle: 'hoodie', top: '#c8e8a0', bottom: '#4a6b5a', wears: ['freckles', 'leaf'] },
    holds: ['soft/cactus', 'hard/droplet'],
  },
  bowler: {
    look: { hairStyle: 'side', hair: '#3b2a2a', topStyle: 'polo', top: '#ffc53a', under: '#e8492f', bottom: '#33304a', wears: ['sunglasses'] },
    holds: ['hard/bowling', 'soft/socks'],
  },
  tailor: {
    look: { hairStyle: 'waves', hair: grey, topStyle: 'vest', top: '#a0405a', under: '#fff3dc', bottom: '#4a3a50', glasses: true, wrinkles: true },
    holds: ['iron/scissors', 'soft/thread', 'iron/safety-pin'],
    bBanned: true,
  },
  finder: {
    look: { hairStyle: 'fringe', hair: '#6b4a3a', topStyle: 'coat', top: '#ffd23f', under: '#ffffff', bottom: '#5a86c0', wears: ['toggles'] },
    holds: ['hard/umbrella', 'hard/closed-umbrella', 'hard/closed-umbrella'],
  },
  tofuman: {
    look: { hairStyle: 'short', hair: black, topStyle: 'apron', top: '#5a5a6b', under: '#e8dcc8', bottom: '#4a4a58', skin: tanned, wears: ['soot'] },
    holds: ['soft/cheese-wedge', 'soft/cheese-wedge'],
  },
  dinosaur: {
    look: { hairStyle: 'tuft', hair: brown, hat: 'knit', hatColor: '#6fbf4f', topStyle: 'hoodie', top: '#6fbf4f', bottom: '#4f8f6a', size: 0.62 },
    holds: ['hard/t-rex', 'soft/crayon'],
  },
  fixer: {
    look: { hairStyle: 'tail', hair: '#4a2f2a', topStyle: 'overalls', top: '#e08a3a', under: '#ffffff', bottom: '#e08a3a', wears: ['browsThick'] },
    holds: ['iron/hammer', 'iron/nut-and-bolt'],
    bBanned: true,
  },
  catlady: {
    look: {
      hairStyle: 'curls',
      hair: '#c8a0b0',
      topStyle: 'coat',
      top: '#b08ad0',
      under: '#ffe2f0',
      bottom: '#6b5a7a',
      glasses: true,
      wears: ['scarfIvory'],
    },
    holds: ['soft/cat', 'soft/fish'],
    bBanned: true,
  },
  slowman: {
    look: {
      hairStyle: 'bald',
      hair: white,
      hat: 'felt',
      hatColor: '#6b8f5a',
      topStyle: 'coat',
      top: '#8a9a6a',
      under: '#f4ead4',
      wrinkles: true,
      wears: ['browsLong'],
    },
    holds: ['soft/turtle', 'soft/leafy-green'],
    bBanned: true,
  },
  director: {
    look: {
      hairStyle: 'side',
      hair: grey,
      topStyle: 'suit',
      top: '#4a4a58',
      under: '#dcecfb',
      bottom: '#4a4a58',
      wrinkles: true,
      wears: ['tieRed', 'browsThick'],
    },
    holds: ['soft/teddy-bear', 'iron/fountain-pen'],
  },
  dancer: {
    look: {
      hairStyle: 'undercut',
      hair: '#e060a0',
      topStyle: 'coat',
      top: '#3b2a6b',
      under: '#7ce0f0',
      bottom: '#33304a',
      wears: ['headset', 'chain'],
    },
    holds: ['hard/mirror-ball', 'iron/headphone'],
  },
  returner: {
    look: { hairStyle: 'short', hair: '#c87840', topStyle: 'tee', top: '#e8a87a', bottom: '#4f7fc0', wears: ['freckles', 'satchel'] },
    holds: ['soft/boomerang', 'iron/key'],
  },
  escapist: {
    look: { hairStyle: 'mane', hair: black, topStyle: 'tee', top: '#33304a', bottom: '#5a5a6b', beard: true, wears: ['earrings'] },
    holds: ['iron/chains', 'iron/locked'],
  },
  cakegirl: {
    look: { hairStyle: 'plaits', hair: '#8a4a2a', topStyle: 'dress', top: '#ffb3c4', shoes: '#ffffff', wears: ['flower'] },
    holds: ['soft/birthday-cake', 'soft/candle'],
  },
  ghosthunter: {
    look: { hairStyle: 'long', hair: '#ece6f4', topStyle: 'gown', top: '#4a3a68', bottom: '#33304a', wears: ['goggles'] },
    holds: ['iron/flashlight', 'soft/candle', 'soft/garlic'],
  },
  lidwoman: {
    look: {
      hairStyle: 'curls',
      hair: '#5a3a2a',
      topStyle: 'apron',
      top: '#58a6a0',
      under: '#ffe2b8',
      bottom: '#7b6aa8',
      wrinkles: true,
      wears: ['jade'],
    },
    holds: ['iron/cooking', 'iron/cooking', 'iron/pot-of-food'],
  },
  snakeman: {
    look: {
      hairStyle: 'thin',
      hair: black,
      topStyle: 'vest',
      top: '#c8a040',
      under: '#3f5f3a',
      bottom: '#5a4a3a',
      skin: tanned,
      wears: ['sunglasses', 'moustache'],
    },
    holds: ['soft/snake', 'hard/gloves'],
    bBanned: true,
  },
} satisfies Record<string, Passenger>;
/**
 * Follows the keys of the table, so a new entry extends this union by itself, and removing one
 * turns uses of its name into compile errors.
 */
export type PassengerName = keyof typeof townhouse;
/**
 * The same object as the table, seen through a wider type. In the inferred type, entries without
 * `bBanned` lack that field altogether, so reading it for an arbitrary name would not compile;
 * here it is simply optional. Nothing is copied: a change to an entry made through this record
 * would show in the table too.
 */
export const passengers: Record<PassengerName, Passenger> = townhouse;

/** Returns the name of a passenger's figure. */
export const passengerFigure = <N extends PassengerName>(name: N) => `passenger_${name}` as const;
/**
 * Turns each entry into a pair of figure name and look: `violinist` becomes `passenger_violinist`
 * with the violinist's `look`, while `holds` and `bBanned` stay behind. The prefix keeps people
 * apart who share a name with a resident, such as the two called `dancer`. The cast is needed
 * because `Object.keys` is typed as `string[]`; it holds as long as the record has no keys beyond
 * the table's. The result accepts any string as a key, so a wrong figure name gives `undefined` at
 * run time instead of a compile error.
 */
export const passengerLooks: Record<string, Look & { size?: number }> = Object.fromEntries(
  (Object.keys(passengers) as PassengerName[]).map((name) => [passengerFigure(name), passengers[name].look]),
);
/** Faces of a passenger: calm, angry and nervous. */
export const PASSENGER_FACES = ['talk', 'angry', 'shy'] as const;
