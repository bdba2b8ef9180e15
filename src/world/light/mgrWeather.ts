import { cfg, rowsBy } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import type { Weather, WeatherRow } from '@/game/weather/rows';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';

export const WEATHER_TYPE = {
  BIG_RAIN: 'BIG_RAIN',
  SMALL_RAIN: 'SMALL_RAIN',
  BIG_SNOW: 'BIG_SNOW',
  SMALL_SNOW: 'SMALL_SNOW',
  SUNNY: 'SUNNY',
  OVERCAST: 'OVERCAST',
} as const satisfies Record<Weather, Weather>;
const WEATHER_TYPE_NAME: Record<Weather, string> = {
  BIG_RAIN: '大雨',
  SMALL_RAIN: '小雨',
  BIG_SNOW: '大雪',
  SMALL_SNOW: '小雪',
  SUNNY: '晴',
  OVERCAST: '多云',
};

const DEFAULT_ROW = 1;
/** Hours for which a row of the table holds. */
const SPAN = 3;
/** `HOLD_SECONDS`: game seconds for which the weather is remembered. `SOAK_SECONDS`: game seconds of rain until puddles form. */
const HOLD_SECONDS = 60;
const SOAK_SECONDS = 300;
const HOT = 30;
const PUDDLE_CHANCE = 0.1;

const storms: (() => boolean)[] = [];
/** Adds rain that a story brings, whatever the calendar says. Call it from a file of the feature's `world/` folder. */
export const addStorm = (isOn: () => boolean): void => void storms.push(isOn);

interface Puddle {
  id: number;
  startDay: number;
  dayDuration: number;
}

const weatherConfig = rowsBy('weather_db', ({ month, day }) => `${month}-${day}`);

/** The weather by the calendar of the game, and the puddles that it leaves. */
export class mgrWeather extends GameManager {
  static override readonly RECORD_KEY = 'mgrWeather';
  private static record: { waterPuddles: Record<number, Puddle> } = { waterPuddles: {} };
  private static lastWether: WeatherRow | undefined;
  private static lastGetTime = 0;
  private static waterPuddleCounterTime = 0;

  static override onLoad(): void {
    mgrWeather.loadRecord();
    mgrWeather.lastWether = undefined;
    mgrWeather.lastGetTime = 0;
    mgrWeather.waterPuddleCounterTime = 0;
  }
  static loadRecord(): void {
    mgrWeather.record = mgrWeather.read({ waterPuddles: mapOf<Puddle>({ id: 0, startDay: 0, dayDuration: 0 }) });
  }
  static saveRecord(): void {
    mgrWeather.save(mgrWeather.record);
  }

  static getCurWeater(): WeatherRow {
    const now = game.mgrGameTimer.getCurTime();
    // The difference may be negative, because game time can also be set back.
    if (mgrWeather.lastWether && Math.abs(now - mgrWeather.lastGetTime) < HOLD_SECONDS) return mgrWeather.lastWether;
    mgrWeather.lastGetTime = now;
    const date = new Date(now * 1000);
    const hour = date.getHours();
    const row =
      weatherConfig(`${date.getMonth() + 1}-${date.getDate()}`).find((one) => one.hour <= hour && hour < one.hour + SPAN) ??
      cfg.get_weather_db(DEFAULT_ROW);
    mgrWeather.lastWether = row ?? { id: DEFAULT_ROW, month: 1, day: 1, hour: 0, weather: 'SUNNY', temp: 20 };
    return mgrWeather.lastWether;
  }
  /** For testers: lets it rain for a game minute. */
  static _debugSetCurWeaterRain(): void {
    const rain = Object.values(cfg.get_weather_db_map()).find(({ weather }) => /RAIN/.test(weather));
    if (rain) Object.assign(mgrWeather, { lastWether: rain, lastGetTime: game.mgrGameTimer.getCurTime() });
  }
  /** Returns the weather of the rest of the day, without that of now. */
  static getLaterWeathers(): WeatherRow[] {
    const { month, day, hour } = mgrWeather.getCurWeater();
    return weatherConfig(`${month}-${day}`).filter((row) => row.hour > hour);
  }
  /** Returns the weather that is seen: that of the calendar, or the heavy rain of a story. */
  static getSky(): Weather {
    return storms.some((isOn) => isOn()) ? 'BIG_RAIN' : mgrWeather.getCurWeater().weather;
  }
  static getWeatherName(): string {
    return WEATHER_TYPE_NAME[mgrWeather.getSky()];
  }
  static isRain(): boolean {
    return /RAIN/.test(mgrWeather.getSky());
  }
  static isSnow(): boolean {
    return /SNOW/.test(mgrWeather.getSky());
  }
  static isRainOrSnow(): boolean {
    return mgrWeather.isRain() || mgrWeather.isSnow();
  }
  static isHighTemperature(): boolean {
    return mgrWeather.getCurWeater().temp >= HOT;
  }

  /** Whether there is a puddle at this place. While it rains, each call may create one, which stays for some days. */
  static isWaterPuddles(id: number): boolean {
    const now = game.mgrGameTimer.getCurTime();
    const today = game.mgrGameTimer.getCurDayIndex();
    if (!mgrWeather.isRain()) mgrWeather.waterPuddleCounterTime = now;
    const known = mgrWeather.record.waterPuddles[id];
    const there = known !== undefined && today <= known.startDay + known.dayDuration;
    if (there || now - mgrWeather.waterPuddleCounterTime < SOAK_SECONDS || platform.random() >= PUDDLE_CHANCE) return there;
    mgrWeather.record.waterPuddles[id] = { id, startDay: today, dayDuration: random(1, 3) };
    mgrWeather.saveRecord();
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrWeather: typeof mgrWeather;
  }
}
