/*
 * Lets the player choose foods, pancake meats and a markup, then hands them to
 * `vBreakfastStandDialog`. The cells and this dialog share `selectedFoodInfo` and
 * `selectedMeatIds`: a tap changes them here, and `refreshLists` redraws the cells from them. A
 * price step goes through `showPrice`, which also redraws the cells because their prices depend on
 * the markup. Buying materials fills kinds that are still empty. The stall opens only when
 * `whyNot` returns an empty text.
 */
import { cfg } from '@/cfg';
import { purseText } from '@/kit/purse';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { Once } from '@/zvframework/Once';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { type SelectedFoodInfo, SOLD_TYPES, type SoldType } from '../foodItem';
import { showBuyLevel, signed, stepPrice } from '../stall/priceSteps';
import type { vBreakfastFoodItem } from './vBreakfastFoodItem';
import type { vBreakfastMeatItem } from './vBreakfastMeatItem';
import type prefab from './vBreakfastSelectFoodDialog.prefab';

/** Most foods to choose of each kind, 1 to 4. The 0 is for pancakes, which are made to order. */
const selectMaxNumTypes = [3, 3, 0, 3] as const;
const selectMeatMaxNum = 3;

/** The choice of food and markup before the stall opens. */
export class vBreakfastSelectFoodDialog extends dialog<typeof prefab>() {
  /**
   * Percent above the market price; below zero it is a discount.
   */
  private priceIncrease = 0;
  /**
   * Worked out from `priceIncrease` in `showPrice`, so the two must change together.
   */
  private buyRatio = 0;
  /**
   * Food ids by type. A type can be absent until something is chosen for it, so readers must allow
   * for that.
   */
  readonly selectedFoodInfo: SelectedFoodInfo = {};
  /**
   * May stay empty, as `whyNot` doesn't ask for a meat. The order counts: the stall's
   * `getFirstMeat` takes the first entry.
   */
  readonly selectedMeatIds: number[] = [];
  private lists: ReuseList[] = [];
  private readonly opening = new Once(this);

  override onResourceLoaded(): void {
    this.lists = [this.listFood1, this.listFood2, this.listFood3, this.listFood4];
    const pageNodes = [this.nodeListFood1, this.nodeListFood2, this.nodeListFood3, this.nodeListFood4];
    this.fillMeats(this.listFood3);
    // A list's index is its type minus 1, so type 4 fills `listFood4`. The third list holds the
    // meats instead.
    for (const type of SOLD_TYPES) this.fillFoods(this.lists[type - 1]!, type);
    // Pages count from 0, so page 2 shows `nodeListFood3`.
    this.tabsFood.fOnChosen = (page) => {
      for (const [i, node] of pageNodes.entries()) node.active = i === page;
      // All foods fit, so the lists don't scroll.
      for (const list of this.lists) list.setTouchScrollEnabled(false);
    };
    // The choice comes first, so that the redraw in `showPrice` already marks the chosen cells.
    // `showPrice` also sets the first `buyRatio`.
    this.chooseForPlayer();
    this.showPrice();
    this.showMoney();
  }
  private fillFoods(page: ReuseList, type: SoldType): void {
    const ids = Object.values(cfg.get_breakfast_food_db_map()).filter((food) => food.type === type);
    page
      .setTouchScrollEnabled(false)
      .setCells('vBreakfastFoodItem', (item: vBreakfastFoodItem, foodId: number) => {
        item.context.fOnclick = (id, kind) => this.chooseFood(id, kind);
        item.context.fOnLocked = () => this.keeper.say('这手艺在熟客那儿。谁头上冒蓝泡泡，点他一下。', 'talk');
        // The choice and the markup are read at each fill, not when the list is set up, so a
        // refreshed cell shows the current ones.
        item.fillData(foodId, this.selectedFoodInfo, this.priceIncrease);
      })
      .setDatas(ids.map(({ id }) => id));
  }
  private fillMeats(page: ReuseList): void {
    page
      .setTouchScrollEnabled(false)
      .setCells('vBreakfastMeatItem', (item: vBreakfastMeatItem, materialId: number) => {
        item.context.fOnclick = (id) => this.chooseMeat(id);
        item.fillData(materialId, this.selectedMeatIds, this.priceIncrease);
      })
      .setDatas(game.mgrBreakfast.getCakeMeatMaterialIds());
  }
  private refreshLists(): void {
    for (const list of this.lists) list.refreshActiveCells();
    // The button's look and `onTouchButtonOk` both rely on `whyNot`, so they can't disagree about
    // whether the stall may open.
    lookLike(this.buttonOk, this.whyNot() ? 'off' : 'main');
  }

  // ——— choosing

