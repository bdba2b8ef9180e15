import type { Node } from '@/engine/node';
import { ScratchArea } from './ScratchArea';

/** The silver over eight cells and one spot beside them. All nine have to be opened. */
export class lotteryLeft extends ScratchArea {
  nodeMultiple: Node | null = null;
  private nodeMultiplePoints = new Set<string>();

  override begin(): void {
    super.begin();
    if (this.nodeMultiple) this.nodeMultiplePoints = this.around(this.nodeMultiple);
  }
  protected override cellsOf(node: Node): Set<string> {
    return this.around(node);
  }
  protected override alsoRubbed(cell: string): void {
    this.nodeMultiplePoints.delete(cell);
    if (this.nodeMultiplePoints.size <= this.mostLeft) this.scrapeOpenNodes.add('multiple');
  }
  protected override isDone(): boolean {
    return this.scrapeOpenNodes.size === this.nodePatterns.length + 1;
  }
}
