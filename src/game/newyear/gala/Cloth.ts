import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { WINGS } from './boards';
import type { year2024Performer } from './year2024Performer';

/** Greatest width of one half of the costume. Performers who are farther apart wear a separate half each. */
const HALF = 214;
/** Overlap of the two halves. */
const SEAM = 16;
/** Height of the shoulders above the feet. */
const SHOULDER = 112;

/** A costume that covers two performers together, while they are close enough. */
export class Cloth {
  private readonly halves: readonly [Node, Node];

  constructor(boards: Node) {
    const half = (): Node => {
      const node = boards.addChild(new Node('cloth'));
      node.addChild(picture('game/gala/half')).setPosition(95, 0);
      return node;
    };
    this.halves = [half(), half()];
  }
  refresh(): void {
    const { performers } = game.mgrNewYear2024;
    const by = (id?: number): year2024Performer | undefined => performers.find(({ performerId }) => performerId === id);
    const row = Object.values(cfg.get_year2024_gala_performers_db_map()).find(({ sewnTo }) => sewnTo);
    const pair = [by(row?.performerId), by(row?.sewnTo)];
    for (const [i, half] of this.halves.entries()) {
      const [own, other] = [pair[i], pair[1 - i]];
      half.active = own !== undefined && other !== undefined && Math.abs(own.x) < WINGS;
      if (!half.active) continue;
      const apart = other!.x - own!.x;
      const length = Math.min(HALF, Math.abs(apart) / 2 + SEAM);
      half.setPosition(own!.x, own!.y + SHOULDER);
      half.scaleX = ((apart < 0 ? -1 : 1) * length) / 180;
      half.zIndex = own!.zIndex - 1;
    }
  }
}
