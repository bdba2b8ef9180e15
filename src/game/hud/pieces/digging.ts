import { roundButton } from '@/kit/words';

/** Place of a detector: left of the hoe. */
export const detectorPlace = { x: 238, y: -236, anchor: 'LRB' } as const;

/** The digging buttons at the lower right. */
export const hoes = [
  roundButton('buttonDig', 'shovel', '挖', { kind: 'main', x: 332, y: -232, anchor: 'LRB' }),
  roundButton('buttonChangeHoe', 'pick', '换锄', { size: 60, x: 274, y: -154, anchor: 'LRB' }),
] as const;
