/*
 * Draws the rectangle with a one-colour image on a child node, which is tinted and stretched, and
 * passes size and anchor on to that child so that both nodes cover the same area.
 */
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** A flat rectangle of one colour, behind dialogs and over scene changes. */
export class LayerColor extends Node {
  readonly nodeSprite = new Node('nodeSprite');

  constructor(color: number, alpha = 255) {
    super('LayerColor');
    const sprite = this.nodeSprite.addComponent(Sprite);
    sprite.type = 'sliced';
    sprite.sizeMode = 'custom';
    sprite.loadSpriteFrame('2d/ui/_common/singleColor');
    this.nodeSprite.color = color;
    this.nodeSprite.opacity = alpha;
    this.addChild(this.nodeSprite);
  }

  override setContentSize(width: number, height: number): this {
    super.setContentSize(width, height);
    // `nodeSprite` is assigned only after `super('LayerColor')` has returned, so `?.` covers a
    // call made while the base constructor still runs.
    this.nodeSprite?.setContentSize(width, height);
    return this;
  }
  override setAnchorPoint(x: number, y: number): this {
    super.setAnchorPoint(x, y);
    this.nodeSprite?.setAnchorPoint(x, y);
    return this;
  }
}
