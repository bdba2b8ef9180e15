import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { CustomTween } from '@/zvframework/CustomTween';
import { clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';

/** 1: too light, 2: right, 3: too strong. */
export type Zone = 1 | 2 | 3;

interface Parts {
  nodeNeedle: Node;
  nodeDrift: Node;
  labelComfortNum: Label;
  nodeComfort1: Node;
  nodeComfort2: Node;
  nodeComfort3: Node;
}
const DRIFT = 0.02;
const WIDTH = 460;

/** The strength of the massage. It drifts to one side, until a press brings it back. */
export class StrengthGauge {
  curMassageState: Zone = 2;
  /** Change of the strength by one press. */
  pressValue = 0.1;
  /** Strength from 0 to 1; 0.5 is right. */
  private strength = 0.5;
  private comforAddSpeed = 0;

  constructor(private readonly parts: Parts) {}

  begin(): void {
    this.comforAddSpeed = randomOne([DRIFT, -DRIFT])!;
  }
  /** 100 when the strength is just right. */
  get comfort(): number {
    return 100 - 2 * Math.abs(Math.ceil(100 * this.strength) - 50);
  }
  /** Changes the strength: 1 stronger, −1 gentler. It also drifts that way from then on. */
  press(way: 1 | -1): void {
    this.comforAddSpeed = way * Math.abs(this.comforAddSpeed);
    this.strength = clamp(this.strength + way * this.pressValue, 0, 1);
  }

  drift(dt: number): void {
    const { parts, comforAddSpeed: speed } = this;
    this.strength = clamp(this.strength + speed * dt, 0, 1);
    parts.nodeNeedle.x = (this.strength - 0.5) * WIDTH;
    const way = Math.sign(speed) || 1;
    parts.nodeDrift.scaleX = way;
    parts.nodeDrift.x = 38 * way;
    parts.labelComfortNum.string = String(this.comfort);
    const zone: Zone = this.strength > 0.65 ? 3 : this.strength < 0.35 ? 1 : 2;
    for (const n of [1, 2, 3] as const) parts[`nodeComfort${n}`].opacity = n === zone ? 255 : 110;
    if (zone === this.curMassageState) return;
    this.curMassageState = zone;
    CustomTween.scaleElastic(parts[`nodeComfort${zone}`]);
  }
}
