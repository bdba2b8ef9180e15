import type { Label, Outline } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { Manager } from '../Manager';

interface LabelLook {
  color: number;
  outline: Outline | null;
}

/** Returns the grey that is as light as a colour. */
function greyOf(color: number): number {
  const light = Math.round(0.2126 * (color >> 16) + 0.7152 * ((color >> 8) & 0xff) + 0.0722 * (color & 0xff));
  return light * 0x010101;
}

/** Greys pictures and texts of things that are locked or empty. */
export class mgrShader extends Manager {
  /** Original looks of the greyed labels. */
  static readonly textColorCache = new WeakMap<Node, LabelLook>();

  static setGray(what: Sprite | Label): void {
    if (what instanceof Sprite) {
      what.material = 'grey';
      return;
    }
    const { node } = what;
    const look = mgrShader.textColorCache.get(node) ?? { color: node.color, outline: what.outline };
    mgrShader.textColorCache.set(node, look);
    node.color = greyOf(look.color);
    if (look.outline) what.outline = { ...look.outline, color: greyOf(look.outline.color) };
  }

  static setNormal(what: Sprite | Label): void {
    if (what instanceof Sprite) {
      what.material = 'normal';
      return;
    }
    const look = mgrShader.textColorCache.get(what.node);
    if (!look) return;
    mgrShader.textColorCache.delete(what.node);
    what.node.color = look.color;
    what.outline = look.outline;
  }

  static setSprToColor(sprite: Sprite, color: number): void {
    sprite.node.color = color;
  }
}

declare module '../game' {
  interface Game {
    mgrShader: typeof mgrShader;
  }
}
