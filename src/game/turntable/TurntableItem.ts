/*
 * Ties a node on the wheel to the id of its reward.
 */
import { Component } from '@/engine/component';

export class TurntableItem extends Component {
  rewardId = 0;
}
