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
/** The window pane in the player's room. */
const WINDOW = { x: -408, y: 103, size: 1 } as const;
/** Seconds for which a passing mood and a speech bubble are shown. */
const MOMENT = 2.5;

/** Background of a chat: the player's room and the workers' room, with the worker to whom the player writes, and roommates who listen. */
export class Rooms extends Node {
  private readonly above = this.put('above', 432, 149);
  private readonly asleep = this.put('asleep', 343, -121);
  private readonly friend = this.put('writes1smile', 288, -165);
  private workerId = 0;
  private mood: Mood = 'smile';
  /** Seconds left of a passing mood, which is shown in place of all other faces. */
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
    // The worker who chats isn't shown in bed as well.
    this.above.active = workerId !== SHI;
    this.asleep.active = workerId !== GAO;
    stopTweens(this);
    this.active = true;
    this.opacity = 0;
    tween<Node>(this).to(0.25, { opacity: 255 }).start();
  }
  /** Fades the rooms out. */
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
  /** Called each frame: the worker's lips move while they type. */
  types(bInputing: boolean, dt: number): void {
    this.moment = Math.max(0, this.moment - dt);
    const mood = bInputing ? 'talk' : 'smile';
    if (this.moment === 0 && this.mood !== mood) this.look(mood);
  }
  private feel(mood: Mood): void {
    this.look(mood);
    this.moment = MOMENT;
  }
  /** Shows that the worker is pleased with what the player wrote. */
  touched(): void {
    this.feel('happy');
    const heart = this.addChild(picture('icon/red-heart', { width: 40, height: 40 }));
    heart.setPosition(this.friend.x + 70, this.friend.y + 120);
    tween(heart).by(1.4, { y: 70, opacity: -255 }, ease.quadOut).removeSelf().start();
  }
  hurt(): void {
    this.feel('sad');
  }
  /** 石大勇, who reads along, says something from the upper bed. */
  callDown(words: string): void {
    if (this.above.active) this.speak(words, this.above.x - 70, this.above.y + 46);
  }
  /** The player says that their pockets are empty, because the chosen line needs money. */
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
