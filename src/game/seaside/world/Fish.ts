import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { MIN_Z } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { EFFECT_TYPE, type EffectLifeTime } from '@/world/actors/EffectLifeTime';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { type Brought, type Message, MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, random, randomFloat, randomFloatNormal } from '@/zvframework/tools/random';
import type { EatStyle } from '../mgrFishing';
import { FISH_BAIT_BUFF_TYPE } from '../rows';

/** `NIBBLE`: seconds that a nibble lasts. `PEACE`: seconds between two bites. */
const NIBBLE = [1, 1.5] as const;
const PEACE = [3, 6] as const;
/** Fewest seconds until a fish finds the hook. */
const MIN_SECONDS_TO_HOOK = 1;
/** The first fish of a day: seconds until it bites, and seconds for which it holds on. */
const FIRST = { comes: [2, 4], holds: 4 } as const;
const RINGS = { small: 2.05, big: 100_000, fade: 0.15 } as const;

type Tackle = { buffType: number; buffParam: number } | undefined;
const buffed = (seconds: number, tackle: Tackle): number => {
  if (tackle?.buffType === FISH_BAIT_BUFF_TYPE.ADD) return seconds + tackle.buffParam;
  return tackle?.buffType === FISH_BAIT_BUFF_TYPE.PERCENT ? seconds * (1 + tackle.buffParam) : seconds;
};

export interface Cast {
  rodId: number;
  pos: Point;
  baitItemId: number;
  watersId: number;
}
/**
 * `looking`: no fish has found the hook. `near`: a fish has found it, and bites now and then. `struck`: the fish hangs on the hook while the player
 * pulls.
 */
type Phase = 'away' | 'looking' | 'near' | 'struck';

/**
 * A fish in the water, of which only the rings are seen. It finds the hook after a while, nibbles, and at some time really bites: only then a pull
 * catches it. It speaks with the player's `RoleFishing` by messages alone.
 */
