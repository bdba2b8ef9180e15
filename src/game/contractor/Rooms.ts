import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { windowSky } from '@/kit/windowSky';

type Mood = 'talk' | 'happy' | 'smile' | 'sad';
const SHI = 1;
const GAO = 3;
/** The glass in the player's own room. */
const WINDOW = { x: -408, y: 103, size: 1 } as const;
/** Seconds that a face stays, and a word from the upper bed. */
const MOMENT = 2.5;

/** Two rooms and one phone between them: whom one writes to is seen at the other end, and his roommates hear it. */
export class Rooms extends Node {
  private readonly above = this.put('above', 432, 149);
  private readonly asleep = this.put('asleep', 343, -121);
  private readonly friend = this.put('writes1smile', 288, -165);
  private workerId = 0;
  private mood: Mood = 'smile';
  /** A face that he makes for a moment, whatever else he does. */
  private moment = 0;

  constructor() {
    super('rooms');
    const rooms = this.put('rooms', 0, 0);
    rooms.zIndex = -1;
    windowSky(rooms, WINDOW);
    this.active = false;
  }
  private put(name: string, x: number, y: number): Node {
    return this.addChild(picture(`game/workerChat/${name}`)).setPosition(x, y);
  }

  open(workerId: number): void {
    this.workerId = workerId;
    this.moment = 0;
    this.look('smile');
    // Nobody is in two places.
    this.above.active = workerId !== SHI;
    this.asleep.active = workerId !== GAO;
    stopTweens(this);
    this.active = true;
    this.opacity = 0;
    tween<Node>(this).to(0.25, { opacity: 255 }).start();
  }
  /** The lamp of the room goes out. */
  close(): void {
    stopTweens(this);
    tween<Node>(this)
      .to(0.2, { opacity: 0 })
      .call(() => {
        this.active = false;
      })
      .start();
  }

  private look(mood: Mood): void {
    this.mood = mood;
    show(this.friend.getComponent(Sprite)!, `game/workerChat/writes${this.workerId}${mood}`);
  }
  /** Each frame: he moves his lips while he types. */
  types(bInputing: boolean, dt: number): void {
    this.moment = Math.max(0, this.moment - dt);
    const mood = bInputing ? 'talk' : 'smile';
    if (this.moment === 0 && this.mood !== mood) this.look(mood);
  }
  private feel(mood: Mood): void {
    this.look(mood);
    this.moment = MOMENT;
  }
  /** What was written meant something to him. */
  touched(): void {
    this.feel('happy');
    const heart = this.addChild(picture('icon/red-heart', { width: 40, height: 40 }));
    heart.setPosition(this.friend.x + 70, this.friend.y + 120);
    tween(heart).by(1.4, { y: 70, opacity: -255 }, ease.quadOut).removeSelf().start();
  }
  hurt(): void {
    this.feel('sad');
  }
  /** 石大勇 has read along. */
  callDown(words: string): void {
    if (this.above.active) this.speak(words, this.above.x - 70, this.above.y + 46);
  }
  /** A generous word, and nothing to show for it. */
  turnOutPockets(): void {
    this.speak('……兜里比脸还干净。', -330, 112);
  }
  private speak(words: string, x: number, y: number): void {
    const bubble = this.addChild(spoken(words));
    bubble.setPosition(x, y);
    bubble.scale = 0;
    tween(bubble).to(0.2, { scaleX: 1, scaleY: 1 }, ease.backOut).delay(MOMENT).to(0.2, { opacity: 0 }).removeSelf().start();
  }
}
