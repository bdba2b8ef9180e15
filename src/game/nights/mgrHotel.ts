import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { EVENING } from '@/world/home/household';
import { type Deed, type Loss, losses } from '@/world/work/takeTime';
import { live_type } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { Later } from '@/zvframework/later';
import { isInReachToday, leadTo, tellRide } from '@/zvframework/leadTo';
import { mapOf } from '@/zvframework/tools/shape';
import { roundMoney } from '@/zvframework/tools/texts';
import { MINUTE } from '@/zvframework/tools/time';
import { isWet, WET } from './dry';

const prices: Record<number, number> = { 1: 18, 2: 36, 3: 54, 4: 72 };
const descriptions: Record<number, string> = {
  1: '设备简单，许多地方都能看到老化的痕迹，只是个临时休息的地方',
  2: '标准套间，提供一次性洗漱用品，算是一个合格的落脚处',
  3: '配置都很崭新，日常用品非常齐全，住在这心情会变好一些',
  4: '物品设备应有尽有，让人感到一天的辛劳都是值得的，非常适合居住',
};

const HOTEL = 'BuildingHotel';
/** Minutes in which a player sees the result of a job and sets out. */
const MINUTES_TO_SET_OUT = 5;
/** Until this hour the player is led to the hotel even without enough money, because they can still earn it. */
const LATEST_HOUR_TO_EARN = 15;

/** The hotel room for tonight. */
export class mgrHotel extends GameManager {
  static override readonly RECORD_KEY = 'mgrHotel';
  /** Day → grade of the room, 1 to 4. */
  private static selectedType: Record<number, number> = {};
  /**
   * The day on which the player began something although the hotel would close meanwhile. They aren't warned again that day, because an activity with
   * its own dialog would ask a second time.
   */
  private static carelessOn = 0;

  static readonly verbs: VerbsOf<'hotel.book' | 'hotel.sleep'> = {
    'hotel.book': { price: ({ grade }) => mgrHotel.getBookingPrice(grade), run: ({ grade }) => void mgrHotel.book(grade) },
    'hotel.sleep': { run: () => mgrHotel.goToBed() },
  };

  static override onLoad(): void {
    mgrHotel.carelessOn = 0;
    mgrHotel.selectedType = mgrHotel.read<{ selectedType: Record<number, number> }>({ selectedType: mapOf(0) }).selectedType;
  }
  static getTodaySelectType(): number {
    return mgrHotel.selectedType[game.mgrGameTimer.getCurDayIndex()] ?? 0;
  }
  static setTodaySelectType(type: number): void {
    mgrHotel.selectedType = { [game.mgrGameTimer.getCurDayIndex()]: type };
    game.mgrTask.commitData('MSG_SELECT_HOTEL', 1);
    mgrHotel.save({ selectedType: mgrHotel.selectedType });
  }
  /** Tonight's price of a grade. On the first day the shared room is free. */
  static getTodayPriceByType(type: number): number {
    return type === 1 && game.mgrGameTimer.getCurDayIndex() === 1 ? 0 : (prices[type] ?? prices[1]!);
  }
  /** Price of the simplest bed for this player on any day but the first. */
  static get usualPrice(): number {
    return Math.round(game.mgrGameVip.calcValue('HOTEL_DISCOUNT', prices[1]!));
  }
  static getHotelDesc(type: number): string | undefined {
    return descriptions[type];
  }

  /** 元 that the player has paid for tonight's room. */
  static getPaidTonight(): number {
    const booked = mgrHotel.getTodaySelectType();
    return booked ? game.mgrGameVip.calcValue('HOTEL_DISCOUNT', mgrHotel.getTodayPriceByType(booked)) : 0;
  }

