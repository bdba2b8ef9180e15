/*
 * Plays the lines of a dream as speech bubbles over the figures that say them. Once the figures
 * are placed, `speak` shows the line at index `line` and starts a timer, and the timer or a tap
 * leads through `goOn` to the next. When no further line is found, the dream is recorded as played
 * and the dialog closes.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2DreamDialog.prefab';

const LARGE = 1.5;
/**
 * Measured in the figure's own scale: enlarged by 1.5, the bubble sits 168 above the figure's
 * origin.
 */
const OVER_THE_HEAD = 112;
/** For a line without a `duration`. */
const DEFAULT_LINE_SECONDS = 2;

interface DreamContext {
  dreamId?: number;
  fOnFinished?(): void;
}
const richWords = (text: string) =>
  piece(() => {
    const node = new Node();
    node.color = color.ink;
    node.addComponent(RichText).set({ string: text, fontSize: 14, lineHeight: 20, maxWidth: 170, align: 'center' });
    return node;
  });

/** Shows a dream: figures in the clouds speak one after the other. A tap brings the next line, which else comes after `duration`. */
export class v2DreamDialog extends dialog<typeof prefab, DreamContext>() {
  private line = 0;
  private said: Node | null = null;
  private timer: Timer | null = null;

  /**
   * The fixed options follow `...context`, so they win over a caller's. The caller hears of the
   * end through `fOnFinished`.
   */
  constructor(context: DreamContext & DialogContext = {}) {
    // The night goes on however this dialog is closed.
    super({ ...context, bImmediately: true, fOnDialogClose: () => context.fOnFinished?.() });
  }
  override isShadowEnabled(): boolean {
    return false;
  }
  private get dreamId(): number {
    return this.context.dreamId || 1;
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { posArr = [], roleIcons = [], bFlip = [] } = cfg.get_dream_db(this.dreamId) ?? {};
    const icons = { nodePos1: this.icon1, nodePos2: this.icon2, nodePos3: this.icon3, nodePos4: this.icon4, nodePos5: this.icon5 };
    for (const [i, place] of posArr.entries()) {
      this[place].active = true;
      this[place].scaleX = bFlip[i] ? -LARGE : LARGE;
      this[place].scaleY = LARGE;
      show(icons[place], roleIcons[i] ?? '');
    }
    registerTouchHandler(this.nodeResource, () => this.goOn());
    this.speak();
  }

  private speak(): void {
    // Past the last id the lookup falls back to 0, and without a row the dream ends. The dialog
    // records it on this path alone, so a dream closed earlier stays unplayed.
    const word = cfg.get_dream_word_db(cfg.get_dream_db(this.dreamId)?.wordIds[this.line] ?? 0);
    if (!word) {
      game.mgrDream.playDream(this.dreamId);
      this.closeDialog(true);
      return;
    }
    const speaker = this[word.sayName];
    this.said = speaker.addChild(speech(richWords(word.word || '没有找到对话!'))).setPosition(0, OVER_THE_HEAD);
    this.said.scale = 0;
    // In a mirrored figure the bubble gets scaleX -1: -1 times -1.5 is 1.5, so its text still
    // reads from left to right.
    tween(this.said)
      .to(0.3, { scaleX: Math.sign(speaker.scaleX), scaleY: 1 }, ease.backOut)
      .start();
    this.timer = Timer.callLater(word.duration || DEFAULT_LINE_SECONDS, () => this.goOn(), this);
  }
  private goOn(): void {
    if (this.bClosing) return;
    // Without this, the timer of a line that was tapped away would cut the next one short.
    this.timer?.stop();
    this.said?.destroy();
    this.line++;
    this.speak();
  }
}
