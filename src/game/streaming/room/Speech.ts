import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { Figure } from '@/kit/figure';
import { lean, spoken } from '@/kit/speech';
import { hex } from '@/kit/style';
import { random } from '@/zvframework/tools/random';
import type { LiveStreamingAnchorBubbleRow } from '../rows';

/** A line of an anchor: the words, seconds for which they stay, and the row that they come from. */
export interface AnchorLine {
  dsec: string;
  delayTime: number;
  id: number;
  callBack?: (() => void) | undefined;
}
export const lineOf = ({ id, desc, stopTime }: LiveStreamingAnchorBubbleRow): AnchorLine => ({ dsec: desc, delayTime: stopTime, id });

const POP = 0.3;
/** Seconds of the motion that goes with a line. The words of a question stay longer. */
const MOTION_SECONDS = 5;
/** Design units that a bubble leans to one side. */
const ASIDE = 64;
const PAPER = hex('#ffe9a0');

interface Place {
  nodeBubble: Node;
  nodeSpecialBubble: Node;
  figureAnchor: Figure;
}

/** Lets an anchor speak, one line after the other. A line can also interrupt another; the callback of the interrupted line still runs. */
export class Speech {
  waitingPlayBubbles: AnchorLine[] = [];
  bPlay = false;
  private playing: AnchorLine | null = null;

  constructor(
    private readonly place: Place,
    private readonly figure: string,
    private readonly heard: (row: LiveStreamingAnchorBubbleRow) => void,
  ) {}

  /** Says the next line of the queue, unless the anchor is speaking. */
  playNext(): boolean {
    if (this.bPlay || this.waitingPlayBubbles.length === 0) return false;
    this.playAnchorBubble(this.waitingPlayBubbles.shift()!, false);
    return true;
  }
  playAtOnce(line: AnchorLine, bSpecial: boolean): void {
    const broken = this.playing?.callBack;
    const { callBack } = line;
    const both = () => {
      callBack?.();
      broken?.();
    };
    this.playAnchorBubble({ ...line, callBack: both }, bSpecial);
  }

  private playAnchorBubble(line: AnchorLine, bSpecial: boolean): void {
    const { nodeBubble, nodeSpecialBubble, figureAnchor } = this.place;
    for (const bubble of [nodeBubble, nodeSpecialBubble]) {
      stopTweens(bubble);
      bubble.removeAllChildren();
    }
    this.playing = line;
    this.bPlay = true;
    const bubble = bSpecial ? nodeSpecialBubble : nodeBubble;
    const words = bubble.addChild(bSpecial ? spoken(line.dsec, PAPER) : spoken(line.dsec));
    lean(words, random(0, 100) > 50 ? -ASIDE : ASIDE, 0);
    const row = cfg.get_live_streaming_anchor_bubble_db(line.id);
    if (row) {
      figureAnchor.show(this.figure, row.anime);
      this.heard(row);
    }
    bubble.scale = 0;
    tween(bubble)
      .to(POP, { scale: 1 }, ease.backOut)
      .delay(Math.min(MOTION_SECONDS, line.delayTime))
      .call(() => figureAnchor.show(this.figure, 'idle'))
      .delay(Math.max(0, line.delayTime - MOTION_SECONDS))
      .call(() => {
        bubble.removeAllChildren();
        this.bPlay = false;
        this.playing = null;
        line.callBack?.();
      })
      .start();
  }
}
