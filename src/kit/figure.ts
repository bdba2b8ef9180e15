import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { name, type Place, settle } from './build';
import { type Look, ownLook, wearLook, wearUniform } from './look';
import { type Piece, piece } from './piece';

/** Somebody or something that moves on a screen: its feet are where the node is. */
export class Figure extends Component {
  private shown: Spine | null = null;

  /**
   * Shows a row of `spine_db` in one of its motions, or nobody for an empty one. A figure that is there already only changes its motion. Without a
   * `skin` the player wears what he has on today. `wears`: by slot, empty takes it off.
   */
  show(id: string, motion = 'idle', skin?: string, wears: Record<string, string> = {}): void {
    if (this.shown?.id !== id) {
      this.leave();
      this.shown = id ? game.mgrPool.get('spine', id) : null;
      if (this.shown) this.node.addChild(this.shown);
      // Nobody breathes in step with his neighbours.
      this.shown?.skeleton.advance(Math.abs(this.node.worldBounds.x * 0.013) % 3);
    }
    const bPlayer = id === game.mgrGameRole.figure;
    if (this.shown && bPlayer && skin) wearUniform(this.shown, skin);
    else if (this.shown && bPlayer) wearLook(this.shown, ownLook());
    else this.shown?.trySetSkin(skin ?? 'normal');
    for (const [slot, thing] of Object.entries(wears)) this.shown?.trySetAttachment(slot, thing);
    if (this.shown?.getCurAnimation() !== motion) this.shown?.play(motion);
  }
  /** As soon as he can be seen; at once when there is nobody. */
  whenThere(then: () => void): void {
    if (this.shown) this.shown.waitLoadingFinished(then);
    else then();
  }
  /** How quickly he moves: 1 as always, 0 not at all. */
  pace(scale: number): void {
    this.shown?.setTimeScale(scale);
  }
  /** Lets one motion flow over into the other, without a jerk. */
  mix(from: string, to: string, seconds: number): void {
    this.shown?.trySetMix(from, to, seconds);
  }
  /**
   * Shows another player, as his look says: `lookOfList` reads what letters and groups carry, `lookOfRank` what boards do. Without a look the
   * figure stays as it is.
   * @piece screens
   */
  showPlayer(look: Look | null, motion = 'ty_idle'): void {
    if (!look) return;
    this.show(game.mgrGameRole.getRoleRes('spineBase') ?? 'spine/role', motion);
    if (this.shown) wearLook(this.shown, look);
  }
  private leave(): void {
    if (this.shown) game.mgrPool.put(this.shown);
    this.shown = null;
  }
  override onDestroy(): void {
    this.leave();
  }
}

/**
 * Somebody of `spine_db` who moves on a screen: `figure('figureWorker', 0.7)` places him, `show('NPCHotel', 'wave')` says who and what, `mix` lets
 * one motion flow over into another, `pace` slows him down or holds him. Looks to the left as he is drawn; `right` turns him round.
 * @piece screens
 */
export const figure = <const N extends string>(field: N, scale: number, place: Place & { right?: boolean } = {}): Piece<{ [K in N]: Figure }> =>
  piece(() => {
    const node = settle(new Node(), place);
    node.scaleX = place.right ? -scale : scale;
    node.scaleY = scale;
    return name(node, field, node.addComponent(Figure), place);
  });
