import { Node } from '@/engine/node';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { BESIDE_THE_HEAD } from '@/world/role/RoleFigure';
import { game } from '@/zvframework/game';
import { findFood } from '../findFood';

/** Width of the area to tap, in map units: as wide as a finger. */
const SIZE = 44;

/** A tap on the bowl beside the player's head, which shows that they are hungry, leads to a meal. */
populate('game', (world: GameController) => {
  const sign = world.tips.addTip(new Node('hungry'), BESIDE_THE_HEAD.y);
  sign.addChild(new Node()).setContentSize(SIZE, SIZE).x = BESIDE_THE_HEAD.x;
  world.tips.answerAt(sign, findFood);
  world.addStep('overlay', 'the bowl of who is hungry', () => {
    sign.active = game.mgrPlayerState.getStateAnimationData().bUseFull;
  });
});
