import type { AssetOutput } from '../assetOutput';
import { makeBeasts } from './makeBeasts';
import { type Drawn, makePeople } from './makePeople';
import { makeThings } from './makeThings';
import { packSheet } from './packSheet';

export const makeFigures = (): Drawn[] => [makePeople(), makeBeasts(), makeThings()];

/** All that lives, in parts and as figures. */
export async function drawFigures(out: AssetOutput): Promise<void> {
  for (const { sheets, figures } of makeFigures()) {
    for (const { name, drawings, scale, quality } of sheets) await packSheet(out, name, drawings, scale, quality);
    for (const [name, data] of Object.entries(figures)) out.file(`spine/${name}`, 'skeleton', JSON.stringify(data));
  }
}
