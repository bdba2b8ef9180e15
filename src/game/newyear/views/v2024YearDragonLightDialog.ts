/*
 * Shows the lantern filling up with gifts over time and lets the player light it, feed it and
 * collect from it. A refresh each second lets the manager gather what is due, then redraws texts,
 * buttons and body from the result; grow turns the share of time into sizes, and showGifts redraws
 * the gifts if they changed. Taps on the buttons go to the manager first and refresh afterwards.
 * The dragon's speech is set apart from the refresh, so a line stays until the next tap.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { formatTime } from '@/zvframework/tools/texts';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearDragonLightDialog.prefab';
import type { v2024YearDragonLightRewardItem } from './v2024YearDragonLightRewardItem';

/** Scale of the belly when it is empty and when it is full. Below: the places of head and tail. */
const [THIN, ROUND] = [0.7, 1.02];
/**
 * Same as the x of nodeBelly in the layout.
 */
const BELLY_X = -264;
/**
 * Offset from the belly's middle is from + round * scale. An empty belly of 0.7 puts the head at
 * −264 + 48 + 92.4 = −123.6, a full one of 1.02 at about −81.4.
 */
const HEAD = { from: 48, round: 132 };
/**
 * The tail goes the other way, so round is subtracted: from about −402.8 when empty to −436.1 when
 * full.
 */
const TAIL = { from: -66, round: 104 };
const ASLEEP = 0x9a90b4;
const INSIDE = 0x8a3a2a;

const lines = {
  dark: '呼……噜……',
  hungry: '你先走，你走了我才吃得下。',
  eating: '嚼着呢。时间有点塞牙。',
  full: '装、装不下了……嗝。',
  burp: '嗝——！',
  poor: '福结？今天那三件事，做一件有五个。',
};
/**
 * By level id, which counts from 1; higher ids than listed use the last name.
 */
const levels = ['小龙灯', '胖龙灯', '大胖龙灯', '龙王灯'];

