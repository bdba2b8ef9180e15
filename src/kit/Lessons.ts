import { game } from '@/zvframework/game';

/** `when`: whether the hint helps now. `says`: the hint. */
export type Lesson = readonly [when: () => boolean, says: string];

/**
 * Gives a beginner short hints, each once and when it helps. Make it with `new Lessons([[when, says], …])`, and call `teach()` as long as the work
 * goes on.
 * @piece screens
 */
export class Lessons {
  constructor(private readonly next: Lesson[]) {}

  /** Gives the next hint if it helps now. To be called again and again while the player works. */
  teach(): void {
    if (!this.next[0]?.[0]()) return;
    game.mgrTip.showMsgTip(this.next.shift()![1]);
  }
}
