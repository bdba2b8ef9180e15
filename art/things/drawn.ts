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
import { signs } from './signs';
import { vehicles } from './vehicles';
import { water } from './water';
import { works } from './works';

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
};
