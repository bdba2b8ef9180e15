/*
 * Plays the player's grabbing and hiding on the beach and supplies the walking and idle animations
 * during an outing. Grabbing and hiding share `bInGoSeaAnim`, so neither starts during the other,
 * nor in an abnormal state; a refused call never runs `done`.
 */
import { cfg } from '@/cfg';
import { theWorld } from '@/world/actors/theWorld';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** Seconds of a grab on the mud. */
const CATCH = 0.6667;
const idle = { poison: 'ganhai_zhongdu', caught: 'ganhai_beijia', electriced: 'ganhai_idle' } as const;

/** The player on the mud: grabs creatures, and hides from big waves. */
class RoleOnBeach extends RolePart {
  /**
   * A grab frees it after `CATCH` seconds, hiding only through `endGoSeaHide`.
   */
  bInGoSeaAnim = false;

  override begin(): void {
    this.endGoSeaHide();
  }
  override get bBusy(): boolean {
    return this.bInGoSeaAnim;
  }

  playCatchCreatureAnim(done: () => void): void {
    const { mgrGoSea } = game;
    if (mgrGoSea.getCurAbnormalState() || this.bInGoSeaAnim) return;
    this.bInGoSeaAnim = true;
    const creature = mgrGoSea.getCreatureInfo(mgrGoSea.getCurCatchCreatureUID());
    // Falls back to the digging motion if there is no creature or its row names no animation.
    this.role.playAnim((creature && cfg.get_go_sea_creature_db(creature.creatureId)?.getAnim) || 'ganhai_wa', 0, false);
    theWorld.current?.after(CATCH, () => {
      this.bInGoSeaAnim = false;
      done();
    });
  }
  /** Stays under the tub until `endGoSeaHide`. */
  playGoSeaHideAnim(done: () => void): void {
    const { mgrGoSea } = game;
    if (mgrGoSea.getCurAbnormalState() || this.bInGoSeaAnim) return;
    mgrGoSea.bRoleInHide = true;
    this.bInGoSeaAnim = true;
    this.role.playAnim('ganhai_buff01', 0, false, () => {
      // The hiding may have ended during the first motion; then the second must not start, but
      // `done` still runs.
      if (mgrGoSea.bRoleInHide) this.role.playAnim('ganhai_buff02', 0, true);
      done();
    });
  }
  /** Called when the wave is over, or the outing. */
  endGoSeaHide(): void {
    game.mgrGoSea.bRoleInHide = false;
    this.bInGoSeaAnim = false;
  }
}

addRolePart('beach', RoleOnBeach);
roleWays.add({
  name: 'beach',
  isOn: () => game.mgrGoSea.isStartedGoSea(),
  move: 'ganhai_walk',
  // Without an abnormal state, the `electriced` entry serves as the ordinary idle animation.
  idle: () => idle[game.mgrGoSea.getCurAbnormalState() ?? 'electriced'],
});

declare module '@/world/role/roleParts' {
  interface RoleParts {
    beach: RoleOnBeach;
  }
}
