import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { pop } from '@/kit/bite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vZelianPage1.prefab';

const PLAYER = 0;
const CARDS = [1, 2, 3] as const;
const QUESTION = '确定要选择她作为心仪女生吗,如果与其他女生成为男女朋友,女朋友将强制变为心仪女生!';

/** The cards of the heroines, of whom the player can choose one. */
export class vZelianPage1 extends view<typeof prefab, { closeCallback?: () => void }>() {
  private npcIds: number[] = [];
  private bHaveGirlFriend = false;

  override onResourceLoaded(): void {
    this.buildUi();
  }
  private buildUi(): void {
    const { mgrLove } = game;
    const final = mgrLove.getFinalLoverId();
    this.npcIds = Object.values(cfg.get_choose_love_app_npc_db_map())
      .map(({ id }) => id)
      .filter((id) => id !== PLAYER && (final ? id === final : !mgrLove.isDisappeared(id)));
    for (const [i, k] of CARDS.entries()) {
      const row = cfg.get_choose_love_app_npc_db(this.npcIds[i] ?? PLAYER)!;
      this[`buttonCard${k}`].node.active = i < this.npcIds.length;
      show(this[`spriteHead${k}`], row.headIcon);
      show(this[`spriteTag${k}`], row.tagIcon);
      this[`labelName${k}`].string = row.name;
      this[`labelTag${k}`].string = row.tag;
      this[`labelIntroduce${k}`].string = row.introduce;
    }
    this.refreshInfo();
  }
  private refreshInfo(): void {
    const { mgrLove } = game;
    const heart = mgrLove.getHeartGirlNpcId();
    this.bHaveGirlFriend = this.npcIds.includes(heart);
    for (const [i, npcId] of this.npcIds.entries()) {
      const k = CARDS[i]!;
      const bKnown = mgrLove.isKnowEachOther(npcId);
      const { cardIcon } = cfg.get_choose_love_app_npc_db(npcId)!;
      show(this[`spriteCard${k}`], bKnown ? cardIcon : cardIcon.replace('card', 'stranger'));
      this[`nodeShow${k}`].active = bKnown;
      this[`nodeLock${k}`].active = !bKnown;
      this[`nodeBreakUp${k}`].active = mgrLove.isBreakWithNpc(npcId);
      this[`nodeHeart${k}`].active = npcId === heart;
      // The chosen card leans towards the player.
      tween(this[`buttonCard${k}`].node)
        .to(0.24, { angle: npcId === heart ? 2.5 : 0, scale: npcId === heart ? 1.02 : 0.97 }, ease.backOut)
        .start();
    }
  }

  clickCard(index: number): void {
    const { mgrLove, mgrTip } = game;
    const npcId = this.npcIds[index];
    if (npcId === undefined) return;
    const bHers = npcId === mgrLove.getHeartGirlNpcId();
    if (this.bHaveGirlFriend) mgrTip.showMsgTip(bHers ? '她已经是你的心仪女生了哦,好好努力吧!' : '已经有了心仪的女生,好好努力吧!');
    else if (mgrLove.isBreakWithNpc(npcId)) mgrTip.showMsgTip('已经和她分手了哦,无法选择为心动女生!');
    else if (!mgrLove.isKnowEachOther(npcId)) mgrTip.showMsgTip('还和她素未相识哦,无法选择为心动女生!');
    else mgrTip.alertPrompt2('提示', QUESTION, '取消', '确定', null, () => this.giveHeart(npcId, index));
  }
  private giveHeart(npcId: number, index: number): void {
    game.mgrLove.setHeartGirlNpcId(npcId);
    this.refreshInfo();
    pop(this[`nodeHeart${CARDS[index]!}`]);
  }
  onTouchButtonCard1(): void {
    this.clickCard(0);
  }
  onTouchButtonCard2(): void {
    this.clickCard(1);
  }
  onTouchButtonCard3(): void {
    this.clickCard(2);
  }
}
