import icons from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };
import { icons as used } from '#art/icons';
import type { Drawing } from '#art/picture';
import { titleDrawings } from '#art/scenes/title';
import { skins } from '#art/ui/skins';
import type { AssetOutput } from '../assetOutput';
import { packSheet } from './packSheet';

const emojis = icons as { icons: Record<string, { body: string }>; aliases?: Record<string, { parent: string }> };

function iconDrawing(name: string, emoji: string, index: number): Drawing {
  const found = emojis.icons[emoji] ?? emojis.icons[emojis.aliases?.[emoji]?.parent ?? ''];
  if (!found) throw new Error(`art/icons.ts: there is no emoji "${emoji}" for the icon "${name}"`);
  // Gradients are known by id in one drawing: each icon gets ids of its own.
  const body = found.body.replace(/id="([^"]+)"/g, `id="i${index}$1"`).replace(/url\(#/g, `url(#i${index}`);
  return { width: 64, height: 64, svg: `<g transform="scale(2)">${body}</g>` };
}

const under = (folder: string, drawings: Record<string, Drawing>): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}`, drawing]));

export async function drawInterface(out: AssetOutput): Promise<void> {
  await packSheet(out, 'ui', { ...under('2d/ui/kit', skins), '2d/ui/_common/singleColor': skins.pixel! });
  const drawings = Object.fromEntries(Object.entries(used).map(([name, emoji], index) => [name, iconDrawing(name, emoji, index)]));
  await packSheet(out, 'icons', under('icon', drawings), 1.5);
  await packSheet(out, 'title', under('scene/title', titleDrawings), 1.5, 85);
}
