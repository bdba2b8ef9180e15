import { assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { type Piece, piece } from '@/kit/piece';
import { area, flat, icon, picture, say, spot } from '@/kit/words';
import { ALONG, CAR_RENT, GAS_STATION, places, UP } from '../streets/plan';

const GREEN = 0xcfe8b0;
const STREET = 0xffffff;
const RIVER = 0x8fd0ee;
const roofs = [0xffb9a0, 0xffe08a, 0xb9cdf0, 0xf4c7e0, 0xa9dccf] as const;
const BEYOND = 900;
/** Size of a house on the small map. */
const ROOF = 15;
/** Size of a house on the large map. */
const HOUSE = { width: 96, height: 50 } as const;
/** Trees of the large map, in map units. They stand where no houses are. */
const TREES: readonly (readonly [x: number, y: number])[] = [
  [-4900, 1500],
  [-4500, 1900],
  [-700, 1700],
  [900, 1400],
  [1300, 1900],
  [4600, 1500],
  [5200, 1900],
  [-5000, -1900],
  [-1300, -1600],
  [-800, -2100],
  [700, -1800],
  [4500, -1700],
  [-6600, -1700],
  [6700, 1600],
];

function houseOf(name: string): Piece {
  const path = `map/Building${name}`;
  const { width, height } = assets.pictureSize(path) ?? HOUSE;
  const k = Math.min(HOUSE.width / width, HOUSE.height / height);
  return picture(path, { width: width * k, height: height * k, x: 0, y: (height * k) / 2 });
}

const [WEST, EAST, SOUTH, NORTH] = [UP[0], UP.at(-1)!, ALONG[0], ALONG.at(-1)!] as const;

/** Returns the size of a map's paper. */
export const paperOf = (scale: number): { width: number; height: number } => ({
  width: ((EAST - WEST + 2 * BEYOND) * scale) / 1000,
  height: ((NORTH - SOUTH + 2 * BEYOND) * scale) / 1000,
});

/** Draws a map of the town. `scale`: width of 1000 map units on the paper. `named`: with houses and names. */
export const townMap = <const U extends string, const R extends string>(look: {
  scale: number;
  street: number;
  named?: boolean;
  university: U;
  carRent: R;
}): Piece<{ [K in U | R]: Node }> => {
  const k = look.scale / 1000;
  const { width, height } = paperOf(look.scale);
  const at = (name: string) => {
    const { x, y } = places.find((place) => place.name === name)!;
    return { x: x * k, y: y * k };
  };
  const marks = places.map(({ says, name, house, x, y }, i) => {
    const which = name === GAS_STATION ? 'fuel-pump' : name === CAR_RENT ? 'key' : null;
    if (look.named)
      return area({ width: 0, height: 0, x: x * k, y: y * k + look.street / 2 }, [
        houseOf(house),
        ...(which ? [icon(which, 32, { x: 0, y: HOUSE.height + 20 })] : []),
        say(says, 'note', { size: 14, x: 0, y: -look.street - 12 }),
      ]);
    const place = { x: x * k, y: y * k + look.street / 2 + ROOF * 0.55 };
    return area({ width: 0, height: 0, ...place }, [
      which ? icon(which, ROOF, { x: 0, y: 0 }) : flat(roofs[i % roofs.length]!, { width: ROOF * 1.3, height: ROOF * 0.8, x: 0, y: 0 }),
    ]);
  });
  return piece(() =>
    area({ width, height }, [
      flat(GREEN, { width, height, x: 0, y: 0 }),
      flat(RIVER, { width, height: BEYOND * k * 0.3, x: 0, y: -height / 2 + BEYOND * k * 0.15 }),
      ...ALONG.map((y) => flat(STREET, { width: (EAST - WEST) * k + look.street, height: look.street, x: 0, y: y * k })),
      ...UP.map((x) => flat(STREET, { width: look.street, height: (NORTH - SOUTH) * k + look.street, x: x * k, y: 0 })),
      ...(look.named ? TREES.map(([x, y]) => icon('deciduous-tree', 26, { x: x * k, y: y * k })) : []),
      ...marks,
      spot(look.university, at('university')),
      spot(look.carRent, at(CAR_RENT)),
    ]).build(),
  ) as Piece<{ [K in U | R]: Node }>;
};