  /** Chooses up to three available foods for the player, of each kind from which they have chosen none. */
  private chooseForPlayer(): void {
    const { mgrBreakfast, mgrBag } = game;
    for (const type of SOLD_TYPES) {
      // Even one chosen food keeps the kind as the player left it. A kind they have emptied is
      // filled again at the next call.
      if (this.selectedFoodInfo[type]?.length) continue;
      const possible = Object.values(cfg.get_breakfast_food_db_map()).filter((food) => food.type === type && mgrBreakfast.isCouldChooseFood(food.id));
      // If no food of the kind is possible, it stays empty and `whyNot` holds back the opening.
      this.selectedFoodInfo[type] = randomGotArrayDatas(possible, selectMaxNumTypes[type - 1]!).map(({ id }) => id);
    }
    // Meats are no use without the pancake itself, so none are chosen until its necessary
    // materials are there.
    if (this.selectedMeatIds.length > 0 || !mgrBreakfast.canMakeCake()) return;
    const meats = mgrBreakfast.getCakeMeatMaterialIds().filter((id) => mgrBag.getItemAmount(id) > 0);
    // Takes the first three in list order, not at random like the foods.
    this.selectedMeatIds.push(...meats.slice(0, selectMeatMaxNum));
  }
  private chooseFood(foodId: number, type: SoldType): void {
    const { mgrTip, mgrBreakfast } = game;
    // Stores a new array for an absent type, so that a later `push` reaches `selectedFoodInfo`
    // itself.
    const chosen = (this.selectedFoodInfo[type] ??= []);
    // Removal is tested before the limit, so a full kind can still be changed: with 3 chosen,
    // tapping one of them leaves 2, while tapping a fourth only shows a tip.
    if (!mgrBreakfast.isUnlockMenu(cfg.get_breakfast_food_db(foodId)!.menuId)) mgrTip.showMsgTip('暂未获得它的菜谱!');
    else if (!mgrBreakfast.isMaterialEnough(foodId)) mgrTip.showMsgTip('制作该食物的材料不足,先点“进货”吧!');
    else if (chosen.includes(foodId)) chosen.splice(chosen.indexOf(foodId), 1);
    else if (chosen.length >= selectMaxNumTypes[type - 1]!) mgrTip.showMsgTip('该品类的食物已选择了足够多,看看其他品类吧');
    else chosen.push(foodId);
    this.refreshLists();
  }
  private chooseMeat(materialId: number): void {
    const { mgrTip, mgrBreakfast } = game;
    const chosen = this.selectedMeatIds;
    // This asks about the pancake's necessary materials, not about the tapped meat.
    if (!mgrBreakfast.canMakeCake()) mgrTip.showMsgTip('必要材料(面料,鸡蛋)不足,先点“进货”吧!');
    else if (chosen.includes(materialId)) chosen.splice(chosen.indexOf(materialId), 1);
    else if (chosen.length >= selectMeatMaxNum) mgrTip.showMsgTip('煎饼的肉类食物已选择了足够多,看看其他食品吧');
    else chosen.push(materialId);
    this.refreshLists();
  }

  // ——— the price

  private showPrice(): void {
    const { priceIncrease } = this;
    this.buyRatio = game.mgrBreakfast.getBuyRatio(priceIncrease);
    this.labelPriceDesc.string = `${priceIncrease}%`;
    this.labelPriceDesc.node.color = priceIncrease >= 0 ? color.leafDark : color.tomatoDark;
    this.labelPriceValue.string = signed(priceIncrease);
    showBuyLevel(this.buyRatio, [this.nodeLevel1, this.nodeLevel2, this.nodeLevel3]);
    // The cells show sale prices, so they must be redrawn after every price step.
    this.refreshLists();
  }
  onTouchButtonReducePrice(): void {
    this.step(-1);
  }
  onTouchButtonAddPrice(): void {
    this.step(1);
  }
  private step(steps: 1 | -1): void {
    this.priceIncrease = stepPrice(this.priceIncrease, steps);
    this.showPrice();
  }

  // ——— materials

  private showMoney(): void {
    const { price } = game.mgrBreakfast.missingMaterials();
    this.labelMoney.string = purseText();
    this.labelStock.string = price > 0 ? `进货 ${formatNumToStr(price)}` : '料齐了';
  }
  onTouchButtonStock(): void {
    if (this.bClosing) return;
    const { mgrBreakfast } = game;
    if (mgrBreakfast.missingMaterials().list.length === 0) this.keeper.say('再多就放坏了。', 'smile');
    else {
      const bought = mgrBreakfast.stockUp() ? '只够进这点' : '钱不够';
      // Asked again after buying, because the money may not have covered everything. If 40 is
      // still missing, the keeper names that sum; at 0 she tells the player to open.
      const { price } = mgrBreakfast.missingMaterials();
      if (price > 0) this.keeper.say(`${bought}，还差${formatNumToStr(price)}块的料。`, 'sad');
      else this.keeper.say('够卖一早上的。快开张吧！', 'happy');
    }
    // New materials may make foods possible in kinds that had none, so the choice is completed
    // before the redraw.
    this.chooseForPlayer();
    this.showMoney();
    this.refreshLists();
  }

  /** Says what is missing before the stall can open; '' if nothing is. */
  private whyNot(): string {
    // One food of each sold kind is enough, and this is checked before the pancake materials, so
    // only the first problem is reported.
    if (SOLD_TYPES.some((type) => !this.selectedFoodInfo[type]?.length)) return '每种类型的食物请至少选择一种';
    return game.mgrBreakfast.canMakeCake() ? '' : '制作煎饼的必要材料(面料,鸡蛋)不足,先点“进货”吧!';
  }
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    const { mgrTip, mgrDirector } = game;
    const { selectedFoodInfo, selectedMeatIds, buyRatio, priceIncrease } = this;
    const why = this.whyNot();
    if (why) mgrTip.showMsgTip(why);
    else
      this.opening.run(() => {
        // The stall takes over the choice and the `buyRatio` last worked out for this markup.
        mgrDirector.openDialog('vBreakfastStandDialog', { selectedFoodInfo, selectedMeatIds, buyRatio, priceIncrease });
        this.closeDialog();
      });
  }
}
