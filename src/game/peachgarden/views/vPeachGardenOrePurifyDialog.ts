/*
 * Runs a timing game that refines crushed ores and then sells them. At loading, the ores named in
 * the context are merged by type into oreTypeInfo, which everything later reads and changes.
 * update sweeps the slider; a press freezes it, and after a pause judge compares it with the three
 * zones. scrubbed then applies the result to the types, redraws them and lays out new zones for
 * the next press. Selling pays for the types, deletes the ores and opens the bill.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, PAID_FOR } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { mark } from '@/world/stage/thought';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { exact } from '@/zvframework/tools/data';
import { random, randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { oreOf } from '../cells';
import type { PeachGardenPurifyCountRow } from '../rows';
import type { Scrub, vPeachGardenOperateRecord } from './vPeachGardenOperateRecord';
import type prefab from './vPeachGardenOrePurifyDialog.prefab';

const EASY = AD_EVENT_DB_ID.kvideo_peach_garden_easy_purify;
/**
 * Row of the count table that gives the zone widths in easy mode. The slider's speed still comes
 * from the row of the current count.
 */
const EASY_ROW = 99;
/**
 * The slider's centre is 0, so it runs from -HALF to HALF, and TRAVEL is one full sweep.
 */
const [HALF, TRAVEL] = [220, 440] as const;
/** Seconds of a scrub. */
const SCRUB = 1.5;
/**
 * Purity in percent at which a type is finished; further scrubs neither raise it nor cost it
 * weight.
 */
const FULL = 100;
/** Purity in percent from which on an ore looks clean. */
const CLEAN = 75;
const kinds = [1, 2, 3, 4, 5, 6] as const;

const yelps = ['那是我的肉！', '轻点！我是文物！', '我瘦了……', '毛巾！毛巾！'];
const sighs = ['舒服……', '左边，再左边。', '啊，见光了。', '我好像会发亮。'];

export interface OreType {
  oreType: number;
  /** Kilograms of pure metal. */
  weight: number;
  /**
   * Percent, capped at FULL.
   */
  pureness: number;
}

