import { longRest, longRestInBed } from '#content/goods/longRest';
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import { isSistersLife } from '@/world/role/whoseLife';
import { trips } from '@/world/trips';
import { E_PLAYER_STATE, live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { Later } from '@/zvframework/later';
import { closings, leadTo, wanderers, wayTo } from '@/zvframework/leadTo';
import type { PromptContext } from '@/zvframework/mgrTip';
import { Once } from '@/zvframework/Once';
import { pDistance } from '@/zvframework/tools/geometry';
import { spanText } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { benchNights, tellThief } from './bench';
import { HOTEL, isWet } from './dry';
import { RENT_CONFIG } from './mgrRentHouse';
import type { RoomLook } from './RoomNight';
import { nightsOf, tellSleepless } from './rest';
import { hotelLook, rentLook, sceneOf, wayOf } from './roomLooks';
import { type NightEnd, shelterTonight } from './shelters';

export interface Sleeper {
  type: number;
  says: string;
  /** The picture of the room: `scene/<name>`. */
  scene(): string;
  /** The room by day: a picture of `scene/`, or a node that shows it. */
  inside?(): string | Node;
  /** The picture of the way to the door: `scene/<name>`. */
  way?(): string;
  /** Whether the night shows the player in bed, where they can still say good night. */
  bRoom?: boolean;
  /** The house on the map, if the player lives there. */
  house?: string;
  /** Takes the player into the house. `bSupper`: to the table. */
  goIn?(bSupper?: boolean): void;
  isOffered(): boolean;
  /** Whether the player is in this room or house now. */
  isHere?(): boolean;
  /** Gains of every possible night: mood, fullness, health, and 元 gained or lost. */
  nights(): readonly (readonly number[])[];
  /** Text with the price and other facts. */
  about(): string;
  /** Text about how well the player sleeps there. */
  how?(): string;
  /** The reminder at bedtime, if it isn't the usual one. */
  word?: string;
  /** 元 that the purse lacks for tonight's rent after spending `spent`. If they are still missing at nine, the door stays shut. */
  lacks?(spent?: number): number;
  /** Plays the night, and calls `done` once, perhaps with a chat that wakes the player. `bIsThere`: leaves out the way home. */
  sleep(done: NightEnd, bIsThere?: boolean): void;
}
const closes =
  (view: `LightEvent${'Hotel' | 'Rent' | 'Park'}Dialog`) =>
  (done: NightEnd, bIsThere = false): void => {
    const prefix = isSistersLife() ? 'v2' : 'v';
    game.mgrDirector.openDialog(`${prefix}${view}`, { fOnDialogClose: () => done(), bIsThere });
  };
const roomFor = (look: RoomLook) => ({
  bRoom: true,
  scene: () => sceneOf(look),
  way: () => wayOf(look)[0],
  nights: () => nightsOf(look, look.grade()),
});

/** Hour from which it is worth waiting for the evening. */
const AFTERNOON = 13;
const STATES = [E_PLAYER_STATE.feel, E_PLAYER_STATE.full, E_PLAYER_STATE.healthy] as const;
const { hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa, manor } = live_type;
const RANKS: readonly number[] = [hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa, manor];

/** Map units from a door within which the player counts as standing at it. */
const DOOR_RANGE = 150;
/** Fullness at nine below which the player is reminded of the food in the bag. */
const HUNGRY_BELOW = 50;

/** Hours of waiting up to which no story is told. */
const HOURS_WITHOUT_STORY = 0.5;
const BEDTIME = { usual: '时间不早了，该休息了，不然明天哪有力气打工？', flooded: '时间不早了，该回房间休息了，明天再继续重建工作吧' } as const;

/** Decides where the player spends the night: in one of their beds, in a shelter, or on a bench. */
export class mgrNight {
  private static readonly places: Sleeper[] = [
    {
      type: hotel,
      says: '宾馆',
      ...roomFor(hotelLook),
      isOffered: () => game.mgrHotel.getTodaySelectType() > 0,
      about: () => (game.mgrHotel.getTodayPriceByType(game.mgrHotel.getTodaySelectType()) ? '房钱付过了' : '头一晚不收钱'),
      how: () => tellSleepless(hotelLook.grade()),
      sleep: closes('LightEventHotelDialog'),
    },
    {
      type: rent_house_old,
      // Names the rented room just as the corner of the screen does.
      get says() {
        return RENT_CONFIG[game.mgrRentHouse.getRentHoseId()]?.name ?? '出租屋';
      },
      ...roomFor(rentLook),
      inside: () => game.mgrRentHouse.drawRoom(),
      house: 'BuildingRentedhouse',
      goIn: (bSupper) => game.mgrDirector.openDialog('vOwnRoomDialog', { bSupper }),
      isOffered: () => game.mgrRentHouse.getRentHoseId() > 0,
      isHere: () => Boolean(DialogBase.CUR_VIEWS.vOwnRoomDialog),
      about: () => (game.mgrRentHouse.getLeftRentDay() === 1 ? '房租就到今晚' : `房租还够${game.mgrRentHouse.getLeftRentDay()}天`),
      how: () => tellSleepless(rentLook.grade()),
      sleep: closes('LightEventRentDialog'),
    },
  ];
  static readonly sleepInPark = closes('LightEventParkDialog');

  /** Adds a place to sleep; called by the features with houses. */
  static addPlace(place: Sleeper): void {
    if (!mgrNight.places.some(({ type }) => type === place.type)) mgrNight.places.push(place);
  }
  /** The player's places, from the simplest to the best. */
  static getPlaces(): Sleeper[] {
    return mgrNight.places.filter((place) => place.isOffered()).sort((a, b) => RANKS.indexOf(a.type) - RANKS.indexOf(b.type));
  }

  /** Whether the player has a bed or a shelter tonight. */
  static hasBed(): boolean {
    return shelterTonight() !== undefined || mgrNight.getPlaces().length > 0;
  }
  /**
   * Whether a bed or shelter is open to the player tonight after spending `spent` 元. The family's flat stays shut until the player has the money for
   * tonight's rent.
   */
  static hasOpenBed(spent = 0): boolean {
    return shelterTonight() !== undefined || mgrNight.getPlaces().some((place) => !place.lacks?.(spent));
  }
  /** The best place where the player lives; undefined if they sleep in a shelter. */
  private static findOwnDoor(): Sleeper | undefined {
    return shelterTonight() ? undefined : mgrNight.getPlaces().findLast(({ house }) => house);
  }
  /** Whether the player lives somewhere, or has a voucher for a room, and so pays for no bed by the night. */
  static hasOwnDoor(): boolean {
    return game.mgrRentHouse.hasVoucher() || shelterTonight() !== undefined || mgrNight.getPlaces().some(({ type }) => type !== hotel);
  }
  /** Returns the warning for a player whose only room ends tonight, or '': "毛坯房的房租就到今晚，明天续上，或者另找张床。" */
  static tellLastNight(): string {
    const bOther = shelterTonight() !== undefined || mgrNight.getPlaces().some(({ type }) => type !== hotel && type !== rent_house_old);
    if (bOther || !game.mgrRentHouse.isLastNight()) return '';
    return `${RENT_CONFIG[game.mgrRentHouse.getRentHoseId()]!.name}的房租就到今晚，明天续上，或者另找张床。`;
  }
  /** Whether the player stands at a door through which they come out in the morning. It compares places, because some of these doors have no sign. */
  static isAtOwnDoor(): boolean {
    const at = game.mgrGame.getRolePos();
    return mgrNight.getPlaces().some(({ type }) => {
      const door = game.mgrGame.getPathPointData(cfg.get_live_type_db(type)?.wayPoint ?? '');
      return door !== undefined && pDistance(door, at) < DOOR_RANGE;
    });
  }
  /** The player's home on the map: a shelter, or else the best place where they live, or the hotel. */
  static getHome(): string | undefined {
    const booked = game.mgrHotel.getTodaySelectType() > 0 ? HOTEL : undefined;
    return shelterTonight()?.address ?? mgrNight.findOwnDoor()?.house ?? booked;
  }
  /**
   * Leads the player home: into their room, or to bed in the hotel, unless a story waits at the door. Before bedtime a guest of the hotel is told
   * when they can sleep, without walking there. A player without a bed is led to the hotel.
   */
  static goHome(): void {
    const home = mgrNight.getHome();
    const door = mgrNight.findOwnDoor();
    const leadIn = (home: string, deed: () => void) => leadTo(home, home, game.mgrPlot.getTaskOptions(home).length > 0 ? undefined : deed);
    if (!home) leadTo(HOTEL);
    else if (door) leadIn(home, () => door.goIn?.());
    else if (shelterTonight()) leadTo(home);
    else if (game.mgrGameTimer.getHour() >= game.mgrDay.BEDTIME) leadIn(home, game.mgrHotel.goToBed);
    else mgrNight.tellUntilBed('回宾馆', mgrNight.tellBed(), ['走过去', () => leadTo(home)]);
  }
  /** The house on the map that belongs to this `live_type`. */
  static getHouseOf(liveType: number): string | undefined {
    return mgrNight.places.find(({ type }) => type === liveType)?.house;
  }
  static isHome(house: string): boolean {
    return mgrNight.places.some((place) => place.house === house && place.isOffered());
  }
  /** Returns the place to sleep where the player is now. With `at`, returns the one with this `live_type`. */
  static getHere(at = 0): Sleeper | undefined {
    return mgrNight.getPlaces().find((place) => (at ? place.type === at : place.isHere?.()));
  }

  /** Whether the player is where they sleep tonight. After the flood the flats in town are still wet, and only good for a rest. */
  static isAtBed(): boolean {
    return !shelterTonight() && mgrNight.getHere() !== undefined;
  }

  /** `live_type` of the bed for tonight, or by day of the one from last night; 0 for none. */
  static staysAt = 0;
  /** Plays what the player still has to say in bed, such as good night to the mother. */
  static lastWord: (() => Promise<unknown>) | undefined;
  /** Plays `lastWord` once if there is something left to say, then calls `then`. */
  static sayLastWord(then: () => void): void {
    const say = mgrNight.lastWord;
    mgrNight.lastWord = undefined;
    if (say) void say().then(then);
    else then();
  }
  /** The beds from which the player may choose tonight: only one if the day has ended there. */
  static bedsLeft(): Sleeper[] {
    const places = mgrNight.getPlaces();
    const here = places.find(({ type }) => type === mgrNight.staysAt);
    return here ? [here] : places;
  }
  /** Whether the player spends the night with the family. */
  static isWithFamily(): boolean {
    return game.mgrHouseBuy.isFamilyIn(mgrNight.staysAt);
  }
  /**
   * Stores in which bed the day has ended: where the player is, or where they have gone to bed. Returns the room in which they are, if there is one.
   */
  static stay(): string | Node | undefined {
    const { mgrPlayerState } = game;
    const here = shelterTonight() ? undefined : mgrNight.getHere();
    const bed = shelterTonight() ? undefined : (here ?? mgrNight.getHere(mgrPlayerState.bedTonight));
    mgrNight.staysAt = bed?.type ?? 0;
    mgrPlayerState.bedTonight = mgrNight.staysAt;
    mgrNight.lastWord = undefined;
    return here?.inside?.();
  }
  /** The picture of the way to the player's bed, or of the park if they have none. Undefined in a shelter, or if they can choose between beds. */
  static findWayHome(): string | undefined {
    if (shelterTonight()) return undefined;
    const [place, other] = mgrNight.bedsLeft();
    return place ? (other ? undefined : place.way?.()) : 'park';
  }
  /** Seconds of the day until which a player who goes to bed rests: 21:00, or when the flood comes. */
  static getRestEnd(): number {
    const { mgrCataclysm2, mgrGameTimer } = game;
    return mgrCataclysm2.isInCountDown() ? mgrCataclysm2.getFloodTime() : mgrGameTimer.dayEndTime;
  }
  /** Hours that the player would rest if they went to bed now. */
  private static hoursLeft(): number {
    return Math.max(0, mgrNight.getRestEnd() - game.mgrGameTimer.getTodayTime()) / HOUR;
  }
  /** Returns what the hours until night change: "歇到晚上九点，饱腹−11。" */
  static tellUntilNight(): string {
    const changes = game.mgrPlayerState.tellRest(mgrNight.hoursLeft());
    return changes.length > 0 ? `歇到${game.mgrCataclysm2.isInCountDown() ? '水来' : '晚上九点'}，${changes.join('，')}。` : '';
  }
  /** Returns how mood, fullness and health change in the hours until night, and then in a night with these gains. */
  private static foresee(gains: readonly number[] = []): readonly number[] {
    return game.mgrPlayerState.foreseeRest(mgrNight.hoursLeft(), gains);
  }
  /** Returns how the player will feel at seven, after the rest of the evening and one of these nights. */
  private static tellMorning(nights: readonly (readonly number[])[]): string {
    const mornings = nights.map((gains) => mgrNight.foresee(gains));
    const { getStateNumByType } = game.mgrPlayerState;
    const span = (state: number): string => {
      const now = getStateNumByType(STATES[state]!);
      const levels = mornings.map((morning) => now + morning[state]!);
      return [...new Set([Math.min(...levels), Math.max(...levels)])].join('~');
    };
    // In a house, events at night can cost or bring money.
    const bills = nights.map(([, , , gold = 0]) => gold);
    const purse = bills.some(Boolean) ? `\n夜里家里有事的话：口袋${spanText(bills)}块` : '';
    return `睡一觉，明早七点：\n心态${span(0)}　饱腹${span(1)}　健康${span(2)}${purse}${mgrNight.tellSupper()}`;
  }
  /** Whether the player would be hungry by nine if they went to bed now. */
  static wakesHungry(): boolean {
    const [, lost = 0] = mgrNight.foresee();
    return game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) + lost < HUNGRY_BELOW;
  }
  /** Item id of the food that a hungry player has in the bag; 0 for none. */
  static findSupper(): number {
    return mgrNight.wakesHungry() ? game.mgrItems.findMeal() : 0;
  }
  private static tellSupper(): string {
    const meal = cfg.get_item_template_db(mgrNight.findSupper());
    if (meal) return `\n包里有${meal.name}，先吃一口吧。`;
    const bLaid = mgrNight.getHere() !== undefined && game.mgrAtHome.isSupperTime();
    return bLaid && mgrNight.wakesHungry() ? '\n晚饭还没吃，吃了再睡。' : '';
  }
  /**
   * Returns the beginning of a warning if the player can't pay for tonight's bed yet, or '': "幸福公寓的账还差61块，九点前凑不齐". The caller adds what then happens.
   */
  static tellShut(spent = 0): string {
    const place = mgrNight.getHere() ?? mgrNight.getPlaces().at(-1);
    const missing = place?.lacks?.(spent) ?? 0;
    return missing > 0 ? `${place!.says}的账还差${missing}块，九点前凑不齐` : '';
  }
  /**
   * Returns texts about tonight's bed, and the gains of its possible nights. On the day of the flood there are no gains, because nobody sleeps until
   * morning.
   */
  private static findBed(at: number): { says: string; how?: string; nights: readonly (readonly number[])[] } {
    if (game.mgrCataclysm2.isInCountDown()) return { says: '今晚7点水到，睡不到天亮。', nights: [] };
    const shelter = shelterTonight();
    if (shelter) return { says: `今晚睡${shelter.where}。`, nights: shelter.nights() };
    const shut = at ? '' : mgrNight.tellShut();
    const here = shut ? undefined : mgrNight.getHere(at);
    const places = here ? [here] : mgrNight.getPlaces().filter((place) => !place.lacks?.());
    const best = places.at(-1);
    const sleeps = shut ? `${shut}就睡` : '今晚睡';
    if (!best) return { says: `${sleeps}长椅：又冷又硬，不收钱，${tellThief()}。`, nights: benchNights() };
    const more = places.length > 1 ? `（${places.length}个地方里挑）` : '';
    const { mgrRentHouse } = game;
    const bEmpty = here !== undefined && here.type !== rent_house_old && mgrRentHouse.getRentHoseId() > 0;
    const paid = bEmpty ? `\n你自己租的那间另付过了，还剩${mgrRentHouse.getLeftRentDay()}天。` : '';
    return { says: `${sleeps}${best.says}${more}，${best.about()}。${paid}`, ...(best.how && { how: best.how() }), nights: best.nights() };
  }
  /** Returns the text about tonight's bed, and how well the player sleeps there. */
  static tellBed(at = 0): string {
    const { says, how } = mgrNight.findBed(at);
    return how ? `${says}\n${how}。` : says;
  }
  /** Returns the text about tonight's bed, a call that comes before, and how the player will feel in the morning if they go to bed now. */
  static tellTonight(at = 0): string {
    const { says, nights } = mgrNight.findBed(at);
    if (nights.length === 0) return [says, mgrNight.tellUntilNight()].filter(Boolean).join('\n');
    const call = game.mgrTask.getDebts().find(({ day }) => day === game.mgrGameTimer.getCurDayIndex());
    // A talk after the first call changes the mood by an amount that isn't known yet.
    const rings = call ? `九点的电话照样响，睡着了也叫得醒。\n${call.bFirst ? '接完电话，心情另算。\n' : ''}` : '';
    // A player who faints goes to the hospital first.
    const bFaints = game.mgrPlayerState.faintsAfter(mgrNight.hoursLeft());
    const morning = bFaints
      ? `这样撑不到天亮，得先去医院，治一样${game.mgrPlayerState.CURE_PRICE}块。${mgrNight.tellSupper()}`
      : mgrNight.tellMorning(nights);
    return [`${says}\n${rings}`.trimEnd(), mgrNight.tellUntilNight(), morning].filter(Boolean).join('\n');
  }

  static isAfternoon(): boolean {
    const hour = game.mgrGameTimer.getHour();
    return hour >= AFTERNOON && hour < game.mgrDay.BEDTIME;
  }
  /**
   * Says when the player can go to bed, and offers to rest until then, unless they are at work. The last parameter is something else that they may
   * do.
   */
  static tellUntilBed(title: string, says: string, [label, go]: readonly [string?, (() => void)?] = []): void {
    const { GameProxy, mgrAtHome, mgrDay, mgrDirector, mgrGameTimer, mgrPlayerState, mgrTask } = game;
    const hours = mgrDay.BEDTIME - mgrGameTimer.getHour();
    // If the player has lain down in their room, the dialog of the room stays open.
    const bInBed = mgrNight.getHere() !== undefined;
    const wait = () => {
      if (!bInBed) mgrDirector.closeAllViews();
      // The player stops walking, because by the evening they no longer want to go there.
      GameController.ins?.role?.stopWalk();
      mgrAtHome.rest(mgrDay.BEDTIME - mgrGameTimer.getHour());
      // A story about the waiting is only played if it is longer than a few minutes.
      if (hours > HOURS_WITHOUT_STORY) GameProxy.useOption(bInBed ? longRestInBed : longRest);
    };
    const bMayWait = hours > 0 && !trips.busy;
    const purse = mgrTask.tellTonight();
    const bStarves = mgrPlayerState.isTooHungryAfter(hours);
    const hunger = bStarves ? '\n到那会儿就饿坏了，先吃点东西。' : '';
    const whole = bMayWait && `你要是${longRest.name}，${mgrAtHome.tellRest(hours)}${hunger}${purse && `\n${purse}。`}`;
    const answers = [[longRest.name, wait] as const, [label ?? (bMayWait ? '先不歇' : '知道了'), go] as const];
    // The last answer is highlighted: to do something now, or else to wait, unless the day has hardly begun or the player would starve.
    if (!go && !bStarves && mgrNight.isAfternoon()) answers.reverse();
    const offered = answers.filter(([, call]) => bMayWait || call !== wait);
    const question: PromptContext = {
      title,
      content: [says, [whole, hours > 0 && `${mgrDay.BEDTIME}点起能上床睡觉。`].filter(Boolean).join('\n')].filter(Boolean).join('\n\n'),
      btnTexts: offered.map(([text]) => text),
      callbacks: offered.map(([, call]) => call),
      bMayLeave: go !== undefined,
    };
    mgrDirector.openDialog('vPromptDialog', question);
  }

  /** Returns the reminder at bedtime. A player who is at home already isn't sent there. */
  static tellBedtime(): string {
    if (mgrNight.staysAt) return BEDTIME.usual;
    const shelter = shelterTonight();
    const [bed, other] = shelter ? [shelter] : mgrNight.getPlaces();
    return (!other && bed?.word) || (game.mgrCataclysm2.isAterCataclysm() ? BEDTIME.flooded : BEDTIME.usual);
  }

  /** Called if the page was closed after the night: the player gets up where they slept. */
  static getUp(): void {
    mgrNight.staysAt = game.mgrPlayerState.sleptIn;
    const door = cfg.get_live_type_db(mgrNight.staysAt)?.wayPoint;
    if (door) GameController.ins?.transmitToFunc(door);
  }
  /** Plays the night. `finished` is called once, however it ends, and the player wakes up where they slept. */
  static openNight(finished: NightEnd): void {
    const shelter = shelterTonight();
    if (shelter) {
      mgrNight.sayLastWord(() => shelter.sleep(finished));
      return;
    }
    const end = new Once();
    const view = isSistersLife() ? 'v2LightEventDialog' : 'vLightEventDialog';
    const over = (chatId?: number | string, wakeAt?: { name: string; offsetY: number }) =>
      end.run(() => {
        finished(chatId);
        if (wakeAt) GameController.ins?.transmitToFunc(wakeAt.name, wakeAt.offsetY);
      });
    game.mgrDirector.openDialog(view, { fOnFinished: over });
  }
}

/** Whether the player has only a tent or straw tonight, so that the hotel is a better place. */
const isOutdoors = (): boolean => shelterTonight() !== undefined;
/** Why the player can't sleep in the hotel: after the flood its beds have to dry first. */
const whyNoBed = (): Later | undefined => (isOutdoors() && isWet() ? { says: '宾馆的床还没干，修好了再去睡' } : undefined);
closings.ownBed = whyNoBed;
/** Where steps lead that ask for a night in a bed. */
wanderers.ownBed = {
  bDoor: true,
  where: () => wayTo((isOutdoors() ? undefined : mgrNight.getHome()) ?? HOTEL),
  // The player needn't walk home, because the end of the day takes them there.
  isAnywhere: () => !isOutdoors() && mgrNight.getHome() !== undefined,
  atHand: () => {
    const why = whyNoBed();
    if (why) game.mgrTip.showMsgTip(why.says);
    else if (isOutdoors()) leadTo(HOTEL);
    else mgrNight.goHome();
    return true;
  },
};

declare module '@/zvframework/game' {
  interface Game {
    mgrNight: typeof mgrNight;
  }
}
