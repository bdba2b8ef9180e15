import icons from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { g } from '../gen/svg';

const { icons: drawn, aliases } = icons as { icons: Record<string, { body: string }>; aliases?: Record<string, { parent: string }> };

/** An emoji on 32 × 32. Gradients are known by id in one drawing, so each gets ids of its own. */
export function emoji(name: string): string | undefined {
  const body = (drawn[name] ?? drawn[aliases?.[name]?.parent ?? ''])?.body;
  return body?.replace(/id="([^"]+)"/g, `id="${name}$1"`).replace(/url\(#/g, `url(#${name}`);
}

/** The same in a drawing, from its upper left corner; nothing when there is none of that name. */
export const icon = (name: string, x: number, y: number, size: number): string => g(x, y, emoji(name) ?? '', 0, size / 32);
