import { CustomTween } from '@/zvframework/CustomTween';
import { type Piece, piece } from './piece';

/** Seconds for once round. */
const ROUND = 5;

/**
 * A picture that goes round for as long as it is seen, such as the rays behind a find: `turning(image('spriteLight', 170, { path: '2d/ui/kit/rays'
 * }))`.
 * @piece screens
 */
export const turning = <B>(inner: Piece<B>): Piece<B> =>
  piece(() => {
    const node = inner.build();
    CustomTween.rotateForever(node, ROUND);
    return node;
  });
