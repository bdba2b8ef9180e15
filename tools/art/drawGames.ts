import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Drawing } from '#art/picture';
import type { AssetOutput } from '../assetOutput';
import { packSheet } from './packSheet';

const folder = new URL('../../art/games/', import.meta.url);

/** Each file of `art/games` is the sheet of one game: it loads when the game is played, and its pictures are `game/<file>/<name>`. A whole path stays. */
export async function drawGames(out: AssetOutput): Promise<void> {
  const draw = async (file: string): Promise<void> => {
    const game = basename(file, '.ts');
    const { default: drawings } = (await import(new URL(file, folder).href)) as { default: Record<string, Drawing> };
    const named = Object.fromEntries(
      Object.entries(drawings).map(([name, drawing]) => [name.includes('/') ? name : `game/${game}/${name}`, drawing]),
    );
    await packSheet(out, `game-${game}`, named, 1.5, 88);
  };
  await Promise.all(readdirSync(fileURLToPath(folder)).map(draw));
}
