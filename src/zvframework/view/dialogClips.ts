import { ASSET, assets } from '@/engine/assets';
import { type Easing, ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';

/** Moves a dialog's root and says when it has ended. */
export type DialogClip = (root: Node, tag: number, done: () => void) => void;

/** Overshoots a little, as panels do that drop onto a table. */
const drop: Easing = (t) => {
  const s = 1.1;
  return 1 + (s + 1) * (t - 1) ** 3 + s * (t - 1) ** 2;
};

const open: DialogClip = (root, tag, done) => {
  root.opacity = 0;
  root.scale = 0.92;
  tween(root).withTag(tag).to(0.2, { opacity: 255, scale: 1 }, drop).call(done).start();
};
const close: DialogClip = (root, tag, done) => {
  tween(root).withTag(tag).to(0.12, { opacity: 0, scale: 0.95 }, ease.quadIn).call(done).start();
};

export const CLIP_OPEN = '2d/animation/defaultDialogOpen';
export const CLIP_CLOSE = '2d/animation/defaultDialogClose';
assets.register(CLIP_OPEN, ASSET.clip, () => open);
assets.register(CLIP_CLOSE, ASSET.clip, () => close);
