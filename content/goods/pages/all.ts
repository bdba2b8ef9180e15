/*
 * Gathers the page modules into one collection for each life, and one for pages that belong to
 * both. Each collection keeps plot steps, rows and stories side by side.
 */
import { join } from '../series/series';
import { herPages } from './hers';
import { herArrivalPages } from './hersArrival';
import { herFirstPages } from './hersFirst';
import { hisPages } from './his';
import { hisArrivalPages } from './hisArrival';
import { hisLaterPages } from './hisLater';
import { hisStreetPages } from './hisStreet';
import { hisWaterPages } from './hisWater';
import { neighbourPages } from './neighbours';
import type { Pages } from './page';

/** Joins the small stories of a life. They come in this order, one page a day. */
const bind = (...parts: readonly Pages[]): Pages => ({
  told: join(...parts.map(({ told }) => told)),
  rows: parts.flatMap(({ rows }) => rows),
  stories: parts.flatMap(({ stories }) => stories),
});
export const his = bind(hisArrivalPages, hisPages, hisLaterPages, hisWaterPages, hisStreetPages);
/**
 * The arrival pages are passed first, so their rows and stories stand ahead of the others.
 */
export const hers = bind(herArrivalPages, herFirstPages, herPages);
export const everybodys = bind(neighbourPages);
