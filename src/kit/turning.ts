import { CustomTween } from '@/zvframework/CustomTween';
import { type Piece, piece } from './piece';

/** Seconds for one turn. */
const ROUND = 5;

/**
 * A picture that turns as long as it is shown, such as the rays behind a find: `turning(image('spriteLight', 170, { path: '2d/ui/kit/rays' }))`.
 * @piece screens
 */
export const turning = <B>(inner: Piece<B>): Piece<B> =>
  piece(() => {
    const node = inner.build();
    CustomTween.rotateForever(node, ROUND);
    return node;
  });
