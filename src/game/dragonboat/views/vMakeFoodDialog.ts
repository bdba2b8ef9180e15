/*
 * Lets the player choose a food and shows how it is wrapped. A tap on a cell stores its food id
 * and brings up the button, and the button asks the manager to make the food. Only on success does
 * the animation run, and the tips and the refreshed list follow at its end. Until then bInAnim
 * blocks both choosing and making.
 */
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { make_food_result } from '../mgrDragonBoat';
import type prefab from './vMakeFoodDialog.prefab';
import type { vMakeFoodItem } from './vMakeFoodItem';

const MOVES = 4;
const [WAITS, WATCHES, SIGHS, MISSES] = ['包谁？\n我就问问。', '我不看。\n我就闻闻。', '……这只\n也不是我的。', '叶子呢？\n米呢？\n不是我。'];

/** The player wraps zongzi one by one, while the dragon watches and comments. */
export class vMakeFoodDialog extends dialog<typeof prefab>() {
  /**
   * Zero means that nothing is chosen yet.
   */
  selectFoodId = 0;
  bInAnim = false;

  override onResourceLoaded(): void {
    // The cells compare their id with selectFoodId while they are filled, so a new choice shows
    // only after the cells are refreshed.
    this.nodeList.setCells('vMakeFoodItem', (cell: vMakeFoodItem, foodId: number) => {
      cell.context.fOnClick = (id) => this.select(id);
      cell.fillData(foodId, this.selectFoodId);
    });
    this.nodeList.setDatas(game.mgrDragonBoat.getFoodIds());
    this.labelSays.string = WAITS!;
  }
  private select(foodId: number): void {
    if (this.bInAnim || this.bClosing) return;
    this.selectFoodId = foodId;
    this.nodeList.refreshActiveCells();
    this.buttonMake.node.active = true;
  }

  onTouchButtonMake(): void {
    if (this.bInAnim || this.bClosing) return;
    const { mgrDragonBoat, mgrTip } = game;
    if (this.selectFoodId === 0) mgrTip.showMsgTip('先选择要制作的食物！');
    else if (mgrDragonBoat.makeFood(this.selectFoodId) === make_food_result.success) this.wrap();
    else {
      mgrTip.showMsgTip('材料不足！');
      this.labelSays.string = MISSES!;
    }
  }
  /** Shows how a zongzi is wrapped. It is in the bag already, so that closing the dialog loses nothing. */
  private wrap(): void {
    const foodId = this.selectFoodId;
    // Has to be set before the tween starts, or a tap during the animation could make another food
    // or change the choice.
    this.bInAnim = true;
    this.showMove(0);
    this.nodeMaking.active = true;
    this.buttonMake.node.active = false;
    this.labelSays.string = WATCHES!;
    tween(this.nodeMaking)
      .over(1, (part) => this.showMove(part))
      .call(() => {
        game.mgrTip.showMsgTip('制作成功！');
        game.mgrTip.addGotItemTip(foodId, 1);
        this.bInAnim = false;
        this.nodeMaking.active = false;
        this.buttonMake.node.active = true;
        this.labelSays.string = SIGHS!;
        // Fills the cells again, so that they show the amounts of materials now in the bag.
        this.nodeList.refreshActiveCells();
      })
      .start();
  }
  private showMove(part: number): void {
    this.progressBarMake.progress = part;
    // Turns the progress into a picture from 1 to 4: 0 gives wrap1, 0.5 gives wrap3, and 1 would
    // give 5, which the minimum holds at 4.
    this.spriteMove.loadSpriteFrame(`game/dragonboat/wrap${Math.min(MOVES, 1 + Math.floor(part * MOVES))}`);
  }
}
