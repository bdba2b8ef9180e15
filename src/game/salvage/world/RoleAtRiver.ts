/*
 * Adds the magnet to the player's figure: the throw, the filling while it is in the water, and a
 * slow, fixed way of walking. The part and the way of walking share their state through
 * mgrSalvage, where bInSalvageAnim marks a running throw.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** The player's figure with a magnet on a rope. */
class RoleAtRiver extends RolePart {
  /** How full the magnet is, 0 to 1. */
  weightProgress = 0;

  /**
   * The flag lives on the manager, not on this part, so a value left by an earlier figure is
   * cleared here.
   */
  override begin(): void {
    game.mgrSalvage.bInSalvageAnim = false;
  }
  override get bBusy(): boolean {
    return game.mgrSalvage.bInSalvageAnim;
  }
  /** During a pull the player keeps looking at the water. */
  override get bKeepsSide(): boolean {
    return game.mgrSalvage.isInSalvage();
  }

  /**
   * The flag is set before the animation and cleared in its callback. Until then the role is busy
   * and the magnet doesn't fill.
   */
  playPaoAnim(): void {
    const { role } = this;
    game.mgrSalvage.bInSalvageAnim = true;
    role.call({ figure: 'magnet', animation: 'citie_pao', zIndex: 1 });
    role.playAnim('citie_pao', 0, false, () => {
      game.mgrSalvage.bInSalvageAnim = false;
      role.playIdleAnim();
    });
    const word = randomOne(Object.values(cfg.get_salvage_words_db_map()));
    if (word) role.playBubble(word.content);
  }
  /** Fills the magnet: quickly while the player drags it up or down, else slowly. */
  override update(dt: number): void {
    const { mgrSalvage, mgrTip } = game;
    if (!mgrSalvage.isInSalvage() || mgrSalvage.bInSalvageAnim) return;
    // Only the vertical part of the direction counts, and an open dialog makes the filling slow
    // again.
    const drags = !DialogBase.isDialogExist() && this.role.database.getData<Point>('moveDir')?.y;
    const { addSpeed, addSlowSpeed } = mgrSalvage.salvageBaseConfig;
    // With a speed of 0.2, a frame of 0.05 seconds adds 0.01. The sum stops at 1, which triggers
    // the automatic end below.
    this.weightProgress = clamp(this.weightProgress + dt * (drags ? addSpeed : addSlowSpeed), 0, 1);
    if (this.weightProgress < 1) return;
    mgrTip.showMsgTip('重量已满自动收起!');
    mgrSalvage.closeSalvage();
  }
}

addRolePart('river', RoleAtRiver);
roleWays.add({
  name: 'salvage',
  // Covers the throw too, so that the player keeps this walk until the animation has ended.
  isOn: () => game.mgrSalvage.isInSalvage() || game.mgrSalvage.bInSalvageAnim,
  move: 'citie_walk',
  idle: 'citie_idle',
  speed: 50,
  fixed: true,
  companions: (which) => [{ figure: 'magnet', animation: which === 'move' ? 'citie_walk' : 'citie_idle', zIndex: 1 }],
});

declare module '@/world/role/roleParts' {
  interface RoleParts {
    river: RoleAtRiver;
  }
}