/** Washes ores. A press at the right moment raises their purity and costs little weight. */
export class vPeachGardenOrePurifyDialog extends dialog<typeof prefab, { oreOnlyIds: readonly number[] }>() {
  /**
   * Keyed by ore type. The objects are changed in place by each scrub.
   */
  private readonly oreTypeInfo: Record<number, OreType> = {};
  private readonly operateResults: Scrub[] = [];
  /**
   * Number of the coming scrub, starting at 1; picks the row for slider speed and zone widths.
   */
  private puriftCount = 1;
  private purifyCountConfig!: PeachGardenPurifyCountRow;
  private bLeft = false;
  /**
   * True while a scrub plays. It holds the slider still and blocks both another press and the
   * sale.
   */
  private bInPurify = false;
  private bEasyMode = false;
  private bSold = false;
  private records!: ReuseList<{ count: number; result: Scrub }, vPeachGardenOperateRecord>;
  private readonly guests: Record<number, Node> = {};

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    for (const uuid of this.context.oreOnlyIds) this.pool(uuid);
    this.records = this.nodeRecords.setCells('vPeachGardenOperateRecord', (cell: vPeachGardenOperateRecord, one: { count: number; result: Scrub }) =>
      cell.fillData(one),
    );
    this.purifyCountConfig = cfg.get_peach_garden_purify_count_db(1)!;
    // Guests must be seated before showTypes, which looks up a guest for each type it shows.
    this.seatGuests();
    this.showTypes();
    this.layOut();
    this.buttonEasy.node.active = game.mgrAd.preCheckCanTriggerAdEvent(EASY);
    if (this.buttonEasy.node.active) game.mgrSdk.statisVideoPointEvent(EASY, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message is shared by other ad events, so the id has to be checked. Easy mode reaches
        // the zones at the next layOut, not at once.
        if (adEventId !== EASY) return;
        this.bEasyMode = true;
        this.buttonEasy.node.active = false;
      },
    });
  }
  /** Adds an ore to the ores of its type. All of them get the purity of the first one. */
  private pool(uuid: number): void {
    const item = game.mgrPeachGarden.getOreById(uuid);
    // An id that no longer has an ore is passed over.
    if (!item) return;
    const { oreId, weight, pureness } = oreOf(item);
    const { type } = cfg.get_peach_garden_ore_db(oreId)!;
    this.oreTypeInfo[type] ??= { oreType: type, weight: 0, pureness };
    // Only the metal counts: 5 kg at 40% adds 2 kg.
    this.oreTypeInfo[type].weight += (weight * pureness) / 100;
  }
  /**
   * Integer keys come out in ascending order, so plates and guests keep the same order on every
   * call.
   */
  private get types(): OreType[] {
    return Object.values(this.oreTypeInfo);
  }

  private seatGuests(): void {
    const { width } = this.nodeGuests;
    for (const [i, { oreType }] of this.types.entries()) {
      const guest = picture(`game/purify/guest${oreType}`);
      guest.scale = 0.86;
      guest.angle = (i % 2 ? 4 : -4) + i;
      // Spaces the guests evenly with a margin at both ends: three guests on a width of 440 stand
      // at -110, 0 and 110.
      this.guests[oreType] = this.nodeGuests.addChild(guest.setPosition(((i + 1) / (this.types.length + 1) - 0.5) * width, 0));
    }
  }
  private showTypes(): void {
    // Goes through all six plates, so those without a type are hidden.
    for (const n of kinds) {
      const type = this.types[n - 1];
      this[`nodeOre${n}`].active = type !== undefined;
      if (!type) continue;
      const { name, icon } = cfg.get_peach_garden_ore_type_db(type.oreType)!;
      show(this[`spriteIcon${n}`], icon);
      this[`labelName${n}`].string = name;
      this[`labelPureness${n}`].string = `${Math.floor(type.pureness)}%`;
      this[`labelWeight${n}`].string = game.mgrPeachGarden.handleOreWeight(type.weight);
      show(this.guests[type.oreType]!.getComponent(Sprite)!, `game/purify/guest${type.oreType}${type.pureness >= CLEAN ? 'Clean' : ''}`);
    }
  }

  // ——— scrubbing

  override update(dt: number): void {
    super.update?.(dt);
    // The slider also rests while a vPromptDialog is open, so no sweep is missed behind it.
    if (!this.isResourceLoaded() || this.bInPurify || DialogBase.CUR_VIEWS.vPromptDialog) return;
    // Past the last row of the table the previous row stays in use.
    this.purifyCountConfig = cfg.get_peach_garden_purify_count_db(this.puriftCount) ?? this.purifyCountConfig;
    // A duration of 2 s gives 220 units a second. Capping dt at 0.1 s keeps a long frame from
    // throwing the slider across the bar.
    const way = (TRAVEL / this.purifyCountConfig.duration) * Math.min(0.1, dt);
    const x = this.nodeSlider.x + (this.bLeft ? -way : way);
    // Turns at the ends: 215 plus 10 is 225, so it heads left from now on and is set back to 220.
    if (Math.abs(x) >= HALF) this.bLeft = x > 0;
    this.nodeSlider.x = Math.max(-HALF, Math.min(HALF, x));
  }
  private get judges(): [Node, Node, Node] {
    return [this.nodeJudge1, this.nodeJudge2, this.nodeJudge3];
  }
  /**
   * Places side, middle and side next to each other at a random spot inside the bar. Widths 40,
   * 60, 40 make 140, so the left edge falls between -220 and 80. Without a row the old zones
   * remain.
   */
  private layOut(): void {
    const row = cfg.get_peach_garden_purify_count_db(this.bEasyMode ? EASY_ROW : this.puriftCount);
    if (!row) return;
    const { operateBarWidth1: side, operateBarWidth2: middle } = row;
    const total = 2 * side + middle;
    if (total > TRAVEL) {
      console.error('出错，判断条总长度过长！');
      return;
    }
    let from = random(-HALF, HALF - total);
    for (const [i, width] of [side, middle, side].entries()) {
      const zone = this.judges[i]!;
      // width is the unscaled size, so judge has to multiply by scaleX to get the real one.
      zone.scaleX = width / zone.width;
      zone.x = from + width / 2;
      from += width;
    }
  }
  /**
   * The middle zone gives 1, either side gives 2, and a miss gives 3. With zones of 40, 60, 40
   * starting at 0, the middle is centred on 70 and a slider at 85 is 15 away, under 30, so the
   * result is 1.
   */
  private judge(): Scrub {
    const { x } = this.nodeSlider;
    const hit = this.judges.findIndex((zone) => Math.abs(x - zone.x) < (zone.width * zone.scaleX) / 2);
    return hit === 1 ? 1 : hit < 0 ? 3 : 2;
  }

  onTouchButtonPurify(touch: Touch): void {
    // Acts when the finger goes down, not when it lifts, since timing decides the result.
    if (!touch.bBegin || this.bInPurify || this.bSold) return;
    // With no types at all every() is true, so the press ends here too.
    if (this.types.every(({ pureness }) => pureness >= FULL)) {
      game.mgrTip.showMsgTip('所有的矿石纯度都已经满了哦！去出售吧！');
      return;
    }
    this.bInPurify = true;
    game.mgrSound.play(SOUND.oil);
    for (const guest of Object.values(this.guests)) CustomTween.shake(guest);
    // Serves as a timer only. The slider does not move meanwhile, so judge sees it where the press
    // caught it.
    tween(this.nodeSlider)
      .delay(SCRUB)
      .call(() => this.scrubbed(this.judge()))
      .start();
  }
  private scrubbed(result: Scrub): void {
    // Raised before layOut below, which needs the number of the next scrub.
    this.puriftCount++;
    this.bInPurify = false;
    this.operateResults.push(result);
    const { weightChange, purenessChange } = cfg.get_peach_garden_purify_result_db(result)!;
    for (const type of this.types) {
      if (type.pureness >= FULL) continue;
      // Each type draws its own loss, as a percent of what is left: 10 kg with a draw of 5 becomes
      // 9.5 kg.
      type.weight -= (type.weight * random(...weightChange)) / 100;
      const gained = random(...purenessChange);
      type.pureness = Math.min(FULL, type.pureness + gained);
      this.float(type.oreType, `+${gained}%`, result);
    }
    this.react(result);
    this.showTypes();
    this.layOut();
    this.nodeScrubbed.active = true;
    // Newest first: results 1 then 3 are listed as number 2 with 3, then number 1 with 1.
    this.records.setDatas(this.operateResults.map((one, i) => ({ count: i + 1, result: one })).reverse());
  }
  private float(oreType: number, says: string, result: Scrub): void {
    const guest = this.guests[oreType]!;
    const word = mark(this.nodeGuests, says, result === 3 ? 0xff9a8a : 0x8fe07a, 90);
    word.x = guest.x;
    tween(word).to(0.7, { y: 140 }, ease.quadOut).to(0.3, { opacity: 0 }).removeSelf().start();
    // After a bad scrub the ore looks smaller.
    if (result === 3) guest.scale *= 0.86;
  }
  /**
   * Result 2 gets a fixed line from the keeper; 1 and 3 quote a random sigh or yelp of the ore.
   */
  private react(result: Scrub): void {
    game.mgrSound.play(result === 3 ? SOUND.wrong : SOUND.right);
    if (result === 2) this.keeper.say('使劲！', 'happy');
    else this.keeper.say(result === 1 ? `它说：${randomOne(sighs)}` : `它说：${randomOne(yelps)}`, result === 1 ? 'happy' : 'wow');
  }

  onTouchButtonEasy(): void {
    // Easy mode is not switched on here but by the success message handled in onResourceLoaded.
    game.mgrAd.triggerAdEvent(EASY, {}, true);
  }
  onTouchButtonSell(): void {
    if (this.bInPurify || this.bSold || this.bClosing) return;
    // Set before paying, so a second press cannot pay twice.
    this.bSold = true;
    const { mgrPeachGarden, mgrBag, mgrTask, mgrDirector } = game;
    const sum = this.types.reduce((all, { oreType, pureness, weight }) => all + mgrPeachGarden.getOreTypePriceConfig(oreType, pureness) * weight, 0);
    // Cuts to two decimals, never up: 12.349 becomes 1234 / 100 = 12.34.
    const totalPrice = Math.floor(exact(100 * sum)) / 100;
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, totalPrice, PAID_FOR.ore);
    mgrTask.commitData('MSG_FINISH_PEACH_GARDEN_PURIFY', 1);
    // Deletes the ores behind the pooled types, which the payment above has covered.
    for (const uuid of this.context.oreOnlyIds) mgrPeachGarden.deleteOre(uuid);
    mgrDirector.openDialog('vPeachGardenOreSellDialog', { oreTypeInfo: { ...this.oreTypeInfo }, totalPrice });
    this.closeDialog(true);
  }
}
