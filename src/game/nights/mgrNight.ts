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
  /** The room by day: a picture of `scene/`, or the node of the room in which he is. */
  inside?(): string | Node;
  /** The same of the way to its door. */
  way?(): string;
  /** The player lies in a bed that is shown, and says his last word there. */
  bRoom?: boolean;
  /** Its house on the map, if the player lives there. */
  house?: string;
  /** Goes in there, and to the table if he has come to eat. */
  goIn?(bSupper?: boolean): void;
  isOffered(): boolean;
  /** The player is in it. */
  isHere?(): boolean;
  /** Gains of every possible night: mood, fullness, health, and 元 gained or lost. */
  nights(): readonly (readonly number[])[];
  /** Its price, and other facts. */
  about(): string;
  /** How well one sleeps there. */
  how?(): string;
  /** The reminder at bedtime, where it is not the usual one. */
  word?: string;
  /** 元 that the purse lacks for tonight, or would if he `spent` so much: unless they come together by nine, its door stays shut. */
  lacks?(spent?: number): number;
  /** Plays the night, and calls `done` once, perhaps with a chat that wakes the player. `bIsThere`: without the way there. */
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

/** From this hour on it is worth waiting for the evening. */
const AFTERNOON = 13;
const STATES = [E_PLAYER_STATE.feel, E_PLAYER_STATE.full, E_PLAYER_STATE.healthy] as const;
const { hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa, manor } = live_type;
const RANKS: readonly number[] = [hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa, manor];

/** So near to a door he has not gone anywhere yet. */
const DOORSTEP = 150;
/** Whoever would be less full than that at nine is told of the food in his bag. */
const HUNGRY = 50;

/** The reminder at bedtime, before and after the flood. */
/** Hours. */
const A_WHILE = 0.5;
const BEDTIME = { usual: '时间不早了，该休息了，不然明天哪有力气打工？', flooded: '时间不早了，该回房间休息了，明天再继续重建工作吧' } as const;

