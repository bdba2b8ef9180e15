/*
 * Fills one row of the letter list from a uid and passes presses on the row or its button to the
 * owner's callbacks with that uid. fillData has to run first, because until then a press would
 * report uid 0.
 */
import { POST_TYPE2 } from '#content/town/letters';
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { writerOf } from '../letter';
import type prefab from './vPostboxItem.prefab';

/**
 * A type2 without an entry here leaves the label empty.
 */
const kinds: Record<number, string> = {
  [POST_TYPE2.simple]: '玩家邮寄',
  [POST_TYPE2.reply]: '邮件回复',
  [POST_TYPE2.system]: '系统邮件',
  [POST_TYPE2.fillWish]: '满足心愿',
  [POST_TYPE2.applyResult]: '申请结果',
};

export class vPostboxItem extends view<typeof prefab, { fOnClick?(uid: number): void; fOnClickLook?(uid: number): void }>() {
  private uid = 0;

  @requireResourceLoaded
  fillData(uid: number, chosen: number): void {
    this.uid = uid;
    const info = game.mgrPostbox.getPostInfoByUid(uid);
    if (!info) return;
    const { base, bTaked, bLooked, bStar } = info;
    this.nodeBgSelect.active = uid === chosen;
    this.nodeBgUnselect.active = uid !== chosen;
    // One of the three icons shows, and taken wins over looked at: with bTaked true and bLooked
    // false, only nodeTaked is active.
    this.nodeUnLook.active = !bLooked && !bTaked;
    this.nodeUnTake.active = bLooked && !bTaked;
    this.nodeTaked.active = bTaked;
    this.nodeStar.active = bStar;
    this.labelFrom.string = writerOf(base);
    this.labelSays.string = cfg.get_postbox_send_pre_db(base.titleId)?.desc ?? '';
    this.labelType2.string = kinds[base.type2] ?? '';
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.uid);
  }
  onTouchButtonLook(): void {
    this.context.fOnClickLook?.(this.uid);
  }
}
