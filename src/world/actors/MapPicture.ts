import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '../light/ZVPointLight';
import type { Actor } from './Actor';

/** So many moments there are in an hour to light a lamp. */
const LAMPS = 17;

/** Where the city's own picture of a thing lies: one for its id, or one that all of its name share. */
export function mapPicturePath({ name, id }: { name: string; id: number }): string | null {
  return [`map/${name}_${id}`, `map/${name}`].find((path) => assets.exists(path, ASSET.spriteFrame)) ?? null;
}

/** A thing as the city's plan draws it, and what of it shines at night. Grounds and outlines have no picture: they are painted. */
export class MapPicture extends Node {
  private readonly pictures = new Map<Sprite, string>();

  constructor(private readonly actor: Actor) {
    super('picture');
    const path = mapPicturePath(actor);
    if (!path) return;
    this.draw(path);
    if (!assets.exists(`${path}@lit`, ASSET.spriteFrame)) return;
    const lit = this.draw(`${path}@lit`);
    lit.material = 'light';
    // In an evening hour the town lights up, one window after the other.
    const light = lit.node.addComponent(ZVPointLight);
    light.startHour = 18 + (actor.uuid % LAMPS) / LAMPS;
    light.endHour = 5 + (actor.uuid % LAMPS) / LAMPS;
  }
  private draw(path: string): Sprite {
    const sprite = this.addChild(new Node(path)).setAnchorPoint(this.actor.anchorX, this.actor.anchorY).addComponent(Sprite);
    this.pictures.set(sprite, path);
    return sprite;
  }

  /** Only what is in sight holds its picture: a walk through the whole town would fill the memory. */
  appear(): void {
    for (const [sprite, path] of this.pictures) sprite.loadSpriteFrame(path);
  }
  disappear(): void {
    for (const sprite of this.pictures.keys()) sprite.spriteFrame = null;
  }
}
