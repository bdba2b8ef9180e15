/*
 * Shows each car on sale with its speed, acceleration, pictures and number sold, and leads to the
 * order dialog. `showStage4` draws the inherited showroom, and `choose` adds this stage's details
 * to what the showroom does for the chosen car.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import type { Bound } from '@/kit/piece';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { Showroom } from '../publicity/Showroom';
import type prefab from './vCarPublicizeStage4.prefab';

/** Speed and acceleration at which the bars are full. */
const BEST = { speed: 560, pull: 12 } as const;

/** The last stage of the launch: the cars are for sale. */
export class vCarPublicizeStage4 extends (Showroom as unknown as abstract new (
  ...of: ConstructorParameters<typeof Showroom>
) => Showroom & Bound<typeof prefab>) {
  /**
   * Read from the car table when the view is constructed; cars with `bHide` are left out.
   */
  protected readonly cars = Object.values(cfg.get_car_db_map())
    .filter(({ bHide }) => !bHide)
    .map(({ id }) => id);
  protected readonly words = [
    '一百二十匹马力！都在槽里吃草呢。',
    '坐坐？梦想不计公里数。',
    '听这车门：嘭。有钱的声音。',
    '喇叭送的。真的，只有喇叭。',
  ];

  @requireResourceLoaded
  showStage4(): void {
    this.showRoom();
    this.buttonPickUp.node.active = game.mgrCar.haveCarPickUp();
  }
  protected override choose(carId: number): void {
    this.richTextSold.node.color = color.white;
    super.choose(carId);
    const { maxSpeed, addSpeed, publicizePic1, publicizePic2 } = cfg.get_car_db(carId)!;
    // A share of the full bar: a `maxSpeed` of 280 gives 280 / 560 = 0.5, half the bar.
    this.barSpeed.progress = maxSpeed / BEST.speed;
    this.barPull.progress = addSpeed / BEST.pull;
    show(this.spritePic1, publicizePic1);
    show(this.spritePic2, publicizePic2);
    this.richTextSold.string = `<outline color=#000000 width=2>已有<color=#5fb2e2>${game.mgrCar.getCurSaleAmount(carId)}</color>人购买</outline>`;
  }

  onTouchButtonBuy(): void {
    // Redraws after the dialog closes, so that the pick-up button follows a purchase. The view may
    // be gone by then, which is why `isValid` is asked first.
    game.mgrDirector.openDialog('vCarOrderConfirmDialog', { carId: this.carId, fOnDialogClose: () => this.isValid && this.showStage4() });
  }
  onTouchButtonPickUp(): void {
    this.walkToCompany();
  }
}
