import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { cover, fill, words } from '@/kit/build';
import { icon } from '@/kit/words';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';

export const NPC_EMOTION = { ANGRY: 0, SLIENCE: 1, HAPPY: 2, NONE: 3 } as const;
export type Emotion = (typeof NPC_EMOTION)[keyof typeof NPC_EMOTION];

/** `PACE`: seconds between two hearts. `RISE`: seconds for which a heart rises. */
const PACE = 0.35;
const RISE = 3;
const WIDEST = 150;
/** Height of the bubble in design units, from the top of the worker's head. It hangs below, because a text about loyalty stands above the head. */
const BELOW_CHIN = -112;

/** Shows what a worker thinks of their wage: hearts or drops over the head, and a word in a bubble. */
export class Reaction extends Node {
  private readonly happy = this.part('happy');
  private readonly slience = this.part('slience');
  private readonly drops = this.slience.addChild(icon('sweat-droplets', 30).build());
  private readonly bubble = this.part('spriteSpeak');
  private readonly word: Label;
  private hearts: Timer | null = null;
  private bUp = false;

  constructor() {
    super('reaction');
    const { node, label } = words('', 'label', { width: WIDEST, textAlign: 'center' });
    this.word = label;
    cover(this.bubble, 'speech');
    this.bubble.addChild(node);
    this.bubble.y = BELOW_CHIN;
    this.drops.x = 38;
  }
  private part(name: string): Node {
    const node = this.addChild(new Node(name));
    node.active = false;
    return node;
  }

  npcSpeak(text: string, kind: Emotion): void {
    this.word.string = text;
    const feels = text ? kind : NPC_EMOTION.NONE;
    this.happy.active = feels === NPC_EMOTION.HAPPY;
    this.slience.active = feels === NPC_EMOTION.SLIENCE;
    stopTweens(this.drops);
    this.hearts?.stop();
    this.hearts = null;
    if (feels === NPC_EMOTION.NONE) return;
    if (this.happy.active) this.hearts = Timer.callLoop(PACE, () => this.rise(), this);
    else this.sink();
    this.showWord();
  }
  private rise(): void {
    const heart = this.happy.addChild(icon('red-heart', 24).build());
    heart.setPosition(random(-35, 35), random(-20, -10));
    heart.scale = 0.8;
    tween(heart)
      .to(RISE, { scaleX: 1.5, scaleY: 1.5, y: random(10, 25), opacity: 0 }, ease.backOut)
      .removeSelf()
      .start();
  }
  private sink(): void {
    tween(this.drops).set({ y: -5, opacity: 255 }).to(RISE, { y: -20, opacity: 0 }, ease.backOut).repeat().start();
  }
  /** Shows the bubble. If it is already up, only its word changes. */
  private showWord(): void {
    fill(this.bubble, 'column', [], { padding: { left: 12, right: 12, top: 7, bottom: 9 } });
    if (this.bUp) return;
    this.bUp = true;
    this.bubble.active = true;
    this.bubble.scale = 0;
    stopTweens(this.bubble);
    tween(this.bubble)
      .to(0.5, { scaleX: 1, scaleY: 1 }, ease.backOut)
      .delay(1)
      .to(0.5, { scaleX: 0, scaleY: 0 }, ease.backIn)
      .call(() => {
        this.bubble.active = false;
        this.bUp = false;
      })
      .start();
  }
}
