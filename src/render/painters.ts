/*
 * Draws the engine's visuals with Pixi objects. `painterFor` picks a painter class by the kind of
 * visual, and an instance of it owns one Pixi object, which `show` brings up to date from the
 * visual and its node. `show` casts the visual without a check, so a painter may only get visuals
 * for which `painterFor` names its class. Node anchors count from the bottom and Pixi's from the
 * top, hence the `1 - anchorY` in the painters that use them.
 */
import { type Container, NineSliceSprite, Container as PixiContainer, Sprite as PixiSprite, Texture, TilingSprite } from 'pixi.js';
import { Foil } from '@/engine/foil';
import type { Matrix } from '@/engine/geometry';
import { Graphics as DrawnByPen } from '@/engine/graphics';
import { Label } from '@/engine/label';
import { Lights } from '@/engine/lights';
import type { Node } from '@/engine/node';
import { PartVisual } from '@/engine/partVisual';
import { RichText } from '@/engine/richText';
import { Sprite } from '@/engine/sprite';
import { tallnessOf } from '@/engine/text/legible';
import type { Visual } from '@/engine/visual';
import { multiplyColors } from './colors';
import { dress } from './dress';
import { FilledPainter } from './filledPainter';
import { FoilPainter } from './foilPainter';
import { GraphicsPainter } from './graphicsPainter';
import { LightsPainter } from './lightsPainter';
import { RichTextPainter } from './richTextPainter';
import { textureOf } from './textures';
import { Writing } from './writing';

/** Draws one kind of visual into a Pixi object of its own. */
export interface Painter {
  readonly view: Container;
  /** `color`: the node's colour, with the daylight on it. */
  show(visual: Visual, node: Node, color: number): void;
}
type PainterClass = new () => Painter;

class SimplePainter implements Painter {
  readonly view = new PixiSprite();
  show(visual: Visual, node: Node, color: number): void {
    const sprite = visual as Sprite;
    const frame = sprite.spriteFrame;
    // Without a frame the empty texture draws nothing, so the old anchor, scale and dress may
    // stay.
    this.view.texture = frame ? textureOf(frame) : Texture.EMPTY;
    if (!frame) return;
    this.view.anchor.set(node.anchorX, 1 - node.anchorY);
    // The scale is taken against the whole picture: a frame 100 wide on a node 150 wide gets 1.5.
    this.view.scale.set(node.width / frame.width, node.height / frame.height);
    dress(this.view, sprite, color);
  }
}

class SlicedPainter implements Painter {
  readonly view = new NineSliceSprite({ texture: Texture.EMPTY });
  show(visual: Visual, node: Node, color: number): void {
    const sprite = visual as Sprite;
    const frame = sprite.spriteFrame;
    this.view.visible = frame !== null;
    if (!frame) return;
    // The bleed is what the picture has around the node's own box, such as a shadow. Left, top,
    // right, bottom, as in `slice`.
    const [left, top, right, bottom] = frame.data.bleed ?? [0, 0, 0, 0];
    const slice = frame.data.slice ?? [0, 0, 0, 0];
    this.view.texture = textureOf(frame);
    // The borders that aren't stretched must take in the bleed: a slice of 20 with a bleed of 6
    // keeps 26.
    this.view.leftWidth = slice[0] + left;
    this.view.topHeight = slice[1] + top;
    this.view.rightWidth = slice[2] + right;
    this.view.bottomHeight = slice[3] + bottom;
    this.view.width = node.width + left + right;
    this.view.height = node.height + top + bottom;
    // The anchor is worked out by hand so that the bleed falls outside the node. With a bleed of 6
    // on both sides, a node 200 wide with its anchor at 0.5 gets a view 212 wide that starts at
    // -106.
    this.view.position.set(-node.width * node.anchorX - left, -node.height * (1 - node.anchorY) - top);
    dress(this.view, sprite, color);
  }
}

class TiledPainter implements Painter {
  readonly view = new TilingSprite({ texture: Texture.EMPTY });
  show(visual: Visual, node: Node, color: number): void {
    const sprite = visual as Sprite;
    const frame = sprite.spriteFrame;
    this.view.visible = frame !== null;
    if (!frame) return;
    this.view.texture = textureOf(frame);
    this.view.setSize(node.width, node.height);
    this.view.anchor.set(node.anchorX, 1 - node.anchorY);
    dress(this.view, sprite, color);
  }
}

