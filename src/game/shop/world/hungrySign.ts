import { Node } from '@/engine/node';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { BESIDE_THE_HEAD } from '@/world/role/RoleFigure';
import { game } from '@/zvframework/game';
import { findFood } from '../findFood';

/** As wide as a finger. */
const SIZE = 44;

/** A tap on the bowl beside his head, which shows that he is hungry, leads to something to eat. */
populate('game', (world: GameController) => {
  const sign = world.tips.addTip(new Node('hungry'), BESIDE_THE_HEAD.y);
  sign.addChild(new Node()).setContentSize(SIZE, SIZE).x = BESIDE_THE_HEAD.x;
  world.tips.answerAt(sign, findFood);
  world.addStep('overlay', 'the bowl of who is hungry', () => {
    sign.active = game.mgrPlayerState.getStateAnimationData().bUseFull;
  });
});
