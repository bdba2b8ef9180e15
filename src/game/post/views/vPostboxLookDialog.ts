/*
 * Tells mgrPostbox that the letter has been looked at, then shows its texts, gifts and writer. The
 * texts are set once in onResourceLoaded. What the buttons can change is drawn by redraw, which
 * reads the letter anew after an action and closes the dialog if the letter is gone.
 */
import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import { lookOfList } from '@/kit/look';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { neighbourOf, SYSTEM_CODE, writerOf } from '../letter';
import { bodyOf } from '../sheet';
import { thingOf } from '../slots';
import type prefab from './vPostboxLookDialog.prefab';
import type { vPostboxLookItem } from './vPostboxLookItem';

/** Shows an opened letter. */
export class vPostboxLookDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    // The text grows downwards from its first line.
    this.labelContent.node.setAnchorPoint(0.5, 1);
    const { mgrPostbox, mgrAccount } = game;
    const { uid } = this.context;
    mgrPostbox.doLookPost(uid);
    const info = mgrPostbox.getPostInfoByUid(uid);
    if (!info) {
      this.closeDialog(true);
      return;
    }
    const { base } = info;
    const bOffice = base.sendUserId === SYSTEM_CODE;
    this.labelFrom.string = `寄信人：${writerOf(base)}`;
    this.labelCode.string = bOffice ? '' : mgrAccount.changeAccountToZeroByFull(base.sendUserId);
    this.labelPre.string = cfg.get_postbox_send_pre_db(base.titleId)?.desc ?? '';
    this.labelContent.string = bodyOf(base.contentId);
    // The cells get the uid too, because the taken mark belongs to the letter and not to a single
    // gift.
    this.nodeList.setCells('vPostboxLookItem', (item: vPostboxLookItem, gift: [number, number]) => item.fillData(gift, uid));
    this.nodePostbox.active = bOffice;
    if (!bOffice) this.showWriter();
    this.redraw();
  }
  private showWriter(): void {
    // The ! holds because onResourceLoaded calls this only after it has found the letter.
    const { base } = game.mgrPostbox.getPostInfoByUid(this.context.uid)!;
    // A writer listed in people has a look of their own there; otherwise the figure is dressed
    // from the equipIds stored in the letter.
    const neighbour = people[neighbourOf(base)]?.look;
    const look = neighbour && {
      headwearId: neighbour.headwear,
      clothId: neighbour.cloth,
      emoteId: 0,
      hairStyle: neighbour.hair,
      hairDyeId: neighbour.dye,
    };
    this.figureWriter.showPlayer(look ?? lookOfList(JSON.stringify(base.equipIds)), 'wave');
  }
  private redraw(): void {
    const info = game.mgrPostbox.getPostInfoByUid(this.context.uid);
    // This letter may have been deleted to make room for others.
    if (!info) {
      this.closeDialog();
      return;
    }
    const { bTaked, bStar, bReplied, base } = info;
    // Gifts whose id thingOf doesn't know are left out, so fewer can show than base.items holds.
    // Setting the data again also lets the cells pick up the taken state.
    this.nodeList.setDatas(base.items.filter(([id]) => thingOf(id)));
    this.buttonTake.node.active = !bTaked;
    this.buttonStar.node.active = !bStar;
    this.buttonReply.node.active = !bReplied && base.sendUserId !== SYSTEM_CODE;
  }

  onTouchButtonTake(): void {
    if (game.mgrPostbox.doTakePost(this.context.uid)) this.redraw();
  }
  onTouchButtonStar(): void {
    game.mgrPostbox.doStarPost(this.context.uid);
    this.redraw();
  }
  onTouchButtonReply(): void {
    // The callback can come after this dialog has closed, hence the isValid check.
    game.mgrPostbox.tryWriteLetter(this.context.uid, () => this.isValid && this.redraw());
  }
}
