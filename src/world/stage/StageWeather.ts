import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { darkness } from '@/kit/windowSky';
import { flat } from '@/kit/words';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';

/** Width of the widest screen, if it is 576 high. */
const WIDEST = 1640;
/** Opacity of the dark behind a window at night: things there can still be made out. */
const DARKEST = 170;

/**
 * Rain and snow over a stage, the same as in the town outside. Its node stands in the middle of the screen. `openSky` is the same as a part of a
 * prefab; the parts after it have a roof over them. `nightSky` also hides the moon of a painted night behind clouds. `glass(wall, pane)` shows rain
 * and snow behind a window or a glass door that is drawn with a sunny day.
 * @piece stage
 */
export class StageWeather extends Component {
  private falling: AnimNode | null = null;
  /** Shown while it rains or snows. */
  veil: Node | null = null;

  override update(): void {
    const effect = cfg.get_weather_effect_db(game.mgrWeather.getSky())?.effect;
    if (this.veil) this.veil.active = Boolean(effect);
    if (this.falling && this.falling.animData.id !== effect) this.clear();
    if (!effect || this.falling) return;
    this.falling = game.mgrPool.get('animNode', effect);
    if (!this.falling) return;
    this.node.addChild(this.falling);
    this.falling.play();
  }
  private clear(): void {
    if (this.falling?.isValid) game.mgrPool.put(this.falling);
    this.falling = null;
  }
  override onDestroy(): void {
    this.clear();
  }
}

/** Shows clouds whenever the sky isn't clear. */
class Clouds extends Component {
  clouds!: Node;
  override update(): void {
    this.clouds.active = game.mgrWeather.getSky() !== 'SUNNY';
  }
}

function sky(tint: number, opacity: number): Node {
  const node = new Node('weather');
  node.setPosition(0, 0);
  const veil = node.addChild(flat(tint, { width: WIDEST, height: 576, opacity }).build());
  node.addComponent(StageWeather).veil = veil;
  return node;
}
/** The sky over a place outdoors, as a part of a prefab. The parts after it have a roof over them. */
export const openSky: Piece = piece(() => sky(0x7f90b0, 70));

/** The sky over a picture of a clear night. Clouds hide its moon and stars if the sky isn't clear. */
export const nightSky: Piece = piece(() => {
  const node = sky(0x3d4470, 34);
  const clouds = node.addChild(picture('scene/nightClouds', { width: 1440, height: 240 })).setPosition(0, 168);
  node.addComponent(Clouds).clouds = clouds;
  return node;
});

/** Darkens a window by the hour, as in the town. */
class Dusk extends Component {
  override update(): void {
    this.node.opacity = DARKEST * darkness(game.mgrGameTimer.getHour());
  }
}

/**
 * Adds rain, snow and darkness to a pane of glass that is drawn with a sunny day behind it. `x` and `y` are its middle. `bShines`: the pane shines
 * itself, as a screen does, and doesn't get dark.
 */
export function glass(parent: Node, { x, y, width, height }: Rect, bShines = false): Node {
  const node = parent.addChild(new Node('glass')).setPosition(x, y).setContentSize(width, height);
  node.clip = node.localBounds;
  const veil = node.addChild(flat(0x7f90b0, { width, height, opacity: 150 }).build());
  if (!bShines) node.addChild(flat(0x1f2250, { width, height, opacity: 0 }).build()).addComponent(Dusk);
  const sky = node.addChild(new Node());
  sky.scale = 0.5;
  sky.addComponent(StageWeather).veil = veil;
  return node;
}
