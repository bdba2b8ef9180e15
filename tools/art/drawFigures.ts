import type { AssetOutput } from '../assetOutput';
import { makeBeasts } from './makeBeasts';
import { makeBots } from './makeBots';
import { type Drawn, makePeople } from './makePeople';
import { makeThings } from './makeThings';
import { packSheet } from './packSheet';

export const makeFigures = (): Drawn[] => [makePeople(), makeBeasts(), makeBots(), makeThings()];

/** Draws all people, animals and moving things in parts, and writes the figures that put them together. */
export async function drawFigures(out: AssetOutput): Promise<void> {
  const made = makeFigures();
  for (const { figures } of made) for (const [name, data] of Object.entries(figures)) out.file(`spine/${name}`, 'skeleton', JSON.stringify(data));
  const sheets = made.flatMap(({ sheets }) => sheets);
  await Promise.all(sheets.map(({ name, drawings, scale, quality, effort }) => packSheet(out, name, drawings, scale, quality, effort)));
}
