/*
 * Gathers the icons that are drawn by hand or generated into one table, so that a caller needs a
 * single lookup by name. The tables are merged in the order in which they are spread: if two hold
 * the same name, the later one wins, and the hair clip and wreath drawn here come after all of
 * them. Names must therefore differ between the tables.
 */
import { homesteadIcons } from '../gen/homestead';
import { ornamentIcons } from '../gen/ornaments';
import { carParts } from './carParts';
import { hangingCloaks } from './cloaks';
import { field } from './field';
import { furniture } from './furniture';
import { herd } from './herd';
import { kitchen } from './kitchen';
import { machines } from './machines';
import { pigsty } from './pigsty';
import { relics } from './relics';
import { g, oval, path } from './shapes';
import { signs } from './signs';
import { vehicles } from './vehicles';
import { water } from './water';
import { works } from './works';

/** A hair clip with a white flower at its wide end. */
const hairClip = g(
  16,
  16,
  path('M-14 0C-12-8 4-7 13-2.500C15-1 15 1 13 2.500C4 7-12 8-14 0Z', '#b8331f') +
    path('M-14-1C-12-9 4-8 13-3.500C15-2 15 0 13 1.500C4 6-12 7-14-1Z', '#e8492f') +
    path('M-3-1C0-4 7-3 11-1.500V-0.500C7 1 0 2-3-1Z', '#ffd9cf') +
    [0, 72, 144, 216, 288].map((turn) => g(-8, -1, oval(0, -3.2, 2.1, 2.6, '#ffffff'), turn)).join('') +
    oval(-8, -1, 1.9, 1.9, '#ffc53a'),
  -32,
);

/**
 * One petal is drawn above the origin and turned in steps of 72 degrees; the yellow middle comes
 * last and hides where the petals meet. The wreath sets ten blossoms 36 degrees apart over leaves
 * that are turned by a further 18, so leaves show in the gaps.
 */
const blossom = (petal: string): string =>
  [0, 72, 144, 216, 288].map((turn) => g(0, 0, oval(0, -2.3, 1.8, 2.2, petal), turn)).join('') + oval(0, 0, 1.4, 1.4, '#ffe066');
/** A wreath of cherry blossoms for the head. */
const wreath = Array.from({ length: 10 }, (_, i) =>
  g(16, 16, g(0, -10.5, path('M-5 2C-4-4 2-5 5-3C3 2-1 4-5 2Z', i % 2 ? '#6fbf4f' : '#4f9a3c')), 36 * i + 18),
)
  .concat(Array.from({ length: 10 }, (_, i) => g(16, 16, g(0, -10.5, blossom(i % 2 ? '#ffd9e4' : '#ff9fb4')), 36 * i)))
  .join('');

/** Icons for which there is no emoji, by name. Each is drawn on 32 × 32. */
export const drawnThings: Record<string, string> = {
  ...kitchen,
  ...field,
  ...vehicles,
  ...carParts,
  ...water,
  ...works,
  ...machines,
  ...hangingCloaks,
  ...furniture,
  ...herd,
  ...pigsty,
  ...ornamentIcons,
  ...homesteadIcons,
  ...relics,
  ...signs,
  'hair-clip': hairClip,
  wreath,
};
