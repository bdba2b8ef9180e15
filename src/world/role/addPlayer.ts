import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** The player as he looks today. */
export function addPlayer(parent: Node, scale: number): Spine {
  const figure = new Spine(game.mgrGameRole.getRoleRes('spineBase') ?? 'spine/role');
  figure.scale = scale;
  game.mgrGame.tryUpdateRoleAppearance(figure);
  return parent.addChild(figure, -1);
}
