import type { Node } from '@/engine/node';
import { type Piece, piece } from '@/kit/piece';
import { area, flat, icon, say, spot } from '@/kit/words';
import { ALONG, CAR_RENT, GAS_STATION, places, UP } from '../streets/plan';

const GREEN = 0xcfe8b0;
const STREET = 0xffffff;
const RIVER = 0x8fd0ee;
const roofs = [0xffb9a0, 0xffe08a, 0xb9cdf0, 0xf4c7e0, 0xa9dccf] as const;
const BEYOND = 900;

const [WEST, EAST, SOUTH, NORTH] = [UP[0], UP.at(-1)!, ALONG[0], ALONG.at(-1)!] as const;

/** How large its paper is. */
export const paperOf = (scale: number): { width: number; height: number } => ({
  width: ((EAST - WEST + 2 * BEYOND) * scale) / 1000,
  height: ((NORTH - SOUTH + 2 * BEYOND) * scale) / 1000,
});

/** The town on paper: `scale` is the width of a thousand units of street. `named`: with the names of its places. */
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
  const roof = look.named ? 28 : 15;
  const marks = places.map(({ says, name, x, y }, i) => {
    const place = { x: x * k, y: y * k + look.street / 2 + roof * 0.55 };
    const which = name === GAS_STATION ? 'fuel-pump' : name === CAR_RENT ? 'key' : null;
    return area({ width: 0, height: 0, ...place }, [
      which ? icon(which, roof, { x: 0, y: 0 }) : flat(roofs[i % roofs.length]!, { width: roof * 1.3, height: roof * 0.8, x: 0, y: 0 }),
      ...(look.named ? [say(says, 'note', { size: 14, x: 0, y: -look.street - roof * 0.9 })] : []),
    ]);
  });
  return piece(() =>
    area({ width, height }, [
      flat(GREEN, { width, height, x: 0, y: 0 }),
      flat(RIVER, { width, height: BEYOND * k * 0.6, x: 0, y: -height / 2 + BEYOND * k * 0.3 }),
      ...ALONG.map((y) => flat(STREET, { width: (EAST - WEST) * k + look.street, height: look.street, x: 0, y: y * k })),
      ...UP.map((x) => flat(STREET, { width: look.street, height: (NORTH - SOUTH) * k + look.street, x: x * k, y: 0 })),
      ...marks,
      spot(look.university, at('university')),
      spot(look.carRent, at(CAR_RENT)),
    ]).build(),
  ) as Piece<{ [K in U | R]: Node }>;
};
