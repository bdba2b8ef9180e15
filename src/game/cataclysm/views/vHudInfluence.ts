import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { showInfluence } from '../standing/plate';
import type prefab from './vHudInfluence.prefab';

const [APPEARS, STAYS] = [0.3, 2];

export interface InfluenceChange {
  beforeInfluence: number;
  curInfluence: number;
  why: string;
}

/** From the flood on this shows the player's influence, where their title was before. */
export class vHudInfluence extends hudPart<typeof prefab>() {
  protected override readonly every = 1;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_INFLUENCE_CHANGE: this.onMsgInfluenceChange });
  }
  protected override refresh(): void {
    showInfluence(this.labelInfluence, this.spriteInfluenceBg);
    const days = game.mgrCataclysm4.restInfluenceStarActivity();
    this.nodeInfluenceStar.active = days > 0;
    this.labelStarDays.string = `${days}天`;
    this.nodeStarResult.active = days > 0 && game.mgrCataclysm4.isResultOut();
  }
  onMsgInfluenceChange({ beforeInfluence, curInfluence, why }: InfluenceChange): void {
    const bUp = curInfluence > beforeInfluence;
    (bUp ? this.labelUpBefore : this.labelDownBefore).string = String(beforeInfluence);
    (bUp ? this.labelUpAfter : this.labelDownAfter).string = String(curInfluence);
    (bUp ? this.labelUpWhy : this.labelDownWhy).string = why;
    this.hide(bUp ? this.nodeInfluenceDown : this.nodeInfluenceUp);
    const node = bUp ? this.nodeInfluenceUp : this.nodeInfluenceDown;
    this.hide(node);
    node.active = true;
    node.opacity = 0;
    tween(node)
      .to(APPEARS, { opacity: 255 })
      .delay(STAYS)
      .call(() => this.hide(node))
      .start();
  }
  private hide(node: Node): void {
    stopTweens(node);
    node.active = false;
  }
  protected override leave(): void {
    this.hide(this.nodeInfluenceUp);
    this.hide(this.nodeInfluenceDown);
  }

  onTouchButtonInfluence(): void {
    game.mgrDirector.openDialog('vCataclysm2InfluenceDialog');
  }
}
