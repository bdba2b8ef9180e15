import type { Node } from '@/engine/node';
import { skin } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** The player as he looks today. */
export function addPlayer(parent: Node, scale: number): Spine {
  const figure = new Spine(game.mgrGameRole.getRoleRes('spineBase') ?? 'spine/role');
  game.mgrGame.tryUpdateRoleAppearance(figure);
  figure.scale = scale;
  return parent.addChild(figure, -1);
}
/** Who sleeps beside her: the sister is never without her brother. */
export function addCompany(parent: Node, scale: number): void {
  parent.active = game.mgrGameRole.gameRoleId === 2;
  if (!parent.active) return;
  const figure = new Spine('NPCBrother');
  figure.scale = scale;
  figure.play('ty_sleep');
  layDown(parent, parent.addChild(figure), 0xf2b878);
}
/** The head on the pillow at the left, and a blanket over the rest. */
export function layDown(parent: Node, figure: Spine, blanket: number): void {
  const { scale } = figure;
  figure.scaleX = -scale;
  const cover = skin('inset', 186 * scale, 92 * scale);
  cover.color = blanket;
  cover.setPosition(80 * scale, 26 * scale);
  parent.addChild(cover);
}
