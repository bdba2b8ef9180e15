import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type { vCarPublicizeCarItem } from '../views/vCarPublicizeCarItem';
import type { showroom } from './showroomParts';

/** x of a car on the stage, and x from which it drives there. */
const [STAGE, DOOR] = [-76, -300] as const;
const [COMPANY, HALL] = ['sparkCarCompany', 'BuildingXingHuo'] as const;
const SELLER = { who: 'CarSeller', says: '猜得准！券收好，提车用。' } as const;
const WON = '<outline color=#000000 width=2>您在<color=#fa913d>有奖竞猜</c>环节,获得以下优惠券</outline>';

export interface StageContext {
  /** The dialog that contains this showroom. */
  parentRef: DialogBase;
}

/** Shows the new cars one by one on a stage, and pays out right guesses when it opens. */
export abstract class Showroom extends view<ReturnType<typeof showroom>, StageContext>() {
  protected carId = 0;
  protected abstract readonly cars: readonly number[];
  protected abstract readonly words: readonly string[];

  protected showRoom(): void {
    if (this.carId === 0) {
      this.nodeList.setCells<number, vCarPublicizeCarItem>('vCarPublicizeCarItem', (cell, carId) => {
        cell.context.fOnClick = (chosen) => this.choose(chosen);
        cell.fillData(carId, this.carId);
      });
      this.nodeList.setDatas([...this.cars]);
      this.figureSeller.show('CarSeller', 'wave');
    }
    this.choose(this.carId || this.cars[0]!);
    this.nodeList.refreshActiveCells();
    const datas = game.mgrCar.settlmentGuess();
    if (datas.length > 0) game.mgrDirector.openDialog('vCarDisassembleResultDialog', { datas, desc: WON, keeper: SELLER });
  }
  protected choose(carId: number): void {
    const bNew = carId !== this.carId;
    this.carId = carId;
    const row = cfg.get_car_db(carId)!;
    this.labelTrait.string = row.characteristicDesc;
    this.labelDesc.string = row.desc;
    this.labelPrice.string = formatNumToStr(row.price);
    show(this.spriteName, row.nameIcon);
    show(this.spriteCar, row.icon);
    if (!bNew) return;
    this.labelSeller.string = randomOne(this.words)!;
    const { node } = this.spriteCar;
    stopTweens(node);
    Object.assign(node, { x: DOOR, opacity: 0 });
    tween(node).to(0.45, { x: STAGE, opacity: 255 }, ease.backOut).start();
    this.nodeList.refreshActiveCells();
  }

  /** Closes the hall and leads the player to the company, where cars are handed over. */
  protected walkToCompany(): void {
    this.context.parentRef.closeDialog(true);
    leadTo(COMPANY, HALL);
  }
}
