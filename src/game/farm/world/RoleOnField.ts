import { motionsOf } from '@/world/role/errands';
import { ARM } from '@/world/role/RoleWork';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** The role stands nearer to what it works on at the edge of a field. */
const AT_EDGE = 30;
/** Ends of a field, as the farm counts them. */
const EDGE = { left: 0, right: 1 } as const;
/** In the hand, out of the bag. */
const SEEDS = -1;
const GENES = -2;

const fromBag = (): boolean => [SEEDS, GENES].includes(game.mgrFarm.useToolId);
function toolMotion(): string {
  const { useToolId } = game.mgrFarm;
  if (useToolId === SEEDS) return 'zhongzi_atk';
  return useToolId === GENES ? 'baoan_laji' : (motionsOf(useToolId).playAnim ?? '');
}

/** The role on a field. */
class RoleOnField extends RolePart {
  /** Works on the bed where he stands. `begin` names the motion; without it he does what the thing in his hand is for. */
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
