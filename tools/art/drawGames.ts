import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Drawing } from '#art/picture';
import type { AssetOutput } from '../assetOutput';
import { packSheet } from './packSheet';

const folder = new URL('../../art/games/', import.meta.url);

type Drawings = Record<string, Drawing>;

/**
 * Draws the pictures of all games. Each file of `art/games` is a sheet that loads when its game is played, with pictures called `game/<file>/<name>`,
 * or by a whole path if the file names one. Pictures under `apart` get sheets of their own, because they are large and seldom seen together.
 */
export async function drawGames(out: AssetOutput): Promise<void> {
  const draw = async (file: string): Promise<void> => {
    const game = basename(file, '.ts');
    const { default: drawings, apart = {} } = (await import(new URL(file, folder).href)) as { default: Drawings; apart?: Record<string, Drawings> };
    const pack = (sheet: string, pictures: Drawings) => {
      const named = Object.entries(pictures).map(([name, drawing]) => [name.includes('/') ? name : `game/${game}/${name}`, drawing]);
      return packSheet(out, sheet, Object.fromEntries(named), 1.5, 88);
    };
    await Promise.all([pack(`game-${game}`, drawings), ...Object.entries(apart).map(([name, pictures]) => pack(`game-${game}-${name}`, pictures))]);
  };
  await Promise.all(readdirSync(fileURLToPath(folder)).map(draw));
}
