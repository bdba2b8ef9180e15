import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { StallPlaces } from '@/world/stage/stall';
import { game } from '@/zvframework/game';
import { type FoodItem, isCake, misfits, tellMisfit } from '../foodItem';
import type { vBreakfastCustomerNode } from '../views/vBreakfastCustomerNode';
import type { vBreakfastStandDialog } from '../views/vBreakfastStandDialog';
import { isTaught, PUPILS, stopTeaching } from './lesson';
import { Rush } from './Rush';

/** Real seconds between two customers with a story. */
const storyCustomerCd = 60;

const now = (): number => platform.ticks() / 1000;

/** The customers of the stall: who comes, where they stand, and whose food is made first. */
export class Guests {
  /** By `spineId`. */
  readonly customers: Record<string, vBreakfastCustomerNode> = {};
  servicedCustomerNum = 0;
  /** Whether a customer is telling a story. The stall is paused meanwhile. */
  isInStory = false;
  /** Whether the next customer comes at once, because the player called for one. */
  bChuanDanCustomer = false;
  private readonly rush = new Rush();
  private readonly places: StallPlaces;
  private pupils = 0;
  private lastShowStoryCustomerTime = now();

  constructor(
    private readonly stall: vBreakfastStandDialog,
    spots: readonly Node[],
  ) {
    this.places = new StallPlaces(spots);
  }

  update(): void {
    if (!isTaught()) {
      if (this.pupils < PUPILS) this.startCustomer(++this.pupils);
      return;
    }
    if (this.bChuanDanCustomer || this.rush.next()) this.startCustomer();
    this.bChuanDanCustomer = false;
  }
  private startCustomer(guideCustomerNum = 0): void {
    const { stall } = this;
    const spineId = game.mgrBreakfast.getCustomerByFoodInfo(stall.selectedFoodInfo, this.customers);
    if (!spineId) return;
    const customer = game.mgrDirector.createView('vBreakfastCustomerNode', { panel: stall, spineId, guideCustomerNum }) as vBreakfastCustomerNode;
    this.customers[spineId] = customer;
    stall.nodeGround.addChild(customer);
  }
  removeCustomer(customer: vBreakfastCustomerNode): void {
    if (this.customers[customer.spineId] === customer) delete this.customers[customer.spineId];
    // The lesson ends when its last customer leaves.
    if (customer.guideNum === PUPILS && !isTaught() && this.stall.isValid) stopTeaching();
  }

  // ——— places of the customers

  getUnusedPos(): number[] {
    return this.places.free();
  }
  holdOnePos(pos: number): void {
    this.places.hold(pos);
  }
  clearOnePos(pos: number): void {
    this.places.clear(pos);
  }
  getPosInfoByPosNum(pos: number): Readonly<{ x: number; y: number }> {
    return this.places.at(pos);
  }

  // ——— customers' wishes and service

  /** Waiting customers, the least patient first. */
  private get waiting(): vBreakfastCustomerNode[] {
    return Object.values(this.customers)
      .filter((one) => one.bInWaitingFood)
      .sort((a, b) => a.patienceLeft - b.patienceLeft);
  }
  get openWishes(): FoodItem[] {
    return this.waiting.flatMap((one) => one.openWishes);
  }
  /** Returns the least patient customer who wants this food. */
  getFitFoodIdCutomer(foodItem: FoodItem): vBreakfastCustomerNode | undefined {
    return this.waiting.find((one) => one.isNeedFoodItem(foodItem));
  }
  /** Whether a customer who wants this food will wait longer than `seconds`. */
  willWait(foodItem: FoodItem, seconds: number): boolean {
    return this.waiting.some((one) => one.secondsLeft > seconds && one.isNeedFoodItem(foodItem));
  }
  /** Names the differences between an unwanted pancake and the most similar one that is ordered; '' if no customer wants a pancake. */
  tellMisfit(cake: FoodItem): string {
    const [nearest] = this.openWishes.filter(isCake).sort((a, b) => misfits(cake, a).flat().length - misfits(cake, b).flat().length);
    return nearest ? tellMisfit(cake, nearest) : '';
  }
  serviceCustomer(): void {
    this.servicedCustomerNum++;
  }
  isCanShowStoryCustomer(): boolean {
    return now() - this.lastShowStoryCustomerTime >= storyCustomerCd;
  }
  showStoryCustomer(): void {
    this.lastShowStoryCustomerTime = now();
  }
  /** Makes all waiting customers look at the griddle. */
  turnHeads(): void {
    for (const customer of Object.values(this.customers)) customer.stare();
  }
}
