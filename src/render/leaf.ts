import { Sprite as PixiSprite, Texture } from 'pixi.js';
import { Daylight } from '@/engine/daylight';
import { Foil } from '@/engine/foil';
import { Mask } from '@/engine/mask';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { Visual } from '@/engine/visual';
import { daylightOn, multiplyColors } from './colors';
import { dress } from './dress';
import { textureOf } from './textures';

/** Stands in Pixi for a node that is nothing but a picture. Most nodes are, so this halves what Pixi has to walk through. */
export class Leaf extends PixiSprite {
  private fitX = 1;
  private fitY = 1;

  static suits(node: Node): boolean {
    const visual = node.getComponent(Visual);
    const plain = visual instanceof Sprite && !(visual instanceof Foil) && visual.enabled && visual.type === 'simple';
    return plain && node.children.length === 0 && node.skewX === 0 && !node.clip && !node.getComponent(Mask) && !node.getComponent(Daylight);
  }

  paint(node: Node): void {
    const sprite = node.getComponent(Sprite)!;
    const frame = sprite.spriteFrame;
    this.alpha = node.opacity / 255;
    this.renderable = frame !== null;
    this.texture = frame ? textureOf(frame) : Texture.EMPTY;
    if (!frame) return;
    this.anchor.set(node.anchorX, 1 - node.anchorY);
    this.fitX = node.width / frame.width;
    this.fitY = node.height / frame.height;
    dress(this, sprite, multiplyColors(node.color, daylightOn(this, sprite)));
    this.move(node);
  }

  move(node: Node): void {
    this.position.set(node.x, -node.y);
    this.scale.set(node.scaleX * this.fitX, node.scaleY * this.fitY);
    this.rotation = (-node.angle * Math.PI) / 180;
  }
}
