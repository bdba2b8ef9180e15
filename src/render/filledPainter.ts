import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Visual } from '@/engine/visual';
import { dress } from './dress';
import { textureOf } from './textures';

interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Points of a slice on the rim of its box: two ends, and up to four corners between them. */
const RIM = 6;
const fan = Array.from({ length: RIM - 1 }, (_, i) => [0, i + 1, i + 2]).flat();
const TURN = 2 * Math.PI;

function bar({ left, top, right, bottom }: Box): Point[] {
  return [
    { x: left, y: top },
    { x: right, y: top },
    { x: right, y: bottom },
    { x: left, y: bottom },
  ];
}

/** The outline of a slice: from the middle to the rim of the box, clockwise along the rim, and back. */
function slice(box: Box, middle: Point, from: number, to: number): Point[] {
  const onRim = (angle: number): Point => {
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    const across = ((x > 0 ? box.right : box.left) - middle.x) / x;
    const down = ((y > 0 ? box.bottom : box.top) - middle.y) / y;
    const far = Math.min(Math.abs(across), Math.abs(down));
    return { x: middle.x + far * x, y: middle.y + far * y };
  };
  const corners = bar(box)
    .map((corner) => ({ corner, turn: (((Math.atan2(corner.y - middle.y, corner.x - middle.x) - from) % TURN) + TURN) % TURN }))
    .filter(({ turn }) => turn < to - from)
    .sort((a, b) => a.turn - b.turn);
  return [middle, onRim(from), ...corners.map(({ corner }) => corner), onRim(to)];
}

/**
 * Shows a part of a picture, as a bar or as a slice round its middle. It is cut by its own outline, because a mask would be drawn apart from all
 * other pictures, and a full room has dozens of them.
 */
export class FilledPainter {
  private readonly geometry = new MeshGeometry({
    positions: new Float32Array(2 * (RIM + 1)),
    uvs: new Float32Array(2 * (RIM + 1)),
    indices: new Uint32Array(fan),
  });
  readonly view = new Mesh({ geometry: this.geometry, texture: Texture.EMPTY });

  show(visual: Visual, node: Node, color: number): void {
    const { spriteFrame, fill } = visual as Sprite;
    this.view.visible = spriteFrame !== null;
    if (!spriteFrame) return;
    const texture = textureOf(spriteFrame);
    this.view.texture = texture;
    dress(this.view, visual as Sprite, color);

    const { width, height } = node;
    const [x, y] = [-width * node.anchorX, -height * (1 - node.anchorY)];
    // Sheets hold pictures without their transparent border. `trim` says where the rest lies in the whole picture.
    const { orig, trim } = texture;
    // Without `trim` nothing was cut off. The place on the sheet doesn't matter here.
    const drawn = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    const box = {
      left: x + (drawn.x / orig.width) * width,
      top: y + (drawn.y / orig.height) * height,
      right: x + ((drawn.x + drawn.width) / orig.width) * width,
      bottom: y + ((drawn.y + drawn.height) / orig.height) * height,
    };
    const from = Math.min(fill.start, fill.start + fill.range);
    const to = from + Math.min(1, Math.abs(fill.range));
    const limit = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));
    if (fill.kind === 'horizontal') {
      const [left, right] = [from, to].map((part) => limit(box.left, x + part * width, box.right)) as [number, number];
      this.outline(bar({ ...box, left, right }), node);
    } else if (fill.kind === 'vertical') {
      const [bottom, top] = [from, to].map((part) => limit(box.top, y + (1 - part) * height, box.bottom)) as [number, number];
      this.outline(bar({ ...box, top, bottom }), node);
    }
    // Angles grow counter-clockwise in `fill`, and clockwise here.
    else this.outline(slice(box, { x: x + width / 2, y: y + height / 2 }, -to * TURN, -from * TURN), node);
  }

  private outline(points: readonly Point[], { width, height, anchorX, anchorY }: Node): void {
    const { positions, uvs } = this.geometry;
    for (let i = 0; i <= RIM; i++) {
      const { x, y } = points[Math.min(i, points.length - 1)]!;
      positions.set([x, y], 2 * i);
      uvs.set([x / width + anchorX, y / height + 1 - anchorY], 2 * i);
    }
    this.geometry.getBuffer('aPosition').update();
    this.geometry.getBuffer('aUV').update();
  }
}