class Fish extends NPCBase {
  private cast: Cast = { rodId: 0, pos: { x: 0, y: 0 }, baitItemId: 0, watersId: 0 };
  private phase: Phase = 'away';
  private eatStyle: EatStyle = 'none';
  /** Seconds until the fish does something else. */
  private left = 0;
  private fishId = 0;
  private weight = 0;
  /** Chance that the next bite is a real one. Each nibble raises it. */
  private readEatRatio = 0;
  private smallWave: EffectLifeTime | null = null;
  private bigWave: EffectLifeTime | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_BROAD_CAST_TOSS_ROD]: (cast) => this.onTossRod(cast),
      [MESSAGE.MSG_BROAD_CAST_RETRACT_ROD]: () => this.onRetractRod(),
      [MESSAGE.MSG_BROAD_CAST_FISH_OPERATE_RESULT]: (landed) => this.onOperateResult(landed),
    });
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.setResNode(new ActorResNode(this));
  }
  override updateInSight(): void {}

  private onTossRod(cast: Cast): void {
    this.cast = cast;
    this.endWaves();
    this.look();
  }
  private onRetractRod(): void {
    if (this.phase === 'away' || this.phase === 'struck') return;
    if (this.eatStyle === 'real') {
      this.phase = 'struck';
      MsgHandler.sendMsg(MESSAGE.MSG_BROAD_CAST_FISH_REAL_EAT, this.weight > (cfg.get_fish_db(this.fishId)?.specialOpeForWeight ?? 0));
    } else this.leave(MESSAGE.MSG_BROAD_CAST_FISH_FAIL);
  }
  private onOperateResult(landed: boolean): void {
    if (this.phase !== 'struck') return;
    tellFestivals({ workId: WORK.fishing });
    const { fishId, weight } = this;
    if (landed) this.leave(MESSAGE.MSG_BROAD_CAST_FISH_SUCCESS, { fishId, weight });
    else this.leave(MESSAGE.MSG_BROAD_CAST_FISH_FAIL);
  }
  private leave<Name extends Message>(message: Name, ...payload: Brought<Name>): void {
    this.phase = 'away';
    this.eat('none');
    this.endWaves();
    MsgHandler.sendMsg(message, ...payload);
  }

  override update(dt: number): void {
    if (this.phase === 'away' || this.phase === 'struck') return;
    this.left -= dt;
    if (this.left > 0) return;
    if (this.phase === 'looking') this.findBait();
    else if (this.eatStyle === 'none') this.bite();
    else if (this.eatStyle === 'real') this.leave(MESSAGE.MSG_BROAD_CAST_FISH_ESCAPE);
    else {
      this.eat('none');
      this.left = randomFloat(...PEACE);
    }
  }

  private look(): void {
    this.phase = 'looking';
    this.eat('none');
    if (game.mgrFishing.bAwaitsFirst) {
      this.left = randomFloat(...FIRST.comes);
      return;
    }
    const { baseDuration = [6, 12] } = cfg.get_weather_for_fishing_db(game.mgrWeather.getCurWeater().weather) ?? {};
    this.left = Math.max(MIN_SECONDS_TO_HOOK, buffed(randomFloat(baseDuration[0], baseDuration[1]), cfg.get_fish_bait_db(this.cast.baitItemId)));
  }
  private findBait(): void {
    const fishId = this.drawFish();
    const row = cfg.get_fish_db(fishId);
    if (!row) {
      this.look();
      return;
    }
    this.setPosition(this.cast.pos.x, this.cast.pos.y);
    this.fishId = fishId;
    this.weight = randomFloat(...row.weightRange);
    this.readEatRatio = 0;
    this.phase = 'near';
    this.bite();
  }
  /** Draws among the fish of these waters that are awake at this hour of this day, and that the rod can hold. */
  private drawFish(): number {
    const pool = game.mgrFishing.fishPool[cfg.get_fishing_waters_db(this.cast.watersId)?.fishPoolId ?? 0] ?? [];
    const day = (game.mgrGameTimer.getCurDayIndex() % 365) + 1;
    const hour = Math.floor(game.mgrGameTimer.getHour());
    const awake = pool.filter(({ fishId }) => {
      const row = cfg.get_fish_db(fishId);
      const bHere = row && row.dayOfYears[0] <= day && day <= row.dayOfYears[1] && row.hoursOfDay.some(([from, to]) => from <= hour && hour <= to);
      return bHere && game.mgrFishing.canFishItem(fishId);
    });
    return RoundTableProbability(awake, 'weight')?.fishId ?? 0;
  }

  private bite(): void {
    const row = cfg.get_fish_db(this.fishId)!;
    this.readEatRatio = this.readEatRatio === 0 ? row.baseRatio : this.readEatRatio + row.addRatio;
    const { bAwaitsFirst } = game.mgrFishing;
    if (bAwaitsFirst || random() < this.readEatRatio) {
      this.eat('real');
      this.left = bAwaitsFirst ? FIRST.holds : buffed(randomFloatNormal(...row.eatDuration), cfg.get_finshing_rod_db(this.cast.rodId));
      this.bigWave = this.ring(ANIM_NODE_DB_ID.kQuor_waterring_03, RINGS.big, this.bigWave);
    } else {
      this.eat('visual');
      this.left = randomFloat(...NIBBLE);
      this.smallWave = this.ring(ANIM_NODE_DB_ID.kQuor_waterring_01_once, RINGS.small, this.smallWave);
    }
  }
  private eat(style: EatStyle): void {
    this.eatStyle = style;
    game.mgrFishing.eatStyle = style;
  }

  // ——— rings on the water

  private ring(id: string, seconds: number, before: EffectLifeTime | null): EffectLifeTime | null {
    this.endWave(before);
    return GameController.ins?.addEffect(EFFECT_TYPE.ANIM_NODE, id, seconds, { ...this.cast.pos }, MIN_Z + 1) ?? null;
  }
  private endWaves(): void {
    this.endWave(this.smallWave);
    this.endWave(this.bigWave);
    this.smallWave = null;
    this.bigWave = null;
  }
  private endWave(wave: EffectLifeTime | null): void {
    if (!wave?.isVailed()) return;
    stopTweens(wave);
    tween(wave as { opacity: number })
      .to(RINGS.fade, { opacity: 0 })
      .call(() => GameController.ins?.removeActor(wave))
      .start();
  }
}

populate('game', (world) => world.addActor(new Fish('Fish', 0, world.node)));
