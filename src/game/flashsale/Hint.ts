import type { Node } from '@/engine/node';
import { Timer } from '@/zvframework/Timer';

/** Seconds for which it can be read. */
const READ = 3;

/** A hint that a tap shows for a moment, and another one puts away. */
export class Hint {
  private timer: Timer | null = null;

  constructor(private readonly node: Node) {}

  toggle(): void {
    const { node } = this;
    this.timer?.stop();
    node.active = !node.active;
    if (!node.active) return;
    this.timer = Timer.callLater(
      READ,
      () => {
        node.active = false;
      },
      node.parent!,
    );
  }
}
