/*
 * Shows the player's influence as a total, as a chart on a swaying kite and as a page for each
 * type. Loading fills the lists, numbers and callbacks once, and then chooses the first collection
 * and the first type. After that a touch only switches which page is visible, or which ids the
 * collection list holds. The amounts come from the managers and are not refreshed while the dialog
 * stays open, apart from the value of a type when it is chosen.
 */
import { ease } from '@/engine/easing';
import { Graphics } from '@/engine/graphics';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { STEP } from '../flood/stage';
import { collect_type, influence_type } from '../rows';
import { getCollectIds, given, savings } from '../standing/influence';
import { drawRadar } from '../standing/radar';
import type { vCataclysm2InfluenceCollectItem } from './vCataclysm2InfluenceCollectItem';
import type prefab from './vCataclysm2InfluenceDialog.prefab';
import type { vCataclysm2InfluenceItem } from './vCataclysm2InfluenceItem';
import type { Change, vCataclysm2InfluenceTodayChangeItem } from './vCataclysm2InfluenceTodayChangeItem';

/**
 * The order counts: `fly` takes the second and third as the left side of the kite and the last two
 * as the right.
 */
const types = Object.values(influence_type);
const collections = Object.values(collect_type);
/**
 * Heading of the page for each type, by its number.
 */
const names = { 1: '镇上记得你什么', 2: '大家见过你有什么', 3: '你这双手', 4: '影响之星', 5: '钱不说话，可是响' } as const;
const CHART_SCALE = 1.7;
/** Degrees by which the kite tilts if one of its sides has no influence at all. */
const HANGS = 14;