class LabelPainter implements Painter {
  readonly view = new Writing({ text: '' });
  show(visual: Visual, node: Node, color: number): void {
    const { lines, font, drawnLine, outline, align, valign } = visual as Label;
    const { width, height, anchorX, anchorY } = node;
    const tallness = tallnessOf(font.size);
    // The text is written larger by `tallness` and then narrowed by the same factor, so letters
    // grow in height but keep their width. At a tallness of 1.25, size 20 is written as 25 and
    // scaled across by 0.8.
    this.view.write(lines.join('\n'), { ...font, size: font.size * tallness, color, outline, lineHeight: drawnLine, align });
    this.view.scale.x = 1 / tallness;
    const across = { left: 0, center: 0.5, right: 1 }[align];
    const down = { top: 0, center: 0.5, bottom: 1 }[valign];
    this.view.anchor.set(across, down);
    // Pixi counts the outline as part of the letters.
    const rim = outline?.width ?? 0;
    // Pushes the text outwards by half the outline, so that the letters and not their rim meet the
    // node's edge. For a node 200 wide with its anchor at 0.5, left-aligned text with an outline
    // of 4 goes to -102; centred text isn't moved.
    this.view.position.set((across - anchorX) * width + (across - 0.5) * rim, (down - (1 - anchorY)) * height + (down - 0.5) * rim);
  }
}

/** A sprite that is placed by a matrix. Pixi would take the matrix apart into turns and scales, and put it together again. */
class Part extends PixiSprite {
  /**
   * Left empty on purpose: Pixi would otherwise overwrite the matrix from `place` with one made of
   * position, scale and rotation.
   */
  override updateLocalTransform(): void {}
  place({ a, b, c, d, e, f }: Matrix): void {
    // y points up there and down here.
    this.localTransform.set(a, -b, -c, d, e, -f);
    // Pixi doesn't notice a direct write to `localTransform`, so it has to be told, or the part
    // would stay where it was drawn before.
    this._onUpdate();
  }
}

/** Draws figures and particles with a sprite for each part. Sprites that aren't needed now are hidden, and used again later. */
class PartsPainter implements Painter {
  readonly view = new PixiContainer();
  show(visual: Visual, _node: Node, color: number): void {
    const { parts, blend } = visual as PartVisual;
    this.view.blendMode = blend;
    while (this.view.children.length < parts.length) this.view.addChild(new Part({ anchor: 0.5 }));
    // Goes through all sprites and not just the parts, so that those left over from a longer list
    // get hidden: with 5 sprites and 3 parts, the last two find `undefined`.
    for (const [i, child] of this.view.children.entries()) {
      const part = parts[i];
      child.visible = part !== undefined && part.alpha > 0;
      if (!part || !child.visible) continue;
      const sprite = child as Part;
      sprite.texture = textureOf(part.frame);
      sprite.tint = multiplyColors(part.tint, color);
      sprite.alpha = part.alpha;
      sprite.place(part.matrix);
    }
  }
}

/**
 * Returns the class and not an instance. The first match wins, so a class has to be tested before
 * one that it extends. For a sprite the answer depends on its `type`, and a type not named here is
 * drawn as a simple one. Null means that nothing here can draw the visual.
 */
export function painterFor(visual: Visual): PainterClass | null {
  if (visual instanceof Foil) return FoilPainter;
  if (visual instanceof Sprite)
    return visual.type === 'sliced'
      ? SlicedPainter
      : visual.type === 'filled'
        ? FilledPainter
        : visual.type === 'tiled'
          ? TiledPainter
          : SimplePainter;
  if (visual instanceof Label) return LabelPainter;
  if (visual instanceof RichText) return RichTextPainter;
  if (visual instanceof DrawnByPen) return GraphicsPainter;
  if (visual instanceof PartVisual) return PartsPainter;
  if (visual instanceof Lights) return LightsPainter;
  return null;
}
