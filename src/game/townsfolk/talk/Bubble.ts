import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { said } from '@/kit/speech';
import { bubble, deco, picture, shine } from '@/kit/words';
import type { Actor } from '@/world/actors/Actor';
import { clamp } from '@/zvframework/tools/data';
import type { Words } from './spread';
import { SLIDES } from './Title';

/** Colour of the paper for each style. */
const papers: Record<string, number> = { normal: 0xffffff, pink: 0xffdde6, red: 0xffc2b8, blue: 0xd3e8ff, love: 0xffc9de, year: 0xffe39a };
/** Size of a thing that the speaker shows beside the words. */
const THING = { width: 64, height: 64 } as const;

/** `EDGE`: gap between words and the edge of the screen. `CORNER`: gap between the tail and a corner of the paper. */
export const EDGE = 8;
const CORNER = 30;
/** Scale at the beginning and the end, large enough to be read from the first frame on. */
const SMALL = 0.6;
/** Height of the paper over the tip of its tail. */
const TAIL = 12;

/** A speech bubble over a person. */
export class Bubble {
  /** Engine time in seconds at which the words were said. */
  since = 0;
  readonly node = new Node('bubble');
  private said = { text: '', style: '', shows: undefined as string | undefined };
  private written: Node | null = null;
  private lift = 0;

  constructor(
    readonly actor: Actor,
    text: string,
    style: string,
    private readonly x: number,
    private readonly y: number,
    seconds: number,
    private readonly over: () => void,
    /** Whether the words belong to a story or are the player's own. Such words never wait for room. */
    public bTold: boolean,
    shows?: string,
  ) {
    this.node.scale = SMALL;
    this.write(text, style, seconds, shows);
  }

  /** Replaces the words. The new ones stay for their own time. */
  write(text: string, style: string, seconds: number, shows?: string): void {
    this.since = engine.time;
    const bRead = this.bWritten;
    this.said = { text, style, shows };
    for (const part of [...this.node.children]) part.destroy();
    this.written = bRead ? this.build() : null;
    stopTweens(this.node);
    tween(this.node)
      .to(0.15, { scale: 1 }, ease.backOut)
      .delay(Math.max(1.5, seconds - 0.5))
      .to(0.15, { scale: SMALL })
      .call(this.over)
      .start();
  }

  /** Whether the bubble is drawn. Most people speak far from the player, where no bubble is needed. */
  get bWritten(): boolean {
    return this.written !== null;
  }
  private get paper(): Node {
    this.written ??= this.build();
    return this.written;
  }
  private build(): Node {
    const { text, style, shows } = this.said;
    const tail = this.node.addChild(deco('speechTail').build());
    tail.scale = 0.7;
    tail.y = 7;
    const words = said(text);
    const paper = this.node.addChild(
      bubble('speech', shows ? [picture(shows, THING), words] : [words], { padding: { left: 16, right: 16, top: 9, bottom: 11 } }).build(),
    );
    paper.color = papers[style] ?? papers.normal!;
    tail.color = paper.color;
    shine(this.node);
    return paper;
  }
  /** Keeps the words on the screen, even if the speaker stands at its edge. */
  follow({ x, y, width, height }: Rect, lift = 0): void {
    this.lift += (lift - this.lift) * SLIDES;
    const { paper } = this;
    const within = (at: number, margin: number) => clamp(at, x + EDGE + margin, x + width - EDGE - margin);
    const left = within(this.actor.x + this.x, CORNER);
    paper.x = within(left, paper.width / 2) - left;
    paper.y = TAIL + paper.height / 2;
    this.node.setPosition(left, Math.min(this.actor.y + this.y + this.lift, y + height - paper.height - TAIL - EDGE));
  }
  /** The place that the words cover while nothing lifts them. */
  get box(): Words {
    const { x, width, height } = this.paper;
    return { x: this.node.x + x - width / 2, y: this.actor.y + this.y, width, height: height + TAIL, bTold: this.bTold };
  }
  /** Whether the words are shown at this point of the map. */
  isAt(point: Point): boolean {
    const { node } = this;
    if (node.opacity === 0) return false;
    const { x, width, height } = this.paper;
    return contains({ x: node.x + x - width / 2, y: node.y, width, height: height + TAIL }, point);
  }
  end(): void {
    stopTweens(this.node);
    this.node.destroy();
  }
}
