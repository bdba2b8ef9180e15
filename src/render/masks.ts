import { type Container, Sprite } from 'pixi.js';
import type { Mask } from '@/engine/mask';
import { PictureMask } from './pictureMask';

/** Cuts a node out by a mask. `stencil`: the node of its shape, with all that lies in it. `picture`: what that node draws itself. */
export function cutOut(masked: Container, mask: Mask | null, stencil: Container | null, picture: Container | null): void {
  const byPicture = mask && picture instanceof Sprite ? picture : null;
  const filter = masked.filters?.find((one) => one instanceof PictureMask);
  if (filter && filter.picture !== byPicture) {
    if (!filter.picture.destroyed) filter.picture.renderable = true;
    masked.filters = [];
    filter.destroy();
  }
  const shape = mask && !byPicture ? stencil : null;
  const before = masked.mask as Container | undefined;
  if (before && before !== shape) {
    masked.mask = null;
    if (!before.destroyed) before.includeInBuild = true;
  }

  if (byPicture) {
    const own = filter?.picture === byPicture ? filter : new PictureMask(byPicture);
    own.inverse = mask!.inverted;
    own.threshold = mask!.threshold;
    byPicture.renderable = false;
    if (own !== filter) {
      masked.filters = [own];
      // Otherwise the filter would hold on to a picture whose sheet may go.
      masked.once('destroyed', () => own.destroy());
    }
  } else if (shape) masked.setMask({ mask: shape, inverse: mask!.inverted });
}
