/*
 * Carries the player through the flood and the rebuilding, from the survey at the clinic to the
 * fishing trips. Each entry of `deeds` leads to a method that visits a place and works through its
 * dialogs; longer games are handed to a helper that `playOn` calls every frame. Shifts for the
 * town go through `begin` and `end`, and `end` counts them in `shifts`. `build` uses that count
 * and the state of the houses to choose the next shift, and then hands in material. Carrying
 * bricks, melting steel and sawing wood are reached only that way.
 */
import type { RebuildingBuildingRow } from '@/game/cataclysm/rows';
import type { Play } from '@/headless';
import { Errands } from './Errands';
import { steelHand } from './HallHand';
import { NightFisher } from './NightFisher';
import { SaleShopper } from './SaleShopper';
import { SteadyWorker } from './SteadyWorker';
import { StreetWasher } from './StreetWasher';
import type { Townsman } from './Townsman';

/**
 * `work` uses these ids as lower bounds and tests them from the highest down, so they have to stay
 * in ascending order.
 */
const [BRICK, STEEL, WOOD] = [10_002_115, 10_002_118, 10_002_121] as const;
const [CLINIC, OFFICE, SITE, WORKS] = [
  'Buildinglinic',
  'BuildingConvenienceCenter',
  'BuildingConstrabutionSite',
  'BuildingMaterialsFactory',
] as const;
/** By kind of shop: the place where the player asks for its goods, and the words. */
const counters = { 8: [CLINIC, '买点药'], 20: ['NPCStore', '看看后货架'] } as const;
/**
 * Numbers at the end of the survey's button names. Buttons that aren't on the screen are passed
 * over.
 */
const places = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/** Half the width that a knot takes out of a log. */
const KNOT = 34;
/** The shortest piece of a log that is worth a cut. */
const MIN_PIECE = 8;
const BRICK_WORK = 2;
const LIST = 'vCataclysm2RebuildingListDialog';

/** Errands before and after the flood: shopping for the doctor, the great sale, opening the gate, and rebuilding the town. */
export class HighWater extends Errands {
  /** Shifts for the town, by kind of work. */
  private readonly shifts: Record<number, number> = {};

  constructor(
    play: Play,
    hand: Townsman,
    visit: (place: string, words: string) => Promise<boolean>,
    /** Answers all dialogs that are open. */
    private readonly attend: () => Promise<void>,
  ) {
    super(play, hand, visit);
  }

  /**
   * `build` and `countHouses` have no key here, because the caller uses them directly.
   */
  readonly deeds: Errands['deeds'] = {
    MSG_FINISH_NIGHTMARE_STAGE: () => this.answerSurvey(),
    MSG_FINISH_BIG_FLASH_SALE: () => this.runForGoods(),
    MSG_AGREE_ENTER_CATA3: () => this.sayYes(),
    MSG_FINISH_CLEAN_STREET: () => this.wash(),
    MSG_FINISH_BARTER: () => this.barter(),
    MSG_FINISH_CATA_AWARDS: () => this.beThanked(),
    MSG_FISHING: () => this.fish(),
    MSG_RECEIVE_INFLUENCE_STAR_REWARD: () => this.hearResult(),
  };

  // ——— before the flood

  private async answerSurvey(): Promise<boolean> {
    const { mgrCataclysm } = this.game;
    const stage = mgrCataclysm.getCurNightmareStage();
    // An `id` has the survey's number and then, as its last digit, the place in that survey.
    const asked = this.rows('nightmare_task_material_db').filter(({ id }) => Math.floor(id / 10) === stage);
    // An `id` of 23 belongs to survey 2 and is its third place, so its reward has index 2. Only
    // places with reward state 0 are shopped for, and only the missing amount is bought: 5 needed
    // and 3 in the bag makes 2.
    for (const { id, material } of asked)
      if (mgrCataclysm.getRewardState(stage, (id % 10) - 1) === 0) await this.buy(material[0], material[1] - this.has(material[0]));
    if (!(await this.visit(CLINIC, '噩梦调查'))) return false;
    // Submitting comes before receiving at each place. The gift dialog is tapped away after every
    // tap, so that it doesn't cover the next button.
    for (const n of places)
      for (const button of ['buttonSubmit', 'buttonReceive']) {
        await this.hand.tapWhere(`vNightmareSurveyDialog/${button}${n}`);
        await this.tapAway('vGotItemDialog/收下');
      }
    this.play.closeAll();
    // The deed is done only when the whole survey is rewarded. A part of it gives false.
    return mgrCataclysm.isReceivedAllReward(stage);
  }
  private async buy(itemId: number, amount: number): Promise<void> {
    // The amount is zero or negative if the bag already holds enough.
    if (amount <= 0) return;
    // Object keys are strings, so the kind of shop is turned back into a number before it is
    // compared with the table.
    for (const [type, [who, words]] of Object.entries(counters)) {
      const good = this.rows('npc_shop_db').find((row) => row.type === Number(type) && row.itemId === itemId);
      if (!good) continue;
      await this.visit(who, words);
      this.play.view('vGeneralShopDialog').showGood(good);
      for (let i = 0; i < amount; i++) await this.play.tap('vGeneralShopDialog/buttonBuy');
      this.play.closeAll();
      return;
    }
    // Goods that neither counter has are sought among the building materials. If that fails too,
    // the run stops with an error, because waiting wouldn't help.
    const material = this.rows('building_materials_shop_db').find((row) => row.itemId[0] === itemId);
    if (!material || !(await this.visit('BuildingMaterialsShop', '买建材'))) throw new Error(`nobody sells ${itemId}`);
    this.game.mgrBuildingMaterialsShop.buyShopItem(material.id, amount, true);
    this.play.closeAll();
  }