/** The player's influence: a kite with an axis for each source, and the list of the chosen source. */
export class vCataclysm2InfluenceDialog extends dialog<typeof prefab>() {
  /**
   * Zero stands for nothing chosen yet. It matches no type, so the first call of `select` is not
   * taken for a repeated one.
   */
  private type = 0;
  /**
   * Zero for the same reason, so that the first `selectCollection` fills the list.
   */
  private collectType = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrCataclysm2 } = game;
    const phase = mgrCataclysm2.getInfluencePhaseConfig();
    this.labelTotalInfluence.string = String(Math.floor(mgrCataclysm2.calcInfluence()));
    this.labelPhase.string = phase.name;
    show(this.spriteInfluenceIcon, phase.icon);
    this.showToday();
    this.fly();
    for (const [type, list] of [
      [influence_type.main, this.nodeListType1],
      [influence_type.work, this.nodeListType3],
      [influence_type.other, this.nodeListType4],
    ] as const) {
      // The cell is set before the data, so the list knows what to build for the ids it gets.
      list.setCells('vCataclysm2InfluenceItem', (cell: vCataclysm2InfluenceItem, id: number) => cell.fillData(id));
      list.setDatas(mgrCataclysm2.getInfluenceIdsByType(type));
    }
    for (const type of types) this[`buttonType${type}`].registerOnTouchCallback(() => this.select(type));
    // The note that nobody is being judged shows only in limit phase 0.
    this.nodeNoStar.active = mgrCataclysm2.getCurLimitPhase() === 0;
    this.nodeListCollect.setCells('vCataclysm2InfluenceCollectItem', (cell: vCataclysm2InfluenceCollectItem, id: number) => cell.fillData(id));
    // The button and both labels of a collection are found by its number, so a new one needs nodes
    // of those names in the prefab.
    for (const one of collections) {
      this[`buttonCollectType${one}`].registerOnTouchCallback(() => this.selectCollection(one));
      const [held, total] = mgrCataclysm2.getCollectNums(one);
      this[`labelInfluenceCurValue${one}`].string = String(held);
      this[`labelInfluenceMaxValue${one}`].string = `/${total}`;
    }
    this.labelBagMoney.string = purseText();
    this.labelBankMoney.string = formatNumToStr(Math.floor(savings()));
    this.labelHouseMoney.string = formatNumToStr(game.mgrHouseBuy.getPaidForHouses());
    this.labelGivenMoney.string = formatNumToStr(given());
    // Has to go through these methods rather than set the fields, since they also fill the list,
    // the heading and the highlights.
    this.selectCollection(collect_type.pet);
    this.select(influence_type.main);
  }

  private showToday(): void {
    const { mgrCataclysm2 } = game;
    // Checked first, before the lists of gained and lost ids are read below.
    mgrCataclysm2.checkInfluenceChange();
    this.nodeTodayChangeList.setCells('vCataclysm2InfluenceTodayChangeItem', (cell: vCataclysm2InfluenceTodayChangeItem, change: Change) =>
      cell.fillData(change),
    );
    // Gains come first, then losses. The entry with id −1 closes the list, which therefore has a
    // cell even on a day without changes.
    this.nodeTodayChangeList.setDatas([
      ...mgrCataclysm2.todayFinishedInfluenceIds.map((influenceId) => ({ influenceId, bHave: true })),
      ...mgrCataclysm2.todaylosedInfluenceIds.map((influenceId) => ({ influenceId, bHave: false })),
      { influenceId: -1, bHave: true },
    ]);
  }
  /** Draws the chart on the kite, which hangs lower on the side with more influence. */
  private fly(): void {
    const { mgrCataclysm2 } = game;
    // Share of the possible influence for each type. A type whose maximum is zero counts as 0,
    // which avoids a division by zero.
    const shares = types.map((type) => {
      const most = mgrCataclysm2.getMaxInfluence(type);
      return most > 0 ? mgrCataclysm2.calcInfluence(type) / most : 0;
    });
    this.nodeGraphics.scale = CHART_SCALE;
    drawRadar(this.nodeGraphics.addComponent(Graphics), { values: shares });
    // Skips the top axis, which pulls to neither side. Shares are capped at 1 here so that the
    // tilt stays within its limit; the chart above gets them uncapped.
    const [, left = 0, left2 = 0, right = 0, right2 = 0] = shares.map((share) => Math.min(1, share));
    // Half the difference between the sides, times 14. With 0.5 and 0.5 on the left and 0.25 and
    // 0.25 on the right it is 14 × 0.5 / 2 = 3.5 degrees.
    const hangs = (HANGS * (left + left2 - right - right2)) / 2;
    // Starts where the sway ends, 2 degrees below the resting tilt, so the repeat has no jump.
    this.nodeKite.angle = hangs - 2;
    tween(this.nodeKite)
      .to(2.2, { angle: hangs + 2 }, ease.sineInOut)
      .to(2.2, { angle: hangs - 2 }, ease.sineInOut)
      .repeat()
      .start();
  }

  /**
   * Shows the page and highlight of one type and hides the others. Choosing the current type again
   * does nothing.
   */
  private select(type: (typeof types)[number]): void {
    if (type === this.type) return;
    this.type = type;
    for (const one of types) {
      this[`nodeContent${one}`].active = one === type;
      this[`active${one}`].active = one === type;
    }
    this.labelType.string = names[type];
    this.labelInfluence.string = String(Math.floor(game.mgrCataclysm2.calcInfluence(type)));
  }
  /**
   * Swaps the ids in the one shared list instead of switching pages; the same choice again leaves
   * the list as it is.
   */
  private selectCollection(collectType: (typeof collections)[number]): void {
    if (collectType === this.collectType) return;
    this.collectType = collectType;
    for (const one of collections) this[`collectActive${one}`].active = one === collectType;
    this.nodeListCollect.setDatas(getCollectIds(collectType));
  }

  onTouchButtonMedal(): void {
    game.mgrDirector.openDialog('vCataclysm2PlayMethodDialog');
  }
  onTouchButtonShop(): void {
    // The shop opens only once the task STEP.star is finished; before that a tip says what it
    // waits for.
    if (game.mgrPlot.isTaskFinished(STEP.star)) game.mgrDirector.openDialog('vCataclysm4FengyunShopDialog');
    else game.mgrTip.showMsgTip('待第一届“影响之星”评选后开启');
  }
  onTouchButtonWorkRoad(): void {
    game.mgrDirector.openDialog('vWorkingRoadDialog');
  }
}
