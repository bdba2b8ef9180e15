import { Component } from '@/engine/component';
import { CustomTween } from '../CustomTween';

/** Turns its node without a stop, once around in five seconds. */
export class ComRotate extends Component {
  override onLoad(): void {
    CustomTween.rotateForever(this.node, 5, -360);
  }
}
