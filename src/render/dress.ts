import { ColorMatrixFilter, type Mesh, type NineSliceSprite, type Sprite as PixiSprite, type TilingSprite } from 'pixi.js';
import type { Sprite } from '@/engine/sprite';

let grey: ColorMatrixFilter | null = null;
/** Made when the first picture wants it: browsers think long about it. */
function greyFilter(): ColorMatrixFilter {
  if (!grey) {
    grey = new ColorMatrixFilter();
    grey.desaturate();
  }
  return grey;
}

/** Colour and material of a picture. */
export function dress(view: PixiSprite | NineSliceSprite | TilingSprite | Mesh, sprite: Sprite, color: number): void {
  view.tint = color;
  view.filters = sprite.material === 'grey' ? [greyFilter()] : [];
  view.blendMode = sprite.material === 'add' ? 'add' : 'normal';
}
