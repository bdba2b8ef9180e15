/*
 * Fills one card from the player's level in a privilege and the rows of this level and the next.
 * Those two rows decide what shows: no current row means not yet owned, no next row means the top
 * is reached. A touch on either button goes to the dialog through `fOnLevelUp`, and the card
 * itself changes no level.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGameVipItem.prefab';

/**
 * Shared with the dialog, which starts this event and compares the message of success with it.
 */
export const VIDEO = AD_EVENT_DB_ID.kvideo_game_vip_upgrade;
/** Title and icon of each privilege, in the order of `vipId`, which begins at 1. */
const kinds = [
  ['打工', 'flexed-biceps'],
  ['卖货', 'convenience-store'],
  ['买东西', 'money-bag'],
  ['赶路', 'running-shoe'],
  ['睡觉', 'bed'],
] as const;

export class vGameVipItem extends view<typeof prefab>() {
  /**
   * Does nothing until the dialog sets it.
   */
  fOnLevelUp: (vipId: number) => void = () => {};
  private vipId = 0;

  @requireResourceLoaded
  fillData(vipId: number): void {
    this.vipId = vipId;
    const { mgrGameVip, mgrAd, mgrSdk } = game;
    const level = mgrGameVip.getVipLevel(vipId);
    const [cur, next] = [mgrGameVip.getConfig(vipId, level), mgrGameVip.getConfig(vipId, level + 1)];
    // `vipId` 1 is at index 0; an id beyond the list gets the first title and icon.
    const [title, icon] = kinds[vipId - 1] ?? kinds[0];
    this.labelKind.string = level ? `${title} ${level}级` : title;
    this.spriteHead.loadSpriteFrameAdaptDouble(`icon/${icon}`);
    // Without a video to watch neither button shows, but the texts still do.
    const canWatch = mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonGet.node.active = canWatch && !cur;
    this.buttonLevelUp.node.active = canWatch && cur !== undefined && next !== undefined;
    // Empty at the top level, because the lines below then tell the current effect instead of the
    // next one.
    this.labelCur.string = next ? (cur?.descs ?? '无') : '';
    this.nodeBg1.active = next !== undefined;
    this.nodeBg2.active = next === undefined;
    this.nodeLevelUp.active = next === undefined;
    // At least one of the two rows must exist, or this throws. A text with one line leaves the
    // second label empty.
    const [first = '', second = ''] = (next ?? cur)!.descs.split('\n');
    this.labelNext1.string = first;
    this.labelNext2.string = second;
    if (next) mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonGet(): void {
    this.fOnLevelUp(this.vipId);
  }
  onTouchButtonLevelUp(): void {
    this.fOnLevelUp(this.vipId);
  }
}
