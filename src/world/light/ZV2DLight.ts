import { Component } from '@/engine/component';
import { Daylight } from '@/engine/daylight';
import { engine } from '@/engine/engine';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { ambientAt, colorOf, type Rgb } from './ambientAt';
import { ZVPointLight } from './ZVPointLight';

/** Light in a cave, where it is always the same hour. */
const CAVE = { hour: 12, bright: 0.6 } as const;
const RAIN = 0.75;
/** Smallest change of a colour (0–255) that is drawn: a smaller one isn't seen, and drawing the whole town anew takes time. */
const STEP = 3;
/** Seconds in which clouds come before the sun. */
const CLOUDING = 4;

/** Gives the town the light of the hour, and lights its lamps. Belongs on the node that holds the world. */
export class ZV2DLight extends Component {
  /** Functions that return whether the player is in a cave. A feature with a cave adds one from its `world/` folder. */
  static readonly caves: (() => boolean)[] = [];
  private shown: Rgb = [255, 255, 255];
  /** Part of the light that comes through the clouds; null before the first update. */
  private clear: number | null = null;
  /** Seconds since the last update that was drawn. */
  private since = 0;

  override update(seconds: number): void {
    this.since += seconds;
    if (!engine.bWatched) return;
    const dt = this.since;
    this.since = 0;
    const { mgrGameTimer, mgrWeather } = game;
    const hour = mgrGameTimer.getHour() % 24;
    for (const light of ZVPointLight.pointLights) light.shine(hour, dt);
    const map = MapData.lightSyParam[MapData.mapId];
    if (!map) return;
    const bInCave = ZV2DLight.caves.some((isIn) => isIn());
    const clear = bInCave ? CAVE.bright : mgrWeather.isRain() ? RAIN : 1;
    const most = dt / CLOUDING;
    this.clear = this.clear === null ? clear : this.clear + Math.max(-most, Math.min(most, clear - this.clear));
    const color = ambientAt(map, bInCave ? CAVE.hour : hour).map((value) => value * this.clear!) as [number, number, number];
    if (color.every((value, i) => Math.abs(value - this.shown[i]!) < STEP)) return;
    this.shown = color;
    this.node.needComponent(Daylight).color = colorOf(color);
  }
}
