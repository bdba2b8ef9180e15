import { moods } from '#art/gen/face';
import type { Look } from '#art/gen/person';
import { garment } from '#art/gen/person';
import { icons } from '#art/icons';
import { cast } from '#art/people/cast';
import { PASSENGER_FACES, passengerLooks } from '#art/people/passengers';
import { residentLooks } from '#art/people/residents';
import { wardrobe } from '#art/people/wardrobe';
import type { Drawing } from '#art/picture';
import { drawnThings } from '#art/things/drawn';
import { emoji } from '#art/things/emoji';
import { dye, frames } from '#art/things/frames';
import type { Source } from '../tables/readTables';
import { iconsOfScreens } from './iconsOfScreens';

/** Draws clothes as an icon. Long ones have to be smaller to fit. */
function hung(look: Look): { body: string } {
  const [y, scale] = look.topStyle === 'gown' || look.topStyle === 'bridal' ? [20, 0.21] : [24.5, 0.27];
  return { body: `<g transform="translate(16.5 ${y}) scale(${scale})">${garment({ ...cast.role, ...look }, 24)}</g>` };
}

/**
 * Returns the drawing of an icon: one of our own, clothes (`cloth-suit`), a hair dye (`dye-mint`), the emoji that `art/icons.ts` names for it, the
 * emoji of its own name, or a frame round another icon (`seeds-carrot`).
 */
export function findIcon(name: string): { body: string } | undefined {
  const own = drawnThings[name];
  if (own) return { body: own };
  const [kind = '', ...rest] = name.split('-');
  const about = rest.join('-');
  const look = kind === 'cloth' && wardrobe[about];
  if (look) return hung(look);
  const color = kind === 'dye' && dye(about);
  if (color) return { body: color };
  const body = emoji(icons[name] ?? name);
  if (body) return { body };
  if (!frames[kind]) return undefined;
  const thing = findIcon(about);
  return thing && { body: frames[kind](thing.body) };
}

/** Returns the names of icons in a value, also deep in lists and rich texts. */
export const iconsIn = (value: unknown): string[] => [...(JSON.stringify(value) ?? '').matchAll(/\bicon\/([\w-]+)/g)].map(([, name]) => name!);

/** Returns the portraits named in a value that have no drawing: `portrait/<who>/<face>`. */
export const strangersIn = (value: unknown): string[] =>
  [...(JSON.stringify(value) ?? '').matchAll(/\bportrait\/(\w+)\/(\w+)/g)].flatMap(([path, who = '', face = '']) =>
    (who in cast && (face === 'face' || face in moods)) ||
    (who in residentLooks && face === 'talk') ||
    (who in passengerLooks && PASSENGER_FACES.some((one) => one === face))
      ? []
      : path,
  );

/**
 * Draws the icons that every player sees before the first step, and all others by their sheets. Each file of rows has a sheet for the icons that it
 * names first, because a screen shows things of one kind. Items come before all other rows.
 */
export function iconDrawings(tables: readonly Source[]): { interface: Record<string, Drawing>; things: Record<string, Record<string, Drawing>> } {
  const screens = iconsOfScreens();
  const drawn = new Set<string>();
  const draw = (names: readonly string[]): Record<string, Drawing> => {
    const fresh = [...new Set(names)].filter((name) => !drawn.has(name));
    for (const name of fresh) drawn.add(name);
    return Object.fromEntries(fresh.map((name) => [`icon/${name}`, drawing(name)]));
  };
  const own = draw([...Object.keys(icons), ...screens.first]);
  const isItems = ({ name }: Source) => name === 'item_template_db';
  const files = [...tables.filter(isItems), ...tables.filter((source) => !isItems(source))];
  const things = files.map(({ file, rows }): [string, Record<string, Drawing>] => [
    file.replace(/^content\/tables\/(.*)\.ts$/, 'things/$1'),
    draw(iconsIn(rows)),
  ]);
  things.push(['things/screens', draw(screens.all)]);
  return { interface: own, things: Object.fromEntries(things.filter(([, drawings]) => Object.keys(drawings).length > 0)) };
}

function drawing(name: string): Drawing {
  const found = findIcon(name);
  if (!found) throw new Error(`There is no emoji for the icon "${name}": give it a line in art/icons.ts`);
  return { width: 64, height: 64, svg: `<g transform="scale(2)">${found.body}</g>` };
}
