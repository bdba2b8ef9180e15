import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { piece } from '@/kit/piece';
import { lean, roomOf, speech } from '@/kit/speech';
import { say, shine } from '@/kit/words';

const GROW = 0.3;
const ABOVE_ALL = 100;
/** Between the end of a bubble and its tail. */
const TAIL = 26;

/**
 * A bubble over the head of somebody on a stage, one at a time.
 * @piece stage
 */
export class Speaking extends Component {
  /** Where his words begin, above his feet. */
  head = 120;
  /** Where there is no room above him, they begin so far beside him and stand on that side. */
  beside = 0;
  private bubble: Node | null = null;

  /** For so many seconds; with 0 until he says something else. `paper` colours his words. */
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

  /** Words stay over the speaker's head, also while he comes nearer. */
  override lateUpdate(): void {
    if (this.bubble) this.bubble.y = this.head;
  }
}
