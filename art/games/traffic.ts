import { CARS, car } from '../gen/city';
import { g, line, oval, rect, text } from '../gen/svg';
import type { Drawing } from '../picture';

const [BUS, OTHERS] = [214, 136] as const;

/** Draws a vehicle that drives to the left. It has no words on it, because the game mirrors it for the other direction. */
const body = (kind: string): Drawing => {
  const length = kind === 'bus' ? BUS : OTHERS;
  return { width: length + 24, height: 120, svg: g(12, 108, car(kind, false, true).replace(/<text.*?<\/text>/g, '')) };
};

/** Vehicles in the streets, as `game/traffic/<kind>`, their turning wheels, and the notes behind their windscreens. */
export default {
  ...Object.fromEntries(Object.keys(CARS).map((kind) => [kind, body(kind)])),
  wheel: {
    width: 28,
    height: 28,
    svg: oval(14, 14, 13, 13, '#45405f') + oval(14, 14, 7.5, 7.5, '#dcdbe6') + line('M14 7V21M7 14H21', '#8f8da6', 2.5),
  },
  ticket: {
    width: 34,
    height: 40,
    svg:
      rect(2, 3, 30, 36, '#3b2a6b', 3, 'opacity=".25"') +
      rect(1, 1, 30, 36, '#ffe066', 3) +
      text(16, 18, '罚', 16, '#c8342b') +
      line('M7 25H25M7 31H19', '#b8862a', 2.5),
  },
} satisfies Record<string, Drawing>;
