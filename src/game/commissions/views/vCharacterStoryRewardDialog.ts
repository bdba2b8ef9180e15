import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCharacterStoryRewardDialog.prefab';

/** Extra height of the text once the reward is taken, in design units. */
const EXTRA_TEXT_HEIGHT = 150;
const CELL = 60;
/** Smallest height of the text at which a thumb can still scroll it. */
const MIN_TEXT_HEIGHT = 48;

/** A story of the book, with its reward. */
export class vCharacterStoryRewardDialog extends dialog<typeof prefab, { storyId: number }>() {
  private height0 = 0;

  override onResourceLoaded(): void {
    for (const [itemId, amount] of cfg.get_character_story_db(this.context.storyId)!.rewards)
      this.nodelayout.addChild(game.mgrDirector.createView('vCharacterStoryRewardItem', { itemId, amount }).setContentSize(CELL, CELL));
    this.height0 = this.nodeView.node.height;
    this.fill();
  }
  private fill(): void {
    const { storyId } = this.context;
    const { mgrCharacterStory } = game;
    mgrCharacterStory.tryUnlock(storyId);
    const { bUnlock, bObtain } = mgrCharacterStory.getCharacterStoryRewardState(storyId);
    const { title, content, des, unlockDesc } = cfg.get_character_story_db(storyId)!;
    this.labelTitle.string = title;
    this.showWho(bUnlock);
    this.labelDesc.string = bUnlock ? content : des;
    this.richTextDemand.string = `完成 “<color = #0A3644>${unlockDesc}</color>” 系列任务可领取`;
    this.nodeFishing.active = bObtain;
    this.nodeBg.active = !bObtain;
    // The visible part is as high as the text, up to the room there is.
    this.nodeView.node.height = clamp(this.labelDesc.node.height, MIN_TEXT_HEIGHT, this.height0 + (bObtain ? EXTRA_TEXT_HEIGHT : 0));
    this.nodeView.refit();
    lookLike(this.buttonReward, bUnlock ? 'main' : 'off');
  }

  /** Shows the person whose story this is, pale while the story is locked. */
  private showWho(bTold: boolean): void {
    const teller = Object.values(cfg.get_character_book_db_map()).find(({ storyIds }) => storyIds.includes(this.context.storyId));
    if (!teller) return;
    show(this.spriteWho, teller.header.replace(/face$/, 'smile'));
    this.spriteWho.node.opacity = bTold ? 255 : 80;
  }

  onTouchButtonReward(): void {
    if (this.bClosing) return;
    game.mgrCharacterStory.tryObtainReward(this.context.storyId);
    this.fill();
  }
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    MsgHandler.sendMsg(MESSAGE.MSG_REFRESH_CHARACTERBOOK);
    this.closeDialog();
  }
}
