import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { vCarPublicizeCarItem } from './vCarPublicizeCarItem';
import type prefab from './vCarPublicizeDialog.prefab';

/** What the best of all does, for the bars. */
const BEST = { speed: 560, pull: 12 } as const;
/** Where a car stands on the stage, and from where it drives up. */
const [STAGE, DOOR] = [-76, -300] as const;
const words = ['一百二十匹马力！都在槽里吃草呢。', '坐坐？梦想不计公里数。', '听这车门：嘭。有钱的声音。', '喇叭送的。真的，只有喇叭。'] as const;

/** 星火汽车: one model after the other drives onto the stage. */
export class vCarPublicizeDialog extends dialog<typeof prefab>() {
  private carId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    this.figureSeller.show('CarSeller', 'wave');
    this.nodeList.setCells<number, vCarPublicizeCarItem>('vCarPublicizeCarItem', (cell, carId) => {
      cell.context.fOnClick = (chosen) => this.choose(chosen);
      cell.fillData(carId, this.carId);
    });
    const models = Object.values(cfg.get_car_db_map()).filter(({ bHide }) => !bHide);
    this.nodeList.setDatas(models.map(({ id }) => id));
    this.choose(models[0]!.id);
    this.refresh();
  }
  private refresh(): void {
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
    this.buttonPickUp.node.active = game.mgrCar.haveCarPickUp();
    this.nodeList.refreshActiveCells();
  }
  private choose(carId: number): void {
    if (carId === this.carId) return;
    this.carId = carId;
    const row = cfg.get_car_db(carId)!;
    this.labelName.string = row.name;
    this.labelTrait.string = row.characteristicDesc;
    this.labelDesc.string = row.desc;
    this.labelPrice.string = formatNumToStr(row.price);
    this.barSpeed.progress = row.maxSpeed / BEST.speed;
    this.barPull.progress = row.addSpeed / BEST.pull;
    this.labelSeller.string = randomOne(words)!;
    show(this.spriteCar, row.icon);
    const { node } = this.spriteCar;
    stopTweens(node);
    Object.assign(node, { x: DOOR, opacity: 0 });
    tween(node).to(0.45, { x: STAGE, opacity: 255 }, ease.backOut).start();
    this.nodeList.refreshActiveCells();
  }

  onTouchButtonBuy(touch: Touch): void {
    if (touch.isClick())
      game.mgrDirector.openDialog('vCarOrderConfirmDialog', { carId: this.carId, fOnDialogClose: () => this.isValid && this.refresh() });
  }
  onTouchButtonPickUp(touch: Touch): void {
    if (!touch.isClick()) return;
    game.mgrCar.pickUp();
    this.figureSeller.show('CarSeller', 'happy');
    this.labelSeller.string = '慢走！……快走！它喜欢快的！';
    this.refresh();
  }
}
