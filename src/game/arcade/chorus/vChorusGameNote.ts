/*
 * Shows one bird as three stacked pictures: rays, the bird at rest and the singing bird, with the
 * first and last invisible until it sings. A right and a wrong note differ in sound and paint but
 * share one flash, which swaps the pictures for half a second and then restores the bird at rest.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { ViewBase } from '@/zvframework/view/ViewBase';

export const SIZE = 96;
const BIRD = { width: 120, height: 96 } as const;
const RAYS = 150;

/** A bird that sings one note. Each bird keeps its note when the birds change places. */
export class vChorusGameNote extends ViewBase<{ id: number }> {
  private readonly nodeHighLight = picture('2d/ui/kit/rays', { width: RAYS, height: RAYS });
  private readonly nodeSimple: Node;
  private readonly iconHighLight: Node;

  constructor(context: { id: number }) {
    super(context);
    const { icon1, icon2 } = cfg.get_chorus_note_db(context.id)!;
    this.setContentSize(SIZE, SIZE);
    this.addChild(this.nodeHighLight).opacity = 0;
    this.nodeSimple = this.addChild(picture(icon1, BIRD));
    this.iconHighLight = this.addChild(picture(icon2, BIRD));
    this.iconHighLight.opacity = 0;
  }
  get id(): number {
    return this.context.id;
  }
  showHighLight(): void {
    game.mgrSound.play(cfg.get_chorus_note_db(this.id)!.soundId);
    this.flash('setNormal');
  }
  showWrong(): void {
    game.mgrSound.play(SOUND.wrongNote);
    this.flash('setGray');
  }
  private flash(paint: 'setNormal' | 'setGray'): void {
    for (const node of [this.nodeHighLight, this.iconHighLight]) {
      // The paint stays on the sprite after the flash, so a normal flash has to undo an earlier
      // gray one.
      game.mgrShader[paint](node.getComponent(Sprite)!);
      stopTweens(node);
      node.opacity = 255;
      tween(node).to(0.5, { opacity: 100 }).set({ opacity: 0 }).start();
    }
    // Without this, the delayed step of an earlier flash could bring back the bird at rest in the
    // middle of the new one.
    stopTweens(this.nodeSimple);
    this.nodeSimple.opacity = 0;
    this.scale = 1.16;
    stopTweens(this);
    tween(this as Node)
      .to(0.5, { scale: 1 })
      .start();
    tween(this.nodeSimple).delay(0.5).set({ opacity: 255 }).start();
  }
}