/** The dragon lantern seen close up, with its gifts inside. */
export class v2024YearDragonLightDialog extends dialog<typeof prefab>() {
  /**
   * Gifts drawn last, as text. It starts as null because an empty list gives '', and the first
   * call has to draw even then.
   */
  private shown: string | null = null;

  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.bFullScreen = true;
    this.nodeList.setCells('v2024YearDragonLightRewardItem', (item: v2024YearDragonLightRewardItem, gift: { itemId: number; amount: number }) =>
      item.fillData(gift),
    );
    tween(this.spriteHead.node).to(1.4, { angle: 3 }, ease.sineInOut).to(1.4, { angle: -2 }, ease.sineInOut).repeat().start();
    tween(this.nodeTail).to(0.9, { angle: 7 }, ease.sineInOut).to(0.9, { angle: -5 }, ease.sineInOut).repeat().start();
    this.refresh();
    // Comes after refresh, which may have added gifts that change the line.
    this.labelDragon.string = this.lineNow();
    Timer.callLoop(1, () => this.refresh(), this);
  }

  /**
   * The order decides: a full lantern has gifts too, so fullness is asked before the gifts.
   */
  private lineNow(): string {
    const { mgrNewYear2024: feast } = game;
    if (!feast.isOpenedDragonLight()) return lines.dark;
    if (feast.isDragonLightOfflineTimeFull()) return lines.full;
    return feast.getDragonLightGifts().length > 0 ? lines.eating : lines.hungry;
  }

  private refresh(): void {
    const { mgrNewYear2024: feast, mgrBag } = game;
    // This dialog stops the town, so it has to let the lantern collect gifts itself.
    feast.tryGenerateDragonLightReward(0);
    const bLit = feast.isOpenedDragonLight();
    const row = feast.getDragonLightLevelConfig();
    const seconds = feast.getDragonLightOfflinePassedTime();
    // Seconds until the lantern is full: 8 hours give 28800, so 7200 seconds passed fill the bar
    // to 0.25.
    const whole = 3600 * row.maxAccumulateHour;
    this.nodeLit.active = bLit;
    this.nodeDark.active = !bLit;
    const knots = mgrBag.getItemAmount(ItemConst.ITEM_ID_YEAR2024_FU_JIE);
    this.labelKnots.string = String(knots);
    this.labelLevel.string = bLit ? (levels[row.id - 1] ?? levels.at(-1)!) : '没点亮的龙灯';
    this.labelPortions.string = bLit ? `能装${row.maxAccumulateHour}个钟头` : '';
    // The keys are the units in the text and each value is a pair of minutes and amount: [10, 2]
    // for wood gives 每10分钟攒2根龙木.
    const appetite = { 根龙木: row.dragonLightCloudOffline, 个福结: row.dragonLightFuJieOffline, 元: row.dragonLightMoneyOffline };
    this.labelAppetite.string = Object.entries(appetite)
      .map(([unit, [minutes, amount]]) => `每${minutes}分钟攒${amount}${unit}`)
      .join('\n');
    this.barTime.progress = seconds / whole;
    this.labelTime.string = `${formatTime(seconds, '%H:%M:%S')} / ${formatTime(whole, '%H:%M:%S')}`;
    // Undefined when there is nothing further to raise to; the feeding button is then hidden.
    const next = feast.getNextDragonLight();
    this.buttonRaise.node.active = bLit && next !== undefined;
    this.labelRaise.string = `喂大一点 ${next?.cost}个`;
    this.labelLight.string = `点亮它 ${next?.cost}个`;
    // Lighting and feeding both buy the next level, so one price check serves both buttons.
    const bEnough = next !== undefined && knots >= next.cost;
    lookLike(this.buttonLight, bEnough ? 'main' : 'off');
    lookLike(this.buttonRaise, bEnough ? 'plain' : 'off');
    this.grow(bLit, seconds / whole);
    this.showGifts(bLit);
  }
  /**
   * part is the filled share from 0 to 1. At 0.25 the scale is 0.7 + 0.32 * 0.25 = 0.78 and the
   * glow's opacity 131.25; at 1 the opacity reaches 255.
   */
  private grow(bLit: boolean, part: number): void {
    const size = THIN + (ROUND - THIN) * part;
    this.nodeBelly.scale = size;
    this.spriteHead.node.x = BELLY_X + HEAD.from + HEAD.round * size;
    this.nodeTail.x = BELLY_X + TAIL.from - TAIL.round * size;
    this.nodeGlow.active = bLit;
    this.nodeGlow.opacity = 90 + 165 * part;
    this.spriteHead.loadSpriteFrame(`game/wishes/${bLit ? 'head' : 'headAsleep'}`);
    // White leaves the pictures in their own colours.
    for (const node of [this.spriteBelly.node, this.spriteHead.node, this.nodeTail]) node.color = bLit ? 0xffffff : ASLEEP;
  }
  private showGifts(bLit: boolean): void {
    const gifts = bLit ? game.mgrNewYear2024.getDragonLightGifts() : [];
    // Nested pairs become one flat text, such as 101,2,102,5, so a new gift or a changed amount
    // makes a difference. Equal text skips rebuilding the list each second.
    const shown = String(gifts);
    if (shown === this.shown) return;
    this.shown = shown;
    this.labelAppetite.node.active = gifts.length === 0;
    this.nodeList.setDatas(gifts.map(([itemId, amount]) => ({ itemId, amount })));
    // The belly has room for the first four gifts; further ones appear in the list alone.
    for (const [i, sprite] of [this.spriteInside1, this.spriteInside2, this.spriteInside3, this.spriteInside4].entries()) {
      const itemId = gifts[i]?.[0];
      sprite.node.active = itemId !== undefined;
      sprite.node.color = INSIDE;
      sprite.node.opacity = 150;
      if (itemId) sprite.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    }
  }

  onTouchButtonReceive(): void {
    if (this.bClosing) return;
    const { mgrNewYear2024: feast } = game;
    // Success is seen by the field getting a new value. An object changed in place would compare
    // as equal and count as nothing received.
    const before = feast.record.dragonLightRewardedInfo;
    feast.receiveDragonLightOfflineReward();
    if (feast.record.dragonLightRewardedInfo === before) return;
    this.refresh();
    this.labelDragon.string = lines.burp;
    // Stops a pop that is still running, so two tweens don't pull at the same scale.
    stopTweens(this.nodeSays);
    tween(this.nodeSays).set({ scale: 0.6 }).to(0.4, { scale: 1 }, ease.backOut).start();
  }
  onTouchButtonLight(): void {
    this.onTouchButtonRaise();
  }
  onTouchButtonRaise(): void {
    if (this.bClosing) return;
    // A non-empty answer is the reason for refusal and is shown as it is; an empty one means the
    // level went up.
    const refused = game.mgrNewYear2024.raiseDragonLight();
    if (refused) game.mgrTip.showMsgTip(refused);
    else {
      this.refresh();
      // The button now costs more than the player has read, so a quick second tap is ignored.
      coverAnswers([this.buttonRaise.node]);
    }
    this.labelDragon.string = refused ? lines.poor : this.lineNow();
  }
}
