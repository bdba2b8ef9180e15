import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '../light/ZVPointLight';
import type { Actor } from './Actor';

/** So many moments there are in an hour to light a lamp. */
const LAMPS = 17;

const picture = (path: string): Sprite => {
  const sprite = new Node(path).addComponent(Sprite);
  sprite.loadSpriteFrame(path);
  return sprite;
};

/** Where the city's own picture of a thing lies: one for its id, or one that all of its name share. */
export function mapPicturePath({ name, id }: { name: string; id: number }): string | null {
  return [`map/${name}_${id}`, `map/${name}`].find((path) => assets.exists(path, ASSET.spriteFrame)) ?? null;
}

/** A thing as the city's plan draws it, and what of it shines at night. Grounds and outlines have no picture: they are painted. */
export class MapPicture extends Node {
  constructor(actor: Actor) {
    super('picture');
    const path = mapPicturePath(actor);
    if (!path) return;
    const { anchorX, anchorY } = actor;
    this.addChild(picture(path).node.setPosition(0, 0)).setAnchorPoint(anchorX, anchorY);
    if (!assets.exists(`${path}@lit`, ASSET.spriteFrame)) return;
    const lit = picture(`${path}@lit`);
    lit.material = 'light';
    // In an evening hour the town lights up, one window after the other.
    const light = lit.node.addComponent(ZVPointLight);
    light.startHour = 18 + (actor.uuid % LAMPS) / LAMPS;
    light.endHour = 5 + (actor.uuid % LAMPS) / LAMPS;
    this.addChild(lit.node).setAnchorPoint(anchorX, anchorY);
  }
}
