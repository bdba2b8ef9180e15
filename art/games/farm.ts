import { dark, light, line, oval, rect, rng, text } from '../gen/svg';
import type { Drawing } from '../picture';

/** A grid of a field. */
const GRID = { width: 120, height: 140 };
/** Fallow, turned and dry earth of each soil. */
const soils = {
  yellow: ['#b98a62', '#b07a54', '#d9b48a'],
  black: ['#8a6a58', '#7a5848', '#b39a88'],
  sand: ['#dcbc84', '#d2aa6c', '#ecd8ac'],
  blue: ['#8aa6c0', '#7894b4', '#b4c8d8'],
} as const;

/** Soil with its rows; loose soil has clods, dry soil cracks. */
function soil(color: string, kind: 'rough' | 'turned' | 'dry'): Drawing {
  const random = rng(kind.length * 7);
  const spots = (count: number, draw: (x: number, y: number) => string) =>
    Array.from({ length: count }, () => draw(14 + random() * 92, 14 + random() * 112)).join('');
  const rows =
    kind === 'turned'
      ? [24, 50, 76, 102, 126].map((y) => rect(9, y - 8, 102, 14, dark(color, 0.2), 7) + rect(9, y - 11, 102, 12, light(color, 0.14), 6)).join('')
      : '';
  const cracks = spots(7, (x, y) => line(`M${x} ${y}l9 5l-3 8l8 7M${x + 9} ${y + 5}l8-3`, dark(color, 0.34), 2.2));
  const weeds =
    spots(6, (x, y) => line(`M${x} ${y}l-4-8M${x} ${y}l1-10M${x} ${y}l6-7`, '#7cae4a', 2.6)) +
    spots(8, (x, y) => oval(x, y, 5, 3, dark(color, 0.18)));
  return {
    ...GRID,
    svg:
      rect(2, 3, 116, 135, dark(color, 0.3), 10) + rect(2, 2, 116, 131, color, 10) + rows + (kind === 'dry' ? cracks : kind === 'rough' ? weeds : ''),
  };
}
const tuft = (x: number, y: number) => line(`M${x} ${y}l-7-13M${x} ${y}l-1-17M${x} ${y}l7-14`, '#6fae4a', 4);

const farm: Record<string, Drawing> = {
  ...Object.fromEntries(
    Object.entries(soils).flatMap(([name, [rough, turned, dry]]) => [
      [`${name}Rough`, soil(rough, 'rough')],
      [`${name}Turned`, soil(turned, 'turned')],
      [`${name}Dry`, soil(dry, 'dry')],
    ]),
  ),
  wet: {
    ...GRID,
    svg:
      rect(4, 4, 112, 127, '#3b4a8a', 9, 'opacity=".2"') +
      [
        [26, 38],
        [84, 62],
        [40, 98],
      ]
        .map(([x, y]) => oval(x!, y!, 11, 4.5, '#a8d8ee', 'opacity=".75"'))
        .join(''),
  },
  fertilized: {
    ...GRID,
    svg: [
      [20, 30],
      [62, 22],
      [98, 44],
      [34, 70],
      [80, 84],
      [22, 112],
      [64, 118],
      [100, 108],
    ]
      .map(([x, y]) => oval(x!, y!, 5, 3.4, '#fff3d8') + oval(x! + 7, y! + 4, 3.4, 2.4, '#ffe08a'))
      .join(''),
  },
  // Grass over a grid that is still to be bought
  grass: {
    ...GRID,
    svg:
      rect(1, 1, 118, 136, '#8cc85e', 10) +
      [
        [20, 36],
        [56, 30],
        [94, 42],
        [34, 72],
        [76, 78],
        [104, 96],
        [22, 110],
        [60, 118],
        [92, 126],
      ]
        .map(([x, y]) => tuft(x!, y!))
        .join('') +
      [
        [40, 48],
        [84, 56],
        [48, 96],
      ]
        .map(([x, y]) => oval(x!, y!, 5, 5, '#ffffff') + oval(x!, y!, 2, 2, '#ffc53a'))
        .join(''),
  },
  sign: {
    width: 84,
    height: 84,
    svg:
      rect(38, 40, 8, 44, '#9a6a4c', 3) +
      rect(4, 8, 76, 42, dark('#d9a060', 0.3), 7) +
      rect(4, 4, 76, 42, '#e8b878', 7) +
      text(42, 34, '扩建', 26, '#6b4a3a'),
  },
  hybrid: {
    width: 44,
    height: 44,
    svg:
      oval(22, 24, 20, 20, dark('#b08ad0', 0.3)) +
      oval(22, 21, 20, 20, '#b08ad0') +
      line('M14 10Q30 18 14 32M30 10Q14 18 30 32M17 15H27M17 27H27', '#ffffff', 3),
  },
};
export default farm;
