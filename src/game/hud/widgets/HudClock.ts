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

/** The dial's pictures by hour. */
const skies = [
  { from: 0, name: 'Night' },
  { from: 5, name: 'Dusk' },
  { from: 7, name: 'Day' },
  { from: 17, name: 'Dusk' },
  { from: 19, name: 'Night' },
] as const;
const BOOKED = '宾馆订好了';
/** Game seconds that nobody has walked since he last looked: something took them. */
const LEAP = 300;
/** By how much the hour grows then: the day stands close beside it. */
const SWELLS = 1.15;
const SUNRISE = 6;
const SUNSET = 18.5;
/** Texts for the rented rooms. */
const rooms: Record<number, string> = { 1: '毛坯房剩余:', 2: '温馨房剩余:', 3: '豪华房剩余:' };
/** The player's houses, the best first. */
const houses = [house_type.villa, house_type.medium, house_type.small];
/** The path of sun and moon over the dial. */
const ARC = { width: 49, height: 27, foot: 8 } as const;

/** The time, the day, and where the player sleeps. */
export class HudClock {
  private sky = '';
  private season = 0;
  /** The time that the player last read in the street. */
  private read = 0;

  constructor(private readonly hud: vHud) {}

  updateTime(): void {
    const clock = game.mgrGameTimer;
    // While time stands still, the way back to the player's own life has this place.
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

  /** The clock jumps when a talk or a rest has taken time. */
  private tellLeap(now: number): void {
    if (DialogBase.hasDialogExists()) return;
    const { node } = this.hud.labelTimeHour;
    if (this.read && now - this.read > LEAP) {
      stopTweens(node);
      node.color = color.sun;
      tween(node)
        .to(0.2, { scale: SWELLS }, ease.quadOut)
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
    // After the flood all people live in the same place, but for those who pay for another bed.
    // In the water truck the buttons lie there, and a rider's offers.
    this.hud.nodeRentInfo.active = !['bCleanStreet', 'bDelivery'].includes(trips.hudState) && (!bAfterFlood || room > 0 || bBooked);
    const own = bAfterFlood ? undefined : houses.find((type) => mgrHouseBuy.isHaveHouseType(type, true));
    const isWithFamily = mgrHouseBuy.getParentsLiveType() === live_type.rent_house_new;
    if (own) [labelRent1.string, labelRent2.string] = [`${cfg.get_house_type_db(own)!.propertyName}业主`, ''];
    else if (room > 0) [labelRent1.string, labelRent2.string] = [rooms[room]!, `${mgrRentHouse.getLeftRentDay()}天`];
    else if (bBooked) [labelRent1.string, labelRent2.string] = ['', BOOKED];
    else [labelRent1.string, labelRent2.string] = ['', isWithFamily ? '幸福公寓' : (mgrNight.getPlaces().at(-1)?.says ?? '尚无住处')];
    // For a booked hotel room, the hour from which he can sleep there.
    labelSleep.string = labelRent2.string === BOOKED && mgrGameTimer.getHour() < mgrDay.BEDTIME ? `${mgrDay.BEDTIME}点起能睡` : '';
    for (const { node, string } of [labelRent1, labelRent2, labelSleep]) node.active = string !== '';
  }
}