  /** Price of a room after deducting the price of a room that is already booked. */
  private static getRest(type: number): number {
    const booked = mgrHotel.getTodaySelectType();
    return Math.max(0, mgrHotel.getTodayPriceByType(type) - (booked ? mgrHotel.getTodayPriceByType(booked) : 0));
  }
  /** The price for the player, with the VIP discount. */
  static getBookingPrice(type: number): number {
    return Math.round(10 * game.mgrGameVip.calcValue('HOTEL_DISCOUNT', mgrHotel.getRest(type))) / 10;
  }
  static book(type: number): boolean {
    if (mgrHotel.getTodaySelectType() >= type) return false;
    if (isWet()) return game.mgrTip.refuse(WET);
    const price = mgrHotel.getBookingPrice(type);
    if (!game.mgrBag.affords(price)) return game.mgrTip.refuse('金钱不足!');
    if (price) {
      game.mgrGameVip.settlement('HOTEL_DISCOUNT', mgrHotel.getRest(type));
      game.mgrBag.charge(price, ITEM_REASON_DB_ID.hotel);
      game.mgrTask.commitData('MSG_HOUSING_COST', price);
    }
    mgrHotel.setTodaySelectType(type);
    game.mgrTip.showMsgTip('订好了！晚上有着落了!');
    return true;
  }

  /** Sends the player to bed in the hotel, even if they also have another bed. Before bedtime it offers to wait for the evening. */
  static goToBed(): void {
    const { mgrDay, mgrGameTimer, mgrHud, mgrNight } = game;
    if (mgrGameTimer.getHour() >= mgrDay.BEDTIME) mgrHud.endToday(live_type.hotel);
    else mgrNight.tellUntilBed('还没到点', mgrNight.tellBed(live_type.hotel));
  }

  // ——— players without a bed for the night

