import { Component } from '@/engine/component';

/** A part of the wheel, and what it brings. */
export class TurntableItem extends Component {
  rewardId = 0;
}
