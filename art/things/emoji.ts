import icons from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { g } from '../gen/svg';

const { icons: drawn, aliases } = icons as { icons: Record<string, { body: string }>; aliases?: Record<string, { parent: string }> };

/** Returns an emoji on 32 × 32. Its gradients get ids of their own, because an id counts for the whole drawing. */
export function emoji(name: string): string | undefined {
  const body = (drawn[name] ?? drawn[aliases?.[name]?.parent ?? ''])?.body;
  return body?.replace(/id="([^"]+)"/g, `id="${name}$1"`).replace(/url\(#/g, `url(#${name}`);
}

/** Draws an emoji from its upper left corner, or nothing if there is none of that name. */
export const icon = (name: string, x: number, y: number, size: number): string => g(x, y, emoji(name) ?? '', 0, size / 32);
