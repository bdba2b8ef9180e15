import { motionsOf } from '@/world/role/errands';
import { ARM } from '@/world/role/RoleWork';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** The player's distance from the work at the outer side of a field, where there is less room. */
const AT_EDGE = 30;
/** Values of `getEdgeGridType`. */
const EDGE = { left: 0, right: 1 } as const;
/** Values of `useToolId` for seeds and genes. */
const SEEDS = -1;
const GENES = -2;

const fromBag = (): boolean => [SEEDS, GENES].includes(game.mgrFarm.useToolId);
function toolMotion(): string {
  const { useToolId } = game.mgrFarm;
  if (useToolId === SEEDS) return 'zhongzi_atk';
  return useToolId === GENES ? 'baoan_laji' : (motionsOf(useToolId).playAnim ?? '');
}

/** The player's part that works on beds. */
class RoleOnField extends RolePart {
  /** Plays the work on the bed where the player stands. `begin`: returns the animation; by default that of the tool in hand. */
  playFarmAnim(done: () => void, begin = toolMotion): void {
    const { role } = this;
    const grid = game.mgrFarm.getCurStayGridX();
    if (!grid) return;
    const right = role.x > grid.x;
    const reach = game.mgrFarm.getEdgeGridType() === (right ? EDGE.right : EDGE.left) ? AT_EDGE : ARM;
    role.playFarmAnim({ x: grid.x + (right ? reach : -reach), y: grid.y }, grid.x, begin, done);
  }
}

addRolePart('field', RoleOnField);
roleWays.add({
  name: 'farmTool',
  isOn: () => game.mgrFarm.useToolId !== 0,
  move: () => (fromBag() ? 'zhongzi_walk' : motionsOf(game.mgrFarm.useToolId).walkAnim),
  idle: () => (fromBag() ? 'zhongzi_idle' : motionsOf(game.mgrFarm.useToolId).idleAnim),
});

declare module '@/world/role/roleParts' {
  interface RoleParts {
    field: RoleOnField;
  }
}
