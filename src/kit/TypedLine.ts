import type { Label } from '@/engine/label';
import { Timer } from '@/zvframework/Timer';

/** Seconds for each sign. */
const SIGN = 0.05;

/**
 * Words that are written on a label sign by sign: `new TypedLine(label).say('……', then)`. `finish()` shows the rest at once. Another line takes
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
    const end = () => {
      this.stop();
      this.label.string = this.before + text;
      done?.();
    };
    // An empty line is nothing to wait for.
    if (text === '') {
      end();
      return;
    }
    const signs = this.signsOf(text);
    let shown = [...this.before].length;
    this.label.string = this.before;
    this.end = end;
    this.timer = Timer.callLoop(
      this.seconds,
      () => {
        this.label.string = signs.slice(0, ++shown).join('');
        if (shown >= signs.length) end();
      },
      this.label.node,
    );
  }
  /** Each sign comes where it will stand in the end: lines break as in the whole text. */
  private signsOf(text: string): string[] {
    const { label } = this;
    label.string = this.before + text;
    if (label.overflow !== 'wrap') return [...label.string];
    return label.lines.flatMap((line, i) => (i === 0 ? [...line] : [`\n${line.slice(0, 1)}`, ...line.slice(1)]));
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
