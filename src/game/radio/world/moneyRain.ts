import { MAX_Z } from '@/engine/node';
import { populate } from '@/world/control/population';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';

/** Map units above the player at which the money begins to fall. */
const SKY = 260;

/** Areas with a roof, where no money rains. */
const UNDER_ROOF = ['AreaMuseum', 'AreaCollapse'];

// Lets money rain round the player while the radio's news says so.
populate('game', (world) => {
  let rain: AnimNode | null = null;
  world.addStep('late', 'money rain', () => {
    // `isCanRainMoney` comes first in the condition, because it also begins a rain that is due.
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
