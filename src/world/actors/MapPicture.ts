import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '../light/ZVPointLight';
import type { Actor } from './Actor';

/** Number of moments within an hour at which lamps are lit. */
const LAMPS = 17;

/**
 * Things that are drawn like another thing. For each name: a function that returns the name of the other thing for an id. Features add their own
 * things, beside the class of the thing.
 */
export const looksLike: Record<string, (id: number) => string> = {};

/** Returns the path of a thing's picture on the map: one for its id, or one for all with its name. */
export function mapPicturePath({ name, id }: { name: string; id: number }): string | null {
  return [`map/${name}_${id}`, `map/${looksLike[name]?.(id) ?? name}`].find((path) => assets.exists(path, ASSET.spriteFrame)) ?? null;
}

/** A thing as the map shows it, with what shines at night. Grounds and outlines have no picture: they are painted. */
export class MapPicture extends Node {
  private readonly path: string | null;
  private readonly byDay: Sprite | null = null;
  private readonly lit: Sprite | null = null;

  constructor(private readonly actor: Actor) {
    super('picture');
    this.path = mapPicturePath(actor);
    if (!this.path) return;
    this.byDay = this.addSprite();
    const litPath = [`${this.path}@lit`, `${this.path}@shine`].find((path) => assets.exists(path, ASSET.spriteFrame));
    if (!litPath) return;
    const lit = this.addSprite();
    lit.material = 'light';
    this.lit = lit;
    // The windows of the town light up one after the other, within an hour of the evening. Their pictures are loaded only then.
    const light = lit.node.addComponent(ZVPointLight);
    const bAlways = litPath.endsWith('@shine');
    light.startHour = bAlways ? 0 : 17.25 + (actor.uuid % LAMPS) / LAMPS;
    light.endHour = bAlways ? 24 : 5 + (actor.uuid % LAMPS) / LAMPS;
    light.onLit = () => lit.loadSpriteFrame(litPath);
  }
  private addSprite(): Sprite {
    return this.addChild(new Node()).setAnchorPoint(this.actor.anchorX, this.actor.anchorY).addComponent(Sprite);
  }

  /** Loads the picture. It is kept only while it is in sight, because a walk through the whole town would fill the memory. */
  appear(): void {
    if (this.path) this.byDay?.loadSpriteFrame(this.path);
  }
  disappear(): void {
    for (const sprite of [this.byDay, this.lit]) if (sprite) sprite.spriteFrame = null;
  }
}
