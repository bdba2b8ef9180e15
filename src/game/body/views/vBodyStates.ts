import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { E_PLAYER_STATE, type PlayerState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { getNumberStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type prefab from './vBodyStates.prefab';

const states = { Full: E_PLAYER_STATE.full, Feel: E_PLAYER_STATE.feel, Healthy: E_PLAYER_STATE.healthy } as const;
const inks = { Full: color.food, Feel: color.mood, Healthy: color.health } as const;
const names = Object.keys(states) as (keyof typeof states)[];

/** Design units that a changed number rises. If it rose further, it would seem to belong to the bar above. */
const RISE_HEIGHT = 10;

/** The bars of mood, fullness and health, for screens on which these change. */
export class vBodyStates extends view<typeof prefab>() {
  /** Changes since the last frame, added up so that a meal and the minutes it takes appear as one number. */
  private readonly changes = new Map<PlayerState, number>();

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_STATE_CHANGED: ({ type, amount }) => this.changes.set(type, (this.changes.get(type) ?? 0) + amount),
    });
    this.fillData(0);
  }

  /** Compares the numbers in each frame, because hunger over time sends no message. */
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const isBehind = (name: (typeof names)[number]) => this[`label${name}`].string !== String(game.mgrPlayerState.getStateNumByType(states[name]));
    if (names.some(isBehind)) this.fillData(0.4);
    for (const [type, amount] of this.changes) this.rise(type, amount);
    this.changes.clear();
  }

  /** Shows the changed amount, floating up from its bar. */
  private rise(type: PlayerState, amount: number): void {
    const name = names.find((one) => states[one] === type);
    const text = getNumberStr(amount);
    if (!name || text === '0') return;
    const { node } = words(text, 'bigNumber', { color: inks[name], outline: { color: color.ink, width: 5 } });
    const from = this[`label${name}`].node.worldBounds;
    const { x, y } = this.toLocal({ x: from.x - 24, y: from.y + from.height / 2 });
    this.addChild(node, 5).setPosition(x, y);
    tween(node)
      .to(0.6, { y: y + RISE_HEIGHT }, ease.quadOut)
      .to(0.3, { opacity: 0 })
      .removeSelf()
      .start();
  }

  private fillData(seconds: number): void {
    for (const name of names) {
      const now = game.mgrPlayerState.getStateNumByType(states[name]);
      this[`label${name}`].string = String(now);
      const bar = this[`bar${name}`];
      stopTweens(bar);
      const progress = now / game.mgrPlayerState.getStateMaxNumByType(states[name]);
      if (seconds > 0) tween(bar).to(seconds, { progress }, ease.quadOut).start();
      else bar.progress = progress;
    }
  }
}
