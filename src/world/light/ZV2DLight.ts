import { Component } from '@/engine/component';
import { Daylight } from '@/engine/daylight';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { ambientAt, type Rgb } from './ambientAt';
import { ZVPointLight } from './ZVPointLight';

/** Hours in which lamps come on, and in which they go out. */
const EVENING = { from: 18, to: 19 } as const;
const MORNING = { from: 5.5, to: 6.5 } as const;
/** A smaller change of a colour is not seen, and painting the whole town anew costs something. */
const STEP = 3;

const lampsAt = (hour: number): number =>
  hour > 12 ? clamp((hour - EVENING.from) / (EVENING.to - EVENING.from), 0, 1) : clamp((MORNING.to - hour) / (MORNING.to - MORNING.from), 0, 1);

/** Gives the town the light of the hour. Stands on the node that holds the world. */
export class ZV2DLight extends Component {
  private shown: Rgb = [255, 255, 255];

  override update(): void {
    const { mgrGame, mgrGameTimer } = game;
    const hour = mgrGameTimer.getHour() % 24;
    // In tenths, or each frame would touch every lamp.
    ZVPointLight.shine(Math.round(lampsAt(hour) * 10) / 10);
    const light = mgrGame.lightSyParam[mgrGame.mapId];
    if (!light) return;
    const color = ambientAt(light, hour);
    if (color.every((value, i) => Math.abs(value - this.shown[i]!) < STEP)) return;
    this.shown = color;
    const [red, green, blue] = color.map(Math.round) as [number, number, number];
    this.node.needComponent(Daylight).color = (red << 16) | (green << 8) | blue;
  }
}
