import { game } from '@/zvframework/game';

/** What to tell a beginner, and when it helps. */
export type Lesson = readonly [when: () => boolean, says: string];

/**
 * Tells a beginner the next thing to do, each once and when it helps: `new Lessons([[when, says], …])`, and `teach()` as long as the work goes on.
 * @piece screens
 */
export class Lessons {
  constructor(private readonly next: Lesson[]) {}

  /** Asked about as long as the work goes on. */
  teach(): void {
    if (!this.next[0]?.[0]()) return;
    game.mgrTip.showMsgTip(this.next.shift()![1]);
  }
}
