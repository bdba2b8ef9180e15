import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { clamp } from '@/zvframework/tools/data';
import { two } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMapBuildAddSpeedDialog.prefab';

const COUPON = ItemConst.ITEM_ID_BUILD_SPEDD_ADD_ITEM;
const [RED, BROWN] = [0x832b1f, 0x281205];
const [DONE, ADDED] = [0x48a338, 0xffc53a];
/** Smallest part of the bar, so that it is never empty and each coupon shows. */
const LEAST = 0.01;
/** What the foreman says: the more of the remaining time the coupons save, the later the line. */
const grumbles = ['急什么，茶还烫着呢。', '行行行，我站起来了。', '茶洒了！……算你的。', '我鞋带还没系——哎！'];

/** Lets the player use coupons to finish building or removal earlier. */
export class vMapBuildAddSpeedDialog extends dialog<typeof prefab, { uid: number }>() {
  /** Seconds left, and share of the work done, when the dialog was opened. */
  private left = 0;
  private done: number = LEAST;
  private bBuilding = true;

  override onResourceLoaded(): void {
    const { mgrMapBuild, mgrGameTimer, mgrBag } = game;
    const info = mgrMapBuild.getBuildInfo(this.context.uid);
    const row = info && mgrMapBuild.getBuildDbData(info.buildId, info.lv);
    if (!info || !row) return;
    const owned = mgrBag.getItemAmount(COUPON);
    this.labelHaveAmount.string = `x${owned}`;
    this.bBuilding = info.bBuildIng;
    this.labelTitle.string = `加速${this.doing}`;
    this.left = Math.max(1, info.finishBuildTime - mgrGameTimer.getCurTime());
    this.done = clamp(1 - this.left / (HOUR * (info.bBuildIng ? row.buildTime : row.removeTime)), LEAST, 1);
    this.labelTime.string = `剩余时间：${two(this.left / 86_400)}天 ${two((this.left / HOUR) % 24)}时 ${two((this.left / 60) % 60)}分`;
    this.show(this.spriteCur, DONE, 0, this.done);

    const needed = Math.ceil(this.left / mgrMapBuild.couponSeconds());
    const usable = Math.min(needed, owned);
    const top = Math.max(usable, 1);
    this.labelMin.string = top === 1 ? '0' : '1';
    this.labelMax.string = String(top);
    this.picker.fOnChanged = (count) => this.refresh(count);
    this.picker.setRange(1, top, top);
    this.buttonUse.node.opacity = usable === 0 ? 140 : 255;
    const item = cfg.get_item_template_db(COUPON)!;
    this.richTextItemDesc.string = `物品说明：<color=#0a6f60>${item.desc}</c>`;
    this.richTextItemAccess.string = `获取途径：<color=#0a6f60>${item.access}</c>`;
  }
  private get doing(): string {
    return this.bBuilding ? '修建' : '拆除';
  }
  private show(sprite: Sprite, color: number, start: number, range: number): void {
    sprite.type = 'filled';
    sprite.node.color = color;
    sprite.fill = { kind: 'horizontal', start, range };
  }

  private secondsOf(count: number): number {
    return count * game.mgrMapBuild.couponSeconds();
  }
  private refresh(count: number): void {
    const seconds = this.secondsOf(count);
    const added = clamp((seconds / this.left) * (1 - this.done), LEAST, Math.max(LEAST, 1 - this.done));
    this.show(this.spriteAdd, ADDED, this.done, added);
    const percent = Math.min(100, 100 * (this.done + added)).toFixed(2);
    this.richTextDesc.string = `是否使用<color=#832b1f>${count}</c>张建造加速券，减少<color=#0a3d3e>${Math.round(seconds / 60)}</c> 分钟，加速后建筑的${this.doing}进度为${percent}%?`;
    this.labelMax.node.color = game.mgrBag.getItemAmount(COUPON) < count ? RED : BROWN;
    this.keeper.say(grumbles[Math.min(grumbles.length - 1, Math.floor((4 * seconds) / this.left))]!);
  }

  onTouchButtonAccess(): void {
    this.nodeAccess.active = !this.nodeAccess.active;
  }
  onTouchButtonCancel(): void {
    this.closeDialog();
  }
  onTouchButtonUse(): void {
    if (this.bClosing) return;
    const count = this.picker.value;
    if (game.mgrMapBuild.reduceBuildTime(this.context.uid, count, this.secondsOf(count))) this.closeDialog();
  }
}
