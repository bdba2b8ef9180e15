import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../prepare.mjs';

const source = join(root, 'src');

/** Files with icons that everybody sees before the first step: stories and chats, the screen over the town, and what features add to it. */
const OF_FIRST_MINUTES = /(game[\\/](hud|activities|story)[\\/].*|[\\/]vHud\w*(\.prefab)?)\.ts$/;

/**
 * Returns the icons that code names: `icon('bed')`, `{ icon: 'bed' }`, `pill('labelBeds', 'bed')`, `{ missing: 'bed' }`, `missingThing('bed')`,
 * `'icon/bed'`.
 */
const within = (fits: RegExp): string[] => [
  ...new Set(
    readdirSync(source, { recursive: true, encoding: 'utf8' }).flatMap((file) =>
      !fits.test(file) || file.endsWith('.test.ts')
        ? []
        : [
            ...readFileSync(join(source, file), 'utf8').matchAll(
              /(?:\b(?:icon\(|missingThing\(|icon: |missing: |(?:pill|roundButton|skillButton)\('\w+', )'|'icon\/)([\w-]+)'/g,
            ),
          ].map(([, name]) => name!),
    ),
  ),
];

/** Returns the icons that are needed from the start, and all that code names. */
export const iconsOfScreens = (): { first: string[]; all: string[] } => ({ first: within(OF_FIRST_MINUTES), all: within(/\.ts$/) });
