import { cfg } from '@/cfg';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { ENGAGEMENT_CONFIRM_STATE } from '../states';
import type prefab from './vZelianPage2.prefab';

const PLAYER = 0;
const SCALE = 0.72;

/** The proposal. Only a yes is saved. */
export class vZelianPage2 extends view<typeof prefab, { npcId: number; closeCallback?: () => void }>() {
  override onResourceLoaded(): void {
    const { npcId } = this.context;
    const self = addPlayer(this.nodeSpineSelf, SCALE);
    self.scaleX = -SCALE;
    self.play('ty_idle');
    this.nodeSpineLover.show(cfg.get_plot_npc_db(npcId)?.spineId ?? '');
    this.labelDescSelf.string = cfg.get_choose_love_app_npc_db(PLAYER)?.loveDeclaration ?? '';
    this.labelDescLover.string = cfg.get_choose_love_app_npc_db(npcId)?.loveDeclaration ?? '';
    this.showStage();
  }
  private showStage(): void {
    const bSaid = game.mgrLove.getEngagementConfirmState(this.context.npcId) === ENGAGEMENT_CONFIRM_STATE.FINISHED;
    this.nodeStage1.active = !bSaid;
    this.nodeStage2.active = bSaid;
  }

  onTouchButtonAgree(): void {
    game.mgrLove.setEngagementConfirmState(this.context.npcId, ENGAGEMENT_CONFIRM_STATE.FINISHED);
    this.showStage();
  }
  onTouchButtonRefuse(): void {
    this.context.closeCallback?.();
  }
  onTouchButtonBack(): void {
    this.context.closeCallback?.();
  }
  onTouchButtonList(): void {
    game.mgrDirector.openDialog('vZelianMarryListDialog', { npcId: this.context.npcId });
  }
}
