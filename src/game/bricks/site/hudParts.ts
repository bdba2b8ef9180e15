import { bubble, closeButton, group, image, row, text } from '@/kit/words';
import { carrierHudParts } from '@/world/carrying/carrierHudParts';
import { overseer } from '@/world/stage/overseer';
import { openSky } from '@/world/stage/StageWeather';
import { brickSite } from './brickSite';

const counter = <const N extends 1 | 2 | 3>(n: N) =>
  row([image(`spriteBrickAmount${n}`, { width: 34, height: 18 }, { path: `game/bricks/brick${n}` }), text(`labelBrickAmount${n}`, 'number')], {
    gap: 4,
  });

/** All parts of the brick site's dialog: the site, clock, money and tools above it, and the foreman at its edge. */
export const hudParts = (scenery: string) =>
  [
    brickSite(scenery),
    openSky,
    ...carrierHudParts('砖钱', { icon: 'flexed-biceps', says: '按住快跑', disc: 'blue' }),

    group(
      'nodeBrickAmount',
      bubble('pill', [counter(1), counter(2), counter(3)], { row: true, gap: 12, padding: { left: 14, right: 14, top: 7, bottom: 7 } }),
      {
        x: 304,
        y: 252,
        anchor: 'LRT',
      },
    ),
    closeButton('buttonClose', { x: 478, y: 254, anchor: 'LRT' }),
    // The foreman looks in at the lower edge, because tools are offered in the sky, and the signs of the baskets hang below it.
    overseer({ x: 266, y: -228, anchor: 'LRB' }),
  ] as const;
