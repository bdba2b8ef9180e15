import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { Timer } from '@/zvframework/Timer';

/** Marks over a carrier's head that rise or sink to show what a tool changes. */
export interface ToolMarks {
  speedAddTip: Node;
  speedSubstractTip: Node;
  weightAddTip: Node;
  weightSubstractTip: Node;
}
const rests = new WeakMap<Node, number>();

export function hideMarks({ speedAddTip, speedSubstractTip, weightAddTip, weightSubstractTip }: ToolMarks): void {
  for (const mark of [speedAddTip, speedSubstractTip, weightAddTip, weightSubstractTip]) {
    mark.active = false;
    rests.set(mark, mark.y);
  }
}
/** Shows the marks, speed first, then load. `callback` is called after a second, if the node is still there. */
export function flyMarks(marks: ToolMarks & { node: Node }, speedValue: number, amountValue: number, callback: () => void): void {
  const pick = (value: number, up: Node, down: Node) => (value > 0 ? [{ mark: up, way: 30 }] : value < 0 ? [{ mark: down, way: -30 }] : []);
  const shown = [...pick(speedValue, marks.speedAddTip, marks.speedSubstractTip), ...pick(amountValue, marks.weightAddTip, marks.weightSubstractTip)];
  for (const [i, { mark, way }] of shown.entries()) {
    stopTweens(mark);
    mark.y = rests.get(mark)!;
    mark.opacity = 255;
    mark.active = true;
    // Not hidden but scaled to 0, because the tween of a hidden node would wait.
    mark.scale = 0;
    tween(mark)
      .delay(0.5 * i)
      .set({ scaleX: 1, scaleY: 1 })
      .by(0.5, { y: way })
      .parallel(tween(mark).by(0.5, { y: way }), tween(mark).to(0.5, { opacity: 0 }))
      .call(() => {
        mark.active = false;
        mark.y = rests.get(mark)!;
      })
      .start();
  }
  Timer.callLater(1, callback, marks.node);
}