  /** Price of the simplest bed tonight; 0 while the player has a voucher for a room. */
  static priceOfBed(): number {
    return game.mgrRentHouse.hasVoucher() ? 0 : mgrHotel.getBookingPrice(1);
  }
  /**
   * Returns the 元, rounded up, that the purse lacks for the simplest bed after spending `spent`. Money for a debt of tonight comes first, if the
   * purse has all of it.
   */
  static lacksForBed(spent = 0): number {
    const price = mgrHotel.priceOfBed();
    return price && Math.max(0, Math.ceil(price + spent + game.mgrTask.keptTonight() - game.mgrBag.gold));
  }
  /**
   * Whether the player can be in bed by nine after `minutes` of something else; later they sleep on a bench. A voucher opens a room from anywhere.
   */
  static isInTime(minutes = 0): boolean {
    const { dayEndTime, getTodayTime } = game.mgrGameTimer;
    if (game.mgrRentHouse.hasVoucher()) return getTodayTime() + MINUTE * minutes < dayEndTime;
    return isInReachToday(HOTEL, mgrHotel.getBookingPrice(1), undefined, minutes / 60);
  }
  /** Whether the player gets a bed in the hotel if they set out now. */
  static readonly canSleepTonight = (): boolean => mgrHotel.isInTime() && !mgrHotel.lacksForBed();
  /** Why the player isn't led to the hotel for a bed now. `bLate`: it is too late to earn the missing money, so the text mentions the bench. */
  static whyNoBed(bLate = false): Later | undefined {
    if (!mgrHotel.isInTime()) return { says: '赶不上宾馆关门了，今晚睡长椅' };
    const missing = game.mgrGameTimer.getHour() < LATEST_HOUR_TO_EARN ? 0 : mgrHotel.lacksForBed();
    return missing ? { says: `床钱还差${missing}块${bLate ? '，长椅不收钱' : ''}` } : undefined;
  }
  /**
   * Returns the warning before the player spends the money for a bed in the evening, or '': "今晚的床要18块。拿出25块，床钱还差7块。" It also warns if the family's
   * flat would stay shut: "拿出25块，幸福公寓的账还差6块，九点前凑不齐就进不了门。"
   */
  static tellRisk(price: number): string {
    const { mgrBag, mgrGameTimer, mgrNight, mgrPlot, mgrTask } = game;
    if (price <= 0 || !mgrBag.affords(price) || mgrGameTimer.getHour() < EVENING) return '';
    const spent = price - mgrPlot.getGoldToTake();
    if (mgrNight.hasOpenBed(spent)) return '';
    if (mgrNight.hasOpenBed()) return `拿出${roundMoney(price)}块，${mgrNight.tellShut(spent)}就进不了门。`;
    const missing = mgrHotel.lacksForBed(spent);
    // A player who has the rent of the flat in the bank can still fetch it.
    if (missing === 0 || !mgrHotel.canSleepTonight() || (mgrNight.hasBed() && mgrTask.tellToFetch())) return '';
    const [kept, bed] = [mgrTask.keptTonight(), mgrHotel.getBookingPrice(1)];
    return `今晚${kept ? `先付${kept}块，床还` : '的床'}要${bed}块。拿出${roundMoney(price)}块，床钱还差${Math.min(missing, Math.ceil(bed))}块。`;
  }
  /** Returns the text about a free bed in the hotel, with its price; '' if it is too late for one. */
  static tellFreeBed(): string {
    if (game.mgrRentHouse.hasVoucher()) return '背包里有张出租屋十日券，住进去不收钱。';
    const price = mgrHotel.getBookingPrice(1);
    if (!mgrHotel.isInTime()) return '';
    const subway = tellRide(HOTEL, price);
    const [missing, kept] = [mgrHotel.lacksForBed(), game.mgrTask.keptTonight()];
    return `好再来宾馆还有空床，${price ? `${price}块起` : '头一晚不收钱'}${missing ? `，${kept ? `留出今晚要付的${kept}块，` : '口袋里'}差${missing}块` : ''}。${subway && `${subway}。`}`;
  }
  /** Offers a bed to a player who leaves the hospital at night, because they stand in front of the hotel and needn't go on to a bench. */
  static offerAtDoor(): void {
    const price = mgrHotel.getBookingPrice(1);
    if (game.mgrNight.hasBed() || mgrHotel.lacksForBed()) return;
    const bVoucher = game.mgrRentHouse.hasVoucher();
    const bed = bVoucher ? mgrHotel.tellFreeBed() : `灯还亮着，还有空床，${price ? `${price}块` : '头一晚不收钱'}。`;
    const [button, go] = bVoucher ? mgrHotel.way : ['住下', () => void mgrHotel.book(1)];
    game.mgrTip.alertPrompt2('今晚还没有床', `从医院出来，就到了好再来宾馆门口。${bed}`, '睡长椅', button, null, go);
  }
  /** The button that leads to the hotel, even if the player can't pay for a bed yet, or that uses a voucher for a room. */
  static get way(): readonly [button: string, go: () => void] {
    if (game.mgrRentHouse.hasVoucher()) return ['住进去', game.mgrRentHouse.useVoucher];
    const go = () => {
      game.mgrDirector.closeAllViews();
      leadTo(HOTEL);
    };
    return ['去宾馆', go];
  }
  /**
   * Returns the warning before something that would cost the player tonight's bed, because it takes too long or costs too much; undefined without
   * such a risk.
   * A player with a home isn't warned about the time, because work can bring tonight's rent. A player who is too hungry to work can always buy a meal
   * without a warning.
   */
  static tellLostBed({ minutes, price, meal, bBed }: Deed): Loss | undefined {
    if (bBed) return undefined;
    if (minutes === 0 || game.mgrNight.hasBed() || !mgrHotel.canSleepTonight() || mgrHotel.isInTime(minutes + MINUTES_TO_SET_OUT)) {
      const risk = meal === 'alone' && game.mgrPlayerState.isTooHungryAfter(0) ? '' : mgrHotel.tellRisk(price);
      return risk ? { title: '先想想', says: risk, keep: ['先留着'], lose: '不管了' } : undefined;
    }
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrHotel.carelessOn === today) return undefined;
    const title = '今晚还没有床';
    const says = `等忙完，怕赶不上宾馆关门，只剩长椅。\n${mgrHotel.tellFreeBed()}`;
    return {
      title,
      says,
      line: `${title}，等忙完，怕赶不上宾馆关门。`,
      keep: mgrHotel.way,
      lose: '先忙这个',
      onLose: () => void (mgrHotel.carelessOn = today),
    };
  }
}
losses.bed = mgrHotel.tellLostBed;

declare module '@/game/options/rows' {
  interface Verbs {
    'hotel.book': { grade: number };
    'hotel.sleep': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrHotel: typeof mgrHotel;
  }
}
