/*
 * Connects the digging controls to the treasure manager. The ground object supplies the actions
 * for detecting and digging, refresh passes the detection state to the radar, and the cancel
 * button ends the dig.
 */
import { game } from '@/zvframework/game';
import { hudDigging } from '../HudDigging';
import type prefab from './vHudDigTreasure.prefab';

/** The search for buried treasures in town. */
export class vHudDigTreasure extends hudDigging<typeof prefab>() {
  protected readonly ground = {
    detect: () => game.mgrDigTreasure.tryExposeTreasure(),
    dig: () => game.mgrDigTreasure.digTreasure(),
    hoes: { bChangeDigTool: true },
  };
  protected override refresh(): void {
    this.radar.show(game.mgrDigTreasure.getDetectionState());
  }
  onTouchButtonCancelDetector(): void {
    game.mgrDigTreasure.endDig();
  }
}
