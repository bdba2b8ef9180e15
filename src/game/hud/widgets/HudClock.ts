import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { shownClock } from '@/kit/shownTime';
import { color } from '@/kit/style';
import { CHALLENGE_DAYS } from '@/world/clock/challenge';
import { trips } from '@/world/trips';
import { house_type, live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { weekDays } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { vHud } from '../views/vHud';

/** Pictures behind the clock, by the hour from which they are shown. */
const skies = [
  { from: 0, name: 'Night' },
  { from: 5, name: 'Dusk' },
  { from: 7, name: 'Day' },
  { from: 17, name: 'Dusk' },
  { from: 19, name: 'Night' },
] as const;
const BOOKED = '宾馆订好了';
/** If more game seconds have passed between two updates, something has taken the time, and the clock shows it. */
const LEAP_SECONDS = 300;
/** Scale of the time at that moment. More would cover the day beside it. */
const LEAP_SCALE = 1.15;
const SUNRISE = 6;
const SUNSET = 18.5;
/** Texts for a rented room, by its id. The days that are left follow. */
const rooms: Record<number, string> = { 1: '毛坯房剩余:', 2: '温馨房剩余:', 3: '豪华房剩余:' };
/** Kinds of houses that the player can own, the best first. */
const houses = [house_type.villa, house_type.medium, house_type.small];
/** The path of sun and moon behind the clock. */
const ARC = { width: 49, height: 27, foot: 8 } as const;

/** Shows the time, the date, and where the player sleeps. */
export class HudClock {
  private sky = '';
  private season = 0;
  /** Game time that was last shown in the street. */
  private read = 0;

  constructor(private readonly hud: vHud) {}

  updateTime(): void {
    const clock = game.mgrGameTimer;
    // During a trial the time stands still, and the button that ends it has this place.
    this.hud.nodeClock.active = !clock.isPauseTime();
    const date = new Date(clock.getCurTime() * 1000);
    const day = clock.getCurDayIndex();
    this.hud.labelDay.string = clock.isInChallenge() ? `挑战第${day}/${CHALLENGE_DAYS}天` : `生存第${day}天`;
    this.hud.labelTimeHour.string = shownClock();
    this.hud.labelTimeDate.string = `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()} ${weekDays[date.getDay()]}`;
    this.showSeason(clock.getSeason());
    this.showSky(clock.getHour() % 24);
    this.showLodging();
    this.tellLeap(clock.getCurTime());
  }

  /** Makes the time stand out after a talk or a rest has taken some. */
  private tellLeap(now: number): void {
    if (DialogBase.hasDialogExists()) return;
    const { node } = this.hud.labelTimeHour;
    if (this.read && now - this.read > LEAP_SECONDS) {
      stopTweens(node);
      node.color = color.sun;
      tween(node)
        .to(0.2, { scale: LEAP_SCALE }, ease.quadOut)
        .delay(0.9)
        .to(0.4, { scale: 1 }, ease.backOut)
        .call(() => {
          node.color = color.white;
        })
        .start();
    }
    this.read = now;
  }

  private showSeason(season: number): void {
    if (season === this.season) return;
    this.season = season;
    show(this.hud.spriteSeason, `icon/season${season}`);
  }

  private showSky(hour: number): void {
    const { name } = skies.findLast(({ from }) => hour >= from)!;
    const isDay = hour >= SUNRISE && hour < SUNSET;
    const { spriteSky, spriteTown, spriteSun } = this.hud;
    const part = isDay ? (hour - SUNRISE) / (SUNSET - SUNRISE) : ((hour + 24 - SUNSET) % 24) / (24 - SUNSET + SUNRISE);
    spriteSun.node.setPosition(-Math.cos(part * Math.PI) * ARC.width, ARC.foot + Math.sin(part * Math.PI) * ARC.height);
    const falls = game.mgrWeather.isRain() ? 'Rain' : game.mgrWeather.isSnow() ? 'Snow' : '';
    const shown = falls ? `${falls}${isDay ? '' : 'Night'}` : name;
    const sky = `${shown}${isDay}`;
    if (sky === this.sky) return;
    this.sky = sky;
    // Clouds hide sun and moon.
    spriteSun.node.active = !falls;
    const pictures: [Sprite, string][] = [
      [spriteSky, `sky${shown}`],
      [spriteTown, `town${shown}`],
      [spriteSun, isDay ? 'sun' : 'moon'],
    ];
    for (const [sprite, picture] of pictures) show(sprite, `2d/ui/hud/${picture}`);
  }

  private showLodging(): void {
    const { labelRent1, labelRent2, labelSleep } = this.hud;
    const { mgrRentHouse, mgrHotel, mgrHouseBuy, mgrGameTimer, mgrDay, mgrNight } = game;
    const bAfterFlood = game.mgrCataclysm2.isAterCataclysm();
    const room = mgrRentHouse.getRentHoseId();
    const bBooked = mgrHotel.getTodaySelectType() > 0;
    // After the flood all people live in the tents, so nothing is shown unless the player has paid for another bed. While washing streets or
    // delivering meals, other things are shown here.
    this.hud.nodeRentInfo.active = !['bCleanStreet', 'bDelivery'].includes(trips.hudState) && (!bAfterFlood || room > 0 || bBooked);
    const own = bAfterFlood ? undefined : houses.find((type) => mgrHouseBuy.isHaveHouseType(type, true));
    const isWithFamily = mgrHouseBuy.getParentsLiveType() === live_type.rent_house_new;
    if (own) [labelRent1.string, labelRent2.string] = [`${cfg.get_house_type_db(own)!.propertyName}业主`, ''];
    else if (room > 0) [labelRent1.string, labelRent2.string] = [rooms[room]!, `${mgrRentHouse.getLeftRentDay()}天`];
    else if (bBooked) [labelRent1.string, labelRent2.string] = ['', BOOKED];
    else [labelRent1.string, labelRent2.string] = ['', isWithFamily ? '幸福公寓' : (mgrNight.getPlaces().at(-1)?.says ?? '尚无住处')];
    // For a booked hotel room: the hour from which the player can sleep there.
    labelSleep.string = labelRent2.string === BOOKED && mgrGameTimer.getHour() < mgrDay.BEDTIME ? `${mgrDay.BEDTIME}点起能睡` : '';
    for (const { node, string } of [labelRent1, labelRent2, labelSleep]) node.active = string !== '';
  }
}