  private async runForGoods(): Promise<boolean> {
    if (!(await this.visit('BuildingSuperMarket', '大抢购'))) return false;
    const { play } = this;
    await play.tap('vBigFlashSalePreDialog/buttonEnter');
    await play.appears('vBigFlashSaleDialog', 10);
    // Does nothing if no explanation is open, so it suits the first sale and later ones alike.
    await this.tapAway('vBigFlashSaleExplainDialog/buttonClose');
    const view = play.view('vBigFlashSaleDialog');
    const shopper = new SaleShopper(view, { taps: 3.5, sees: true, thinks: true });
    await this.playOn(
      () => view.gameController.bEnd,
      (seconds) => shopper.play(seconds),
    );
    await play.appears('vBigFlashSaleOverDialog/buttonOk', 20);
    await play.tap('vBigFlashSaleOverDialog/buttonOk');
    return true;
  }

  /** Opens the gate. The flood comes on the next evening, whether the player works or sleeps. */
  private async sayYes(): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit(OFFICE, '打开闸门'))) return false;
    await this.hand.readStory();
    await play.tap('vPromptDialog/开启');
    // Either of two dialogs can come next. The text is tapped away if it is there, and then the
    // countdown is awaited in both cases.
    await play.until('the warning', () => play.shows('vBlackDescDialog/buttonClose') || play.shows('vCataclysm2CountdownDialog'), 90);
    await this.tapAway('vBlackDescDialog/buttonClose');
    await play.appears('vCataclysm2CountdownDialog', 90);
    await play.live({ seconds: 4 });
    await play.tap('vCataclysm2CountdownDialog/buttonClose');
    return true;
  }

  // ——— work for the town

  private async begin(place: string, words: string, then?: string): Promise<boolean> {
    // There are several ways to fail: the place can't be visited, the extra choice `then` isn't
    // there, or no start dialog has opened. None of them counts as a shift.
    if (!(await this.visit(place, words))) return false;
    if (then && !(await this.hand.tapWhere(then))) return false;
    if (!this.play.shows('vWorkStartDialog')) return false;
    await this.play.tap('vWorkStartDialog/buttonStart');
    await this.play.live({ seconds: 1 });
    // A start dialog that is still open after the tap means that the shift was refused.
    return !this.play.shows('vWorkStartDialog');
  }
  private async end(playMethodId: number): Promise<true> {
    await this.play.appears('vWorkEndDialog/buttonOk', 20);
    // Counted only after the end dialog has appeared, so shifts that never began don't move the
    // rhythm in `work`.
    this.shifts[playMethodId] = (this.shifts[playMethodId] ?? 0) + 1;
    // If this shift has finished a house, its owner is shown first.
    for (let i = 0; i < 12 && this.play.dialogs().at(-1) === 'vGotItemDialog'; i++) {
      await this.hand.tapWhere('vGotItemDialog/buttonSure');
      await this.play.live({ seconds: 0.5 });
    }
    // The gifts on top have to go first, or they would lie over this button. More gifts may
    // follow, and the next line clears them.
    await this.play.tap('vWorkEndDialog/buttonOk');
    await this.tapAway('vGotItemDialog/收下');
    return true;
  }
  private async wash(): Promise<boolean> {
    if (!(await this.begin(OFFICE, '清洁街道'))) return false;
    await new StreetWasher(this.play).wash();
    return this.end(1);
  }
  private async carryBricks(): Promise<boolean> {
    // Skips the tutorial: players who get here have carried bricks for months.
    this.game.mgrJob.setJobUsed(BRICK_WORK);
    if (!(await this.begin(SITE, '为重建搬砖'))) return false;
    const view = this.play.view('vMoveBrickGameDialogV2ForBreak');
    const worker = new SteadyWorker(view.gameController);
    await this.playOn(
      () => this.play.shows('vWorkEndDialog'),
      (seconds) => worker.work(seconds),
    );
    return this.end(2);
  }
  private async meltSteel(): Promise<boolean> {
    if (!(await this.begin(WORKS, '进车间', 'vMaterialSelectDialog/button1'))) return false;
    const { play } = this;
    await this.tapAway('vMaterialSteelExplainDialog/buttonClose');
    // `steelHand` keeps its timer and its list of wheels in the returned function, so it is made
    // once for the shift and not once per frame.
    await this.playOn(() => play.shows('vWorkEndDialog'), steelHand(play, play.view('vMaterialSteelWorkshopDialog'), 1));
    return this.end(3);
  }
  private async sawWood(): Promise<boolean> {
    if (!(await this.begin(WORKS, '进车间', 'vMaterialSelectDialog/button2'))) return false;
    const { play } = this;
    await this.tapAway('vMaterialWoodExplainDialog/buttonClose');
    const hall = play.view('vMaterialWoodWorkshopDialog');
    await this.playOn(
      () => play.shows('vWorkEndDialog'),
      () => {
        const { FSM, wood } = hall;
        // Acts only when the saw is at rest in state 1 with no other state pending and a log in
        // place. The change to state 2 below keeps the next frame from cutting again.
        if (FSM.getCurState() !== 1 || FSM.getNextState() !== 1 || !wood) return;
        const { shape, rest } = wood as unknown as { shape: { width: number; flaws: { x: number }[] }; rest: number };
        // Picks the farthest knot that begins before the end of the remaining wood. With `rest`
        // 300 and knots at 100 and 220 that is 220.
        const knot = Math.max(...shape.flaws.map(({ x }) => x).filter((x) => x - KNOT < rest));
        // If more than 30 of wood lies beyond the knot, the cut goes behind it, otherwise in front
        // of it. For a knot at 220 the limit is 284: `rest` 300 cuts at 254, `rest` 270 cuts at
        // 186.
        const at = rest > knot + KNOT + 30 ? knot + KNOT : knot - KNOT;
        // Without a knot `at` is minus infinity, and the shortest piece takes its place. A width
        // of 400 and a cut at 254 put the log at x -54.
        wood.node.x = shape.width / 2 - Math.max(MIN_PIECE, at);
        FSM.setNextState(2);
      },
    );
    return this.end(4);
  }

  /** Works a shift for the material that the next house lacks most. Then hands in all material that the player has. */
  async build(): Promise<boolean> {
    // Material is handed in even if no shift could begin. The result tells only about the shift.
    const worked = await this.work();
    await this.handIn();
    return worked;
  }
  private work(): Promise<boolean> {
    const { mgrCataclysm2 } = this.game;
    // The first shift is therefore washing, and then the fourth and the seventh. The count covers
    // all kinds together, also washing that was asked for through `deeds`.
    const done = Object.values(this.shifts).reduce((sum, count) => sum + count, 0);
    // Every third shift is washing, because a house needs clean streets too.
    if (done % 3 === 0) return this.wash();
    // Houses that have received all their deliveries but aren't finished are passed over, since
    // more material wouldn't help them.
    const house = this.unfinished().find(({ id, needSubmitCount }) => mgrCataclysm2.getRebuildingInfo(id)!.submitCount < needSubmitCount);
    // The next phase follows the deliveries made: one delivery leads to phase 2. Without a house
    // the number doesn't matter, because `lacks` becomes 0.
    const phase = ((house && mgrCataclysm2.getRebuildingInfo(house.id)!.submitCount + 1) ?? 1) as 1 | 2 | 3;
    // Takes the first material in the list's order of which the bag holds too little, or 0 if
    // nothing is short.
    const lacks = house?.[`needMaterialsPhase${phase}`]?.find(([itemId, amount]) => this.has(itemId) < amount)?.[0] ?? 0;
    // The highest bound is tested first, because an id for wood would pass the lower tests too. An
    // id of 10_002_119 leads to steel, and 0 leads to washing.
    if (lacks >= WOOD) return this.sawWood();
    if (lacks >= STEEL) return this.meltSteel();
    return lacks >= BRICK ? this.carryBricks() : this.wash();
  }
  private async handIn(): Promise<void> {
    const { play } = this;
    // Dialogs left over from the shift would cover the buttons of the main screen.
    await this.attend();
    // After the ceremony of thanks the list of houses is behind another button and on the second page.
    const way = ['vHud/buttonRebuildList', 'vHud/buttonFoodAndClothing'].find((one) => play.shows(one));
    if (!way) return;
    await play.tap(way);
    await play.tap('vCataclysm2RebuildingDialog/buttonPhase1');
    await play.tap('vCataclysm2RebuildingDialog/button2');
    await play.appears(`${LIST}/nodeList`, 10);
    for (const { id, name } of this.unfinished()) {
      // The list doesn't have to show every unfinished house, and those that are absent are left
      // for another time.
      if (!play.shows(`${LIST}/${name}`)) continue;
      await play.tap(`${LIST}/${name}`);
      const loads = () => this.game.mgrCataclysm2.getRebuildingInfo(id)!.submitCount;
      // Repeats as long as a tap raises the count, because one house can take several deliveries.
      // Starting at -1 lets the first round run even at 0. If the count goes from 1 to 2 and then
      // stays at 2, the loop ends after the second tap.
      for (let had = -1; had !== loads() && play.shows(`${LIST}/buttonToSubmmit`); ) {
        had = loads();
        await play.tap(`${LIST}/buttonToSubmmit`);
        await this.tapAway('vGotItemDialog/收下');
      }
    }
    play.closeAll();
  }
  countHouses(): number {
    const { mgrCataclysm2 } = this.game;
    // Before the flood there is nothing to rebuild, so no house counts as finished.
    if (!mgrCataclysm2.isAterCataclysm()) return 0;
    return this.rows('rebuilding_buildings_db').length - this.unfinished().length;
  }
  private unfinished(): RebuildingBuildingRow[] {
    return this.rows('rebuilding_buildings_db').filter(({ id }) => !this.game.mgrCataclysm2.isFinishedRebuilding(id));
  }

  private async barter(): Promise<boolean> {
    if (!(await this.visit('BuildingNightMarket', '以物换物'))) return false;
    const { play } = this;
    const goods = this.rows('barter_goods_db');
    for (const [place, shopId] of this.game.mgrCataclysm2.getTodayBarterGoodsIds().entries()) {
      // Finds the first price that the player can pay. The position of the offer and that of the
      // price each give a button number, counted from 1: offer 0 with price 2 is `buttonGood1` and
      // `buttonPrice3`.
      const pay = goods.find((row) => row.shopId === shopId)!.changeItems.findIndex(([itemId, amount]) => this.has(itemId) >= amount);
      if (pay < 0) continue;
      await play.tap(`vCataclysm2BarterDialog/buttonGood${place + 1}`);
      await play.tap(`vCataclysm2BarterDialog/buttonPrice${pay + 1}`);
      await play.tap('vCataclysm2BarterDialog/buttonChange');
      await play.tap('vCataclysm2BarterConfirmDialog/buttonOk');
      play.closeAll();
      // One exchange is enough for the deed, so further offers aren't looked at.
      return true;
    }
    // The player has nothing that the traders want. Tomorrow there are other offers.
    play.closeAll();
    return false;
  }
  private async beThanked(): Promise<boolean> {
    if (!(await this.visit(OFFICE, '去开大会'))) return false;
    await this.play.until('the end of the ceremony', () => !this.play.shows('vCataclysm3AnimDialog'), 90);
    return true;
  }

  // ——— after the rebuilding

  private async fish(): Promise<boolean> {
    if (!(await this.begin('BuildingHarbour', '上船'))) return false;
    await this.tapAway('vCataclysm3FishingExplainDialog/buttonClose');
    // The trip is read only after the explanation has been closed, and the fisher then works on
    // this one object until the end dialog shows.
    const { trip } = this.play.view('vCataclysm3FishingDialog');
    const fisher = new NightFisher(trip, true);
    await this.playOn(
      () => this.play.shows('vWorkEndDialog'),
      (seconds) => fisher.fish(seconds),
    );
    return this.end(5);
  }
  private async hearResult(): Promise<boolean> {
    if (!(await this.visit(OFFICE, '影响力结算'))) return false;
    const place = this.play.view('vCataclysm4InfluenceRankingSettlementDialog').labelRankingRate;
    // Results of earlier rounds that the player hasn't seen yet come first.
    while (this.play.shows('vCataclysm4InfluenceRankingSettlementDialog')) {
      // The place is complete once its text ends with a percent sign. Only then is the result
      // confirmed.
      await this.play.until('the place', () => place.string.endsWith('%'), 5);
      await this.play.tap('vCataclysm4InfluenceRankingSettlementDialog/buttonOk');
      // Gives the next result time to open before the loop checks whether the dialog is still
      // there.
      await this.play.live({ seconds: 1 });
    }
    return true;
  }
}
