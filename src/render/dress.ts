import { ColorMatrixFilter, type Mesh, type NineSliceSprite, type Sprite as PixiSprite, type TilingSprite } from 'pixi.js';
import type { Sprite } from '@/engine/sprite';

let grey: ColorMatrixFilter | null = null;
/** Made for the first grey picture, because it takes browsers long. */
function greyFilter(): ColorMatrixFilter {
  if (!grey) {
    grey = new ColorMatrixFilter();
    grey.desaturate();
  }
  return grey;
}

/** Gives a picture its colour and material. */
export function dress(view: PixiSprite | NineSliceSprite | TilingSprite | Mesh, sprite: Sprite, color: number): void {
  view.tint = color;
  view.filters = sprite.material === 'grey' ? [greyFilter()] : [];
  view.blendMode = sprite.material === 'add' ? 'add' : 'normal';
}
