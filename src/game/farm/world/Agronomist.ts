import { platform } from '@/engine/platform/platform';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { farm } from '../record';
import { sayAbout } from '../sayings';

/** `LINE_INTERVAL`: seconds between two lines. `HEARING_RANGE`: map units from which they can be read. */
const LINE_INTERVAL = 9;
const HEARING_RANGE = 460;

/** 谷技术员 beside the first field. He says how the player's plants are doing. */
class Agronomist extends NPCBase {
  private lastTime = 0;

  override updateLazy(): void {
    super.updateLazy();
    const role = GameController.ins?.role;
    if (!role || !this.active || this.opacity === 0 || game.mgrPerform.isPerforming()) return;
    if (Math.abs(role.x - this.x) > HEARING_RANGE || Math.abs(role.y - this.y) > HEARING_RANGE) return;
    this.forward(role.x - this.x);
    const now = platform.ticks() / 1000;
    if (now - this.lastTime < LINE_INTERVAL) return;
    this.lastTime = now;
    const planted = farm.grids.filter(({ grid }) => grid.bUnlock && grid.seedId);
    // Plants in need come first.
    const suffering = planted.filter(({ grid }) => game.mgrFarm.isInNeed(grid));
    const bed = randomOne(suffering.length > 0 ? suffering : planted);
    const line = bed && sayAbout(bed.grid);
    if (line) this.playBubble(line.says);
  }
}
NPCBase.registerNpcLogicEntity('Agronomist', Agronomist);
