import { inTheOpen, underTheSun, windows } from '#art/scenes/windows';
import { Component } from '@/engine/component';
import { Daylight } from '@/engine/daylight';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { picture } from './build';
import { shownHour } from './shownTime';
import { hangClock } from './wallClock';

/** Size of the glass between the curtains, in the windows of `scene/`. */
const PANE = { width: 164, height: 126 } as const;
/** `SCENE`: width of the pictures of `scene/`. `UP`: height of the glass above the middle of these pictures. */
const SCENE = 1440;
const UP = 145;
/** `SUNSETS`: hour of sunset, from spring to winter. `DUSK`: hours from sunset until it is dark. */
const [SUNSETS, DUSK] = [[18, 18.5, 17.5, 17], 2] as const;
/** Returns how dark it is outside, from 0 by day to 1. All light in town depends on it. */
export const darkness = (hour: number): number => clamp((hour - SUNSETS[game.mgrGameTimer.getSeason() - 1]!) / DUSK, 0, 1);
/** `REDDENS`: hour from which the streets turn red, in every season. `SUNSET`: hours until they are red. */
const [REDDENS, SUNSET] = [15.5, 1.5];
/** `glow`: how red the evening is, 0–1. `starlight`: how bright moon and stars are, 0–1. They come out in the second half of dusk. */
const [glow, starlight] = [(hour: number) => clamp((hour - REDDENS) / SUNSET, 0, 1), (dark: number) => clamp(2 * dark - 1, 0, 1)];
/** Whether moon and stars are out, so that no text calls it day. */
export const isDark = (): boolean => starlight(darkness(game.mgrGameTimer.getHour())) > 0;

/** Returns the colour of clouds, which only get darker at night. */
function cloudLight(dark: number): number {
  const light = Math.round(255 * (1 - 0.55 * dark));
  return (light << 16) | (light << 8) | Math.min(255, light + 40);
}

/** Shows the weather and the evening of the town in a window that is drawn with a sunny day behind it. */
class WindowSky extends Component {
  rain!: Node;
  snow!: Node;
  dusk!: Node;
  night!: Node;
  bars!: Node;

  override update(): void {
    const { mgrWeather } = game;
    const { rain, snow, dusk, night, bars } = this;
    const hour = shownHour();
    const dark = darkness(hour);
    // Windows are also shown on the title screen, where there is no weather yet: the sky is clear.
    const clouds = mgrWeather?.isRain() ? rain : mgrWeather?.isSnow() ? snow : null;
    for (const pane of [rain, snow]) pane.opacity = pane === clouds ? 255 : 0;
    dusk.opacity = clouds ? 0 : 255 * glow(hour);
    night.opacity = clouds ? 0 : 255 * starlight(dark);
    if (clouds) clouds.color = cloudLight(dark);
    // The bars belong to the window's frame, so they are as light or dark as the room.
    bars.color = this.node.parent!.color;
    bars.opacity = clouds ? 255 : dusk.opacity;
  }
}

/** Layer below everything in the scene, also below the player. */
const GROUND = -2;
/** Red, green and blue that a sunset leaves, of 255 each. */
const RED_SKY = [255, 206, 204] as const;
/** Lets a place outdoors turn red and dark with the town. The night's picture is loaded in the evening, and the clouds when rain or snow begins. */
class Nightfall extends Component {
  path = '';
  size = { width: 0, height: 0 };
  bSun = false;
  private night: Node | null = null;
  private clouds: Node | null = null;

  override update(): void {
    const hour = shownHour();
    const dark = darkness(hour);
    const red = glow(hour) * (1 - dark);
    this.node.needComponent(Daylight).color = RED_SKY.reduce((color, full) => (color << 8) | Math.round(255 - (255 - full) * red), 0);
    if (this.bSun) this.drawClouds(dark);
    if (dark > 0) this.night ??= this.node.addChild(picture(this.path, this.size), GROUND);
    if (!this.night) return;
    this.night.opacity = 255 * dark;
    this.night.color = this.node.color;
  }
  private drawClouds(dark: number): void {
    const bFalls = game.mgrWeather?.isRainOrSnow() ?? false;
    if (bFalls && !this.clouds) {
      const { width, height } = this.size;
      this.clouds = this.node.addChild(picture('scene/clouds', { width, height: width / 6 }), GROUND + 1);
      this.clouds.name = 'clouds';
      this.clouds.y = (height - width / 6) / 2;
    }
    if (!this.clouds) return;
    this.clouds.active = bFalls;
    this.clouds.color = cloudLight(dark);
  }
}

/** Lays the sky over the glass of one window. `size`: scale against a window of `scene/`. */
export function windowSky(parent: Node, { x, y, size }: { x: number; y: number; size: number }): Node {
  const node = parent.addChild(new Node('sky')).setPosition(x, y);
  const pane = (name: string): Node => {
    const glass = node.addChild(picture(`game/home/${name}`, { width: size * PANE.width, height: size * PANE.height }));
    glass.opacity = 0;
    return glass;
  };
  Object.assign(node.addComponent(WindowSky), {
    rain: pane('paneRain'),
    snow: pane('paneSnow'),
    dusk: pane('paneDusk'),
    night: pane('paneNight'),
    bars: pane('paneBars'),
  });
  return node;
}

/** Lays the sky over every window of a room of `scene/`. `size`: scale against its picture. */
export function skyInWindows(room: Node, at: string, size: number): void {
  const places: Partial<Record<string, readonly number[]>> = windows;
  for (const x of places[at] ?? places[`${at}Day`] ?? []) windowSky(room, { x: size * x, y: size * UP, size });
}

/**
 * A picture of a place, with the town's present weather, sky and time.
 * `at`: a place of `scene/`, or the whole path of a game's room. Outdoors the sky is above the place, and indoors in its windows; wall clocks show
 * the time. `art/scenes/windows.ts` lists windows and clocks. `windowSky` lays the sky over any other window that is drawn with a sunny day.
 * @piece screens
 */
export function scenePicture(at: string, width: number): Node {
  const size = width / SCENE;
  const scene = picture(at.includes('/') ? at : `scene/${at}`, { width, height: 0.4 * width });
  skyInWindows(scene, at, size);
  hangClock(scene, at, size);
  if (inTheOpen.has(at))
    Object.assign(scene.addComponent(Nightfall), {
      path: `scene/${at}AtNight`,
      size: { width, height: 0.4 * width },
      bSun: underTheSun.has(at),
    });
  return scene;
}
