import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import type { CarBody } from './CarBody';

/** `SLOPE`: tilt of the tea at the hardest braking. `STIFF`: force that levels it. `DAMPING`: how fast it calms down. */
const SLOPE = 34;
const STIFF = 70;
const DAMPING = 5;
/** `SPILL_SLOPE`: tilt from which tea is spilt. `SPILT_SHARE`: share of a full glass that is lost then. `LAST_SHARE`: share that always stays. */
const SPILL_SLOPE = 24;
const SPILT_SHARE = 0.08;
const LAST_SHARE = 0.12;

/** A glass of tea on the panel, which spills when the car is driven roughly. */
export class Tea extends Component {
  body!: CarBody;
  /** 1 for a full glass. */
  level = 1;
  fOnSpill: (() => void) | null = null;
  private tea!: Node;
  private slope = 0;
  private speed = 0;
  private wait = 0;

  override onLoad(): void {
    this.node.addChild(picture('game/driving/teaGlass')).y = 30;
    this.tea = this.node.addChild(picture('game/driving/tea')).setAnchorPoint(0.5, 0);
  }
  override lateUpdate(dt: number): void {
    const time = Math.min(dt, 0.033);
    const { ahead, aside } = this.body.pull;
    this.speed += ((SLOPE * (ahead * 0.8 + aside) - this.slope) * STIFF - this.speed * DAMPING) * time;
    this.slope = clamp(this.slope + this.speed * time, -SLOPE, SLOPE);
    this.tea.skewX = this.slope * 0.5;
    this.tea.angle = this.slope * 0.3;
    this.tea.scaleY = 0.35 + 0.65 * this.level;
    this.wait -= dt;
    if (Math.abs(this.slope) > SPILL_SLOPE && this.wait <= 0 && this.level > LAST_SHARE) this.spill();
  }
  private spill(): void {
    this.wait = 0.8;
    this.level = Math.max(LAST_SHARE, this.level - SPILT_SHARE);
    game.mgrSound.play(SOUND.spill);
    for (let i = 0; i < 3; i++) {
      const drop = this.node.addChild(picture('game/driving/teaDrop')).setPosition(0, 52);
      tween(drop)
        .by(0.18, { x: Math.sign(this.slope) * (10 + 6 * i), y: 14 + 6 * i })
        .by(0.3, { x: Math.sign(this.slope) * 12, y: -64, opacity: -200 })
        .removeSelf()
        .start();
    }
    this.fOnSpill?.();
  }
}
