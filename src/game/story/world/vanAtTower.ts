import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { depthOf } from '@/world/actors/Actor';
import { minibus } from '@/world/control/arriveByVan';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/**
 * Steps for which somebody waits under the clock: first the driver who once bought the sister's hair clip, then two children who count their fare
 * beside him.
 */
const [HAIRPIN, FARE] = [206_207_080, 206_207_090];
const TOWER = 'BuildingZhongLou';
/** `VAN`: position of the van, from the door of the tower. `DRIVER`, `CHILDREN`: positions from the van. */
const VAN = { x: 215, y: -60 };
const DRIVER = { who: 'VanDriver', x: -128, y: -12 };
const CHILDREN = [
  { who: 'resident_boy', x: -190, y: -40 },
  { who: 'resident_girl', x: -218, y: -26 },
];
/** Returns who waits for the player now; nobody without such a step. */
const waiting = () => {
  const bFare = game.mgrPlot.isTaskExecuting(FARE);
  return bFare ? [DRIVER, ...CHILDREN] : game.mgrPlot.isTaskExecuting(HAIRPIN) ? [DRIVER] : [];
};
/** Map units after which the van is beyond the edge of the screen. */
const FAR = 1000;

populate('game', (world) => {
  let there: ReturnType<typeof waiting> = [];
  let leave = (): void => {};
  const arrive = (): (() => void) => {
    const { x, y } = game.mgrGame.getPathPointData(TOWER)!;
    const stand = (node: Node, dx: number, dy: number) => world.node.addChild(node.setPosition(x + dx, y + dy), depthOf(y + dy));
    const { node, roll } = minibus();
    stand(node, VAN.x, VAN.y);
    roll(false);
    const people = there.map(({ who, x: dx, y: dy }) => {
      const one = new Spine(who);
      one.scale = 0.34;
      one.play('idle');
      return stand(one, VAN.x + dx, VAN.y + dy);
    });
    return () => {
      for (const one of people) one.destroy();
      roll(true);
      tween(node)
        .by(4, { x: FAR }, ease.quadIn)
        .call(() => node.destroy())
        .start();
    };
  };
  world.registerCallback(() => {
    const now = waiting();
    if (now.length === there.length) return;
    leave();
    there = now;
    leave = now.length > 0 ? arrive() : () => {};
  }, 1);
});
