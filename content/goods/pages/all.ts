import { join } from '../series/series';
import { herPages } from './hers';
import { herFirstPages } from './hersFirst';
import { hisPages } from './his';
import { hisLaterPages } from './hisLater';
import { hisStreetPages } from './hisStreet';
import { hisWaterPages } from './hisWater';
import { neighbourPages } from './neighbours';
import type { Pages } from './page';

/** In this order they are turned. */
const bind = (...parts: readonly Pages[]): Pages => ({
  told: join(...parts.map(({ told }) => told)),
  rows: parts.flatMap(({ rows }) => rows),
  stories: parts.flatMap(({ stories }) => stories),
});
export const his = bind(hisPages, hisLaterPages, hisWaterPages, hisStreetPages);
export const hers = bind(herFirstPages, herPages);
export const everybodys = bind(neighbourPages);
