import type { Label } from '@/engine/label';
import { Timer } from '@/zvframework/Timer';

/** Seconds for each sign. */
const SIGN = 0.05;

/**
 * Words that are written on a label sign by sign: `new TypedLine(label).say('……', then)`. `finish()` is for who reads faster. Another line takes
 * the place of one that is not finished, whose `done` then never comes.
 * @piece screens
 */
export class TypedLine {
  private timer: Timer | null = null;
  private end: (() => void) | null = null;

  constructor(
    private readonly label: Label,
    private readonly seconds = SIGN,
    /** Words that stand there from the start, such as the speaker's name. */
    private readonly before = '',
  ) {}

  say(text: string, done?: () => void): void {
    this.stop();
    const signs = [...text];
    const end = () => {
      this.stop();
      this.label.string = this.before + text;
      done?.();
    };
    // An empty line is nothing to wait for.
    if (signs.length === 0) {
      end();
      return;
    }
    this.label.string = this.before;
    this.end = end;
    let shown = 0;
    this.timer = Timer.callLoop(
      this.seconds,
      () => {
        this.label.string = this.before + signs.slice(0, ++shown).join('');
        if (shown === signs.length) end();
      },
      this.label.node,
    );
  }
  /** Shows the whole line at once, for quick readers. False when there was none to finish. */
  finish(): boolean {
    const { end } = this;
    end?.();
    return end !== null;
  }
  /** What is written so far stays. */
  stop(): void {
    this.timer?._bindingNode?.destroy();
    this.timer = null;
    this.end = null;
  }
}
