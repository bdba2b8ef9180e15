import { BuildingBase } from '@/world/actors/BuildingBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';

const place: TitlePlace = { interactiveDisX: 100, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 95 };

/** Something in the street that can be borrowed for a video. Visible only while it is offered. */
export abstract class VideoStand extends BuildingBase {
  protected abstract readonly video: string;
  protected abstract isFree(): boolean;
  protected abstract borrow(): void;

  override updateInSight(): void {
    const bThere = this.isFree() && game.mgrAd.preCheckAdNoCd(this.video);
    this.opacity = bThere ? 255 : 0;
    if (!bThere) this.hideInteractiveTitle();
    else this.showSpecialInteractiveTitle({ label: '使用', kind: 'take', deed: 'raised-hand', place, onClick: () => this.borrow() });
  }
}
