import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Spine } from '@/zvframework/Spine';
import { DEPTH } from './depth';
import type { Furniture } from './Furniture';
import { furniture_type } from './rows';

/** How a person sits or lies on something. */
export class Pose {
  constructor(
    private readonly at: Point,
    private readonly animation: string,
    private readonly depth: number,
    /** Whether the figure is mirrored. If not, it looks to the left, or lies with its head to the right. */
    private readonly bMirrored = false,
    private readonly angle = 0,
  ) {}

  strike(node: Node, spine: Spine, scale: number): void {
    node.position = this.at;
    node.zIndex = this.depth;
    spine.play(this.animation);
    spine.setTimeScale(1);
    spine.scale = scale;
    spine.scaleX = this.bMirrored ? -scale : scale;
    spine.angle = this.angle;
  }
}

/** The pose on the front edge of a seat, with something to eat if it stands at a table. */
export const poseOn = (seat: Furniture, bLeft: boolean, bEats: boolean): Pose =>
  new Pose({ x: seat.x + seat.width / 2, y: seat.y + 6 }, bEats ? 'sit_eat' : 'sit', DEPTH.of(seat.y), !bLeft);

/** The pose on the bare floor, with crossed legs. */
export const poseOnGround = (at: Point, bLeft: boolean): Pose => new Pose(at, 'ground_eat', DEPTH.of(at.y), !bLeft);

/** Distance from the middle of a wide bed to one of its two pillows. */
const OWN_HALF = 27;
/** Shift in a bed that stands sideways, which brings the head onto the pillow. */
const PILLOW = 6;
/** Animation for beds. They are shorter than people, so it shows no feet below the blanket. */
const IN_BED = 'bed_sleep';
/** The pose in a bed, the head on its pillow. */
export function poseIn(bed: Furniture, depth: number = DEPTH.above): Pose {
  const half = bed.row.grid[0] > 2 ? OWN_HALF : 0;
  const [x, y] = [bed.x + bed.width / 2, bed.y];
  if (bed.furnitureType === furniture_type.front) return new Pose({ x: x + 17 - half, y: y + 73 }, IN_BED, depth, false, 90);
  const bLeft = bed.furnitureType === furniture_type.left;
  return new Pose({ x: x + (bLeft ? PILLOW : -PILLOW), y: y + 23 + half }, IN_BED, depth, bLeft);
}
/** The pose on quilts, with the head on their pillow. */
export const poseOnFloor = ({ x, y }: Point): Pose => new Pose({ x: x + 26, y: y - 18 }, 'ty_sleep', DEPTH.above);
