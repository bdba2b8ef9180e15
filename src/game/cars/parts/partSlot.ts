import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import type { Piece } from '@/kit/piece';
import { area, bubble, group, image } from '@/kit/words';
import { gradeOf } from './grades';

/** A box for a part, in the colour of its grade. Its nodes are `paper<name>` and `icon<name>`. */
export const partSlot = <const N extends string>(name: N, size: number): Piece<{ [K in `paper${N}`]: Node } & { [K in `icon${N}`]: Sprite }> =>
  area({ width: size, height: size }, [
    group(`paper${name}`, bubble('insetLight', [], { width: size, height: size }), { x: 0, y: 0 }),
    image(`icon${name}`, size * 0.68, { x: 0, y: 1 }),
  ]) as Piece<{ [K in `paper${N}`]: Node } & { [K in `icon${N}`]: Sprite }>;

/** Shows a part in its box; 0 empties the box. */
export function showPart(paper: Node, sprite: Sprite, partId: number): void {
  const part = cfg.get_car_part_db(partId);
  paper.color = gradeOf(part).paper;
  sprite.node.active = part !== undefined;
  if (part) show(sprite, part.icon);
}
