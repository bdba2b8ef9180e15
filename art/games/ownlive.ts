import { g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';

/** The phone on a stick, with which the player streams. The player's hand is at the lower left end. */
const stick =
  line('M8 88L62 26', '#45405f', 6) +
  oval(9, 87, 8, 8, '#ffd2a6') +
  g(
    66,
    24,
    rect(-15, -25, 30, 50, '#2b2748', 6) +
      rect(-11.5, -21, 23, 42, '#ff9fb4', 3) +
      oval(0, -1, 7.5, 8, '#ffd2a6') +
      path('M-8-2Q-8-12 0-12T8-2Q0-8-8-2Z', '#4a2f2a') +
      path('M-9.5 21Q-8 9 0 9T9.5 21Z', '#f0563f') +
      oval(6, -16, 2.6, 2.6, C.tomato),
    14,
  );

export default { stick: { width: 92, height: 96, svg: stick } } satisfies Record<string, Drawing>;
