import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';

/** Rain and snow before a stage, as in the town outside: its node stands in the middle of the screen. */
export class StageWeather extends Component {
  private falling: AnimNode | null = null;

  override update(): void {
    const effect = cfg.get_weather_effect_db(game.mgrWeather.getCurWeater().weather)?.effect;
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
