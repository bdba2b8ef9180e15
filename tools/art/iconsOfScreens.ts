import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../prepare.mjs';

const source = join(root, 'src');

/** The screen over the town, and what features add to it. */
const ON_THE_TOWN = /(game[\\/](hud|activities)[\\/].*|[\\/]vHud\w*(\.prefab)?)\.ts$/;

/** Icons that code names: `icon('bed')`, `{ icon: 'bed' }`, `pill('labelBeds', 'bed')`, `'icon/bed'`. */
const within = (fits: RegExp): string[] => [
  ...new Set(
    readdirSync(source, { recursive: true, encoding: 'utf8' }).flatMap((file) =>
      !fits.test(file) || file.endsWith('.test.ts')
        ? []
        : [...readFileSync(join(source, file), 'utf8').matchAll(/(?:\b(?:icon\(|icon: |(?:pill|roundButton)\('\w+', )'|'icon\/)([\w-]+)'/g)].map(
            ([, name]) => name!,
          ),
    ),
  ),
];

/** All, and those of the buttons over the town, which are there from the start. */
export const iconsOfScreens = (): { hud: string[]; all: string[] } => ({ hud: within(ON_THE_TOWN), all: within(/\.ts$/) });
