import { MAX_Z } from '@/engine/node';
import { populate } from '@/world/control/population';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';

/** Height over the screen at which the money begins to fall. */
const SKY = 260;

/** Where the sky is a ceiling. */
const UNDER_ROOF = ['AreaMuseum', 'AreaCollapse'];

// The radio said so: money falls from the sky, wherever there is one.
populate('game', (world) => {
  let rain: AnimNode | null = null;
  world.addStep('late', 'money rain', () => {
    // Asked first, since a rain that is due begins by being asked for.
    const rains = game.mgrRadioStation.isCanRainMoney() && world.role && !UNDER_ROOF.includes(game.mgrGame.getCurInArea(world.role)?.name ?? '');
    if (!rains) {
      if (rain) game.mgrPool.put(rain);
      rain = null;
      return;
    }
    rain ??= game.mgrPool.get('animNode', 'Quor_money');
    if (rain && !rain.parent) world.node.addChild(rain, MAX_Z - 1);
    rain?.setPosition(world.role!.x, world.role!.y + SKY);
    game.mgrRadioStation.randomGenerateMoney();
  });
});
