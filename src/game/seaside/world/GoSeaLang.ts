/*
 * Answers two messages, one for a small and one for a big wave, by starting the wave, the wet sand
 * layer and a sound. During a run, `reach` turns the time spent into a height from 0 to 1, and
 * `happen` acts at set moments. A small wave exchanges creatures when it turns; a big one triggers
 * the special event at its peak and ends the hiding when it is over. While `bInLang2` is set,
 * small waves are ignored.
 */
import { ease } from '@/engine/easing';
import { MAX_Z } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import type { Range } from '../mgrGoSea';
import { GoSeaLangBottom } from './GoSeaLangBottom';
import { BIG_WAVE, SMALL_WAVE, WaveLayer } from './WaveLayer';

/** Seconds until a wave is at its highest. */
const [SMALL_UP, BIG_UP] = [20 / 30, 17 / 30];
const SHAKE = { interval: 0.04, rangeX: 4, rangeY: 7 } as const;

/** The waves that run over the beach. They take creatures away and bring new ones. */
class GoSeaLang extends WaveLayer {
  /** Range of y that a small wave washes when it turns; null for a big wave. */
  private band: Range | null = null;

  override init(): void {
    super.init();
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_GO_SEA_TRIGGER_SMALL_LANG]: (wave) => this.playBoLang1(wave),
      [MESSAGE.MSG_GO_SEA_TRIGGER_BIG_LANG]: () => this.playBoLang2(),
    });
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MAX_Z - 2;
  }
  private get bottom(): GoSeaLangBottom | undefined {
    const layer = GameController.ins?.allBuildings.GoSeaLangBottom?.[0];
    return layer instanceof GoSeaLangBottom ? layer : undefined;
  }

  playBoLang1({ targetHeight }: { targetHeight: number }): void {
    if (this.bInLang2) return;
    this.run('foam', targetHeight, SMALL_WAVE);
    this.bottom?.playBoLang1({ targetHeight });
    this.band = [game.mgrGoSea.creatureYRange[0], targetHeight];
    game.mgrSound.play(SOUND.surf);
  }
  playBoLang2(): void {
    this.run('breaker', game.mgrGoSea.creatureYRange[1], BIG_WAVE);
    this.bInLang2 = true;
    this.bottom?.playBoLang2();
    // A small wave cut off while still rising must not wash its band later.
    this.band = null;
    game.mgrSound.play(SOUND.bigSurf);
    this.shake();
  }
  private shake(): void {
    const world = GameController.ins!;
    world.ditheringInfo = SHAKE;
    world.after(BIG_UP, () => {
      world.ditheringInfo = null;
    });
  }

  /**
   * Both branches give 1 at the peak, so the wave turns without a jump. A small wave at 10/30 s is
   * halfway through its rise, and `quadOut(0.5)` gives 0.75.
   */
  protected reach(spent: number, bBig: boolean): number {
    const [up, whole] = bBig ? [BIG_UP, BIG_WAVE] : [SMALL_UP, SMALL_WAVE];
    return spent < up ? ease.quadOut(spent / up) : 1 - ease.quadIn(Math.min(1, (spent - up) / (whole - up)));
  }
  protected override happen(before: number, spent: number): void {
    // True only in the step that crosses the moment, however long the step is: from 0.65 to 0.68
    // crosses 20/30, the next step doesn't.
    const reaches = (seconds: number) => before < seconds && spent >= seconds;
    const { mgrGoSea } = game;
    if (this.bInLang2) {
      if (reaches(BIG_UP) && mgrGoSea.isStartedGoSea()) mgrGoSea.triggerSpecialEvent();
      if (reaches(BIG_WAVE)) mgrGoSea.endHide();
    } else if (this.band && reaches(SMALL_UP)) {
      const { band } = this;
      // Cleared before the check below, so that a band is used up even when no outing is on.
      this.band = null;
      if (!mgrGoSea.isStartedGoSea()) return;
      mgrGoSea.clearSeaCreature(undefined, band);
      // Comes after the clearing, which covers the same band and could otherwise take the new
      // creatures too.
      mgrGoSea.tryGenerateGoSeaCreature(band);
    }
  }
}

BuildingBase.registerNpcLogicEntity('GoSeaLang', GoSeaLang);
