import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';

/** Animation and seconds of an opening box, by the quality of its content. */
const openings: Record<number, [animation: string, seconds: number]> = {
  1: ['dianji01', 0.5],
  2: ['dianji01', 0.5],
  3: ['dianji02', 0.5],
  4: ['dianji03', 40 / 30],
};
const FLIGHT = 0.3;
const MIDDLE = { x: 0, y: -50 } as const;
const SCALE = 1.9;

interface Opening {
  itemId: number;
  /** The chosen box. */
  from: Node;
  flying: Node;
  /** The node in which the box opens. */
  stage: Node;
}

/** Moves the box to the middle and opens it. */
export function openBox({ itemId, from, flying, stage }: Opening, done: () => void): void {
  const [animation, seconds] = openings[cfg.get_stall_item_db(itemId)?.quality ?? 1]!;
  flying.position = flying.parent!.toLocal(from.toWorld());
  flying.active = true;
  const open = () => {
    flying.active = false;
    const box = game.mgrPool.get('spine', 'manghe');
    if (box) {
      // The figure is mirrored: it is drawn looking to the left.
      box.scaleX = -SCALE;
      box.scaleY = SCALE;
      stage.addChild(box);
      box.play(animation, false);
    }
    Timer.callLater(
      seconds,
      () => {
        box?.destroy();
        done();
      },
      stage,
    );
  };
  tween(flying).to(FLIGHT, MIDDLE).call(open).start();
}
