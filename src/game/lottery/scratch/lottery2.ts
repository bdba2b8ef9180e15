import type { Node } from '@/engine/node';
import { ScratchArea } from './ScratchArea';

/** The silver over ten cards. A line across the middle of a card opens it. */
export class lottery2 extends ScratchArea {
  protected override readonly mostLeft = 2;
  protected override readonly openMessage = 'MSG_LOTTERY2_SCRAPE_OPEN';
  protected override readonly finishMessage = 'MSG_LOTTEY2_EVENT_FINISH';

  protected override cellsOf(node: Node): Set<string> {
    const { x, y } = this.placeOf(node);
    return this.block(this.cellOf({ x: x - node.width / 2, y }), this.cellOf({ x: x + node.width / 2, y }));
  }
  protected override isDone(): boolean {
    return this.scrapeOpenNodes.size === this.nodePatterns.length;
  }
}
