import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../prepare.mjs';

const source = join(root, 'src');

/** Icons that code names: `icon('bed')`, `{ icon: 'bed' }`, `pill('labelBeds', 'bed')`, `'icon/bed'`. */
const within = (folder: string): string[] => [
  ...new Set(
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).flatMap((file) =>
      !file.endsWith('.ts') || file.endsWith('.test.ts')
        ? []
        : [...readFileSync(join(folder, file), 'utf8').matchAll(/(?:\b(?:icon\(|icon: |(?:pill|roundButton)\('\w+', )'|'icon\/)([\w-]+)'/g)].map(
            ([, name]) => name!,
          ),
    ),
  ),
];

/** All, and those of the buttons over the town, which are there from the start. */
export const iconsOfScreens = (): { hud: string[]; all: string[] } => ({ hud: within(join(source, 'game/hud')), all: within(source) });
