import type { Node } from '@/engine/node';
import { type Look, wearLook } from '@/kit/look';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { dressAsRole } from './wardrobe';

/** Adds a figure of the player as they look today. */
export function addPlayer(parent: Node, scale: number): Spine {
  const figure = new Spine(game.mgrGameRole.getRoleRes('spineBase') ?? 'spine/role');
  figure.scale = scale;
  dressAsRole(figure);
  return parent.addChild(figure, -1);
}

const BODY = ['shadow', 'cloakBack', 'shinB', 'thighB', 'shinF', 'thighF', 'toolB', 'foreArmB', 'upperArmB', 'torso'];
const OVER_IT = ['cloakFront', 'hold', 'toolF', 'foreArmF', 'upperArmF', 'over'];
/** Distance from the feet to the middle of the face. */
const FACE = 186;

/**
 * Only the player's head, for where the body is drawn differently or lies under a blanket. Its middle is at the place of `parent`. `look`: shows
 * another player's head.
 * @piece screens
 */
export function addPlayerHead(parent: Node, scale: number, look?: Look): Spine {
  const figure = addPlayer(parent, scale);
  if (look) wearLook(figure, look);
  figure.y = -FACE * scale;
  for (const slot of [...BODY, ...OVER_IT]) figure.trySetAttachment(slot, null);
  return figure;
}
