import emojis from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { icons } from '#art/icons';
import type { Drawing } from '#art/picture';
import type { Source } from '../tables/readTables';

const { icons: drawn, aliases } = emojis as { icons: Record<string, { body: string }>; aliases?: Record<string, { parent: string }> };

/** What an icon is drawn from: its line in `art/icons.ts`, or the emoji of its own name. */
export const findIcon = (name: string): { body: string } | undefined => {
  const emoji = icons[name] ?? name;
  return drawn[emoji] ?? drawn[aliases?.[emoji]?.parent ?? ''];
};

/** Names of icons in a value, also deep in lists and rich texts. */
export const iconsIn = (value: unknown): string[] => [...(JSON.stringify(value) ?? '').matchAll(/\bicon\/([\w-]+)/g)].map(([, name]) => name!);

/** The icons of the interface, and those that rows name. */
export function iconDrawings(tables: readonly Source[]): Record<string, Drawing> {
  const names = new Set([...Object.keys(icons), ...tables.flatMap(({ rows }) => iconsIn(rows))]);
  return Object.fromEntries([...names].map((name, index) => [`icon/${name}`, drawing(name, index)]));
}

function drawing(name: string, index: number): Drawing {
  const found = findIcon(name);
  if (!found) throw new Error(`There is no emoji for the icon "${name}": give it a line in art/icons.ts`);
  // Gradients are known by id in one drawing: each icon gets ids of its own.
  const body = found.body.replace(/id="([^"]+)"/g, `id="i${index}$1"`).replace(/url\(#/g, `url(#i${index}`);
  return { width: 64, height: 64, svg: `<g transform="scale(2)">${body}</g>` };
}