/** The nights: in one of the player's beds, in a shelter, or on a bench. */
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
      // As the corner of the screen calls it.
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
  /** Whether one of them takes him in as things stand, or would if he `spent` so much: the family's flat stays shut until tonight's rent is together. */
  static hasOpenBed(spent = 0): boolean {
    return shelterTonight() !== undefined || mgrNight.getPlaces().some((place) => !place.lacks?.(spent));
  }
  /** The best place in which he lives. */
  private static findOwnDoor(): Sleeper | undefined {
    return shelterTonight() ? undefined : mgrNight.getPlaces().findLast(({ house }) => house);
  }
  /** Whether he lives somewhere, or has a voucher for it, and pays no bed by the night. */
  static hasOwnDoor(): boolean {
    return game.mgrRentHouse.hasVoucher() || shelterTonight() !== undefined || mgrNight.getPlaces().some(({ type }) => type !== hotel);
  }
  /** For whoever has no bed of his own any more from tomorrow on: "毛坯房的房租就到今晚，明天续上，或者另找张床。" */
  static tellLastNight(): string {
    const bOther = shelterTonight() !== undefined || mgrNight.getPlaces().some(({ type }) => type !== hotel && type !== rent_house_old);
    if (bOther || !game.mgrRentHouse.isLastNight()) return '';
    return `${RENT_CONFIG[game.mgrRentHouse.getRentHoseId()]!.name}的房租就到今晚，明天续上，或者另找张床。`;
  }
  /** Whether he stands where he comes out in the morning. Not every such door has a sign. */
  static isAtOwnDoor(): boolean {
    const at = game.mgrGame.getRolePos();
    return mgrNight.getPlaces().some(({ type }) => {
      const door = game.mgrGame.getPathPointData(cfg.get_live_type_db(type)?.wayPoint ?? '');
      return door !== undefined && pDistance(door, at) < DOORSTEP;
    });
  }
  /** The place of his home on the map: a shelter, or else the best place where he lives, or the hotel. */
  static getHome(): string | undefined {
    const booked = game.mgrHotel.getTodaySelectType() > 0 ? HOTEL : undefined;
    return shelterTonight()?.address ?? mgrNight.findOwnDoor()?.house ?? booked;
  }
  /**
   * Whoever lives somewhere stands in his room, a guest of the hotel goes to bed there, and either is spoken to first only where a story waits for him.
   * By day such a guest finds nothing there but the evening to wait for, and hears it before he walks. Whoever has no bed yet finds one there.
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
  /** The house on the map in which one sleeps so. */
  static getHouseOf(liveType: number): string | undefined {
    return mgrNight.places.find(({ type }) => type === liveType)?.house;
  }
  static isHome(house: string): boolean {
    return mgrNight.places.some((place) => place.house === house && place.isOffered());
  }
  /** The place to sleep in which he is now, or the one `at` whose door he stands. */
  static getHere(at = 0): Sleeper | undefined {
    return mgrNight.getPlaces().find((place) => (at ? place.type === at : place.isHere?.()));
  }

  /** Whether he is where he sleeps tonight. After the flood his flats in town still dry: there he can only rest. */
  static isAtBed(): boolean {
    return !shelterTonight() && mgrNight.getHere() !== undefined;
  }

  /** `live_type` of the bed for this night, or the last; 0 for none. */
  static staysAt = 0;
  /** What he has still to say when he lies down, such as good night to his mother. */
  static lastWord: (() => Promise<unknown>) | undefined;
  /** Has the player say his last word, once, and goes on. */
  static sayLastWord(then: () => void): void {
    const say = mgrNight.lastWord;
    mgrNight.lastWord = undefined;
    if (say) void say().then(then);
    else then();
  }
  /** The beds of which he may choose one tonight: a single one when the day has ended there. */
  static bedsLeft(): Sleeper[] {
    const places = mgrNight.getPlaces();
    const here = places.find(({ type }) => type === mgrNight.staysAt);
    return here ? [here] : places;
  }
  /** Whether he spends the night with his family. */
  static isWithFamily(): boolean {
    return game.mgrHouseBuy.isFamilyIn(mgrNight.staysAt);
  }
  /** Notes where the day has ended: in the bed to which he has gone, or where he is. Answers the room in which he is, if there is one. */
  static stay(): string | Node | undefined {
    const { mgrPlayerState } = game;
    const here = shelterTonight() ? undefined : mgrNight.getHere();
    const bed = shelterTonight() ? undefined : (here ?? mgrNight.getHere(mgrPlayerState.bedTonight));
    mgrNight.staysAt = bed?.type ?? 0;
    mgrPlayerState.bedTonight = mgrNight.staysAt;
    mgrNight.lastWord = undefined;
    return here?.inside?.();
  }
  /** The picture of the way to his bed, or of the park for whoever has none; nothing while he may choose between beds. */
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
  /** What these hours change: "歇到晚上九点，饱腹−11。" */
  static tellUntilNight(): string {
    const changes = game.mgrPlayerState.tellRest(mgrNight.hoursLeft());
    return changes.length > 0 ? `歇到${game.mgrCataclysm2.isInCountDown() ? '水来' : '晚上九点'}，${changes.join('，')}。` : '';
  }
  /** What they, and then such gains, change in mood, fullness and health. */
  private static foresee(gains: readonly number[] = []): readonly number[] {
    return game.mgrPlayerState.foreseeRest(mgrNight.hoursLeft(), gains);
  }
  /** How he will feel at seven, after the rest of the evening and what the bed gives. */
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
  /** Whether the player would be hungry by nine, if he went to bed now. */
  static wakesHungry(): boolean {
    const [, lost = 0] = mgrNight.foresee();
    return game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) + lost < HUNGRY;
  }
  /** What he then has in his bag to eat, 0 for nothing. */
  static findSupper(): number {
    return mgrNight.wakesHungry() ? game.mgrItems.findMeal() : 0;
  }
  private static tellSupper(): string {
    const meal = cfg.get_item_template_db(mgrNight.findSupper());
    if (meal) return `\n包里有${meal.name}，先吃一口吧。`;
    const bLaid = mgrNight.getHere() !== undefined && game.mgrAtHome.isSupperTime();
    return bLaid && mgrNight.wakesHungry() ? '\n晚饭还没吃，吃了再睡。' : '';
  }
  /** For whoever can't pay tonight for the bed in which he means to sleep: "幸福公寓的账还差61块，九点前凑不齐", and what then follows. */
  static tellShut(spent = 0): string {
    const place = mgrNight.getHere() ?? mgrNight.getPlaces().at(-1);
    const missing = place?.lacks?.(spent) ?? 0;
    return missing > 0 ? `${place!.says}的账还差${missing}块，九点前凑不齐` : '';
  }
  /** Tonight's bed: its place and its price, and what its nights bring. None on the day of the flood. */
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
  /** Tonight's bed, and how well one sleeps there. */
  static tellBed(at = 0): string {
    const { says, how } = mgrNight.findBed(at);
    return how ? `${says}\n${how}。` : says;
  }
  /** Tonight's bed, whether somebody calls before, and how the player will feel in the morning if he goes to bed now. */
  static tellTonight(at = 0): string {
    const { says, nights } = mgrNight.findBed(at);
    if (nights.length === 0) return [says, mgrNight.tellUntilNight()].filter(Boolean).join('\n');
    const call = game.mgrTask.getDebts().find(({ day }) => day === game.mgrGameTimer.getCurDayIndex());
    // The first one is followed by a talk that does him good, more or less.
    const rings = call ? `九点的电话照样响，睡着了也叫得醒。\n${call.bFirst ? '接完电话，心情另算。\n' : ''}` : '';
    // The hospital comes before any bed.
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
  /** Says from when on he can sleep, and lets the hours until then pass, unless he is at work. `instead`: what else he may do. */
  static tellUntilBed(title: string, says: string, [label, go]: readonly [string?, (() => void)?] = []): void {
    const { GameProxy, mgrAtHome, mgrDay, mgrDirector, mgrGameTimer, mgrPlayerState, mgrTask } = game;
    const hours = mgrDay.BEDTIME - mgrGameTimer.getHour();
    // Whoever has lain down in his room gets up there.
    const bInBed = mgrNight.getHere() !== undefined;
    const wait = () => {
      if (!bInBed) mgrDirector.closeAllViews();
      // Whatever he was on his way to, by the evening he means something else.
      GameController.ins?.role?.stopWalk();
      mgrAtHome.rest(mgrDay.BEDTIME - mgrGameTimer.getHour());
      // A few minutes have no story.
      if (hours > A_WHILE) GameProxy.useOption(bInBed ? longRestInBed : longRest);
    };
    const bMayWait = hours > 0 && !trips.busy;
    const purse = mgrTask.tellTonight();
    const bStarves = mgrPlayerState.isTooHungryAfter(hours);
    const hunger = bStarves ? '\n到那会儿就饿坏了，先吃点东西。' : '';
    const whole = bMayWait && `你要是${longRest.name}，${mgrAtHome.tellRest(hours)}${hunger}${purse && `\n${purse}。`}`;
    const answers = [[longRest.name, wait] as const, [label ?? (bMayWait ? '先不歇' : '知道了'), go] as const];
    // What does him good is the answer that shines: to do something now, or else to wait, unless the day has hardly begun or he would starve.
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

  /** Whoever is at home already is not sent there. */
  static tellBedtime(): string {
    if (mgrNight.staysAt) return BEDTIME.usual;
    const shelter = shelterTonight();
    const [bed, other] = shelter ? [shelter] : mgrNight.getPlaces();
    return (!other && bed?.word) || (game.mgrCataclysm2.isAterCataclysm() ? BEDTIME.flooded : BEDTIME.usual);
  }

  /** The page was closed after a night in his bed: he gets up there all the same. */
  static getUp(): void {
    mgrNight.staysAt = game.mgrPlayerState.sleptIn;
    const door = cfg.get_live_type_db(mgrNight.staysAt)?.wayPoint;
    if (door) GameController.ins?.transmitToFunc(door);
  }
  /** Plays the night. `finished` is called once, however it ends, and the player wakes up where he slept. */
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

/** Whoever has only a tent or straw tonight finds walls in the hotel. */
const isOutdoors = (): boolean => shelterTonight() !== undefined;
/** After the flood the hotel has to dry first. */
const whyNoBed = (): Later | undefined => (isOutdoors() && isWet() ? { says: '宾馆的床还没干，修好了再去睡' } : undefined);
closings.ownBed = whyNoBed;
/** For whatever asks for a night in a bed. */
wanderers.ownBed = {
  bDoor: true,
  where: () => wayTo((isOutdoors() ? undefined : mgrNight.getHome()) ?? HOTEL),
  // The end of the day takes him home.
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
