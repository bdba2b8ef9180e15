/*
 * Two short clips are made in code and registered under asset paths, so that they are loaded by
 * path like other assets. Both change opacity and scale together.
 */
import type { AnimationClip } from '@/engine/animationClip';
import { ASSET, assets } from '@/engine/assets';

/** The opening animation, which goes a little beyond the final size and back. */
const open: AnimationClip = {
  duration: 0.2,
  nodes: {
    '': {
      opacity: [
        [0, 0, 'quadOut'],
        [0.2, 255],
      ],
      scale: [
        [0, 0.92, 'backOut'],
        [0.2, 1],
      ],
    },
  },
};
/**
 * Shorter than the opening, and without going beyond the final size: it shrinks to 0.95.
 */
const close: AnimationClip = {
  duration: 0.12,
  nodes: {
    '': {
      opacity: [
        [0, 255, 'quadIn'],
        [0.12, 0],
      ],
      scale: [
        [0, 1, 'quadIn'],
        [0.12, 0.95],
      ],
    },
  },
};

export const CLIP_OPEN = '2d/animation/defaultDialogOpen';
export const CLIP_CLOSE = '2d/animation/defaultDialogClose';
assets.register(CLIP_OPEN, ASSET.clip, () => open);
assets.register(CLIP_CLOSE, ASSET.clip, () => close);
