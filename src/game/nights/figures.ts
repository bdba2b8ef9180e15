import type { Node } from '@/engine/node';
import { picture, skin } from '@/kit/build';
import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

export interface Sleeper {
  name: string;
  scale: number;
  blanket: number;
}
const grown = (name: string, blanket: number): Sleeper => ({ name, scale: 0.7, blanket });
/** Scale of a walking figure, the same as the player's. */
const WALKING = 0.72;

/**
 * The people who sleep in the same place as the player. In the sister's life that is 小满, her little brother, unless he is missing; in the son's life
 * it is the family.
 */
export function companyAt(liveType: number): Sleeper[] {
  if (isSistersLife()) return game.mgrBrother.isWithHer() ? [{ name: game.mgrBrother.look, scale: 0.52, blanket: 0xf2b878 }] : [];
  if (!game.mgrHouseBuy.isFamilyIn(liveType)) return [];
  const parents = [grown('NPCFather', 0x9fb4d8), grown('NPCMother', 0xe0a0ac)];
  return game.mgrHouseBuy.isSisterComed() ? [...parents, { ...grown('NPCSister', 0xf2d078), scale: 0.6 }] : parents;
}
/** Strangers in the dormitory. */
export const neighbours: Sleeper[] = [grown('NPCBrickWorker1', 0xc9a7e0), grown('MoverChief', 0x8fc7a2)];

/** Adds 小满, who walks behind his sister. */
export function addFollower(role: Node): Spine | undefined {
  if (!game.mgrBrother.isWithHer()) return undefined;
  const figure = new Spine(game.mgrBrother.look);
  figure.scale = WALKING;
  figure.scaleX = -WALKING;
  figure.play('ty_walk');
  role.addChild(figure, -1).setPosition(-104, 4);
  return figure;
}
/** Adds a sleeping figure. `bCot`: on a folding bed. */
export function addSleeper(parent: Node, { name, scale, blanket }: Sleeper, bCot = false): void {
  if (bCot) parent.addChild(picture('game/home/cot', { width: 320 * scale, height: 84 * scale })).setPosition(34 * scale, -34 * scale);
  const figure = new Spine(name);
  figure.scale = scale;
  figure.play('ty_sleep');
  layDown(parent, parent.addChild(figure), blanket);
}
/** Lays a figure down, with its head at the left, under a blanket. */
export function layDown(parent: Node, figure: Spine, blanket: number): void {
  const { scale } = figure;
  figure.scaleX = -scale;
  const cover = skin('inset', 186 * scale, 92 * scale);
  cover.color = blanket;
  cover.setPosition(80 * scale, 26 * scale);
  parent.addChild(cover);
}
