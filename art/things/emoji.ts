import icons from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { g } from '../gen/svg';

const { icons: drawn, aliases } = icons as { icons: Record<string, { body: string }>; aliases?: Record<string, { parent: string }> };

/**
 * Returns the SVG of an emoji, 32 × 32. The emoji's name is added to the ids of its gradients, because two emojis in one drawing must not share an
 * id.
 */
export function emoji(name: string): string | undefined {
  const body = (drawn[name] ?? drawn[aliases?.[name]?.parent ?? ''])?.body;
  return body?.replace(/id="([^"]+)"/g, `id="${name}$1"`).replace(/url\(#/g, `url(#${name}`);
}

/** Draws an emoji with its upper left corner at x, y. Draws nothing if there is no emoji of that name. */
export const icon = (name: string, x: number, y: number, size: number): string => g(x, y, emoji(name) ?? '', 0, size / 32);
