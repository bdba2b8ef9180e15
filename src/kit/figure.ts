import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { name, type Place, settle } from './build';
import { type Look, ownLook, wearLook, wearUniform } from './look';
import { type Piece, piece } from './piece';

/** A person, animal or thing that moves on a screen. Its feet are where the node is. */
export class Figure extends Component {
  private shown: Spine | null = null;

  /**
   * Shows a figure of `spine_db` with an animation, or nothing if `id` is empty. If the figure is already shown, only its animation changes.
   * `skin`: if missing, the player's figure wears the clothes of today. `wears`: pictures by slot of the figure; '' empties a slot.
   */
  show(id: string, motion = 'idle', skin?: string, wears: Record<string, string> = {}): void {
    if (this.shown?.id !== id) {
      this.leave();
      this.shown = id ? game.mgrPool.get('spine', id) : null;
      if (this.shown) this.node.addChild(this.shown);
      // Figures begin at different moments of their animation, so that neighbours don't breathe in step.
      this.shown?.skeleton.advance(Math.abs(this.node.worldBounds.x * 0.013) % 3);
    }
    const bPlayer = id === game.mgrGameRole.figure;
    if (this.shown && bPlayer && skin) wearUniform(this.shown, skin);
    else if (this.shown && bPlayer) wearLook(this.shown, ownLook());
    else this.shown?.trySetSkin(skin ?? 'normal');
    for (const [slot, thing] of Object.entries(wears)) this.shown?.trySetAttachment(slot, thing);
    if (this.shown?.getCurAnimation() !== motion) this.shown?.play(motion);
  }
  /** Calls `then` once the figure has loaded, or at once if no figure is shown. */
  whenThere(then: () => void): void {
    if (this.shown) this.shown.waitLoadingFinished(then);
    else then();
  }
  /** Speed of the animation: 1 is the usual one, 0 stops it. */
  pace(scale: number): void {
    this.shown?.setTimeScale(scale);
  }
  /** Lets one animation change smoothly into the other. */
  mix(from: string, to: string, seconds: number): void {
    this.shown?.trySetMix(from, to, seconds);
  }
  /**
   * Shows another player with their own looks.
   * `lookOfList` reads a look from a letter or from a member of a group, `lookOfRank` from a ranking. Without a look the figure stays as it is.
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
 * A person, animal or thing of `spine_db` that moves on a screen. `figure('figureWorker', 0.7)` places it, and `show('NPCHotel', 'wave')` says which
 * figure and animation. `mix` lets one animation change smoothly into another, `pace` slows it down or stops it. Figures look to the left; `right`
 * turns them round.
 * @piece screens
 */
export const figure = <const N extends string>(field: N, scale: number, place: Place & { right?: boolean } = {}): Piece<{ [K in N]: Figure }> =>
  piece(() => {
    const node = settle(new Node(), place);
    node.scaleX = place.right ? -scale : scale;
    node.scaleY = scale;
    return name(node, field, node.addComponent(Figure), place);
  });
