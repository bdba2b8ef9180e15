import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { piece } from '@/kit/piece';
import { lean, roomOf, speech } from '@/kit/speech';
import { say, shine } from '@/kit/words';

const GROW = 0.3;
const ABOVE_ALL = 100;
/** Distance between the end of a bubble and its tail. */
const TAIL = 26;

/**
 * Shows a bubble over the head of a person on a stage, one at a time.
 * @piece stage
 */
export class Speaking extends Component {
  /** Height of the bubble's tail above the person's feet. */
  head = 120;
  /** For a person without space above them: distance to the side at which the bubble begins. 0 puts the bubble above the person. */
  beside = 0;
  private bubble: Node | null = null;

  /** Shows words for this many seconds, or with 0 until the next ones. `paper`: colour of the bubble. */
  say(words: string, seconds = 4, paper?: number): void {
    this.hush();
    if (!words) return;
    const bubble = speech(
      piece(() => say(words, 'title').build()),
      paper,
    );
    shine(bubble);
    this.bubble = this.node.addChild(bubble, ABOVE_ALL).setPosition(this.beside, this.head);
    if (this.beside) lean(bubble, Math.sign(this.beside) * (roomOf(bubble).width / 2 - TAIL), 0);
    bubble.scale = 0;
    const growing = tween(bubble).to(GROW, { scaleX: 1, scaleY: 1 }, ease.backOut);
    if (seconds > 0) growing.delay(seconds).to(GROW, { scaleX: 0, scaleY: 0 }).removeSelf();
    growing.start();
  }
  get bSpeaks(): boolean {
    return this.bubble?.isValid ?? false;
  }
  hush(): void {
    this.bubble?.destroy();
    this.bubble = null;
  }

  /** Keeps the bubble over the speaker's head, also while they come nearer. */
  override lateUpdate(): void {
    if (this.bubble) this.bubble.y = this.head;
  }
}
