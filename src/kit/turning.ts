import { Component } from '@/engine/component';
import { type Piece, piece } from './piece';

/** Degrees a second: once round in five. */
const PACE = 72;

class Turning extends Component {
  override update(dt: number): void {
    this.node.angle -= PACE * dt;
  }
}

/** Goes round for as long as it is seen, such as the rays behind a find: `turning(image('spriteLight', 170, { path: '2d/ui/kit/rays' }))`. */
export const turning = <B>(inner: Piece<B>): Piece<B> =>
  piece(() => {
    const node = inner.build();
    node.addComponent(Turning);
    return node;
  });
