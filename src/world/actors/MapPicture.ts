import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '../light/ZVPointLight';
import type { Actor } from './Actor';

/** Moments of an hour at which lamps are lit. */
const LAMPS = 17;

/** What looks like something else on the map, by its name there: a feature says for each id of it, beside its class, like what. */
export const looksLike: Record<string, (id: number) => string> = {};

/** Where the city's own picture of a thing lies: one for its id, or one that all of its name share. */
export function mapPicturePath({ name, id }: { name: string; id: number }): string | null {
  return [`map/${name}_${id}`, `map/${looksLike[name]?.(id) ?? name}`].find((path) => assets.exists(path, ASSET.spriteFrame)) ?? null;
}

/** A thing as the city's plan draws it, and what of it shines at night. Grounds and outlines have no picture: they are painted. */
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
    // In an evening hour the town lights up, one window after the other. By day nobody fetches its lights.
    const light = lit.node.addComponent(ZVPointLight);
    const bAlways = litPath.endsWith('@shine');
    light.startHour = bAlways ? 0 : 17.25 + (actor.uuid % LAMPS) / LAMPS;
    light.endHour = bAlways ? 24 : 5 + (actor.uuid % LAMPS) / LAMPS;
    light.onLit = () => lit.loadSpriteFrame(litPath);
  }
  private addSprite(): Sprite {
    return this.addChild(new Node()).setAnchorPoint(this.actor.anchorX, this.actor.anchorY).addComponent(Sprite);
  }

  /** Only what is in sight holds its pictures: a walk through the whole town would fill the memory. */
  appear(): void {
    if (this.path) this.byDay?.loadSpriteFrame(this.path);
  }
  disappear(): void {
    for (const sprite of [this.byDay, this.lit]) if (sprite) sprite.spriteFrame = null;
  }
}
