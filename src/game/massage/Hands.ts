/*
 * Moves two hands over the back in a steady rhythm. update gathers time and, once two stroke
 * lengths have passed, starts a stroke with its sound, the tweens of both hands and the onStroke
 * callback. The intensity is looked up at each update, so a change affects even the wait that is
 * already running.
 */
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { random } from '@/zvframework/tools/random';

export const [MASSAGE_INTENSITY_SLIGHT, MASSAGE_INTENSITY_NORMAL, MASSAGE_INTENSITY_WEIGHT] = [1, 2, 3] as const;
export type MassageIntensity = 1 | 2 | 3;
interface Stroke {
  seconds: number;
  depth: number;
  sound: SoundId;
}
const strokes: Record<MassageIntensity, Stroke> = {
  [MASSAGE_INTENSITY_SLIGHT]: { seconds: 0.9, depth: 6, sound: SOUND.rubSlight },
  [MASSAGE_INTENSITY_NORMAL]: { seconds: 0.6, depth: 11, sound: SOUND.rubNormal },
  [MASSAGE_INTENSITY_WEIGHT]: { seconds: 0.42, depth: 18, sound: SOUND.rubHard },
};
/** Places of the resting hands. */
const [LEFT, RIGHT] = [
  { x: -110, y: -18 },
  { x: 16, y: -30 },
];

/** The masseur's hands on the back, one stroke after the other. */
export class Hands {
  massageIntensity: MassageIntensity = MASSAGE_INTENSITY_NORMAL;
  private since = 0;

  constructor(
    private readonly left: Node,
    private readonly right: Node,
    private readonly onStroke: () => void,
  ) {}

  show(bShown: boolean): void {
    this.left.active = bShown;
    this.right.active = bShown;
  }
  update(dt: number): void {
    this.since += dt;
    // At normal intensity a stroke comes every 2 * 0.6 = 1.2 seconds. Its tweens last 0.6 + 0.48 =
    // 1.08, so they end before the next stroke.
    if (this.since < 2 * strokes[this.massageIntensity].seconds) return;
    // Time left over is dropped, so one update starts one stroke at most.
    this.since = 0;
    this.stroke();
  }
  private stroke(): void {
    const { seconds, depth, sound } = strokes[this.massageIntensity];
    game.mgrSound.play(sound);
    // Sharing one offset keeps the hands 126 apart. It is added to the resting places, so offsets
    // do not pile up over the strokes.
    const along = random(-30, 30);
    for (const [hand, home] of [
      [this.left, LEFT!],
      [this.right, RIGHT!],
    ] as const)
      tween(hand)
        .to(seconds, { x: home.x + along, y: home.y - depth }, ease.sineInOut)
        .to(seconds * 0.8, { y: home.y }, ease.sineInOut)
        .start();
    // Called as the stroke starts, not when the hands are back.
    this.onStroke();
  }
}
