import type { Label } from '@/engine/label';
import { Timer } from '@/zvframework/Timer';

/** Seconds between two characters. */
const SIGN = 0.05;

/**
 * Writes a text on a label, character by character. Use it as `new TypedLine(label).say('……', then)`. `finish()` shows the rest at once. A new line
 * replaces one that isn't finished, whose `done` is then never called.
 * @piece screens
 */
export class TypedLine {
  private timer: Timer | null = null;
  private end: (() => void) | null = null;

  constructor(
    private readonly label: Label,
    private readonly seconds = SIGN,
    /** Words that are there from the start, such as the speaker's name. */
    private readonly before = '',
  ) {}

  say(text: string, done?: () => void): void {
    this.stop();
    const end = () => {
      this.stop();
      this.label.string = this.before + text;
      done?.();
    };
    // An empty line is finished at once.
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
  /** Returns the characters with the line breaks of the whole text, so that no word moves to the next line while it is written. */
  private signsOf(text: string): string[] {
    const { label } = this;
    label.string = this.before + text;
    if (label.overflow !== 'wrap') return [...label.string];
    return label.lines.flatMap((line, i) => (i === 0 ? [...line] : [`\n${line.slice(0, 1)}`, ...line.slice(1)]));
  }
  /** Shows the whole line at once, for quick readers. Returns false if there was none to finish. */
  finish(): boolean {
    const { end } = this;
    end?.();
    return end !== null;
  }
  /** Stops writing. The text so far stays. */
  stop(): void {
    this.timer?._bindingNode?.destroy();
    this.timer = null;
    this.end = null;
  }
}
