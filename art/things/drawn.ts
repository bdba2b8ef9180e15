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

/** With a white flower at its wide end. */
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

/** Things of the town that no emoji shows, by the name of their icon, on a grid of 32 × 32. */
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
};
