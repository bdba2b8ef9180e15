import { Component } from '@/engine/component';
import { Daylight } from '@/engine/daylight';
import { engine } from '@/engine/engine';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { ambientAt, colorOf, type Rgb } from './ambientAt';
import { ZVPointLight } from './ZVPointLight';

/** In a cave it is always the same hour. */
const CAVE = { hour: 12, bright: 0.6 } as const;
const RAIN = 0.75;
/** A smaller change of a colour is not seen, and painting the whole town anew costs something. */
const STEP = 3;
/** Seconds in which clouds come before the sun. */
const CLOUDING = 4;

/** Gives the town the light of the hour, and lights its lamps. Stands on the node that holds the world. */
export class ZV2DLight extends Component {
  /** Whether the player is in one, from the `world/` folder of the feature that has it. */
  static readonly caves: (() => boolean)[] = [];
  private shown: Rgb = [255, 255, 255];
  /** How much of the light comes through the clouds; nothing before the first look. */
  private clear: number | null = null;
  /** Seconds since the last look. */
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
