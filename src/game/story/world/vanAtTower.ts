import type { Node } from '@/engine/node';
import { depthOf } from '@/world/actors/Actor';
import { minibus } from '@/world/control/arriveByVan';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** Steps for which the driver who once bought her hairpin waits under the clock. */
const WAITED_FOR = [206_207_080, 206_207_090];
const TOWER = 'BuildingZhongLou';
/** Where the van stands, seen from the door of the tower, and where he does, seen from the van. */
const VAN = { x: 215, y: -60 };
const DRIVER = { x: -128, y: -12 };

populate('game', (world) => {
  let nodes: Node[] = [];
  const stand = (node: Node, x: number, y: number): Node => {
    world.node.addChild(node.setPosition(x, y), depthOf(y));
    return node;
  };
  const arrive = (): void => {
    const { x, y } = game.mgrGame.getPathPointData(TOWER)!;
    const van = minibus();
    van.roll(false);
    const driver = new Spine('VanDriver');
    driver.scale = 0.34;
    driver.play('idle');
    nodes = [stand(van.node, x + VAN.x, y + VAN.y), stand(driver, x + VAN.x + DRIVER.x, y + VAN.y + DRIVER.y)];
  };
  world.registerCallback(() => {
    const bWaits = WAITED_FOR.some((id) => game.mgrPlot.isTaskExecuting(id));
    if (bWaits === nodes.length > 0) return;
    if (bWaits) arrive();
    else for (const node of nodes.splice(0)) node.destroy();
  }, 1);
});
