import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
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
/** Beyond the edge of the screen. */
const FAR = 1000;

populate('game', (world) => {
  let leave: (() => void) | undefined;
  const arrive = (): (() => void) => {
    const { x, y } = game.mgrGame.getPathPointData(TOWER)!;
    const stand = (node: Node, dx: number, dy: number) => world.node.addChild(node.setPosition(x + dx, y + dy), depthOf(y + dy));
    const { node, roll } = minibus();
    stand(node, VAN.x, VAN.y);
    roll(false);
    const driver = new Spine('VanDriver');
    driver.scale = 0.34;
    driver.play('idle');
    stand(driver, VAN.x + DRIVER.x, VAN.y + DRIVER.y);
    return () => {
      driver.destroy();
      roll(true);
      tween(node)
        .by(4, { x: FAR }, ease.quadIn)
        .call(() => node.destroy())
        .start();
    };
  };
  world.registerCallback(() => {
    const bWaits = WAITED_FOR.some((id) => game.mgrPlot.isTaskExecuting(id));
    if (bWaits === (leave !== undefined)) return;
    leave?.();
    leave = bWaits ? arrive() : undefined;
  }, 1);
});
