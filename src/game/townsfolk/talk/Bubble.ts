import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { bubble, deco, say } from '@/kit/words';
import type { Actor } from '@/world/actors/Actor';

/** The paper of each mood. */
const papers: Record<string, number> = { normal: 0xffffff, pink: 0xffdde6, red: 0xffc2b8, blue: 0xd3e8ff, love: 0xffc9de, year: 0xffe39a };
const WIDEST = 230;

/** Words over somebody's head for a moment. */
export class Bubble {
  readonly node = new Node('bubble');

  constructor(
    readonly actor: Actor,
    text: string,
    style: string,
    private readonly x: number,
    private readonly y: number,
    seconds: number,
    over: () => void,
  ) {
    const paper = papers[style] ?? papers.normal!;
    const long = text.length > 13;
    const box = bubble('speech', [say(text, 'label', long ? { width: WIDEST } : {})], {
      padding: { left: 16, right: 16, top: 9, bottom: 11 },
    }).build();
    const tail = deco('speechTail').build();
    box.color = paper;
    tail.color = paper;
    tail.scale = 0.7;
    box.y = box.height / 2 + 12;
    tail.y = 7;
    this.node.addChild(tail);
    this.node.addChild(box);
    this.node.scale = 0.1;
    tween(this.node)
      .to(0.15, { scale: 1 }, ease.backOut)
      .delay(Math.max(1.5, seconds - 0.5))
      .to(0.15, { scale: 0.1 })
      .call(over)
      .start();
    this.follow();
  }
  follow(): void {
    this.node.setPosition(this.actor.x + this.x, this.actor.y + this.y);
  }
  end(): void {
    stopTweens(this.node);
    this.node.destroy();
  }
}
